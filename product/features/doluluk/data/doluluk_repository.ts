/*
 * Fetches the occupancy boards of the house, of one floor and of one room, and maps each reply to
 * a model whose required fields are filled. Each public method hands `oku` a request, a mapping
 * and the fallback message, and gets back a `Sonuc`. `doluluk` supplies the two bed counts at
 * every level, while `odaPano` and `yatak` build a room with its beds.
 */
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { dolu } from '#common/core/model/metin.ts'
import { Para } from '#common/core/para/para.ts'
import { DolulukApi } from '#product/api/api/doluluk_api.ts'
import { kodTablosu } from '#product/api/kit/kodlar.ts'
import type { OdaPanoDTO, YatakPanoHucreDTO } from '#product/api/model/doluluk.ts'
import { KiralamaTipi, OdaTipi } from '#product/api/model/ortak.ts'
import { Depo, idliler, oku } from '#product/api/veri.ts'
import type { Doluluk, KatlarPano, KatPano, OdaPano, Yatak } from '../model/doluluk_modelleri.ts'

const yedek = 'Doluluk bilgisi alınamadı.'

/**
 * Maps the room type code of a reply to its label; code 2, for one, reads "Çift Kişilik".
 */
const odaTipiEtiketleri = kodTablosu(OdaTipi, {
  Tek: 'Tek Kişilik',
  Cift: 'Çift Kişilik',
  UcKisilik: 'Üç Kişilik',
  DortKisilik: 'Dört Kişilik',
  Kogus: 'Koğuş',
})

const kiralamaTipiEtiketleri = kodTablosu(KiralamaTipi, {
  TumOda: 'Tüm Oda',
  Yatak: 'Yatak',
})

/** Reads the occupancy boards. Never throws. */
export class DolulukRepository extends Depo {
  /**
   * Field initialisers run after the `Depo` constructor, which is why `this.http` can be read
   * here.
   */
  readonly #api = new DolulukApi(this.http)

  /** All floors and, where `arama` is not blank, the customers and rooms that match it. */
  katlar(arama: string): Promise<Sonuc<KatlarPano>> {
    // `idliler` drops entries without their id, since rows are keyed and opened by it. `arama` is
    // taken from the reply rather than the argument, so it belongs to the hits beside it.
    return oku(
      () => this.#api.apiDolulukGetKatlarPanoGet({ arama: dolu(arama) }),
      (pano) => ({
        ...doluluk(pano),
        arama: pano.arama,
        katlar: idliler(pano.katlar, 'katId', (katId, kat) => ({
          ...doluluk(kat),
          katId,
          katAdi: kat.katAdi ?? 'Kat',
          odaSayisi: kat.odaSayisi ?? 0,
        })),
        musteriSonuclari: idliler(pano.musteriSonuclari, 'cariHesapId', (cariHesapId, musteri) => ({
          cariHesapId,
          ad: musteri.ad ?? 'Müşteri',
          odaId: musteri.odaId,
          yer: musteri.yer,
          gecikmeVar: musteri.gecikmeVar ?? false,
        })),
        odaSonuclari: idliler(pano.odaSonuclari, 'odaId', (odaId, oda) => ({
          ...doluluk(oda),
          odaId,
          katAdi: oda.katAdi ?? '',
          odaNo: oda.odaNo ?? '',
        })),
      }),
      yedek,
    )
  }

  /**
   * A reply without `katId` takes the id that was asked for. A room counts as active unless the
   * reply says otherwise.
   */
  kat(katId: string, arama: string, sadeceBoslar: boolean): Promise<Sonuc<KatPano>> {
    // A blank search becomes undefined, so `' '` filters by nothing.
    const filtre = { katId, sadeceBoslar, arama: dolu(arama) }
    return oku(
      () => this.#api.apiDolulukGetKatPanoPost(filtre),
      (pano) => ({
        ...doluluk(pano),
        katId: pano.katId ?? katId,
        katAdi: pano.katAdi ?? 'Kat',
        odalar: idliler(pano.odalar, 'odaId', (odaId, oda) => ({
          ...doluluk(oda),
          odaId,
          odaNo: oda.odaNo ?? '',
          odaTipi: odaTipiEtiketleri.oku(oda.odaTipi),
          aktif: oda.aktif ?? true,
        })),
      }),
      yedek,
    )
  }

  oda(odaId: string): Promise<Sonuc<OdaPano>> {
    return oku(
      () => this.#api.apiDolulukGetOdaPanoGet({ id: odaId }),
      (pano) => odaPano(odaId, pano),
      yedek,
    )
  }
}

/**
 * Returns just the two counts, so spreading it into a model brings no other field of the reply
 * along. A missing count is 0.
 */
function doluluk(dto: Partial<Doluluk>): Doluluk {
  return { toplamKapasite: dto.toplamKapasite ?? 0, doluSayisi: dto.doluSayisi ?? 0 }
}

/**
 * The room's raw price is passed to each bed, which picks between the two before converting. A
 * reply without `hucreler` gives a room with no beds.
 */
function odaPano(odaId: string, dto: OdaPanoDTO): OdaPano {
  return {
    ...doluluk(dto),
    odaId: dto.odaId ?? odaId,
    odaNo: dto.odaNo ?? '',
    katId: dto.katId,
    katAdi: dto.katAdi,
    odaTipi: odaTipiEtiketleri.oku(dto.odaTipi),
    kiralamaTipi: kiralamaTipiEtiketleri.oku(dto.kiralamaTipi),
    aktif: dto.aktif ?? true,
    aylikFiyat: Para.dtodanBos(dto.aylikFiyat),
    yataklar: (dto.hucreler ?? []).map((hucre) => yatak(hucre, dto.aylikFiyat)),
  }
}

/**
 * `??` falls back only on a missing price. In a room at 9000 a bed without a price costs 9000, and
 * one at 0 stays free; `||` would charge 9000 for both.
 */
function yatak(hucre: YatakPanoHucreDTO, odaFiyati: number | undefined): Yatak {
  return {
    yatakNo: hucre.yatakNo ?? 'Yatak',
    yatakId: hucre.yatakId,
    aktif: hucre.aktif ?? true,
    dolu: hucre.dolu ?? false,
    cariHesapId: hucre.cariHesapId,
    konaklamaId: hucre.konaklamaId,
    musteriAdi: hucre.musteriAdi,
    girisTarihi: hucre.girisTarihi,
    sonrakiOdemeTarihi: hucre.sonrakiOdemeTarihi,
    kalanBorc: Para.dtodan(hucre.kalanBorc),
    gecikmeVar: hucre.gecikmeVar ?? false,
    aylikFiyat: Para.dtodanBos(hucre.aylikFiyat ?? odaFiyati),
  }
}
