/*
 * Drives a real `Router` through its public methods and checks which pages it then holds, with
 * nothing rendered. One route table serves all tests: two plain pages and a shell with two tabs,
 * `/ana` as branch 0 and `/kart` as branch 1. `stack` flattens the router's state into paths for
 * comparison, and `shown` gives the match of the top page. Each test builds its own router, so no
 * stack carries over. Steps follow each other without waiting where no guard is involved, and are
 * awaited where one has to answer.
 */
import { expect, test } from 'vitest'
import { bekle } from '#common/core/test/bekle.ts'
import { Router, type RouterOptions } from './router.ts'
import type { Match } from './routes.ts'

const page = () => null
const routes: RouterOptions['routes'] = [
  { path: '/', page },
  { path: '/form/:id', page },
  {
    shell: page,
    branches: [
      { initial: '/ana', routes: [{ path: '/ana', page, children: [{ path: 'musteri/:id', page }] }] },
      {
        initial: '/kart',
        routes: [
          { path: '/kart', page },
          {
            path: '/kart/stok',
            page,
            children: [{ path: ':id', page, children: [{ path: 'hareketler', page }] }],
          },
          { path: '/alacaklar', page, below: '/kart' },
        ],
      },
    ],
  },
]

/** The pages of the present tab and what lies over them. */
function stack(router: Router): string[] {
  // Only the present tab's pages stand in for the shell, so hidden tabs never show up in an
  // expected list. Notices are kept apart from `layers` and are missing here too.
  return router.state.layers.flatMap((layer) => {
    if (layer.is('shell'))
      return (layer.content.stacks[layer.content.branch] ?? []).map((l) => text(l.content))
    return [text(layer.content)]
  })
}

function text(content: object): string {
  // The path has no query and keeps its percent escapes, so `/form/a%20b` is compared undecoded.
  return 'match' in content ? (content.match as Match).path : 'overlay'
}

function shown(router: Router): Match {
  const { top } = router
  if (!top?.is('page')) throw new Error('no page on top')
  return top.content.match
}

// Slashes are tidied only before the `?`, so `//kart/?a=/` keeps its query. `/alacaklar` has no
// parent in its path; its `below` puts `/kart` under it. A location without a route still gives
// one page, bearing its own path.
test.each([
  ['/', ['/']],
  ['//', ['/']],
  ['//kart/?a=/', ['/kart']],
  ['/form/a%20b', ['/form/a%20b']],
  ['/ana/musteri/5?konaklama=7', ['/ana', '/ana/musteri/5']],
  ['/kart', ['/kart']],
  ['/kart/stok/9/hareketler', ['/kart/stok', '/kart/stok/9', '/kart/stok/9/hareketler']],
  ['/alacaklar', ['/kart', '/alacaklar']],
  ['/yok/boyle', ['/yok/boyle']],
])('the location %s is the stack %j', (location, pages) => {
  expect(stack(new Router({ routes, initial: location }))).toEqual(pages)
})

test('an address that a page is given never names another host', () => {
  const router = new Router({ routes })
  // Left as it is, `//kart/stok` would be read as host `kart` with path `/stok`.
  router.readdress(router.page!, '//kart/stok?a=/')
  expect(router.location).toBe('/kart/stok?a=/')
})

test('a page learns its parameters, query and extra object; the pages below keep theirs', () => {
  const istek = { metin: 'su' }
  const router = new Router({ routes })
  // Although `go` returns a promise, with no guards to ask it replaces the stack before returning,
  // so the next line already sees the new page.
  router.go('/kart/stok?sinif=mal', istek)
  const liste = router.top
  expect(shown(router).extra).toBe(istek)
  // The path is split before it is decoded, so `a%2Fb` stays one segment and fills `:id` as `a/b`.
  router.go('/kart/stok/a%2Fb?sekme=2', { baska: true })
  expect(shown(router).params).toEqual({ id: 'a/b' })
  expect(shown(router).query.get('sekme')).toBe('2')
  router.pop()
  expect(router.top).toBe(liste)
  expect(shown(router).extra).toBe(istek)
  expect(router.location).toBe('/kart/stok?sinif=mal')
  const yeni = { metin: 'su' }
  // The page asked for takes over the new match while its layer stays: same `top`, other `extra`.
  router.go('/kart/stok', yeni)
  expect(router.top).toBe(liste)
  expect(shown(router).extra).toBe(yeni)
})

test('the first page of a tab stays open, and is found as it was left by whoever goes on from there', () => {
  const router = new Router({ routes, initial: '/kart' })
  const kart = router.top
  const birak = (location: string) => {
    router.go(location)
    router.pop()
    expect(router.top).toBe(kart)
    return router.location
  }
  // The first step, `/kart/stok`, maps to the open first page. As the user goes on from this very
  // tab, that page keeps `/kart`.
  expect(birak('/kart/stok/9')).toBe('/kart')
  router.go('/ana')
  // Coming from the other tab, the first page does take the new location, `/kart/stok`. The call
  // after it starts within the tab again and so leaves that alone, though `/alacaklar` names
  // `/kart` below.
  expect(birak('/kart/stok/9')).toBe('/kart/stok')
  expect(birak('/alacaklar')).toBe('/kart/stok')
})

test('a push resolves once, with the result of pop or with none when the page goes away otherwise', async () => {
  const router = new Router({ routes, initial: '/ana' })
  const popped = router.push<string>('/form/1')
  const form = router.top
  router.pop('kaydedildi', form)
  // The layer is closed by now, so this pop returns early and the first result stands.
  router.pop('ikinci', form)
  expect(await popped).toBe('kaydedildi')
  expect(stack(router)).toEqual(['/ana'])

  const replaced = router.push('/form/2')
  router.go('/kart')
  expect(await replaced).toBeUndefined()

  const back = router.push('/form/3')
  expect(await router.back()).toBe(true)
  expect(await back).toBeUndefined()

  const ended = router.push('/form/4')
  router.dispose()
  expect(await ended).toBeUndefined()
})

test('every tab keeps its stack until it is asked for from its first location', () => {
  const router = new Router({ routes, initial: '/ana/musteri/5' })
  // A pushed tab page lands on the present tab, whichever tab its route belongs to, and without
  // its parents. That is why tab 1 is still empty below and opens at its `initial`.
  void router.push('/kart/stok/1')
  expect(stack(router)).toEqual(['/ana', '/ana/musteri/5', '/kart/stok/1'])
  router.switchTo(1)
  expect(stack(router)).toEqual(['/kart'])
  router.go('/kart/stok/9')
  router.switchTo(0)
  expect(stack(router)).toEqual(['/ana', '/ana/musteri/5', '/kart/stok/1'])
  router.switchTo(0, { initial: true })
  expect(stack(router)).toEqual(['/ana'])
  router.switchTo(1)
  expect(stack(router)).toEqual(['/kart', '/kart/stok/9'])
})

test('asked for from its first location, a tab keeps a first page that is there already', () => {
  const router = new Router({ routes, initial: '/kart' })
  const kart = shown(router)
  router.go('/kart/stok/9')
  router.switchTo(1, { initial: true })
  expect(shown(router)).toBe(kart)
  // This turns the first page itself into `/kart/stok`. It no longer matches the tab's `initial`,
  // so the next switch has to go to `/kart` instead of just dropping the pages above.
  router.go('/kart/stok')
  router.switchTo(1, { initial: true })
  expect(router.location).toBe('/kart')
})

test('the redirect sees every location first, and again when asked to', () => {
  let acik = false
  const router = new Router({
    routes,
    initial: '/kart',
    redirect: (location) => (acik ? (location === '/' ? '/ana' : undefined) : '/'),
  })
  expect(router.location).toBe('/')
  acik = true
  router.refresh()
  expect(router.location).toBe('/ana')
  // Each answer differs from the one before, so the sixth call ends the loop with an error, thrown
  // out of the constructor.
  expect(() => new Router({ routes, redirect: (location) => `${location}x` })).toThrow('Redirects do not end')
})

test('back reaches the overlay, then the guard of the page, then pops, and at last leaves the app', async () => {
  const router = new Router({ routes, initial: '/ana' })
  void router.push('/form/1')
  let izin = false
  router.top?.guards.add(() => izin)
  const overlay = router.open<string>(() => null)
  expect(await router.back()).toBe(true)
  expect(await overlay).toBeUndefined()
  // True means only that the key was dealt with; the guard refused and the page is still there.
  expect(await router.back()).toBe(true)
  expect(stack(router)).toEqual(['/ana', '/form/1'])
  izin = true
  expect(await router.back()).toBe(true)
  expect(stack(router)).toEqual(['/ana'])
  expect(await router.back()).toBe(false)
  expect(stack(router)).toEqual(['/ana'])
})

test('whoever goes elsewhere leaves covered pages by their guards, and finds the one that refuses', async () => {
  const router = new Router({ routes, initial: '/ana' })
  void router.push('/form/1')
  const form = router.top
  let izin = false
  form?.guards.add(() => () => izin)
  const git = async () => {
    void router.push('/form/2')
    // The page that leads away has decided already.
    router.top?.guards.add(() => false)
    router.go('/kart', undefined, router.top)
    await bekle()
  }
  await git()
  // `/form/2` is gone although the move was refused: it was taken off so that `/form/1` could ask
  // in plain view.
  expect(stack(router)).toEqual(['/ana', '/form/1'])
  izin = true
  await git()
  expect(stack(router)).toEqual(['/kart'])
})

test('a page of another tab asks on that tab, not over what is leaving', async () => {
  const router = new Router({ routes, initial: '/ana/musteri/5' })
  router.top?.guards.add((away) => !away || (() => false))
  // Switching tabs closes nothing on tab 0, so the guard there is not asked yet.
  void router.go('/kart')
  void router.push('/form/1')
  expect(router.free).toBe(false)
  // `/ana` stays open and `/form/1` is passed as `from`, which leaves `/ana/musteri/5` as the one
  // page to ask. Uncovering it brings back its tab and drops the form above the shell.
  await router.go('/ana', undefined, router.top)
  expect(stack(router)).toEqual(['/ana', '/ana/musteri/5'])
})

test('a tab that is asked for from its first location asks its pages; a forced way asks nobody', async () => {
  let acik = true
  const router = new Router({
    routes,
    initial: '/ana/musteri/5',
    redirect: (location) => (acik || location === '/' ? undefined : '/'),
  })
  router.top?.guards.add(() => false)
  router.switchTo(0, { initial: true })
  // `switchTo` gives no promise to await. Checked at once, the stack would look unchanged even if
  // the guard were about to agree.
  await bekle()
  expect(stack(router)).toEqual(['/ana', '/ana/musteri/5'])
  acik = false
  router.refresh()
  expect(stack(router)).toEqual(['/'])
})

test('back leaves a tab page by page, then through the first tab', async () => {
  const router = new Router({ routes, initial: '/ana/musteri/5' })
  router.go('/kart/stok/9')
  expect([await router.back(), stack(router)]).toEqual([true, ['/kart/stok']])
  // `/kart/stok` is the lowest page of branch 1, so nothing can be popped and back switches to
  // branch 0, as it was left.
  expect([await router.back(), stack(router)]).toEqual([true, ['/ana', '/ana/musteri/5']])
})

test('a second back does not answer for a user who is still being asked', async () => {
  const router = new Router({ routes, initial: '/ana' })
  void router.push('/form/1')
  const soru = Promise.withResolvers<boolean>()
  router.top?.guards.add(() => () => soru.promise)
  const first = router.back()
  // Has to settle while `soru` is still open; if it waited for that answer, the test would hang
  // here.
  await router.back()
  expect(stack(router)).toEqual(['/ana', '/form/1'])
  soru.resolve(true)
  await first
  expect(stack(router)).toEqual(['/ana'])
})

test('an overlay goes with its page, not with the overlay it was opened from; a notice outlives both', async () => {
  const router = new Router({ routes, initial: '/ana' })
  void router.push('/form/1')
  const form = router.top
  void router.open(() => null)
  const menu = router.top
  // An overlay named as owner is replaced by that overlay's own page, so the dialog belongs to
  // `form` and survives the menu.
  const dialog = router.open(() => null, { owner: menu })
  void router.open(() => null, { modal: false })
  router.pop(undefined, menu)
  expect(stack(router)).toEqual(['/ana', '/form/1', 'overlay'])
  router.pop(undefined, form)
  expect(await dialog).toBeUndefined()
  expect(stack(router)).toEqual(['/ana'])
  expect(router.state.notices).toHaveLength(1)
  // It would lie over whatever is opened next.
  void router.open(() => null)
  expect(router.state.notices).toHaveLength(0)
})
