import type { ReactNode } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { pillRenkleri } from '#common/theme/renk_rolleri.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { NorvaIcon } from '#common/widgets/norva_icon.tsx'
import { NorvaPill } from '#common/widgets/norva_pill.tsx'
import { gorunurKonaklamaIslemleriProvider, musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { VyIkonlari } from '#product/shared/widgets/vy_ikonlari.ts'
import type { Yatak, YatakHali } from '../model/doluluk_modelleri.ts'
import { HalPill, halTonlari } from './hal_tonlari.tsx'
import s from './yatak_satiri.module.css'

interface Ozellikler {
  yatak: Yatak
  hal: YatakHali
  odaId: string
  son: boolean
}

/** A bed of the room board. A taken one leads to its guest, a free one to a check-in. */
export function YatakSatiri({ yatak, hal, odaId, son }: Ozellikler) {
  const router = useRouter()
  const girisVar = useWatch(gorunurKonaklamaIslemleriProvider).includes('yeniGiris')
  const musterilerVar = useWatch(musterilerGorunurProvider)
  const { yatakId, cariHesapId, konaklamaId } = yatak
  const ortak = { hal, son, fiyat: hal === 'pasif' ? undefined : yatak.aylikFiyat }

  if (hal === 'bos' || hal === 'pasif') {
    const girilir = hal === 'bos' && girisVar
    return (
      <Satir
        {...ortak}
        baslik={yatakAdi(yatak)}
        yanEk={<HalPill hal={hal} />}
        satirlar={girilir ? ['Giriş Yap'] : []}
        onTap={girilir ? () => void router.push(Rotalar.yeniGiris({ odaId, yatakId })) : undefined}
      />
    )
  }
  const borc = yatak.kalanBorc.kurus > 0 ? ` · Borç ${Bicim.tamPara(yatak.kalanBorc)}` : ''
  return (
    <Satir
      {...ortak}
      baslik={yatak.musteriAdi ?? 'Müşteri'}
      yanEk={
        yatak.gecikmeVar ? (
          <NorvaPill etiket="Gecikmiş" ton="uyari" />
        ) : (
          hal === 'odemeYakin' && <NorvaPill etiket="≤ 7 gün" ton="uyari" />
        )
      }
      satirlar={[
        `${yatakAdi(yatak)} · Giriş ${Bicim.tarih(yatak.girisTarihi)}`,
        `Ödeme ${Bicim.tarih(yatak.sonrakiOdemeTarihi)}${borc}`,
      ]}
      onTap={
        musterilerVar && cariHesapId
          ? () => void router.push(Rotalar.dolulukOdaMusteri(odaId, cariHesapId, konaklamaId))
          : undefined
      }
    />
  )
}

/** Some beds are numbered, others carry the word in their name. */
function yatakAdi({ yatakNo }: Yatak): string {
  return yatakNo.startsWith('Yatak') ? yatakNo : `Yatak ${yatakNo}`
}

interface SatirOzellikleri {
  hal: YatakHali
  baslik: string
  yanEk: ReactNode
  satirlar: readonly string[]
  fiyat: Yatak['aylikFiyat']
  son: boolean
  onTap: (() => void) | undefined
}

function Satir({ hal, baslik, yanEk, satirlar, fiyat, son, onTap }: SatirOzellikleri) {
  const sinif = siniflar(s.satir, son && s.son)
  const icerik = (
    <>
      <span className={s.ikon} style={pillRenkleri(halTonlari[hal])}>
        <NorvaIcon ikon={VyIkonlari.bed} boyut={20} />
      </span>
      <span className={s.govde}>
        <span className={s.orta}>
          <span className={s.ust}>
            <b>{baslik}</b>
            {yanEk}
          </span>
          {satirlar.map((satir) => (
            <small key={satir}>{satir}</small>
          ))}
        </span>
        {fiyat && <span className={s.fiyat}>{`${Bicim.para(fiyat)}/ay`}</span>}
      </span>
    </>
  )
  return onTap ? (
    <button type="button" className={sinif} onClick={onTap}>
      {icerik}
    </button>
  ) : (
    <div className={sinif}>{icerik}</div>
  )
}
