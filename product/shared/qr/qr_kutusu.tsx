import { NorvaQrKodu } from '#common/widgets/qr/norva_qr_kodu.tsx'
import type { QrAdresi } from '#common/widgets/qr/qr_adresi.ts'
import s from './qr_kutusu.module.css'

/** A QR symbol to hold up to another phone: as large as the screen allows, within reason. */
export function QrKutusu({ adres, etiket }: { adres: QrAdresi; etiket: string }) {
  const boyut = Math.min(300, Math.max(180, window.innerWidth - 64))
  return (
    <div className={s.kutu}>
      <NorvaQrKodu adres={adres} boyut={boyut} erisimEtiketi={etiket} />
    </div>
  )
}
