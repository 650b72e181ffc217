import { useListen, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { Durumlu } from '#common/widgets/durumlu.tsx'
import { KayitKabugu } from '#common/widgets/kayit_kabugu.tsx'
import { useKisaBildirim } from '#common/widgets/kisa_bildirim.tsx'
import { useFormTaslagi } from '#common/widgets/use_form_taslagi.ts'
import { musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { girisFormuProvider, girisTaslakAnahtari } from '../application/giris_formu.ts'
import { bosYataklarProvider, girisSecenekleriProvider } from '../application/konaklama_islem_provider.ts'
import { useCakismadaYenile, useIslemCikisi } from './islem_cikisi.ts'
import { YeniGirisFormu } from './yeni_giris_formu.tsx'

interface Ozellikler {
  musteri?: string | undefined
  oda?: string | undefined
  yatak?: string | undefined
}

/** Checks a customer into a bed or a whole room. */
export function YeniGirisEkrani({ musteri, oda, yatak }: Ozellikler) {
  const baslangic = { musteriId: musteri, odaId: oda, yatakId: yatak }
  const anahtar = girisTaslakAnahtari(baslangic)
  const form = girisFormuProvider(baslangic)
  const secenekler = girisSecenekleriProvider(oda)
  const cikis = useIslemCikisi(anahtar)
  const { kayit } = cikis
  const router = useRouter()
  const bildirim = useKisaBildirim()
  // Watched here, the inputs outlive a reload of the choices.
  const { musteriId, odaId } = useWatch(form)
  const musterilerGorunur = useWatch(musterilerGorunurProvider)
  useFormTaslagi({ anahtar, rota: Rotalar.yeniGiris(baslangic), form, kayit })
  useCakismadaYenile(kayit, secenekler, ...(odaId ? [bosYataklarProvider(odaId)] : []))
  useListen(kayit, ({ asama, sonuc }) => {
    if (asama !== 'tamam') return
    bildirim.goster(
      'Giriş kaydedildi. İlk kira dönemi belgeye yazıldı; tahsilat için Tahsilat düğmesini kullanın.',
    )
    router.go(musteriId && musterilerGorunur ? Rotalar.konaklamaMusteri(musteriId, sonuc) : '/konaklamalar')
  })
  return (
    <KayitKabugu {...cikis} baslik="Yeni Giriş">
      <Durumlu deger={useWatch(secenekler)} tekrar={secenekler}>
        {(veri) => <YeniGirisFormu secenekler={veri} form={form} cikis={cikis} />}
      </Durumlu>
    </KayitKabugu>
  )
}
