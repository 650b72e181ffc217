/*
 * Provides the routes used until a session is open and the app's pages have been loaded: the
 * opening page and the sign-in page. The opening page asks for the pages once the session is open,
 * and offers a retry if that fails.
 */
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { AcilisEkrani } from '#common/giris/acilis_ekrani.tsx'
import { GirisEkrani } from '#common/giris/giris_ekrani.tsx'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { useAddress } from '#common/platform/gezinme/react.ts'
import type { PageRoute } from '#common/platform/gezinme/routes.ts'
import { HataDurum } from '#common/widgets/temel/hata_durum.tsx'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { sayfalarProvider } from './sayfalar.ts'

/** All that is shown before a session is open, and its pages are there. `istenen` is the page that was asked for. */
export const girisRotalari = (istenen: string): PageRoute[] => [
  { path: '/', page: () => <Acilis istenen={istenen} /> },
  { path: '/giris', page: () => <GirisEkrani firmaIkonu={VyIkonlari.building} /> },
]

function Acilis({ istenen }: { istenen: string }) {
  useAddress(istenen)
  const container = useContainer()
  const acik = useWatch(oturumProvider).tur === 'acik'
  // The hook is called at every render, as React requires, but gets undefined until the session is
  // open; the pages are not asked for before then.
  const sayfalar = useWatchIf(acik ? sayfalarProvider : undefined)
  // An error that is still held while a retry is loading does not count, so the opening screen
  // returns during the retry.
  if (!sayfalar?.hasError || sayfalar.loading) return <AcilisEkrani />
  return (
    <HataDurum mesaj={hataMesaji(sayfalar.error)} tekrar={() => container.invalidate(sayfalarProvider)} />
  )
}
