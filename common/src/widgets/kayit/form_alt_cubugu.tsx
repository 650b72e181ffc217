import { useWatch } from '#common/platform/durum/react.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { kaydetYaDaGoster } from '../alan/hatali_alan.ts'
import cubuk from '../sayfa/sabit_aksiyon_cubugu.module.css'
import { SabitAksiyonCubugu } from '../sayfa/sabit_aksiyon_cubugu.tsx'
import { AppIcons } from '../temel/app_icons.ts'
import { MesajKutusu } from '../temel/mesaj_kutusu.tsx'
import { NorvaButton } from '../temel/norva_button.tsx'
import s from './form_alt_cubugu.module.css'
import { KayitEylemleri } from './kayit_eylemleri.tsx'
import { type KayittanCikis, useGeri } from './kayit_kabugu.tsx'

interface Ozellikler extends KayittanCikis {
  /** Without it the save button is disabled. */
  onKaydet: (() => void) | undefined
  kaydetEtiketi?: string
  /** Shown in place of what the save itself has to say. */
  mesaj?: string | undefined
  /** Loads the record again after somebody else has changed it. */
  onFormuYenile?: (() => void) | undefined
}

/** The bar at the lower edge of a form: what went wrong, "İptal" and the save button. */
export function FormAltCubugu({
  onKaydet,
  kaydetEtiketi = 'Kaydet',
  mesaj,
  onFormuYenile,
  ...cikis
}: Ozellikler) {
  const { asama, hata, cakisma } = useWatch(cikis.kayit)
  const geri = useGeri(cikis)
  if (asama === 'belirsiz') {
    return (
      <div className={siniflar(cubuk.cubuk, cubuk.ferah)}>
        <KayitEylemleri {...cikis} onKaydet={undefined} etiket="Onayla" rol="save" ikon={AppIcons.check} />
      </div>
    )
  }
  const duzenleniyor = asama === 'duzenleniyor'
  const gosterilen = mesaj ?? hata
  const yenile = duzenleniyor && cakisma ? onFormuYenile : undefined
  return (
    <div className={s.cubuk}>
      {(gosterilen || yenile) && (
        <div className={s.mesaj}>
          {gosterilen && <MesajKutusu mesaj={gosterilen} ton="hata" />}
          {yenile && (
            <NorvaButton etiket="Formu yenile" ikon={AppIcons.refresh} tamGenislik onPressed={yenile} />
          )}
        </div>
      )}
      <SabitAksiyonCubugu
        ikincilEtiket="İptal"
        ikincilEylem={() => asama !== 'gonderiliyor' && void geri()}
        birincil={
          <NorvaButton
            etiket={kaydetEtiketi}
            rol="save"
            ikon={AppIcons.save}
            tamGenislik
            onPressed={duzenleniyor ? kaydetYaDaGoster(onKaydet) : undefined}
            yukleniyor={asama === 'gonderiliyor'}
          />
        }
      />
    </div>
  )
}
