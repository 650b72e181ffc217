import { trBuyukHarf } from '#common/core/l10n/bicim.ts'
import s from './liste_parcalari.module.css'

/** The initials of a person or an account in a circle. */
export function BasHarfAvatari({ ad }: { ad: string }) {
  return (
    <span className={s.avatar} aria-hidden="true">
      <span className={s.harfler}>{BasHarfAvatari.harfler(ad)}</span>
    </span>
  )
}

/** ali veli yılmaz: AY. */
BasHarfAvatari.harfler = (ad: string): string => {
  const parcalar = ad.split(/\s+/).filter(Boolean)
  const [ilk] = parcalar
  if (!ilk) return '?'
  const uclar = parcalar.length > 1 ? [ilk, parcalar.at(-1)!] : [ilk]
  return uclar.map((parca) => trBuyukHarf(String.fromCodePoint(parca.codePointAt(0)!))).join('')
}
