import { islemler } from '#product/api/islemler.ts'
import { ayarlar } from './islemler/ayarlar.ts'
import { cikis } from './islemler/cikis.ts'
import { doluluk } from './islemler/doluluk.ts'
import { giris } from './islemler/giris.ts'
import { konaklamaDegisiklikleri } from './islemler/konaklama_degisiklikleri.ts'
import { konaklamaIptali } from './islemler/konaklama_iptali.ts'
import { konaklamaListesi } from './islemler/konaklama_listesi.ts'
import type { Cagri } from './islemler/sunan.ts'
import { Rotalar } from './rotalar.ts'

/** Every operation by the name of the client's method. */
export const sunulan: Record<string, (girdi: never, cagri: Cagri) => unknown> = {
  ...ayarlar,
  ...doluluk,
  ...konaklamaListesi,
  ...giris,
  ...cikis,
  ...konaklamaDegisiklikleri,
  ...konaklamaIptali,
}

export const rotalar = new Rotalar(islemler)
