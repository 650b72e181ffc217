/*
 * Shows the sign-in page, which has two steps in one card: the credentials form, then the choice
 * of company if the notifier holds any. Both steps work on the shared sign-in state, and this
 * component only decides from it what is visible, which message appears and what the back key
 * does. While the session opens, a loading screen covers the card.
 */
import { useEffect, useState } from 'react'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { urunProvider } from '#common/core/urun/urun_yapilandirmasi.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { usePageGuard } from '#common/platform/gezinme/react.ts'
import { NorvaYuklemeEkrani } from '#common/widgets/marka/norva_yukleme_ekrani.tsx'
import { NorvaZemin } from '#common/widgets/marka/norva_zemin.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import type { NorvaIkonu } from '#common/widgets/temel/norva_icon.tsx'
import { FirmaSecimi } from './firma_secimi.tsx'
import s from './giris_ekrani.module.css'
import { GirisKarti } from './giris_karti.tsx'
import { girisProvider } from './giris_notifier.ts'
import { KimlikFormu } from './kimlik_formu.tsx'

export function GirisEkrani({ firmaIkonu }: { firmaIkonu: NorvaIkonu }) {
  const { uygulamaAdi } = useWatch(urunProvider)
  const giris = useWatch(girisProvider)
  const oturum = useWatch(oturumProvider)
  const susler = useSusler()
  // The form stays mounted in both steps and is only told to hide, so what was typed survives the
  // way back.
  const secimGerekli = giris.secenekler.length > 0
  const container = useContainer()
  // Back leads from the companies to the password.
  usePageGuard((away) => {
    // Leaving is allowed when away is set or no company is being chosen. Otherwise the returned
    // function cancels the choice and answers false, so the page stays; during a running request
    // it does nothing but refuse.
    if (away || !secimGerekli) return true
    return () => {
      if (!giris.isleniyor) container.read(girisProvider.notifier).vazgec()
      return false
    }
  })
  // An error of the present attempt comes before the message left by the session that ended.
  const mesaj = giris.hata ?? (oturum.tur === 'yok' ? oturum.mesaj : undefined)
  return (
    <>
      <div className={s.ekran} inert={giris.oturumAciliyor}>
        <NorvaZemin akisAcik={susler} />
        <div className={s.kaydirma}>
          <GirisKarti susler={susler}>
            <h1 className={s.baslik}>{uygulamaAdi}</h1>
            <p className={s.soluk} role="status">
              {secimGerekli ? 'Çalışılacak şirketi seçin' : 'Devam etmek için giriş yapın'}
            </p>
            {mesaj && <MesajKutusu mesaj={mesaj} ton="hata" />}
            <KimlikFormu isleniyor={giris.isleniyor} gizli={secimGerekli} />
            {secimGerekli && <FirmaSecimi giris={giris} ikon={firmaIkonu} />}
          </GirisKarti>
        </div>
      </div>
      {giris.oturumAciliyor && (
        <div className={s.ortu}>
          <NorvaYuklemeEkrani urunAdi={uygulamaAdi} altBaslik="Çalışma alanınız hazırlanıyor…" />
        </div>
      )}
    </>
  )
}

/** The ornaments come when the screen can be used already. */
function useSusler(): boolean {
  const [acik, setAcik] = useState(false)
  useEffect(() => {
    // Starts the ornaments after 250 milliseconds; the cleanup keeps the timer from firing after
    // the page is gone.
    const sayac = setTimeout(() => setAcik(true), 250)
    return () => clearTimeout(sayac)
  }, [])
  return acik
}
