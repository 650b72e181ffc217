import { useState } from 'react'
import { Basarili } from '#common/core/errors/sonuc.ts'
import { degistir } from '#common/core/kayit/degisiklik.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { type Overlays, useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { AltYuzey } from '#common/widgets/yuzey/alt_yuzey.tsx'
import { onaySor } from '#common/widgets/yuzey/diyalog.tsx'
import { type HesapQr, hesapRepositoryProvider } from '../hesap/hesap_repository.ts'
import s from './qr_kutusu.module.css'
import { QrKutusu } from './qr_kutusu.tsx'

interface Hesap extends HesapQr {
  id: string
  ad: string
  /** The user may have a new code made. */
  yenilenebilir: boolean
}

/** Shows the QR code by which the reception finds an account. Settles when the sheet is closed. */
export function hesapQrGoster(overlays: Overlays, hesap: Hesap): Promise<void> {
  return overlays.open<void>((kapat) => <HesapQrSayfasi {...hesap} kapat={() => kapat()} />)
}

function HesapQrSayfasi({ id, ad, yenilenebilir, kapat, ...ilkQr }: Hesap & { kapat: () => void }) {
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  const [{ damga, qrAdresi }, setQr] = useState<HesapQr>(ilkQr)
  const [mesgul, setMesgul] = useState(false)
  const [mesaj, setMesaj] = useState<string>()

  const yenile = async (eskiDamga: string) => {
    const onay = await onaySor(overlays, {
      baslik: 'QR kodu yenilensin mi?',
      mesaj:
        'Müşteri için yeni bir QR kodu oluşturulur; eski kod hemen geçersiz olur ve müşterinin elindeki ya da basılı QR artık okunmaz.',
      evet: 'Yenile',
      rol: 'delete',
    })
    if (!onay || !router.mounted) return
    setMesgul(true)
    setMesaj(undefined)
    const depo = container.read(hesapRepositoryProvider)
    const guncelQr = async () => {
      const qr = await depo.qr(id)
      return qr instanceof Basarili ? qr.deger : undefined
    }
    const baskaMi = (qr: HesapQr | undefined) => qr?.qrAdresi && !qr.qrAdresi.esit(qrAdresi)
    const sonuc = await degistir(container, {
      gonder: () => depo.qrKoduYenile(id, eskiDamga),
      olduMu: async () => baskaMi(await guncelQr()),
    })
    const simdiki = await guncelQr()
    if (sonuc.durum === 'olmadi') setQr((eski) => simdiki ?? eski)
    // The old symbol may be dead from here on, and a dead one must not be held up to anybody.
    else setQr(simdiki && baskaMi(simdiki) ? simdiki : {})
    setMesaj(sonuc.durum === 'tamam' ? 'QR kodu yenilendi.' : sonuc.hata)
    setMesgul(false)
  }
  return (
    <AltYuzey baslik="Hesap QR'ı" altBaslik={ad}>
      <div className={s.sayfa}>
        {qrAdresi && <QrKutusu adres={qrAdresi} etiket="Hesap QR kodu" />}
        {qrAdresi && <p className={s.soluk}>Müşteriye gösterin; resepsiyon okutur.</p>}
        {mesaj && (
          <p className={s.soluk} role="status">
            {mesaj}
          </p>
        )}
        {yenilenebilir && damga && (
          <NorvaButton
            etiket="QR'ı Yenile"
            tamGenislik
            yukleniyor={mesgul}
            onPressed={() => void yenile(damga)}
          />
        )}
        <NorvaButton etiket="Kapat" tamGenislik onPressed={kapat} />
      </div>
    </AltYuzey>
  )
}
