import { Bicim, trBuyukHarf } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import type { Para } from '#common/core/para/para.ts'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { Parcalar } from '#common/widgets/temel/parcalar.tsx'
import { SiganYazi } from '#common/widgets/temel/sigan_yazi.tsx'
import { kasaYonleri, YonHarfi } from '#product/shared/kasa/kasa_tutari.tsx'
import type { KasaYonu } from '../model/belge.ts'
import type { DefterOzeti as Ozet } from '../model/defter.ts'
import s from './defter_ozeti.module.css'

/** What came in, what went out and what is left of a day. */
export function DefterOzeti({ ozet }: { ozet: Ozet }) {
  const { toplamGiris, toplamCikis, nakitGiris, kartGiris, havaleGiris, nakitCikis } = ozet
  return (
    <div className={s.kartlar}>
      <OzetKarti
        etiket="Giriş"
        yon="giris"
        tutar={toplamGiris}
        notlar={birlestir(
          `Nakit ${Bicim.para(nakitGiris)}`,
          `Kart ${Bicim.para(kartGiris)}`,
          `Havale ${Bicim.para(havaleGiris)}`,
        )}
      />
      <OzetKarti
        etiket="Çıkış"
        yon="cikis"
        tutar={toplamCikis}
        notlar={`Nakit çıkış ${Bicim.para(nakitCikis)}`}
      />
      <OzetKarti etiket="Net" tutar={toplamGiris.eksi(toplamCikis)} notlar="Günün girişi − çıkışı" />
    </div>
  )
}

interface Ozellikler {
  etiket: string
  yon?: KasaYonu
  tutar: Para
  notlar: string
}

function OzetKarti({ etiket, yon, tutar, notlar }: Ozellikler) {
  return (
    <NorvaCard padding="10px 12px">
      <h2 className={s.etiket}>
        {trBuyukHarf(etiket)}
        {yon && <YonHarfi yon={yon} />}
      </h2>
      <SiganYazi metin={Bicim.para(tutar)} sinif={s.tutar} renk={yon && kasaYonleri[yon].renk} />
      <small>
        <Parcalar metin={notlar} />
      </small>
    </NorvaCard>
  )
}
