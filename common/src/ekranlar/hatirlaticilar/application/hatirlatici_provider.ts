import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { bugunProvider } from '#common/core/veri/simdiki_an.ts'
import { sabitVeri, sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, provider } from '#common/platform/durum/provider.ts'
import { zamanSirasi } from '../../ortak/zaman_sirasi.ts'
import { HatirlaticiRepository } from '../data/hatirlatici_repository.ts'
import type { Hatirlatici } from '../model/hatirlatici_modelleri.ts'
import type { HatirlaticiTuru } from '../model/hatirlatici_turu.ts'

export const hatirlaticiRepositoryProvider = provider(
  (ref) => new HatirlaticiRepository(ref.watch(urunDioProvider)),
)

export const notlarProvider = sunucuVerisi((ref) => ref.watch(hatirlaticiRepositoryProvider).notlar())

export const hatirlaticiSayilariProvider = sunucuVerisi((ref) =>
  ref.watch(hatirlaticiRepositoryProvider).sayilar(),
)

/** The reminders, those that are open apart from those that are completed. */
export const hatirlaticilarProvider = family((tamamlandi: boolean) =>
  sunucuVerisi((ref) => {
    const depo = ref.watch(hatirlaticiRepositoryProvider)
    return tamamlandi ? depo.tamamlananlar() : depo.aciklar(ref.read(hatirlaticiSayilariProvider.future))
  }),
)

/** What is to be done today or was to be done before, the oldest first. */
export const bugunHatirlaticilariProvider = provider(
  (ref) => {
    const yarin = ref.watch(bugunProvider).add({ days: 1 })
    const bugunluk = ({ zaman }: Hatirlatici) =>
      zaman !== undefined && Temporal.PlainDateTime.compare(zaman, yarin) < 0
    return ref
      .watch(hatirlaticilarProvider(false))
      .map((liste) => liste.filter(bugunluk).sort((a, b) => zamanSirasi(a.zaman, b.zaman)))
  },
  { autoDispose: true },
)

/** A stored record as it was when its form was opened. */
export const duzenlenenKayitProvider = family(({ tur, id }: { tur: HatirlaticiTuru; id: string }) =>
  sabitVeri((ref) => ref.watch(hatirlaticiRepositoryProvider).kayitDetayi(tur, id)),
)
