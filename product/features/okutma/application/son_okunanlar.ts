/*
 * Keeps a short list of the latest scanned customers and stock cards in memory. `ekle` puts a
 * target at the front; a customer brings a label along, whereas the name of a stock card is
 * fetched afterwards and written into its entry. A change of session empties the list.
 */
import { oturumNesliProvider } from '#common/core/auth/oturum_nesli.ts'
import { Basarili } from '#common/core/errors/sonuc.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { simdi, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'
import { MusteriHedefi, type OkutmaHedefi, StokHedefi } from '../model/okutma_modelleri.ts'
import { okutmaRepositoryProvider } from './okutma_provider.ts'

interface SonOkunan {
  /** Of the account or the stock card. */
  readonly id: string
  readonly hedef: MusteriHedefi | StokHedefi
  readonly zaman: TarihSaat
  /** Not known yet for a stock card that was only just scanned. */
  readonly etiket: string | undefined
}

/**
 * With five entries listed, a new id drops the oldest.
 */
const enFazla = 5

/** What was scanned last in this session, the newest first. */
class SonOkunanlarNotifier extends Notifier<readonly SonOkunan[]> {
  override build(): readonly SonOkunan[] {
    // Nobody sees what another user, or another company, has scanned.
    this.ref.watch(oturumNesliProvider)
    return []
  }

  ekle(hedef: OkutmaHedefi): void {
    if (hedef instanceof MusteriHedefi) {
      const { id, ad, hesapKodu } = hedef.musteri
      const etiket = birlestir(ad, hesapKodu)
      // A customer with neither name nor account code has nothing to show and is left out.
      if (etiket) this.#basaKoy({ id, hedef, zaman: simdi(), etiket })
    } else if (hedef instanceof StokHedefi) {
      const id = hedef.stokId
      // A card still in the list lends its label to the new entry, which saves a request.
      const etiket = this.state.find((okunan) => okunan.id === id)?.etiket
      this.#basaKoy({ id, hedef, zaman: simdi(), etiket })
      if (etiket === undefined) void this.#adiniGetir(id)
    }
  }

  #basaKoy(yeni: SonOkunan): void {
    // The older entry of the same id goes first, so a repeated scan moves up without costing
    // another its place.
    this.state = [yeni, ...this.state.filter(({ id }) => id !== yeni.id)].slice(0, enFazla)
  }

  async #adiniGetir(stokId: string): Promise<void> {
    const { ref } = this
    const sonuc = await ref.read(okutmaRepositoryProvider).okunanStok(stokId)
    // On failure the entry stays without a label, and the next scan of the card asks again.
    if (!(sonuc instanceof Basarili) || !ref.mounted) return
    const etiket = birlestir(sonuc.deger.kod, sonuc.deger.ad)
    // The list is read anew after the wait: the entry may have moved, or dropped out, in which
    // case nothing matches.
    if (etiket)
      this.state = this.state.map((okunan) => (okunan.id === stokId ? { ...okunan, etiket } : okunan))
  }
}

export const sonOkunanlarProvider = notifierProvider(() => new SonOkunanlarNotifier())
