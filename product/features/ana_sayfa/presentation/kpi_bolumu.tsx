/*
 * Shows occupancy, today's collections and the overdue amount from one summary, whose whole state
 * goes to Durumlu together with the provider to try again.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { KpiKart, KpiSirasi } from '#common/widgets/temel/kpi_kart.tsx'
import { AnaSayfaYetkisiz, anaSayfaOzetiProvider } from '../application/ana_sayfa_provider.ts'
import s from './ana_sayfa.module.css'

export function KpiBolumu() {
  const ozet = useWatch(anaSayfaOzetiProvider)
  // A missing right removes the section without a word; any other error goes on to Durumlu.
  if (ozet.error instanceof AnaSayfaYetkisiz) return null
  // The rate is a percentage already: 66.666 becomes "66.7" and reads %66,7. The comma is put in
  // by hand because toFixed writes a point.
  return (
    <div className={s.kpi}>
      <Durumlu deger={ozet} tekrar={anaSayfaOzetiProvider} eskisiKalsin kompakt>
        {({ dolulukOrani, doluSayisi, toplamKapasite, bugunkuTahsilat, gecikmisTutar }) => (
          <>
            <KpiSirasi>
              <KpiKart
                etiket={`Doluluk %${dolulukOrani.toFixed(1).replace('.', ',')}`}
                deger={`${doluSayisi} / ${toplamKapasite}`}
                ton="bilgi"
              />
              <KpiKart etiket="Bugünkü Tahsilat" deger={Bicim.para(bugunkuTahsilat)} ton="basari" />
            </KpiSirasi>
            <KpiKart etiket="Gecikmiş Tutar" deger={Bicim.para(gecikmisTutar)} ton="uyari" />
          </>
        )}
      </Durumlu>
    </div>
  )
}
