/*
 * Lets the user pick a payment channel from chips built from odemeKanaliEtiketleri; caption and
 * choices come after the spread, so callers cannot override them.
 */
import { etiketSecenekleri } from '#common/widgets/alan/etiket_secenekleri.ts'
import { SecimCipleri } from '#common/widgets/alan/secim_cipleri.tsx'
import { type OdemeKanali, odemeKanaliEtiketleri } from './odeme_kanali.ts'

interface Ozellikler {
  zorunlu?: boolean
  secili: OdemeKanali
  onSec: (kanal: OdemeKanali) => void
}

export function KanalSecici(alan: Ozellikler) {
  return <SecimCipleri {...alan} etiket="İşlem Tipi" secenekler={etiketSecenekleri(odemeKanaliEtiketleri)} />
}
