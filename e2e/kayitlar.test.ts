/*
 * Runs the shared save checks with the transport as it works inside a real browser page. Requests
 * made in Node are carried into the page, sent there by the app's own adapter, and the answers are
 * carried back in the shape axios expects. The test switches on all known differences between
 * servers at once, goes through the saves, and fails if an answer could not be read.
 */
import { type AxiosAdapter, AxiosHeaders } from 'axios'
import { build, type Rolldown } from 'vite'
import { expect, test } from 'vitest'
import { butunFarklar } from '#standin/farklar.ts'
import { KayitOrtami } from '#standin/kayitlar/ortam.ts'
import { kayitlar } from '#standin/kayitlar/sinama.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()

/** The app's own transport, as the page has it. */
declare const ag: typeof import('#standin/onyuz/adapter.ts')

/**
 * Bundles the adapter in memory as a script that defines the global ag, and runs it in the page.
 * The page has to be opened first, since a later navigation would discard that global.
 */
async function agiKur(): Promise<void> {
  const lib = { entry: 'standin/onyuz/adapter.ts', name: 'ag', formats: ['iife' as const] }
  const derlenen = await build({ configFile: false, logLevel: 'warn', build: { write: false, lib } })
  await u.page.goto('/')
  await u.page.evaluate((derlenen as Rolldown.RolldownOutput[])[0]!.output[0].code)
}

/** Has the page send a request, and hands back the answer as it was read there. */
const sayfadan: AxiosAdapter = async (config) => {
  const { url, method, params, data } = config
  // Only plain data crosses into the page. Response turns the body into text and supplies its
  // content type, with the boundary if it is a form; the page uses both to build the form again.
  const govde = new Response(data)
  const giden = {
    istek: { url, method, params },
    basliklar: config.headers.toJSON(true) as Record<string, string>,
    metin: data && (await govde.text()),
    tur: govde.headers.get('Content-Type') ?? '',
  }
  const yanit = await u.page.evaluate(async ({ istek, basliklar, metin, tur }) => {
    const form = tur.startsWith('multipart/') && new Response(metin, { headers: { 'Content-Type': tur } })
    const { data, status, headers } = await ag.standinAdapter({
      ...istek,
      data: form ? await form.formData() : metin,
      headers: new Headers(basliklar) as never,
      validateStatus: (durum) => durum < 300,
    })
    return { data, status, statusText: '', headers: { ...headers } }
  }, giden)
  return { ...yanit, headers: new AxiosHeaders(yanit.headers as Record<string, string>), config }
}

test('a page reads every answer to a save, however its server answers', async () => {
  await agiKur()
  // The app looks again where an answer cannot be read, and may find out: that would hide it here.
  const okunmayan: string[] = []
  const ortam = new KayitOrtami(u.sunucu, (istek) =>
    sayfadan(istek).catch((hata) => {
      // Noted and thrown on: the caller still sees the failure, and the list keeps it even if the
      // save recovers.
      okunmayan.push(`${istek.url}: ${hata.message}`)
      throw hata
    }),
  )
  await ortam.girisYap()
  for (const fark of butunFarklar) u.sunucu.farklar.add(fark)
  for (const [ad, { kur }] of Object.entries(kayitlar)) {
    const { kaydet, sayi } = await kur(ortam)
    // A save has to report success and leave exactly one record; the name of the case is shown if
    // it does not.
    expect([await kaydet(), sayi()], ad).toMatchObject([{ durum: 'tamam' }, 1])
  }
  expect(okunmayan).toEqual([])
})
