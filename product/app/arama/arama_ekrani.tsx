/*
 * Keeps the searched text and the chosen group, and shows a hint until the text has two
 * characters. From then on `AramaSonuclari` does the search.
 */
import { useState } from 'react'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { AramaSatiri } from '#common/widgets/liste/arama_satiri.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import s from './arama.module.css'
import { AramaSonuclari } from './arama_sonuclari.tsx'

/** One field for guests, stays and stock cards. `bekleme`: how long a pause in typing starts the search. */
export function AramaEkrani({ bekleme }: { bekleme: number }) {
  const router = useRouter()
  const [aranan, setAranan] = useState('')
  // Kept here and not in the results: their `key` is the text, so each new text mounts them afresh
  // and would lose the choice.
  const [grup, setGrup] = useState<string>()
  return (
    <>
      <header className={s.cubuk}>
        <AramaSatiri ipucu="Konaklama, müşteri, stok ara" gecikme={bekleme} odakli onDegisti={setAranan} />
        <NorvaButton etiket="Vazgeç" duz onPressed={() => router.popOrGo('/ana-sayfa')} />
      </header>
      {aranan.length < 2 ? (
        <p className={s.ipucu}>En az 2 harf yazın. Müşteri, oda, stok adı ve kodu aranır.</p>
      ) : (
        <AramaSonuclari key={aranan} aranan={aranan} secili={grup} onSecildi={setGrup} />
      )}
    </>
  )
}
