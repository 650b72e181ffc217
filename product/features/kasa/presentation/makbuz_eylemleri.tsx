import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { KayitEylemleri } from '#common/widgets/kayit/kayit_eylemleri.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import type { MakbuzIstegi } from '../model/makbuz_istegi.ts'
import type { MakbuzCercevesi } from './makbuz_cercevesi.tsx'

interface Ozellikler {
  cerceve: MakbuzCercevesi
  /** Something that the form needs is still on its way. */
  bekleniyor: boolean | undefined
  /** The receipt, or what keeps the form from being saved. */
  istek: MakbuzIstegi | string
  denendi: boolean
  onDenendi: () => void
}

/** Saves a receipt. */
export function MakbuzEylemleri({ cerceve, bekleniyor, istek, denendi, onDenendi }: Ozellikler) {
  const container = useContainer()
  const { asama, hata } = useWatch(cerceve.kayit)
  const kaydet = () => {
    const kayit = container.read(cerceve.kayit.notifier)
    kayit.hatayiKaldir()
    onDenendi()
    if (typeof istek !== 'string') void kayit.ilkGonder(istek)
  }
  // What the server has said comes first: the form may have changed because of it.
  const engelGorunur = denendi && !bekleniyor && asama === 'duzenleniyor' && !hata
  return (
    <KayitEylemleri
      {...cerceve}
      etiket="Kaydet"
      rol="save"
      ikon={AppIcons.save}
      mesaj={engelGorunur && typeof istek === 'string' ? istek : undefined}
      onKaydet={bekleniyor ? undefined : kaydet}
    />
  )
}
