import type { AlanHatasi } from '#common/core/kayit/alan_hatasi.ts'
import { uuidV4 } from '#common/core/kimlik/uuid_v4.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import { yazilanTutar } from '#product/shared/kasa/yazilan_tutar.ts'
import type { SatirIstegi } from '../model/belge_istegi.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import { fiyatGirdisi, miktarAyristir, sayiMetni } from '../model/ondalik.ts'
import { type BelgeSatiri, type SatirIcerigi, satirIcerigi } from '../model/ticari_belge.ts'

type SatirHatasi = AlanHatasi<'stok' | 'miktar' | 'birimFiyat'>

/** One line of a document as it is typed. Never changes: an edited line is a new one with the same `anahtar`. */
export class SatirGirdisi {
  /** Names the line while the form is open. */
  readonly anahtar: string = uuidV4()
  /** The stored line that it was loaded from. */
  readonly kayitli?: BelgeSatiri
  readonly stokId?: string
  readonly stokEtiketi?: string
  readonly aciklama: string = ''
  readonly miktar: string = '1'
  readonly birimFiyat: string = ''

  constructor(alanlar: Partial<SatirGirdisi> = {}) {
    Object.assign(this, alanlar)
  }

  static kayitlidan(kayitli: BelgeSatiri): SatirGirdisi {
    const { stokEtiketi } = kayitli
    return new SatirGirdisi({ kayitli, stokEtiketi, ...metinler(kayitli) })
  }

  /** The quantity: the stored one, if there is one, until somebody types another. */
  get sayi(): number | undefined {
    return this.#dokunuldu('miktar') ? miktarAyristir(this.miktar) : this.kayitli?.miktar
  }

  /** The unit price in lira, likewise. */
  get fiyat(): number | undefined {
    return this.#dokunuldu('birimFiyat') ? yazilanTutar(this.birimFiyat)?.dtoya() : this.kayitli?.birimFiyat
  }

  #dokunuldu(...alanlar: (keyof Metinler)[]): boolean {
    const eski = this.kayitli && metinler(this.kayitli)
    return !eski || alanlar.some((alan) => this[alan] !== eski[alan])
  }

  /** The first thing that is wrong with the line. What was stored that way and is not touched is not judged. */
  hata({ kucukAd, stokZorunlu }: Pick<BelgeTanimi, 'kucukAd' | 'stokZorunlu'>): SatirHatasi | undefined {
    if (!this.stokId && this.#dokunuldu('stokId', 'aciklama')) {
      if (stokZorunlu) return { alan: 'stok', mesaj: `Her ${kucukAd} satırında stok kartı seçilmelidir.` }
      if (!this.aciklama.trim())
        return { alan: 'stok', mesaj: 'Her satırda stok kartı ya da açıklama olmalıdır.' }
    }
    const miktarHatali = this.#dokunuldu('miktar') && !this.sayi
    if (miktarHatali || this.fiyat === undefined)
      return {
        alan: miktarHatali ? 'miktar' : 'birimFiyat',
        mesaj: 'Miktar sıfırdan büyük, birim fiyat sıfır veya daha büyük olmalıdır.',
      }
    return undefined
  }

  /** What the server is told of a line without faults. */
  istek(): SatirIstegi {
    const { kayitli, sayi = 0, fiyat = 0 } = this
    const simdiki = satirIcerigi({ ...this, miktar: sayi, birimFiyat: fiyat })
    if (!kayitli) return { durum: 'eklendi', ...simdiki }
    const ayni = satirAnahtari(kayitli) === satirAnahtari(simdiki)
    return { gelen: kayitli.gelen, durum: ayni ? 'degismedi' : 'degisti', ...simdiki }
  }
}

type Metinler = Pick<SatirGirdisi, keyof SatirIcerigi>

/** What the form shows of a stored line. */
function metinler({ stokId, aciklama = '', miktar, birimFiyat }: BelgeSatiri): Metinler {
  return { stokId, aciklama, miktar: sayiMetni(miktar), birimFiyat: fiyatGirdisi(birimFiyat) }
}

export function silinenSatir(kayitli: BelgeSatiri): SatirIstegi {
  return { gelen: kayitli.gelen, durum: 'silindi', ...satirIcerigi(kayitli) }
}

/** The same for lines that say the same. */
export const satirAnahtari = (satir: Partial<SatirIcerigi>): string => valueKey(satirIcerigi(satir))
