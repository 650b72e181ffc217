/*
 * Reads stays as lists, single records and previews, and sends the changes that are not a
 * check-in, check-out or room change. Callers get a `Sonuc` from nearly all methods; `iptalMi`
 * instead folds failures into undefined. The lists of a customer's stays share one private
 * request, and the customer's active stays are built from such a list plus one detail read per
 * row. Cancelling and changing the payment date carry a `damga` that the caller got from an
 * earlier read.
 */
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, deger, type Sonuc, sonucAl } from '#common/core/errors/sonuc.ts'
import { dolu } from '#common/core/model/metin.ts'
import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { gunBasi, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { CariHesapApi } from '#product/api/api/cari_hesap_api.ts'
import { KonaklamaApi } from '#product/api/api/konaklama_api.ts'
import { MusteriApi } from '#product/api/api/musteri_api.ts'
import { type GecmisKonaklamaFiltreDTO, KonaklamaDurumu } from '#product/api/model/konaklama.ts'
import { BorcDurumu } from '#product/api/model/ortak.ts'
import { Depo, listeSayfasi, oku, okuVarsa, yaz } from '#product/api/veri.ts'
import { type PdfBelge, pdfAl, pdfDosyaAdi } from '#product/shared/belge/pdf_belge.ts'
import { tarihKosullari } from '#product/shared/liste/tarih_kosullari.ts'
import type { KonaklamaFiltresi } from '../model/konaklama_filtresi.ts'
import type {
  AktifKonaklama,
  GecmisKonaklama,
  KiraDonemi,
  KonaklamaIptalOnizleme,
  OdemePeriyot,
  SonrakiOdemeOnerisi,
} from '../model/konaklama_modelleri.ts'
import {
  aktifKonaklama,
  gecmisKonaklama,
  iptalOnizleme,
  kiraDonemi,
  periyotlar,
} from './konaklama_cevirileri.ts'

/**
 * Shared by the list of active stays and the lists of a customer, so a change here resizes the
 * pages of both.
 */
const sayfaBoyu = 20
const borcKodlari = { borclu: BorcDurumu.Borclu, alacakli: BorcDurumu.Alacakli }

/** Stays, apart from check-in, check-out and the change of room. Never throws. */
export class KonaklamaRepository extends Depo {
  readonly #konaklama = new KonaklamaApi(this.http)
  readonly #cariHesap = new CariHesapApi(this.http)
  readonly #musteri = new MusteriApi(this.http)

  aktifListe(filtre: KonaklamaFiltresi, sayfa = 1): Promise<Sonuc<SayfaliListe<AktifKonaklama>>> {
    // `sayfa` is used twice, in the request and for building the page from the answer; the two
    // must agree.
    return oku(
      () => this.#konaklama.apiKonaklamaGetAktifListePost(istegi(filtre, sayfa)),
      (liste) => listeSayfasi(liste, sayfa, 'konaklamaId', aktifKonaklama),
      'Liste alınamadı.',
    )
  }

  detay(konaklamaId: string): Promise<Sonuc<AktifKonaklama>> {
    return oku(
      () => this.#konaklama.apiKonaklamaGetByIdGet({ id: konaklamaId }),
      (dto) => {
        // An empty account id is refused like a missing one. The throw happens inside the
        // translation, so it is raised within `oku` and not in the caller's own code.
        if (!dto.cariHesapId) throw new TeknikHata('Sayfayı yenileyip tekrar deneyin.')
        return aktifKonaklama(dto.konaklamaId ?? konaklamaId, dto)
      },
      'Konaklama alınamadı.',
    )
  }

  gecmisKonaklamalar(cariHesapId: string, sayfa = 1): Promise<Sonuc<SayfaliListe<GecmisKonaklama>>> {
    return this.#konaklamalari({ cariHesapId, pageNumber: sayfa }, 'Geçmiş konaklamalar alınamadı.')
  }

  /** One page of them: nobody has more beds. */
  #surenler(cariHesapId: string): Promise<Sonuc<SayfaliListe<GecmisKonaklama>>> {
    // Only page 1 is asked for, so the result holds one page of `sayfaBoyu` rows at the most that
    // were requested.
    const istek = { cariHesapId, aktifDahil: true, durumlar: [KonaklamaDurumu.Aktif], pageNumber: 1 }
    return this.#konaklamalari(istek, 'Konaklamalar alınamadı.')
  }

  /**
   * The added type makes `pageNumber` mandatory, because the answer is turned into a page with
   * that number. `pageRows` is set after the spread, so a value in `istek` would not count.
   */
  #konaklamalari(
    istek: GecmisKonaklamaFiltreDTO & { readonly pageNumber: number },
    yedek: string,
  ): Promise<Sonuc<SayfaliListe<GecmisKonaklama>>> {
    return oku(
      () => this.#musteri.apiMusteriGetGecmisKonaklamalarPost({ ...istek, pageRows: sayfaBoyu }),
      (liste) => listeSayfasi(liste, istek.pageNumber, 'id', gecmisKonaklama),
      yedek,
    )
  }

  /** Both phones of the account card, as they stand there. */
  musteriTelefonlari(cariHesapId: string): Promise<Sonuc<(string | undefined)[]>> {
    // The array has two places even where a phone is missing, so callers must expect undefined
    // entries.
    return oku(
      () => this.#cariHesap.apiCariHesapGetByIdGet({ id: cariHesapId }),
      ({ telefon1, telefon2 }) => [telefon1, telefon2],
      'Müşteri bilgisi alınamadı.',
    )
  }

  /** The customer's active stays, their details read side by side. */
  musteriAktifKonaklamalar(cariHesapId: string): Promise<Sonuc<AktifKonaklama[]>> {
    return sonucAl(async () => {
      const { satirlar } = deger(await this.#surenler(cariHesapId))
      // The `id` of a row in the customer's list serves as the stay's id for `detay`.
      // `Promise.all` keeps the order of the rows whichever answer comes first, and one rejection
      // rejects the whole: there is no partial list.
      return Promise.all(satirlar.map(async ({ id }) => deger(await this.detay(id))))
    }, 'Konaklamalar alınamadı.')
  }

  /** The rent periods that are due but not yet written as documents. */
  bekleyenKira(konaklamaId: string): Promise<Sonuc<KiraDonemi[]>> {
    // The default covers an undefined answer, which then reads as no periods due.
    return okuVarsa(
      () => this.#konaklama.apiKonaklamaGetBekleyenKiraGet({ konaklamaId }),
      (donemler = []) => donemler.map(kiraDonemi),
      'Bekleyen kira alınamadı.',
    )
  }

  iptalOnizleme(konaklamaId: string): Promise<Sonuc<KonaklamaIptalOnizleme>> {
    return oku(
      () => this.#konaklama.apiKonaklamaIptalOnizlemeGet({ id: konaklamaId }),
      (dto) => iptalOnizleme(konaklamaId, dto),
      'İptal önizlemesi alınamadı.',
    )
  }

  iptal(istek: {
    id: string
    neden: string
    /** From the preview. */
    damga: string | undefined
    tahsilatlariylaBirlikte: boolean
  }): Promise<Sonuc<void>> {
    // The argument is the request body as it stands, so its property names must stay those that
    // the API expects.
    return yaz(() => this.#konaklama.apiKonaklamaIptalPost(istek), 'Konaklama iptal edilemedi.')
  }

  /** Whether a stay is cancelled, as the customer's lists have it. Nothing where they do not show it. */
  async iptalMi(konaklamaId: string, cariHesapId: string | undefined): Promise<boolean | undefined> {
    if (!cariHesapId) return undefined
    // The past stays are read without a page, which means page 1: a stay further back is not found
    // and gives undefined.
    const listeler = await Promise.all([this.gecmisKonaklamalar(cariHesapId), this.#surenler(cariHesapId)])
    // A failed list counts as empty, so the other one can still answer. If the first fails and the
    // second holds the stay with `iptal` false, the result is false; if both fail, it is
    // undefined. Callers must keep those two apart.
    const satirlar = listeler.flatMap((liste) => (liste instanceof Basarili ? liste.deger.satirlar : []))
    return satirlar.find(({ id }) => id === konaklamaId)?.iptal
  }

  ozetPdf(konaklamaId: string, musteriAdi?: string): Promise<Sonuc<PdfBelge>> {
    // This call names its path itself and goes through `pdfAl` with the shared `http`, not through
    // the `KonaklamaApi` client.
    const istek = {
      yol: '/api/Konaklama/KonaklamaOzetiPdf',
      sorgu: { id: konaklamaId },
      dosyaAdi: pdfDosyaAdi('Konaklama-Ozeti', musteriAdi),
    }
    return sonucAl(() => pdfAl(this.http, istek), 'Konaklama özeti alınamadı.')
  }

  odemePeriyoduDegistir(konaklamaId: string, periyot: OdemePeriyot): Promise<Sonuc<void>> {
    const istek = { konaklamaId, yeniPeriyot: periyotlar.kod(periyot) }
    return yaz(
      () => this.#konaklama.apiKonaklamaOdemePeriyoduDegistirPost(istek),
      'Ödeme periyodu değiştirilemedi.',
    )
  }

  sonrakiOdemeOnerisi(konaklamaId: string): Promise<Sonuc<SonrakiOdemeOnerisi>> {
    // Picks the four fields by name, so anything else in the answer stays out of the model.
    return oku(
      () => this.#konaklama.apiKonaklamaSonrakiOdemeOnerisiGet({ konaklamaId }),
      ({ oneri, mevcutTarih, aciklama, damga }) => ({ oneri, mevcutTarih, aciklama, damga }),
      'Ödeme tarihi önerisi alınamadı.',
    )
  }

  /** `damga` comes from the proposal. */
  sonrakiOdemeTarihiDegistir(
    konaklamaId: string,
    tarih: TarihSaat,
    damga: string | undefined,
  ): Promise<Sonuc<void>> {
    // The stay's id is called `id` in this request, but `konaklamaId` in the one for the payment
    // period.
    const istek = { id: konaklamaId, tarih: gunBasi(tarih), damga }
    return yaz(
      () => this.#konaklama.apiKonaklamaSonrakiOdemeTarihiDegistirPost(istek),
      'Ödeme tarihi değiştirilemedi.',
    )
  }
}

/** A filter that is not named here goes along as it is. Where the request does not know it, it does not compile. */
function istegi({ arama, gecikmeli, periyot, borc, tarih, ...ayniAdli }: KonaklamaFiltresi, sayfa: number) {
  // Page 2 with `gecikmeli` true and `borc` 'borclu' gives `pageNumber` 2, `pageRows` 20,
  // `sadeceGecikmeli` true and `borcDurumu` `Borclu`. An unset `periyot` or `borc` stays
  // undefined, because `&&` stops before the lookup. The date conditions are spread last and would
  // win over an equal name.
  return {
    ...ayniAdli,
    pageNumber: sayfa,
    pageRows: sayfaBoyu,
    arama: dolu(arama),
    periyot: periyot && periyotlar.kod(periyot),
    sadeceGecikmeli: gecikmeli,
    borcDurumu: borc && borcKodlari[borc],
    ...tarihKosullari(tarih),
  }
}
