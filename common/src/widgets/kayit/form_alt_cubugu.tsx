import { useWatch } from '#common/platform/durum/react.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import cubuk from '../sayfa/sabit_aksiyon_cubugu.module.css'
import { SabitAksiyonCubugu } from '../sayfa/sabit_aksiyon_cubugu.tsx'
import { AppIcons } from '../temel/app_icons.ts'
import { MesajKutusu } from '../temel/mesaj_kutusu.tsx'
import { NorvaButton } from '../temel/norva_button.tsx'
import s from './form_alt_cubugu.module.css'
import { KayitEylemleri } from './kayit_eylemleri.tsx'
import type { KayitSaglayicisi } from './kayit_saglayicisi.ts'

interface Ozellikler {
  kayit: KayitSaglayicisi
  onKaydet: () => void
  /** Where to look whether it was saved, when that cannot be told. */
  belirsizMesaji: string
  /** Closes the form. */
  onIptal: () => void
  kaydetEtiketi?: string
  /** Loads the record again after somebody else has changed it. */
  onFormuYenile?: (() => void) | undefined
}

/** The bar at the lower edge of a form: what went wrong, "İptal" and the save button. */
export function FormAltCubugu({
  kayit,
  onKaydet,
  belirsizMesaji,
  onIptal,
  kaydetEtiketi = 'Kaydet',
  onFormuYenile,
}: Ozellikler) {
  const { asama, hata, cakisma } = useWatch(kayit)
  if (asama === 'belirsiz') {
    return (
      <div className={siniflar(cubuk.cubuk, cubuk.ferah)}>
        <KayitEylemleri
          kayit={kayit}
          onKaydet={onKaydet}
          belirsizMesaji={belirsizMesaji}
          kapat={onIptal}
          etiket="Onayla"
          rol="save"
          ikon={AppIcons.check}
        />
      </div>
    )
  }
  const duzenleniyor = asama === 'duzenleniyor'
  const yenile = duzenleniyor && cakisma ? onFormuYenile : undefined
  return (
    <div className={s.cubuk}>
      {(hata || yenile) && (
        <div className={s.mesaj}>
          {hata && <MesajKutusu mesaj={hata} ton="hata" />}
          {yenile && (
            <NorvaButton etiket="Formu yenile" ikon={AppIcons.refresh} tamGenislik onPressed={yenile} />
          )}
        </div>
      )}
      <SabitAksiyonCubugu
        ikincilEtiket="İptal"
        ikincilEylem={() => asama !== 'gonderiliyor' && onIptal()}
        birincil={
          <NorvaButton
            etiket={kaydetEtiketi}
            rol="save"
            ikon={AppIcons.save}
            tamGenislik
            onPressed={duzenleniyor ? onKaydet : undefined}
            yukleniyor={asama === 'gonderiliyor'}
          />
        }
      />
    </div>
  )
}
