/*
 * Sends a document to its repository and tells the shared saving logic what to do when the answer
 * is lost. A changed document is read again and compared with what was sent, with its stamp as the
 * measure of whether it has moved on. A new one may be repeated, except where its kind cannot be
 * repeated and no payment goes with it; the user is then sent to the list to look.
 */
import type { Hata } from '#common/core/errors/hata.ts'
import { Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import { damgaliIstek, type IstekTanimi } from '#common/core/kayit/istek_tanimi.ts'
import type { Provider } from '#common/platform/durum/provider.ts'
import type { TicariBelgeRepository } from '../data/ticari_belge_repository.ts'
import type { BelgeIslemi } from '../model/belge_istegi.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import { belgeSurumu } from '../model/ticari_belge.ts'
import { istendigiGibi } from './belge_formu.ts'

/** Saves a document, a new one also together with its payment. */
export class TicariBelgeKayitNotifier extends IslemKayitNotifier<BelgeIslemi, string> {
  constructor(
    private readonly tanim: BelgeTanimi,
    private readonly repository: Provider<TicariBelgeRepository>,
  ) {
    super()
  }

  protected override async gonder(islem: BelgeIslemi, anahtar: string): Promise<Sonuc<string>> {
    const depo = this.ref.read(this.repository)
    const { gelen } = islem.belge
    // A line that an earlier attempt has added since may have left the document's stamp alone: it would be added again.
    const degismedi = gelen && this.state.acikKalanlar.size > 0 && (await depo.degismemisMi(gelen))
    // Only a failed check stops the save. It is handed on as the result, and nothing is sent.
    return degismedi instanceof Basarisiz ? degismedi : depo.kaydet(islem, anahtar)
  }

  protected override istekTanimi(islem: BelgeIslemi): IstekTanimi<string> {
    if (this.#tekrarsizMi(islem)) return { tur: 'yeni', tekrarsiz: true }
    const { belge } = islem
    const { gelen } = belge
    const depo = this.ref.read(this.repository)
    return damgaliIstek(
      gelen && { id: gelen.id, gelen },
      (id) => depo.detay(id),
      (kayitli) => istendigiGibi(belge, kayitli),
      (kayit) => belgeSurumu(kayit.gelen),
    )
  }

  protected override belirsizMesaji(islem: BelgeIslemi, hata: Hata): string {
    if (!this.#tekrarsizMi(islem)) return super.belirsizMesaji(islem, hata)
    const { ad } = this.tanim
    // For a sale this names the list as Satışlar; the fixed ending suits only names whose plural
    // takes -lar.
    return `${ad} kaydedilmiş olabilir. Tekrar göndermeyin; ${ad}lar listesinden kontrol edin.`
  }

  /**
   * A payment lifts the ban: a plain new sale is not repeated, while the same sale with its money
   * is.
   */
  #tekrarsizMi({ belge, odeme }: BelgeIslemi): boolean {
    return !belge.gelen && !odeme && !this.tanim.tekrarEdilebilir
  }
}
