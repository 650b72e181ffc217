/*
 * Reads the three summaries of the home page and turns the replies into the page's own models.
 * Every read takes the same path: a request, a conversion that fills in missing values, and a
 * message for when it fails, with the outcome returned as a result. The two lists ask for the
 * first five rows only, so their counts and totals come from the server and not from the rows.
 */
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { gunBasi, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import { DashboardApi } from '#product/api/api/dashboard_api.ts'
import { KasaApi } from '#product/api/api/kasa_api.ts'
import { RaporApi } from '#product/api/api/rapor_api.ts'
import { kodTablosu } from '#product/api/kit/kodlar.ts'
import type { CariBelgeListeDTO } from '#product/api/model/cari_belge.ts'
import { CariBelgeTip } from '#product/api/model/ortak.ts'
import type { BorcluSatirDTO } from '#product/api/model/raporlar.ts'
import { Depo, idliler, oku } from '#product/api/veri.ts'
import { borcluAdi } from '#product/shared/cari/cari_cevirileri.ts'
import { kasaYonu } from '#product/shared/kasa/kasa_yonu.ts'
import type {
  AnaSayfaOzeti,
  BorcluMusteri,
  DefterHareketi,
  GunlukDefterOzeti,
  OdemeBekleyenler,
} from '../model/ana_sayfa_modelleri.ts'

/** The home page shows no more rows of a list than these. */
const ilkSatirlar = { pageNumber: 1, pageRows: 5 }

/**
 * Labels for the document types by their enum name; a code is turned into its label when a row is
 * converted. Type 3, for example, reads "Cari Fiş".
 */
const belgeTurleri = kodTablosu(CariBelgeTip, {
  TahsilatMakbuzu: 'Tahsilat',
  TediyeMakbuzu: 'Tediye',
  GiderOdemeFisi: 'Gider Ödeme',
  Virman: 'Cari Fiş',
  CariDevirFisi: 'Cari Devir',
  PersonelHakedisFisi: 'Personel Hakediş',
})

/** Reads the summaries of the home page. Never throws. */
export class AnaSayfaRepository extends Depo {
  readonly #dashboard = new DashboardApi(this.http)
  readonly #rapor = new RaporApi(this.http)
  readonly #kasa = new KasaApi(this.http)

  /**
   * Figures the server leaves out count as zero, but a reply without any data is a failure. The
   * status of a failure stays readable in the result, which is how the provider recognises a 403.
   */
  ozet(): Promise<Sonuc<AnaSayfaOzeti>> {
    return oku(
      () => this.#dashboard.apiDashboardGetGet(),
      (ozet) => ({
        doluSayisi: ozet.toplamDolu ?? 0,
        toplamKapasite: ozet.toplamKapasite ?? 0,
        dolulukOrani: ozet.dolulukOrani ?? 0,
        bugunkuTahsilat: Para.dtodan(ozet.bugunkuTahsilat),
        gecikmisTutar: Para.dtodan(ozet.gecikmisTutar),
      }),
      'Özet alınamadı.',
    )
  }

  /**
   * Sorted by remaining debt in descending order, so the five rows are the largest debts. The
   * count prefers the reply's own figure, then the total number of records, then zero. Rows
   * without an account id are left out.
   */
  odemeBekleyenler(): Promise<Sonuc<OdemeBekleyenler>> {
    const istek = { ...ilkSatirlar, siralama: [{ kolon: 'kalanBorc', azalan: true }] }
    return oku(
      () => this.#rapor.apiRaporGetBorcluListesiPost(istek),
      (liste) => ({
        toplamKalan: Para.dtodan(liste.toplamKalanBorc),
        adet: liste.adet ?? liste.totalRecords ?? 0,
        musteriler: idliler(liste.satirlar, 'cariHesapId', borcluMusteri),
      }),
      'Liste alınamadı.',
    )
  }

  /**
   * Any moment of the day will do, since it is taken back to the start of its local day before it
   * is sent. The totals cover what the server reports, while at most five entries are requested.
   */
  gunlukDefter(gun: TarihSaat): Promise<Sonuc<GunlukDefterOzeti>> {
    return oku(
      () => this.#kasa.apiKasaGetDefterPost({ ...ilkSatirlar, tarih: gunBasi(gun) }),
      (defter) => ({
        toplamGiris: Para.dtodan(defter.toplamGiris),
        toplamCikis: Para.dtodan(defter.toplamCikis),
        adet: defter.totalRecords ?? 0,
        hareketler: idliler(defter.satirlar, 'id', defterHareketi),
      }),
      'Defter alınamadı.',
    )
  }
}

/**
 * The id comes separately because it has already been checked; the row itself may lack it. An
 * absent overdue flag counts as not overdue.
 */
function borcluMusteri(cariHesapId: string, satir: BorcluSatirDTO): BorcluMusteri {
  return {
    cariHesapId,
    ad: borcluAdi(satir),
    kalanBorc: Para.dtodan(satir.kalanBorc),
    kaldigiYer: satir.kaldigiYer,
    gecikmis: satir.gecikmisBorcVar ?? false,
  }
}

/**
 * Label and direction are both derived from the document type, and the direction stays undefined
 * for types that are not receipts. Cancelled entries are marked, not removed, so whoever shows
 * them has to look at the flag.
 */
function defterHareketi(id: string, belge: CariBelgeListeDTO): DefterHareketi {
  return {
    id,
    tur: belgeTurleri.oku(belge.belgeTuru),
    yon: kasaYonu(belge.belgeTuru),
    tutar: Para.dtodan(belge.tutar),
    hesapAd: belge.hesapAd,
    iptal: belge.iptalMi ?? false,
  }
}
