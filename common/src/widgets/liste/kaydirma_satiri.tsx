import { type FocusEvent, type ReactNode, useEffect, useEffectEvent, useId, useRef, useState } from 'react'
import { aileRenkleri, pillRenkleri } from '#common/theme/renk_rolleri.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { NorvaIcon, type NorvaIkonu } from '../temel/norva_icon.tsx'
import { SatirBasligi } from '../temel/norva_satir.tsx'
import { SiganYazi } from '../temel/sigan_yazi.tsx'
import { surukle } from '../temel/surukleme.ts'
import { useKaydirmaIpucu } from './kaydirma_ipucu.ts'
import s from './kaydirma_satiri.module.css'

export interface KaydirmaEylemi {
  etiket: string
  ikon: NorvaIkonu
  onTap: () => void
}

interface Ozellikler {
  /** The row in front, as a rule a `NorvaSatir`. */
  satir: ReactNode
  /** Uncovered by sliding the row to the right. */
  solEylem?: KaydirmaEylemi | undefined
  /** Uncovered by sliding it to the left; the last one stands at the edge. */
  sagEylemler?: readonly [] | readonly [KaydirmaEylemi] | readonly [KaydirmaEylemi, KaydirmaEylemi]
  /** May show, once per device, that rows can be slid: the first row of a list. */
  ipucu?: boolean
}

const genislik = 84
const firlatma = 600

/**
 * A row that slides aside to uncover quick actions. The actions are always there as buttons: a screen reader
 * reaches them without sliding, and the row makes room when the keyboard does.
 */
export function KaydirmaSatiri({ satir, solEylem, sagEylemler = [], ipucu = false }: Ozellikler) {
  const kutu = useRef<HTMLDivElement>(null)
  const baslikId = useId()
  const [dx, setDx] = useState(0)
  const [suruyor, setSuruyor] = useState(false)
  // Most rows are never moved, and a long list scrolls better when it need not draw what nobody sees.
  const [acildi, setAcildi] = useState(false)
  const enAz = 0 - sagEylemler.length * genislik
  const enCok = solEylem ? genislik : 0
  // The hint moves it less, and leaves the row its taps.
  const acik = Math.abs(dx) >= genislik
  // Several movements may come before `dx` is drawn.
  const yer = useRef(0)

  const git = (yeni: number) => {
    yer.current = yeni
    setDx(yeni)
    setAcildi(true)
  }
  const ipucunuBirak = useKaydirmaIpucu(ipucu, sagEylemler.length > 0 ? -genislik / 2 : genislik / 2, git)

  const kayar = useEffectEvent(() => enAz < enCok)
  const tasi = useEffectEvent((fark: number) => {
    ipucunuBirak()
    setSuruyor(true)
    git(Math.max(enAz, Math.min(enCok, yer.current + fark)))
  })
  const birak = useEffectEvent((hiz: number) => {
    setSuruyor(false)
    if (yer.current > 0) git(yer.current > enCok / 2 || hiz > firlatma ? enCok : 0)
    else git(yer.current < enAz / 2 || hiz < -firlatma ? enAz : 0)
  })
  useEffect(
    () =>
      surukle(kutu.current!, {
        eksen: 'x',
        basla: () => kayar(),
        tasi: (fark) => tasi(fark),
        birak: (hiz) => birak(hiz),
      }),
    [],
  )

  const calistir = (eylem: KaydirmaEylemi) => () => {
    git(0)
    eylem.onTap()
  }
  const klavyeyle = (yer: number) => (olay: FocusEvent<HTMLElement>) => {
    if (olay.target.matches(':focus-visible')) git(yer)
  }
  const disari = ({ currentTarget, relatedTarget }: FocusEvent<HTMLElement>) => {
    if (!currentTarget.parentElement?.contains(relatedTarget)) git(0)
  }
  const panel = (
    eylemler: readonly KaydirmaEylemi[],
    renkler: object[],
    sinif: string | undefined,
    yer: number,
  ) =>
    eylemler.length > 0 && (
      <div className={siniflar(s.panel, sinif, !acildi && s.cizilmez)}>
        {eylemler.map((eylem, i) => (
          <button
            key={eylem.etiket}
            type="button"
            className={s.eylem}
            style={renkler[i]}
            aria-describedby={baslikId}
            onClick={calistir(eylem)}
            onFocus={klavyeyle(yer)}
            onBlur={disari}
          >
            {acildi && <NorvaIcon ikon={eylem.ikon} boyut={20} />}
            <SiganYazi metin={eylem.etiket} sinif={s.etiket} />
          </button>
        ))}
      </div>
    )

  return (
    <div ref={kutu} className={s.satir}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: only a touch finds the row moved away */}
      <div
        className={siniflar(s.on, suruyor && s.suruyor, dx > 0 && s.saga, dx < 0 && s.sola, acik && s.acik)}
        style={dx === 0 ? undefined : { transform: `translateX(${dx}px)` }}
        onClick={acik ? () => git(0) : undefined}
      >
        <SatirBasligi value={baslikId}>{satir}</SatirBasligi>
      </div>
      {panel(sagEylemler, [aileRenkleri('duzenle'), aileRenkleri('odeme')], s.sag, enAz)}
      {panel(solEylem ? [solEylem] : [], [pillRenkleri('basari')], s.sol, enCok)}
    </div>
  )
}
