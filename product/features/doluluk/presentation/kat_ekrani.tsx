/*
 * Draws one floor: a header with its state, a search and a switch for free rooms, then summary
 * cards and a card for each room. The floor id, the search text and the switch together pick the
 * provider, so the filtering is done by the request and not on the screen. The watched state is
 * used twice, in the header through `shown` and in the body through `Durumlu`.
 */
import { useState } from 'react'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { AnahtarSatiri } from '#common/widgets/alan/onay_kutusu.tsx'
import { AramaSatiri } from '#common/widgets/liste/arama_satiri.tsx'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { SayfaBasligi } from '#common/widgets/sayfa/sayfa_basligi.tsx'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaOzetKarti } from '#common/widgets/temel/norva_ozet_karti.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { katPanoProvider } from '../application/doluluk_provider.ts'
import {
  bosOdaSayisi,
  bosYatakSayisi,
  dolulukYuzdesi,
  type KatPano,
  katHali,
} from '../model/doluluk_modelleri.ts'
import s from './doluluk.module.css'
import { HalPill } from './hal_tonlari.tsx'
import { OdaKarti } from './oda_karti.tsx'

/** One floor: how full it is, and each of its rooms with the beds in it. */
export function KatEkrani({ katId }: { katId: string }) {
  const container = useContainer()
  const router = useRouter()
  const [arama, setArama] = useState('')
  const [sadeceBoslar, setSadeceBoslar] = useState(false)
  const panoProvider = katPanoProvider({ katId, arama, sadeceBoslar })
  const durum = useWatch(panoProvider)
  // Serves the header, which is drawn outside `Durumlu`. As long as there is no board, the title
  // is plain "Odalar" and the pill is left out.
  const pano = durum.shown
  // The search and the switch also stay outside `Durumlu`, so they remain in reach when no room
  // matches and the empty message takes the place of both the cards and the rooms.
  return (
    <Kaydirici barsiz onYenile={() => container.refresh(panoProvider)}>
      <SayfaBasligi
        baslik={pano ? `${pano.katAdi} — Odalar` : 'Odalar'}
        onGeri={() => router.go('/doluluk')}
        ekler={pano && <HalPill hal={katHali(pano)} />}
      />
      <div className={s.suzgecler}>
        <AramaSatiri ipucu="Oda ara" baslangic={arama} onDegisti={setArama} />
        <NorvaSatirGrubu>
          <AnahtarSatiri etiket="Sadece boş" secili={sadeceBoslar} onDegisti={setSadeceBoslar} />
        </NorvaSatirGrubu>
      </div>
      <Durumlu deger={durum} tekrar={panoProvider} eskisiKalsin>
        {(pano) =>
          pano.odalar.length === 0 ? (
            <BosDurum mesaj="Eşleşen oda bulunamadı." ikon={VyIkonlari.room} />
          ) : (
            <>
              <KatOzetKartlari pano={pano} />
              <div className={s.odalar}>
                {pano.odalar.map((oda) => (
                  <OdaKarti key={oda.odaId} oda={oda} />
                ))}
              </div>
            </>
          )
        }
      </Durumlu>
    </Kaydirici>
  )
}

/**
 * Beds come from the board's own counts, rooms from the list as received. With 7 of 10 beds taken
 * the first card reads "%70" and "7 dolu · 3 boş"; the room card counts the entries of `odalar`,
 * and among them the active ones with no bed taken.
 */
function KatOzetKartlari({ pano }: { pano: KatPano }) {
  // Shared by the first and the last card. The free count does not drop below 0, so 5 taken of 4
  // reads "5 dolu · 0 boş".
  const yataklar = `${pano.doluSayisi} dolu · ${bosYatakSayisi(pano)} boş`
  return (
    <div className={s.ozet}>
      <NorvaOzetKarti
        ikon={VyIkonlari.occupancy}
        etiket="Doluluk"
        deger={`%${dolulukYuzdesi(pano)}`}
        aciklama={yataklar}
      />
      <NorvaOzetKarti
        etiket="Oda"
        deger={String(pano.odalar.length)}
        aciklama={`${bosOdaSayisi(pano)} oda tamamen boş`}
      />
      <NorvaOzetKarti etiket="Yatak" deger={String(pano.toplamKapasite)} aciklama={yataklar} />
    </div>
  )
}
