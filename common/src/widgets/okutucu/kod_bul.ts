import { type Position, type ReaderOptions, type ReadResult, readBarcodes } from 'zxing-wasm/reader'

/** A code in a picture. */
export interface GorulenKod {
  /** Without blanks around it. */
  readonly metin: string
  /** The middle of the picture falls on it. */
  readonly ortada: boolean
  /** From 1 on the text is certain; less of it adds up over several pictures. */
  readonly kesinlik: number
}

/**
 * How many lines across the bars must agree on a text: in one picture, and in all that show it. Fewer let codes pass
 * that do not exist, time and again where the hand is still; more would lose those that are hard to read.
 */
const enAzSatir = 4
const yeterliSatir = 8

/** What labels, shop goods, parcels and identity cards carry. */
const secenekler: ReaderOptions = {
  formats: [
    'QRCode',
    'EAN13',
    'EAN8',
    'UPCA',
    'UPCE',
    'Code128',
    'Code39',
    'Code93',
    'Codabar',
    'ITF',
    'DataMatrix',
    'Aztec',
    'PDF417',
  ],
  textMode: 'Plain',
  minLineCount: enAzSatir,
}

/** The codes in a picture, the one nearest to its middle first. */
export async function kodlariBul(resim: ImageData): Promise<GorulenKod[]> {
  const kodlar = (await readBarcodes(resim, secenekler)).filter(basilir).map((kod) => ({
    metin: metin(kod),
    kesinlik: kod.lineCount === 0 ? 1 : kod.lineCount / yeterliSatir,
    uzaklik: ortayaUzaklik(kod.position, resim),
  }))
  return kodlar
    .filter((kod) => kod.metin)
    .sort((bir, iki) => bir.uzaklik - iki.uzaklik)
    .map(({ uzaklik, ...kod }) => ({ ...kod, ortada: uzaklik < 0.05 }))
}

/**
 * Of goods whose numbers begin with 8, as those of Turkey do, the left half alone passes for a UPC-E code that begins
 * with 1. Nobody prints such codes.
 */
const basilir = ({ format, text }: ReadResult) => format !== 'UPCE' || text.startsWith('00')

/** The twelve digits of a UPC code come as an EAN-13 with a zero that is not printed. */
function metin({ symbology, text }: ReadResult): string {
  const duz = text.trim()
  return symbology === 'EANUPC' && /^0\d{12}$/.test(duz) ? duz.slice(1) : duz
}

/** As a part of the picture's width. To the edge of the code: a wide one is meant wherever the middle falls on it. */
function ortayaUzaklik(yer: Position, { width, height }: ImageData): number {
  const koseler = [yer.topLeft, yer.topRight, yer.bottomLeft, yer.bottomRight]
  const bosluk = (orta: number, kenarlar: number[]) =>
    Math.max(0, Math.min(...kenarlar) - orta, orta - Math.max(...kenarlar))
  const x = koseler.map((kose) => kose.x)
  const y = koseler.map((kose) => kose.y)
  return Math.hypot(bosluk(width / 2, x), bosluk(height / 2, y)) / width
}
