import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { CihazTercihleri, cihazTercihleriProvider } from '#common/core/veri/cihaz_tercihleri.ts'
import type { SifreliDepo } from '#common/platform/cihaz/cihaz.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider, provider } from '#common/platform/durum/provider.ts'
import type { TemaSecenegi } from '#common/theme/tema.ts'

const tercihAdi = 'tema_modu'
const secenekler: readonly string[] = ['sistem', 'acik', 'koyu'] satisfies TemaSecenegi[]

function secenekMi(metin: string | undefined): metin is TemaSecenegi {
  return metin !== undefined && secenekler.includes(metin)
}

async function oku(tercihler: CihazTercihleri): Promise<TemaSecenegi | undefined> {
  const metin = await tercihler.oku(tercihAdi)
  return secenekMi(metin) ? metin : undefined
}

/** The choice kept on this device, for the first page. */
export function kayitliTemaOku(depo: SifreliDepo): Promise<TemaSecenegi | undefined> {
  return oku(new CihazTercihleri(depo))
}

export const ilkTemaProvider = provider<TemaSecenegi | undefined>(() => undefined)

const oturumTuruProvider = provider((ref) => ref.watch(oturumProvider).tur)

/** Light or dark. The choice belongs to whoever is signed in; without a session the device decides. */
class TemaSecenegiNotifier extends Notifier<TemaSecenegi> {
  /** What counted at start-up counts until somebody signs out. */
  #ilkSayilir = true
  #bilinen: TemaSecenegi | undefined

  override build(): TemaSecenegi {
    const { ref } = this
    const tur = ref.watch(oturumTuruProvider)
    if (tur === 'yok') this.#ilkSayilir = false
    if (tur === 'acik') void this.#oku()
    return (this.#ilkSayilir && (this.#bilinen ?? ref.read(ilkTemaProvider))) || 'sistem'
  }

  async sec(secenek: TemaSecenegi): Promise<void> {
    this.#bilinen = secenek
    this.state = secenek
    await this.ref.read(cihazTercihleriProvider).yaz(tercihAdi, secenek)
  }

  async #oku(): Promise<void> {
    const { ref } = this
    const onceki = this.#bilinen
    const secenek = await oku(ref.read(cihazTercihleriProvider))
    // A choice made meanwhile is the newer one.
    if (!secenek || !ref.mounted || this.#bilinen !== onceki) return
    this.#bilinen = secenek
    this.state = secenek
  }
}

export const temaSecenegiProvider = notifierProvider(() => new TemaSecenegiNotifier())
