/*
 * Lists the companies offered after the password was accepted, one card each, and a button back to
 * the form. Both the cards and the button only call the sign-in notifier; the new state comes back
 * through the giris property from the parent.
 */
import { useContainer } from '#common/platform/durum/react.ts'
import { ilkIkonlar } from '#common/widgets/temel/ilk_ikonlar.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { NorvaIcon, type NorvaIkonu } from '#common/widgets/temel/norva_icon.tsx'
import s from './giris_ekrani.module.css'
import { type GirisDurumu, girisProvider } from './giris_notifier.ts'

/** The companies among which the user chooses at sign-in. */
export function FirmaSecimi({ giris, ikon }: { giris: GirisDurumu; ikon: NorvaIkonu }) {
  const notifier = useContainer().read(girisProvider.notifier)
  // While a request is running, cards and button get no handler, so a second company cannot be
  // chosen, nor the choice abandoned, before the answer is there.
  const acik = !giris.isleniyor
  return (
    <div className={s.form}>
      {giris.secenekler.map((secenek) => (
        <NorvaCard key={secenek.tenantId} onTap={acik ? () => void notifier.tenantSec(secenek) : undefined}>
          <span className={s.firma}>
            <NorvaIcon ikon={ikon} renk="var(--create-vurgu)" />
            <span className={s.firmaYazisi}>
              <span className={s.firmaAdi}>{secenek.tenantAd}</span>
              {secenek.yil && <span className={s.soluk}>{secenek.yil}</span>}
            </span>
            <NorvaIcon ikon={ilkIkonlar.chevronRight} boyut={18} renk="var(--soluk-metin)" />
          </span>
        </NorvaCard>
      ))}
      <NorvaButton
        etiket="Girişe Dön"
        rol="back"
        ikon={ilkIkonlar.back}
        tamGenislik
        onPressed={acik ? () => notifier.vazgec() : undefined}
      />
    </div>
  )
}
