/*
 * Shows the device's camera in a video element and has a `KodOkuyucu` read codes from it.
 * `KameraGorunumu` hands its video to `bagla`; from then on the video's place on screen and the
 * page's visibility decide through `#goster` whether a stream is open. Pausing is kept apart from
 * this: a paused camera keeps its stream but neither plays nor reads. Failures go into `hata`,
 * which the view draws, and a retry binds the video anew.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { Izlenen, useIzlenen } from '../temel/izlenen.ts'
import { feneriAyarla, feneriVar, kameraAc, kameraHatasi, tarayiciIzniVar } from './kamera_akisi.ts'
import type { GorulenKod } from './kod_bul.ts'
import { KodOkuyucu } from './kod_okuyucu.ts'
import type { FenerDurumu, KameraHatasi, OkutucuKamerasi } from './okutucu_kamerasi.ts'
import css from './platform_okutucu_kamerasi.module.css'

type HataGorunumu = Parameters<OkutucuKamerasi['gorunum']>[0]
type Okundu = (kodlar: readonly GorulenKod[]) => void

/** The device's camera. It runs only while its picture can be seen. */
export class PlatformOkutucuKamerasi implements OkutucuKamerasi {
  readonly fener = new Izlenen<FenerDurumu>('yok')
  readonly hata = new Izlenen<KameraHatasi | undefined>(undefined)
  #video: HTMLVideoElement | undefined
  #okuyucu: KodOkuyucu | undefined
  #akis: MediaStream | undefined
  /**
   * True while `#ac` waits for the permission or the stream, so that a second call does not open
   * another one.
   */
  #aciliyor = false
  /**
   * The state last asked for. It can change while `#ac` is waiting, which is why it is looked at
   * again afterwards.
   */
  #gorunuyor = false
  /**
   * Outlasts hiding: a camera paused and then hidden gets its stream back when shown, but plays
   * only after `surdur`.
   */
  #duraklatildi = false

  /** `izinVar`: whether the user has allowed the camera by now. */
  constructor(private readonly izinVar = tarayiciIzniVar) {}

  gorunum(hataGorunumu: HataGorunumu, okundu: Okundu): ReactNode {
    return <KameraGorunumu kamera={this} hataGorunumu={hataGorunumu} okundu={okundu} />
  }

  /** Shows the picture in a video element and reads codes from it, until the returned function is called. */
  bagla(video: HTMLVideoElement, okundu: Okundu): () => void {
    this.#video = video
    // A new binding brings a new reader, so only this error is out of date. The others stay until
    // a stream has opened; `#ac` still needs `izinYok`.
    if (this.hata.deger === 'okuyucuYok') this.hata.deger = undefined
    const okuyucu = new KodOkuyucu({
      video,
      okundu,
      gelmedi: () => {
        // A reader from an earlier binding may report late and must not close the present one.
        if (this.#okuyucu !== okuyucu) return
        void this.kapat()
        this.hata.deger = 'okuyucuYok'
      },
    })
    this.#okuyucu = okuyucu
    // False until the observer's first report, which follows `observe` by itself and opens the
    // camera if the video is in view.
    let sayfada = false
    const bak = () => this.#goster(sayfada && document.visibilityState === 'visible')
    // A page that another one covers leaves the view as well.
    const gozlemci = new IntersectionObserver((kayitlar) => {
      // The entries are in order of time, so only the last one tells how things stand now.
      sayfada = kayitlar.at(-1)?.isIntersecting === true
      bak()
    })
    gozlemci.observe(video)
    document.addEventListener('visibilitychange', bak)
    return () => {
      gozlemci.disconnect()
      document.removeEventListener('visibilitychange', bak)
      void this.kapat()
    }
  }

  async duraklat(): Promise<void> {
    this.#duraklatildi = true
    this.#okuyucu?.dur()
    this.#video?.pause()
  }

  async surdur(): Promise<void> {
    this.#duraklatildi = false
    await this.#oynat()
  }

  async kapat(): Promise<void> {
    // Tells an `#ac` that is still waiting to stop the stream it gets.
    this.#gorunuyor = false
    this.#birak()
    this.#okuyucu?.kapat()
    this.#okuyucu = undefined
    this.#video = undefined
  }

  async feneriDegistir(): Promise<void> {
    const kamera = this.#akis?.getVideoTracks()[0]
    if (!kamera || this.fener.deger === 'yok') return
    const acik = this.fener.deger === 'kapali'
    try {
      await feneriAyarla(kamera, acik)
      // If the track ended during the wait, `#birak` has already set `yok`, and that must stand.
      if (kamera.readyState === 'live') this.fener.deger = acik ? 'acik' : 'kapali'
    } catch (hata) {
      // The device may refuse to switch; the torch then keeps the state it is shown with. Other
      // errors are passed on.
      if (!(hata instanceof DOMException)) throw hata
    }
  }

  #goster(gorunuyor: boolean): void {
    if (gorunuyor === this.#gorunuyor) return
    this.#gorunuyor = gorunuyor
    if (gorunuyor) void this.#ac()
    else this.#birak()
  }

  async #ac(): Promise<void> {
    // Without a reader the view is unbound or the reader failed to load, so no camera is opened.
    if (this.#aciliyor || this.#akis || !this.#okuyucu) return
    this.#aciliyor = true
    try {
      // Asking again after a refusal would only be refused again.
      if (this.hata.deger === 'izinYok' && !(await this.izinVar())) return
      const akis = await kameraAc()
      // Hidden meanwhile: the stream belongs to nobody yet, and unless it is stopped here the
      // camera would stay on.
      if (this.#gorunuyor) await this.#basla(akis)
      else durdur(akis)
    } catch (hata) {
      this.#birak(kameraHatasi(hata))
    } finally {
      // Has to be reset before the check below, as `#ac` returns at once while it is set.
      this.#aciliyor = false
    }
    // It may have been hidden and shown again while the camera was opening.
    if (this.#gorunuyor && !this.#akis && !this.hata.deger) void this.#ac()
  }

  async #basla(akis: MediaStream): Promise<void> {
    this.#akis = akis
    this.hata.deger = undefined
    if (this.#video) this.#video.srcObject = akis
    for (const kamera of akis.getVideoTracks()) {
      this.fener.deger = feneriVar(kamera) ? 'kapali' : 'yok'
      // Another app took the camera, or it was unplugged.
      kamera.onended = () => this.#birak('acilamadi')
    }
    await this.#oynat()
  }

  async #oynat(): Promise<void> {
    if (!this.#akis || this.#duraklatildi) return
    this.#okuyucu?.basla()
    // Rejects when it is paused or hidden again before the first picture.
    await this.#video?.play().catch(() => undefined)
  }

  /**
   * Lets go of the stream but keeps the video and the reader, so that `#ac` can open it again.
   * Without an argument the earlier error stays.
   */
  #birak(hata?: KameraHatasi): void {
    this.#okuyucu?.dur()
    if (this.#akis) durdur(this.#akis)
    this.#akis = undefined
    if (this.#video) this.#video.srcObject = null
    this.fener.deger = 'yok'
    if (hata) this.hata.deger = hata
  }
}

function durdur(akis: MediaStream): void {
  // `stop` fires no `ended` event, so letting go of the camera is not taken for losing it.
  for (const iz of akis.getTracks()) iz.stop()
}

interface GorunumOzellikleri {
  kamera: PlatformOkutucuKamerasi
  hataGorunumu: HataGorunumu
  okundu: Okundu
}

function KameraGorunumu({ kamera, hataGorunumu, okundu }: GorunumOzellikleri) {
  const video = useRef<HTMLVideoElement>(null)
  const hata = useIzlenen(kamera.hata)
  // Set when the video plays and cleared when `srcObject` is taken away, which empties the
  // element; a mere pause leaves it set.
  const [canli, setCanli] = useState(false)
  // Raising it runs the effect again: the old binding is closed first, then `bagla` makes a new
  // reader.
  const [deneme, setDeneme] = useState(0)
  // The latest `okundu` is called without being a dependency; otherwise a new function on a render
  // would close and reopen the camera.
  const okununca = useEffectEvent(okundu)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt fetches the reader anew
  useEffect(() => {
    if (video.current) return kamera.bagla(video.current, (kodlar) => okununca(kodlar))
  }, [kamera, deneme])
  return (
    <>
      <video
        ref={video}
        className={css.video}
        data-canli={canli || undefined}
        onPlaying={() => setCanli(true)}
        onEmptied={() => setCanli(false)}
        muted
        playsInline
      />
      {hata && <div className={css.hata}>{hataGorunumu(hata, () => setDeneme(deneme + 1))}</div>}
    </>
  )
}

/** Makes the camera of a new scanner view. */
export const okutucuKamerasiProvider = provider<() => OkutucuKamerasi>((ref) => {
  const { kameraIzniVar } = ref.watch(cihazProvider)
  return () => new PlatformOkutucuKamerasi(kameraIzniVar)
})
