import { Bicim } from '#common/core/l10n/bicim.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import { AcilirSecim } from '#common/widgets/alan/acilir_secim.tsx'
import { OnayKutusu } from '#common/widgets/alan/onay_kutusu.tsx'
import { SecimCipleri } from '#common/widgets/alan/secim_cipleri.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import {
  type CikisFormuGirdisi,
  type CikisFormuNotifier,
  iadeSecenekleriProvider,
} from '../application/cikis_formu.ts'
import type { CikisOnizleme, IadeHesabi, IadeSecenekleri } from '../model/konaklama_islem_modelleri.ts'
import { type IadeKanali, iadeKanaliEtiketleri } from '../model/konaklama_istegi.ts'
import s from './islem.module.css'

const kanallar = Object.entries(iadeKanaliEtiketleri).map(([deger, metin]) => ({
  deger: deger as IadeKanali,
  metin,
}))

interface Ozellikler {
  onizleme: CikisOnizleme
  secenekler: AsyncValue<IadeSecenekleri>
  girdi: CikisFormuGirdisi
  islemler: CikisFormuNotifier
}

/** From where the refund is paid, and the user's agreement to it. */
export function IadeBolumu({ onizleme, secenekler, girdi, islemler }: Ozellikler) {
  return (
    <section className={s.bolum}>
      <h2 className={s.baslik}>İade</h2>
      <Durumlu deger={secenekler} tekrar={iadeSecenekleriProvider} kompakt>
        {(veri) => {
          const hesap = girdi.etkinIadeHesabi(veri)
          return (
            <>
              <AcilirSecim
                etiket="İade Hesabı (Kasa/Banka)"
                zorunlu
                secenekler={veri.hesaplar.map((h) => ({ deger: h.id, metin: hesapMetni(h) }))}
                secili={hesap}
                ipucu="Kasa/banka seçin"
                onDegisti={(id) => islemler.iadeHesabiSec(id)}
                hata={girdi.denendi && !hesap ? 'İade Hesabı (Kasa/Banka) zorunlu alan' : undefined}
              />
              <SecimCipleri
                etiket="İşlem Tipi"
                zorunlu
                secenekler={kanallar}
                secili={girdi.iadeKanali}
                onSec={(kanal) => islemler.iadeKanaliSec(kanal, veri)}
              />
            </>
          )
        }}
      </Durumlu>
      <OnayKutusu
        etiket="İadeyi onaylıyorum"
        aciklama={
          <span className={s.tutarlar}>
            <span>İade Tutarı {Bicim.para(onizleme.iadeTutari)}</span> ·{' '}
            <span>Ödeme İadesi {Bicim.para(onizleme.odemeIadesi)}</span>
          </span>
        }
        secili={girdi.onayliMi(onizleme)}
        onDegisti={(onayli) => islemler.onayla(onayli, onizleme)}
      />
    </section>
  )
}

const hesapMetni = ({ ad, hesapKodu }: IadeHesabi) => (hesapKodu ? `${ad} (${hesapKodu})` : ad)
