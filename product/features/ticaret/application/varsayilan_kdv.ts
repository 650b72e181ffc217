import { Basarili, Basarisiz } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { sabitVeri } from '#common/core/veri/sunucu_verisi.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { varsayilanKdvOrani } from '../data/varsayilan_kdv.ts'

/** Where it cannot be read, none is known for as long as the form is open: its total must not change by itself. */
const ayarProvider = sabitVeri(async (ref) => {
  const sonuc = await varsayilanKdvOrani(ref.watch(urunDioProvider))
  return sonuc instanceof Basarisiz ? new Basarili(undefined) : sonuc
})

/** The tax rate of a new document, in percent: that of the business, and 20 as long as none is known. */
export const varsayilanKdvProvider = provider((ref) => ref.watch(ayarProvider).value ?? 20, {
  autoDispose: true,
})

/** That rate is still being asked for: what a document comes to may yet change. */
export const kdvBekleniyorProvider = provider((ref) => ref.watch(ayarProvider).loading, {
  autoDispose: true,
})
