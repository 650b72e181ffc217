import { simdikiAnProvider } from '#common/core/veri/simdiki_an.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'

/** Points out that a reminder for this time would come too late. */
export function GecmisZamanUyarisi({ zaman }: { zaman: Temporal.PlainDateTime | undefined }) {
  const an = useWatch(simdikiAnProvider)
  const gecti = zaman !== undefined && Temporal.PlainDateTime.compare(zaman, an) < 0
  return (
    gecti && (
      <MesajKutusu ton="uyari" mesaj="Hatırlatma bu ayarla geçmişte kalıyor; daha ileri bir zaman seçin." />
    )
  )
}
