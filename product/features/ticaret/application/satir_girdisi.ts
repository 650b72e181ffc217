import { uuidV4 } from '#common/core/kimlik/uuid_v4.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { Para } from '#common/core/para/para.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import { yazilanTutar } from '#product/shared/kasa/yazilan_tutar.ts'
import type { SatirIstegi } from '../model/belge_istegi.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import { miktarAyristir, sayiMetni } from '../model/ondalik.ts'
import type { BelgeSatiri } from '../model/ticari_belge.ts'

export const enUzunAciklama = 1000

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
    return new SatirGirdisi({
      kayitli,
      stokId: kayitli.stokId,
      stokEtiketi: kayitli.stokEtiketi,
      aciklama: kayitli.aciklama ?? '',
      miktar: sayiMetni(kayitli.miktar),
      birimFiyat: Bicim.paraGirdisi(kayitli.birimFiyat),
    })
  }

  get fiyat(): Para | undefined {
    return yazilanTutar(this.birimFiyat)
  }

  /** The first thing that is wrong with the line. */
  hata({ kucukAd, stokZorunlu }: Pick<BelgeTanimi, 'kucukAd' | 'stokZorunlu'>): string | undefined {
    const aciklama = this.aciklama.trim()
    if (!this.stokId && stokZorunlu) return `Her ${kucukAd} satırında stok kartı seçilmelidir.`
    if (!this.stokId && !aciklama) return 'Her satırda stok kartı ya da açıklama olmalıdır.'
    if (aciklama.length > enUzunAciklama) return `Açıklama en fazla ${enUzunAciklama} karakter olabilir.`
    if (!miktarAyristir(this.miktar) || !this.fiyat)
      return 'Miktar sıfırdan büyük, birim fiyat sıfır veya daha büyük olmalıdır.'
    return undefined
  }

  /** What the server is told of a line without faults. */
  istek(): SatirIstegi {
    const { kayitli, stokId, aciklama } = this
    const miktar = miktarAyristir(this.miktar) ?? 0
    const simdiki = icerik({ stokId, aciklama, miktar, birimFiyat: this.fiyat ?? Para.sifir })
    if (!kayitli) return { durum: 'eklendi', ...simdiki }
    const ayni = satirAnahtari(kayitli) === satirAnahtari(simdiki)
    return { id: kayitli.id, damga: kayitli.damga, durum: ayni ? 'degismedi' : 'degisti', ...simdiki }
  }
}

export function silinenSatir(kayitli: BelgeSatiri): SatirIstegi {
  return { id: kayitli.id, damga: kayitli.damga, durum: 'silindi', ...icerik(kayitli) }
}

type SatirIcerigi = Pick<BelgeSatiri, 'stokId' | 'aciklama' | 'miktar' | 'birimFiyat'>

/** All that a line says; blanks around its description say nothing. */
function icerik({ stokId, aciklama, miktar, birimFiyat }: SatirIcerigi): SatirIcerigi {
  return { stokId, aciklama: aciklama?.trim() || undefined, miktar, birimFiyat }
}

/** The same for lines that say the same. */
export const satirAnahtari = (satir: SatirIcerigi): string => valueKey(icerik(satir))
