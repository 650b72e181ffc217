/*
 * Decides whether a tab offers the search: the hook returns an action that opens `/ara`, or
 * `undefined`, and the tabs hand either one to their page as `onAra`.
 */
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import {
  aktifKonaklamalarGorunurProvider,
  musterilerGorunurProvider,
  stoklarGorunurProvider,
} from '#product/core/menu_yetkileri.ts'

/** Opens the search, for those who may see anything that it searches. */
export function useAramaEylemi(): (() => void) | undefined {
  const router = useRouter()
  const konaklamalar = useWatch(aktifKonaklamalarGorunurProvider)
  const musteriler = useWatch(musterilerGorunurProvider)
  const stoklar = useWatch(stoklarGorunurProvider)
  // One visible area out of three is enough.
  return konaklamalar || musteriler || stoklar ? () => void router.push('/ara') : undefined
}
