import { mkdir } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { tarayiciAc } from '../../scripts/tarayici_ac.ts'

/*
 * Pictures of gallery pages while the gallery is being served: `node e2e/galeri/resim.ts temel listeler`.
 * One picture for phone and tablet, light and dark; `--yazi=150` for large texts.
 */
const sayfalar = process.argv.slice(2).filter((arg) => !arg.startsWith('--'))
const yazi = process.argv.find((arg) => arg.startsWith('--yazi='))?.slice('--yazi='.length) ?? '100'
const ekranlar = { telefon: { width: 412, height: 892 }, tablet: { width: 1024, height: 768 } }
const klasor = `${tmpdir()}/galeri`

await mkdir(klasor, { recursive: true })
const tarayici = await tarayiciAc()
for (const [ekran, viewport] of Object.entries(ekranlar)) {
  const page = await tarayici.newPage({ viewport, locale: 'tr-TR', hasTouch: true })
  page.on('pageerror', (hata) => console.error(hata))
  for (const sayfa of sayfalar) {
    for (const tema of ['acik', 'koyu']) {
      await page.goto(`http://localhost:5199/e2e/galeri/index.html?sayfa=${sayfa}&tema=${tema}&yazi=${yazi}`)
      await page.waitForSelector('#kok > *')
      await page.waitForTimeout(300)
      const dosya = `${klasor}/${sayfa}-${ekran}-${tema}${yazi === '100' ? '' : `-${yazi}`}.png`
      await page.screenshot({ path: dosya })
      console.log(dosya)
    }
  }
}
await tarayici.close()
