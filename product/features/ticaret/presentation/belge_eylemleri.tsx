import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import type { KayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { KayitEylemleri } from '#common/widgets/kayit/kayit_eylemleri.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { gorunurKasaIslemleriProvider } from '#product/core/menu_yetkileri.ts'
import type { AcilanForm } from '../application/belge_formu_notifier.ts'
import type { TicaretTuru } from '../application/ticaret_turu.ts'
import { kdvBekleniyorProvider, varsayilanKdvProvider } from '../application/varsayilan_kdv.ts'
import { useBelgeCarisi } from './belge_carisi.ts'
import { odemeSor } from './odeme_sayfasi.tsx'

/** One open form. */
export interface FormOzellikleri {
  tur: TicaretTuru
  acilan: AcilanForm
}

export interface KayitOzellikleri extends FormOzellikleri {
  cerceve: KayitCercevesi<ReturnType<TicaretTuru['kayit']>>
  /** Something to tell before the first attempt to save. */
  uyari: string | undefined
}

/** Saves the document, a new one also together with its payment: only with the totals on show. */
export function BelgeEylemleri({ tur, acilan, cerceve, uyari }: KayitOzellikleri) {
  const container = useContainer()
  const overlays = useOverlays()
  const provider = tur.form(acilan)
  const form = useWatch(provider)
  const { cari } = useBelgeCarisi(tur, acilan)
  const { guncel } = useWatch(tur.toplamlar(acilan))
  const ortam = {
    cari,
    varsayilanKdv: useWatch(varsayilanKdvProvider),
    kdvBekleniyor: useWatch(kdvBekleniyorProvider),
    araTutar: guncel?.araTutar,
  }
  const { asama, istek: gonderilen, hata } = useWatch(cerceve.kayit)
  const odemeVar = useWatch(gorunurKasaIslemleriProvider).includes(tur.odeme.islem) && !acilan.belgeId

  const kaydet = async (odemeyle: boolean) => {
    const kayit = container.read(cerceve.kayit.notifier)
    const islemler = container.read(provider.notifier)
    kayit.hatayiKaldir()
    islemler.denendi()
    if (form.hata(tur, ortam) || !guncel) return
    const soru = { tur, genelToplam: guncel.tutar, onceki: form.odeme }
    const odeme = odemeyle ? await odemeSor(overlays, soru) : undefined
    if (odeme) islemler.degistir({ odeme: odeme.girdi })
    if (odemeyle && !odeme) return
    // Only now: it bears the day on which it is saved.
    const belge = form.istek(tur, ortam)
    if (belge) void kayit.ilkGonder({ belge, odeme: odeme?.istek })
  }
  const onKaydet = (odemeyle: boolean) => (guncel ? () => void kaydet(odemeyle) : undefined)

  return (
    <KayitEylemleri
      {...cerceve}
      etiket="Kaydet"
      rol="save"
      ikon={AppIcons.save}
      mesaj={asama !== 'duzenleniyor' || hata ? undefined : form.denendi ? form.hata(tur, ortam) : uyari}
      onKaydet={onKaydet(false)}
      ikinci={
        odemeVar
          ? {
              etiket: `Kaydet ve ${tur.odeme.eylem}`,
              ikon: AppIcons[tur.odeme.islem],
              onKaydet: onKaydet(true),
              gonderilen: gonderilen?.odeme !== undefined,
            }
          : undefined
      }
    />
  )
}
