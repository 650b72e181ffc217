/*
 * Draws the result rows of the search for three kinds of record: an active stay, a customer and a
 * stock card. Each row passes its title and detail parts to one helper, which joins the parts,
 * marks the searched text in both lines and returns props that are spread into the row. A tap
 * pushes the page of the record; a stay leads to the page of its customer, with the stay named in
 * the route.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { BasHarfAvatari } from '#common/widgets/liste/bas_harf_avatari.tsx'
import { SatirIkonKutusu } from '#common/widgets/liste/satir_ikon_kutusu.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { kalanBorc } from '#common/widgets/temel/bakiye.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { type AktifKonaklama, yerEtiketi } from '#product/features/konaklamalar/model/konaklama_modelleri.ts'
import type { MusteriSatiri } from '#product/features/musteri/model/musteri_modelleri.ts'
import { type StokKarti, stokAltMetni, stokEtiketi } from '#product/features/stok/model/stok_modelleri.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { VurguluMetin } from './vurgulu_metin.tsx'

/**
 * The type parameter fixes which record a row takes, so the three rows share one shape. The
 * searched text serves only the marking; a row does no filtering of its own.
 */
interface Ozellikler<T> {
  kayit: T
  aranan: string
}

/** The texts of a row with the matches marked; the second line only where it says something. */
function yazilar(aranan: string, baslik: string, altParcalar: readonly (string | undefined)[]) {
  // Joined before it is marked, so the marking works on the whole line. An empty result is falsy
  // and is handed on as it is, without an element around it.
  const alt = birlestir(...altParcalar)
  return {
    baslik: <VurguluMetin metin={baslik} aranan={aranan} />,
    altBaslik: alt && <VurguluMetin metin={alt} aranan={aranan} />,
  }
}

/**
 * A stay can be tapped only when it has a cariHesapId and the user may see customers, because the
 * target is a customer page. Otherwise onTap is undefined and the row is there just to be read.
 */
export function KonaklamaSonucu({ kayit, aranan }: Ozellikler<AktifKonaklama>) {
  const router = useRouter()
  const musterilerVar = useWatch(musterilerGorunurProvider)
  const { cariHesapId, konaklamaId, musteriAdi, girisTarihi } = kayit
  // Without a girisTarihi the && yields no text, so the word "Giriş" does not appear without its
  // date.
  return (
    <NorvaSatir
      {...yazilar(aranan, musteriAdi, [
        yerEtiketi(kayit),
        girisTarihi && `Giriş ${Bicim.tarih(girisTarihi)}`,
      ])}
      {...kalanBorc(kayit.kalanBorc)}
      onEk={<BasHarfAvatari ad={musteriAdi} />}
      yanEk={kayit.gecikmeVar && <NorvaPill etiket="Gecikmiş" ton="uyari" />}
      onTap={
        cariHesapId && musterilerVar
          ? () => void router.push(Rotalar.araMusteri(cariHesapId, { konaklamaId }))
          : undefined
      }
    />
  )
}

/**
 * Needs no condition on the tap for a missing id, unlike a stay: the record is the customer, and
 * its own id is what the route takes.
 */
export function MusteriSonucu({ kayit, aranan }: Ozellikler<MusteriSatiri>) {
  const router = useRouter()
  return (
    <NorvaSatir
      {...yazilar(aranan, kayit.adSoyad, [kayit.kaldigiYer, kayit.telefon])}
      {...kalanBorc(kayit.kalanBorc)}
      onEk={<BasHarfAvatari ad={kayit.adSoyad} />}
      onTap={() => void router.push(Rotalar.araMusteri(kayit.id))}
    />
  )
}

/**
 * The title uses || and not ??, so an empty name also falls back to the label made from the card.
 * The right side shows the sale price where the other two rows spread the remaining debt.
 */
export function StokSonucu({ kayit, aranan }: Ozellikler<StokKarti>) {
  const router = useRouter()
  return (
    <NorvaSatir
      {...yazilar(aranan, kayit.ad || stokEtiketi(kayit), [stokAltMetni(kayit)])}
      sagMetin={Bicim.para(kayit.satisFiyati)}
      onEk={<SatirIkonKutusu ikon={AppIcons.stok} />}
      yanEk={!kayit.aktif && <NorvaPill etiket="Pasif" ton="hata" />}
      onTap={() => void router.push(Rotalar.araStok(kayit.id))}
    />
  )
}
