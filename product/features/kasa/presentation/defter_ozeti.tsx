/*
 * Shows three cards for a day: money in, money out and the difference. The amounts come ready in
 * `ozet`; only the net is worked out here. The two directed cards share `YonKarti`, which takes
 * letter and colour from the direction, while the net card has neither.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import type { Para } from '#common/core/para/para.ts'
import { NorvaOzetKarti } from '#common/widgets/temel/norva_ozet_karti.tsx'
import { kasaYonleri, YonHarfi } from '#product/shared/kasa/kasa_tutari.tsx'
import type { KasaYonu } from '#product/shared/kasa/kasa_yonu.ts'
import type { DefterOzeti as Ozet } from '../model/defter.ts'
import s from './defter_ozeti.module.css'

/** What came in, what went out and what is left of a day. */
export function DefterOzeti({ ozet }: { ozet: Ozet }) {
  // The net uses the two totals, not the amounts per channel: 1,500 in and 400 out give 1,100.
  const { toplamGiris, toplamCikis, nakitGiris, kartGiris, havaleGiris, nakitCikis } = ozet
  return (
    <div className={s.kartlar}>
      <YonKarti
        etiket="Giriş"
        yon="giris"
        tutar={toplamGiris}
        aciklama={birlestir(
          `Nakit ${Bicim.para(nakitGiris)}`,
          `Kart ${Bicim.para(kartGiris)}`,
          `Havale ${Bicim.para(havaleGiris)}`,
        )}
      />
      <YonKarti
        etiket="Çıkış"
        yon="cikis"
        tutar={toplamCikis}
        aciklama={`Nakit çıkış ${Bicim.para(nakitCikis)}`}
      />
      <NorvaOzetKarti
        etiket="Net"
        deger={Bicim.para(toplamGiris.eksi(toplamCikis))}
        aciklama="Günün girişi − çıkışı"
      />
    </div>
  )
}

interface Ozellikler {
  etiket: string
  yon: KasaYonu
  tutar: Para
  aciklama: string
}

/**
 * `yon` and `tutar` are taken out because they are converted first; the rest, label and
 * description, passes to the card unchanged.
 */
function YonKarti({ yon, tutar, ...kart }: Ozellikler) {
  return (
    <NorvaOzetKarti
      {...kart}
      yanEk={<YonHarfi yon={yon} />}
      deger={Bicim.para(tutar)}
      renk={kasaYonleri[yon].renk}
    />
  )
}
