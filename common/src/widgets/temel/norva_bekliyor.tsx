import { siniflar } from '#common/theme/siniflar.ts'
import s from './norva_bekliyor.module.css'

interface Ozellikler {
  /** May be empty; a screen reader then still says that something is loading. */
  mesaj?: string
  /** Small form, for buttons and rows. */
  kompakt?: boolean
  /** Takes a large area and stands in its middle. */
  ortala?: boolean
  /** Colour of the first two diamonds. */
  renk?: string
}

const yukleniyor = 'Yükleniyor…'

/** Three small diamonds that jump in turn. */
export function NorvaBekliyor({ mesaj = yukleniyor, kompakt, ortala, renk }: Ozellikler) {
  const sekil = (
    <span className={siniflar(s.bekliyor, kompakt && s.kompakt)} style={{ color: renk }}>
      <span className={s.baklavalar} aria-hidden="true">
        <span className={s.baklava} />
        <span className={s.baklava} />
        <span className={s.baklava} />
      </span>
      {mesaj && (
        <span className={s.mesaj} aria-hidden="true">
          {mesaj}
        </span>
      )}
      <span role="status" className="yalniz-okuyucu">
        {mesaj || yukleniyor}
      </span>
    </span>
  )
  return ortala ? <div className={kompakt ? s.ortaKompakt : s.orta}>{sekil}</div> : sekil
}

/** A page or a list that is being loaded. */
export function Yukleniyor() {
  return <NorvaBekliyor ortala />
}
