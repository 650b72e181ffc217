/*
 * Draws the check-out form and assembles the request that its final button sends. The day comes
 * first: it keys the preview, the preview tells whether there is a refund, and a refund brings in
 * the accounts it can be paid from. Input lives in the form's notifier and is written through
 * degistir, while the save state supplies a request already sent. A debt can be collected on the
 * way, on another screen, after a further check of the preview.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { TarihAlani } from '#common/widgets/alan/tarih_alani.tsx'
import { KayitEylemleri } from '#common/widgets/kayit/kayit_eylemleri.tsx'
import { KayitFormKilidi } from '#common/widgets/kayit/kayit_form_kilidi.tsx'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { Parcalar } from '#common/widgets/temel/parcalar.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { acikBorclarProvider } from '#product/features/kasa/application/kasa_provider.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import {
  cikisFormuGirdisiProvider,
  cikisOnizlemeProvider,
  iadeSecenekleriProvider,
  odemeOncesi,
} from '../application/cikis_formu.ts'
import { type CikisFormu, iadeVar } from '../model/konaklama_islem_modelleri.ts'
import { BorcOzeti } from './borc_ozeti.tsx'
import { GunDegisti } from './gun_degisti.tsx'
import { IadeBolumu } from './iade_bolumu.tsx'
import s from './islem.module.css'
import { type IslemCercevesi, useIslemGunu } from './islem_cercevesi.ts'

interface Ozellikler {
  konaklamaId: string
  form: CikisFormu
  cerceve: IslemCercevesi
}

export function CikisFormuGorunumu({ konaklamaId, form, cerceve }: Ozellikler) {
  const container = useContainer()
  const router = useRouter()
  const bildirim = useKisaBildirim()
  const girdiProvider = cikisFormuGirdisiProvider(konaklamaId)
  const girdi = useWatch(girdiProvider)
  const { istek } = useWatch(cerceve.kayit)
  const { cariHesapId, girisTarihi } = form
  // Only today is moved up to the check-in day: today 3 May against a check-in on 5 May gives 5
  // May, whereas a picked date or that of a sent request is taken as it is.
  const { gun, degisti } = useIslemGunu(cerceve, { secilen: girdi.tarih, enErken: girisTarihi })
  const islemler = container.read(girdiProvider.notifier)
  // Another day is another key, so a change of date switches to a different preview.
  const onizlemeProvider = cikisOnizlemeProvider({ konaklamaId, gun })
  const onizlemeDurumu = useWatch(onizlemeProvider)
  // Undefined until there is a first preview. A BorcOzeti without figures then holds the place,
  // unless the read has failed, in which case Durumlu takes over.
  const onizleme = onizlemeDurumu.current
  // Stays false while the preview is unknown, so this view neither watches the accounts nor draws
  // the refund section before a refund is certain.
  const iade = onizleme !== undefined && iadeVar(onizleme)
  // A first read under way, of the preview or of the accounts, withholds the request from the
  // button below. A reload that still has its current value does not, nor do accounts that are not
  // needed and so are undefined here.
  const secenekler = useWatchIf(iade ? iadeSecenekleriProvider : undefined)
  // What is still on its way is not missing.
  const bekleniyor = [onizlemeDurumu, secenekler].some((durum) => durum?.loading && !durum.current)

  const tahsilatAl = async (cariHesapId: string) => {
    // Without a preview, or with nothing back from odemeOncesi, the attempt ends on the next line.
    const simdiki = onizleme && (await odemeOncesi(container, konaklamaId, onizleme))
    // The await leaves time to go elsewhere; without the check on router.shown a payment screen
    // could open over whatever the user is looking at by then.
    if (!simdiki || !router.shown) return
    if (!simdiki.borcluAyrilacak) {
      bildirim.goster('Müşterinin borcu kapanmış; tahsilat gerekmiyor.')
      return
    }
    islemler.degistir({ tahsilatta: true })
    // The guest's card may lie below, with the debts of a while ago.
    container.invalidate(acikBorclarProvider(cariHesapId))
    // The amount is that of simdiki, not of the preview on show: with 1,500 on the screen and
    // 1,000 in simdiki, 1,000 is handed over.
    void router.push(Rotalar.tahsilat({ cariHesapId, tutar: simdiki.kalanBorc }))
  }
  // The payment screen is opened for a cariHesapId; a form without one passes undefined, and
  // BorcOzeti then offers no button.
  const onTahsilat = cariHesapId ? () => tahsilatAl(cariHesapId) : undefined
  return (
    <FormSayfasi>
      <NorvaCard>
        <p className={s.ad}>{form.musteriAdi}</p>
        <p className={s.soluk}>
          <Parcalar metin={form.kaldigiYer ?? '—'} />
        </p>
        {girisTarihi && <p className={s.soluk}>Giriş {Bicim.tarih(girisTarihi)}</p>}
      </NorvaCard>
      <KayitFormKilidi kayit={cerceve.kayit}>
        <TarihAlani
          etiket="Çıkış Tarihi"
          zorunlu
          deger={gun}
          ilkTarih={girisTarihi}
          onChanged={(tarih) => islemler.degistir({ tarih })}
        />
        {onizleme || onizlemeDurumu.hasError ? (
          <Durumlu deger={onizlemeDurumu} tekrar={onizlemeProvider} kompakt>
            {(veri) => (
              <>
                <BorcOzeti onizleme={veri} onTahsilat={onTahsilat} />
                {secenekler && (
                  <IadeBolumu
                    onizleme={veri}
                    // What was sent has been agreed to, also where it comes back in another session.
                    onayli={istek !== undefined || girdi.onayliMi(veri)}
                    secenekler={secenekler}
                    girdi={girdi}
                    islemler={islemler}
                  />
                )}
              </>
            )}
          </Durumlu>
        ) : (
          <BorcOzeti onizleme={undefined} onTahsilat={onTahsilat} />
        )}
        <MetinAlani
          etiket="Notlar"
          satirlar={[1, 2]}
          enFazla={2000}
          deger={girdi.notlar}
          onDegisti={(notlar) => islemler.degistir({ notlar })}
        />
      </KayitFormKilidi>
      {degisti && <GunDegisti gun={gun} />}
      <KayitEylemleri
        {...cerceve}
        etiket="Çıkışı Tamamla"
        rol="delete"
        ikon={AppIcons.logout}
        istek={bekleniyor ? undefined : girdi.istek(form, onizleme, secenekler?.value)}
      />
    </FormSayfasi>
  )
}
