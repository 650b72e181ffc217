import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, usePageGuard, useRouter } from '#common/platform/gezinme/react.ts'
import { belirsizdenCikisOnayi } from '#common/widgets/yuzey/diyalog.tsx'
import { ekranYapilandirmasiProvider } from '../../ekran_yapilandirmasi.ts'
import { formDurumuProvider, kayittanVazgec } from '../application/form_durumu.ts'

export interface FormCikisi {
  /** Leaves at once. */
  don: () => void
  /** Leaves if the form allows it. */
  kapat: () => Promise<void>
  /** Asks whether to leave a save whose outcome is open, and leaves it. */
  vazgec: () => Promise<void>
}

/** How the form is left: not while something is being sent, and only after a question while its outcome is open. */
export function useFormCikisi(): FormCikisi {
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  const { rotalar } = useWatch(ekranYapilandirmasiProvider)
  const don = () => router.popOrGo(rotalar.hatirlaticilar)
  const kapat = async () => {
    if (!(await router.back())) don()
  }
  const vazgec = async () => {
    const mesaj = 'Kayıt gönderilmiş olabilir; Hatırlatıcılar listesinden kontrol edin.'
    if (!(await belirsizdenCikisOnayi(overlays, mesaj)) || !router.mounted) return
    kayittanVazgec(container)
    don()
  }
  usePageGuard(() => {
    const { asama, ekIslemi } = container.read(formDurumuProvider)
    if (asama === 'belirsiz') void vazgec()
    return !ekIslemi && (asama === 'duzenleniyor' || asama === 'tamam')
  })
  return { don, kapat, vazgec }
}
