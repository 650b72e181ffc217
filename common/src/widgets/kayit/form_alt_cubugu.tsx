import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import cubuk from '../sayfa/sabit_aksiyon_cubugu.module.css'
import { SabitAksiyonCubugu } from '../sayfa/sabit_aksiyon_cubugu.tsx'
import { AppIcons } from '../temel/app_icons.ts'
import { MesajKutusu } from '../temel/mesaj_kutusu.tsx'
import { NorvaButton } from '../temel/norva_button.tsx'
import s from './form_alt_cubugu.module.css'
import { KayitEylemleri } from './kayit_eylemleri.tsx'
import type { KayittanCikis } from './kayit_kabugu.tsx'

interface Ozellikler extends KayittanCikis {
  onKaydet: () => void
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
  const { asama, hata: kayitHatasi, cakisma } = useWatch(cikis.kayit)
  const hata = mesaj ?? kayitHatasi
  const router = useRouter()
  const vazgec = async () => {
    if (!(await router.back())) cikis.kapat()
  }
  if (asama === 'belirsiz') {
    return (
      <div className={siniflar(cubuk.cubuk, cubuk.ferah)}>
        <KayitEylemleri {...cikis} onKaydet={onKaydet} etiket="Onayla" rol="save" ikon={AppIcons.check} />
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
        ikincilEylem={vazgec}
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
