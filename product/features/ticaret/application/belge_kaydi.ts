import type { Hata } from '#common/core/errors/hata.ts'
import { deger, type Sonuc } from '#common/core/errors/sonuc.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import type { Provider } from '#common/platform/durum/provider.ts'
import type { BelgeRepository } from '../data/belge_repository.ts'
import type { BelgeIslemi } from '../model/belge_istegi.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import { istendigiGibi } from './belge_formu.ts'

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

  /** A change carries the stamp of its document: one that arrives twice is refused because of itself. */
  protected override kendineTakilir({ belge }: BelgeIslemi): boolean {
    return belge.belgeId !== undefined
  }

  protected override async durumdanAnla({ belge }: BelgeIslemi): Promise<string | undefined> {
    if (belge.belgeId === undefined) return undefined
    const kayitli = deger(await this.ref.read(this.repository).detay(belge.belgeId))
    return istendigiGibi(belge, kayitli) ? belge.belgeId : undefined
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
}
