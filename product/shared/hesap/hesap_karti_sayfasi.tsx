import type { ReactNode } from 'react'
import { OrtakIkon } from '#common/ekranlar/ortak/ortak_ikon.ts'
import type { AsyncProvider } from '#common/platform/durum/provider.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import type { NorvaMenu } from '#common/widgets/yuzey/menu_ogesi.ts'
import { portalDavetiGoster } from '../portal/portal_davet_sayfasi.tsx'
import { hesapQrGoster } from '../qr/hesap_qr_sayfasi.tsx'
import s from './hesap.module.css'
import type { HesapKarti } from './hesap_modelleri.ts'
import { useMusteriBildirimi } from './use_musteri_bildirimi.ts'

/** What the bar above a card shows and offers. */
interface HesapKartiTanimi {
  ad: string
  hesapKodu?: string | undefined
  /** What the account is, or how it stands. */
  etiketler?: ReactNode
  /** The location of the form, for those who may change the account. */
  duzenle?: string | undefined
  /** The location where the account is paid, where that is done from here. */
  tediye?: string | undefined
  /** The owner can be sent notifications. */
  bildirim: boolean
  /** The owner can be invited to the customer portal. */
  portal: boolean
  /** The user may have a new QR code made. */
  qrYenilenebilir: boolean
  menu?: NorvaMenu
}

interface Ozellikler<K extends HesapKarti> {
  kart: AsyncProvider<K>
  /** The title until the card has arrived. */
  baslik: string
  /** Where "Geri" leads when nothing lies below. */
  ust: string
  tanim: (kart: K) => HesapKartiTanimi
  children: (kart: K) => ReactNode
}

/** The page of an account: whose it is and what can be done for them, above whatever the card holds. */
export function HesapKartiSayfasi<K extends HesapKarti>({
  kart: saglayici,
  baslik,
  ust,
  tanim,
  children,
}: Ozellikler<K>) {
  const router = useRouter()
  const durum = useWatch(saglayici)
  // What is known of an account stays on show while it is asked for again, also below the news that this failed.
  const kart = durum.value
  const bilgi = kart && tanim(kart)
  const haber = (
    <Durumlu deger={durum} tekrar={saglayici} eskisiKalsin>
      {() => null}
    </Durumlu>
  )
  const acan = (konum: string | undefined) =>
    konum === undefined ? undefined : () => void router.push(konum)
  return (
    <>
      <NorvaUstCubuk
        baslik={bilgi?.ad || baslik}
        altBaslik={bilgi?.hesapKodu}
        altEk={
          kart && (
            <>
              {bilgi?.etiketler}
              {!kart.aktif && <NorvaPill etiket="Pasif" ton="notr" />}
            </>
          )
        }
        onGeri={() => router.popOrGo(ust)}
        onDuzenle={acan(bilgi?.duzenle)}
        onOdeme={acan(bilgi?.tediye)}
        odemeEtiketi="Tediye Yap"
        menu={useHesapMenusu(kart, bilgi)}
      />
      {kart ? <div className={s.haber}>{haber}</div> : haber}
      {kart && children(kart)}
    </>
  )
}

function useHesapMenusu(kart: HesapKarti | undefined, bilgi: HesapKartiTanimi | undefined): NorvaMenu {
  const overlays = useOverlays()
  const bildirimGonder = useMusteriBildirimi(
    kart && bilgi?.bildirim ? { id: kart.id, ad: bilgi.ad } : undefined,
  )
  if (!kart || !bilgi) return []
  const { id, qrAdresi } = kart
  const { ad, bildirim, portal, qrYenilenebilir, menu = [] } = bilgi
  return [
    bildirim && {
      etiket: 'Bildirim Gönder',
      ikon: OrtakIkon.bildirim,
      calistir: bildirimGonder,
    },
    portal && {
      etiket: 'Portal Daveti (QR)',
      ikon: AppIcons.qrCode,
      calistir: () => void portalDavetiGoster(overlays, { id, ad }),
    },
    qrAdresi !== undefined && {
      etiket: "Hesap QR'ı",
      ikon: AppIcons.qrCode,
      calistir: () => void hesapQrGoster(overlays, { id, ad, yenilenebilir: qrYenilenebilir }),
    },
    ...menu,
  ]
}
