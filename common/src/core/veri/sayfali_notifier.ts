import { hataMesaji } from '#common/core/errors/hataya.ts'
import { deger, type Sonuc } from '#common/core/errors/sonuc.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { AsyncNotifier } from '#common/platform/durum/notifier.ts'
import {
  type AsyncNotifierProvider,
  asyncNotifierProvider,
  type Ref,
} from '#common/platform/durum/provider.ts'
import { tazeTut } from './tazelik.ts'
import { veriSurumuProvider } from './veri_surumu.ts'

/** A paged list, alone or as the `liste` of a plain record that holds more, such as totals. */
export type SayfaliDurum = SayfaliListe<unknown> | { readonly liste: SayfaliListe<unknown> }

type Satir<S> = S extends SayfaliListe<infer T> ? T : S extends { liste: SayfaliListe<infer T> } ? T : never

/** Asks for one page, counted from 1. */
type SayfaGetir<S> = (sayfa: number) => Promise<Sonuc<S>>

/**
 * Loads a list page by page. Every first page begins the list anew, with a build of its own: a further page
 * that was asked for in an earlier one is dropped.
 */
export abstract class SayfaliNotifier<S extends SayfaliDurum> extends AsyncNotifier<S> {
  #getir!: SayfaGetir<S>

  /** Watches what the list depends on, and tells how to ask for its pages. */
  protected abstract kaynak(ref: Ref): SayfaGetir<S>

  override async build(): Promise<S> {
    const { ref } = this
    tazeTut(ref)
    this.#getir = this.kaynak(ref)
    let durum = deger(await this.#getir(1))
    // The same list read again goes as far as before, or the reader would lose the place.
    const eski = ref.mounted && !this.state.outdated ? this.state.value : undefined
    while (eski && ref.mounted && listesi(durum).dahaVar && listesi(durum).sayfa < listesi(eski).sayfa) {
      durum = this.#ekle(durum, deger(await this.#getir(listesi(durum).sayfa + 1)))
    }
    return durum
  }

  /**
   * Loads the next page, if there is one. May be called at every scroll event: it does nothing while a page
   * is on its way, nor after a failure unless `tekrar` is given.
   */
  async daha({ tekrar = false } = {}): Promise<void> {
    const { ref, state } = this
    if (ref.pending || !state.current) return
    const { dahaVar, dahaYukleniyor, dahaHatasi, sayfa } = listesi(state.current)
    if (!dahaVar || dahaYukleniyor || (dahaHatasi !== undefined && !tekrar)) return

    this.listeyiDegistir((liste) => liste.copyWith({ dahaYukleniyor: true }))
    try {
      const yeni = deger(await this.#getir(sayfa + 1))
      if (!ref.mounted) return
      this.degistir((onceki) => this.#ekle(onceki, yeni))
    } catch (hata) {
      if (!ref.mounted) return
      this.listeyiDegistir((liste) => liste.copyWith({ dahaYukleniyor: false, dahaHatasi: hataMesaji(hata) }))
    }
  }

  #ekle(onceki: S, yeni: S): S {
    const satirlar = [...listesi(onceki).satirlar, ...listesi(yeni).satirlar]
    return listeyle(yeni, listesi(yeni).copyWith({ satirlar }))
  }

  /** Changes what is held, if there is anything, without asking the server. A first page on its way stays so. */
  protected degistir(degisen: (durum: S) => S): void {
    this.state = this.state.map(degisen)
  }

  private listeyiDegistir(degisen: (liste: SayfaliListe<Satir<S>>) => SayfaliListe<Satir<S>>): void {
    this.degistir((durum) => listeyle(durum, degisen(listesi(durum))))
  }
}

export function listesi<S extends SayfaliDurum>(durum: S): SayfaliListe<Satir<S>> {
  return (durum instanceof SayfaliListe ? durum : durum.liste) as SayfaliListe<Satir<S>>
}

function listeyle<S extends SayfaliDurum>(durum: S, liste: SayfaliListe<Satir<S>>): S {
  return (durum instanceof SayfaliListe ? liste : { ...durum, liste }) as S
}

/** A paged list for as long as somebody watches it, loaded again after every change of server data. */
export function sayfaliProvider<S extends SayfaliDurum>(
  kaynak: (ref: Ref) => SayfaGetir<S>,
): AsyncNotifierProvider<SayfaliNotifier<S>, S> {
  class Notifier extends SayfaliNotifier<S> {
    protected override kaynak(ref: Ref): SayfaGetir<S> {
      ref.watch(veriSurumuProvider)
      return kaynak(ref)
    }
  }
  return asyncNotifierProvider(() => new Notifier(), { autoDispose: true })
}
