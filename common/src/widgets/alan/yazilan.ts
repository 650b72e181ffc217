import { duzMetin } from '#common/core/model/metin.ts'

export interface YazimKurallari {
  /** The characters that may be typed, such as `/[0-9.,]/`; others are dropped. */
  kabul?: RegExp | undefined
  /**
   * What a text stands for that came all at once, be it pasted, dictated or suggested. One that stands for nothing
   * stays as it came, for the form to refuse: a few of its characters would say something else.
   */
  oku?: ((metin: string) => string | undefined) | undefined
  /** A full field takes no further key. */
  enFazla?: number | undefined
  /** Whether a text says more than the field is for: nothing is typed that would make it so. */
  fazlaMi?: ((metin: string) => boolean) | undefined
}

interface Yazim {
  /** What the field held before, and what it holds now. */
  eski: string
  yeni: string
  /** Where the cursor stands now. */
  imlec: number
  /** What has just been put in front of the cursor, where that is known. */
  gelen?: string | undefined
}

/** What becomes of an input: the text of the field, and the place of its cursor. */
export function yazilan(
  { eski, yeni, imlec, gelen = '' }: Yazim,
  { kabul, oku, enFazla = Number.POSITIVE_INFINITY, fazlaMi = () => false }: YazimKurallari,
): [metin: string, imlec: number] {
  const uygun = (metin: string) => {
    const duz = duzMetin(metin)
    return kabul ? [...duz].filter((harf) => kabul.test(harf)).join('') : duz
  }
  let [bas, son] = [yeni.slice(0, imlec), yeni.slice(imlec)]
  if (oku && gelen.length > 1 && bas.endsWith(gelen)) {
    const okunan = oku(gelen) ?? gelen.trim()
    // Some keyboards hand a number over in parts, such as "1250," and "50".
    const surer = kabul?.test(gelen.slice(-1)) && gelen.slice(0, -1) === okunan
    bas = bas.slice(0, -gelen.length) + (surer ? gelen : okunan)
  } else if (!oku || uygun(eski) === eski) {
    ;[bas, son] = [uygun(bas), uygun(son)]
  }
  const metin = bas + son
  const dolu = metin.length > enFazla && metin.length === eski.length + 1 && gelen.length < 2
  const kisalir = metin.length < eski.length && fazlaMi(eski)
  if (dolu || (fazlaMi(metin) && !kisalir)) return [eski, Math.max(0, imlec - yeni.length + eski.length)]
  return [metin, bas.length]
}

/** A number with all that may stand around it. Blanks part its thousands, and nothing else. */
const sayiliMetin = /^(\P{N}*)(\d{1,3}(?: \d{3})+(?:[.,]\d+)?|\d(?:[\d.,]*\d)?)\P{N}*$/u
/** Before a number these make another one of it. */
const isaretli = /[-–−(.,][₺\s]*$/

/** Another money is not so many lira. */
const doviz = /[^\P{Sc}₺]|usd|eur|dolar/iu

/** The English way, where it can be no other: 1,250.00 or 1,250,000 */
const ingilizce = /^\d{1,3}(?:,\d{3})+(?:\.\d+|,\d{3})$/

/** The only number in a text such as "Toplam: ₺ 1 250,00", as one types it here. */
export function tekSayi(metin: string): string | undefined {
  const [, once = '', sayi] = sayiliMetin.exec(duzMetin(metin).normalize('NFKC')) ?? []
  if (sayi === undefined || isaretli.test(once) || doviz.test(metin)) return undefined
  return ingilizce.test(sayi) ? sayi.replaceAll(',', '').replace('.', ',') : sayi.replaceAll(' ', '')
}
