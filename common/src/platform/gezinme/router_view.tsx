import {
  memo,
  type ReactNode,
  Suspense,
  useContext,
  useLayoutEffect,
  useRef,
  useSyncExternalStore,
} from 'react'
import type { Content, Layer } from './layer.ts'
import { LayerContext, RouterContext } from './react.ts'
import type { Router } from './router.ts'
import css from './router_view.module.css'

/** Draws a router's pages and overlays on top of each other. `busy` shows when a page takes long to load. */
export function RouterView({ router, busy }: { router: Router; busy?: ReactNode }) {
  const { layers, notices } = useSyncExternalStore(router.subscribe, () => router.state)
  return (
    <RouterContext value={router}>
      <div className={css.alan}>
        <Stack layers={layers} busy={busy} />
        {notices.map((notice) => (
          <div key={notice.id} className={css.bildirim}>
            <LayerContent layer={notice} content={notice.content} busy={busy} />
          </div>
        ))}
      </div>
    </RouterContext>
  )
}

function Stack({
  layers,
  busy,
  away = false,
}: {
  layers: readonly Layer[]
  busy: ReactNode
  away?: boolean
}) {
  const lastPage = layers.findLastIndex((layer) => !layer.is('overlay'))
  return layers.map((layer, i) => (
    <LayerBox key={layer.id} layer={layer} locked={away || i < layers.length - 1} hidden={i < lastPage}>
      <LayerContent layer={layer} content={layer.content} busy={busy} />
    </LayerBox>
  ))
}

interface LayerBoxProps {
  layer: Layer
  /** Something lies above: no touch, no focus. */
  locked: boolean
  /** A page covers it: not drawn either, but kept with its scroll offsets. */
  hidden: boolean
  children: ReactNode
}

function LayerBox({ layer, locked, hidden, children }: LayerBoxProps) {
  const box = useRef<HTMLDivElement>(null)
  const lastFocus = useRef<Element>(null)
  useLayoutEffect(() => {
    if (locked) return
    const active = document.activeElement
    const elsewhere = active && active !== document.body && !active.closest('[inert]')
    if (elsewhere) return
    const target = lastFocus.current?.isConnected ? lastFocus.current : box.current
    ;(target as HTMLElement | null)?.focus({ preventScroll: true })
  }, [locked])
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only remembers where the focus was
    <div
      ref={box}
      className={layer.is('overlay') ? css.ustte : css.sayfa}
      data-hidden={hidden || undefined}
      inert={locked}
      tabIndex={-1}
      onFocus={(event) => {
        lastFocus.current = event.target
      }}
    >
      <LayerContext value={layer}>{children}</LayerContext>
    </div>
  )
}

/** `content` is what tells a changed layer from an unchanged one: covered pages are not drawn again. */
const LayerContent = memo(function LayerContent({
  layer,
  content,
  busy,
}: {
  layer: Layer
  content: Content
  busy: ReactNode
}) {
  if (content.kind === 'shell') return <Shell content={content} busy={busy} />
  return (
    <Suspense fallback={<div className={css.bekleyis}>{busy}</div>}>
      {content.kind === 'page' ? (
        content.route.page(content.match)
      ) : (
        <Overlay layer={layer} render={content.render} />
      )}
    </Suspense>
  )
})

function Overlay({
  layer,
  render,
}: {
  layer: Layer
  render: Extract<Content, { kind: 'overlay' }>['render']
}) {
  const router = useContext(RouterContext)
  return render((result) => router?.pop(result, layer))
}

function Shell({ content, busy }: { content: Extract<Content, { kind: 'shell' }>; busy: ReactNode }) {
  const router = useContext(RouterContext)
  const { route, branch, stacks } = content
  return route.shell({
    current: branch,
    switchTo: (next, options) => router?.switchTo(next, options),
    view: (
      <div className={css.alan}>
        {stacks.map((stack, i) =>
          stack.length === 0 ? null : (
            // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place
            <div key={i} className={css.sekme} data-hidden={i !== branch || undefined}>
              <Stack layers={stack} busy={busy} away={i !== branch} />
            </div>
          ),
        )}
      </div>
    ),
  })
}
