import type { AxiosInstance } from 'axios'
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { Para } from '#common/core/para/para.ts'
import { CariHesapApi } from '#product/api/api/cari_hesap_api.ts'
import { MusteriApi } from '#product/api/api/musteri_api.ts'
import type { MusteriGetAllByFilterDTO, MusteriListeDTO } from '#product/api/model/musteri.ts'
import { BorcDurumu, MusteriDurumu } from '#product/api/model/ortak.ts'
import { listeSayfasi, oku } from '#product/api/veri.ts'
import { tarihKosullari } from '#product/shared/model/tarih_kosullari.ts'
import type { MusteriFiltresi, MusteriKarti, MusteriSatiri } from '../model/musteri_modelleri.ts'
import type { MusteriSuzgeci } from '../model/musteri_suzgeci.ts'

const suzgecKosullari: Readonly<
  Record<MusteriSuzgeci, Pick<MusteriGetAllByFilterDTO, 'durum' | 'borcDurumu'>>
> = {
  tumu: {},
  kaliyor: { durum: MusteriDurumu.Aktif },
  cikisYapti: { durum: MusteriDurumu.EskiMusteri },
  borcluCikisYapti: { durum: MusteriDurumu.BorcluAyrildi },
  borclu: { borcDurumu: BorcDurumu.Borclu },
}

/** Customers. Never throws: every failure comes back as a `Sonuc`. */
export class MusteriRepository {
  readonly #musteri: MusteriApi
  readonly #cariHesap: CariHesapApi

  constructor(http: AxiosInstance) {
    this.#musteri = new MusteriApi(http)
    this.#cariHesap = new CariHesapApi(http)
  }

  liste(
    { arama, suzgec, tarih }: MusteriFiltresi,
    { sayfa = 1 } = {},
  ): Promise<Sonuc<SayfaliListe<MusteriSatiri>>> {
    const istek = {
      pageNumber: sayfa,
      pageRows: 20,
      arama: arama.trim() || undefined,
      ...suzgecKosullari[suzgec],
      ...tarihKosullari(tarih),
    }
    return oku(
      () => this.#musteri.apiMusteriGetAllPost(istek),
      (liste) => listeSayfasi(liste, sayfa, 'id', musteriSatiri),
      'Müşteri listesi alınamadı.',
    )
  }

  kart(id: string): Promise<Sonuc<MusteriKarti>> {
    return oku(
      () => this.#cariHesap.apiCariHesapGetByIdGet({ id }),
      ({ gorunenAd, hesapKodu, ...ad }) => ({ id, adSoyad: gorunenAd ?? adSoyad(ad), hesapKodu }),
      'Müşteri kartı alınamadı.',
    )
  }
}

function adSoyad({ ad, soyad }: { readonly ad?: string; readonly soyad?: string }): string {
  return [ad, soyad].filter((parca) => parca !== undefined).join(' ')
}

function musteriSatiri(id: string, dto: MusteriListeDTO): MusteriSatiri {
  return {
    id,
    adSoyad: dto.tamAd ?? adSoyad(dto),
    telefon: dto.telefon,
    kaldigiYer: dto.kaldigiYer,
    kalanBorc: Para.dtodan(dto.kalanBorc),
  }
}
