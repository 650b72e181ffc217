/*
 * Mounts a component or a whole router in the browser, below the given container and in a box as
 * high as the window. A bare component goes through `SinglePage`, so that hooks which need
 * navigation find a router above them. `Sayfa` reads the overlays there while it renders and
 * passes them out through a callback, and `ekranAc` returns them once the render has been awaited.
 */
import '#common/theme/tema.css'
import type { ReactNode } from 'react'
import { type RenderResult, render } from 'vitest-browser-react'
import { Container } from '#common/platform/durum/container.ts'
import { ContainerScope } from '#common/platform/durum/react.ts'
import { type Overlays, useOverlays } from '#common/platform/gezinme/react.ts'
import { Router } from '#common/platform/gezinme/router.ts'
import { RouterView } from '#common/platform/gezinme/router_view.tsx'
import { SinglePage } from './single_page.tsx'

interface Ekran extends RenderResult {
  /** Opens something over the page. */
  overlays: Overlays
}

function Sayfa({ bulundu, children }: { bulundu: (overlays: Overlays) => void; children: ReactNode }) {
  bulundu(useOverlays())
  return children
}

/** Shows a component as the only page of an app that fills the window, or all the pages of a router. */
export async function ekranAc(icerik: ReactNode | Router, container = new Container()): Promise<Ekran> {
  let overlays!: Overlays
  const bulundu = (bulunan: Overlays) => {
    overlays = bulunan
  }
  const cerceve = (icerik: ReactNode | Router) => (
    <ContainerScope value={container}>
      <div style={{ height: '100vh' }}>
        {icerik instanceof Router ? (
          <RouterView router={icerik} />
        ) : (
          <SinglePage>
            <Sayfa bulundu={bulundu}>{icerik}</Sayfa>
          </SinglePage>
        )}
      </div>
    </ContainerScope>
  )
  const ekran = await render(cerceve(icerik))
  // A bare `rerender` would replace the scope and the page around the content, so the new content
  // is framed again with the same container.
  return { ...ekran, overlays, rerender: (yeni) => ekran.rerender(cerceve(yeni)) }
}
