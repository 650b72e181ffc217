import { AcilisEkrani } from '#common/giris/acilis_ekrani.tsx'
import { GirisEkrani } from '#common/giris/giris_ekrani.tsx'
import { lazyScreen } from '#common/platform/gezinme/lazy_screen.ts'
import type { Route } from '#common/platform/gezinme/routes.ts'
import { VyIkonlari } from '#product/shared/widgets/vy_ikonlari.ts'

const BilinmeyenSayfa = lazyScreen(async () => (await import('./bilinmeyen_sayfa.tsx')).BilinmeyenSayfa)
const FirmaSecimiSayfasi = lazyScreen(
  async () =>
    (await import('#common/ekranlar/profil/firma_secimi/firma_secimi_sayfasi.tsx')).FirmaSecimiSayfasi,
)
const IlkSayfa = lazyScreen(async () => (await import('./ilk_sayfa.tsx')).IlkSayfa)

export const rotaTablosu: Route[] = [
  { path: '/', page: () => <AcilisEkrani /> },
  { path: '/giris', page: () => <GirisEkrani firmaIkonu={VyIkonlari.building} /> },
  { path: '/firma', page: () => <FirmaSecimiSayfasi /> },
  { path: '/ana-sayfa', page: () => <IlkSayfa /> },
]

export const bilinmeyenSayfa = () => <BilinmeyenSayfa />
