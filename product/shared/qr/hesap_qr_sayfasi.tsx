/*
 * Shows an account's QR code in a sheet and lets it be renewed where the caller permits that. The
 * code comes from the watched `hesapQrProvider`, and this sheet never puts a new address on show
 * itself. Renewal runs from the button through a confirmation to `qrYenile`, whose outcome becomes
 * a message below the code.
 */
import { useState } from 'react'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { type Overlays, useOverlays } from '#common/platform/gezinme/react.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { AltYuzey } from '#common/widgets/yuzey/alt_yuzey.tsx'
import { onaySor } from '#common/widgets/yuzey/diyalog.tsx'
import { hesapQrProvider } from '../hesap/hesap_repository.ts'
import s from './qr_kutusu.module.css'
import { QrKutusu } from './qr_kutusu.tsx'
import { qrYenile } from './qr_yenile.ts'

/**
 * `yenilenebilir` is decided by the caller; the sheet only hides or shows the renew button by it.
 */
interface Hesap {
  id: string
  ad: string
  yenilenebilir: boolean
}

/** Shows the QR code by which the reception finds an account. Settles when the sheet is closed. */
export function hesapQrGoster(overlays: Overlays, hesap: Hesap): Promise<void> {
  return overlays.open<void>((kapat) => <HesapQrSayfasi {...hesap} kapat={() => kapat()} />)
}

function HesapQrSayfasi({ id, ad, yenilenebilir, kapat }: Hesap & { kapat: () => void }) {
  const container = useContainer()
  const overlays = useOverlays()
  const provider = hesapQrProvider(id)
  const qr = useWatch(provider)
  // Both are undefined while there is no value. Without `damga` the renew button is left out, as a
  // renewal has to send it.
  const { damga, qrAdresi } = qr.value ?? {}
  const [mesgul, setMesgul] = useState(false)
  const [mesaj, setMesaj] = useState<string>()

  // `eskiDamga` and `qrAdresi` come from the same render, the one whose button was pressed. They
  // stay a pair even if the provider delivers a newer code while the question is open.
  const yenile = async (eskiDamga: string) => {
    const onay = await onaySor(overlays, {
      baslik: 'QR kodu yenilensin mi?',
      mesaj:
        'Müşteri için yeni bir QR kodu oluşturulur; eski kod hemen geçersiz olur ve müşterinin elindeki ya da basılı QR artık okunmaz.',
      evet: 'Yenile',
      rol: 'delete',
    })
    // Nothing has been sent or locked up to here, so declining leaves the sheet as it was.
    if (!onay) return
    // From here until the outcome is known the sheet is locked and "Kapat" has no handler, so the
    // result of a renewal that cannot be undone is not missed. The previous message goes first,
    // lest it be taken for the new one.
    setMesgul(true)
    setMesaj(undefined)
    const sonuc = await qrYenile(container, id, { damga: eskiDamga, qrAdresi })
    // Every outcome other than "tamam" carries its own text in `hata`.
    setMesaj(sonuc.durum === 'tamam' ? 'QR kodu yenilendi.' : sonuc.hata)
    setMesgul(false)
  }
  // The renew button also needs `qr.current`: without it there is no handler, so a renewal does
  // not start from a value that is out of date.
  return (
    <AltYuzey baslik="Hesap QR'ı" altBaslik={ad} kilitli={mesgul}>
      <div className={s.sayfa}>
        <Durumlu deger={qr} tekrar={provider}>
          {({ qrAdresi: adres }) =>
            adres && (
              <>
                <QrKutusu adres={adres} etiket="Hesap QR kodu" />
                <p className={s.soluk}>Müşteriye gösterin; resepsiyon okutur.</p>
              </>
            )
          }
        </Durumlu>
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
            onPressed={qr.current && (() => void yenile(damga))}
          />
        )}
        <NorvaButton etiket="Kapat" tamGenislik onPressed={mesgul ? undefined : kapat} />
      </div>
    </AltYuzey>
  )
}
