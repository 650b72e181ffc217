/*
 * Draws the bottom of a form according to the stage of its save. In the stage 'belirsiz' the
 * message has the tone of a warning and the buttons read Vazgeç and Tekrar Dene; in the other
 * stages they read İptal and Kaydet. Kaydet calls what the parent passed in, while Tekrar Dene
 * goes through yenidenGonder with the container.
 */
import type { KayitAsamasi } from '#common/core/kayit/kayit_durumu.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { SabitAksiyonCubugu } from '#common/widgets/sayfa/sabit_aksiyon_cubugu.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { yenidenGonder } from '../application/form_durumu.ts'
import type { FormCikisi } from './form_cikisi.ts'
import s from './hatirlatici_formu.module.css'

interface Ozellikler {
  asama: KayitAsamasi
  hata: string | undefined
  /** Absent while the form is locked. */
  onKaydet: (() => void) | undefined
  /**
   * İptal calls kapat; Vazgeç, its counterpart in 'belirsiz', calls vazgec.
   */
  cikis: FormCikisi
}

/** What went wrong, and the buttons that save or leave. */
export function FormEylemleri({ asama, hata, onKaydet, cikis }: Ozellikler) {
  const container = useContainer()
  // Tone, labels, the second action and the main button all hang on this one flag, so a save with
  // an unknown outcome cannot offer a plain Kaydet.
  const belirsiz = asama === 'belirsiz'
  return (
    <div className={s.eylemler}>
      {hata && (
        <div className={s.mesaj}>
          <MesajKutusu mesaj={hata} ton={belirsiz ? 'uyari' : 'hata'} />
        </div>
      )}
      <SabitAksiyonCubugu
        ikincilEtiket={belirsiz ? 'Vazgeç' : 'İptal'}
        ikincilEylem={() => void (belirsiz ? cikis.vazgec() : cikis.kapat())}
        birincil={
          belirsiz ? (
            <NorvaButton
              etiket="Tekrar Dene"
              rol="save"
              ikon={AppIcons.refresh}
              onPressed={() => yenidenGonder(container)}
            />
          ) : (
            <NorvaButton
              etiket="Kaydet"
              rol="save"
              ikon={AppIcons.save}
              yukleniyor={asama === 'gonderiliyor'}
              onPressed={onKaydet}
            />
          )
        }
      />
    </div>
  )
}
