import { useRouter } from '#common/platform/gezinme/react.ts'
import { type FormSaglayicisi, useKayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { konaklamaKayitProvider } from '../application/konaklama_islem_provider.ts'
import type { IslemFormu } from '../model/konaklama_istegi.ts'

interface AcikForm {
  islem: IslemFormu
  /** The location that opens the form again. */
  rota: string
  /** Its inputs. */
  form: FormSaglayicisi
}

/** The frame around the form of a stay operation. */
export function useIslemCercevesi({ islem, ...form }: AcikForm) {
  const router = useRouter()
  return useKayitCercevesi({
    ...form,
    kayit: konaklamaKayitProvider(islem),
    belirsizMesaji: 'Kaydedilmiş olabilir; konaklama listesinden kontrol edin.',
    kapat: () => router.popOrGo('/konaklamalar'),
  })
}

export type IslemCercevesi = ReturnType<typeof useIslemCercevesi>
