import { useEffect, useRef } from 'react'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import type { NorvaButonRolu } from '#common/theme/renk_rolleri.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { MesajKutusu } from '../temel/mesaj_kutusu.tsx'
import { NorvaButton } from '../temel/norva_button.tsx'
import type { NorvaIkonu } from '../temel/norva_icon.tsx'
import s from './kayit_eylemleri.module.css'
import { type KaydedilenForm, useKaydet } from './use_kaydet.ts'

interface IkinciKayit<I> {
  etiket: string
  ikon: NorvaIkonu
  /** Asks for what makes it more than a plain save. */
  sor: () => Promise<Partial<I> | undefined>
  /** What is being sent was saved with this button. */
  gonderilen: boolean
}

interface Ozellikler<I> extends KaydedilenForm<I> {
  etiket: string
  rol: NorvaButonRolu
  ikon: NorvaIkonu
  /** A way to save that does something more at once; stands above the other. */
  ikinci?: IkinciKayit<I> | undefined
}

/** The message of a save and its button; while the outcome is open, the ways out of it. */
export function KayitEylemleri<I extends object>({ etiket, rol, ikon, ikinci, ...form }: Ozellikler<I>) {
  const { asama, hata, tekrarVar, cakisma } = useWatch(form.kayit)
  const container = useContainer()
  const { kaydet, mesaj } = useKaydet(form)
  const belirsiz = asama === 'belirsiz'
  const alan = useRef<HTMLDivElement>(null)
  // The answer pushes the buttons down, which may take them out of sight. What typing brings up moves nobody away.
  useEffect(() => {
    if (hata) alan.current?.scrollIntoView({ block: 'nearest' })
  }, [hata])
  return (
    <div ref={alan} className={s.eylemler}>
      {mesaj && (
        <div className={s.mesaj}>
          <MesajKutusu mesaj={mesaj} ton={belirsiz ? 'uyari' : 'hata'} />
        </div>
      )}
      {belirsiz && tekrarVar && (
        <NorvaButton
          etiket="Tekrar Dene"
          rol="save"
          ikon={AppIcons.refresh}
          tamGenislik
          onPressed={() => void container.read(form.kayit.notifier).tekrarDene()}
        />
      )}
      {ikinci && !belirsiz && (
        <NorvaButton
          etiket={ikinci.etiket}
          rol="create"
          ikon={ikinci.ikon}
          tamGenislik
          onPressed={kaydet && (() => void kaydet(ikinci.sor))}
          yukleniyor={asama === 'gonderiliyor' && ikinci.gonderilen}
        />
      )}
      {belirsiz ? (
        <NorvaButton etiket="Vazgeç" rol="back" tamGenislik onPressed={() => void form.geri()} />
      ) : (
        <NorvaButton
          etiket={etiket}
          rol={rol}
          ikon={ikon}
          tamGenislik
          onPressed={kaydet && (() => void kaydet())}
          yukleniyor={asama === 'gonderiliyor' && !ikinci?.gonderilen}
        />
      )}
      {cakisma && form.onFormuYenile && (
        <NorvaButton
          etiket="Formu yenile"
          ikon={AppIcons.refresh}
          tamGenislik
          onPressed={form.onFormuYenile}
        />
      )}
    </div>
  )
}
