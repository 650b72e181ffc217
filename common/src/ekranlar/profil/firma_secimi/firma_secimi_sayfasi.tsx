/*
 * Loads the companies of the user, asks before switching and then moves the session through the
 * notifier of `oturumProvider`. While that runs, `degisiyor` holds the page: the guard refuses to
 * leave, the back button is gone and a progress message takes the place of the list, so no second
 * company can be tapped. Success leads to the home page; a failure brings the list back.
 */
import { useState } from 'react'
import { firmaSecenekleriProvider } from '#common/core/auth/firma_secenekleri_provider.ts'
import type { FirmaSecenegi } from '#common/core/auth/master_auth_yanitlari.ts'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { Basarisiz } from '#common/core/errors/sonuc.ts'
import { ekranYapilandirmasiProvider } from '#common/ekranlar/ekran_yapilandirmasi.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, usePageGuard, useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaBekliyor } from '#common/widgets/temel/norva_bekliyor.tsx'
import { onaySor } from '#common/widgets/yuzey/diyalog.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { FirmaListesi } from './firma_listesi.tsx'
import s from './firma_secimi_sayfasi.module.css'

/** Moves the open session to another company of the same user. */
export function FirmaSecimiSayfasi() {
  const container = useContainer()
  const router = useRouter()
  const overlays = useOverlays()
  const bildirim = useKisaBildirim()
  const firmalar = useWatch(firmaSecenekleriProvider)
  const { anaSayfa } = useWatch(ekranYapilandirmasiProvider).rotalar
  const [degisiyor, setDegisiyor] = useState(false)
  // What would be begun meanwhile would be lost, or belong to the wrong company.
  usePageGuard(() => !degisiyor)

  // Nothing changes until the question is answered with yes; cancelling leaves the page as it was.
  const sec = async (secenek: FirmaSecenegi) => {
    const evet = await onaySor(overlays, {
      baslik: `${secenek.tenantAd} şirketine geçilsin mi?`,
      mesaj: 'Açık ekranlar kapanır ve ana sayfaya dönülür.',
      evet: 'Geç',
      rol: 'save',
    })
    if (!evet) return
    setDegisiyor(true)
    const sonuc = await container.read(oturumProvider.notifier).tenantDegistir(secenek)
    // Cleared after success and refusal alike, or a refused switch would leave the user locked on
    // the progress message.
    setDegisiyor(false)
    // A refusal such as a 400 keeps the page open and shows the error's own text, so another try
    // can follow.
    if (!(sonuc instanceof Basarisiz)) router.go(anaSayfa)
    // After a 401 the session is over, and the sign-in screen says why.
    else if (sonuc.hata.statusCode !== 401) bildirim.goster(sonuc.hata.yedek)
  }

  return (
    <>
      <NorvaUstCubuk baslik="Şirket Seç" onGeri={degisiyor ? undefined : () => router.popOrGo(anaSayfa)} />
      <div className={s.govde}>
        {degisiyor ? (
          <NorvaBekliyor ortala mesaj="Şirket değiştiriliyor…" />
        ) : (
          <Durumlu deger={firmalar} tekrar={firmaSecenekleriProvider}>
            {(hazir) => <FirmaListesi firmalar={hazir} onSec={(secenek) => void sec(secenek)} />}
          </Durumlu>
        )}
      </div>
    </>
  )
}
