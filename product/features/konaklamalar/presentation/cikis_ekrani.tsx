/*
 * Takes one stay through its check-out, from form to result, inside a common save frame. Until the
 * save reaches 'tamam', the form provider is watched and yields either form data or a
 * BitenKonaklama, which has a view of its own; after that the result is drawn from the save state.
 * Preview and refund accounts are requested alongside the form, so they need not wait for it.
 */
import { Ahead, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { KayitKabugu } from '#common/widgets/kayit/kayit_kabugu.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { Rotalar } from '#product/shared/rotalar.ts'
import {
  cikisFormuGirdisiProvider,
  cikisFormuProvider,
  cikisOnizlemeProvider,
  iadeSecenekleriProvider,
} from '../application/cikis_formu.ts'
import { BitenKonaklama } from '../application/konaklama_sonu.ts'
import { CikisFormuGorunumu } from './cikis_formu_gorunumu.tsx'
import { CikisSonucu } from './cikis_sonucu.tsx'
import { useIslemCercevesi, useIslemGunu } from './islem_cercevesi.ts'
import { KonaklamaBitti } from './konaklama_bitti.tsx'

/** Checks a customer out; afterwards it shows what was paid back. */
export function CikisEkrani({ konaklamaId }: { konaklamaId: string }) {
  const girdi = cikisFormuGirdisiProvider(konaklamaId)
  const cerceve = useIslemCercevesi({
    islem: `cikis:${konaklamaId}`,
    rota: Rotalar.cikis(konaklamaId),
    form: girdi,
    // "Çık" alone could be taken for the guest's.
    yarimMesaji: 'Müşterinin çıkışı henüz yapılmadı.',
  })
  // enErken is left out because girisTarihi comes with the form, which may not be read yet. The
  // form view does pass it, so the two days, and with them the preview keys, differ where today
  // lies before the check-in day and no date is picked or sent.
  const { gun } = useIslemGunu(cerceve, { secilen: useWatch(girdi).tarih })
  const kayit = useWatch(cerceve.kayit)
  const bitti = kayit.asama === 'tamam'
  const formProvider = cikisFormuProvider(konaklamaId)
  // A stay that has ended has no form any more.
  const form = useWatchIf(bitti ? undefined : formProvider)
  return (
    <KayitKabugu {...cerceve} baslik={bitti ? 'Çıkış Kaydedildi' : 'Çıkış Yap'}>
      {!bitti && <Ahead of={cikisOnizlemeProvider({ konaklamaId, gun })} />}
      {!bitti && <Ahead of={iadeSecenekleriProvider} />}
      {form ? (
        <Durumlu deger={form} tekrar={formProvider} eskisiYeter>
          {(veri) =>
            veri instanceof BitenKonaklama ? (
              <KonaklamaBitti biten={veri} cerceve={cerceve} />
            ) : (
              <CikisFormuGorunumu konaklamaId={konaklamaId} form={veri} cerceve={cerceve} />
            )
          }
        </Durumlu>
      ) : (
        <CikisSonucu kayit={kayit} />
      )}
    </KayitKabugu>
  )
}
