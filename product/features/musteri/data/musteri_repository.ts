/*
 * Reads customers for the rest of the feature: the paged list, one customer's card, their receipts
 * and rents, and two PDFs. A method builds a request, hands the call to oku, sonucAl or pdfAl, and
 * passes a Turkish fallback message for when it fails. Raw rows are turned into the feature's own
 * models by the mappers of musteri_cevirileri. The API objects share the http client of Depo, and
 * both paged methods use the same page size.
 */
import { type Sonuc, sonucAl } from '#common/core/errors/sonuc.ts'
import { dolu } from '#common/core/model/metin.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { CariBelgeApi } from '#product/api/api/cari_belge_api.ts'
import { CariHesapApi } from '#product/api/api/cari_hesap_api.ts'
import { MusteriApi } from '#product/api/api/musteri_api.ts'
import type { MusteriGetAllByFilterDTO } from '#product/api/model/musteri.ts'
import { BorcDurumu, CariIslemTip } from '#product/api/model/ortak.ts'
import { Depo, listeSayfasi, oku } from '#product/api/veri.ts'
import { type PdfBelge, pdfAl, pdfDosyaAdi } from '#product/shared/belge/pdf_belge.ts'
import { hesapKartiOku } from '#product/shared/hesap/hesap_okuma.ts'
import { makbuzKodlari } from '#product/shared/kasa/kasa_cevirileri.ts'
import { tarihKosullari } from '#product/shared/liste/tarih_kosullari.ts'
import type { FinansBelgesi, FinansBelgesiTuru } from '../model/finans_belgesi.ts'
import type { MusteriFiltresi, MusteriSuzgeci } from '../model/musteri_filtresi.ts'
import type { MusteriKarti, MusteriSatiri } from '../model/musteri_modelleri.ts'
import { durumlar, kiraBelgesi, makbuz, musteriKarti, musteriSatiri } from './musteri_cevirileri.ts'

const sayfaBoyu = 20

/**
 * Turns the one quick filter into the two request fields that it can stand for. 'tumu' adds no
 * condition, 'borclu' asks by debt, and the remaining keys are customer states which durumlar
 * translates into a code.
 */
const suzgecKosulu = (suzgec: MusteriSuzgeci): Pick<MusteriGetAllByFilterDTO, 'durum' | 'borcDurumu'> => {
  if (suzgec === 'tumu') return {}
  return suzgec === 'borclu' ? { borcDurumu: BorcDurumu.Borclu } : { durum: durumlar.kod(suzgec) }
}

/** Customers. Never throws. */
export class MusteriRepository extends Depo {
  /**
   * Field initialisers run after the constructor of Depo has returned, so this.http can be read
   * here.
   */
  readonly #musteri = new MusteriApi(this.http)
  readonly #cariHesap = new CariHesapApi(this.http)
  readonly #cariBelge = new CariBelgeApi(this.http)

  liste(
    { arama, suzgec, tarih, ...ayniAdli }: MusteriFiltresi,
    sayfa = 1,
  ): Promise<Sonuc<SayfaliListe<MusteriSatiri>>> {
    // Whatever the filter holds besides arama, suzgec and tarih is sent under its own name, so a
    // new filter field must be named as the request names it. Being spread first, it can't replace
    // the paging.
    const istek = {
      ...ayniAdli,
      pageNumber: sayfa,
      pageRows: sayfaBoyu,
      arama: dolu(arama),
      ...suzgecKosulu(suzgec),
      ...tarihKosullari(tarih),
    }
    return oku(
      () => this.#musteri.apiMusteriGetAllPost(istek),
      (liste) => listeSayfasi(liste, sayfa, 'id', musteriSatiri),
      'Müşteri listesi alınamadı.',
    )
  }

  kart(id: string): Promise<Sonuc<MusteriKarti>> {
    const yedek = 'Müşteri kartı alınamadı.'
    // hesapKartiOku yields a list that is spread into the arguments of musteriKarti. Both run
    // inside the callback, so a failure in the mapping becomes a result too.
    return sonucAl(async () => musteriKarti(...(await hesapKartiOku(this.#cariHesap, id, yedek))), yedek)
  }

  finansBelgeleri(
    cariHesapId: string,
    tur: FinansBelgesiTuru,
    sayfa = 1,
  ): Promise<Sonuc<SayfaliListe<FinansBelgesi>>> {
    const yedek = 'Belgeler alınamadı.'
    const sayfalama = { pageNumber: sayfa, pageRows: sayfaBoyu }
    // Rents are account movements, not receipts, so they come from another endpoint and the page
    // is built by hand. A reply without rows or total becomes an empty page with a total of 0.
    if (tur === 'kira') {
      const istek = { hesapId: cariHesapId, islemTipleri: [CariIslemTip.Kira], ...sayfalama }
      return oku(
        () => this.#cariHesap.apiCariHesapGetHareketlerPost(istek),
        ({ satirlar = [], totalRecords = 0 }) =>
          new SayfaliListe({ satirlar: satirlar.map(kiraBelgesi), toplamKayit: totalRecords, sayfa }),
        yedek,
      )
    }
    const istek = { belgeTuru: makbuzKodlari[tur], cariHesapId, ...sayfalama }
    return oku(
      () => this.#cariBelge.apiCariBelgeGetAllPost(istek),
      (liste) => listeSayfasi(liste, sayfa, 'id', (id, dto) => makbuz(tur, id, dto)),
      yedek,
    )
  }

  ozetPdf({ id, adSoyad }: MusteriKarti): Promise<Sonuc<PdfBelge>> {
    return this.#pdf(
      '/api/CariHesap/MusteriOzetiPdf',
      id,
      pdfDosyaAdi('Musteri-Ozeti', adSoyad),
      'Müşteri özeti alınamadı.',
    )
  }

  kiraPdf(belgeId: string, belgeNo: string | undefined): Promise<Sonuc<PdfBelge>> {
    return this.#pdf(
      '/api/Konaklama/KiraBelgePdf',
      belgeId,
      pdfDosyaAdi('Kira-Belgesi', belgeNo),
      'Kira belgesi alınamadı.',
    )
  }

  #pdf(yol: string, id: string, dosyaAdi: string, yedek: string): Promise<Sonuc<PdfBelge>> {
    return sonucAl(() => pdfAl(this.http, { yol, dosyaAdi, sorgu: { id } }), yedek)
  }
}
