import { type CihazTercihleri, cihazTercihleriProvider } from '#common/core/veri/cihaz_tercihleri.ts'
import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider, type Ref } from '#common/platform/durum/provider.ts'
import sesAdresi from './okutma.wav?url'

const tercih = 'okutma_geri_bildirimi'

/** Anything that reads providers: a container or a `Ref`. */
type Okuyan = Pick<Ref, 'read'>

/** Whether a read code gives a sound and a vibration. On unless the user switched it off. */
class OkutmaGeriBildirimiNotifier extends Notifier<boolean> {
  #secildi = false

  static async acikMi(tercihler: CihazTercihleri): Promise<boolean> {
    return (await tercihler.oku(tercih)) !== 'kapali'
  }

  build(): boolean {
    this.#secildi = false
    void this.#oku()
    return true
  }

  async ayarla(acik: boolean): Promise<void> {
    this.#secildi = true
    this.state = acik
    const tercihler = this.ref.read(cihazTercihleriProvider)
    await (acik ? tercihler.sil(tercih) : tercihler.yaz(tercih, 'kapali'))
  }

  async #oku(): Promise<void> {
    const { ref } = this
    const acik = await OkutmaGeriBildirimiNotifier.acikMi(ref.read(cihazTercihleriProvider))
    // What the user chose meanwhile is newer than what was stored.
    if (ref.mounted && !this.#secildi) this.state = acik
  }
}

export const okutmaGeriBildirimiProvider = notifierProvider(() => new OkutmaGeriBildirimiNotifier(), {
  autoDispose: true,
})

/** For every code that the camera reads, if the user wants it. A device that can do neither is no failure. */
export async function okutmaGeriBildirimiVer(okuyan: Okuyan): Promise<void> {
  try {
    if (!(await OkutmaGeriBildirimiNotifier.acikMi(okuyan.read(cihazTercihleriProvider)))) return
    const { titret, sesCal } = okuyan.read(cihazProvider).geriBildirim
    await titret('orta')
    await sesCal(sesAdresi)
  } catch {}
}

/** After a read was handled: a light tick for success, a strong one for failure, whatever the user's setting. */
export async function okutmaGeriBildirimi(okuyan: Okuyan, basarili: boolean): Promise<void> {
  try {
    await okuyan.read(cihazProvider).geriBildirim.titret(basarili ? 'secim' : 'agir')
  } catch {}
}
