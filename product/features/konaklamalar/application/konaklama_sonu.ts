import { TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, deger, type Sonuc } from '#common/core/errors/sonuc.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import type { AktifKonaklama } from '../model/konaklama_modelleri.ts'
import { konaklamaRepositoryProvider } from './konaklama_provider.ts'

/** Where a stay stands now, by its own status. Throws where that cannot be told. */
export async function konaklamayaBak(ref: Pick<Ref, 'read'>, konaklamaId: string) {
  const depo = ref.read(konaklamaRepositoryProvider)
  const konaklama = deger(await depo.detay(konaklamaId))
  if (konaklama.durum === undefined) throw new TeknikHata('Konaklama okunamadı.')
  const suruyor = konaklama.durum === 'devamEdiyor'
  // One that was cancelled does not go on, but nobody has left. Not every user may see that.
  const iptal = !suruyor && (await depo.iptalMi(konaklamaId, konaklama.cariHesapId)) === true
  return { konaklama, suruyor, iptal }
}

/** In place of the form of an operation: somebody else has ended the stay. */
export class BitenKonaklama {
  constructor(
    readonly konaklama: AktifKonaklama,
    readonly iptal: boolean,
  ) {}
}

/** The form of a stay. One that the server refuses may have no stay any more that goes on. */
export async function formuYaDaSonu<F>(
  ref: Pick<Ref, 'read'>,
  konaklamaId: string,
  okuma: Promise<Sonuc<F>>,
): Promise<Sonuc<F | BitenKonaklama>> {
  const form = await okuma
  if (form instanceof Basarili || form.hata.statusCode === undefined) return form
  const hal = await konaklamayaBak(ref, konaklamaId).catch(() => undefined)
  return !hal || hal.suruyor ? form : new Basarili(new BitenKonaklama(hal.konaklama, hal.iptal))
}
