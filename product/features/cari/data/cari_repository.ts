/*
 * Translates between the current-account models of this feature and the account API, and gives
 * answers as a Sonuc. A card that is read carries both the form input and the DTO it came as, and
 * kaydet later lays the edited fields over that DTO. Lists and ledgers are fetched a page at a
 * time with one shared page size. The helpers oku, yaz and yazId run the calls, each with the
 * message to show when one fails.
 */
import { IsHatasi } from '#common/core/errors/hata.ts'
import { Basarili, type Sonuc, sonucAl } from '#common/core/errors/sonuc.ts'
import { dolu } from '#common/core/model/metin.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { Para } from '#common/core/para/para.ts'
import { CariHesapApi } from '#product/api/api/cari_hesap_api.ts'
import { CariHesapUpdateDTO } from '#product/api/model/cari_hesap.ts'
import { Depo, listeSayfasi, oku, yaz, yazId } from '#product/api/veri.ts'
import { kartTurleri } from '#product/shared/cari/cari_cevirileri.ts'
import { type CariKartTuru, cariKartTurleri } from '#product/shared/cari/cari_kart_turu.ts'
import { hesapHareketi, hesapKartiOku } from '#product/shared/hesap/hesap_okuma.ts'
import type {
  CariEkstresi,
  CariFiltresi,
  CariKarti,
  CariKaydiIstegi,
  CariSatiri,
  EkstreFiltresi,
} from '../model/cari_modelleri.ts'
import { cariGirdisi, cariSatiri, gorunenAd, yazilanAlanlar } from './cari_cevirileri.ts'

const sayfaBoyu = 20
/**
 * With tumu the filter has no value and does not narrow by state, whereas false asks for the
 * passive accounts.
 */
const aktiflik = { tumu: undefined, aktif: true, pasif: false }

/** Current accounts of every kind. Never throws. */
export class CariRepository extends Depo {
  readonly #api = new CariHesapApi(this.http)

  kart(id: string): Promise<Sonuc<CariKarti>> {
    const yedek = 'Cari kart alınamadı.'
    return sonucAl(async () => {
      const [kart, detay] = await hesapKartiOku(this.#api, id, yedek)
      const tur = kartTurleri.oku(detay.kartTuru)
      // The kind decides labels, routes and validation, so a card whose code has no known kind is
      // not built at all. The throw sits inside the callback given to sonucAl, not in kart itself.
      if (!tur) throw new IsHatasi('Bu kart bu ekranda açılamaz.')
      // gelen keeps the update fields that the form does not edit, so that a later save can send
      // them back as they came.
      return {
        ...kart,
        tur,
        gorunenAd: gorunenAd(detay),
        girdi: cariGirdisi(detay),
        gelen: CariHesapUpdateDTO.al({ ...detay, id: kart.id }),
      }
    }, yedek)
  }

  async liste(
    turler: readonly CariKartTuru[],
    { arama, durum, ...ayniAdli }: Omit<CariFiltresi, 'tur'>,
    sayfa = 1,
  ): Promise<Sonuc<SayfaliListe<CariSatiri>>> {
    // No kinds means no rows; answering here keeps a request with an empty kartTurleri from going
    // out.
    if (turler.length === 0) return new Basarili(new SayfaliListe({ satirlar: [], toplamKayit: 0, sayfa }))
    const [tur] = turler
    // Used for the error message alone: [musteri] gives "Müşteriler listesi alınamadı.", two kinds
    // give "Hesap listesi alınamadı."
    const ad = tur && turler.length === 1 ? cariKartTurleri[tur].cogulEtiket : 'Hesap'
    const istek = {
      ...ayniAdli,
      pageNumber: sayfa,
      pageRows: sayfaBoyu,
      kartTurleri: turler.map((aday) => kartTurleri.kod(aday)),
      arama: dolu(arama),
      aktif: aktiflik[durum],
      sanalAlanlariHesapla: true,
    }
    return oku(
      () => this.#api.apiCariHesapGetAllPost(istek),
      (liste) => listeSayfasi(liste, sayfa, 'id', cariSatiri),
      `${ad} listesi alınamadı.`,
    )
  }

  hareketler({ id, tarih, ...ayniAdli }: EkstreFiltresi, sayfa = 1): Promise<Sonuc<CariEkstresi>> {
    // Without a tarih both bounds are undefined, which asks for the whole ledger.
    const istek = {
      ...ayniAdli,
      hesapId: id,
      tarihBaslangic: tarih?.baslangic,
      tarihBitis: tarih?.bitis,
      pageNumber: sayfa,
      pageRows: sayfaBoyu,
    }
    // An answer without rows or count becomes an empty page. Giris is shown as borç and cikis as
    // alacak; swapping them would turn the ledger around.
    return oku(
      () => this.#api.apiCariHesapGetHareketlerPost(istek),
      ({ satirlar = [], totalRecords = 0, toplamGiris, toplamCikis, net }) => ({
        liste: new SayfaliListe({ satirlar: satirlar.map(hesapHareketi), toplamKayit: totalRecords, sayfa }),
        toplamBorc: Para.dtodan(toplamGiris),
        toplamAlacak: Para.dtodan(toplamCikis),
        net: Para.dtodan(net),
      }),
      'Hareketler alınamadı.',
    )
  }

  /** Gives the id of the saved account. */
  async kaydet(istek: CariKaydiIstegi, islemAnahtari: string): Promise<Sonuc<string>> {
    const yedek = 'Cari kart kaydedilemedi.'
    const { tur, kart } = istek
    const alanlar = yazilanAlanlar(istek)
    if (kart) {
      // The order of the spreads matters: alanlar comes last so that edited values win over those
      // of the card as it came.
      const sonuc = await yaz(() => this.#api.apiCariHesapUpdatePost({ ...kart.gelen, ...alanlar }), yedek)
      // The id is already known on an update, so success gives that of the card and a failure is
      // passed on as it is.
      return sonuc instanceof Basarili ? new Basarili(kart.id) : sonuc
    }
    // These fields go with a create alone. A missing or empty hesapKodu sets kodOtomatik to true;
    // a typed code sets it to false.
    const kimlik = { islemAnahtari, kartTuru: kartTurleri.kod(tur), kodOtomatik: !alanlar.hesapKodu }
    return yazId(
      () => this.#api.apiCariHesapCreatePost({ ...kimlik, ...alanlar }),
      yedek,
      'Kayıt oluşturuldu ancak kayıt kimliği alınamadı.',
    )
  }
}
