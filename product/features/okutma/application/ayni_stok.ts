import { deger } from '#common/core/errors/sonuc.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import { okutmaRepositoryProvider, okutulanDeger } from './okutma_provider.ts'

/**
 * Tells the codes of one label, which stand for one piece of goods, from those of the next one: a label bears the
 * barcode and the QR code of its stock card.
 */
export class AyniStok {
  readonly #idler = new Map<string, Promise<string | undefined>>()

  constructor(private readonly okuyan: Pick<Ref, 'read'>) {}

  /** Throws where the server does not say. */
  async ayniMi(metin: string, yanindakiler: readonly string[]): Promise<boolean> {
    const idler = await Promise.all([metin, ...yanindakiler].map((kod) => this.#idsi(kod)))
    // That of a QR code is read in small letters, whatever the server writes.
    const [id, ...digerleri] = idler.map((aday) => aday?.toLowerCase())
    return id !== undefined && digerleri.includes(id)
  }

  /** The stock card of a code is being found out elsewhere: nobody has to ask again. */
  ogren(metin: string, id: Promise<string | undefined>): void {
    this.#idler.set(metin, id)
    id.catch(() => this.#idler.delete(metin))
  }

  #idsi(metin: string): Promise<string | undefined> {
    if (!this.#idler.has(metin)) this.ogren(metin, this.#sor(metin))
    return this.#idler.get(metin)!
  }

  async #sor(metin: string): Promise<string | undefined> {
    const okunan = okutulanDeger(this.okuyan, metin)
    if (okunan.tur === 'stokKarti') return okunan.stokId
    if (okunan.tur !== 'barkod') return undefined
    return deger(await this.okuyan.read(okutmaRepositoryProvider).stokBarkodla(okunan.deger))
  }
}
