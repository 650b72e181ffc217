/*
 * Shows the screen for a new check-in and sets up what its form needs. The starting customer, room
 * and bed select the form's provider and also go into the operation's name and its route. The form
 * is rendered once the options have an answer, and the frame from useIslemCercevesi is shared by
 * the shell, the form and the step after saving.
 */
import { Ahead, useWatch } from '#common/platform/durum/react.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { KayitKabugu } from '#common/widgets/kayit/kayit_kabugu.tsx'
import { useKaydedilince } from '#common/widgets/kayit/use_kaydedilince.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { girenKartiProvider, girisFormuProvider } from '../application/giris_formu.ts'
import { bosYataklarProvider, girisSecenekleriProvider } from '../application/konaklama_islem_provider.ts'
import { useIslemCercevesi } from './islem_cercevesi.ts'
import { YeniGirisFormu } from './yeni_giris_formu.tsx'

interface Ozellikler {
  musteri?: string | undefined
  oda?: string | undefined
  yatak?: string | undefined
}

export function YeniGirisEkrani({ musteri, oda, yatak }: Ozellikler) {
  const baslangic = { musteriId: musteri, odaId: oda, yatakId: yatak }
  const form = girisFormuProvider(baslangic)
  // Depends on the starting room, not on the one chosen later. YeniGirisFormu builds the same
  // provider from oda to refresh it, so both must get the same value.
  const secenekler = girisSecenekleriProvider(oda)
  const cerceve = useIslemCercevesi({
    islem: `giris:${valueKey(baslangic)}`,
    rota: Rotalar.yeniGiris(baslangic),
    form,
  })
  const router = useRouter()
  // Watched so that a choice made in the form mounts the matching Ahead below, which does not wait
  // for the options.
  const { musteriId, odaId } = useWatch(form)
  const musterilerGorunur = useWatch(musterilerGorunurProvider)
  useKaydedilince(
    cerceve,
    'Giriş kaydedildi. İlk kira dönemi belgeye yazıldı; tahsilat için Tahsilat düğmesini kullanın.',
    (id) =>
      router.go(musteriId && musterilerGorunur ? Rotalar.konaklamaMusteri(musteriId, id) : '/konaklamalar'),
  )
  return (
    <KayitKabugu {...cerceve} baslik="Yeni Giriş">
      {musteriId && <Ahead of={girenKartiProvider(musteriId)} />}
      {odaId && <Ahead of={bosYataklarProvider(odaId)} />}
      <Durumlu deger={useWatch(secenekler)} tekrar={secenekler} eskisiYeter>
        {(veri) => <YeniGirisFormu oda={oda} secenekler={veri} form={form} cerceve={cerceve} />}
      </Durumlu>
    </KayitKabugu>
  )
}
