/*
 * Shows the discount and tax fields of a document form and, below them, the totals for its rows.
 * An edit goes through the form's notifier, and both components watch the same totals, which carry
 * a current result (guncel), an earlier one (son), or an error. While there is no current result
 * the earlier one stays visible in a paler style, so the card does not go blank during a
 * calculation.
 */
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { SayiAlani } from '#common/widgets/alan/sayi_alani.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { TutarAlani } from '#product/shared/kasa/tutar_alani.tsx'
import type { BelgeFormu } from '../application/belge_formu.ts'
import { varsayilanKdvProvider } from '../application/varsayilan_kdv.ts'
import type { FormOzellikleri } from './belge_eylemleri.tsx'
import s from './ticaret.module.css'
import { OdemeSatirlari, ToplamSatirlari } from './tutar_satirlari.tsx'

interface Ozellikler extends FormOzellikleri {
  /**
   * Offered only on a conflict; where it is undefined, the error falls back to a plain retry.
   */
  onFormuYenile: (() => void) | undefined
}

/** Discount and tax rate of the document, and what the server makes of it all. */
export function ToplamKarti({ tur, acilan, onFormuYenile }: Ozellikler) {
  const container = useContainer()
  const provider = tur.form(acilan)
  const form = useWatch(provider)
  const islemler = container.read(provider.notifier)
  // The discount text may rest on the earlier totals, but its error is judged by the current
  // subtotal alone, since an outdated one could reject a discount that now fits.
  const { guncel, son } = useWatch(tur.toplamlar(acilan))
  const varsayilanKdv = useWatch(varsayilanKdvProvider)
  return (
    <NorvaCard>
      <div className={s.alanlar}>
        {!form.toplamSabit && (
          <div className={s.ikili}>
            <TutarAlani
              etiket="İskonto"
              deger={form.iskontoMetni(guncel ?? son)}
              hata={form.iskontoHatasi(guncel?.araTutar)}
              onDegisti={(iskonto) => islemler.degistir({ iskonto })}
            />
            <SayiAlani
              etiket="KDV Oranı"
              birim="%"
              deger={form.kdvMetni(varsayilanKdv)}
              hata={form.kdvHatasi()}
              onDegisti={(kdv) => islemler.degistir({ kdv })}
            />
          </div>
        )}
        <Toplamlar tur={tur} acilan={acilan} form={form} onFormuYenile={onFormuYenile} />
      </div>
    </NorvaCard>
  )
}

function Toplamlar({ tur, acilan, form, onFormuYenile }: Ozellikler & { form: BelgeFormu }) {
  const container = useContainer()
  const { guncel, son, hesaplaniyor, hata, cakisma } = useWatch(tur.toplamlar(acilan))
  // Comes before the error, so a form without rows never shows a failure left from rows since
  // removed.
  if (form.satirlar.length === 0)
    return <p className={s.soluk}>Toplamlar satır eklenince sunucuda hesaplanır.</p>
  if (hata) {
    // A conflict is answered by renewing the form. Any other error asks for the same totals again
    // by invalidating the reply.
    const yenile = cakisma ? onFormuYenile : undefined
    return (
      <div className={s.hata} role="alert">
        <p>{hata}</p>
        <NorvaButton
          etiket={yenile ? 'Formu yenile' : 'Tekrar Dene'}
          ikon={AppIcons.refresh}
          zararsiz={!yenile}
          onPressed={yenile ?? (() => container.invalidate(tur.cevap(acilan)))}
        />
      </div>
    )
  }
  // The tax line names its rate only if toplamSabit hides the field above: "KDV (%20)" then, and
  // plain "KDV" otherwise. Payment lines need a belgeId, so a new document has none.
  const gosterilen = guncel ?? son
  return (
    <div>
      {gosterilen && (
        <div className={guncel ? undefined : s.eski}>
          <ToplamSatirlari tutarlar={gosterilen} kdvOraniGizli={!form.toplamSabit} />
          {acilan.belgeId && <OdemeSatirlari tur={tur} tutarlar={gosterilen} />}
        </div>
      )}
      {hesaplaniyor && <small>Hesaplanıyor…</small>}
    </div>
  )
}
