/*
 * Shows which printer a form will use and opens the chooser on request. The list of printers comes
 * from the watched provider, but the choice belongs to the caller: it goes out through `onSec` and
 * comes back as `yazici`.
 */
import { hataMesaji } from '#common/core/errors/hataya.ts'
import type { YaziciKipi } from '#common/ekranlar/profil/yazici_tercihleri.ts'
import type { AsyncProvider } from '#common/platform/durum/provider.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import s from './yazdir.module.css'
import type { YaziciSecenegi } from './yazdirma_isleri.ts'
import { yaziciSec, yaziciYokMesaji } from './yazici_sec.tsx'
import type { YaziciSecenekleri } from './yazici_secenekleri.ts'

interface Ozellikler {
  kip: YaziciKipi
  secenekler: AsyncProvider<YaziciSecenekleri>
  /**
   * Undefined while none is chosen; the button then reads 'Seç' in place of 'Değiştir'.
   */
  yazici: YaziciSecenegi | undefined
  onSec: (yazici: YaziciSecenegi) => void
}

/** Names the printer that will be used and lets the user change it. Keeps its place while the printers are asked for. */
export function YaziciSatiri({ kip, secenekler, yazici, onSec }: Ozellikler) {
  const overlays = useOverlays()
  const durum = useWatch(secenekler)
  // Undefined means not known yet, which is different from an empty list: only the latter brings
  // up the warning.
  const yazicilar = durum.current?.yazicilar
  const sec = async () => {
    const secilen = await yaziciSec(overlays, { kip, secenekler, elle: true })
    // Leaving the chooser without a choice keeps the present printer.
    if (secilen) onSec(secilen)
  }
  // The outer element is rendered even with nothing inside, which is how the row keeps its place.
  return (
    <div className={s.yazici}>
      {durum.hasError && <MesajKutusu mesaj={hataMesaji(durum.error)} ton="hata" />}
      {yazicilar?.length === 0 && <MesajKutusu mesaj={yaziciYokMesaji(kip)} ton="uyari" />}
      {yazicilar && yazicilar.length > 0 && (
        <>
          <span>{yazici ? `Yazıcı: ${yazici.ad}` : 'Yazıcı seçilmedi'}</span>
          <NorvaButton etiket={yazici ? 'Değiştir' : 'Seç'} kompakt onPressed={() => void sec()} />
        </>
      )}
    </div>
  )
}
