import type { ReactNode } from 'react'
import { BosDurum } from '../temel/bos_durum.tsx'
import type { NorvaIkonu } from '../temel/norva_icon.tsx'
import { Kaydirici } from './kaydirici.tsx'
import { ListeBilgiSatiri } from './liste_bilgi_satiri.tsx'
import { SayfaliDurumlu, type SayfaliVeri } from './sayfali_durumlu.tsx'
import { SayfaliSatirlar } from './sayfali_satirlar.tsx'

interface Ozellikler<T> extends SayfaliVeri<T> {
  /** Above everything else: search row, filters, summary cards. Stays whatever the list does. */
  ustKisim?: ReactNode
  satirOlustur: (satir: T, sira: number) => ReactNode
  onYenile: () => Promise<unknown>
  /** Called near the end of the rows, whether there are more or not. */
  onDaha: () => void
  bosMesaj?: string
  bosIkon: NorvaIkonu
  /** The word after the count, such as "kayıt". */
  sayacBirimi: string
  /** At the end of the count line, such as a total. */
  bilgiSonu?: ReactNode
}

/** The scrolling body of a paged list with all its states. `useSayfaliListe` gives most of what it needs. */
export function SayfaliListeGovdesi<T>({
  ustKisim,
  satirOlustur,
  onYenile,
  onDaha,
  bosMesaj = 'Kayıt yok.',
  bosIkon,
  sayacBirimi,
  bilgiSonu,
  ...veri
}: Ozellikler<T>) {
  return (
    <Kaydirici onYenile={onYenile} sonaYaklasinca={onDaha}>
      {ustKisim}
      <SayfaliDurumlu {...veri}>
        {({ satirlar, toplamKayit }) => (
          <>
            <ListeBilgiSatiri metin={`${toplamKayit} ${sayacBirimi}`} son={bilgiSonu} />
            {satirlar.length > 0 ? (
              <SayfaliSatirlar satirlar={satirlar} satirOlustur={satirOlustur} />
            ) : (
              <BosDurum mesaj={bosMesaj} ikon={bosIkon} />
            )}
          </>
        )}
      </SayfaliDurumlu>
    </Kaydirici>
  )
}
