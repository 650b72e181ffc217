import { provider } from '#common/platform/durum/provider.ts'
import { gorunurCariMenulerProvider, musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { type CariKartTuru, cariKartTurleri } from '#product/shared/cari/cari_kart_turu.ts'

/** The kinds of account that the user may see; the same right lets the user write them. */
export const gorunurHesapTurleriProvider = provider((ref): readonly CariKartTuru[] => {
  const menuler: readonly string[] = ref.watch(gorunurCariMenulerProvider)
  const musteriler = ref.watch(musterilerGorunurProvider)
  const turler = Object.keys(cariKartTurleri) as CariKartTuru[]
  return turler.filter((tur) => (tur === 'musteri' ? musteriler : menuler.includes(tur)))
})
