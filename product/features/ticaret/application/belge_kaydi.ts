import type { Hata } from '#common/core/errors/hata.ts'
import { deger, type Sonuc } from '#common/core/errors/sonuc.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import { gunBasi } from '#common/core/model/tarih_saat.ts'
import type { Provider } from '#common/platform/durum/provider.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import type { BelgeRepository } from '../data/belge_repository.ts'
import type { BelgeIslemi, BelgeIstegi } from '../model/belge_istegi.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import type { BelgeSatiri, TicariBelge } from '../model/ticari_belge.ts'

/** Saves a document, a new one also together with its payment. */
export class BelgeKayitNotifier extends IslemKayitNotifier<BelgeIslemi, string> {
  constructor(
    private readonly tanim: BelgeTanimi,
    private readonly repository: Provider<BelgeRepository>,
  ) {
    super()
  }

  protected override gonder(islem: BelgeIslemi, anahtar: string): Promise<Sonuc<string>> {
    return this.ref.read(this.repository).kaydet(islem, anahtar)
  }

  /** A changed document reads as it was sent. A new one cannot be told from any other. */
  protected override durumdanAnla({ belge }: BelgeIslemi): Promise<string | undefined> | undefined {
    return belge.belgeId === undefined ? undefined : this.#degistiyse(belge, belge.belgeId)
  }

  protected override kendineTakilir({ belge }: BelgeIslemi): boolean {
    return belge.belgeId !== undefined
  }

  protected override tekrarEdilebilir({ belge, odeme }: BelgeIslemi): boolean {
    return belge.belgeId === undefined && (this.tanim.tekrarEdilebilir || odeme !== undefined)
  }

  protected override belirsizMesaji(islem: BelgeIslemi, hata: Hata): string {
    if (this.tekrarEdilebilir(islem)) return super.belirsizMesaji(islem, hata)
    const { ad, kucukAd } = this.tanim
    const [ne, neyi] = islem.belge.belgeId === undefined ? [ad, ''] : ['Değişiklikler', `${kucukAd}ı `]
    return `${ne} kaydedilmiş olabilir. Tekrar göndermeyin; ${neyi}${ad}lar listesinden kontrol edin.`
  }

  async #degistiyse(belge: BelgeIstegi, id: string): Promise<string | undefined> {
    const simdiki = deger(await this.ref.read(this.repository).detay(id))
    const kalan = belge.satirlar.filter(({ durum }) => durum !== 'silindi')
    return valueKey(icerik(simdiki)) === valueKey(icerik({ ...belge, satirlar: kalan })) ? id : undefined
  }
}

type Icerik = Pick<TicariBelge, 'vade' | 'saticiBelgeNo' | 'aciklama' | 'iskonto' | 'kdvOrani'> & {
  readonly satirlar: readonly Pick<BelgeSatiri, 'stokId' | 'aciklama' | 'miktar' | 'birimFiyat'>[]
}

/** What an edit may change. */
function icerik({ vade, saticiBelgeNo, aciklama, iskonto, kdvOrani, satirlar }: Icerik) {
  return [
    vade && gunBasi(vade),
    saticiBelgeNo?.trim() || undefined,
    aciklama?.trim() || undefined,
    iskonto,
    kdvOrani,
    satirlar.map((satir) => [
      satir.stokId,
      satir.aciklama?.trim() || undefined,
      satir.miktar,
      satir.birimFiyat,
    ]),
  ]
}
