/*
 * Reads and writes stock cards, their pictures, summaries and movements through the stock API.
 * Each call is wrapped in `oku`, `okuVarsa` or `yaz` together with a Turkish message for the case
 * of failure, and answers are turned into models by the translation functions. A save branches
 * into creating or updating, depending on whether the request carries a card. An update starts
 * from the record as it was read, so it needs a card that came from `liste` or `detay`.
 */
import { TeknikHata } from '#common/core/errors/hata.ts'
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { degisenler } from '#common/core/kayit/degisenler.ts'
import { dolu } from '#common/core/model/metin.ts'
import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { StokApi } from '#product/api/api/stok_api.ts'
import { Depo, listeSayfasi, oku, okuVarsa, yaz } from '#product/api/veri.ts'
import type { StokHareketFiltresi, StokHareketi, StokOzeti } from '../model/stok_hareketi.ts'
import {
  type StokFiltresi,
  type StokKarti,
  type StokKaydi,
  type StokKaydiIstegi,
  stokBilgileri,
} from '../model/stok_modelleri.ts'
import type { StokSinifi } from '../model/stok_sinifi.ts'
import {
  hareketTurleri,
  kartAlanlari,
  stokHareketi,
  stokKarti,
  stokOzeti,
  stokSiniflari,
} from './stok_cevirileri.ts'

/**
 * 'tumu' becomes undefined and so leaves the state open, whereas 'pasif' sends a real false. The
 * two must not be merged by a truthiness test.
 */
const aktiflik = { tumu: undefined, aktif: true, pasif: false }
const sayfaBoyu = 20

/** Stock cards. Never throws: every failure comes back as a `Sonuc`. */
export class StokRepository extends Depo {
  readonly #api = new StokApi(this.http)

  liste(
    { arama, sinif, durum, ...ayniAdli }: StokFiltresi,
    sayfa = 1,
  ): Promise<Sonuc<SayfaliListe<StokKarti>>> {
    // Search text, state and kind need translating; whatever else the filter holds goes out under
    // its own name.
    const istek = {
      ...ayniAdli,
      pageNumber: sayfa,
      pageRows: sayfaBoyu,
      arama: dolu(arama),
      aktif: aktiflik[durum],
      tip: sinif && stokSiniflari.kod(sinif),
    }
    return oku(
      () => this.#api.apiStokGetAllPost(istek),
      (liste) => listeSayfasi(liste, sayfa, 'id', stokKarti),
      'Stok kartları alınamadı.',
    )
  }

  detay(id: string): Promise<Sonuc<StokKarti>> {
    const yedek = 'Stok kartı alınamadı.'
    return oku(
      () => this.#api.apiStokGetByIdGet({ id }),
      (dto) => {
        // Without an id the card could be neither changed nor deleted later, so such an answer
        // counts as a failure. The throw happens inside the mapper, where `oku` can turn it into a
        // `Sonuc`.
        if (!dto.id) throw new TeknikHata(yedek)
        return stokKarti(dto.id, dto)
      },
      yedek,
    )
  }

  ozet(id: string): Promise<Sonuc<StokOzeti>> {
    return oku(() => this.#api.apiStokGetOzetGet({ id }), stokOzeti, 'Stok özeti alınamadı.')
  }

  /** The newest first. */
  hareketler(
    { tur, ...ayniAdli }: StokHareketFiltresi,
    sayfa = 1,
  ): Promise<Sonuc<SayfaliListe<StokHareketi>>> {
    // `stokId` travels in the rest of the filter. The kind is sent as a list of one, or left
    // undefined for movements of every kind.
    const istek = {
      ...ayniAdli,
      pageNumber: sayfa,
      pageRows: sayfaBoyu,
      siralama: [{ kolon: 'tarih', azalan: true }],
      islemTipleri: tur && [hareketTurleri.kod(tur)],
    }
    return oku(
      () => this.#api.apiStokGetHareketlerPost(istek),
      (liste) => listeSayfasi(liste, sayfa, 'id', stokHareketi),
      'Hareketler alınamadı.',
    )
  }

  /** The picture as an address that an image element takes; nothing where none is stored. */
  resim(id: string): Promise<Sonuc<string | undefined>> {
    // A missing answer and an empty base64 text both give undefined, so no data address without
    // content reaches an image. The address names JPEG, the same type that `resimYukle` gives its
    // file.
    return okuVarsa(
      () => this.#api.apiStokResimGet({ id }),
      (resim) => (resim?.base64 ? `data:image/jpeg;base64,${resim.base64}` : undefined),
      'Resim alınamadı.',
    )
  }

  resimYukle(id: string, ad: string, icerik: Blob): Promise<Sonuc<void>> {
    const dosya = new File([icerik], ad, { type: 'image/jpeg' })
    return yaz(() => this.#api.apiStokResimYuklePost({ id, dosya }), 'Resim yüklenemedi.')
  }

  resimSil(id: string): Promise<Sonuc<void>> {
    return yaz(() => this.#api.apiStokResimSilDelete({ id }), 'Resim silinemedi.')
  }

  /**
   * The stamp goes out with the id, which is why the whole card is asked for. It should be the
   * card as read last, because a write in between changes the stamp.
   */
  sil({ id, damga }: StokKarti): Promise<Sonuc<void>> {
    return yaz(() => this.#api.apiStokDeleteDelete({ id, damga }), 'Stok kartı silinemedi.')
  }

  kaydet(istek: StokKaydiIstegi): Promise<Sonuc<StokKaydi>> {
    const { kart } = istek
    return okuVarsa(
      () => (kart ? this.#degistir(kart, istek) : this.#olustur(istek)),
      (sonuc) => {
        // An update may be answered without an id, since the card's own can stand in for it. A new
        // card has no such fallback, and without an id the caller could not open it, so that case
        // ends in an error although the server may have stored the card.
        const id = sonuc?.id ?? kart?.id
        if (!id) throw new TeknikHata('Kayıt oluşturuldu ancak kayıt kimliği alınamadı.')
        return { id, kod: dolu(sonuc?.kod), icBarkod: dolu(sonuc?.icBarkod) }
      },
      'Stok kartı kaydedilemedi.',
    )
  }

  #olustur({ bilgiler, kodOtomatik = false }: StokKaydiIstegi) {
    return this.#api.apiStokCreatePost({ ...kartAlanlari(bilgiler), kodOtomatik })
  }

  #degistir(kart: StokKarti, { bilgiler, icBarkodOtomatik }: StokKaydiIstegi) {
    // Asks the server to assign the barcode instead of taking the one from the form.
    // `icBarkodYenile` tells whether an old one is being replaced: false for a card that was read
    // without an internal barcode, true for one read with 2000000000008.
    const yeniBarkod = {
      icBarkod: undefined,
      icBarkodOtomatik: true,
      icBarkodYenile: kart.icBarkod !== undefined,
    }
    // Later spreads win: the record as read, then the changed fields, then the barcode request,
    // which must come last to override both the typed barcode and the false flags in `gelen`. Both
    // sides of the comparison take the same route through `kartAlanlari`, so only like is compared
    // with like. A stored code ' K ' is trimmed before comparing and does not count as changed
    // when the form says 'K'.
    return this.#api.apiStokUpdatePut({
      ...kart.gelen,
      ...degisenler(kartAlanlari(stokBilgileri(kart)), kartAlanlari(bilgiler)),
      ...(icBarkodOtomatik && yeniBarkod),
    })
  }

  /** The code that the next card of this kind will get, as far as the server tells. */
  sonrakiKod(sinif: StokSinifi): Promise<Sonuc<string | undefined>> {
    return okuVarsa(
      () => this.#api.apiStokSonrakiKodGet({ tip: stokSiniflari.kod(sinif) }),
      (sonraki) => dolu(sonraki?.kod),
      'Kod önizlemesi alınamadı.',
    )
  }

  sonrakiIcBarkod(): Promise<Sonuc<string>> {
    const yedek = 'İç barkod üretilemedi.'
    return oku(
      () => this.#api.apiStokSonrakiIcBarkodGet(),
      (sonraki) => {
        // Here a missing number is a failure, so a successful result has a barcode to write into
        // the form. `sonrakiKod` is more lenient and passes a missing code on as undefined.
        const icBarkod = dolu(sonraki.icBarkod)
        if (!icBarkod) throw new TeknikHata(yedek)
        return icBarkod
      },
      yedek,
    )
  }
}
