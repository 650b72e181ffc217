import { Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { sonuclandir } from '#common/core/kayit/degisiklik.ts'
import { sonucuBelirsizMi, sunucudaYok } from '#common/core/kayit/sonucu_belirsiz.ts'
import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { SayfaliNotifier } from '#common/core/veri/sayfali_notifier.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import { asyncNotifierProvider, family, type Ref } from '#common/platform/durum/provider.ts'
import type { BildirimKaynagi } from '../data/bildirim_kaynagi.ts'
import type { Bildirim, BildirimFiltresi, BildirimSayfasi } from '../model/bildirim_modelleri.ts'
import { bildirimKaynagiProvider, okunmamisBildirimSayisiProvider } from './bildirim_provider.ts'

type Degistir = (liste: SayfaliListe<Bildirim>) => SayfaliListe<Bildirim>

/** The user's notifications, page by page. A change gives the message to show when the server refused it. */
class BildirimlerNotifier extends SayfaliNotifier<BildirimSayfasi> {
  readonly #filtre: BildirimFiltresi
  /** The unread count as the list last told it to the bell. */
  #okunmamis: number | undefined
  #degisimSayisi = 0
  #surenler: Promise<unknown> = Promise.resolve()

  constructor(filtre: BildirimFiltresi) {
    super()
    this.#filtre = filtre
  }

  protected override kaynak(ref: Ref) {
    const kaynak = ref.watch(bildirimKaynagiProvider)
    ref.listen(okunmamisBildirimSayisiProvider, (sayi) => this.#sayiGeldi(sayi))
    return (sayfa: number) => this.#oku(ref, kaynak, sayfa)
  }

  async okundu({ id, okunma }: Bildirim): Promise<string | undefined> {
    if (okunma) return undefined
    return this.#islem(
      id,
      (kaynak) => kaynak.okundu(id),
      (liste) => liste.satirlarla((satir) => (satir.id === id ? { ...satir, okunma: simdi() } : satir)),
    )
  }

  sil({ id }: Bildirim): Promise<string | undefined> {
    return this.#islem(id, (kaynak) => kaynak.sil(id), this.#cikaran(id), true)
  }

  async tumunuOkundu(): Promise<string | undefined> {
    const mesaj = await this.#islem(
      undefined,
      (kaynak) => kaynak.tumunuOkundu(),
      (liste) => liste,
    )
    if (mesaj === undefined) this.ref.invalidateSelf({ quiet: true })
    return mesaj
  }

  async #oku(ref: Ref, kaynak: BildirimKaynagi, sayfa: number): Promise<Sonuc<BildirimSayfasi>> {
    for (;;) {
      const onceki = this.#degisimSayisi
      const sonuc = await kaynak.liste(this.#filtre, sayfa)
      await this.#surenler
      if (!ref.mounted || sonuc instanceof Basarisiz) return sonuc
      // Nobody knows whether a change made meanwhile is in this answer.
      if (onceki !== this.#degisimSayisi) continue
      this.#rozeteYaz(sonuc.deger.okunmamis)
      return sonuc
    }
  }

  #islem(
    id: string | undefined,
    iste: (kaynak: BildirimKaynagi) => Promise<Sonuc<number>>,
    degistir: Degistir,
    siliniyor = false,
  ): Promise<string | undefined> {
    const islem = this.#sonuclandir(id, iste, degistir, siliniyor)
    this.#surenler = Promise.allSettled([this.#surenler, islem])
    return islem
  }

  async #sonuclandir(
    id: string | undefined,
    iste: (kaynak: BildirimKaynagi) => Promise<Sonuc<number>>,
    degistir: Degistir,
    siliniyor: boolean,
  ): Promise<string | undefined> {
    const { ref } = this
    const kaynak = ref.read(bildirimKaynagiProvider)
    let okunmamis: number | undefined
    let yok = false
    const sonuc = await sonuclandir(ref, {
      gonder: () => iste(kaynak),
      async olduMu(hata) {
        // Done twice it is no more than done once, so a second answer tells what became of the first.
        const ikinci = sonucuBelirsizMi(hata) ? await iste(kaynak) : new Basarisiz(hata)
        if (ikinci instanceof Basarisiz) {
          yok = sunucudaYok(ikinci.hata)
          return yok ? siliniyor : undefined
        }
        okunmamis = ikinci.deger
        return true
      },
      // Told over whatever page is open by then, it has to say what it is about.
      belirsizMesaji:
        'Bildirimlerde yaptığınız işlem tamamlanmamış olabilir; listeyi yenileyip kontrol edin.',
    })
    const mesaj = sonuc.durum === 'tamam' ? undefined : sonuc.hata
    // Behind the page that the same tap has opened, the list is bound to be read again anyway.
    if (!ref.mounted) return mesaj
    // Nobody can do anything any more with a row that is gone.
    if (yok && id !== undefined) this.#yaz(this.#cikaran(id))
    else if (sonuc.durum === 'tamam') this.#yaz(degistir, sonuc.deger ?? okunmamis)
    if (yok) ref.invalidate(okunmamisBildirimSayisiProvider)
    return mesaj
  }

  #cikaran(id: string): Degistir {
    return (liste) => {
      const kalan = liste.satirlarla((satir) => (satir.id === id ? undefined : satir))
      const cikan = liste.satirlar.length - kalan.satirlar.length
      return kalan.copyWith({ toplamKayit: liste.toplamKayit - cikan, dahaHatasi: liste.dahaHatasi })
    }
  }

  #yaz(degistir: Degistir, okunmamis?: number): void {
    this.#degisimSayisi += 1
    this.degistir((durum) => ({
      liste: degistir(durum.liste),
      okunmamis: okunmamis ?? durum.okunmamis,
    }))
    if (okunmamis !== undefined) this.#rozeteYaz(okunmamis)
  }

  #rozeteYaz(okunmamis: number): void {
    this.#okunmamis = okunmamis
    this.ref.read(okunmamisBildirimSayisiProvider.notifier).ayarla(okunmamis)
  }

  /** Another count than the list's own: something happened elsewhere. */
  #sayiGeldi(sayi: AsyncValue<number>): void {
    if (sayi.loading || sayi.hasError || sayi.value === this.#okunmamis || this.ref.pending) return
    this.ref.invalidateSelf({ quiet: true })
  }
}

/** One list for each filter, for as long as it is on show. */
export const bildirimlerProvider = family((filtre: BildirimFiltresi) =>
  asyncNotifierProvider(() => new BildirimlerNotifier(filtre), { autoDispose: true }),
)
