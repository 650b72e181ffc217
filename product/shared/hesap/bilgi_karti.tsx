/*
 * Draws captioned values with their icons as rows in a card, under an optional heading, after
 * dropping the entries that have no value.
 */
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { BilgiSatiri, BilgiSatirlari } from '#common/widgets/temel/bilgi_satiri.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import type { NorvaIkonu } from '#common/widgets/temel/norva_icon.tsx'

/**
 * The caption doubles as the React key of its row, so it must be unique within one card.
 */
type Bilgi = readonly [etiket: string, deger: string | undefined, ikon: NorvaIkonu]

interface Ozellikler {
  baslik?: string
  bilgiler: readonly Bilgi[]
}

/** What is known of an account; what is not known takes no room. */
export function BilgiKarti({ baslik, bilgiler }: Ozellikler) {
  // An empty string counts as unknown, just like undefined: of 'Ankara', '' and undefined only the
  // first stays.
  const bilinenler = bilgiler.filter(([, deger]) => deger)
  // Leaves out the heading too, which would otherwise stand above an empty card.
  if (bilinenler.length === 0) return null
  return (
    <section>
      {baslik && <BolumBasligi baslik={baslik} />}
      <NorvaCard>
        <BilgiSatirlari>
          {bilinenler.map(([etiket, deger = '', ikon]) => (
            <BilgiSatiri key={etiket} etiket={etiket} deger={deger} ikon={ikon} />
          ))}
        </BilgiSatirlari>
      </NorvaCard>
    </section>
  )
}
