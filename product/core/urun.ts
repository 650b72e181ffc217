import { UrunYapilandirmasi } from '#common/core/urun/urun_yapilandirmasi.ts'
import { ArgumentError } from '#common/platform/hatalar.ts'

const urunTabani: string = import.meta.env.VY_BASE_URL || 'https://panel.veyrano.example'

export const vyUrunu = new UrunYapilandirmasi({
  appId: import.meta.env.VY_APP_ID || '7d3f0b52-6c1e-4a8f-9b27-e54c1d08a6f3',
  uygulamaAdi: 'Veyrano',
  kisaltma: 'VY',
  depoAnahtari: 'vy_oturum',
  yapilandirma: {
    masterTabani: import.meta.env.MASTER_BASE_URL || 'https://giris.veyrano.example',
    urunTabani,
    masterAyarAdi: 'MASTER_BASE_URL',
    urunAyarAdi: 'VY_BASE_URL',
  },
})

/** The web panel. Scanned addresses are recognised against it. */
export const vyWebTabani = import.meta.env.VY_WEB_BASE_URL
  ? adres(import.meta.env.VY_WEB_BASE_URL, 'VY_WEB_BASE_URL')
  : adres(urunTabani, 'VY_BASE_URL')

/** The messaging service that opens a chat with a number: `<address>/<number>?text=<message>`. */
export const mesajTabani = adres(import.meta.env.VY_MESAJ_BASE_URL || 'https://wa.me', 'VY_MESAJ_BASE_URL')

function adres(metin: string, ayarAdi: string): URL {
  if (!URL.canParse(metin)) throw new ArgumentError(ayarAdi, 'adres olmalı', metin)
  return new URL(metin)
}

/** What the app refuses to start with. The build asks, too: whoever uses it sees nothing but an empty page. */
export function ayarHatalari(): string[] {
  return [
    ...httpsDenetimi(),
    ...adresHttpsDenetimi(vyWebTabani, 'VY_WEB_BASE_URL'),
    ...adresHttpsDenetimi(mesajTabani, 'VY_MESAJ_BASE_URL'),
  ]
}

/** What is wrong with the two server addresses: start-up must not go on with an open connection. */
export function httpsDenetimi({ yapilandirma } = vyUrunu): string[] {
  const { masterTabani, urunTabani, masterAyarAdi, urunAyarAdi } = yapilandirma
  return [
    { taban: masterTabani, ayarAdi: masterAyarAdi },
    { taban: urunTabani, ayarAdi: urunAyarAdi },
  ]
    .filter(({ taban }) => !taban.startsWith('https://'))
    .map(({ ayarAdi }) => `${ayarAdi} https olmalı.`)
}

export function adresHttpsDenetimi(adres: URL, ayarAdi: string): string[] {
  return adres.protocol === 'https:' ? [] : [`${ayarAdi} https olmalı.`]
}
