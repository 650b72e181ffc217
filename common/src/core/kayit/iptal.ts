import type { Ref } from '#common/platform/durum/provider.ts'
import { IsHatasi, TeknikHata } from '../errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '../errors/sonuc.ts'
import { degistir } from './degisiklik.ts'
import { GorulenDegisti, goruleniDenetle } from './gorulen.ts'

export const nedenYok = 'İptal nedeni zorunludur.'
const degisti = new GorulenDegisti('Kayıt bu arada değişti. Yeni hâlini kontrol edip tekrar onaylayın.', 409)

/** How one kind of record is cancelled. `G` is what the user is shown of it. */
export interface Iptal<G> {
  /** Reads again what the user is shown. */
  oku: () => Promise<Sonuc<G>>
  /** Why nothing is sent. By default only the reason has to be there; it comes without the blanks around it. */
  denetle?: (neden: string, gorulen: G) => string | undefined
  gonder: (neden: string, gorulen: G) => Promise<Sonuc<unknown>>
  /** Reads the record again: is it cancelled? Nothing where that cannot be told. */
  iptalMi: () => Promise<boolean | undefined>
  /** What to add to the message when the record is not cancelled. */
  hataEki?: (gorulen: G) => string | undefined
}

/** A record that is not cancelled yet. */
export interface IptalHali<G> {
  readonly gorulen: G
  /** Why it is not, or may not be, cancelled. */
  readonly hata?: string | undefined
  readonly nedenEksik?: string | undefined
  /** The last attempt may have been carried out. */
  readonly acik?: boolean
}

/**
 * Cancels a record as the user has seen it; `neden` as typed. Where a colleague has changed it meanwhile, nothing is
 * sent: the user has to agree to what it is now. Gives what is left to do, or nothing.
 */
export async function iptalEt<G>(
  ref: Pick<Ref, 'read'>,
  { oku, denetle, gonder, iptalMi, hataEki }: Iptal<G>,
  neden: string,
  hal: IptalHali<G>,
): Promise<IptalHali<G> | undefined> {
  const kisaltilmis = neden.trim()
  if (!kisaltilmis) {
    return { ...hal, hata: undefined, nedenEksik: denetle ? denetle('', hal.gorulen) : nedenYok }
  }
  let { gorulen } = hal
  const sonuc = await degistir(ref, {
    async gonder() {
      const okuma = oku()
      const degisen = await goruleniDenetle(gorulen, okuma, degisti)
      const okunan = await okuma
      if (okunan instanceof Basarili) gorulen = okunan.deger
      // After an attempt whose outcome is open, "not sent" would say nothing of that one.
      else if (!hal.acik) return new Basarisiz(new TeknikHata(okunan.hata.yedek, undefined, undefined, true))
      if (degisen) return new Basarisiz(degisen)
      // Only now: what stood in the way may be gone.
      const engel = denetle?.(kisaltilmis, gorulen)
      return engel
        ? new Basarisiz(new IsHatasi(engel, undefined, undefined, true))
        : gonder(kisaltilmis, gorulen)
    },
    olduMu: iptalMi,
    belirsizMesaji: 'İptal edilmiş olabilir; sayfayı yenileyip kontrol edin.',
  })
  if (sonuc.durum === 'tamam') return undefined
  const ek = sonuc.durum === 'olmadi' && !sonuc.gonderilmedi && hataEki?.(gorulen)
  return { gorulen, hata: ek ? `${sonuc.hata} ${ek}` : sonuc.hata, acik: sonuc.durum === 'bilinmiyor' }
}
