/*
 * Runs the scan loop: the scanner page is opened, its result decides which choices are offered,
 * and the choice decides where the user goes. `okut` performs one round and passes a stock item to
 * `stokla` or a customer to `musteriyle`. Both answer with a boolean, and `true` comes back only
 * for the choice 'tekrarOkut', which starts the next round. The choice pages are loaded lazily.
 */
import { lazyScreen } from '#common/platform/gezinme/lazy_screen.ts'
import type { Navigation, Overlays } from '#common/platform/gezinme/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { useTekTek } from '#common/widgets/temel/tek_tek.ts'
import {
  MasaustuHedefi,
  type OkutmaHedefi,
  type OkutulanMusteri,
  StokHedefi,
} from '#product/features/okutma/model/okutma_modelleri.ts'
import type { OkutMusteriSonucu } from '#product/features/okutma/presentation/okut_musteri_sayfasi.tsx'
import type { OkutStokSecimi } from '#product/features/okutma/presentation/okut_stok_sayfasi.tsx'
import { Rotalar } from '#product/shared/rotalar.ts'

const OkutMusteriSayfasi = lazyScreen(
  async () =>
    (await import('#product/features/okutma/presentation/okut_musteri_sayfasi.tsx')).OkutMusteriSayfasi,
)
const OkutStokSayfasi = lazyScreen(
  async () => (await import('#product/features/okutma/presentation/okut_stok_sayfasi.tsx')).OkutStokSayfasi,
)

/** Scans a code and does with it what the user chooses, as often as they want to scan again. */
export function useOkutmaAkisi(): () => Promise<void> {
  const router = useRouter()
  const overlays = useOverlays()
  return useTekTek(async () => {
    // The body is empty because the condition does all the work; each round is awaited in full
    // before the next scanner page opens.
    while (await okut(router, overlays));
  })
}

/** Whether to scan again. */
async function okut(router: Navigation, overlays: Overlays): Promise<boolean> {
  const hedef = await router.push<OkutmaHedefi>('/okut')
  // A scanner page that closes without a result ends the loop.
  if (!hedef) return false
  if (hedef instanceof MasaustuHedefi) {
    // The target travels with the location, and the route table reads its code from there.
    await router.push('/okut/masaustu', hedef)
    return false
  }
  return hedef instanceof StokHedefi
    ? stokla(router, overlays, hedef.stokId)
    : musteriyle(router, overlays, hedef.musteri)
}

async function musteriyle(
  router: Navigation,
  overlays: Overlays,
  musteri: OkutulanMusteri,
): Promise<boolean> {
  const sonuc = await overlays.open<OkutMusteriSonucu>((kapat) => (
    <OkutMusteriSayfasi musteri={musteri} onSec={kapat} />
  ))
  const { id, tur } = musteri
  // Without a choice `sonuc` is undefined: no case matches, and the last line then returns
  // `false`.
  switch (sonuc?.secim) {
    case 'kartaGit':
      router.go(Rotalar.hesap(tur, id))
      break
    case 'tahsilatAl':
      await router.push(Rotalar.tahsilat({ cariHesapId: id }))
      break
    case 'acikKonaklamayaGit':
      router.go(Rotalar.konaklamaMusteri(id, sonuc.konaklamaId))
      break
    case 'yeniGiris':
      await router.push(Rotalar.yeniGiris({ musteriId: id }))
      break
    case 'satisaEkle':
      await router.push(Rotalar.satisYeni({ cariHesapId: id }))
      break
  }
  return sonuc?.secim === 'tekrarOkut'
}

async function stokla(router: Navigation, overlays: Overlays, stokId: string): Promise<boolean> {
  const secim = await overlays.open<OkutStokSecimi>((kapat) => (
    <OkutStokSayfasi stokId={stokId} onSec={kapat} />
  ))
  // Neither condition holds for 'tekrarOkut' or for no choice, so nothing is opened in those
  // cases.
  if (secim === 'kartiAc') router.go(Rotalar.stok(stokId))
  if (secim === 'satisaEkle') await router.push(Rotalar.satisYeni({ stokId }))
  return secim === 'tekrarOkut'
}
