import type { Ref } from '#common/platform/durum/provider.ts'
import { type Hata, TeknikHata } from '../errors/hata.ts'
import { hataMesaji } from '../errors/hataya.ts'
import { Basarili, Basarisiz, type Sonuc } from '../errors/sonuc.ts'
import { veriSurumuProvider } from '../veri/veri_surumu.ts'
import { belirsizlik, eylemHatasi } from './eylem_hatasi.ts'
import { ikiKezBak, ikinciBakisProvider } from './iki_kez_bak.ts'
import { sonucuBelirsizMi, sunucudaYok } from './sonucu_belirsiz.ts'

export type DegisiklikSonucu<R = void> =
  /** Without `deger` where only reading again has shown the success. */
  | { readonly durum: 'tamam'; readonly deger: R | undefined }
  /** Refused, or read again and not done. `cakisma`: somebody else has changed the record. */
  | {
      readonly durum: 'olmadi'
      readonly hata: string
      readonly cakisma: boolean
      /** The server never heard of it. */
      readonly gonderilmedi: boolean
    }
  /** Nobody can tell; the text says where to look. */
  | { readonly durum: 'bilinmiyor'; readonly hata: string }

interface Degisiklik<R = void> {
  gonder: () => Promise<Sonuc<R>>
  /** Reads the record again after a failure: is it as the change wants it? Nothing where that cannot be told. */
  olduMu?: ((hata: Hata) => Promise<boolean | undefined>) | undefined
  /** Where to look when the outcome cannot be told. */
  belirsizMesaji?: string
}

/**
 * Makes a change that carries no operation key: a cancellation, a deletion, a switch, a new date.
 *
 * Everything that shows server data loads again afterwards, also when whoever asked for the change is gone. What was
 * never sent has changed nothing.
 */
export async function degistir<R>(
  ref: Pick<Ref, 'read'>,
  degisiklik: Degisiklik<R>,
): Promise<DegisiklikSonucu<R>> {
  const surum = ref.read(veriSurumuProvider.notifier)
  const sonuc = await sonuclandir(ref, degisiklik)
  if (sonuc.durum !== 'olmadi' || !sonuc.gonderilmedi) surum.artir()
  return sonuc
}

/**
 * As `degistir`, for what no other screen shows.
 *
 * Whatever failed is read again before anything is said of it. Even a refusal may be the answer to a request
 * that the network has repeated, or to the second attempt after a lost answer.
 */
export async function sonuclandir<R>(
  ref: Pick<Ref, 'read'>,
  {
    gonder,
    olduMu,
    belirsizMesaji = 'İşlem yapılmış olabilir; sayfayı yenileyip kontrol edin.',
  }: Degisiklik<R>,
): Promise<DegisiklikSonucu<R>> {
  const sure = ref.read(ikinciBakisProvider)
  const sonuc = await gonder().catch((hata) => new Basarisiz(new TeknikHata(hataMesaji(hata))))
  if (sonuc instanceof Basarili) return { durum: 'tamam', deger: sonuc.deger }
  const { hata } = sonuc
  const belirsiz = sonucuBelirsizMi(hata)
  const bak = async () => (hata.gonderilmedi ? false : olduMu?.(hata).catch(() => undefined))
  const oldu = await ikiKezBak(sure, bak, (sonuc) => belirsiz && sonuc === false)
  if (oldu) return { durum: 'tamam', deger: undefined }
  if (oldu === undefined && belirsiz) {
    return { durum: 'bilinmiyor', hata: `${belirsizlik(hata)} ${belirsizMesaji}` }
  }
  return {
    durum: 'olmadi',
    hata: eylemHatasi(hata),
    cakisma: hata.statusCode === 409,
    gonderilmedi: hata.gonderilmedi,
  }
}

/** For `olduMu`: what a record read again says of the change; nothing when it cannot be read. */
export async function okunanda<T>(
  okuma: Promise<Sonuc<T>>,
  oldu: (kayit: T) => boolean | undefined,
): Promise<boolean | undefined> {
  const sonuc = await okuma
  return sonuc instanceof Basarili ? oldu(sonuc.deger) : undefined
}

/** The `belirsizMesaji` of a deletion. */
export const silinmisOlabilir = 'Silinmiş olabilir; sayfayı yenileyip kontrol edin.'

/** For `olduMu` of a deletion: whether the record is gone. */
export async function okunamayinca(okuma: Promise<Sonuc<unknown>>): Promise<boolean | undefined> {
  const sonuc = await okuma
  if (sonuc instanceof Basarili) return false
  return sunucudaYok(sonuc.hata) || undefined
}
