import { butunFarklar } from './farklar.ts'
import { ornekSifre } from './merkez/kullanicilar.ts'
import { gelistirmeOnyuzu } from './onyuz/vite.ts'
import { sunucuBaslat } from './sunucu.ts'

process.env.TZ ??= 'Europe/Istanbul'

const port = Number(process.env.PORT ?? 5173)
const secenekler = { port, adres: process.env.HOST, buyuk: process.argv.includes('--buyuk') }
/**
 * Only a taken port is explained, 5173 with the advice to try 5174; other failures are thrown on.
 */
const sunucu = await sunucuBaslat({ ...secenekler, onyuz: gelistirmeOnyuzu }).catch((sebep) => {
  if (sebep.code !== 'EADDRINUSE') throw sebep
  console.error(`Port ${port} is taken. Name another one: PORT=${port + 1} npm start`)
  process.exit(1)
})

if (process.argv.includes('--farkli')) for (const fark of butunFarklar) sunucu.farklar.add(fark)

const satirlar = sunucu.merkez.kullanicilar.map(
  ({ kullaniciAdi, aciklama }) => `  ${kullaniciAdi.padEnd(12)} ${aciklama}`,
)
console.log(`
Veyrano: ${sunucu.adres}

Sign in as one of these, with the password "${ornekSifre}":
${satirlar.join('\n')}
`)
