import { Bicim } from '#common/core/l10n/bicim.ts'
import type { Para } from '#common/core/para/para.ts'
import type { PillTonu } from '#common/theme/renk_rolleri.ts'
import { NorvaPill } from './norva_pill.tsx'

interface Ozellikler {
  bakiye: Para
  /** The balance is overdue; counts only for a debt. */
  gecikmis?: boolean
  buyuk?: boolean
}

/** An account's balance: B for what it owes, A for what is owed to it. */
export function BakiyeEtiketi({ bakiye, gecikmis = false, buyuk }: Ozellikler) {
  const [ton, etiket] = bakiyeMetni(bakiye, gecikmis)
  return <NorvaPill etiket={etiket} ton={ton} buyuk={buyuk} />
}

function bakiyeMetni(bakiye: Para, gecikmis: boolean): [PillTonu, string] {
  if (bakiye.kurus === 0) return ['basari', 'Hesap kapalı']
  if (bakiye.kurus < 0) return ['hata', `${Bicim.para(bakiye.ters())} A`]
  return gecikmis ? ['uyari', `${Bicim.para(bakiye)} gecikmiş B`] : ['bilgi', `${Bicim.para(bakiye)} B`]
}
