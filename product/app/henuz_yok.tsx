import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { BosSayfa } from './bos_sayfa.tsx'

const mesaj = 'Bu bölüm henüz hazır değil.'

/** In place of a screen that is still to come. Without a title it is a part of a page. */
export function HenuzYok({ baslik }: { baslik?: string | undefined }) {
  return baslik === undefined ? (
    <BosDurum mesaj={mesaj} ikon={AppIcons.pending} />
  ) : (
    <BosSayfa baslik={baslik} mesaj={mesaj} ikon={AppIcons.pending} />
  )
}
