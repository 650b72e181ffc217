import { cihazProvider, type SifreliDepo } from '#common/platform/cihaz/cihaz.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { ArgumentError } from '#common/platform/hatalar.ts'

/**
 * Small settings of this device, such as the theme. They lie in the encrypted store next to the session. A
 * failing store never disturbs a screen: reading then gives nothing, and writing does nothing.
 */
export class CihazTercihleri {
  constructor(private readonly depo: SifreliDepo) {}

  async oku(ad: string): Promise<string | undefined> {
    const deger = await this.depo.oku(depoAnahtari(ad)).catch(() => undefined)
    return deger || undefined
  }

  async yaz(ad: string, deger: string): Promise<void> {
    await this.depo.yaz(depoAnahtari(ad), deger).catch(() => {})
  }

  async sil(ad: string): Promise<void> {
    await this.depo.sil(depoAnahtari(ad)).catch(() => {})
  }
}

function depoAnahtari(ad: string): string {
  if (!/^[a-z0-9_]{1,64}$/.test(ad)) {
    throw new ArgumentError('anahtar', 'küçük harf, rakam ya da _ (1–64)', ad)
  }
  return `norva_cihaz_tercihi.${ad}`
}

export const cihazTercihleriProvider = provider((ref) => new CihazTercihleri(ref.watch(cihazProvider).depo))
