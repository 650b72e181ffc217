import { Bicim } from '#common/core/l10n/bicim.ts'
import type { Para } from '#common/core/para/para.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'

interface IptalMakbuzu {
  readonly belgeNo?: string
  readonly tutar: Para
  /** It also settles what is not being cancelled. */
  readonly baskaKalemVar: boolean
}

/** Says which of the receipts that go with a cancellation open other debts again. */
export function YenidenAcilanlar({ makbuzlar }: { makbuzlar: readonly IptalMakbuzu[] }) {
  const genisler = makbuzlar
    .filter(({ baskaKalemVar }) => baskaKalemVar)
    .map(({ belgeNo, tutar }) => `${belgeNo ?? '—'} (${Bicim.para(tutar)})`)
  if (genisler.length === 0) return null
  return (
    <MesajKutusu
      ton="uyari"
      mesaj={`${genisler.join(', ')} başka borçları da kapatıyor. Tamamı iptal edilir; o borçlar yeniden açılır.`}
    />
  )
}
