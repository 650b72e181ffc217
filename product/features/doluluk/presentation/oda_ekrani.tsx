/*
 * Draws one room: a header with its floor, state and rental type, then a legend and a row for each
 * bed. The board is watched once, and the header reads its `shown` value while `Durumlu` hands the
 * same board to the body. The state of a bed is not part of the reply; it is worked out here from
 * the bed and the current day, then passed to the row.
 */
import { bugunProvider } from '#common/core/veri/simdiki_an.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { ListeBilgiSatiri } from '#common/widgets/liste/liste_bilgi_satiri.tsx'
import { SayfaBasligi } from '#common/widgets/sayfa/sayfa_basligi.tsx'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { odaPanoProvider } from '../application/doluluk_provider.ts'
import {
  type OdaPano,
  odaHali,
  type YatakHali,
  yatakHali,
  yatakHaliEtiketleri,
} from '../model/doluluk_modelleri.ts'
import s from './doluluk.module.css'
import { HalNoktasi, HalPill } from './hal_tonlari.tsx'
import { YatakSatiri } from './yatak_satiri.tsx'

/** One room: who sleeps in which bed, and a way to check a guest into a free one. */
export function OdaEkrani({ odaId }: { odaId: string }) {
  const container = useContainer()
  const router = useRouter()
  const panoProvider = odaPanoProvider(odaId)
  const durum = useWatch(panoProvider)
  // May be undefined until a board is there, so the header has to do without it: the title falls
  // back to "Oda" and the pills are left out.
  const pano = durum.shown
  // Back goes to the room's floor when the board names one, and otherwise to the board of the
  // house. `katId` is optional in the model, so a loaded board may lead to the house too.
  return (
    <Kaydirici barsiz onYenile={() => container.refresh(panoProvider)}>
      <SayfaBasligi
        baslik={pano ? `Oda ${pano.odaNo}` : 'Oda'}
        onGeri={() => router.go(pano?.katId ? Rotalar.dolulukKat(pano.katId) : '/doluluk')}
        ekler={
          pano && (
            <>
              {pano.katAdi && <NorvaPill etiket={pano.katAdi} ton="bilgi" />}
              <HalPill hal={odaHali(pano)} />
              {pano.kiralamaTipi && <NorvaPill etiket={pano.kiralamaTipi} ton="notr" />}
            </>
          )
        }
      />
      <Durumlu deger={durum} tekrar={panoProvider} eskisiKalsin>
        {(pano) =>
          pano.yataklar.length === 0 ? (
            <BosDurum mesaj="Bu odada yatak tanımlı değil." ikon={VyIkonlari.bed} />
          ) : (
            <Yataklar pano={pano} />
          )
        }
      </Durumlu>
    </Kaydirici>
  )
}

/**
 * The legend is built from `yatakHaliEtiketleri`, so a state added there shows up here in the same
 * order. `Object.entries` types its keys as plain strings, hence the cast back to `YatakHali`.
 */
function Yataklar({ pano }: { pano: OdaPano }) {
  // Watched once for the whole list, so every bed is judged against the same moment, as
  // `yatakHali` requires. On 10 May a taken bed to be paid on 14 May is near its payment; one due
  // on 20 May is simply taken.
  const bugun = useWatch(bugunProvider)
  return (
    <>
      {/* No pills: above them, those of the room say what it is. */}
      <ul className={s.lejant}>
        {Object.entries(yatakHaliEtiketleri).map(([hal, etiket]) => (
          <li key={hal}>
            <HalNoktasi hal={hal as YatakHali} />
            {etiket}
          </li>
        ))}
      </ul>
      <ListeBilgiSatiri
        metin={`${pano.yataklar.length} yatak`}
        son={<span>{`${pano.doluSayisi} / ${pano.toplamKapasite} dolu`}</span>}
      />
      <NorvaSatirGrubu>
        {pano.yataklar.map((yatak, i) => (
          <YatakSatiri
            // biome-ignore lint/suspicious/noArrayIndexKey: a bed is its place, and may lack an id
            key={i}
            yatak={yatak}
            hal={yatakHali(yatak, bugun)}
            odaId={pano.odaId}
          />
        ))}
      </NorvaSatirGrubu>
    </>
  )
}
