/*
 * Shows the company and the user of the open session, with a button to sign out and, where the
 * user has a choice, one to change company. It watches the session state, so closing the session
 * empties the page by itself.
 */
import { firmaDegistirilebilirProvider } from '#common/core/auth/firma_secenekleri_provider.ts'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '#common/widgets/app_icons.ts'
import { NorvaButton } from '#common/widgets/norva_button.tsx'
import { NorvaUstCubuk } from '#common/widgets/norva_ust_cubuk.tsx'
import s from './ilk_sayfa.module.css'

/** Who works where, until the profile page takes this place. */
export function IlkSayfa() {
  const container = useContainer()
  const router = useRouter()
  const durum = useWatch(oturumProvider)
  const degistirilebilir = useWatch(firmaDegistirilebilirProvider)
  // Stands below all the hooks, because React needs the same hooks at every render. It also
  // narrows the state, so that oturum can be read in the next line.
  if (durum.tur !== 'acik') return null
  // The user name takes the place of adSoyad only when that is null or undefined.
  const { tenantAd, adSoyad, kullaniciAdi } = durum.oturum
  return (
    <>
      <NorvaUstCubuk
        baslik={tenantAd}
        altBaslik={adSoyad ?? kullaniciAdi}
        onGeri={() => void router.back()}
      />
      <main className={s.govde}>
        {degistirilebilir && (
          <NorvaButton etiket="Şirket Değiştir" tamGenislik onPressed={() => void router.push('/firma')} />
        )}
        <NorvaButton
          etiket="Çıkış Yap"
          ikon={AppIcons.logout}
          tamGenislik
          onPressed={() => void container.read(oturumProvider.notifier).kapat()}
        />
      </main>
    </>
  )
}
