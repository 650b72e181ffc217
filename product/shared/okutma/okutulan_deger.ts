import { GizliKodlu } from './gizli_kod.ts'

/** What kind of text was scanned, as far as the text itself tells. */
export type OkutulanDeger = GecersizDeger | BarkodDegeri | StokKartiQr | MusteriQr | MasaustuOturumuQr

/** Nothing that can be used here. */
interface GecersizDeger {
  readonly tur: 'gecersiz'
}

interface BarkodDegeri {
  readonly tur: 'barkod'
  readonly deger: string
}

interface StokKartiQr {
  readonly tur: 'stokKarti'
  readonly stokId: string
}

class MusteriQr extends GizliKodlu {
  readonly tur = 'musteri'
}

/** Shown by a desktop screen that wants the phone to scan for it. */
class MasaustuOturumuQr extends GizliKodlu {
  readonly tur = 'masaustuOturumu'
}

const gecersiz: GecersizDeger = { tur: 'gecersiz' }

const guid = /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i
/** The code's letters leave out I, L, O and U. */
const musteriKodu = /^M[0-9A-HJKMNP-TV-Z]{25}$/
const masaustuKodu = /^[\w-]{16,128}$/
const bosluklar = /^[\p{White_Space}\uFEFF]+|[\p{White_Space}\uFEFF]+$/gu
const enUzunBarkod = 64

/** Sorts a scanned text without asking a server. `taban` is the address of the web panel, which prints the QR codes. */
export function okutulanDegeriSiniflandir(metin: string, taban: URL): OkutulanDeger {
  const deger = metin.replace(bosluklar, '')
  const buyuk = deger.toUpperCase()
  // Neither an account code nor an invitation to the customer portal is a barcode.
  if (!deger || buyuk.startsWith('H-') || deger.toLowerCase().includes('#kod=')) return gecersiz
  if (deger.includes('://')) return adresiSiniflandir(deger, taban)
  const barkodOlamaz =
    musteriKodu.test(buyuk) || deger.endsWith('/okut') || deger.length > enUzunBarkod || /[#\s]/.test(deger)
  return barkodOlamaz ? gecersiz : { tur: 'barkod', deger }
}

/** Whether no stock card can have this barcode. */
export function barkodBicimiDisinda(metin: string): boolean {
  const deger = metin.replace(bosluklar, '')
  return deger.length > enUzunBarkod || /[^\x20-\x7e]/.test(deger)
}

/** `URL` repairs what it is given, so that foreign or damaged texts could pass as ours: it only sees whole addresses. */
const tamAdres = /^https?:\/\/@?[\w.-]+(?::\d*)?(?:\/[^?#\\]*)?(?:#(.*))?$/i

function adresiSiniflandir(metin: string, taban: URL): OkutulanDeger {
  const bulunan = tamAdres.exec(metin)
  if (!bulunan || /[^\x21-\x7e]/.test(metin) || !URL.canParse(metin)) return gecersiz
  const { origin, pathname } = new URL(metin)
  const adres = sadelestir(pathname)
  const onEk = taban.pathname.replace(/\/+$/, '')
  if (origin !== taban.origin || !adres.startsWith(`${onEk}/`)) return gecersiz

  const yol = adres.slice(onEk.length)
  const parca = cozulmus(bulunan[1])
  if (yol === '/musteriler/qr') {
    const kod = parca.toUpperCase()
    return musteriKodu.test(kod) ? new MusteriQr(kod) : gecersiz
  }
  if (yol === '/okut') return masaustuKodu.test(parca) ? new MasaustuOturumuQr(parca) : gecersiz
  const stokId = yol.startsWith('/stoklar/') ? yol.slice('/stoklar/'.length) : ''
  return bulunan[1] === undefined && guid.test(stokId)
    ? { tur: 'stokKarti', stokId: stokId.toLowerCase() }
    : gecersiz
}

/** Resolves needless escapes: `URL` leaves them. */
function sadelestir(yol: string): string {
  return yol.replace(/%[0-9a-f]{2}/gi, (kacis) => {
    const harf = String.fromCharCode(Number.parseInt(kacis.slice(1), 16))
    return /[\w.~-]/.test(harf) ? harf : kacis.toUpperCase()
  })
}

function cozulmus(parca = ''): string {
  try {
    return decodeURIComponent(parca)
  } catch {
    return ''
  }
}
