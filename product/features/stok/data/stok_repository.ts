import type { AxiosInstance } from 'axios'
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { Para } from '#common/core/para/para.ts'
import { StokApi } from '#product/api/api/stok_api.ts'
import { type KodTablosu, kodTablosu } from '#product/api/kit/kodlar.ts'
import { StokTip } from '#product/api/model/ortak.ts'
import type { StokListeDTO } from '#product/api/model/stok.ts'
import { listeSayfasi, oku } from '#product/api/veri.ts'
import { birimler } from '#product/shared/model/birimler.ts'
import type { StokFiltresi, StokKarti } from '../model/stok_modelleri.ts'
import type { StokSinifi } from '../model/stok_sinifi.ts'

const sinifKodlari: Readonly<Record<StokSinifi, StokTip>> = {
  mal: StokTip.Mal,
  hizmet: StokTip.Hizmet,
  diger: StokTip.Diger,
}

const siniflar: KodTablosu<StokTip, StokSinifi> = kodTablosu(StokTip, {
  Mal: 'mal',
  Hizmet: 'hizmet',
  Diger: 'diger',
})

const aktiflik = { tumu: undefined, aktif: true, pasif: false }

/** Stock cards. Never throws: every failure comes back as a `Sonuc`. */
export class StokRepository {
  readonly #api: StokApi

  constructor(http: AxiosInstance) {
    this.#api = new StokApi(http)
  }

  liste({ arama, sinif, durum }: StokFiltresi, { sayfa = 1 } = {}): Promise<Sonuc<SayfaliListe<StokKarti>>> {
    const istek = {
      pageNumber: sayfa,
      pageRows: 20,
      arama: arama.trim() || undefined,
      aktif: aktiflik[durum],
      tip: sinif && sinifKodlari[sinif],
    }
    return oku(
      () => this.#api.apiStokGetAllPost(istek),
      (liste) => listeSayfasi(liste, sayfa, 'id', stokKarti),
      'Stok kartları alınamadı.',
    )
  }

  kart(id: string): Promise<Sonuc<StokKarti>> {
    return oku(
      () => this.#api.apiStokGetByIdGet({ id }),
      (dto) => stokKarti(dto.id ?? id, dto),
      'Stok kartı alınamadı.',
    )
  }
}

function stokKarti(id: string, dto: StokListeDTO): StokKarti {
  return {
    id,
    kod: dto.kod ?? '',
    ad: dto.ad ?? '',
    sinif: siniflar.oku(dto.tip),
    birim: birimler.oku(dto.birim),
    satisFiyati: Para.dtodan(dto.satisFiyati),
    aktif: dto.aktif ?? true,
  }
}
