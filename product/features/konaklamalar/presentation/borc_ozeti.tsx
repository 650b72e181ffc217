/*
 * Shows the debt and refund figures of a check-out preview and warns when the customer would leave
 * in debt. Along with that warning may come a button for taking a payment first. Preview and
 * payment action both come from the caller; the one state kept here is whether that action is
 * still running.
 */
import { useState } from 'react'
import { useWatch } from '#common/platform/durum/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { borcRengi } from '#common/widgets/temel/bakiye.tsx'
import { BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { gorunurKasaIslemleriProvider } from '#product/core/menu_yetkileri.ts'
import type { CikisOnizleme } from '../model/konaklama_islem_modelleri.ts'

interface Ozellikler {
  /** None while it is being read: it has its room from the start. */
  onizleme: CikisOnizleme | undefined
  /**
   * Left undefined, it removes the button while the debt warning stays.
   */
  onTahsilat: (() => Promise<void>) | undefined
}

/** What the customer owes or gets back; whoever would leave in debt may pay first. */
export function BorcOzeti({ onizleme, onTahsilat }: Ozellikler) {
  const [bekliyor, setBekliyor] = useState(false)
  const tahsilatVar = useWatch(gorunurKasaIslemleriProvider).includes('tahsilat')
  // Without a preview all four are undefined: the three rows stand with no value, and there is
  // neither warning nor button.
  const { kalanBorc, iadeTutari, odemeIadesi, borcluAyrilacak } = onizleme ?? {}
  return (
    <>
      <NorvaCard>
        <BilgiSatiri etiket="Kalan Borç" deger={kalanBorc} renk={kalanBorc && borcRengi(kalanBorc)} />
        <BilgiSatiri etiket="İade Tutarı" deger={iadeTutari} />
        <BilgiSatiri etiket="Ödeme İadesi" deger={odemeIadesi} />
      </NorvaCard>
      {borcluAyrilacak && (
        <MesajKutusu ton="uyari" mesaj="Müşteri borçlu ayrılacak. İsterseniz önce tahsilat alın." />
      )}
      {borcluAyrilacak && tahsilatVar && onTahsilat && (
        <NorvaButton
          etiket="Tahsilat Al"
          rol="create"
          ikon={AppIcons.tahsilat}
          tamGenislik
          yukleniyor={bekliyor}
          onPressed={async () => {
            setBekliyor(true)
            // The button shows its loading state until the caller's promise resolves, which is
            // after its check and the push, not after the payment screen closes.
            await onTahsilat()
            setBekliyor(false)
          }}
        />
      )}
    </>
  )
}
