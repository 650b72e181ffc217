// biome-ignore lint/suspicious/noExplicitAny: a method knows its own options
type Yontem = (secenekler: any) => unknown

interface Dinleyici {
  olay: string
  geriCagri: (veri: unknown) => void
}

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
 * of them is loaded. Values cross it as JSON, as on a phone.
 */
export function sahteKopru(eklentiler: Record<string, Record<string, Yontem>>) {
  const dinleyiciler = new Map<string, Dinleyici>()
  const baslik = (ad: string, rtype: 'promise' | 'callback') => ({ name: ad, rtype })
  Object.assign(globalThis, {
    androidBridge: {},
    Capacitor: {
      PluginHeaders: Object.entries(eklentiler).map(([name, yontemler]) => ({
        name,
        methods: [
          ...Object.keys(yontemler).map((ad) => baslik(ad, 'promise')),
          baslik('addListener', 'callback'),
          baslik('removeListener', 'callback'),
        ],
      })),
      async nativePromise(eklenti: string, ad: string, secenekler?: object) {
        const sonuc = await eklentiler[eklenti]![ad]!(jsondan(secenekler ?? {}))
        return jsondan(sonuc ?? {})
      },
      nativeCallback(
        eklenti: string,
        ad: string,
        { eventName, callbackId }: { eventName: string; callbackId?: string },
        geriCagri: Dinleyici['geriCagri'],
      ) {
        if (ad === 'removeListener') return void dinleyiciler.delete(callbackId!)
        const kimlik = crypto.randomUUID()
        dinleyiciler.set(kimlik, { olay: `${eklenti}.${eventName}`, geriCagri })
        return kimlik
      },
    },
  })
  return {
    /** Sends an event, such as `App.backButton`, to whoever listens. */
    olay(olay: string, veri: object = {}): void {
      for (const dinleyici of dinleyiciler.values()) {
        if (dinleyici.olay === olay) dinleyici.geriCagri(jsondan(veri))
      }
    },
  }
}

const jsondan = (deger: unknown) => JSON.parse(JSON.stringify(deger))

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
