/*
 * Draws one active stay as an account row and decides which actions the row offers. The stay's
 * fields supply the texts, while two watched permissions and the presence of a customer account
 * decide whether the row can be tapped and whether check-out is among the sliding actions. Phone
 * numbers beyond the two on the stay are fetched through a function that the row receives.
 */
import { memo } from 'react'
import { deger } from '#common/core/errors/sonuc.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import type { KaydirmaEylemi } from '#common/widgets/liste/kaydirma_satiri.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { kalanBorc } from '#common/widgets/temel/bakiye.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { gorunurKonaklamaIslemleriProvider, musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { HesapSatiri, useTahsilatEylemi } from '#product/shared/hesap/hesap_satiri.tsx'
import { Rotalar } from '#product/shared/rotalar.ts'
import { konaklamaRepositoryProvider } from '../application/konaklama_provider.ts'
import { type AktifKonaklama, yerEtiketi } from '../model/konaklama_modelleri.ts'

interface Ozellikler {
  konaklama: AktifKonaklama
  /**
   * True for the row at index 0 of the list. The row is memoised, so it is drawn again for new
   * props only if this flag or the stay object itself changes, or if something it watches does.
   */
  ilk: boolean
}

/** A stay in the list: a tap opens the customer, sliding uncovers a call, the check-out and a collection. */
export const KonaklamaSatirGorunumu = memo(function KonaklamaSatirGorunumu({ konaklama, ilk }: Ozellikler) {
  const router = useRouter()
  const container = useContainer()
  const musterilerVar = useWatch(musterilerGorunurProvider)
  // Check-out has a permission of its own; without it the collection actions stand alone.
  const cikisVar = useWatch(gorunurKonaklamaIslemleriProvider).includes('cikis')
  const { konaklamaId, cariHesapId, musteriAdi, telefon, telefon2, girisTarihi, sonrakiOdemeTarihi } =
    konaklama
  const borc = konaklama.kalanBorc
  const tahsilat = useTahsilatEylemi(cariHesapId, borc)
  const cikis: KaydirmaEylemi = {
    etiket: 'Çıkış Yap',
    ikon: AppIcons.logout,
    // The router's result is dropped on purpose with void, as a tap handler has nobody to wait for
    // it.
    onTap: () => void router.push(Rotalar.cikis(konaklamaId)),
  }
  // A stay without a customer account gets neither a phone loader nor a tap target, since both
  // need cariHesapId. The tap also needs the permission to see customers: with an account but no
  // permission the row stays inert, though its phone loader remains.
  return (
    <HesapSatiri
      ad={musteriAdi}
      altBaslik={birlestir(yerEtiketi(konaklama), girisTarihi && `Giriş ${Bicim.tarih(girisTarihi)}`)}
      yanEk={konaklama.gecikmeVar && <NorvaPill etiket="Gecikmiş" ton="uyari" />}
      {...kalanBorc(borc)}
      sagAltMetin={sonrakiOdemeTarihi && `Ödeme ${Bicim.gunAy(sonrakiOdemeTarihi)}`}
      telefonlar={[telefon, telefon2]}
      telefonYukle={
        cariHesapId
          ? async () =>
              deger(await container.read(konaklamaRepositoryProvider).musteriTelefonlari(cariHesapId))
          : undefined
      }
      sagEylemler={cikisVar ? [cikis, ...tahsilat] : tahsilat}
      ilk={ilk}
      onTap={
        cariHesapId && musterilerVar
          ? () => router.go(Rotalar.konaklamaMusteri(cariHesapId, konaklamaId))
          : undefined
      }
    />
  )
})
