/*
 * Joins a receipt form to its save and swaps the form for the result once saved.
 * `useMakbuzCercevesi` ties both to `rota` and returns the frame; `MakbuzKabugu` takes that frame
 * and watches the same save through `cerceve.kayit`. The options for the receipt's kind are loaded
 * here and passed to `children`.
 */
import type { ReactNode } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { ayniGun, yerelde } from '#common/core/model/tarih_saat.ts'
import { bugunProvider } from '#common/core/veri/simdiki_an.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useKayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { KayitKabugu } from '#common/widgets/kayit/kayit_kabugu.tsx'
import type { FormSaglayicisi } from '#common/widgets/kayit/kayit_saglayicisi.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { type MakbuzTuru, makbuzTuruEtiketleri } from '#product/shared/kasa/makbuz_turu.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { makbuzSecenekleriProvider } from '../application/kasa_provider.ts'
import { makbuzKayitProvider } from '../application/makbuz_kaydi.ts'
import type { MakbuzSecenekleri } from '../model/makbuz_istegi.ts'
import { MakbuzSonucu } from './makbuz_sonucu.tsx'

export type MakbuzCercevesi = ReturnType<typeof useMakbuzCercevesi>

/** Keeps the inputs and the save of a receipt form; `rota` opens it again. */
export function useMakbuzCercevesi(rota: string, form: FormSaglayicisi) {
  const kayit = makbuzKayitProvider(rota)
  // Falls back to `acikIstek` when there is no `istek`, so the date below comes from whichever
  // request is at hand.
  const { acikIstek, istek = acikIstek } = useWatch(kayit)
  // Named only if the request is not of today: one dated 18.03.2026, looked at on the 19th, adds
  // "18.03.2026 tarihli" to the message. `liste` leads to the book of that same day, or to today's
  // without a request.
  const bugun = useWatch(bugunProvider)
  // The book opens with today's page.
  const gun = istek && !ayniGun(istek.tarih, bugun) ? `${Bicim.tarih(istek.tarih)} tarihli ` : ''
  return useKayitCercevesi({
    rota,
    form,
    kayit,
    belirsizMesaji: `Kaydedilmiş olabilir; ${gun}Günlük Defter'den kontrol edin.`,
    liste: Rotalar.kasaDefteriGunu(yerelde(istek?.tarih ?? bugun)),
  })
}

interface Ozellikler {
  tur: MakbuzTuru
  cerceve: MakbuzCercevesi
  children: (secenekler: MakbuzSecenekleri) => ReactNode
}

/** The page of a receipt form: what was saved takes the place of the form. */
export function MakbuzKabugu({ tur, cerceve, children }: Ozellikler) {
  const provider = makbuzSecenekleriProvider(tur)
  const secenekler = useWatch(provider)
  const kayit = useWatch(cerceve.kayit)
  const baslik = makbuzTuruEtiketleri[tur]
  const { istek, sonuc, uyari } = kayit
  // The stage alone is not enough, since the result view needs both the request and the answer. It
  // does not wait for the options and takes the accounts as possibly missing; the form, in
  // contrast, is drawn inside `Durumlu`, which supplies them.
  return kayit.asama === 'tamam' && istek && sonuc ? (
    <KayitKabugu {...cerceve} baslik={`${baslik} Makbuzu`}>
      <MakbuzSonucu
        istek={istek}
        sonuc={sonuc}
        uyari={uyari}
        hesaplar={secenekler.value?.hesaplar}
        kapat={cerceve.kapat}
      />
    </KayitKabugu>
  ) : (
    <KayitKabugu {...cerceve} baslik={baslik}>
      <Durumlu deger={secenekler} tekrar={provider} eskisiYeter>
        {children}
      </Durumlu>
    </KayitKabugu>
  )
}
