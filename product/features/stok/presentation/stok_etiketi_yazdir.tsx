/*
 * Lets the user pick a label layout and a printer in a bottom sheet and then prints the label of a
 * stock card. The hook returns a function that opens the sheet, waits for the choice and passes it
 * to the shared print flow, which calls back with the printer to use. The sheet suggests a default
 * printer, so a single tap on a layout can be enough.
 */
import { useState } from 'react'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { AltYuzey, YuzeySatirlari } from '#common/widgets/yuzey/alt_yuzey.tsx'
import { useYazdir } from '#product/shared/etiket/yazdir.tsx'
import type { YaziciSecenegi } from '#product/shared/etiket/yazdirma_isleri.ts'
import { YaziciSatiri } from '#product/shared/etiket/yazici_satiri.tsx'
import { varsayilanYazici } from '#product/shared/etiket/yazici_secenekleri.ts'
import { etiketYaziciSecenekleriProvider, stokEtiketRepositoryProvider } from '../application/stok_etiketi.ts'
import { type StokEtiketTuru, stokEtiketTurleri } from '../model/stok_etiketi.ts'

interface EtiketSecimi {
  tur: StokEtiketTuru
  /** None where the user is still to choose one. */
  yazici: YaziciSecenegi | undefined
}

/** Asks which label of a card to print, and prints it. */
export function useStokEtiketiYazdir(): (stokId: string) => Promise<void> {
  const container = useContainer()
  const overlays = useOverlays()
  const yazdir = useYazdir()
  return async (stokId) => {
    const secim = await overlays.open<EtiketSecimi>((kapat) => <EtiketSecimSayfasi onSec={kapat} />)
    // The sheet was closed without a choice, so nothing is printed.
    if (!secim) return
    // Read at the moment of printing and not watched, as this runs in a callback outside
    // rendering.
    const depo = container.read(stokEtiketRepositoryProvider)
    await yazdir({
      kip: 'etiket',
      secenekler: etiketYaziciSecenekleriProvider,
      yazici: secim.yazici,
      // The printer id comes from the print flow and not from `secim`, because `secim.yazici` may
      // still be undefined at this point. `iptal` is passed on so that the flow can abort the
      // request.
      gonder: (yaziciId, iptal) => depo.gonder(stokId, secim.tur, yaziciId, iptal),
    })
  }
}

const ikonlar = { stokEtiketi: AppIcons.labelPrint, stokQrEtiketi: AppIcons.qrCode }
/**
 * `Object.keys` is typed as plain strings, hence the cast. The rows of the sheet follow the order
 * in `stokEtiketTurleri`.
 */
const turler = Object.keys(stokEtiketTurleri) as StokEtiketTuru[]

/**
 * Tapping a layout closes the sheet at once with that layout and the printer shown at the time, so
 * a different printer has to be picked first.
 */
function EtiketSecimSayfasi({ onSec }: { onSec: (secim: EtiketSecimi) => void }) {
  const [secilen, setSecilen] = useState<YaziciSecenegi>()
  const secenekler = useWatch(etiketYaziciSecenekleriProvider).current
  // The user's pick wins over the default. The default is worked out on each render instead of
  // being stored, so it can follow the options as they arrive; before that there is no printer at
  // all.
  const yazici = secilen ?? (secenekler && varsayilanYazici(secenekler))
  return (
    <AltYuzey
      baslik="Etiket Yazdır"
      ust={
        <YaziciSatiri
          kip="etiket"
          secenekler={etiketYaziciSecenekleriProvider}
          yazici={yazici}
          onSec={setSecilen}
        />
      }
    >
      <YuzeySatirlari>
        {turler.map((tur) => (
          <NorvaSatir
            key={tur}
            onEk={<NorvaIcon ikon={ikonlar[tur]} boyut={20} />}
            baslik={stokEtiketTurleri[tur].etiket}
            altBaslik={stokEtiketTurleri[tur].aciklama}
            onTap={() => onSec({ tur, yazici })}
          />
        ))}
      </YuzeySatirlari>
    </AltYuzey>
  )
}
