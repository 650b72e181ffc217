import { AlisBelgeApi } from './api/alis_belge_api.ts'
import { CariBelgeApi } from './api/cari_belge_api.ts'
import { CariHesapApi } from './api/cari_hesap_api.ts'
import { DashboardApi } from './api/dashboard_api.ts'
import { DolulukApi } from './api/doluluk_api.ts'
import { IsletmeBilgiApi } from './api/isletme_bilgi_api.ts'
import { KasaApi } from './api/kasa_api.ts'
import { KonaklamaApi } from './api/konaklama_api.ts'
import { KullaniciBildirimTercihiApi } from './api/kullanici_bildirim_tercihi_api.ts'
import { MenuYetkiApi } from './api/menu_yetki_api.ts'
import { MusteriApi } from './api/musteri_api.ts'
import { MusteriHatirlaticiApi } from './api/musteri_hatirlatici_api.ts'
import { OkutmaOturumuApi } from './api/okutma_oturumu_api.ts'
import { PrintAgentApi } from './api/print_agent_api.ts'
import { RaporApi } from './api/rapor_api.ts'
import { SatisBelgeApi } from './api/satis_belge_api.ts'
import { StokApi } from './api/stok_api.ts'
import { UzaktanEtiketApi } from './api/uzaktan_etiket_api.ts'
import type { Islem } from './istemci.ts'

/** Every client class. */
export const istemciler = {
  AlisBelgeApi,
  CariBelgeApi,
  CariHesapApi,
  DashboardApi,
  DolulukApi,
  IsletmeBilgiApi,
  KasaApi,
  KonaklamaApi,
  KullaniciBildirimTercihiApi,
  MenuYetkiApi,
  MusteriApi,
  MusteriHatirlaticiApi,
  OkutmaOturumuApi,
  PrintAgentApi,
  RaporApi,
  SatisBelgeApi,
  StokApi,
  UzaktanEtiketApi,
}

/** The operations of all areas by the names of their methods: what a server has to understand. */
export const islemler: Readonly<Record<string, Islem>> = Object.assign(
  {},
  ...Object.values(istemciler).map((istemci) => istemci.islemler),
)
