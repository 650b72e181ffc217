import type { ReactNode } from 'react'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { useChoice, useRouter } from '#common/platform/gezinme/react.ts'
import type { Match } from '#common/platform/gezinme/routes.ts'
import { NorvaUstCubuk } from '#common/widgets/norva_ust_cubuk.tsx'
import { SekmeGovdesi, SekmeliKaydirma } from '#common/widgets/sekmeli_kaydirma.tsx'
import { HenuzYok } from './henuz_yok.tsx'

const sekmeler = ['Özet', 'Konaklama']

interface Ozellikler {
  /** The stays tab. */
  konaklama: ReactNode
  /** The summary's line about the active stay; a tap leads to the stays tab. */
  aktifKonaklama: (dokununca: () => void) => ReactNode
  ilkSekme: 'ozet' | 'konaklama'
  konum: Match
}

/** The customer card as far as it is there: its stays. */
export function MusteriKartiEkrani({ konaklama, aktifKonaklama, ilkSekme, konum }: Ozellikler) {
  const router = useRouter()
  const container = useContainer()
  const yenile = async () => container.read(veriSurumuProvider.notifier).artir()
  const [secili, setSecili] = useChoice(ilkSekme === 'konaklama' ? 1 : 0, konum)
  return (
    <>
      <NorvaUstCubuk baslik="Müşteri" onGeri={() => router.popOrGo('/musteriler')} />
      <SekmeliKaydirma
        ustKisim={null}
        sekmeler={sekmeler}
        govdeler={[
          <SekmeGovdesi key="ozet" yenile={yenile}>
            {aktifKonaklama(() => setSecili(1))}
            <HenuzYok />
          </SekmeGovdesi>,
          konaklama,
        ]}
        secili={secili}
        onSecildi={setSecili}
      />
    </>
  )
}
