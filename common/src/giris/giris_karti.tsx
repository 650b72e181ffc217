/*
 * Renders the sign-in card as plain markup with no state of its own: a brand panel, an optional
 * figure and a body that holds the children the caller passes. The `susler` flag adds or leaves
 * out the decorative parts, while the panel and the body are rendered either way.
 */
import type { ReactNode } from 'react'
import { MarkaYazisi } from '#common/widgets/marka/marka_yazisi.tsx'
import { NorvaDisGolge } from '#common/widgets/marka/norva_dis_golge.tsx'
import { NorvaTotem } from '#common/widgets/marka/norva_totem.tsx'
import s from './giris_karti.module.css'

/**
 * Used twice: as visible text, and in the panel's `aria-label`, so the panel keeps its name even
 * while `susler` is false and it has no content.
 */
const slogan = 'Misafirin yeri hazır'

interface Ozellikler {
  /** Draws the maker's lines and the brand figure; their place is kept until then. */
  susler: boolean
  children: ReactNode
}

/** The maker's panel above, the product's form below, and the brand figure across both. */
export function GirisKarti({ susler, children }: Ozellikler) {
  return (
    <div className={s.yer}>
      <NorvaDisGolge>
        <div className={s.kart}>
          <div className={s.panel} role="img" aria-label={`Orun: ${slogan}`}>
            {susler && (
              <>
                <span className={s.kelime}>orun</span>
                <span className={s.marka}>
                  <MarkaYazisi />
                </span>
                <span>{slogan}</span>
                <span>orun.example</span>
              </>
            )}
          </div>
          {susler && (
            <div className={s.totem}>
              <NorvaTotem
                boyut={150}
                govde="var(--gok)"
                haleUst="var(--marka-sayfa)"
                haleAlt="var(--marka-kart)"
              />
            </div>
          )}
          <div className={s.govde}>
            {children}
            <p className={s.altYazi}>Altyapı: Orun</p>
          </div>
        </div>
      </NorvaDisGolge>
    </div>
  )
}
