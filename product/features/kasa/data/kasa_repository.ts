/*
 * Reads and writes the cash desk through two server APIs and hands back results in the terms of
 * the model. Filters and receipts become request bodies on the way out, and the translation
 * functions turn the replies into model values on the way in. Failures come back as a result with
 * a Turkish message, so callers test the result and need no catch.
 */
import { TeknikHata } from '#common/core/errors/hata.ts'
import { type Sonuc, sonucAl } from '#common/core/errors/sonuc.ts'
import { yolParcasi } from '#common/core/http/yol_parcasi.ts'
import { dolu } from '#common/core/model/metin.ts'
import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { gunBasi } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import { CariBelgeApi } from '#product/api/api/cari_belge_api.ts'
import { KasaApi } from '#product/api/api/kasa_api.ts'
import { CariBelgeTip } from '#product/api/model/ortak.ts'
import { Depo, idliler, listeSayfasi, oku, okuVarsa, veri, yaz } from '#product/api/veri.ts'
import { type PdfBelge, pdfAl, pdfDosyaAdi } from '#product/shared/belge/pdf_belge.ts'
import { kanalKodlari, makbuzKodlari } from '#product/shared/kasa/kasa_cevirileri.ts'
import type { MakbuzTuru } from '#product/shared/kasa/makbuz_turu.ts'
import type { AcikBorclar } from '../model/acik_borc.ts'
import type { CariBelge, MakbuzFiltresi, MakbuzSatiri } from '../model/belge.ts'
import type { Defter, DefterFiltresi } from '../model/defter.ts'
import type { KayitSonucu, MakbuzIstegi, MakbuzSecenekleri } from '../model/makbuz_istegi.ts'
import {
  acikAlim,
  acikBorclar,
  cariBelge,
  defterOzeti,
  defterSatiri,
  kayitSonucu,
  makbuzDto,
  makbuzSatiri,
  makbuzSecenekleri,
} from './makbuz_cevirileri.ts'

const sayfaBoyu = 20

/** The cash desk. Never throws. */
export class KasaRepository extends Depo {
  readonly #kasa = new KasaApi(this.http)
  readonly #cariBelge = new CariBelgeApi(this.http)

  /**
   * Fields whose name is the same on both sides pass through `ayniAdli`, the account id among
   * them. Those that need another name or form are taken out and set by hand.
   */
  defter({ gun, kanal, arama, ...ayniAdli }: DefterFiltresi, sayfa = 1): Promise<Sonuc<Defter>> {
    const istek = {
      ...ayniAdli,
      pageNumber: sayfa,
      pageRows: sayfaBoyu,
      tarih: gunBasi(gun),
      islemTip: kanal && kanalKodlari[kanal],
      arama: dolu(arama),
    }
    // The book keeps its rows under `satirlar`, so they are renamed for the shared paging code.
    // The requested account goes along to each row, because the direction of a transfer depends on
    // it.
    return oku(
      () => this.#kasa.apiKasaGetDefterPost(istek),
      (dto) => ({
        ozet: defterOzeti(dto),
        liste: listeSayfasi({ ...dto, pageData: dto.satirlar }, sayfa, 'id', (id, satir) =>
          defterSatiri(id, satir, istek.hesapId),
        ),
      }),
      'Defter alınamadı.',
    )
  }

  /**
   * `yedek` is the message for a failure; a caller with another purpose, such as settling a sale
   * at once, passes its own words.
   */
  makbuzSecenekleri(tur: MakbuzTuru, yedek = 'Seçenekler alınamadı.'): Promise<Sonuc<MakbuzSecenekleri>> {
    return okuVarsa(
      () => this.#cariBelge.apiCariBelgeGetFormSecenekleriGet({ belgeTuru: makbuzKodlari[tur] }),
      makbuzSecenekleri,
      yedek,
    )
  }

  makbuzlar(
    { arama, tur, ...ayniAdli }: MakbuzFiltresi,
    sayfa = 1,
  ): Promise<Sonuc<SayfaliListe<MakbuzSatiri>>> {
    // The kind goes out as its server code, while the remaining filter fields keep their names.
    const istek = {
      ...ayniAdli,
      pageNumber: sayfa,
      pageRows: sayfaBoyu,
      belgeTuru: makbuzKodlari[tur],
      arama: dolu(arama),
    }
    return oku(
      () => this.#cariBelge.apiCariBelgeGetAllPost(istek),
      (liste) => listeSayfasi(liste, sayfa, 'id', makbuzSatiri),
      'Makbuzlar alınamadı.',
    )
  }

  /** What a customer owes. */
  acikBorclar(cariHesapId: string): Promise<Sonuc<AcikBorclar>> {
    // An empty reply counts as no debts, not as a failure; the translation accepts a missing body
    // and gives an empty list.
    return okuVarsa(
      () => this.#cariBelge.apiCariBelgeGetAcikBorclarGet({ cariHesapId }),
      acikBorclar,
      'Açık borçlar alınamadı.',
    )
  }

  /** What is still to pay of a supplier's purchases, or of one of them. */
  acikAlimlar(cariHesapId: string, alisId?: string): Promise<Sonuc<AcikBorclar>> {
    // The server is asked for all purchases of the account even when one is wanted, and the choice
    // is made here. A purchase with nothing left to pay is dropped in both cases, so a given id
    // can lead to an empty list.
    return okuVarsa(
      () => this.#kasa.apiKasaGetAcikAlisBelgeleriGet({ cariHesapId }),
      (alimlar) => ({
        satirlar: idliler(alimlar, 'id', acikAlim).filter(
          ({ id, kalan }) => kalan.kurus > 0 && (alisId === undefined || id === alisId),
        ),
        belgeDisiBakiye: Para.sifir,
        alacak: Para.sifir,
      }),
      'Açık alımlar alınamadı.',
    )
  }

  belge(id: string): Promise<Sonuc<CariBelge>> {
    // The requested id is passed on as a fallback for a reply that does not repeat it.
    return oku(
      () => this.#cariBelge.apiCariBelgeGetByIdIdGet({ id }),
      (dto) => cariBelge(id, dto),
      'Belge detayı alınamadı.',
    )
  }

  /**
   * `damga` is the stamp of the receipt as it was read; it goes to the server together with the
   * reason.
   */
  iptal(istek: { id: string; damga: string | undefined; neden: string }): Promise<Sonuc<void>> {
    return yaz(() => this.#cariBelge.apiCariBelgeCancelPost(istek), 'İptal edilemedi.')
  }

  makbuzPdf({ id, tur, belgeNo }: CariBelge): Promise<Sonuc<PdfBelge>> {
    // Only collections get their own file name; any other kind is named as a payment.
    const dosyaAdi = pdfDosyaAdi(
      tur === CariBelgeTip.TahsilatMakbuzu ? 'Tahsilat-Makbuzu' : 'Tediye-Makbuzu',
      belgeNo,
    )
    return sonucAl(
      () => pdfAl(this.http, { yol: `/api/CariBelge/Pdf/${yolParcasi(id)}`, dosyaAdi }),
      'Makbuz alınamadı.',
    )
  }

  kaydet(istek: MakbuzIstegi, anahtar: string): Promise<Sonuc<KayitSonucu>> {
    const tahsilat = istek.tur === 'tahsilat'
    // The key goes inside the body and must be the same when an attempt is repeated, as the server
    // uses it to recognise a receipt it has already stored.
    const govde = makbuzDto(istek, anahtar)
    const okunamadi = 'Kaydın sonucu okunamadı.'
    // The reply is unpacked inside this wrapper, so an error thrown there ends as a failed result
    // like a failed request does.
    return sonucAl(
      async () => {
        const dto = veri(
          tahsilat
            ? await this.#cariBelge.apiCariBelgeCreateTahsilatPost(govde)
            : await this.#cariBelge.apiCariBelgeCreateTediyePost(govde),
          okunamadi,
        )
        // The reply may name the receipt in either field; `belgeId` goes first.
        const id = dto.belgeId || dto.id
        // Without an id the receipt can neither be looked up nor be shown as saved. A technical
        // error, unlike a refusal, leaves open whether it was stored.
        if (!id) throw new TeknikHata(okunamadi)
        return kayitSonucu(id, dto)
      },
      tahsilat ? 'Tahsilat kaydedilemedi.' : 'Kasa çıkışı kaydedilemedi.',
    )
  }
}
