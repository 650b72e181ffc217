import { type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react'
import { ikiHane } from '#common/core/l10n/bicim.ts'
import { type TarihSaat, yerelde } from '#common/core/model/tarih_saat.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { hareketKapali } from '#common/theme/hareket.ts'
import { NorvaAltSayfa } from '../yuzey/norva_alt_sayfa.tsx'
import s from './saat_sec.module.css'

/** Lets the user choose an hour and a minute, starting at those of `deger`. */
export function saatSec(overlays: Overlays, deger: TarihSaat): Promise<Temporal.PlainTime | undefined> {
  const { hour, minute } = yerelde(deger)
  return overlays.open<Temporal.PlainTime>((kapat) => (
    <SaatSayfasi ilkSaat={hour} ilkDakika={minute} onSec={kapat} />
  ))
}

interface SayfaOzellikleri {
  ilkSaat: number
  ilkDakika: number
  onSec: (saat: Temporal.PlainTime) => void
}

function SaatSayfasi({ ilkSaat, ilkDakika, onSec }: SayfaOzellikleri) {
  const [saat, setSaat] = useState(ilkSaat)
  const [dakika, setDakika] = useState(ilkDakika)
  return (
    <NorvaAltSayfa
      baslik="Saat seçin"
      anaEtiket="Tamam"
      anaEylem={() => onSec(Temporal.PlainTime.from({ hour: saat, minute: dakika }))}
      ikincilEtiket="Vazgeç"
    >
      <div className={s.carklar} data-suruklenmez>
        <Cark etiket="Saat" adet={24} deger={saat} onDegisti={setSaat} />
        <span aria-hidden="true">:</span>
        <Cark etiket="Dakika" adet={60} deger={dakika} onDegisti={setDakika} />
      </div>
    </NorvaAltSayfa>
  )
}

interface CarkOzellikleri {
  etiket: string
  /** The numbers go from 0 up to here. */
  adet: number
  deger: number
  onDegisti: (deger: number) => void
}

/** More is up, as in every field of numbers, though the larger ones stand below. */
const adimlar: Record<string, number> = { ArrowUp: 1, ArrowDown: -1, PageUp: 10, PageDown: -10 }

/** A wheel of numbers; the one in the middle counts. */
function Cark({ etiket, adet, deger, onDegisti }: CarkOzellikleri) {
  const cark = useRef<HTMLDivElement>(null)
  const sinirla = (sayi: number) => Math.max(0, Math.min(adet - 1, sayi))
  const satirBoyu = () => (cark.current?.firstElementChild as HTMLElement | null)?.offsetHeight || 1
  const cevir = (sayi: number, behavior: ScrollBehavior = hareketKapali() ? 'instant' : 'smooth') =>
    cark.current?.scrollTo({ top: sinirla(sayi) * satirBoyu(), behavior })

  // biome-ignore lint/correctness/useExhaustiveDependencies: from then on the finger turns the wheel
  useLayoutEffect(() => void cevir(deger, 'instant'), [])

  const tus = (olay: KeyboardEvent) => {
    const adim = adimlar[olay.key]
    if (adim === undefined) return
    olay.preventDefault()
    cevir(deger + adim, 'instant')
  }
  return (
    <div
      ref={cark}
      role="spinbutton"
      tabIndex={0}
      aria-label={etiket}
      aria-valuenow={deger}
      aria-valuemin={0}
      aria-valuemax={adet - 1}
      className={s.cark}
      onScroll={(olay) => onDegisti(sinirla(Math.round(olay.currentTarget.scrollTop / satirBoyu())))}
      onKeyDown={tus}
    >
      {Array.from({ length: adet }, (_, sayi) => (
        // biome-ignore lint/a11y/noStaticElementInteractions: the arrow keys do the same
        // biome-ignore lint/a11y/useKeyWithClickEvents: see above
        <div
          key={ikiHane(sayi)}
          className={s.sayi}
          data-secili={sayi === deger || undefined}
          onClick={() => cevir(sayi)}
        >
          {ikiHane(sayi)}
        </div>
      ))}
    </div>
  )
}
