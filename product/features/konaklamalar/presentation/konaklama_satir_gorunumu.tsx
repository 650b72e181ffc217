import { memo } from 'react'
import { deger } from '#common/core/errors/sonuc.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { BasHarfAvatari } from '#common/widgets/liste/bas_harf_avatari.tsx'
import { type KaydirmaEylemi, KaydirmaSatiri } from '#common/widgets/liste/kaydirma_satiri.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { kalanBorc } from '#common/widgets/temel/bakiye.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { aranacakNumara } from '#product/shared/telefon/aranacak_numaralar.ts'
import { useMusteriyiAra } from '#product/shared/telefon/musteriyi_ara.tsx'
import { konaklamaRepositoryProvider } from '../application/konaklama_provider.ts'
import { type AktifKonaklama, yerEtiketi } from '../model/konaklama_modelleri.ts'

interface Ozellikler {
  konaklama: AktifKonaklama
  ilk: boolean
  cikisVar: boolean
  tahsilatVar: boolean
}

/** A stay in the list: a tap opens the customer, sliding uncovers a call, the check-out and a collection. */
export const KonaklamaSatirGorunumu = memo(function KonaklamaSatirGorunumu({
  konaklama,
  ilk,
  cikisVar,
  tahsilatVar,
}: Ozellikler) {
  const router = useRouter()
  const ara = useTelefonEylemi(konaklama)
  const musterilerVar = useWatch(musterilerGorunurProvider)
  const { konaklamaId, cariHesapId, musteriAdi, girisTarihi, sonrakiOdemeTarihi, kalanBorc: borc } = konaklama

  const cikis: KaydirmaEylemi = {
    etiket: 'Çıkış Yap',
    ikon: AppIcons.logout,
    onTap: () => void router.push(Rotalar.cikis(konaklamaId)),
  }
  const tahsilat: KaydirmaEylemi = {
    etiket: 'Tahsilat Al',
    ikon: AppIcons.kasa,
    onTap: () => void router.push(Rotalar.tahsilat({ cariHesapId })),
  }
  const tahsilEdilir = tahsilatVar && borc.kurus > 0 && cariHesapId
  return (
    <KaydirmaSatiri
      ipucu={ilk}
      solEylem={ara}
      sagEylemler={cikisVar ? (tahsilEdilir ? [cikis, tahsilat] : [cikis]) : tahsilEdilir ? [tahsilat] : []}
      satir={
        <NorvaSatir
          baslik={musteriAdi}
          altBaslik={birlestir(
            yerEtiketi(konaklama),
            girisTarihi && `Giriş\u00a0${Bicim.tarih(girisTarihi)}`,
          )}
          uzunAlt
          onEk={<BasHarfAvatari ad={musteriAdi} />}
          yanEk={konaklama.gecikmeVar && <NorvaPill etiket="Gecikmiş" ton="uyari" />}
          {...kalanBorc(borc)}
          sagAltMetin={sonrakiOdemeTarihi && `Ödeme ${Bicim.gunAy(sonrakiOdemeTarihi)}`}
          onTap={
            cariHesapId && musterilerVar
              ? () => router.go(Rotalar.konaklamaMusteri(cariHesapId, konaklamaId))
              : undefined
          }
        />
      }
    />
  )
})

/** Calls the customer; the account card is only asked for its phones when the row has none. */
function useTelefonEylemi({ cariHesapId, telefon, telefon2 }: AktifKonaklama): KaydirmaEylemi | undefined {
  const container = useContainer()
  const musteriyiAra = useMusteriyiAra()
  const telefonlar = [telefon, telefon2]
  const bilinen = aranacakNumara(telefonlar) !== undefined
  if (!bilinen && !cariHesapId) return undefined
  return {
    etiket: 'Ara',
    ikon: AppIcons.telefon,
    onTap: () =>
      void musteriyiAra(async () =>
        bilinen || !cariHesapId
          ? telefonlar
          : deger(await container.read(konaklamaRepositoryProvider).musteriTelefonlari(cariHesapId)),
      ),
  }
}
