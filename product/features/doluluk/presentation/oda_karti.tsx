import { type CSSProperties, memo, useRef } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { bugunProvider } from '#common/core/veri/simdiki_an.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { sameValue } from '#common/platform/durum/value_key.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { pillRenkleri } from '#common/theme/renk_rolleri.ts'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { odaPanoProvider } from '../application/doluluk_provider.ts'
import {
  type DolulukHali,
  type OdaOzeti,
  odaHali,
  type Yatak,
  yatakHali,
  yatakHaliEtiketleri,
} from '../model/doluluk_modelleri.ts'
import { HalNoktasi, HalPill, halTonlari } from './hal_tonlari.tsx'
import s from './oda_karti.module.css'
import { useYakindaykenIzle, useYakinlik } from './yakinlik.ts'

/**
 * A room with its beds. It is drawn when it first comes near the screen, and asks for its beds only while it is
 * there: a floor can have a hundred rooms.
 */
export const OdaKarti = memo(
  function OdaKarti({ oda }: { oda: OdaOzeti }) {
    const router = useRouter()
    const kutu = useRef<HTMLDivElement>(null)
    const { yakin, goruldu } = useYakinlik(kutu)
    const pano = useYakindaykenIzle(odaPanoProvider(oda.odaId), yakin && oda.aktif)
    const yataklar = oda.aktif ? pano?.yataklar : undefined
    const hal = odaHali(oda)
    const satirSayisi = { '--yatak': yataklar?.length ?? oda.toplamKapasite } as CSSProperties
    return (
      <div ref={kutu} className={s.yer} style={satirSayisi}>
        {goruldu && (
          <NorvaCard onTap={() => void router.push(Rotalar.dolulukOda(oda.odaId))}>
            <span className={s.baslik}>
              <NorvaIcon ikon={VyIkonlari.room} />
              <span className={s.ad}>
                <b>{`Oda ${oda.odaNo}`}</b>
                {oda.odaTipi && <small>{oda.odaTipi}</small>}
              </span>
              <span className={s.durum}>
                <HalPill hal={hal} />
                <small>{`${oda.doluSayisi} / ${oda.toplamKapasite} dolu`}</small>
              </span>
            </span>
            {yataklar ? <Yataklar yataklar={yataklar} /> : <Daireler oda={oda} hal={hal} />}
          </NorvaCard>
        )}
      </div>
    )
  },
  // Every new floor board brings new objects; most rooms in them are as they were.
  (once, sonra) => sameValue(once.oda, sonra.oda),
)

/** One circle for each bed, as long as no more is known of them. */
function Daireler({ oda, hal }: { oda: OdaOzeti; hal: DolulukHali }) {
  return (
    <span className={s.daireler} style={pillRenkleri(halTonlari[hal])}>
      {Array.from({ length: oda.toplamKapasite }, (_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one circle is like another
        <span key={i} className={i < oda.doluSayisi ? s.dolu : undefined} />
      ))}
    </span>
  )
}

function Yataklar({ yataklar }: { yataklar: readonly Yatak[] }) {
  const bugun = useWatch(bugunProvider)
  return yataklar.map((yatak, i) => {
    const hal = yatakHali(yatak, bugun)
    const kim = hal === 'bos' || hal === 'pasif' ? yatakHaliEtiketleri[hal] : (yatak.musteriAdi ?? 'Müşteri')
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a bed is its place, and its number need not be unique
      <span key={i} className={s.yatak}>
        <span className={s.misafir}>
          <HalNoktasi hal={hal} />
          <span className={s.kim}>{`${yatak.yatakNo} · ${kim}`}</span>
          {yatak.gecikmeVar && <NorvaPill etiket="Gecikmiş" ton="uyari" />}
        </span>
        {hal !== 'pasif' && yatak.aylikFiyat && <small>{`${Bicim.para(yatak.aylikFiyat)}/ay`}</small>}
      </span>
    )
  })
}
