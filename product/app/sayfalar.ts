import { asyncProvider } from '#common/platform/durum/provider.ts'
import { loadCode } from '#common/platform/gezinme/load_code.ts'

/** The table of all pages. It comes with their code: whoever signs in has no use for it yet. */
export const sayfalarProvider = asyncProvider(() => loadCode(() => import('./rota_tablosu.tsx')))
