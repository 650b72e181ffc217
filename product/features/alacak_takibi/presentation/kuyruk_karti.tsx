import { Fragment } from 'react'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import s from './alacaklar.module.css'
import { siradaki } from './hatirlatma_kuyrugu.ts'
import type { Hatirlatma } from './use_hatirlatma.ts'

/** Whose turn it is, and how the round has gone so far. */
export function KuyrukKarti({
  kuyruk,
  aciliyor,
  gonder,
  atla,
  onBitir,
}: Hatirlatma & { onBitir: () => void }) {
  const { alicilar, ulasilamayanlar, biten, gonderilen } = kuyruk
  const alici = siradaki(kuyruk)
  return (
    <NorvaCard>
      <div className={s.kuyruk}>
        <p className={s.siradaki} role="status">
          {alici
            ? `Sıradaki: ${alici.ad} (${biten + 1}/${alicilar.length})`
            : alicilar.length > 0
              ? 'Kuyruk tamamlandı.'
              : 'Gönderilecek müşteri yok.'}
        </p>
        {alicilar.length > 0 && (
          <small>
            {gonderilen} kişi için WhatsApp açıldı, {biten - gonderilen} atlandı.
          </small>
        )}
        {ulasilamayanlar.length > 0 && (
          <p className={s.uyari}>Telefonu olmadığı için atlandı: {ulasilamayanlar.join(', ')}</p>
        )}
        <div className={s.dugmeler}>
          {alici && (
            // Every debtor has buttons of their own: the second of two quick taps is meant for nobody else.
            <Fragment key={biten}>
              <NorvaButton etiket="Atla" onPressed={aciliyor ? undefined : atla} />
              <NorvaButton etiket="Gönder" rol="save" yukleniyor={aciliyor} onPressed={gonder} />
            </Fragment>
          )}
          <NorvaButton etiket="Bitir" rol="back" onPressed={onBitir} />
        </div>
      </div>
    </NorvaCard>
  )
}
