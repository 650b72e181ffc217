/*
 * Yields a callback that opens the payment route for a document, or undefined, by which a caller
 * can tell that there is nothing to offer.
 */
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { gorunurKasaIslemleriProvider } from '#product/core/menu_yetkileri.ts'
import type { TicaretTuru } from '../application/ticaret_turu.ts'
import { belgeDurumu, type TicariBelgeOzeti } from '../model/ticari_belge.ts'

type Odenen = Pick<TicariBelgeOzeti, 'id' | 'cariId' | 'iptal' | 'kalan'>

/** The way to settle what is still open of a document, for whoever may. */
export function useBelgeOdemesi(tur: TicaretTuru, belge: Odenen): (() => void) | undefined {
  const router = useRouter()
  const odemeVar = useWatch(gorunurKasaIslemleriProvider).includes(tur.odeme.islem)
  const { id, cariId } = belge
  // All three must hold: the payment operation is visible to the user, the document has an
  // account, and its state is open.
  if (!odemeVar || !cariId || belgeDurumu(belge) !== 'acik') return undefined
  return () => void router.push(tur.odeme.rota(cariId, id))
}
