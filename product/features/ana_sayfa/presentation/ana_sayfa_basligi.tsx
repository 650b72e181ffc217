/*
 * Renders the header of the home page from the session: the tenant's name, a greeting by first
 * name and an avatar of initials that opens the profile. The session counts only in its 'acik'
 * state; without it the greeting has no name and the tenant and avatar are left out, while the
 * bell from the caller stays.
 */
import type { ReactNode } from 'react'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import s from './ana_sayfa.module.css'

const kelimeler = (ad: string) => ad.split(/\s+/).filter(Boolean)

/** The initials of the first two names: ayşe nur yılmaz is AN. */
function basHarfler(ad: string): string {
  // Going by code point keeps a letter that takes two UTF-16 units whole; a name without words
  // ends as '?'.
  const harfler = kelimeler(ad)
    .slice(0, 2)
    .map((kelime) => String.fromCodePoint(kelime.codePointAt(0)!))
  return harfler.join('').toUpperCase() || '?'
}

/** Who is signed in where, with the bell and the way to the profile. */
export function AnaSayfaBasligi({ zil }: { zil: ReactNode }) {
  const router = useRouter()
  const durum = useWatch(oturumProvider)
  const oturum = durum.tur === 'acik' ? durum.oturum : undefined
  // With || a name of nothing but blanks, which trim leaves empty, also gives way to the user
  // name.
  const ad = oturum?.adSoyad?.trim() || oturum?.kullaniciAdi || ''
  const [ilkAd] = kelimeler(ad)
  return (
    <header className={s.baslik}>
      <div className={s.selam}>
        {oturum?.tenantAd && <p>{oturum.tenantAd}</p>}
        <h1>{ilkAd ? `Merhaba, ${ilkAd}` : 'Merhaba'}</h1>
      </div>
      {zil}
      {oturum && (
        <button
          type="button"
          id="ana-sayfa-avatar"
          className={s.avatar}
          aria-label="Profil"
          onClick={() => void router.push('/profil')}
        >
          {basHarfler(ad)}
        </button>
      )}
    </header>
  )
}
