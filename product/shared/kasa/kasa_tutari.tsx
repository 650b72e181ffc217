import { Bicim } from '#common/core/l10n/bicim.ts'
import type { Para } from '#common/core/para/para.ts'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import s from './kasa_tutari.module.css'
import type { KasaYonu } from './kasa_yonu.ts'

/** How money that came in and money that went out look, wherever it stands. */
export const kasaYonleri = {
  giris: { ad: 'Giriş', harf: 'G', ton: 'basari', renk: 'var(--basari-pill-yazi)' },
  cikis: { ad: 'Çıkış', harf: 'Ç', ton: 'hata', renk: 'var(--hata-pill-yazi)' },
} as const satisfies Record<KasaYonu, object>

interface Hareket {
  tutar: Para
  /** None for documents that move no cash. */
  yon?: KasaYonu | undefined
  iptal?: boolean
}

/** An amount with the way it went. */
export function KasaTutari({ yon, ...hareket }: Hareket) {
  return (
    <span className={s.tutar} style={{ color: yon && kasaYonleri[yon].renk }}>
      <KasaMetni {...hareket} />
      {yon && <YonHarfi yon={yon} />}
    </span>
  )
}

/** The same as plain text, for rows. */
export function KasaMetni({ tutar, yon, iptal = false }: Hareket) {
  const metin = Bicim.para(tutar)
  return (
    <>
      {iptal ? <s>{metin}</s> : metin}
      {iptal && <span className="yalniz-okuyucu"> iptal edildi</span>}
      {yon && (
        <>
          <span aria-hidden="true"> {kasaYonleri[yon].harf}</span>
          <span className="yalniz-okuyucu"> {kasaYonleri[yon].ad}</span>
        </>
      )}
    </>
  )
}

export function YonHarfi({ yon }: { yon: KasaYonu }) {
  const { ad, harf, ton } = kasaYonleri[yon]
  return (
    <span role="img" aria-label={ad}>
      <NorvaPill etiket={harf} ton={ton} />
    </span>
  )
}
