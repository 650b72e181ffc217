import { type ReactNode, useRef, useState } from 'react'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { icerir } from '#common/core/l10n/katla.ts'
import { asyncProvider } from '#common/platform/durum/provider.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { BosDurum } from '../temel/bos_durum.tsx'
import { HataDurum } from '../temel/hata_durum.tsx'
import { gercekKlavyeVar } from '../temel/klavye.ts'
import { NorvaBekliyor } from '../temel/norva_bekliyor.tsx'
import { NorvaSatir } from '../temel/norva_satir.tsx'
import { AltYuzey, YuzeySatirlari } from '../yuzey/alt_yuzey.tsx'
import { AramaSatiri } from './arama_satiri.tsx'
import s from './aramali_secim.module.css'
import { KaydiriciBaglami } from './kaydirici.tsx'
import { Devami } from './sayfali_durumlu.tsx'
import { useYerinde } from './yerinde.ts'

interface Secenek {
  readonly id: string
  readonly metin: string
}

/** In rows. */
const sayfaBoyu = 60

interface Secim<S extends Secenek> {
  baslik: string
  /** What can be chosen, as far as it is known: it is on show at once. */
  secenekler: readonly S[]
  /** Reads it again, for a colleague may have changed it since. */
  oku: () => Promise<readonly S[]>
  bosMesaj?: string
  /** What to do about it; closes the choice. */
  bosEylem?: ((kapat: () => void) => ReactNode) | undefined
}

/** Lets the user search a list and choose from it. Resolves with nothing when dismissed. */
export function secimSayfasi<S extends Secenek>(overlays: Overlays, secim: Secim<S>): Promise<S | undefined> {
  return overlays.open<S>((kapat) => <SecimSayfasi {...secim} onSec={kapat} />)
}

function SecimSayfasi<S extends Secenek>({
  baslik,
  bosMesaj = 'Kayıt yok.',
  bosEylem,
  onSec,
  ...o
}: Secim<S> & { onSec: (secilen?: S) => void }) {
  const container = useContainer()
  const [aranan, setAranan] = useState('')
  const [kaynak] = useState(() => asyncProvider(o.oku, { autoDispose: true }))
  const { value, loading, hasError, error } = useWatch(kaynak)
  const bulunan = useYerinde(value ?? o.secenekler).filter(([{ metin }]) => icerir(metin, aranan))
  // Only what the user comes to is drawn: a large house has thousands of guests.
  const [adet, setAdet] = useState(sayfaBoyu)
  const kaydirici = useRef<HTMLDivElement>(null)
  return (
    <AltYuzey
      baslik={baslik}
      yuksek
      kaydirici={kaydirici}
      ust={
        <div className={s.sabit}>
          <AramaSatiri ipucu="Ara" gecikme={0} odakli={gercekKlavyeVar()} onDegisti={setAranan} />
        </div>
      }
      // Above the rows it would push them down.
      alt={
        hasError &&
        !loading && (
          <div className={s.sabit}>
            <HataDurum kompakt mesaj={hataMesaji(error)} tekrar={() => container.invalidate(kaynak)} />
          </div>
        )
      }
    >
      {bulunan.length > 0 ? (
        <KaydiriciBaglami value={kaydirici}>
          <YuzeySatirlari>
            {bulunan.slice(0, adet).map(([secenek, gitti]) => (
              <NorvaSatir
                key={secenek.id}
                baslik={secenek.metin}
                kapali={gitti}
                onTap={() => onSec(secenek)}
              />
            ))}
          </YuzeySatirlari>
          {bulunan.length > adet && <Devami onDaha={() => setAdet(adet + sayfaBoyu)} />}
        </KaydiriciBaglami>
      ) : loading ? (
        <NorvaBekliyor ortala />
      ) : (
        !hasError && (
          <>
            <div role="status">
              <BosDurum mesaj={bosMesaj} ikon={AppIcons.list} />
            </div>
            {bosEylem?.(() => onSec())}
          </>
        )
      )}
    </AltYuzey>
  )
}
