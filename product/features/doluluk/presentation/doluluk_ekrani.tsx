/*
 * Draws the occupancy board of the whole house. The search text is held as screen state and also
 * picks the provider, so a new text moves the screen to another board. The loaded board feeds two
 * parts: the hits, where it names a search, and the floors, with a line of totals and one row for
 * each that leads to its own board.
 */
import { useState } from 'react'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { ListeAramaSatiri } from '#common/widgets/liste/arama_satiri.tsx'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { ListeBilgiSatiri } from '#common/widgets/liste/liste_bilgi_satiri.tsx'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { katlarPanoProvider } from '../application/doluluk_provider.ts'
import { dolulukYuzdesi, type KatlarPano, type KatOzeti, katHali } from '../model/doluluk_modelleri.ts'
import { HalPill } from './hal_tonlari.tsx'
import { PanoAramaSonuclari } from './pano_arama_sonuclari.tsx'

/** How full the whole house is, floor by floor, with a search for guests and rooms. */
export function DolulukEkrani() {
  const container = useContainer()
  const [arama, setArama] = useState('')
  // Refreshing, watching and retrying share this one provider, so all three act on the board of
  // the current search.
  const panoProvider = katlarPanoProvider(arama)
  // The hits depend on `pano.arama` of the loaded board, not on the text in the field, so they
  // appear only with a board that was searched. The floors follow below them either way.
  return (
    <Kaydirici onYenile={() => container.refresh(panoProvider)}>
      <ListeAramaSatiri ipucu="Müşteri veya oda ara" baslangic={arama} onDegisti={setArama} />
      <Durumlu deger={useWatch(panoProvider)} tekrar={panoProvider} eskisiKalsin>
        {(pano) => (
          <>
            {pano.arama && <PanoAramaSonuclari pano={pano} />}
            {pano.katlar.length === 0 ? (
              <BosDurum mesaj="Henüz kat tanımlı değil." ikon={VyIkonlari.building} />
            ) : (
              <Katlar pano={pano} />
            )}
          </>
        )}
      </Durumlu>
    </Kaydirici>
  )
}

function Katlar({ pano }: { pano: KatlarPano }) {
  const { katlar, doluSayisi, toplamKapasite } = pano
  // The board carries bed totals but no room total, so rooms are summed here: floors with 12 and 8
  // rooms read "2 kat · 20 oda".
  const odaSayisi = katlar.reduce((toplam, kat) => toplam + kat.odaSayisi, 0)
  return (
    <>
      <ListeBilgiSatiri
        metin={`${katlar.length} kat · ${odaSayisi} oda`}
        son={<span>{`%${dolulukYuzdesi(pano)} dolu · ${doluSayisi} / ${toplamKapasite} yatak`}</span>}
      />
      <NorvaSatirGrubu>
        {katlar.map((kat) => (
          <KatSatirGorunumu key={kat.katId} kat={kat} />
        ))}
      </NorvaSatirGrubu>
    </>
  )
}

/**
 * The percentage is held between 0 and 100 while the counts stay as they came: 5 taken of 4 shows
 * "5 / 4" over "%100".
 */
function KatSatirGorunumu({ kat }: { kat: KatOzeti }) {
  const router = useRouter()
  return (
    <NorvaSatir
      baslik={kat.katAdi}
      altBaslik={`${kat.odaSayisi} oda`}
      yanEk={<HalPill hal={katHali(kat)} />}
      sagMetin={`${kat.doluSayisi} / ${kat.toplamKapasite}`}
      sagAltMetin={`%${Math.max(0, Math.min(100, dolulukYuzdesi(kat)))}`}
      onTap={() => router.go(Rotalar.dolulukKat(kat.katId))}
    />
  )
}
