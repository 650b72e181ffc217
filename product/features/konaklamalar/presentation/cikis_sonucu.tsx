/*
 * Reports a finished check-out and offers the ways on from it. Two cases are told apart by
 * durumdan: a confirmed save gets a plain message and, where there was a refund, a card with its
 * details; an end inferred from the state of the stay gets a warning instead. In that second case
 * the refund has to be looked up in the ledger, so the request need not carry one for the ledger
 * button to appear.
 */
import { useState } from 'react'
import type { KayitDurumu } from '#common/core/kayit/kayit_durumu.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { gunlukDefterGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { odemeKanaliEtiketleri } from '#product/shared/kasa/odeme_kanali.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import type { CikisIstegi, KonaklamaIstegi } from '../model/konaklama_istegi.ts'
import s from './islem.module.css'
import { KonaklamayaDon } from './konaklama_bitti.tsx'

interface Ozellikler {
  kayit: KayitDurumu<KonaklamaIstegi, string>
}

/** The end of a check-out: what was paid back, and where to go on. */
export function CikisSonucu({ kayit: { istek, durumdan } }: Ozellikler) {
  const router = useRouter()
  // Where the ledger may be seen, its button opens the day fixed below: with this view opened at
  // 23:58 on 4 May and the button tapped at 00:03, it still leads to 4 May.
  const defterGorunur = useWatch(gunlukDefterGorunurProvider)
  // After midnight the refund is in the book of the day before.
  const [gun] = useState(simdi)
  // For any other kind of request, or none, cikis is undefined: there is no refund card, and
  // KonaklamayaDon receives no ids and leads to the list.
  const cikis = istek?.tur === 'cikis' ? istek : undefined
  return (
    <FormSayfasi>
      {durumdan ? (
        <MesajKutusu
          ton="uyari"
          mesaj="Konaklama kapanmış görünüyor: çıkış yapılmış. Kayıt yanıtı alınamadığı için iade makbuzunu Günlük Defter'den kontrol edin."
        />
      ) : (
        <MesajKutusu ton="bilgi" mesaj="Çıkış kaydedildi." />
      )}
      {!durumdan && cikis?.iade && <IadeKarti cikis={cikis} />}
      <KonaklamayaDon {...cikis} />
      {defterGorunur && (cikis?.iade || durumdan) && (
        <NorvaButton
          etiket="Defterde gör"
          ikon={AppIcons.kasa}
          tamGenislik
          onPressed={() => router.go(Rotalar.kasaDefteriGunu(gun))}
        />
      )}
    </FormSayfasi>
  )
}

/**
 * Repeats the figures that went with the request as gorulen, not amounts from an answer of the
 * server. Without gorulen both amount rows are left out; without a channel its row shows a dash.
 */
function IadeKarti({ cikis: { gorulen, iadeKanali, cikisTarihi } }: { cikis: CikisIstegi }) {
  return (
    <NorvaCard>
      <h2 className={s.baslik}>İade</h2>
      <small>Önizlemedeki tutarlar</small>
      {gorulen && (
        <>
          <BilgiSatiri etiket="İade Tutarı" deger={gorulen.iadeTutari} />
          <BilgiSatiri etiket="Ödeme İadesi" deger={gorulen.odemeIadesi} />
        </>
      )}
      <BilgiSatiri etiket="İşlem Tipi" deger={iadeKanali ? odemeKanaliEtiketleri[iadeKanali] : '—'} />
      <BilgiSatiri etiket="Çıkış Tarihi" deger={Bicim.tarih(cikisTarihi)} />
      <small>İade tediye makbuzu olarak yazıldı; kayıtlı tutar Günlük Defter'de ve müşteri kartında.</small>
    </NorvaCard>
  )
}
