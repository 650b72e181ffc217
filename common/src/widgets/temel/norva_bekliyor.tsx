import { type RefObject, useEffect, useRef, useState } from 'react'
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

/** Whoever cannot see is told of a wait that lasts this long, in ms. */
const uzun = 1000
let soyleyen: Element | null = null

/** Whether this one says that something is loading: of several at a time one does. */
function useSoyler(yer: RefObject<Element | null>): boolean {
  const [soyler, setSoyler] = useState(false)
  useEffect(() => {
    const sayac = setTimeout(() => {
      if (soyleyen?.isConnected && !soyleyen.closest('[inert]')) return
      soyleyen = yer.current
      setSoyler(true)
    }, uzun)
    return () => clearTimeout(sayac)
  }, [yer])
  return soyler
}

/** Three small diamonds that jump in turn. */
export function NorvaBekliyor({ mesaj = yukleniyor, kompakt, ortala, renk }: Ozellikler) {
  const ses = useRef<HTMLSpanElement>(null)
  const soyler = useSoyler(ses)
  const sekil = (
    <span className={siniflar(s.bekliyor, kompakt && s.kompakt)} style={{ color: renk }}>
      <span className={s.baklavalar} aria-hidden="true">
        <span className={s.baklava} />
        <span className={s.baklava} />
        <span className={s.baklava} />
      </span>
      {mesaj && (
        <span className={s.mesaj} aria-hidden={soyler}>
          {mesaj}
        </span>
      )}
      <span ref={ses} role="status" className="yalniz-okuyucu">
        {soyler && (mesaj || yukleniyor)}
      </span>
    </span>
  )
  return ortala ? <div className={kompakt ? s.ortaKompakt : s.orta}>{sekil}</div> : sekil
}

export function Yukleniyor() {
  return <NorvaBekliyor ortala />
}
