import { bugunProvider } from '#common/core/veri/simdiki_an.ts'
import { useWatch } from '#common/platform/durum/react.ts'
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

/** The day of an operation for which none was picked: today, or that of the one whose outcome is open. */
export function useIslemGunu({ kayit }: IslemCercevesi): Temporal.PlainDateTime {
  const bugun = useWatch(bugunProvider)
  const { istek } = useWatch(kayit)
  switch (istek?.tur) {
    case 'giris':
      return istek.girisTarihi
    case 'cikis':
      return istek.cikisTarihi
    case 'odaDegistir':
      return istek.degisimTarihi
    case undefined:
      return bugun
  }
}
