import { hataMesaji } from '#common/core/errors/hataya.ts'
import { Basarisiz, deger, type Sonuc } from '#common/core/errors/sonuc.ts'
import { icerigiReddedildiMi } from '#common/core/kayit/sonucu_belirsiz.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { AsyncNotifier } from '#common/platform/durum/notifier.ts'
import {
  type AsyncNotifierProvider,
  asyncNotifierProvider,
  type Ref,
} from '#common/platform/durum/provider.ts'
import { sameValue } from '#common/platform/durum/value_key.ts'
import { gorulebilen } from './sunucu_verisi.ts'
import { tazeTut } from './tazelik.ts'
import { acikKalincaUnut, veriSurumuProvider } from './veri_surumu.ts'

/** A paged list, alone or as the `liste` of a plain record that holds more, such as totals. */
export type SayfaliDurum = SayfaliListe<unknown> | { readonly liste: SayfaliListe<unknown> }

type Satir<S> = S extends SayfaliListe<infer T> ? T : S extends { liste: SayfaliListe<infer T> } ? T : never

/** Asks for one page, counted from 1. */
type SayfaGetir<S> = (sayfa: number) => Promise<Sonuc<S>>

/** How many pages are asked for side by side. */
const yanYana = 5

/**
 * Loads a list page by page, and reads again what the reader has come to.
 *
 * While somebody scrolls, records come and go, and all that follow them move on. Only pages that were asked for
 * together are sure to fit. So whatever is read later is read together with the page next to it; where that is no
 * longer what it was, the list is read again.
 */
export abstract class SayfaliNotifier<S extends SayfaliDurum> extends AsyncNotifier<S> {
  #getir!: SayfaGetir<S>
  /** The last page that has come into sight, and the first one that is still there. */
  #gorulen = Number.POSITIVE_INFINITY
  #ilkGorunen = 1
  /** The pages before this one are as they were longer ago. */
  #ilkTaze = 1

  /** Watches what the list depends on, and tells how to ask for its pages. */
  protected abstract kaynak(ref: Ref): SayfaGetir<S>

  override async build(): Promise<S> {
    const { ref } = this
    tazeTut(ref)
    const getir = this.kaynak(ref)
    this.#getir = async (sayfa) => gorulebilen(ref, await getir(sayfa))
    // Whether what is held answers another question by now is known only once this build has begun.
    if (this.state.hasValue) await undefined
    if (!this.state.hasValue || this.state.outdated) {
      this.#gorulen = Number.POSITIVE_INFINITY
      this.#ilkGorunen = 1
      this.#ilkTaze = 1
      return deger(await this.#getir(1))
    }
    await this.#yenidenOku(ref)
    return this.state.value as S
  }

  /** Reads again what is held, as far as the reader has come. */
  async #yenidenOku(ref: Ref): Promise<void> {
    this.listeyiDegistir((liste) => {
      const kalan = liste.ilk(Math.max(this.#gorulen + 1, yanYana))
      // A page that is on its way will not be taken any more. Who is at the end asks again.
      return kalan.dahaYukleniyor ? kalan.copyWith({ dahaYukleniyor: false }) : kalan
    })

    let kalan = this.#liste.sayfa
    let yeniden = 2
    // What the reader sees comes first. As long as it is where it was, the pages before it can wait for the reader.
    while (kalan > 0) {
      // Further pages may come meanwhile.
      const { sayfa } = this.#liste
      const ilk = Math.max(1, kalan - yanYana + 1)
      const okunanlar = await this.#oku(ilk, Math.min(kalan + 1, sayfa))
      if (!ref.mounted) return
      const komsu = kalan < sayfa ? okunanlar.pop() : undefined
      const kaymis = komsu !== undefined && !this.#liste.yerindeMi(listesi(komsu))
      const yeter = ilk < this.#ilkGorunen && this.#liste.yerindeMi(listesi(okunanlar[0] as S))
      this.degistir((durum) => yerlestir(durum, okunanlar))
      this.#ilkTaze = ilk
      kalan = yeter ? 0 : ilk - 1
      // The list has changed meanwhile. It is not run after for ever.
      if (kaymis && yeniden-- > 0) kalan = this.#liste.sayfa
    }
    // What could not be had before may come by now.
    this.listeyiDegistir((liste) => (liste.dahaHatasi === undefined ? liste : liste.copyWith({})))
  }

  /**
   * Loads the next page, if there is one. Does nothing while a page is on its way, nor after a failure unless
   * `tekrar` is given.
   */
  async daha({ tekrar = false } = {}): Promise<void> {
    const { ref, state } = this
    if (!state.hasValue || state.outdated) return
    const { dahaVar, dahaYukleniyor, dahaHatasi, sayfa } = this.#liste
    if (!dahaVar || dahaYukleniyor || (dahaHatasi !== undefined && !tekrar)) return

    this.listeyiDegistir((liste) => liste.copyWith({ dahaYukleniyor: true }))
    const [sonraki, ayniSayfa] = [this.#oku(sayfa + 1, sayfa + 1), this.#getir(sayfa)]
    try {
      const yeni = await sonraki
      if (!ref.mounted) return
      this.degistir((durum) => {
        const uzayan = yerlestir(durum, yeni)
        return listeyle(uzayan, listesi(uzayan).copyWith({ dahaYukleniyor: false }))
      })
    } catch (hata) {
      if (!ref.mounted) return
      this.listeyiDegistir((liste) => liste.copyWith({ dahaYukleniyor: false, dahaHatasi: hataMesaji(hata) }))
      return
    }
    const komsu = await ayniSayfa
    if (!ref.mounted) return
    if (komsu instanceof Basarisiz || !this.#liste.yerindeMi(listesi(komsu.deger))) {
      ref.invalidateSelf({ quiet: true })
    }
  }

  /** Told where in the list the reader is, 1 being its end: no more is read again than what is seen from there. */
  gorundu(son: number, ilk = 0): void {
    const { ref, state } = this
    if (!state.hasValue || state.outdated) return
    const { sayfa } = this.#liste
    this.#gorulen = Math.ceil(son * sayfa)
    this.#ilkGorunen = Math.floor(ilk * sayfa) + 1
    const eskiyeGeldi = this.#ilkTaze > 1 && this.#ilkGorunen <= this.#ilkTaze
    if (eskiyeGeldi && !state.hasError && !ref.pending) ref.invalidateSelf({ quiet: true })
  }

  get #liste(): SayfaliListe<Satir<S>> {
    return listesi(this.state.value as S)
  }

  async #oku(ilk: number, son: number): Promise<S[]> {
    const sayfalar = Array.from({ length: son - ilk + 1 }, (_, i) => this.#getir(ilk + i))
    const sonuclar = await Promise.all(sayfalar)
    const reddedildiMi = (sonuc: Sonuc<S>) => sonuc instanceof Basarisiz && icerigiReddedildiMi(sonuc.hata)
    if (!sonuclar.some(reddedildiMi)) return sonuclar.map(deger)
    // Not every server sends an empty page where the list has become shorter: it may refuse the page. How long the list
    // is by now, and a page of it, the first one tells.
    const birinci = deger(ilk === 1 ? (sonuclar[0] as Sonuc<S>) : await this.#getir(1))
    const { satirlar, toplamKayit } = listesi(birinci)
    const sonuMu = (sayfa: number) => toplamKayit <= (sayfa - 1) * satirlar.length
    return sonuclar.map((sonuc, i) =>
      reddedildiMi(sonuc) && sonuMu(ilk + i) ? bosSayfa(birinci, ilk + i) : deger(sonuc),
    )
  }

  /** Changes what is held, if there is anything, without asking the server. */
  protected degistir(degisen: (durum: S) => S): void {
    const { state } = this
    if (!state.hasValue) return
    const yeni = degisen(state.value as S)
    if (yeni !== state.value) this.state = state.map(() => yeni)
  }

  protected listeyiDegistir(degisen: (liste: SayfaliListe<Satir<S>>) => SayfaliListe<Satir<S>>): void {
    this.degistir((durum) => listeyle(durum, degisen(listesi(durum))))
  }
}

export function listesi<S extends SayfaliDurum>(durum: S): SayfaliListe<Satir<S>> {
  return (durum instanceof SayfaliListe ? durum : durum.liste) as SayfaliListe<Satir<S>>
}

function listeyle<S extends SayfaliDurum>(durum: S, liste: SayfaliListe<Satir<S>>): S {
  if (liste === listesi(durum)) return durum
  return (durum instanceof SayfaliListe ? liste : { ...durum, liste }) as S
}

/** A page without rows, of the same list and with the same totals. */
function bosSayfa<S extends SayfaliDurum>(durum: S, sayfa: number): S {
  const { toplamKayit } = listesi(durum)
  return listeyle(durum, new SayfaliListe<Satir<S>>({ satirlar: [], toplamKayit, sayfa }))
}

/** What is held, with pages that were read just now, and what came along with the last of them. */
function yerlestir<S extends SayfaliDurum>(durum: S, okunanlar: S[]): S {
  const son = okunanlar.at(-1) as S
  const liste = listesi(durum).ile(okunanlar.map(listesi))
  const ayni =
    durum instanceof SayfaliListe || sameValue({ ...durum, liste: undefined }, { ...son, liste: undefined })
  return listeyle(ayni ? durum : son, liste)
}

/** A paged list for as long as somebody watches it, read again after every change of server data. */
export function sayfaliProvider<S extends SayfaliDurum>(
  kaynak: (ref: Ref) => SayfaGetir<S>,
): AsyncNotifierProvider<SayfaliNotifier<S>, S> {
  class Notifier extends SayfaliNotifier<S> {
    protected override kaynak(ref: Ref): SayfaGetir<S> {
      // The reader stays where the change was made: the rows do too, until there are others.
      ref.listen(veriSurumuProvider, () => ref.invalidateSelf({ quiet: true }))
      acikKalincaUnut(ref)
      return kaynak(ref)
    }
  }
  return asyncNotifierProvider(() => new Notifier(), { autoDispose: true })
}
