/*
 * Lists the receipts of one document as rows, or a short message where there are none. It holds no
 * state and offers no action: it shows the receipts it is given, in the order given, and leaves
 * out none, cancelled ones included.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { KasaMetni } from '#product/shared/kasa/kasa_tutari.tsx'
import { odemeKanaliEtiketleri } from '#product/shared/kasa/odeme_kanali.ts'
import type { BagliMakbuz } from '../model/ticari_belge.ts'

/** What was taken for a sale, and what was paid back. */
export function BagliMakbuzlar({ makbuzlar }: { makbuzlar: readonly BagliMakbuz[] }) {
  // The pills are independent of each other, so one receipt can be marked as paid back, cancelled
  // and locked at once. A missing number shows as a dash, while a missing channel leaves just the
  // date to the subtitle. Cancellation also goes to KasaMetni, along with the amount.
  return (
    <section>
      <BolumBasligi baslik="Bağlı tahsilatlar" />
      <NorvaSatirGrubu
        bos={<BosDurum kompakt mesaj="Bu satışa bağlı tahsilat yok." ikon={AppIcons.tahsilat} />}
      >
        {makbuzlar.map((makbuz) => (
          <NorvaSatir
            key={makbuz.id}
            baslik={makbuz.belgeNo ?? '—'}
            yanEk={
              <>
                {makbuz.iade && <NorvaPill etiket="İade" ton="bilgi" />}
                {makbuz.iptal && <NorvaPill etiket="İptal" ton="hata" />}
                {makbuz.kilitli && <NorvaPill etiket="Kasa kapalı" ton="uyari" />}
                {makbuz.baskaKalemVar && <NorvaPill etiket="Başka belge de var" ton="notr" />}
              </>
            }
            altBaslik={birlestir(
              Bicim.tarihSaat(makbuz.tarih),
              makbuz.kanal && odemeKanaliEtiketleri[makbuz.kanal],
            )}
            sagMetin={<KasaMetni tutar={makbuz.tutar} iptal={makbuz.iptal} />}
          />
        ))}
      </NorvaSatirGrubu>
    </section>
  )
}
