// biome-ignore lint/suspicious/noExplicitAny: a method knows its own options
type Yontem = (secenekler: any) => unknown

/** A failure of the native side: a message and, for most plugins, a code. */
export class YerelHata extends Error {
  constructor(
    message: string,
    readonly code?: string,
  ) {
    super(message)
  }
}

/**
 * Plays the native side of the bridge in tests; the plugins' own scripts run over it. Set it up before the first
 * of them is loaded.
 */
export function sahteKopru(eklentiler: Record<string, Record<string, Yontem>>): void {
  const adlar = Object.entries(eklentiler).map(
    ([eklenti, yontemler]) => [eklenti, Object.keys(yontemler)] as const,
  )
  kopruKur(Object.fromEntries(adlar), async (eklenti, ad, secenekler) =>
    eklentiler[eklenti]![ad]!(secenekler),
  )
}

/** Sends an event, such as `App.backButton`, to whoever listens. */
export function kopruOlayi(olay: string, veri: object = {}): void {
  globalThis.dispatchEvent(new CustomEvent(olay, { detail: veri }))
}

/**
 * The page's end of the bridge. Values cross it as JSON, as on a phone. It uses nothing from outside itself, so
 * that a journey can put its text into a page.
 */
export function kopruKur(
  yontemler: Record<string, string[]>,
  cagir: (eklenti: string, ad: string, secenekler: object) => Promise<unknown>,
): void {
  const jsondan = (deger: unknown) => JSON.parse(JSON.stringify(deger ?? {}))
  const dinleyiciler = new Map<string, () => void>()
  Object.assign(globalThis, {
    androidBridge: {},
    Capacitor: {
      PluginHeaders: Object.entries(yontemler).map(([name, adlar]) => ({
        name,
        methods: [
          ...adlar.map((ad) => ({ name: ad, rtype: 'promise' })),
          { name: 'addListener', rtype: 'callback' },
          { name: 'removeListener', rtype: 'callback' },
        ],
      })),
      nativePromise: async (eklenti: string, ad: string, secenekler?: object) =>
        jsondan(await cagir(eklenti, ad, jsondan(secenekler))),
      nativeCallback(
        eklenti: string,
        ad: string,
        { eventName, callbackId = '' }: { eventName: string; callbackId?: string },
        geriCagri: (veri: unknown) => void,
      ) {
        if (ad === 'removeListener') return dinleyiciler.get(callbackId)?.()
        const dinle = (olay: Event) => geriCagri(jsondan((olay as CustomEvent).detail))
        const kimlik = crypto.randomUUID()
        addEventListener(`${eklenti}.${eventName}`, dinle)
        dinleyiciler.set(kimlik, () => removeEventListener(`${eklenti}.${eventName}`, dinle))
        return kimlik
      },
    },
  })
}

export interface SahteYanit {
  status: number
  tur: string
  govde: string | Uint8Array
}

/** What the native HTTP plugin makes of a reply. Only bodies that are neither JSON nor a failure come as bytes. */
export function httpYaniti({ status, tur, govde }: SahteYanit, responseType: string) {
  const veri = typeof govde === 'string' ? new TextEncoder().encode(govde) : govde
  const metin = new TextDecoder().decode(veri)
  const bicimli = () => {
    try {
      return JSON.parse(metin)
    } catch {
      return metin
    }
  }
  // Android breaks base64 into lines.
  const taban64 = () => btoa(String.fromCharCode(...veri)).replace(/.{76}/g, '$&\n')
  const ikili = responseType === 'arraybuffer' && status < 400
  const data = tur.includes('application/json') ? bicimli() : ikili ? taban64() : metin
  return { status, headers: { 'Content-Type': tur }, url: '', data }
}
