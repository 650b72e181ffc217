import { generateKeyPairSync, sign } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { createServer } from 'node:https'
import { klasorOnyuzu, type Onyuz } from '#standin/http/onyuz.ts'
import { uygulamaKimligi, webTabani } from '#standin/uygulama.ts'

/** The settings of the build. */
export const ayarlar = {
  MASTER_BASE_URL: 'https://giris.ornek.test',
  VY_BASE_URL: 'https://urun.ornek.test',
  VY_WEB_BASE_URL: webTabani,
  VY_APP_ID: uygulamaKimligi,
}

/** What whoever deploys the app is told to allow: nothing else is. */
const izinler = [
  ...readFileSync('README.md', 'utf8').matchAll(/add_header (Access-Control-\S+) "?([^";]+)"? always;/g),
]

/**
 * Serves a built app. Its browser takes this server for a proxy, and finds both of the app's servers behind it: over
 * TLS, and on other origins than the page.
 */
export const yayinla =
  (klasor: string): Onyuz =>
  (http) => {
    const tls = createServer(kimlik(), (gelen, giden) => {
      for (const [, ad, deger] of izinler) giden.setHeader(ad!, deger!)
      giden.setHeader('Access-Control-Allow-Origin', gelen.headers.origin ?? '')
      if (gelen.method === 'OPTIONS') return giden.writeHead(204).end()
      const sunucu = `https://${gelen.headers.host}` === ayarlar.MASTER_BASE_URL ? 'merkez' : 'urun'
      gelen.url = `/_standin/${sunucu}${gelen.url}`
      http.emit('request', gelen, giden)
    })
    http.on('connect', (_, baglanti) => {
      baglanti.write('HTTP/1.1 200 OK\r\n\r\n')
      tls.emit('connection', baglanti)
    })
    return klasorOnyuzu(klasor)(http)
  }

/** A key, and a certificate that it has signed itself: for nobody but the browser of a test. */
function kimlik() {
  const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' })
  const imza = der(0x30, der(0x06, Buffer.from('2a8648ce3d040302', 'hex')))
  const kimse = der(0x30)
  const sure = der(0x30, der(0x17, Buffer.from('200101000000Z')), der(0x17, Buffer.from('491231235959Z')))
  const anahtar = publicKey.export({ type: 'spki', format: 'der' })
  const icerik = der(0x30, der(0x02, Buffer.of(1)), imza, kimse, sure, kimse, anahtar)
  const belge = der(0x30, icerik, imza, der(0x03, Buffer.of(0), sign('sha256', icerik, privateKey)))
  return {
    key: privateKey.export({ type: 'pkcs8', format: 'pem' }),
    cert: `-----BEGIN CERTIFICATE-----\n${belge.toString('base64')}\n-----END CERTIFICATE-----`,
  }
}

/** A part of a certificate: its kind, its length of up to 255 bytes, what it holds. */
function der(tur: number, ...icerik: Buffer[]): Buffer {
  const govde = Buffer.concat(icerik)
  return Buffer.concat([
    Buffer.from(govde.length < 128 ? [tur, govde.length] : [tur, 0x81, govde.length]),
    govde,
  ])
}
