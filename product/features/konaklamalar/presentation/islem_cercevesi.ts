import { gunBasi, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { bugunProvider } from '#common/core/veri/simdiki_an.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useKayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { konaklamaKayitProvider } from '../application/konaklama_islem_provider.ts'
import type { IslemFormu, KonaklamaIstegi } from '../model/konaklama_istegi.ts'

type AcikForm = Parameters<typeof useKayitCercevesi>[0]

interface IslemOzellikleri extends Omit<AcikForm, 'kayit' | 'belirsizMesaji' | 'liste'> {
  islem: IslemFormu
}

export function useIslemCercevesi({ islem, ...form }: IslemOzellikleri) {
  return useKayitCercevesi({
    ...form,
    kayit: konaklamaKayitProvider(islem),
    belirsizMesaji: 'Kaydedilmiş olabilir; konaklama listesinden kontrol edin.',
    liste: '/konaklamalar',
  })
}

export type IslemCercevesi = ReturnType<typeof useIslemCercevesi>

interface IslemGunu {
  secilen: Temporal.PlainDateTime | undefined
  /** Before this day there is nothing to do. */
  enErken?: TarihSaat | undefined
}

/**
 * The day of an operation: the picked one, that of the request whose outcome is open, or today. What is on show is
 * what is sent. `degisti`: since the form was opened, another day has begun.
 */
export function useIslemGunu({ kayit, acilis }: IslemCercevesi, { secilen, enErken }: IslemGunu) {
  const bugun = useWatch(bugunProvider)
  const { istek } = useWatch(kayit)
  const ilk = (gun: Temporal.PlainDateTime) => {
    const erken = enErken && gunBasi(enErken)
    return erken && Temporal.PlainDateTime.compare(gun, erken) < 0 ? erken : gun
  }
  const gun = (istek && istekGunu(istek)) ?? secilen ?? ilk(bugun)
  return { gun, degisti: !istek && !secilen && !gun.equals(ilk(acilis)) }
}

function istekGunu(istek: KonaklamaIstegi): Temporal.PlainDateTime {
  switch (istek.tur) {
    case 'giris':
      return istek.girisTarihi
    case 'cikis':
      return istek.cikisTarihi
    case 'odaDegistir':
      return istek.degisimTarihi
  }
}
