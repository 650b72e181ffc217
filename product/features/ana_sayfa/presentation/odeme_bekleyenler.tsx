/*
 * Lists customers who owe money in a summary card, under the total that is still open. Two
 * permissions shape what can be reached from it: one turns the rows into links to the customer,
 * the other allows the button to all receivables. Neither of them hides the debts themselves.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { gorunurSekmelerProvider, musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { odemeBekleyenlerProvider } from '../application/ana_sayfa_provider.ts'
import s from './ana_sayfa.module.css'
import { OzetKarti } from './ozet_karti.tsx'

export function OdemeBekleyenler() {
  const router = useRouter()
  // Governs the chevron and the tap handler together, so that a row never looks like a link
  // without being one.
  const musterilerVar = useWatch(musterilerGorunurProvider)
  // The receivables are a page of the cards tab.
  const alacaklarVar = useWatch(gorunurSekmelerProvider).includes('kart')
  // Whether the card is empty goes by the listed rows, not by adet. The total covers unlisted
  // debtors too, so it can be more than the rows add up to. The button needs the cards tab and
  // more debtors than rows: 5 rows where adet is 8 give "Tümünü gör (8)", 5 of 5 give no button.
  return (
    <OzetKarti baslik="Ödeme Yapması Beklenen Müşteriler" saglayici={odemeBekleyenlerProvider}>
      {({ toplamKalan, adet, musteriler }) =>
        musteriler.length === 0 ? (
          <small>Ödeme yapması beklenen müşteri yok.</small>
        ) : (
          <>
            <small>Toplam kalan {Bicim.para(toplamKalan)}</small>
            {musteriler.map(({ cariHesapId, ad, kalanBorc, kaldigiYer, gecikmis }) => (
              <NorvaSatir
                key={cariHesapId}
                cizgisiz
                baslik={ad}
                altBaslik={birlestir(gecikmis && 'Gecikmiş borcu var', kaldigiYer)}
                sagMetin={Bicim.para(kalanBorc)}
                sagRenk="var(--hata-pill-yazi)"
                chevron={musterilerVar}
                onTap={musterilerVar ? () => router.go(Rotalar.anaMusteri(cariHesapId)) : undefined}
              />
            ))}
            {musteriler.length < adet && alacaklarVar && (
              <div className={s.dugme}>
                <NorvaButton
                  etiket={`Tümünü gör (${adet})`}
                  onPressed={() => void router.push('/alacaklar')}
                />
              </div>
            )}
          </>
        )
      }
    </OzetKarti>
  )
}
