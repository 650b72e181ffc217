import { hataya } from '../errors/hataya.ts'
import { IstekHatasi } from '../http/istek_hatasi.ts'
import { zarfHataKodu } from '../http/zarf.ts'

export const sozlesmeMesaji = 'Sözleşme onayı gerekiyor. Web panelinden giriş yapıp sözleşmeyi onaylayın.'

/**
 * Whether the central server refused because the contract is not approved yet. Its code is also read from the
 * reply itself: a refusal without an explanation loses it on the way to a `Hata`.
 */
export function sozlesmeOnayiGerekliMi(hata: unknown): boolean {
  const kod = (hata instanceof IstekHatasi && zarfHataKodu(hata.yanit?.data)) || hataya(hata, '').kod
  return kod === 11001 || kod === 11002
}
