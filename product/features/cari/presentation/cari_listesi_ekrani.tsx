/*
 * Shows a paged account list under a text search and a status filter. The filter state picks the
 * provider instance, so a change to either field leads to the list for the new filter, and the
 * result of the paging hook is spread into the list body. Each row turns an account into a name, a
 * joined code and phone, and a balance with its colour.
 */
import { memo } from 'react'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { ListeAramaSatiri } from '#common/widgets/liste/arama_satiri.tsx'
import { ListeSuzgecleri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { SayfaliListeGovdesi } from '#common/widgets/liste/sayfali_liste_govdesi.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { yonluTutar } from '#common/widgets/temel/bakiye.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import type { CariKartTuru } from '#product/shared/cari/cari_kart_turu.ts'
import { HesapSatiri } from '#product/shared/hesap/hesap_satiri.tsx'
import { useSuzgec } from '#product/shared/liste/use_suzgec.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { carilerProvider } from '../application/cari_provider.ts'
import { type CariFiltresi, type CariSatiri, cariDurumEtiketleri } from '../model/cari_modelleri.ts'

/** The accounts of one kind, or of all kinds that the user may see. */
export function CariListesiEkrani({ tur }: { tur: CariKartTuru | undefined }) {
  // Each control hands `suz` only its own field, so typing a search does not have to know the
  // chosen status, and the other way round.
  const { filtre, suz } = useSuzgec<CariFiltresi>({ arama: '', durum: 'tumu', tur })
  const liste = useSayfaliListe(carilerProvider(filtre))
  return (
    <SayfaliListeGovdesi
      {...liste}
      sayacBirimi="kayıt"
      bosIkon={AppIcons.musteri}
      ustKisim={
        <>
          <ListeAramaSatiri ipucu="Ad, ünvan veya kod ara" onDegisti={(arama) => suz({ arama })} />
          <ListeSuzgecleri
            etiketler={cariDurumEtiketleri}
            secili={filtre.durum}
            onChanged={(durum) => suz({ durum })}
            durum={liste.durum}
          />
        </>
      }
      satirOlustur={(cari, sira) => <CariSatirGorunumu cari={cari} tur={tur ?? cari.tur} ilk={sira === 0} />}
    />
  )
}

/**
 * In a list of all kinds the row gets the account's own `cari.tur`, so that its route can still be
 * built. With neither kind, `onTap` is undefined.
 */
interface SatirOzellikleri {
  cari: CariSatiri
  /** Without one the account cannot be opened. */
  tur: CariKartTuru | undefined
  ilk: boolean
}

/**
 * Memoised by identity of the props: when the list renders again, rows with the same `cari`, `tur`
 * and `ilk` are skipped. A callback or object built on each render and passed in would undo that.
 */
const CariSatirGorunumu = memo(function CariSatirGorunumu({ cari, tur, ilk }: SatirOzellikleri) {
  const router = useRouter()
  const { id, ad, hesapKodu, telefon, aktif, bakiye } = cari
  const { metin, renk } = yonluTutar(bakiye)
  return (
    <HesapSatiri
      ad={ad}
      altBaslik={birlestir(hesapKodu, telefon)}
      yanEk={!aktif && <NorvaPill etiket="Pasif" ton="notr" />}
      sagMetin={metin}
      sagRenk={renk}
      telefonlar={[telefon]}
      ilk={ilk}
      onTap={tur && (() => router.go(Rotalar.hesap(tur, id)))}
    />
  )
})
