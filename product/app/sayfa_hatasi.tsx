import { hataMesaji } from '#common/core/errors/hataya.ts'
import { HataDurum } from '#common/widgets/hata_durum.tsx'

/** In place of a page that could not be shown. */
export function sayfaHatasi(hata: unknown, tekrar: () => void) {
  return <HataDurum mesaj={hataMesaji(hata)} tekrar={tekrar} />
}
