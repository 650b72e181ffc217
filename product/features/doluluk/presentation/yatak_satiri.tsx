/*
 * Shows one bed as a row, in one of two layouts chosen by its state. A free or passive bed has its
 * own name as the title and can at most open a check-in; in any other state the guest is the
 * title, with dates and debt below, and a tap opens the guest. The two share the icon and the
 * monthly price.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { SatirIkonKutusu } from '#common/widgets/liste/satir_ikon_kutusu.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { Parcalar } from '#common/widgets/temel/parcalar.tsx'
import { gorunurKonaklamaIslemleriProvider, musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import type { Yatak, YatakHali } from '../model/doluluk_modelleri.ts'
import { HalPill, halTonlari } from './hal_tonlari.tsx'

/**
 * The room id is passed along because the routes of both layouts need it.
 */
interface Ozellikler {
  yatak: Yatak
  hal: YatakHali
  odaId: string
}

/** A bed of the room board. A taken one leads to its guest, a free one to a check-in. */
export function YatakSatiri({ yatak, hal, odaId }: Ozellikler) {
  const router = useRouter()
  const girisVar = useWatch(gorunurKonaklamaIslemleriProvider).includes('yeniGiris')
  const musterilerVar = useWatch(musterilerGorunurProvider)
  const { yatakId, cariHesapId, konaklamaId, aylikFiyat } = yatak
  // Built before the branch, as both layouts spread it. A passive bed shows no price even if it
  // has one.
  const ortak = {
    onEk: <SatirIkonKutusu ikon={VyIkonlari.bed} ton={halTonlari[hal]} />,
    sagMetin: hal !== 'pasif' && aylikFiyat ? `${Bicim.para(aylikFiyat)}/ay` : undefined,
  }

  if (hal === 'bos' || hal === 'pasif') {
    // A passive bed offers no check-in whatever the user may do. A free one without the permission
    // keeps its pill, but has neither the subtitle nor the tap.
    const girilir = hal === 'bos' && girisVar
    return (
      <NorvaSatir
        {...ortak}
        baslik={yatakAdi(yatak)}
        yanEk={<HalPill hal={hal} />}
        altBaslik={girilir && 'Giriş Yap'}
        onTap={girilir ? () => void router.push(Rotalar.yeniGiris({ odaId, yatakId })) : undefined}
      />
    )
  }
  // A zero or negative balance gives false in place of a text, so that a credit is not worded as a
  // debt.
  const borc = yatak.kalanBorc.kurus > 0 && `Borç ${Bicim.tamPara(yatak.kalanBorc)}`
  return (
    <NorvaSatir
      {...ortak}
      baslik={yatak.musteriAdi ?? 'Müşteri'}
      yanEk={
        yatak.gecikmeVar ? (
          <NorvaPill etiket="Gecikmiş" ton="uyari" />
        ) : (
          hal === 'odemeYakin' && <NorvaPill etiket="≤ 7 gün" ton="uyari" />
        )
      }
      altBaslik={
        <span>
          <Parcalar metin={birlestir(yatakAdi(yatak), `Giriş ${Bicim.tarih(yatak.girisTarihi)}`)} />
          <br />
          <Parcalar metin={birlestir(`Ödeme ${Bicim.tarih(yatak.sonrakiOdemeTarihi)}`, borc)} />
        </span>
      }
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
  // "3" becomes "Yatak 3", while "Yatak A" stays as it is and does not turn into "Yatak Yatak A".
  return yatakNo.startsWith('Yatak') ? yatakNo : `Yatak ${yatakNo}`
}
