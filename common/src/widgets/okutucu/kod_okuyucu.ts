import { startWorker } from '#common/platform/gezinme/load_code.ts'
import type { GorulenKod } from './kod_bul.ts'

/** Rest between two pictures, in ms: the phone stays cool and nobody notices. */
const nefes = 40

interface Ozellikler {
  video: HTMLVideoElement
  /** The codes in each picture, the one nearest to the middle first. */
  okundu: (kodlar: readonly GorulenKod[]) => void
  /** The reader's code did not arrive. */
  gelmedi: () => void
}

/** Looks for codes in a video, one picture after the other, in a worker of its own. */
export class KodOkuyucu {
  readonly #ozellikler: Ozellikler
  readonly #isci = startWorker(
    () => new Worker(new URL('./kod_okuyucu_iscisi.ts', import.meta.url), { type: 'module' }),
  )
  #okuyor = false
  /** The reader itself or a picture is awaited, or one is being read. */
  #yolda = true

  constructor(ozellikler: Ozellikler) {
    this.#ozellikler = ozellikler
    this.#isci.then((isci) => {
      isci.onmessage = ({ data }: MessageEvent<GorulenKod[]>) => this.#okundu(data)
      this.#okundu([])
    }, ozellikler.gelmedi)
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
    void this.#isci.then((isci) => isci.terminate()).catch(() => {})
  }

  #sonraki(): void {
    if (!this.#okuyor || this.#yolda) return
    this.#yolda = true
    this.#ozellikler.video.requestVideoFrameCallback(async () => {
      const kare = this.#okuyor && (await gorunenKisim(this.#ozellikler.video).catch(() => undefined))
      if (kare) (await this.#isci).postMessage(kare, [kare])
      else this.#okundu([])
    })
  }

  #okundu(kodlar: readonly GorulenKod[]): void {
    this.#yolda = false
    if (this.#okuyor) this.#ozellikler.okundu(kodlar)
    setTimeout(() => this.#sonraki(), nefes)
  }
}

/** The picture as the user sees it: the video covers its box, and what hangs over is cut off. */
async function gorunenKisim(video: HTMLVideoElement): Promise<ImageBitmap> {
  const { videoWidth, videoHeight, clientWidth, clientHeight } = video
  const olcek = Math.max(clientWidth / videoWidth, clientHeight / videoHeight)
  const en = clientWidth / olcek
  const boy = clientHeight / olcek
  return createImageBitmap(video, (videoWidth - en) / 2, (videoHeight - boy) / 2, en, boy)
}
