import { Bicim } from '#common/core/l10n/bicim.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'

/** Stands right above the button that saves: at midnight an open form becomes one for another day. */
export function GunDegisti({ gun }: { gun: Temporal.PlainDateTime }) {
  return (
    <MesajKutusu
      ton="uyari"
      mesaj={`Gün değişti: tarih artık ${Bicim.tarih(gun)}. Kaydetmeden önce kontrol edin.`}
    />
  )
}
