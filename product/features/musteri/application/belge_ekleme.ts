/*
 * Keeps the state of the form for an identity document and stores the finished document. After an
 * attempt whose outcome is open, gonder first looks on the server for a document with the same
 * file name: an equal one counts as stored, a different one is deleted before the new upload.
 * istekTanimi uses the same lookup to tell whether a request has arrived.
 */
import { Basarili, Basarisiz, deger, type Sonuc } from '#common/core/errors/sonuc.ts'
import { type FormGirdisi, FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import type { IstekTanimi } from '#common/core/kayit/istek_tanimi.ts'
import { family, notifierProvider } from '#common/platform/durum/provider.ts'
import { ayniBelge, type YeniKimlikBelgesi } from '../model/kimlik_belgesi.ts'
import { kimlikBelgesiRepositoryProvider } from './musteri_provider.ts'

interface BelgeEklemeFormu extends FormGirdisi, Pick<YeniKimlikBelgesi, 'tur' | 'aciklama'> {
  /** The file name stays the same in every attempt: by it the server's list tells whether one arrived. */
  readonly foto?: Pick<YeniKimlikBelgesi, 'foto' | 'dosyaAdi'> | undefined
}

class BelgeEklemeFormuNotifier extends FormNotifier<BelgeEklemeFormu> {
  override build(): BelgeEklemeFormu {
    return { tur: 'kimlik', aciklama: '', denendi: false }
  }
}

export const belgeEklemeFormuProvider = family((_musteriId: string) =>
  notifierProvider(() => new BelgeEklemeFormuNotifier(), { autoDispose: true }),
)

/** Stores an identity document. The server knows no repeated upload: what has arrived is looked for first. */
class BelgeEklemeNotifier extends IslemKayitNotifier<YeniKimlikBelgesi, true> {
  protected override async gonder(belge: YeniKimlikBelgesi): Promise<Sonuc<true>> {
    const depo = this.ref.read(kimlikBelgesiRepositoryProvider)
    // A first attempt has no open predecessor and saves itself the extra read.
    const gelen = this.state.acikKalanlar.size > 0 ? await this.#gelen(belge) : undefined
    if (gelen && ayniBelge(gelen, belge)) return new Basarili(true)
    // It bears the kind or the description of an earlier attempt.
    if (gelen) deger(await depo.sil(gelen.id))
    const sonuc = await depo.yukle(belge)
    return sonuc instanceof Basarisiz ? sonuc : new Basarili(true)
  }

  protected override istekTanimi(belge: YeniKimlikBelgesi): IstekTanimi<true> {
    return {
      tur: 'degisiklik',
      surum: 'yok',
      // The version goes from 'yok' to the document's id once an equal document is found; a
      // namesake with another kind or description still counts as not arrived.
      oku: async () => {
        const gelen = await this.#gelen(belge)
        return gelen && ayniBelge(gelen, belge)
          ? { surum: gelen.id, sonuc: true }
          : { surum: 'yok', sonuc: undefined }
      },
    }
  }

  async #gelen({ musteriId, dosyaAdi }: YeniKimlikBelgesi) {
    const belgeler = deger(await this.ref.read(kimlikBelgesiRepositoryProvider).belgeler(musteriId))
    // The file name is the only link between an attempt and a stored document, so two different
    // documents of a customer must not share one: gonder may delete the one found.
    return belgeler.find((belge) => belge.dosyaAdi === dosyaAdi)
  }
}

export const belgeEklemeProvider = family((_musteriId: string) =>
  notifierProvider(() => new BelgeEklemeNotifier(), { autoDispose: true }),
)
