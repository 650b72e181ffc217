/*
 * Shows the state of a running round and passes the taps on. It keeps no state: the queue and the
 * actions come from the reminder hook, and the button that ends the round from the page. The send
 * and skip buttons exist only while it is somebody's turn; the one that ends the round is there
 * throughout.
 */
import { useId } from 'react'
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
  // The counts fit together: with three recipients, two done and one of them sent, the card reads
  // 3/3, one opened and one skipped.
  const { alicilar, ulasilamayanlar, biten, gonderilen } = kuyruk
  // Undefined once all are done, and also when nobody could be queued; the length of the
  // recipients tells the two apart in the text below.
  const alici = siradaki(kuyruk)
  const kimde = useId()
  return (
    <NorvaCard>
      <div className={s.kuyruk}>
        <p id={kimde} className={s.siradaki} role="status">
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
          {/* With another debtor beside them these are other buttons: the second of two quick taps is meant for nobody else. */}
          {alici && (
            <>
              <NorvaButton etiket="Atla" aciklayan={kimde} onPressed={aciliyor ? undefined : atla} />
              <NorvaButton
                etiket="Gönder"
                rol="save"
                aciklayan={kimde}
                yukleniyor={aciliyor}
                onPressed={gonder}
              />
            </>
          )}
          <NorvaButton etiket="Bitir" rol="back" onPressed={onBitir} />
        </div>
      </div>
    </NorvaCard>
  )
}
