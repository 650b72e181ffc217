/*
 * Collects what a refund at check-out needs: the account and channel it is paid from, and the
 * user's consent to the amounts. Account and channel wait for the list of accounts; the consent
 * box stands outside that part and does not depend on it. Nothing is stored here: values are read
 * from girdi and changes go to the notifier. Errors for a missing account or consent appear once
 * girdi.denendi is set.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import { OnayKutusu } from '#common/widgets/alan/onay_kutusu.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { HesapSecici } from '#product/shared/kasa/hesap_secici.tsx'
import { KanalSecici } from '#product/shared/kasa/kanal_secici.tsx'
import type { ParaHesaplari } from '#product/shared/kasa/para_hesabi.ts'
import {
  type CikisFormuGirdisi,
  type CikisFormuNotifier,
  iadeSecenekleriProvider,
} from '../application/cikis_formu.ts'
import type { CikisOnizleme } from '../model/konaklama_islem_modelleri.ts'
import s from './islem.module.css'

interface Ozellikler {
  /**
   * Serves also as the consent itself: ticking the box stores this object in onay, unticking
   * stores undefined. So consent carries the amounts that were on show and is more than a bare
   * yes.
   */
  onizleme: CikisOnizleme
  onayli: boolean
  secenekler: AsyncValue<ParaHesaplari>
  girdi: CikisFormuGirdisi
  islemler: CikisFormuNotifier
}

/** From where the refund is paid, and the user's agreement to it. */
export function IadeBolumu({ onizleme, onayli, secenekler, girdi, islemler }: Ozellikler) {
  return (
    <section className={s.bolum}>
      <h2 className={s.baslik}>İade</h2>
      <Durumlu deger={secenekler} tekrar={iadeSecenekleriProvider} eskisiYeter kompakt>
        {(veri) => {
          // The account in effect is worked out from input and list together. It may be missing,
          // which after an attempt gives the required-field error.
          const hesap = girdi.etkinIadeHesabi(veri)
          return (
            <>
              <HesapSecici
                etiket="İade Hesabı (Kasa/Banka)"
                zorunlu
                hesaplar={veri.hesaplar}
                secili={hesap}
                onSec={(id) => islemler.degistir({ iadeHesapId: id })}
                hata={girdi.denendi && !hesap ? 'İade Hesabı (Kasa/Banka) zorunlu alan' : undefined}
              />
              <KanalSecici
                zorunlu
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
        secili={onayli}
        hata={girdi.denendi && !onayli ? 'İadeyi onaylayın.' : undefined}
        onDegisti={(evet) => islemler.degistir({ onay: evet ? onizleme : undefined })}
      />
    </section>
  )
}
