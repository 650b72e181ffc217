import {
  memo,
  type ReactNode,
  type RefObject,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react'
import { afterPaint } from '../after_paint.ts'
import { StageScope } from '../durum/react.ts'
import { guardHandScans } from './hand_scan.ts'
import { keepFocus } from './keep_focus.ts'
import type { Content, Layer } from './layer.ts'
import { PageBoundary, type PageStates, States } from './page_boundary.tsx'
import { LayerContext, RouterContext } from './react.ts'
import type { Router } from './router.ts'
import css from './router_view.module.css'
import { guardSecondPress } from './second_press.ts'

/** Draws a router's pages and overlays on top of each other. */
export function RouterView({ router, states = {} }: { router: Router; states?: PageStates }) {
  const { layers, notices } = useSyncExternalStore(router.subscribe, () => router.state)
  useEscape(router)
  useEffect(guardSecondPress, [])
  useEffect(guardHandScans, [])
  return (
    <RouterContext value={router}>
      <States value={states}>
        <div className={css.alan}>
          <Stack layers={layers} />
          {/* A screen reader tells what comes into a region that it knows already. */}
          <div className={css.bildirim} aria-live="polite" role={notices.length > 0 ? 'status' : undefined}>
            {notices.map((notice) => (
              <LayerContent key={notice.id} layer={notice} content={notice.content} />
            ))}
          </div>
        </div>
      </States>
    </RouterContext>
  )
}

/** Escape closes what lies over the page, unless something inside used the key itself. */
function useEscape(router: Router) {
  useEffect(() => {
    const pressed = (event: KeyboardEvent) => {
      if (event.key === 'Escape' && !event.defaultPrevented && router.top?.is('overlay')) void router.back()
    }
    addEventListener('keydown', pressed)
    return () => removeEventListener('keydown', pressed)
  }, [router])
}

function Stack({ layers, away = false }: { layers: readonly Layer[]; away?: boolean }) {
  const lastPage = layers.findLastIndex((layer) => !layer.is('overlay'))
  return layers.map((layer, i) => (
    <LayerBox key={layer.id} layer={layer} locked={away || i < layers.length - 1} hidden={i < lastPage}>
      <LayerContent layer={layer} content={layer.content} />
    </LayerBox>
  ))
}

/** In the tab shell, the page of the present tab. */
const namedPage = 'main[aria-label]:not([inert])'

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
  const lastFocus = useRef<HTMLElement>(null)
  // The tab shell is no page of its own.
  const onTop = !locked && !layer.is('shell')
  const name = useHeading(box, onTop)
  const named = name !== undefined
  useLayoutEffect(() => {
    // Before the first touch or key there is no focus to move, and moving it would hold up the first page.
    if (!navigator.userActivation.hasBeenActive) return
    if (locked) return
    return afterPaint(() => {
      const active = document.activeElement
      if (active && active !== document.body && !active.closest('[inert]')) return
      // A page that is not there yet would be read out without its name.
      const page = layer.is('shell')
        ? box.current!.querySelector<HTMLElement>(namedPage)
        : named && box.current
      const target = lastFocus.current?.isConnected ? lastFocus.current : page
      if (target) target.focus({ preventScroll: true })
    })
  }, [layer, locked, named])
  useEffect(() => (onTop ? keepFocus(box.current!, lastFocus.current) : undefined), [onTop])
  const Box = layer.is('page') ? 'main' : 'div'
  return (
    <Box
      ref={box}
      className={layer.is('overlay') ? css.ustte : css.sayfa}
      data-hidden={hidden || undefined}
      aria-label={layer.is('page') ? name : undefined}
      inert={locked}
      tabIndex={-1}
      onFocus={(event) => {
        lastFocus.current = event.target
      }}
    >
      <StageScope value={layer}>
        <LayerContext value={layer.is('shell') ? undefined : layer}>{children}</LayerContext>
      </StageScope>
    </Box>
  )
}

/** What a page or sheet is called, which may come later than the page. The document bears the name of the one on top. */
function useHeading(box: RefObject<HTMLElement | null>, onTop: boolean): string | undefined {
  const [name, setName] = useState<string>()
  useEffect(() => {
    if (!onTop) return
    const read = () => setName(box.current?.querySelector('h1, h2')?.textContent || undefined)
    read()
    const observer = new MutationObserver(read)
    observer.observe(box.current!, { subtree: true, childList: true, characterData: true })
    return () => observer.disconnect()
  }, [box, onTop])
  useEffect(() => {
    if (onTop && name) document.title = name
  }, [onTop, name])
  return name
}

/** `content` is what tells a changed layer from an unchanged one: covered pages are not drawn again. */
const LayerContent = memo(function LayerContent({ layer, content }: { layer: Layer; content: Content }) {
  const router = useContext(RouterContext) as Router
  return (
    <PageBoundary overlay={content.kind === 'overlay'}>
      {content.kind === 'page' && content.route.page(content.match)}
      {content.kind === 'overlay' && content.render((result) => router.pop(result, layer))}
      {content.kind === 'shell' &&
        content.route.shell({
          current: content.branch,
          switchTo: (branch, options) => router.switchTo(branch, options),
          view: <Tabs branch={content.branch} stacks={content.stacks} />,
        })}
    </PageBoundary>
  )
})

function Tabs({ branch, stacks }: { branch: number; stacks: readonly (readonly Layer[])[] }) {
  return (
    <div className={css.alan}>
      {stacks.map((stack, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place
        <div key={i} className={css.sekme} data-hidden={i !== branch || undefined}>
          <Stack layers={stack} away={i !== branch} />
        </div>
      ))}
    </div>
  )
}
