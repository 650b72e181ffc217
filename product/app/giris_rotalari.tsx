import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { AcilisEkrani } from '#common/giris/acilis_ekrani.tsx'
import { GirisEkrani } from '#common/giris/giris_ekrani.tsx'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import type { PageRoute } from '#common/platform/gezinme/routes.ts'
import { HataDurum } from '#common/widgets/temel/hata_durum.tsx'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { sayfalarProvider } from './sayfalar.ts'

/** All that is shown before a session is open, and its pages are there. */
export const girisRotalari: PageRoute[] = [
  { path: '/', page: () => <Acilis /> },
  { path: '/giris', page: () => <GirisEkrani firmaIkonu={VyIkonlari.building} /> },
]

function Acilis() {
  const container = useContainer()
  const acik = useWatch(oturumProvider).tur === 'acik'
  const sayfalar = useWatchIf(acik ? sayfalarProvider : undefined)
  if (!sayfalar?.hasError || sayfalar.loading) return <AcilisEkrani />
  return (
    <HataDurum mesaj={hataMesaji(sayfalar.error)} tekrar={() => container.invalidate(sayfalarProvider)} />
  )
}
