/*
 * Draws movements of an account as rows. HareketSatiri and KisaHareketSatiri work out the title
 * and the text below it, then leave the row itself to EkstreSatiri, which adds the amount and the
 * mark of a cancelled movement. The first gives the other account and the description lines of
 * their own; the second joins everything into one string and leaves the other account out.
 */
import type { ReactNode } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { hareketTutari } from '#common/widgets/temel/bakiye.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { Parcalar } from '#common/widgets/temel/parcalar.tsx'
import type { HesapHareketi } from './hesap_modelleri.ts'

interface Ozellikler {
  /**
   * Just the fields that the amount and the cancelled mark need, so a record that is no full
   * HesapHareketi can be shown as well.
   */
  hareket: Pick<HesapHareketi, 'tutar' | 'borcMu' | 'iptal'>
  baslik: string
  altBaslik: ReactNode
  onTap?: (() => void) | undefined
}

/** A line of an account's ledger, whatever document it stands for. */
export function EkstreSatiri({ hareket, baslik, altBaslik, onTap }: Ozellikler) {
  return (
    <NorvaSatir
      baslik={baslik}
      altBaslik={altBaslik}
      yanEk={hareket.iptal && <NorvaPill etiket="İptal" ton="hata" />}
      {...hareketTutari(hareket)}
      onTap={onTap}
    />
  )
}

/** A movement with all that is known of it. */
export function HareketSatiri({ hareket }: { hareket: HesapHareketi }) {
  const { belgeTuru, tarih, belgeNo, odeme, karsiHesap, aciklama } = hareket
  return (
    <EkstreSatiri
      hareket={hareket}
      baslik={belgeTuru ?? 'Hareket'}
      altBaslik={
        <>
          <span>
            <Parcalar metin={birlestir(Bicim.tarih(tarih), belgeNo, odeme)} />
          </span>
          {karsiHesap && <span>{karsiHesap}</span>}
          {aciklama && <span>{aciklama}</span>}
        </>
      }
    />
  )
}

/** A movement on a single line below its title. */
export function KisaHareketSatiri({ hareket }: { hareket: HesapHareketi }) {
  const { belgeTuru, tarih, belgeNo, odeme, aciklama } = hareket
  // Without a belgeTuru, odeme moves up into the title, and `belgeTuru && odeme` then keeps it
  // from appearing again below. With only odeme 'Nakit' known, the title is 'Nakit' and the line
  // below holds the date alone.
  return (
    <EkstreSatiri
      hareket={hareket}
      baslik={belgeTuru ?? odeme ?? 'Hareket'}
      altBaslik={birlestir(Bicim.tarih(tarih), belgeNo, belgeTuru && odeme, aciklama)}
    />
  )
}
