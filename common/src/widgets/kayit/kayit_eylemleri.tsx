import { useEffect, useRef } from 'react'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import type { NorvaButonRolu } from '#common/theme/renk_rolleri.ts'
import { kaydetYaDaGoster } from '../alan/hatali_alan.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { MesajKutusu } from '../temel/mesaj_kutusu.tsx'
import { NorvaButton } from '../temel/norva_button.tsx'
import type { NorvaIkonu } from '../temel/norva_icon.tsx'
import s from './kayit_eylemleri.module.css'
import { type KayittanCikis, useBelirsizdenCikis } from './kayit_kabugu.tsx'

interface IkinciKayit {
  etiket: string
  ikon: NorvaIkonu
  /** Without it the button is disabled. */
  onKaydet: (() => void) | undefined
  /** What is being sent was saved with this button. */
  gonderilen: boolean
}

interface Ozellikler extends KayittanCikis {
  /** Without it the button is disabled. */
  onKaydet: (() => void) | undefined
  etiket: string
  rol: NorvaButonRolu
  ikon: NorvaIkonu
  /** Shown in place of what the save itself has to say. */
  mesaj?: string | undefined
  /** A way to save that does something more at once; stands above the other. */
  ikinci?: IkinciKayit | undefined
  /** Loads the record again after somebody else has changed it. */
  onFormuYenile?: (() => void) | undefined
}

/** The message of a save and its button; while the outcome is open, the ways out of it. */
export function KayitEylemleri({
  onKaydet,
  etiket,
  rol,
  ikon,
  mesaj,
  ikinci,
  onFormuYenile,
  ...cikis
}: Ozellikler) {
  const { asama, hata, tekrarVar, cakisma } = useWatch(cikis.kayit)
  const container = useContainer()
  const vazgec = useBelirsizdenCikis(cikis)
  const belirsiz = asama === 'belirsiz'
  const gosterilen = mesaj ?? hata
  const alan = useRef<HTMLDivElement>(null)
  // The message pushes the buttons down, which may take them out of sight.
  useEffect(() => {
    if (gosterilen) alan.current?.scrollIntoView({ block: 'nearest' })
  }, [gosterilen])
  return (
    <div ref={alan} className={s.eylemler}>
      {gosterilen && (
        <div className={s.mesaj}>
          <MesajKutusu mesaj={gosterilen} ton={belirsiz ? 'uyari' : 'hata'} />
        </div>
      )}
      {belirsiz && tekrarVar && (
        <NorvaButton
          etiket="Tekrar Dene"
          rol="save"
          ikon={AppIcons.refresh}
          tamGenislik
          onPressed={() => void container.read(cikis.kayit.notifier).tekrarDene()}
        />
      )}
      {ikinci && !belirsiz && (
        <NorvaButton
          etiket={ikinci.etiket}
          rol="create"
          ikon={ikinci.ikon}
          tamGenislik
          onPressed={asama === 'duzenleniyor' ? kaydetYaDaGoster(ikinci.onKaydet) : undefined}
          yukleniyor={asama === 'gonderiliyor' && ikinci.gonderilen}
        />
      )}
      {belirsiz ? (
        <NorvaButton etiket="Vazgeç" rol="back" tamGenislik onPressed={vazgec} />
      ) : (
        <NorvaButton
          etiket={etiket}
          rol={rol}
          ikon={ikon}
          tamGenislik
          onPressed={asama === 'duzenleniyor' ? kaydetYaDaGoster(onKaydet) : undefined}
          yukleniyor={asama === 'gonderiliyor' && !ikinci?.gonderilen}
        />
      )}
      {cakisma && onFormuYenile && (
        <NorvaButton etiket="Formu yenile" ikon={AppIcons.refresh} tamGenislik onPressed={onFormuYenile} />
      )}
    </div>
  )
}
