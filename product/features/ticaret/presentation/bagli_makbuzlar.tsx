import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import type { PillTonu } from '#common/theme/renk_rolleri.ts'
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
  return (
    <section>
      <BolumBasligi baslik="Bağlı tahsilatlar" />
      {makbuzlar.length === 0 ? (
        <BosDurum kompakt mesaj="Bu satışa bağlı tahsilat yok." ikon={AppIcons.tahsilat} />
      ) : (
        <NorvaSatirGrubu>
          {makbuzlar.map((makbuz) => (
            <NorvaSatir
              key={makbuz.id}
              baslik={makbuz.belgeNo ?? '—'}
              yanEk={isaretler(makbuz).map(([etiket, ton]) => (
                <NorvaPill key={etiket} etiket={etiket} ton={ton} />
              ))}
              altBaslik={birlestir(
                Bicim.tarihSaat(makbuz.tarih),
                makbuz.kanal && odemeKanaliEtiketleri[makbuz.kanal],
              )}
              sagMetin={<KasaMetni tutar={makbuz.tutar} iptal={makbuz.iptal} />}
            />
          ))}
        </NorvaSatirGrubu>
      )}
    </section>
  )
}

function isaretler({ iade, iptal, kilitli, baskaKalemVar }: BagliMakbuz) {
  const hepsi: [boolean, string, PillTonu][] = [
    [iade, 'İade', 'bilgi'],
    [iptal, 'İptal', 'hata'],
    [kilitli, 'Kasa kapalı', 'uyari'],
    [baskaKalemVar, 'Başka belge de var', 'notr'],
  ]
  return hepsi.flatMap(([var_, etiket, ton]) => (var_ ? [[etiket, ton] as const] : []))
}
