/*
 * Lays out the customer card as a top bar and two tabs, summary and stays. The caller supplies the
 * contents as nodes; only the line about the active stay is a function, because its tap must
 * change the selected tab, which is held here.
 */
import type { ReactNode } from 'react'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { useChoice, useRouter } from '#common/platform/gezinme/react.ts'
import type { Match } from '#common/platform/gezinme/routes.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { SekmeGovdesi, SekmeliKaydirma } from '#common/widgets/sayfa/sekmeli_kaydirma.tsx'
import type { NorvaMenuOgesi } from '#common/widgets/yuzey/norva_menu.tsx'
import type { MusteriKarti } from '#product/features/musteri/model/musteri_modelleri.ts'
import { HenuzYok } from './henuz_yok.tsx'

/**
 * The order matters: 0 and 1 stand for these tabs in the first choice, in the jump to the stays
 * and in the order of govdeler. A new tab has to fit all of them.
 */
const sekmeler = ['Özet', 'Konaklama']

interface Ozellikler {
  /** Absent until it has arrived. */
  musteri: MusteriKarti | undefined
  menu: readonly NorvaMenuOgesi[]
  /** The stays tab. */
  konaklama: ReactNode
  /** The summary's line about the active stay; a tap leads to the stays tab. */
  aktifKonaklama: (dokununca: () => void) => ReactNode
  hatirlaticilar: ReactNode
  ilkSekme: 'ozet' | 'konaklama'
  konum: Match
}

/** The customer card as far as it is there: stays and reminders. */
export function MusteriKartiEkrani({ musteri, menu, ilkSekme, konum, ...bolumler }: Ozellikler) {
  const router = useRouter()
  const container = useContainer()
  // Signals through the shared notifier, since this screen does not know which data the supplied
  // nodes show. The promise does not wait for new data to arrive.
  const yenile = async () => container.read(veriSurumuProvider.notifier).artir()
  // 'konaklama' gives index 1, 'ozet' gives 0.
  const [secili, setSecili] = useChoice(ilkSekme === 'konaklama' ? 1 : 0, konum)
  // The || covers both a customer who has not arrived and an empty name.
  return (
    <>
      <NorvaUstCubuk
        baslik={musteri?.adSoyad || 'Müşteri'}
        altBaslik={musteri?.hesapKodu}
        onGeri={() => router.popOrGo('/musteriler')}
        menu={menu}
      />
      <SekmeliKaydirma
        ustKisim={null}
        sekmeler={sekmeler}
        govdeler={[
          <SekmeGovdesi key="ozet" yenile={yenile}>
            {bolumler.aktifKonaklama(() => setSecili(1))}
            {bolumler.hatirlaticilar}
            <HenuzYok />
          </SekmeGovdesi>,
          bolumler.konaklama,
        ]}
        secili={secili}
        onSecildi={setSecili}
      />
    </>
  )
}
