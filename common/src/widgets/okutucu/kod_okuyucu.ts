/** Rest between two pictures, in ms: the phone stays cool and nobody notices. */
const nefes = 40

interface Ozellikler {
  video: HTMLVideoElement
  /** The texts of the codes in one picture, never none. */
  okundu: (metinler: readonly string[]) => void
  /** The reader cannot run on this device. */
  bozuk: () => void
}

/** Looks for codes in a video, one picture after the other, in a worker of its own. */
export class KodOkuyucu {
  readonly #ozellikler: Ozellikler
  readonly #isci = new Worker(new URL('./kod_okuyucu_iscisi.ts', import.meta.url), { type: 'module' })
  #okuyor = false
  /** A picture is awaited or being read. */
  #yolda = false

  constructor(ozellikler: Ozellikler) {
    this.#ozellikler = ozellikler
    this.#isci.onerror = ozellikler.bozuk
    this.#isci.onmessage = ({ data }: MessageEvent<string[] | undefined>) => {
      if (data) this.#okundu(data)
      else ozellikler.bozuk()
    }
  }

  basla(): void {
    this.#okuyor = true
    this.#sonraki()
  }

  dur(): void {
    this.#okuyor = false
  }

  kapat(): void {
    this.#okuyor = false
    this.#isci.terminate()
  }

  #sonraki(): void {
    if (!this.#okuyor || this.#yolda) return
    this.#yolda = true
    this.#ozellikler.video.requestVideoFrameCallback(async () => {
      const kare = this.#okuyor && (await createImageBitmap(this.#ozellikler.video).catch(() => undefined))
      if (kare) this.#isci.postMessage(kare, [kare])
      else this.#okundu([])
    })
  }

  #okundu(metinler: readonly string[]): void {
    this.#yolda = false
    if (this.#okuyor && metinler.length > 0) this.#ozellikler.okundu(metinler)
    setTimeout(() => this.#sonraki(), nefes)
  }
}
