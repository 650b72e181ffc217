import { SecimCipleri } from '#common/widgets/alan/secim_cipleri.tsx'
import { type OdemeKanali, odemeKanaliEtiketleri } from './odeme_kanali.ts'

const secenekler = Object.entries(odemeKanaliEtiketleri).map(([deger, metin]) => ({
  deger: deger as OdemeKanali,
  metin,
}))

interface Ozellikler {
  zorunlu?: boolean
  secili: OdemeKanali
  onSec: (kanal: OdemeKanali) => void
}

/** How the money changes hands. */
export function KanalSecici(alan: Ozellikler) {
  return <SecimCipleri {...alan} etiket="İşlem Tipi" secenekler={secenekler} />
}
