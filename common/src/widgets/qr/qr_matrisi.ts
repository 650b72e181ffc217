import { qrSozcukleri } from './qr_sozcukleri.ts'

/** Rows and columns in which the centres of the alignment patterns lie, by version. */
const hizalama: readonly (readonly number[])[] = [
  [],
  [6, 18],
  [6, 22],
  [6, 26],
  [6, 30],
  [6, 34],
  [6, 22, 38],
  [6, 24, 42],
  [6, 26, 46],
  [6, 28, 50],
]

/** Whether a mask turns the module at row i, column j. */
const maskeler: readonly ((i: number, j: number) => boolean)[] = [
  (i, j) => (i + j) % 2 === 0,
  (i) => i % 2 === 0,
  (_, j) => j % 3 === 0,
  (i, j) => (i + j) % 3 === 0,
  (i, j) => ((i >> 1) + Math.floor(j / 3)) % 2 === 0,
  (i, j) => ((i * j) % 2) + ((i * j) % 3) === 0,
  (i, j) => (((i * j) % 2) + ((i * j) % 3)) % 2 === 0,
  (i, j) => (((i + j) % 2) + ((i * j) % 3)) % 2 === 0,
]

/** The check bits of a format or version word. */
function bch(deger: number, uretec: number, derece: number): number {
  let kalan = deger
  for (let i = 0; i < derece; i++) kalan = (kalan << 1) ^ ((kalan >> (derece - 1)) * uretec)
  return kalan
}

/** The modules of a symbol while it is drawn, row after row, and which of them carry no data. */
class Izgara {
  readonly moduller: Uint8Array
  readonly islev: Uint8Array
  readonly kenar: number

  constructor(kenar: number, kaynak?: Izgara) {
    this.kenar = kenar
    this.moduller = kaynak?.moduller.slice() ?? new Uint8Array(kenar * kenar)
    this.islev = kaynak?.islev ?? new Uint8Array(kenar * kenar)
  }

  koy(satir: number, sutun: number, koyu: boolean | number): void {
    if (satir < 0 || sutun < 0 || satir >= this.kenar || sutun >= this.kenar) return
    this.moduller[satir * this.kenar + sutun] = koyu ? 1 : 0
    this.islev[satir * this.kenar + sutun] = 1
  }

  /** Concentric squares around a centre; the rings at the given distances are light. */
  halkalar(satir: number, sutun: number, yaricap: number, acik: readonly number[]): void {
    for (let i = -yaricap; i <= yaricap; i++)
      for (let j = -yaricap; j <= yaricap; j++)
        this.koy(satir + i, sutun + j, !acik.includes(Math.max(Math.abs(i), Math.abs(j))))
  }
}

function islevDesenleri(izgara: Izgara, surum: number): void {
  const son = izgara.kenar - 1
  for (const [satir, sutun] of [
    [3, 3],
    [3, son - 3],
    [son - 3, 3],
  ] as const)
    izgara.halkalar(satir, sutun, 4, [2, 4])
  const merkezler = hizalama[surum - 1]!
  // Where a finder lies already there is no alignment pattern.
  for (const satir of merkezler)
    for (const sutun of merkezler)
      if (!izgara.islev[satir * izgara.kenar + sutun]) izgara.halkalar(satir, sutun, 2, [1])
  for (let i = 8; i < izgara.kenar - 8; i++) {
    izgara.koy(6, i, i % 2 === 0)
    izgara.koy(i, 6, i % 2 === 0)
  }
  bicimBilgisi(izgara, 0)
  if (surum >= 7) surumBilgisi(izgara, surum)
}

function surumBilgisi(izgara: Izgara, surum: number): void {
  const sozcuk = (surum << 12) | bch(surum, 0x1f25, 12)
  for (let i = 0; i < 18; i++) {
    const uzak = izgara.kenar - 11 + (i % 3)
    const yakin = Math.floor(i / 3)
    izgara.koy(yakin, uzak, (sozcuk >> i) & 1)
    izgara.koy(uzak, yakin, (sozcuk >> i) & 1)
  }
}

/** Writes the mask's number, twice, and the one module that is always dark. Level M adds no bits of its own. */
function bicimBilgisi(izgara: Izgara, maske: number): void {
  const son = izgara.kenar - 1
  const sozcuk = ((maske << 10) | bch(maske, 0x537, 10)) ^ 0x5412
  for (let i = 0; i < 15; i++) {
    const koyu = (sozcuk >> i) & 1
    if (i < 8) izgara.koy(i < 6 ? i : i + 1, 8, koyu)
    else izgara.koy(8, i === 8 ? 7 : 14 - i, koyu)
    if (i < 8) izgara.koy(8, son - i, koyu)
    else izgara.koy(son - 14 + i, 8, koyu)
  }
  izgara.koy(son - 7, 8, true)
}

/** Fills the free modules in pairs of columns, from the right, up and down in turn. */
function veriYerles({ kenar, moduller, islev }: Izgara, sozcukler: Uint8Array): void {
  let bit = 0
  for (let sag = kenar - 1; sag > 0; sag -= 2) {
    if (sag === 6) sag = 5
    const yukari = ((sag + 1) & 2) === 0
    for (let k = 0; k < kenar; k++)
      for (const sutun of [sag, sag - 1]) {
        const yer = (yukari ? kenar - 1 - k : k) * kenar + sutun
        if (islev[yer]) continue
        moduller[yer] = ((sozcukler[bit >> 3] ?? 0) >> (7 - (bit & 7))) & 1
        bit++
      }
  }
}

/** A copy in which the data modules that the mask names are turned, with the mask's number written into it. */
function maskele(izgara: Izgara, maske: number): Izgara {
  const { kenar, islev } = izgara
  const sonuc = new Izgara(kenar, izgara)
  const { moduller } = sonuc
  const cevir = maskeler[maske]!
  for (let i = 0, yer = 0; i < kenar; i++)
    for (let j = 0; j < kenar; j++, yer++) if (islev[yer] === 0 && cevir(i, j)) moduller[yer]! ^= 1
  bicimBilgisi(sonuc, maske)
  return sonuc
}

/** Long runs and look-alikes of a finder in one row or column. */
function cizgiCezasi(moduller: Uint8Array, bas: number, adim: number, kenar: number): number {
  let ceza = 0
  // The last fifteen modules as bits; those beyond either end count as light.
  let pencere = 0
  for (let i = 0, yer = bas; i < kenar; i++, yer += adim) {
    pencere = ((pencere << 1) | moduller[yer]!) & 0x7fff
    const son5 = pencere & 0x1f
    if ((son5 === 0 || son5 === 0x1f) && i >= 4)
      ceza += i === 4 || ((pencere >> 5) & 1) !== (son5 & 1) ? 3 : 1
    if ((pencere & 0x7f0) === 0x5d0) ceza += benzerCezasi(pencere)
  }
  for (let i = 0; i < 4; i++) {
    pencere = (pencere << 1) & 0x7fff
    if ((pencere & 0x7f0) === 0x5d0) ceza += benzerCezasi(pencere)
  }
  return ceza
}

/** The look-alike in the middle of the window counts when four light modules stand before or after it. */
function benzerCezasi(pencere: number): number {
  return (pencere & 0xf) === 0 || pencere >> 11 === 0 ? 40 : 0
}

function ceza({ kenar, moduller }: Izgara): number {
  let toplam = 0
  let koyu = 0
  for (let i = 0; i < kenar; i++) {
    toplam += cizgiCezasi(moduller, i * kenar, 1, kenar) + cizgiCezasi(moduller, i, kenar, kenar)
    // Two by two of one colour: the pair above each other here and the pair before it hold none or four dark ones.
    let onceki = 1
    for (let yer = i * kenar; yer < (i + 1) * kenar; yer++) {
      koyu += moduller[yer]!
      if (i === 0) continue
      const cift = moduller[yer]! + moduller[yer - kenar]!
      if (((cift + onceki) & 3) === 0) toplam += 3
      onceki = cift
    }
  }
  return toplam + 10 * Math.floor(Math.abs((koyu * 100) / (kenar * kenar) - 50) / 5)
}

/** The modules of a QR symbol: bytes of UTF-8, error-correction level M, versions 1 to 10. */
export class QrMatrisi {
  /** Modules per side. */
  readonly kenar: number
  /** By row and column from the top left; true is dark. */
  readonly moduller: readonly (readonly boolean[])[]

  private constructor(kenar: number, moduller: readonly (readonly boolean[])[]) {
    this.kenar = kenar
    this.moduller = moduller
  }

  /** Throws a `QrSigmadiHatasi` for a text of more than 213 bytes. */
  static olustur(metin: string): QrMatrisi {
    const { surum, sozcukler } = qrSozcukleri(metin)
    const kenar = 4 * surum + 17
    const izgara = new Izgara(kenar)
    islevDesenleri(izgara, surum)
    veriYerles(izgara, sozcukler)

    const adaylar = maskeler.map((_, maske) => maskele(izgara, maske))
    const cezalar = adaylar.map(ceza)
    const { moduller } = adaylar[cezalar.indexOf(Math.min(...cezalar))]!

    const satir = (_: unknown, i: number) =>
      Array.from(moduller.subarray(i * kenar, (i + 1) * kenar), (modul) => modul === 1)
    return new QrMatrisi(kenar, Array.from({ length: kenar }, satir))
  }
}
