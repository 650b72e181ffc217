/*
 * Opens a calendar in an overlay and gives the choice back as a promise. The caller's moments
 * become plain days, are moved into the limits and start the calendar. kapat is passed on as
 * onSec, so the tap that completes a choice also closes the overlay and settles the promise.
 */
import type { ReactNode } from 'react'
import { TarihAraligi } from '#common/core/model/tarih_araligi.ts'
import { kendiGunu, simdi, type TarihSaat, yerelde } from '#common/core/model/tarih_saat.ts'
import { lazyScreen } from '#common/platform/gezinme/lazy_screen.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { AltYuzey } from '../yuzey/alt_yuzey.tsx'
import type { Gun, GunAraligi } from './takvim.tsx'
import s from './takvim_ac.module.css'

/**
 * The import at the top takes types only; importing a value there would load the calendar along
 * with every form that can open it.
 */
const GunTakvimi = lazyScreen(async () => (await import('./takvim.tsx')).GunTakvimi)
const AralikTakvimi = lazyScreen(async () => (await import('./takvim.tsx')).AralikTakvimi)

/** The first day that records may have. */
const enErken = Temporal.PlainDate.from('2000-01-01')

/**
 * A limit passed as undefined gets its default, which TarihAlani relies on.
 */
interface Sinirlar {
  ilk?: Gun | undefined
  son?: Gun | undefined
}

/** Lets the user choose a day; starts at the one nearest to `deger` that may be chosen. */
export function gunSec(
  overlays: Overlays,
  {
    baslik = 'Gün seçin',
    ilk = enErken,
    son = Temporal.PlainDate.from('2100-01-01'),
    deger,
  }: Sinirlar & { baslik?: string; deger: TarihSaat },
): Promise<Gun | undefined> {
  const baslangic = araligaTasi(yerelde(deger).toPlainDate(), ilk, son)
  return overlays.open<Gun>((kapat) => (
    <TakvimYuzeyi baslik={baslik}>
      <GunTakvimi deger={baslangic} ilk={ilk} son={son} onSec={kapat} />
    </TakvimYuzeyi>
  ))
}

export async function aralikSec(
  overlays: Overlays,
  {
    baslik,
    ilk = enErken,
    son = Temporal.PlainDate.from({ year: simdi().year + 5, month: 12, day: 31 }),
    deger,
  }: Sinirlar & { baslik: string; deger: TarihAraligi | undefined },
): Promise<TarihAraligi | undefined> {
  // Each end is moved by itself, so a range wholly before ilk shrinks to the single day ilk.
  const uc = (t: TarihSaat) => araligaTasi(kendiGunu(t), ilk, son)
  const secilen = await overlays.open<GunAraligi>((kapat) => (
    <TakvimYuzeyi baslik={baslik}>
      <AralikTakvimi
        deger={deger && [uc(deger.baslangic), uc(deger.bitis)]}
        ilk={ilk}
        son={son}
        onSec={kapat}
      />
    </TakvimYuzeyi>
  ))
  // A dismissed calendar gives undefined, which is passed on. Otherwise both days go in as their
  // midnights.
  return secilen && TarihAraligi.gunler(secilen[0].toPlainDateTime(), secilen[1].toPlainDateTime())
}

function TakvimYuzeyi({ baslik, children }: { baslik: string; children: ReactNode }) {
  return (
    <AltYuzey baslik={baslik}>
      <div className={s.yer}>{children}</div>
    </AltYuzey>
  )
}

/**
 * Expects ilk not to lie after son. With 2000-01-01 as ilk, 1999-06-01 becomes 2000-01-01.
 */
function araligaTasi(gun: Gun, ilk: Gun, son: Gun): Gun {
  if (Temporal.PlainDate.compare(gun, ilk) < 0) return ilk
  return Temporal.PlainDate.compare(gun, son) > 0 ? son : gun
}
