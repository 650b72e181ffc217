/*
 * Turns questions about sales or purchases into requests and their answers into results, so that
 * callers test for Basarisiz instead of catching. A reading pairs a request with a mapping and a
 * message for failure; a write sends what an earlier detay brought. The stamp and the `gelen`
 * record of that reading go back with a change or a cancellation, so a document has to be read
 * before it can be changed. The kind of document enters only through the injected client and
 * definition.
 */
import type { AxiosInstance } from 'axios'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc, sonucAl } from '#common/core/errors/sonuc.ts'
import { dolu } from '#common/core/model/metin.ts'
import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { Para } from '#common/core/para/para.ts'
import { TicariBelgeOdemeDurumu } from '#product/api/model/ticari_belge.ts'
import { listeSayfasi, oku, okuVarsa, yaz, yazId } from '#product/api/veri.ts'
import { type PdfBelge, pdfAl, pdfDosyaAdi } from '#product/shared/belge/pdf_belge.ts'
import type { BelgeFiltresi, BelgeKapsami, BelgeSuzgeci } from '../model/belge_filtresi.ts'
import type { BelgeIslemi, BelgeIstegi, HesapIstegi } from '../model/belge_istegi.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import {
  type BelgeKaydi,
  type BelgeTutarlari,
  belgeSurumu,
  gecerliMakbuzlar,
  type TicariBelge,
  type TicariBelgeOzeti,
} from '../model/ticari_belge.ts'
import {
  belgeTutarlari,
  guncelleDto,
  hesaplaDto,
  odemeDto,
  olusturDto,
  ticariBelge,
  ticariBelgeOzeti,
} from './belge_cevirileri.ts'
import type { BelgeIstemcisi } from './belge_istemcisi.ts'

/**
 * Filters without an entry, `tumu` and `iptallerDahil`, give undefined, so the request asks for no
 * payment state.
 */
const odemeDurumlari: Partial<Record<BelgeSuzgeci, TicariBelgeOdemeDurumu>> = {
  acik: TicariBelgeOdemeDurumu.Acik,
  kapali: TicariBelgeOdemeDurumu.Kapali,
}

/** Sales or purchases, whichever the client is for. Never throws. */
export class TicariBelgeRepository {
  /**
   * `http` serves the PDF alone; the other requests go through `istemci`. Of the definition, `ad`
   * and `odeme` word the messages and `satirlarSirali` is for the mapping in detay.
   */
  constructor(
    private readonly http: AxiosInstance,
    private readonly istemci: BelgeIstemcisi,
    private readonly tanim: Pick<BelgeTanimi, 'ad' | 'odeme' | 'satirlarSirali'>,
  ) {}

  liste(
    { suzgec, arama, tarih, ...ayniAdli }: BelgeFiltresi,
    sayfa = 1,
  ): Promise<Sonuc<SayfaliListe<TicariBelgeOzeti>>> {
    // For `acik` on page 2 this asks for pageNumber 2 of 20 rows, iptalDahil false and the state
    // Acik. A field added to the filter reaches the request under its own name through the rest
    // spread.
    const istek = {
      ...ayniAdli,
      ...kapsamDto({ arama, tarih }),
      pageNumber: sayfa,
      pageRows: 20,
      iptalDahil: suzgec === 'iptallerDahil',
      odemeDurumu: odemeDurumlari[suzgec],
    }
    return oku(
      () => this.istemci.liste(istek),
      (liste) => listeSayfasi(liste, sayfa, 'id', ticariBelgeOzeti),
      `${this.tanim.ad} belgeleri alınamadı.`,
    )
  }

  /** What is still open of all documents in sight, whatever their state. */
  toplamKalan(kapsam: BelgeKapsami): Promise<Sonuc<Para>> {
    return oku(
      () => this.istemci.ozet(kapsamDto(kapsam)),
      ({ kalan }) => Para.dtodan(kalan),
      'Özet alınamadı.',
    )
  }

  detay(id: string): Promise<Sonuc<TicariBelge>> {
    return oku(
      () => this.istemci.detay(id),
      (dto) => ticariBelge(id, dto, this.tanim),
      `${this.tanim.ad} belgesi alınamadı.`,
    )
  }

  /** Fails with a conflict where somebody has changed the document since it came. */
  async degismemisMi(gelen: BelgeKaydi): Promise<Sonuc<void>> {
    // Reads the document afresh instead of trusting a cached one. A failed reading is passed on as
    // it is, so that 409 stands for a real difference and not for a lost connection.
    const simdiki = await this.detay(gelen.id)
    if (simdiki instanceof Basarisiz) return simdiki
    // Stamps of the lines count too: a document whose own stamp is unchanged still differs if one
    // line has a new stamp.
    return belgeSurumu(simdiki.deger.gelen) === belgeSurumu(gelen)
      ? new Basarili(undefined)
      : new Basarisiz(new TeknikHata('Belge değişmiş.', 409))
  }

  /** The number that the next document is likely to get. */
  sonrakiNo(): Promise<Sonuc<string | undefined>> {
    // An answer without a number is a success with undefined, not a failure.
    return okuVarsa(
      () => this.istemci.sonrakiNo(),
      (dto) => dto?.belgeNo,
      `${this.tanim.ad} no alınamadı.`,
    )
  }

  hesapla(istek: HesapIstegi): Promise<Sonuc<BelgeTutarlari>> {
    return oku(() => this.istemci.hesapla(hesaplaDto(istek)), belgeTutarlari, 'Tutarlar hesaplanamadı.')
  }

  /**
   * The client supplies just the path and the file name's prefix; the download itself runs on
   * `http`, with the id as its query.
   */
  pdf({ id, belgeNo }: TicariBelge): Promise<Sonuc<PdfBelge>> {
    const { yol, dosyaOnEki } = this.istemci.pdf
    const istek = { yol, sorgu: { id }, dosyaAdi: pdfDosyaAdi(dosyaOnEki, belgeNo) }
    return sonucAl(() => pdfAl(this.http, istek), `${this.tanim.ad} belgesi alınamadı.`)
  }

  /** Gives the id of the document. */
  kaydet({ belge, odeme }: BelgeIslemi, anahtar: string): Promise<Sonuc<string>> {
    const { ad } = this.tanim
    // A stored document takes the update path before the payment is looked at, so neither `odeme`
    // nor `anahtar` is sent for it.
    if (belge.gelen) return this.#guncelle(belge.gelen, belge)
    if (!odeme)
      return yazId(() => this.istemci.olustur(olusturDto(belge), anahtar), `${ad} belgesi kaydedilemedi.`)
    // Document and payment travel in one call under one key, and the message names both because
    // they are saved or refused together.
    return yazId(
      () => this.istemci.olusturVeOde(olusturDto(belge), odemeDto(odeme), anahtar),
      `${ad} ve ${this.tanim.odeme.islem} kaydedilemedi.`,
    )
  }

  async #guncelle(gelen: BelgeKaydi, belge: BelgeIstegi): Promise<Sonuc<string>> {
    const sonuc = await yaz(
      () => this.istemci.guncelle(guncelleDto(gelen, belge)),
      `${this.tanim.ad} belgesi kaydedilemedi.`,
    )
    // The id is already known from the stored record, so an update gives the same kind of result
    // as a new save.
    return sonuc instanceof Basarisiz ? sonuc : new Basarili(gelen.id)
  }

  /** Cancels a document and the receipts that are linked to it. */
  iptal(belge: TicariBelge, neden: string): Promise<Sonuc<void>> {
    const { id, damga } = belge
    // Receipts that are already cancelled are left out. Each remaining one goes with its own
    // stamp: of two receipts with one cancelled, a single id and stamp is sent.
    const makbuzlar = gecerliMakbuzlar(belge).map((makbuz) => ({ id: makbuz.id, damga: makbuz.damga }))
    return yaz(
      () => this.istemci.iptal({ id, damga, neden, makbuzlar }),
      `${this.tanim.ad} belgesi iptal edilemedi.`,
    )
  }
}

/**
 * Shared by liste and toplamKalan, so that the sum covers the same period and search as the list.
 * Without a period both bounds are undefined, and a blank search text becomes undefined too.
 */
function kapsamDto({ arama, tarih, ...ayniAdli }: BelgeKapsami) {
  return {
    ...ayniAdli,
    tarihBaslangic: tarih?.baslangic,
    tarihBitis: tarih?.bitis,
    arama: dolu(arama),
  }
}
