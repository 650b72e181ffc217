/*
 * Draws a shelf of barcodes, walks a simulated camera along it and gives each picture to two
 * readers: the app's own search and the bare library. The shelf is made first, as rows of bars
 * with a place in px; a generator then yields pictures with their time, and each reader collects
 * the texts that its own repeat filter lets through. At the end these are compared with the texts
 * on the shelf, which gives codes invented, codes missed and the time for a picture. Both
 * WebAssembly modules have to be prepared before the shelf is written and read.
 */
import { prepareZXingModule as okuyucuHazirla, type ReadResult, readBarcodes } from 'zxing-wasm/reader'
import { type WriterOptions, writeBarcode, prepareZXingModule as yaziciHazirla } from 'zxing-wasm/writer'
import { zar } from '../../common/src/core/test/zar.ts'
import { type GorulenKod, kodlariBul } from '../../common/src/widgets/okutucu/kod_bul.ts'
import { TekrarSuzgeci } from '../../common/src/widgets/okutucu/tekrar_suzgeci.ts'
import { ean13 } from '../../standin/urun/uret/ticaret.ts'
import type { Olcum } from '../bench.ts'
import { kodWasm } from '../kod_wasm.ts'

/** The side, in px, of what the screen shows of the camera's picture. */
const kenar = 720
const malSayisi = 60
/** Each article is looked at for a second. */
const resimSayisi = 10
const resimArasi = 100

/**
 * The shelf, the walk and the noise all draw from this one source, in turn. One more draw anywhere
 * shifts the values of everything drawn after it.
 */
const at = zar(99)
const enCok = 0x7fffffff
/** From 0 to 1. */
const rastgele = () => at(enCok) / enCok
const arasi = (az: number, cok: number) => az + rastgele() * (cok - az)
const rakamlar = (sayi: number) => Array.from({ length: sayi }, () => Math.floor(rastgele() * 10)).join('')

/** An article on the shelf, in px from its left end. */
interface Mal {
  metin: string
  cubuklar: ArrayLike<number>
  /** The width of the thinnest bar. */
  ince: number
  sol: number
  en: number
}

async function raf(): Promise<Mal[]> {
  const mallar: Mal[] = []
  let sol = 0
  for (let i = 0; i < malSayisi; i += 1) {
    // Every tenth article gets a Code128 text, so 6 of the 60; the others are EAN13, made from 869
    // and nine random digits.
    const [format, yazilan]: [WriterOptions['format'], string] =
      i % 10 === 9 ? ['Code128', `STK-${rakamlar(5)}`] : ['EAN13', ean13(`869${rakamlar(9)}`)]
    // At scale 1 and without margins a column is one module, so dividing a distance in px by
    // `ince` gives the index into `symbol.data`.
    const { symbol } = await writeBarcode(yazilan, { format, scale: 1, addQuietZones: false })
    const ince = arasi(2.6, 3.8)
    const en = symbol.width * ince
    mallar.push({ metin: yazilan, cubuklar: symbol.data, ince, sol, en })
    // The gap is at least 18 modules. A code 95 modules wide at 3 px takes 285 px, and the next
    // one starts 339 to 379 px after its start.
    sol += en + 18 * ince + arasi(0, 40)
  }
  return mallar
}

/** How the hand holds the phone, and what the light is like. */
interface Bakis {
  /**
   * The place on the shelf, in px, that lies in the middle of the picture. `aci` is in radians,
   * and `bulanik` is how many px are averaged in on either side.
   */
  orta: number
  aci: number
  bulanik: number
  gurultu: number
  golge: number
  /** From which part on a reflection hides each code. */
  parlama: number
}

function cek(mallar: readonly Mal[], { orta, aci, bulanik, gurultu, golge, parlama }: Bakis): ImageData {
  // A corner is about 509 px from the middle and blur adds 8 at most, so articles within 720 px
  // are enough at any angle.
  const gorunen = mallar.filter(({ sol, en }) => sol < orta + kenar && sol + en > orta - kenar)
  const [cos, sin] = [Math.cos(aci), Math.sin(aci)]
  const isik = (x: number) => {
    const mal = gorunen.find(({ sol, en }) => x >= sol && x < sol + en)
    if (!mal || x - mal.sol > parlama * mal.en) return 230
    return mal.cubuklar[Math.floor((x - mal.sol) / mal.ince)]! < 128 ? 35 : 230
  }
  const data = new Uint8ClampedArray(kenar * kenar * 4).fill(255)
  for (let satir = 0; satir < kenar; satir += 1) {
    for (let sutun = 0; sutun < kenar; sutun += 1) {
      const [x, y] = [sutun - kenar / 2, satir - kenar / 2]
      // Turns the pixel back by the angle of the hand: `yer` is its place along the shelf. The
      // distance across the shelf, below, limits the bars to a strip 130 px high; outside it the
      // sum stands for plain background.
      const yer = orta + x * cos + y * sin
      let toplam = 230 * (2 * bulanik + 1)
      if (Math.abs(y * cos - x * sin) < 65) {
        toplam = 0
        for (let i = -bulanik; i <= bulanik; i += 1) toplam += isik(yer + i)
      }
      const deger =
        (toplam / (2 * bulanik + 1)) * (1 - (golge * sutun) / kenar) + (rastgele() - 0.5) * gurultu
      // Fills red, green and blue only; alpha keeps its 255. The clamped array catches what noise
      // pushes out of range: a bar at 35, shaded to 21 and less 25 of noise, becomes 0.
      data.fill(deger, 4 * (satir * kenar + sutun), 4 * (satir * kenar + sutun) + 3)
    }
  }
  return { data, width: kenar, height: kenar, colorSpace: 'srgb' } as ImageData
}

/** The pictures of a camera that goes along the shelf. */
function* yuruyus(mallar: readonly Mal[]): Generator<{ an: number; resim: ImageData }> {
  let an = 0
  let onceki = 0
  for (const { sol, en } of mallar) {
    const hedef = sol + en / 2
    const parlama = rastgele() < 0.3 ? arasi(0.45, 0.6) : 1
    const tutus = { gurultu: arasi(0, 50), golge: arasi(0, 0.4) }
    const [aci, bulanik] = [arasi(-0.3, 0.3), Math.floor(arasi(0, 2))]
    for (let i = 0; i < resimSayisi; i += 1) {
      // The camera needs three pictures to arrive: 1/3, 2/3, then 1 for the rest. The first two
      // are blurred by 8 px as it moves. A reflection lasts for six pictures, so the last four
      // show the whole code.
      const yol = Math.min(1, (i + 1) / 3)
      yield {
        an,
        resim: cek(mallar, {
          ...tutus,
          orta: onceki + (hedef - onceki) * yol + 12 * Math.sin(an / 130),
          aci: aci + 0.03 * Math.sin(an / 310),
          bulanik: yol < 1 ? 8 : bulanik,
          parlama: i < 6 ? parlama : 1,
        }),
      }
      an += resimArasi
    }
    onceki = hedef
  }
}

/** What the library gives when nobody judges it. */
const hamKod = ({ text }: ReadResult): GorulenKod => ({
  metin: text.replace(/^0(?=\d{12}$)/, ''),
  ortada: true,
  kesinlik: 1,
})

/** A reader, and what came of it along the shelf. */
class Okuyucu {
  readonly #suzgec = new TekrarSuzgeci()
  readonly #okunan = new Set<string>()
  readonly #bul: (resim: ImageData) => Promise<GorulenKod[]>
  #sure = 0

  constructor(bul: (resim: ImageData) => Promise<GorulenKod[]>) {
    this.#bul = bul
  }

  async bak(resim: ImageData, an: number): Promise<void> {
    const bas = performance.now()
    const kodlar = await this.#bul(resim)
    this.#sure += performance.now() - bas
    // Outside the measured time, which is for the search alone. The filter keeps state from
    // picture to picture, so each reader has its own.
    const yeni = this.#suzgec.yeni(kodlar, an)
    if (yeni) this.#okunan.add(yeni.metin)
  }

  sonuc(metinler: ReadonlySet<string>) {
    return {
      uydurulan: this.#okunan.difference(metinler).size,
      kacan: metinler.difference(this.#okunan).size,
      sure: this.#sure / (malSayisi * resimSayisi),
    }
  }
}

/** The app's reader and the library alone look at the same pictures. */
export async function olc(): Promise<Olcum[]> {
  okuyucuHazirla(await kodWasm('reader'))
  yaziciHazirla(await kodWasm('writer'))
  const mallar = await raf()
  const okuyucular = [
    new Okuyucu(kodlariBul),
    new Okuyucu(async (resim) => (await readBarcodes(resim)).map(hamKod)),
  ]
  // One reader after the other, each awaited, so that neither search runs within the measured time
  // of the other.
  for (const { an, resim } of yuruyus(mallar)) for (const okuyucu of okuyucular) await okuyucu.bak(resim, an)
  const metinler = new Set(mallar.map(({ metin }) => metin))
  const [bizim, ham] = okuyucular.map((okuyucu) => okuyucu.sonuc(metinler))
  if (!bizim || !ham) throw new Error('Nobody has looked.')
  return [
    {
      ad: `Codes that the camera invents at a shelf of ${malSayisi} articles`,
      oran: bizim.uydurulan,
      sinir: 0,
      not: `${ham.uydurulan} without our rules`,
    },
    {
      ad: 'Codes that it misses there, each held badly for a second',
      oran: bizim.kacan,
      sinir: 12,
      not: `${ham.kacan} without our rules`,
    },
    {
      ad: 'Searching a picture for codes, against all that the library can read',
      oran: bizim.sure / ham.sure,
      sinir: 1,
      not: `${bizim.sure.toFixed(1)} ms against ${ham.sure.toFixed(1)} ms`,
    },
  ]
}
