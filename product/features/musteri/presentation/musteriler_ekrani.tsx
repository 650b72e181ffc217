/*
 * Shows the customers as a paged list with a search box and quick filters. One filter state drives
 * the screen: the search box and the quick filters change it through `suz`, and the changed filter
 * picks the provider the list is read from. What `useSayfaliListe` returns goes to the list body,
 * and its `durum` also to the filter row. Each customer becomes a memoised row that leads to that
 * customer's page.
 */
import { memo } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import type { Match } from '#common/platform/gezinme/routes.ts'
import { ListeSuzgecleri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { SayfaliListeGovdesi } from '#common/widgets/liste/sayfali_liste_govdesi.tsx'
import { TarihliArama } from '#common/widgets/liste/tarihli_arama.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { kalanBorc } from '#common/widgets/temel/bakiye.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { HesapSatiri, useTahsilatEylemi } from '#product/shared/hesap/hesap_satiri.tsx'
import type { ListeAramaIstegi } from '#product/shared/liste/liste_arama_istegi.ts'
import { useIstek, useSuzgec } from '#product/shared/liste/use_suzgec.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { musterilerProvider } from '../application/musteri_provider.ts'
import { type MusteriSuzgeci, musteriSuzgecEtiketleri, tumMusteriler } from '../model/musteri_filtresi.ts'
import { type MusteriSatiri, musteriDurumEtiketleri } from '../model/musteri_modelleri.ts'

interface Ozellikler {
  konum?: Match | undefined
  /** The quick filter that it asks for. */
  suzgec?: MusteriSuzgeci | undefined
  istek?: ListeAramaIstegi | undefined
}

/** The customers of the house: who stays, who has left, who owes. */
export function MusterilerEkrani({ konum, suzgec, istek }: Ozellikler) {
  // The starting filter is the one for all customers with only its quick filter replaced; without
  // `suzgec` the default of `tumMusteriler` stays.
  const { filtre, suz, aramaAnahtari } = useSuzgec(
    { ...tumMusteriler, suzgec: suzgec ?? tumMusteriler.suzgec },
    istek,
  )
  // Without a requested quick filter the callback does nothing, so the filter in use is left
  // alone.
  useIstek(konum, () => suzgec && suz({ suzgec }))
  const liste = useSayfaliListe(musterilerProvider(filtre))

  return (
    <SayfaliListeGovdesi
      {...liste}
      sayacBirimi="hesap"
      bosIkon={AppIcons.musteri}
      ustKisim={
        <>
          <TarihliArama
            key={aramaAnahtari}
            ipucu="Ad, soyad veya telefon ara"
            filtre={filtre}
            onDegisti={suz}
          />
          <ListeSuzgecleri
            etiketler={musteriSuzgecEtiketleri}
            secili={filtre.suzgec}
            onChanged={(yeni) => suz({ suzgec: yeni })}
            durum={liste.durum}
          />
        </>
      }
      satirOlustur={(musteri, sira) => <MusteriSatirGorunumu musteri={musteri} ilk={sira === 0} />}
    />
  )
}

interface SatirOzellikleri {
  musteri: MusteriSatiri
  ilk: boolean
}

/**
 * `satirOlustur` makes new elements whenever it runs; `memo` skips the rows whose `musteri` object
 * and `ilk` flag are the same as before.
 */
const MusteriSatirGorunumu = memo(function MusteriSatirGorunumu({ musteri, ilk }: SatirOzellikleri) {
  const router = useRouter()
  // `kalanBorc` becomes `borc` here because the imported function of the same name is called below
  // and would otherwise be hidden.
  const { id, adSoyad, telefon, telefon2, durum, kaldigiYer, kalanBorc: borc, sonrakiOdemeTarihi } = musteri
  // Somebody staying gets a pill instead of a status in the subtitle, but overdue debt claims the
  // pill first: a customer who stays and is overdue shows only `Gecikmiş`.
  const kaliyor = durum === 'kaliyor'
  return (
    <HesapSatiri
      ad={adSoyad}
      altBaslik={birlestir(!kaliyor && durum && musteriDurumEtiketleri[durum], kaldigiYer, telefon)}
      yanEk={
        musteri.gecikmisBorcVar ? (
          <NorvaPill etiket="Gecikmiş" ton="uyari" />
        ) : (
          kaliyor && <NorvaPill etiket="Kalıyor" ton="basari" />
        )
      }
      {...kalanBorc(borc)}
      sagAltMetin={sonrakiOdemeTarihi && `Ödeme ${Bicim.gunAy(sonrakiOdemeTarihi)}`}
      telefonlar={[telefon, telefon2]}
      sagEylemler={useTahsilatEylemi(id, borc)}
      ilk={ilk}
      onTap={() => router.go(Rotalar.musteri(id))}
    />
  )
})
