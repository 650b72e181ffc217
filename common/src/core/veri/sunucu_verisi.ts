import { Basarisiz, deger, type Sonuc } from '#common/core/errors/sonuc.ts'
import { AsyncNotifier } from '#common/platform/durum/notifier.ts'
import {
  type AsyncProvider,
  asyncNotifierProvider,
  asyncProvider,
  type Ref,
} from '#common/platform/durum/provider.ts'
import { formTaslagiProvider } from '../taslak/form_taslagi_deposu.ts'
import { tazeTut } from './tazelik.ts'
import { acikKalincaUnut, veriSurumuProvider } from './veri_surumu.ts'

/** Server data for as long as somebody watches it, loaded again after every change and for every page that shows it. */
export function sunucuVerisi<T>(oku: (ref: Ref) => Promise<Sonuc<T>>): AsyncProvider<T> {
  return secenekVerisi(async (ref) => {
    ref.watch(veriSurumuProvider)
    acikKalincaUnut(ref)
    return gorulebilen(ref, await oku(ref))
  })
}

/** An answer for a page to show. Where the right to see it was withdrawn, the former one goes, too. */
export function gorulebilen<S extends Sonuc<unknown>>(ref: Ref, sonuc: S): S {
  if (sonuc instanceof Basarisiz && sonuc.hata.statusCode === 403) ref.forget()
  return sonuc
}

/** What an open form offers or has worked out: asked for again with all that is on show. No input depends on it. */
export function secenekVerisi<T>(oku: (ref: Ref) => Promise<Sonuc<T>>): AsyncProvider<T> {
  return asyncProvider(
    async (ref) => {
      tazeTut(ref)
      return deger(await oku(ref))
    },
    { autoDispose: true },
  )
}

/** Server data that an open form is built on: loaded once, so that no change elsewhere replaces what is being typed. */
export class SabitVeri<T> extends AsyncNotifier<T> {
  constructor(protected readonly oku: (ref: Ref) => Promise<Sonuc<T>>) {
    super()
  }

  override async build(): Promise<T> {
    return this.kurtarilan ?? bulunan(this.ref, await this.oku(this.ref))
  }

  /** What the form was opened on, where it comes back after a forced end of the session. */
  protected get kurtarilan(): T | undefined {
    return this.ref.read(formTaslagiProvider).acilan(this.ref.key) as T
  }

  /** Takes over what has become of the parts that the form does not change. */
  guncelle(yenisi: (eski: T) => T): void {
    this.state = this.state.map(yenisi)
  }
}

export function sabitVeri<T>(oku: (ref: Ref) => Promise<Sonuc<T>>) {
  return asyncNotifierProvider(() => new SabitVeri(oku), { autoDispose: true })
}

/** The data of an answer that is asked for once. Had it failed, it is asked for again with whatever is. */
export function bulunan<T>(ref: Ref, sonuc: Sonuc<T>): T {
  if (sonuc instanceof Basarisiz) tazeTut(ref)
  return deger(sonuc)
}
