/*
 * Shows the rent periods, total, document number and next payment date that a check-in would
 * produce. Request and preview state come from the caller; the provider is used here just to retry
 * after an error. A missing preview leaves the rows without values instead of removing the card.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import { Ayrac, BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { girisOnizlemeProvider } from '../application/konaklama_islem_provider.ts'
import type { GirisOnizleme } from '../model/konaklama_islem_modelleri.ts'
import type { GirisIstegi } from '../model/konaklama_istegi.ts'
import s from './islem.module.css'

interface Ozellikler {
  /** None while the form is incomplete. */
  istek: GirisIstegi | undefined
  deger: AsyncValue<GirisOnizleme> | undefined
  /** Shown until the preview names a number of its own. */
  sonrakiBelgeNo: string | undefined
}

/** What the check-in will cost, and until when. It has its room from the start: nothing below it may jump. */
export function KiraOnizleme({ istek, deger, sonrakiBelgeNo }: Ozellikler) {
  // The request is needed here as the key for the retry. While a retry runs, the condition fails
  // and the card comes back in place of the error.
  if (istek && deger?.hasError && !deger.loading)
    return (
      <Durumlu deger={deger} tekrar={girisOnizlemeProvider(istek)}>
        {() => null}
      </Durumlu>
    )
  const onizleme = deger?.current
  // Undefined and empty differ below: without a preview one row 'Dönem' holds the place, while an
  // empty list gives no rows but a sentence saying that no rent document arises.
  const donemler = onizleme?.donemler.map(({ donemBaslangic, donemBitis, tutar }) => ({
    donem: `${Bicim.tarih(donemBaslangic)} – ${Bicim.tarih(donemBitis)}`,
    tutar,
  }))
  // A free stay shows no document number, even where sonrakiBelgeNo is given; otherwise ilkBelgeNo
  // wins over it.
  return (
    <NorvaCard>
      <h2 className={s.baslik}>Kira Önizleme</h2>
      <BilgiSatiri
        etiket="Belge No"
        deger={onizleme?.ucretsiz ? undefined : (onizleme?.ilkBelgeNo ?? sonrakiBelgeNo)}
      />
      <BilgiSatiri etiket="Sonraki Ödeme Tarihi" deger={Bicim.tarih(onizleme?.sonrakiOdemeTarihi)} />
      {onizleme?.ucretsiz && (
        <MesajKutusu ton="uyari" mesaj="Bu yerin fiyatı 0: kira borcu oluşmayacak (ücretsiz konaklama)." />
      )}
      <Ayrac />
      {(donemler ?? [{ donem: 'Dönem', tutar: undefined }]).map(({ donem, tutar }) => (
        <BilgiSatiri key={donem} etiket={donem} deger={tutar} />
      ))}
      {donemler?.length === 0 && <p className={s.soluk}>Oluşacak kira belgesi yok.</p>}
      <Ayrac />
      <BilgiSatiri etiket="Toplam" deger={onizleme?.toplam} toplam />
    </NorvaCard>
  )
}
