/*
 * Shows a new document after its save, read back through tur.belge instead of taken from the form.
 * The confirmation at the top rests on the save alone, so it stands even while the document is
 * still loading or could not be loaded. The warning and the two buttons are outside Durumlu for
 * the same reason: the user can go on whatever the state of that load.
 */
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { KayitTamam } from '#common/widgets/kayit/kayit_tamam.tsx'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import type { TicaretTuru } from '../application/ticaret_turu.ts'
import { OdemeSatirlari } from './tutar_satirlari.tsx'

interface Ozellikler {
  tur: TicaretTuru
  /**
   * The id that the save gave back; both the load and the link to the document's page depend on
   * it.
   */
  belgeId: string
  /** It was settled in the same save. */
  odendi: boolean
  /**
   * A warning that came with a save that did succeed, so it is shown in addition to the
   * confirmation and does not replace it.
   */
  uyari: string | undefined
  kapat: () => void
}

/** A new document as the server has stored it. */
export function BelgeSonucu({ tur, belgeId, odendi, uyari, kapat }: Ozellikler) {
  const router = useRouter()
  // Passed to Durumlu twice, watched as the value and bare as what to load again on a retry. The
  // document can have changed since the save, which is why iptal is looked at even here.
  const provider = tur.belge(belgeId)
  return (
    <FormSayfasi>
      <NorvaCard>
        <KayitTamam mesaj={`${tur.ad}${odendi ? ` ve ${tur.odeme.islem}` : ''} kaydedildi.`} />
        <Durumlu deger={useWatch(provider)} tekrar={provider} eskisiKalsin>
          {(belge) => (
            <>
              {belge.iptal && (
                <MesajKutusu ton="uyari" mesaj={`Bu ${tur.kucukAd} kaydedildikten sonra iptal edilmiş.`} />
              )}
              <BilgiSatiri etiket="Belge No" deger={belge.belgeNo} />
              <BilgiSatiri etiket={tur.cari.kisaAd} deger={belge.cariAd} />
              <BilgiSatiri etiket="Genel Toplam" deger={belge.tutar} toplam />
              <OdemeSatirlari tur={tur} tutarlar={belge} />
            </>
          )}
        </Durumlu>
      </NorvaCard>
      {uyari && <MesajKutusu ton="uyari" mesaj={uyari} />}
      <NorvaButton
        etiket={`${tur.ad}ı gör`}
        rol="create"
        ikon={AppIcons.view}
        tamGenislik
        onPressed={() => router.go(tur.rotalar.belge(belgeId))}
      />
      <NorvaButton etiket="Kapat" tamGenislik onPressed={kapat} />
    </FormSayfasi>
  )
}
