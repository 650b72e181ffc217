import { deger } from '#common/core/errors/sonuc.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import { okutulanDegeriSiniflandir } from '#product/shared/okutma/okutulan_deger.ts'
import { okutmaRepositoryProvider, webTabaniProvider } from './okutma_provider.ts'

/**
 * Tells the codes of one label, which stand for one piece of goods, from those of the next one: a label bears the
 * barcode and the QR code of its stock card.
 */
export function ayniStokMu(okuyan: Pick<Ref, 'read'>) {
  const idler = new Map<string, string | undefined>()

  const idsi = async (metin: string) => {
    if (idler.has(metin)) return idler.get(metin)
    const okunan = okutulanDegeriSiniflandir(metin, okuyan.read(webTabaniProvider))
    let id: string | undefined
    if (okunan.tur === 'stokKarti') id = okunan.stokId
    if (okunan.tur === 'barkod')
      id = deger(await okuyan.read(okutmaRepositoryProvider).stokBarkodla(okunan.deger))
    idler.set(metin, id)
    return id
  }

  return async (metin: string, yanindakiler: readonly string[]): Promise<boolean> => {
    try {
      const [id, ...digerleri] = await Promise.all([metin, ...yanindakiler].map(idsi))
      return id !== undefined && digerleri.includes(id)
    } catch {
      // Rather one piece too few, which is noticed: the scanner stays silent.
      return true
    }
  }
}
