import { IstekHatasi } from '../http/istek_hatasi.ts'
import { zarfHataKodu } from '../http/zarf.ts'

export const sozlesmeMesaji = 'Sözleşme onayı gerekiyor. Web panelinden giriş yapıp sözleşmeyi onaylayın.'

/**
 * Whether the central server refused because the contract is not approved yet. The reply itself tells: a refusal
 * without an explanation loses its code on the way to a `Hata`.
 */
export function sozlesmeOnayiGerekliMi(hata: unknown): boolean {
  const kod = hata instanceof IstekHatasi ? zarfHataKodu(hata.yanit?.data) : undefined
  return kod === 11001 || kod === 11002
}
