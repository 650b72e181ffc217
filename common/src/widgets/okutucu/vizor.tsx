/*
 * Draws the square viewfinder: the camera's picture, a curtain while a read is handled, the frame
 * and, if given, the torch button. The picture comes from `kamera.gorunum`, which reports codes to
 * `okundu` and calls `hataGorunumu` when it has an error to show. Before there is a camera, the
 * square keeps its size and frame.
 */
import type { ReactNode } from 'react'
import { HataDurum } from '../temel/hata_durum.tsx'
import { MesajKutusu } from '../temel/mesaj_kutusu.tsx'
import { NorvaBekliyor } from '../temel/norva_bekliyor.tsx'
import type { GorulenKod } from './kod_bul.ts'
import type { KameraHatasi, OkutucuKamerasi } from './okutucu_kamerasi.ts'
import css from './vizor.module.css'

/**
 * The `Record` type makes the compiler ask for a text when a new `KameraHatasi` is added.
 */
const mesajlar: Record<KameraHatasi, string> = {
  okuyucuYok: 'Kod okuyucu yüklenemedi. Tekrar deneyin ya da kodu aşağıya elle girin.',
  izinYok:
    'Kamera izni verilmedi. Telefonun ayarlarından uygulamaya kamera izni verin; kodu aşağıya elle de girebilirsiniz.',
  desteklenmiyor: 'Bu cihazda kamerayla okutma desteklenmiyor. Kodu aşağıya elle girebilirsiniz.',
  acilamadi: 'Kamera açılamadı. Kodu aşağıya elle girebilirsiniz.',
}

/**
 * Only a reader that failed to load gets a retry button, as `tekrar` fetches it anew; the other
 * errors show just a message.
 */
const hataGorunumu = (hata: KameraHatasi, tekrar: () => void) => (
  <div className={css.hata}>
    {hata === 'okuyucuYok' ? (
      <div className={css.zemin}>
        <HataDurum mesaj={mesajlar[hata]} tekrar={tekrar} />
      </div>
    ) : (
      <MesajKutusu ton="uyari" mesaj={mesajlar[hata]} />
    )}
  </div>
)

interface Ozellikler {
  kamera: OkutucuKamerasi | undefined
  okundu: (kodlar: readonly GorulenKod[]) => void
  boyut: number
  mesgul: boolean
  /** On the picture, in the upper corner. */
  fener: ReactNode
}

/** The square in which a code is held, with the camera's picture. */
export function Vizor({ kamera, okundu, boyut, mesgul, fener }: Ozellikler) {
  // The picture stays mounted under the curtain while `mesgul`; taking it away would unbind the
  // video and close the camera.
  return (
    <div className={css.vizor} style={{ width: boyut, height: boyut }}>
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset is for inputs */}
      <div role="group" aria-label="Kamera görüntüsü" className={css.kamera}>
        {kamera?.gorunum(hataGorunumu, okundu)}
      </div>
      {mesgul && (
        <div className={css.perde}>
          <NorvaBekliyor />
        </div>
      )}
      <Cerceve boyut={boyut} />
      {fener && <div className={css.fener}>{fener}</div>}
    </div>
  )
}

/** Four corners and the line on which bars are best held. */
function Cerceve({ boyut }: { boyut: number }) {
  // The top left corner, from (24,8) over (8,8) to (8,24). Turning it about the centre gives the
  // other three.
  const kose = 'M24 8H8V24'
  // Keeps the line's margin in proportion: 20 for a side of 280, where the line runs from 20 to
  // 260, and 10 for a side of 140.
  const yan = (boyut * 20) / 280
  return (
    <svg className={css.cerceve} viewBox={`0 0 ${boyut} ${boyut}`} aria-hidden="true">
      {[0, 90, 180, 270].map((aci) => (
        <path key={aci} d={kose} transform={`rotate(${aci} ${boyut / 2} ${boyut / 2})`} strokeWidth={4} />
      ))}
      <path d={`M${yan} ${boyut / 2}H${boyut - yan}`} strokeWidth={2} opacity={0.7} />
    </svg>
  )
}
