import type { ReactNode } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import type { Para } from '#common/core/para/para.ts'
import type { PillTonu } from '#common/theme/renk_rolleri.ts'
import { NorvaPill } from './norva_pill.tsx'

/** How what is owed looks, wherever it stands: B for what an account owes, A for what is owed to it. */

interface Ozellikler {
  bakiye: Para
  /** The balance is overdue; counts only for a debt. */
  gecikmis?: boolean
  buyuk?: boolean
}

export function BakiyeEtiketi({ bakiye, gecikmis = false, buyuk }: Ozellikler) {
  const [ton, etiket] = bakiyeMetni(bakiye, gecikmis)
  return <NorvaPill etiket={etiket} ton={ton} buyuk={buyuk} />
}

function bakiyeMetni(bakiye: Para, gecikmis: boolean): [PillTonu, string] {
  if (bakiye.kurus === 0) return ['basari', 'Hesap kapalı']
  if (bakiye.kurus < 0) return ['hata', `${Bicim.para(bakiye.ters())} A`]
  return gecikmis ? ['uyari', `${Bicim.para(bakiye)} gecikmiş B`] : ['bilgi', `${Bicim.para(bakiye)} B`]
}

/** A balance worded for lists, with the colour to write it in. */
export function yonluTutar(tutar: Para): { metin: string; renk: string } {
  if (tutar.kurus === 0) return { metin: Bicim.para(tutar), renk: 'var(--soluk-metin)' }
  return tutar.kurus < 0
    ? { metin: `${Bicim.para(tutar.ters())} A`, renk: 'var(--hata-pill-yazi)' }
    : { metin: `${Bicim.para(tutar)} B`, renk: 'var(--create-vurgu)' }
}

interface Hareket {
  readonly tutar: Para
  readonly borcMu: boolean
  /** Counts for nothing any more. */
  readonly iptal: boolean
}

/** One line of a ledger with the side it stands on, at the end of a `NorvaSatir`. */
export function hareketTutari({ tutar, borcMu, iptal }: Hareket): { sagMetin: ReactNode; sagRenk: string } {
  const metin = `${Bicim.para(tutar)} ${borcMu ? 'B' : 'A'}`
  if (iptal) return { sagMetin: <s>{metin}</s>, sagRenk: 'var(--soluk-metin)' }
  return { sagMetin: metin, sagRenk: borcMu ? 'var(--bilgi-pill-yazi)' : 'var(--hata-pill-yazi)' }
}

/** The colour of an amount that is still to be paid; one that is settled has none of its own. */
export function borcRengi(kalan: Para): string | undefined {
  return kalan.kurus > 0 ? 'var(--hata-pill-yazi)' : undefined
}

/** What is still owed, at the end of a `NorvaSatir`. */
export function kalanBorc(kalan: Para): { sagMetin: string; sagRenk: string } {
  return { sagMetin: Bicim.para(kalan), sagRenk: borcRengi(kalan) ?? 'var(--basari-pill-yazi)' }
}
