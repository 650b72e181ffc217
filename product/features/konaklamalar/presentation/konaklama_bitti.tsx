import { useEffect, useEffectEvent } from 'react'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { KayitEylemleri } from '#common/widgets/kayit/kayit_eylemleri.tsx'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import type { BitenKonaklama } from '../application/konaklama_sonu.ts'
import type { IslemCercevesi } from './islem_cercevesi.ts'

interface Ozellikler {
  biten: BitenKonaklama
  cerceve: IslemCercevesi
}

/** In place of a form: a colleague was faster. While an outcome is open, it may have been the user's own request. */
export function KonaklamaBitti({ biten: { konaklama, iptal }, cerceve }: Ozellikler) {
  const container = useContainer()
  const { musteriAdi } = konaklama
  const bosuna = useWatch(cerceve.kayit).asama === 'duzenleniyor'
  // Nobody is asked about input that is of no use any more.
  const birak = useEffectEvent(() => container.invalidate(cerceve.form))
  useEffect(() => {
    if (bosuna) birak()
  }, [bosuna])
  return (
    <FormSayfasi>
      {bosuna ? (
        <>
          <MesajKutusu
            ton="bilgi"
            mesaj={
              iptal
                ? `${musteriAdi}: bu konaklama iptal edilmiş.`
                : `${musteriAdi} ayrılmış, çıkışı yapılmış.`
            }
          />
          <KonaklamayaDon {...konaklama} />
        </>
      ) : (
        <KayitEylemleri {...cerceve} etiket="Onayla" rol="save" ikon={AppIcons.check} istek={undefined} />
      )}
    </FormSayfasi>
  )
}

/** Leads to the stay on the customer's card, or to the list for whoever may not see cards. */
export function KonaklamayaDon({ konaklamaId, cariHesapId }: { konaklamaId?: string; cariHesapId?: string }) {
  const router = useRouter()
  const kartGorunur = useWatch(musterilerGorunurProvider)
  return (
    <NorvaButton
      etiket="Konaklamaya Dön"
      rol="back"
      ikon={AppIcons.back}
      tamGenislik
      onPressed={() =>
        router.go(
          cariHesapId && kartGorunur ? Rotalar.konaklamaMusteri(cariHesapId, konaklamaId) : '/konaklamalar',
        )
      }
    />
  )
}
