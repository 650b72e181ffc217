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
  bosMesaj = 'Kayıt yok.',
  bosIkon,
  sayacBirimi,
  bilgiSonu,
  ...veri
}: Ozellikler<T>) {
  return (
    <Kaydirici onYenile={onYenile}>
      {ustKisim}
      <SayfaliDurumlu {...veri}>
        {(liste) => (
          <>
            <ListeBilgiSatiri metin={`${liste.toplamKayit} ${sayacBirimi}`} son={bilgiSonu} />
            <SayfaliSatirlar
              liste={liste}
              satirOlustur={satirOlustur}
              bos={<BosDurum mesaj={bosMesaj} ikon={bosIkon} />}
            />
          </>
        )}
      </SayfaliDurumlu>
    </Kaydirici>
  )
}
