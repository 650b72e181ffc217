import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { telefonNormallestir } from './telefon_normallestir.ts'

interface TelefonBaslatici {
  /** Has the system open a `tel:`, message or web address. Answers whether it could; never fails. */
  ac(adres: string): Promise<boolean>
}

export const telefonBaslaticiProvider = provider<TelefonBaslatici>((ref) => {
  const cihaz = ref.watch(cihazProvider)
  return { ac: (adres) => cihaz.adresAc(adres).catch(() => false) }
})

/** Starts a call. A text that is no telephone number never reaches the system. */
export async function telefonAra(numara: string, baslatici: TelefonBaslatici): Promise<boolean> {
  const normal = telefonNormallestir(numara)
  return normal !== undefined && baslatici.ac(`tel:${normal}`)
}
