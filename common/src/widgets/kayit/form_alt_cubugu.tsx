/*
 * Draws the foot of a form from the watched state of its record and from what useKaydet returns.
 * While the state is "belirsiz", KayitEylemleri takes the place of the whole bar. Otherwise a
 * message and, after a conflict, a button for reloading stand above the cancel and save buttons.
 */
import { useWatch } from '#common/platform/durum/react.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import cubuk from '../sayfa/sabit_aksiyon_cubugu.module.css'
import { SabitAksiyonCubugu } from '../sayfa/sabit_aksiyon_cubugu.tsx'
import { AppIcons } from '../temel/app_icons.ts'
import { MesajKutusu } from '../temel/mesaj_kutusu.tsx'
import { NorvaButton } from '../temel/norva_button.tsx'
import s from './form_alt_cubugu.module.css'
import { KayitEylemleri } from './kayit_eylemleri.tsx'
import { type KaydedilenForm, useKaydet } from './use_kaydet.ts'

/** The bar at the lower edge of a form: what went wrong, "İptal" and the save button. */
export function FormAltCubugu<I extends object>(form: KaydedilenForm<I>) {
  const { asama, cakisma } = useWatch(form.kayit)
  // Has to run before the early return below, since React expects the same hooks on every render.
  const { kaydet, mesaj } = useKaydet(form)
  if (asama === 'belirsiz') {
    return (
      <div className={siniflar(cubuk.cubuk, cubuk.ferah)}>
        <KayitEylemleri {...form} etiket="Kaydet" rol="save" ikon={AppIcons.save} />
      </div>
    )
  }
  // Needs both a conflict and a form that can reload; either this or a message is enough to open
  // the area above the buttons.
  const yenile = cakisma ? form.onFormuYenile : undefined
  return (
    <div className={s.cubuk}>
      {(mesaj || yenile) && (
        <div className={s.mesaj}>
          {mesaj && <MesajKutusu mesaj={mesaj} ton="hata" />}
          {yenile && (
            <NorvaButton etiket="Formu yenile" ikon={AppIcons.refresh} tamGenislik onPressed={yenile} />
          )}
        </div>
      )}
      <SabitAksiyonCubugu
        ikincilEtiket="İptal"
        ikincilEylem={() => void form.geri()}
        birincil={
          <NorvaButton
            etiket="Kaydet"
            rol="save"
            ikon={AppIcons.save}
            tamGenislik
            onPressed={kaydet && (() => void kaydet())}
            yukleniyor={asama === 'gonderiliyor'}
          />
        }
      />
    </div>
  )
}
