/*
 * Shows the outcome of a saved receipt: a confirmation, its main facts, a warning if there is one,
 * its lines, and the ways onward. Facts come from the result of saving where it has them and
 * otherwise from the request. The lines are taken from the request alone, and the account list
 * serves only to name them.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { yerelde } from '#common/core/model/tarih_saat.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { KayitTamam } from '#common/widgets/kayit/kayit_tamam.tsx'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { gunlukDefterGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { KasaTutari } from '#product/shared/kasa/kasa_tutari.tsx'
import { odemeKanaliEtiketleri } from '#product/shared/kasa/odeme_kanali.ts'
import type { ParaHesabi } from '#product/shared/kasa/para_hesabi.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import type { KayitSonucu, MakbuzIstegi } from '../model/makbuz_istegi.ts'
import s from './makbuz.module.css'
import { MakbuzKalemleri } from './makbuz_kalemleri.tsx'

interface Ozellikler {
  istek: MakbuzIstegi
  sonuc: KayitSonucu
  uyari: string | undefined
  /**
   * May be undefined, in which case an empty list is used: a line then shows its document, or a
   * dash if it has none.
   */
  hesaplar: readonly ParaHesabi[] | undefined
  kapat: () => void
}

/** What has just been written, in place of its form. */
export function MakbuzSonucu({ istek, sonuc, uyari, hesaplar = [], kapat }: Ozellikler) {
  const router = useRouter()
  const defterGorunur = useWatch(gunlukDefterGorunurProvider)
  // Any kind other than a collection counts as money going out, which sets both the message and
  // the direction of the amounts.
  const tahsilat = istek.tur === 'tahsilat'
  const yon = tahsilat ? 'giris' : 'cikis'
  // The same day is used for the row and for the link to the ledger, so the button opens the day
  // that the card shows.
  const tarih = sonuc.tarih ?? istek.tarih
  return (
    <FormSayfasi>
      <NorvaCard>
        <KayitTamam mesaj={tahsilat ? 'Tahsilat kaydedildi.' : 'Kasa çıkışı kaydedildi.'} />
        <BilgiSatiri etiket="Belge No" deger={sonuc.belgeNo} />
        <BilgiSatiri etiket="Tarih" deger={Bicim.tarih(tarih)} />
        <BilgiSatiri etiket="Ödeme" deger={odemeKanaliEtiketleri[sonuc.kanal ?? istek.kanal]} />
        <div className={s.toplam}>
          <span className={s.soluk}>Tutar</span>
          <KasaTutari tutar={sonuc.tutar} yon={yon} />
        </div>
      </NorvaCard>
      {uyari && <MesajKutusu ton="uyari" mesaj={uyari} />}
      <MakbuzKalemleri istek={istek} hesaplar={hesaplar} />
      {defterGorunur && (
        <NorvaButton
          etiket="Defterde gör"
          rol="create"
          ikon={AppIcons.kasa}
          tamGenislik
          onPressed={() => router.go(Rotalar.kasaDefteriGunu(yerelde(tarih)))}
        />
      )}
      <NorvaButton etiket="Kapat" tamGenislik onPressed={kapat} />
    </FormSayfasi>
  )
}
