/*
 * Draws a warning box for each scanned code in a list that the caller owns. Closing a box only
 * reports its code through `onGoruldu`; the box goes once the caller passes a list without it.
 */
import { useId } from 'react'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { DuzIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import type { AlinmayanKod } from './alinmayan_kod.ts'
import s from './alinmayan_kodlar.module.css'

interface Ozellikler {
  kodlar: readonly AlinmayanKod[]
  onGoruldu: (kod: AlinmayanKod) => void
}

/** What was read but not taken, the newest first, each until the user puts it away. */
export function AlinmayanKodlar({ kodlar, onGoruldu }: Ozellikler) {
  // Prefix for the element ids. Every close button has the same label, so `aciklayan` points each
  // one to the text of its own box.
  const id = useId()
  if (kodlar.length === 0) return null
  return (
    <section aria-label="Eklenemeyen kodlar" className={s.liste}>
      {kodlar.map((kod) => (
        <MesajKutusu
          key={kod.id}
          ton="uyari"
          baslik={baslik(kod)}
          mesaj={kod.neden}
          yaziId={`${id}-${kod.id}`}
          sonEk={
            <DuzIkonDugmesi
              ikon={AppIcons.close}
              etiket="Uyarıyı kapat"
              aciklayan={`${id}-${kod.id}`}
              onPressed={() => onGoruldu(kod)}
            />
          }
        />
      ))}
    </section>
  )
}

/**
 * The count is tested first: with `adet` 3 the title stays, even where the reason already names
 * the code. A single code gets no title then, as its name would be read twice.
 */
function baslik({ ad, adet, neden }: AlinmayanKod): string | undefined {
  if (adet > 1) return `${ad} · ${adet} adet`
  return neden.includes(ad) ? undefined : ad
}
