import { type ReactNode, type Ref, useEffect, useRef, useState } from 'react'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { ElleGirisCubugu } from './elle_giris_cubugu.tsx'
import { FenerDugmesi } from './fener_dugmesi.tsx'
import type { GorulenKod } from './kod_bul.ts'
import css from './norva_okutucu.module.css'
import { okutmaGeriBildirimiVer } from './okutma_geri_bildirimi.ts'
import type { OkutucuKamerasi } from './okutucu_kamerasi.ts'
import { okutucuKamerasiProvider } from './platform_okutucu_kamerasi.tsx'
import { TekrarSuzgeci } from './tekrar_suzgeci.ts'
import { ustteOlunca } from './ustte.ts'
import { Vizor } from './vizor.tsx'

/** `tek` handles one read at a time, with the camera paused meanwhile; `surekli` passes every read on at once. */
export type OkutmaModu = 'tek' | 'surekli'

interface Ozellikler {
  /** Gets every accepted text, read or typed, without blanks around it. */
  okununca: (metin: string) => void | Promise<void>
  mod: OkutmaModu
  /** Whether a code stands for the same thing as one of those read beside it: then it is no read of its own. */
  ayniMi?: (metin: string, yanindakiler: readonly string[]) => Promise<boolean>
  /** Codes that are not meant, though they are in sight. */
  yoksay?: (metin: string) => boolean
  /** Above the viewfinder. */
  ustler?: ReactNode
  /** Between the viewfinder and the entry bar, 20 px apart. */
  vizorAltlari?: ReactNode
  /** Below the entry bar. */
  altlar?: ReactNode
  /** Hint of the field for typed codes. */
  ipucu: string
  dugmeMetni: string
  /** The entry bar, for whoever has to send what still stands in it. */
  elle?: Ref<HTMLFormElement>
  vizorBoyutu?: number
  /** Builds what stays in place above the scrolling rest; it gets the torch button, which otherwise lies on the picture. */
  ustCubuk?: (fener: ReactNode) => ReactNode
}

/**
 * The most that counts as time between two pictures, in ms. While the camera rests, be it for a read or because the
 * phone is locked, what stays before it becomes no new code.
 */
const enUzunAra = 300

/** Reads barcodes and QR codes with the camera, or takes them typed. What a text means is up to the caller. */
export function NorvaOkutucu({
  okununca,
  ayniMi,
  yoksay,
  mod,
  vizorBoyutu = 280,
  ustCubuk,
  ...o
}: Ozellikler) {
  const container = useContainer()
  const kameraYap = useWatch(okutucuKamerasiProvider)
  const [kamera, setKamera] = useState<OkutucuKamerasi>()
  const [suzgec] = useState(() => new TekrarSuzgeci())
  const alan = useRef<HTMLDivElement>(null)
  /** The code that is being handled, and those typed meanwhile. */
  const sira = useRef<string[]>([])
  /** How long codes have been looked for, in ms, and when that was last done. */
  const bakis = useRef({ sure: 0, an: 0 })
  // A new object for every read, so that the camera goes on after each one.
  const [okuma, setOkuma] = useState({ suruyor: false })

  useEffect(() => {
    const yeni = kameraYap()
    setKamera(yeni)
    return () => void yeni.kapat()
  }, [kameraYap])

  useEffect(() => {
    if (kamera && !okuma.suruyor && alan.current) return ustteOlunca(alan.current, () => void kamera.surdur())
  }, [kamera, okuma])

  const isle = async (metin: string) => {
    if (mod === 'surekli') return okununca(metin)
    if (sira.current.push(metin) > 1) return
    setOkuma({ suruyor: true })
    try {
      await kamera?.duraklat()
      for (const siradaki of sira.current) if (alan.current) await okununca(siradaki)
    } finally {
      sira.current = []
      setOkuma({ suruyor: false })
    }
  }

  const kameradan = async (kodlar: readonly GorulenKod[]) => {
    // What the camera still saw while it was told to rest.
    if (sira.current.length > 0) return
    const aranan = yoksay ? kodlar.filter(({ metin }) => !yoksay(metin)) : kodlar
    if (kodlar.length > 0 && aranan.length === 0) return
    const { sure, an } = bakis.current
    const simdi = performance.now()
    bakis.current = { sure: sure + Math.min(simdi - an, enUzunAra), an: simdi }
    const yeni = suzgec.yeni(aranan, bakis.current.sure)
    if (!yeni) return
    if (yeni.yaninda.length > 0 && (await ayniMi?.(yeni.metin, yeni.yaninda))) return
    if (!alan.current) return
    void okutmaGeriBildirimiVer(container)
    void isle(yeni.metin)
  }

  const fener = kamera && <FenerDugmesi kamera={kamera} />
  return (
    <div ref={alan} className={css.okutucu}>
      {ustCubuk?.(fener)}
      <div className={css.liste}>
        {o.ustler}
        <div className={css.orta}>
          <Vizor
            kamera={kamera}
            okundu={kameradan}
            boyut={vizorBoyutu}
            mesgul={okuma.suruyor}
            fener={!ustCubuk && fener}
          />
          {o.vizorAltlari}
          <ElleGirisCubugu
            ref={o.elle}
            ipucu={o.ipucu}
            dugmeMetni={o.dugmeMetni}
            mesgul={okuma.suruyor}
            gonder={(metin) => void isle(metin)}
          />
        </div>
        {o.altlar}
      </div>
    </div>
  )
}
