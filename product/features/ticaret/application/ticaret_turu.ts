import type { AxiosInstance } from 'axios'
import { IsHatasi } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { sonucuBelirsizMi } from '#common/core/kayit/sonucu_belirsiz.ts'
import { sayfaliProvider } from '#common/core/veri/sayfali_notifier.ts'
import { sabitVeri, sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, notifierProvider, type Provider, provider } from '#common/platform/durum/provider.ts'
import { cariSecenekRepositoryProvider } from '#product/shared/cari/cari_secenek_repository.ts'
import type { BelgeIstemcisi } from '../data/belge_istemcisi.ts'
import { TicariBelgeRepository } from '../data/ticari_belge_repository.ts'
import type { BelgeFiltresi, BelgeKapsami } from '../model/belge_filtresi.ts'
import { type HesapIstegi, toplamAyniMi, tutariAyniMi } from '../model/belge_istegi.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import type { BelgeTutarlari } from '../model/ticari_belge.ts'
import { type AcilanForm, BelgeFormuNotifier } from './belge_formu_notifier.ts'
import { TicariBelgeKayitNotifier } from './belge_kaydi.ts'
import { toplamlariHesapla } from './toplamlar.ts'
import { varsayilanKdvProvider } from './varsayilan_kdv.ts'

/**
 * Makes one kind of trade document from what is its own: its description, the server's operations and the right
 * to see it. All screens of sales and purchases work on what this gives.
 */
export function ticaretTuru(
  tanim: BelgeTanimi,
  istemci: (http: AxiosInstance) => BelgeIstemcisi,
  gorunur: Provider<boolean>,
) {
  const repository = provider((ref) => {
    const http = ref.watch(urunDioProvider)
    return new TicariBelgeRepository(http, istemci(http), tanim)
  })
  /** A document as it was when its form was opened. */
  const duzenlenen = family((id: string) => sabitVeri((ref) => ref.watch(repository).detay(id)))
  const form = family((acilan: AcilanForm) =>
    notifierProvider(
      () => new BelgeFormuNotifier(tanim, acilan.belgeId ? duzenlenen(acilan.belgeId) : undefined),
      { autoDispose: true },
    ),
  )

  return {
    ...tanim,
    /** An account that a new document is opened for. */
    onCari: family((id: string) =>
      sabitVeri(async (ref) => {
        const sonuc = await ref.watch(cariSecenekRepositoryProvider).cari(id, tanim.cari.hesapAdi)
        if (sonuc instanceof Basarisiz) return sonuc
        const { tur } = sonuc.deger
        const { turler } = tanim.cari
        if (!turler || (tur && turler.includes(tur))) return sonuc
        return new Basarisiz(new IsHatasi(`Bu hesap ${tanim.kucukAd} belgesinde kullanılamaz.`))
      }),
    ),
    gorunur,
    repository,
    belge: family((id: string) => sunucuVerisi((ref) => ref.watch(repository).detay(id))),
    liste: family((filtre: BelgeFiltresi) =>
      sayfaliProvider((ref) => {
        const depo = ref.watch(repository)
        return (sayfa) => depo.liste(filtre, sayfa)
      }),
    ),
    toplamKalan: family((kapsam: BelgeKapsami) =>
      sunucuVerisi((ref) => ref.watch(repository).toplamKalan(kapsam)),
    ),
    /** Only a preview: the document gets its number when it is saved. */
    sonrakiNo: sabitVeri((ref) => ref.watch(repository).sonrakiNo()),
    duzenlenen,
    form,
    ...toplamlariHesapla(
      (ref, acilan: AcilanForm) =>
        ref.watch(form(acilan)).hesapIstegi(tanim, ref.watch(varsayilanKdvProvider)),
      (ref, istek) => {
        const { gelen, satirlar } = istek
        // How others are rounded, only the server knows.
        const ayni = toplamAyniMi(istek) && satirlar.every(tutariAyniMi)
        const kayitli = gelen && ayni ? ref.read(duzenlenen(gelen.id)).current : undefined
        return kayitli ? Promise.resolve(new Basarili(kayitli)) : tutarlar(ref.watch(repository), istek)
      },
    ),
    /** One for each open form. */
    kayit: family((_: AcilanForm) =>
      notifierProvider(() => new TicariBelgeKayitNotifier(tanim, repository), { autoDispose: true }),
    ),
  }
}

/** What is refused because somebody else has changed the document meanwhile is a conflict, whatever it is called. */
async function tutarlar(depo: TicariBelgeRepository, istek: HesapIstegi): Promise<Sonuc<BelgeTutarlari>> {
  const sonuc = await depo.hesapla(istek)
  const { gelen } = istek
  if (sonuc instanceof Basarili || !gelen || sonucuBelirsizMi(sonuc.hata)) return sonuc
  const simdiki = await depo.degismemisMi(gelen)
  return simdiki instanceof Basarisiz && simdiki.hata.statusCode === 409 ? simdiki : sonuc
}

export type TicaretTuru = ReturnType<typeof ticaretTuru>
