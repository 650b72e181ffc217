/*
 * Asks the server about scanned codes and about the ids they lead to, and turns the answers into
 * the models of this feature. Each method hands oku or okuVarsa a request, a mapper and a Turkish
 * message. The mappers decide what counts as found: some give undefined for a code without a
 * usable owner, others throw a TeknikHata when an answer lacks the id that its model needs.
 */
import { TeknikHata } from '#common/core/errors/hata.ts'
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { dolu } from '#common/core/model/metin.ts'
import { Para } from '#common/core/para/para.ts'
import { CariHesapApi } from '#product/api/api/cari_hesap_api.ts'
import { KonaklamaApi } from '#product/api/api/konaklama_api.ts'
import { OkutmaOturumuApi } from '#product/api/api/okutma_oturumu_api.ts'
import { StokApi } from '#product/api/api/stok_api.ts'
import { type KodTablosu, kodTablosu } from '#product/api/kit/kodlar.ts'
import type { CariQrEslesmeDTO } from '#product/api/model/cari_hesap.ts'
import { OkutmaBelgeTuru, type OkutmaOkutSonucDTO, OkutmaSonucTuru } from '#product/api/model/okutma.ts'
import { CariHesapKartTip } from '#product/api/model/ortak.ts'
import type { StokListeDTO } from '#product/api/model/stok.ts'
import { Depo, idliler, oku, okuVarsa } from '#product/api/veri.ts'
import { birimler } from '#product/shared/stok/birimler.ts'
import { stokBirimEtiketleri } from '#product/shared/stok/stok_birimi.ts'
import type { MasaustuOturumu, OkutmaBelgesi, OkutmaSatiri } from '../model/masaustu_oturumu.ts'
import type {
  OkutAcikKonaklama,
  OkutMusteriOzeti,
  OkutulanMusteri,
  OkutulanStok,
} from '../model/okutma_modelleri.ts'

/** Finds what a code belongs to, and what one wants to know of it at once. Never throws. */
export class OkutmaRepository extends Depo {
  /**
   * Field initialisers run after the base constructor, so the clients can take the http that Depo
   * provides.
   */
  readonly #cariHesap = new CariHesapApi(this.http)
  readonly #stok = new StokApi(this.http)
  readonly #konaklama = new KonaklamaApi(this.http)
  readonly #oturum = new OkutmaOturumuApi(this.http)

  /** The id of the stock card with this barcode. */
  stokBarkodla(barkod: string): Promise<Sonuc<string | undefined>> {
    // No match is a success with undefined, which callers have to tell apart from a failed
    // request.
    return okuVarsa(
      () => this.#stok.apiStokBarkodlaBulGet({ barkod }),
      (eslesme) => eslesme?.id,
      'Stok kartı alınamadı.',
    )
  }

  musteriQr(kod: string): Promise<Sonuc<OkutulanMusteri | undefined>> {
    return okuVarsa(() => this.#cariHesap.apiCariHesapQrIleBulPost({ kod }), musteri, 'Müşteri bulunamadı.')
  }

  /** Joins the session of a desktop screen; gives nothing where there is none. */
  katil(kod: string): Promise<Sonuc<MasaustuOturumu | undefined>> {
    return okuVarsa(
      () => this.#oturum.apiOkutmaOturumuKatilPost({ kod }),
      (oturum = {}) => {
        // An answer with the document type alone still makes a session, with all three counts at
        // 0. Without a type the && below gives undefined, and that is how a missing session
        // reaches the caller.
        const { belgeTuru, musteriSayisi = 0, stokSayisi = 0, toplamAdet = 0 } = oturum
        return belgeTuru && { belge: belgeler.oku(belgeTuru), musteriSayisi, stokSayisi, toplamAdet }
      },
      'Oturuma katılınamadı.',
    )
  }

  /** Sends what was scanned to the desktop screen, where the server finds out what it is. */
  okut(kod: string, deger: string, adet: number): Promise<Sonuc<OkutmaSatiri>> {
    return okuVarsa(
      () => this.#oturum.apiOkutmaOturumuOkutPost({ kod, deger, adet }),
      (sonuc = {}) => okutmaSatiri(sonuc, adet),
      'Okutma gönderilemedi.',
    )
  }

  okunanStok(id: string): Promise<Sonuc<OkutulanStok>> {
    return oku(() => this.#stok.apiStokGetByIdGet({ id }), stok, 'Stok kartı alınamadı.')
  }

  /** One page of them: nobody has more beds. */
  acikKonaklamalar(cariHesapId: string): Promise<Sonuc<OkutAcikKonaklama[]>> {
    // No second page is asked for, so whatever the caller counts or lists comes from these rows.
    const istek = { pageNumber: 1, pageRows: 20, cariHesapId }
    return okuVarsa(
      () => this.#konaklama.apiKonaklamaGetAktifListePost(istek),
      (liste) =>
        idliler(liste?.pageData, 'konaklamaId', (konaklamaId, { yer, girisTarihi }) => ({
          konaklamaId,
          yer,
          girisTarihi,
        })),
      'Konaklamalar alınamadı.',
    )
  }

  musteriOzeti(id: string): Promise<Sonuc<OkutMusteriOzeti>> {
    // The model requires both amounts, hence dtodan; a stock card may lack its price and goes
    // through dtodanBos.
    return oku(
      () => this.#cariHesap.apiCariHesapGetOzetGet({ id }),
      ({ bakiye, vadesiGecen }) => ({ bakiye: Para.dtodan(bakiye), vadesiGecen: Para.dtodan(vadesiGecen) }),
      'Bakiye alınamadı.',
    )
  }
}

/** Nobody, when the code belongs to an account that is not scanned or not in use. */
function musteri({
  id,
  kartTuru,
  aktif,
  hesapKodu,
  gorunenAd,
}: CariQrEslesmeDTO = {}): OkutulanMusteri | undefined {
  const taninan = kartTuru === CariHesapKartTip.Musteri || kartTuru === CariHesapKartTip.Diger
  // Only an explicit false rules an account out: one whose aktif is missing counts as in use.
  if (!id || !taninan || aktif === false) return undefined
  // A blank display name gives way to the account code: '  ' with 'M1' becomes 'M1', and with no
  // code at all 'Müşteri'.
  return {
    id,
    hesapKodu: hesapKodu ?? '',
    ad: gorunenAd?.trim() || (hesapKodu ?? 'Müşteri'),
    tur: kartTuru === CariHesapKartTip.Musteri ? 'musteri' : 'diger',
  }
}

function stok(dto: StokListeDTO): OkutulanStok {
  // The id is what further requests and the list of recents go by, so a card without one is a
  // failure and not an empty card.
  if (!dto.id) throw new TeknikHata('Stok kartı alınamadı.')
  return {
    id: dto.id,
    kod: dto.kod ?? '',
    ad: dto.ad ?? '',
    anaBarkod: dolu(dto.barkod),
    raf: dto.raf,
    birim: dto.birim && stokBirimEtiketleri[birimler.oku(dto.birim)],
    satisFiyati: Para.dtodanBos(dto.satisFiyati),
    kalan: dto.kalan,
    aktif: dto.aktif !== false,
  }
}

/**
 * Maps the server's document types to the keys that okutmaBelgeEtiketleri and stokAlirMi work
 * with. The class above reads it only inside a callback, when this constant has long been set.
 */
const belgeler: KodTablosu<OkutmaBelgeTuru, OkutmaBelgesi> = kodTablosu(OkutmaBelgeTuru, {
  Tahsilat: 'tahsilat',
  YeniGiris: 'yeniGiris',
  Satis: 'satis',
  Alis: 'alis',
  MusteriKarti: 'musteriKarti',
})

function okutmaSatiri(dto: OkutmaOkutSonucDTO, gonderilen: number): OkutmaSatiri {
  // The order matters, as each default leans on the name before it. With 12 sent and neither
  // number answered, both become 12; with only a total of 30 answered, the row says 12 added and
  // 30 in all. okutmaylaDurum takes equal numbers for the first piece of an item.
  const { tur, musteriId, stokId, adet = gonderilen, toplamAdet = adet } = dto
  // The kind and its own id must come together: a customer answer that carries only a stokId falls
  // through to the throw.
  if (tur === OkutmaSonucTuru.Musteri && musteriId) {
    const { hesapKodu: kod = '', gorunenAd: ad = '' } = dto
    return { tur: 'musteri', id: musteriId, kod, ad, adet, toplamAdet }
  }
  if (tur === OkutmaSonucTuru.Stok && stokId) {
    const { stokKod: kod = '', stokAd: ad = '' } = dto
    return { tur: 'stok', id: stokId, kod, ad, adet, toplamAdet }
  }
  // Without a known kind and id there is no row to show, so the scan must not pass for one that
  // was taken.
  throw new TeknikHata('Okutma kaydedilemedi.')
}
