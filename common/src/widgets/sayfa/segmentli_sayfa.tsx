import { type ReactNode, useState } from 'react'
import { PartScope } from '#common/platform/durum/react.ts'
import { useChoice } from '#common/platform/gezinme/react.ts'
import type { Match } from '#common/platform/gezinme/routes.ts'
import { ListeBasligi } from '../liste/liste_basligi.tsx'
import { NorvaSegment } from '../temel/norva_segment.tsx'
import s from './segmentli_sayfa.module.css'

interface Ozellikler<T extends string> {
  baslik: string
  segmentler: readonly (readonly [deger: T, etiket: string])[]
  /** Shown at first, when it is among the segments. */
  ilkSegment: T
  /** The location that led here; after another one `ilkSegment` shows again. */
  konum?: Match
  /** The page of a segment; built when it is first shown and kept from then on. */
  sayfa: (segment: T) => ReactNode
  yeniEylemi?: (segment: T) => (() => void) | undefined
  ekDugme?: ReactNode
  onAra?: (() => void) | undefined
}

/** A tab page whose parts are switched under one heading. */
export function SegmentliSayfa<T extends string>({ segmentler, sayfa, ...o }: Ozellikler<T>) {
  const [secili, setSecili] = useChoice(o.ilkSegment, o.konum)
  const [acilanlar, setAcilanlar] = useState<readonly T[]>([])
  const gosterilen = (segmentler.find(([deger]) => deger === secili) ?? segmentler[0])?.[0]
  if (gosterilen === undefined) return null
  if (!acilanlar.includes(gosterilen)) setAcilanlar([...acilanlar, gosterilen])

  return (
    <div className={s.sayfa}>
      <div className={s.bas}>
        <ListeBasligi
          baslik={o.baslik}
          onAra={o.onAra}
          ekDugme={o.ekDugme}
          onYeni={o.yeniEylemi?.(gosterilen)}
        />
        {segmentler.length > 1 && (
          <NorvaSegment secenekler={segmentler} secili={gosterilen} onChanged={setSecili} />
        )}
      </div>
      <div className={s.govdeler}>
        {segmentler.map(
          ([deger]) =>
            acilanlar.includes(deger) && (
              <div
                key={deger}
                className={s.govde}
                inert={deger !== gosterilen}
                data-gizli={deger !== gosterilen || undefined}
              >
                <PartScope shown={deger === gosterilen}>{sayfa(deger)}</PartScope>
              </div>
            ),
        )}
      </div>
    </div>
  )
}
