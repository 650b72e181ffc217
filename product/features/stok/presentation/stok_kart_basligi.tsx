/*
 * Builds the head of a stock card: one large figure, a pill for whether the card is in use, and
 * the other facts in smaller cells. Beneath them stands the error of the last attempt to change
 * that use. It is read from the provider kept for the card's id, so an attempt started from the
 * card's menu is reported here as well.
 */
import { useEffect, useRef } from 'react'
import { Bicim, trBuyukHarf } from '#common/core/l10n/bicim.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { OzetYuzeyi } from '#common/widgets/temel/ozet_yuzeyi.tsx'
import { stokAktiflikProvider } from '../application/stok_kaydi.ts'
import type { StokKarti } from '../model/stok_modelleri.ts'
import { stokSinifEtiketleri } from '../model/stok_sinifi.ts'
import s from './stok_karti.module.css'
import { eksiRengi, stokBirimi, stokMiktari } from './stok_metinleri.ts'

/** The figure that one opens a card for: of goods what is left, of anything else its price. */
export function StokKartBasligi({ kart }: { kart: StokKarti }) {
  // A card without a remaining quantity counts as 0, which gets no warning colour; only a figure
  // below zero does.
  const { sinif, aktif, kalan = 0 } = kart
  const fiyat = { etiket: 'Satış Fiyatı', deger: Bicim.para(kart.satisFiyati) }
  const birim = { etiket: 'Birim', deger: stokBirimi(kart) ?? '—' }
  // The head compares ana with this very object to decide on the colour. A copy of it in the list
  // below would lose the warning colour.
  const miktar = { etiket: 'Stok Miktarı', deger: stokMiktari(kart, kalan), renk: eksiRengi(kalan) }
  // The order is the layout: the first entry becomes the large figure and the rest become cells. A
  // card without a class takes the second branch and shows its class as "—".
  const [ana, ...digerleri] =
    sinif === 'mal'
      ? [miktar, fiyat, birim]
      : [fiyat, birim, { etiket: 'Sınıf', deger: sinif ? stokSinifEtiketleri[sinif] : '—' }]
  return (
    <div className={s.ust}>
      <OzetYuzeyi>
        <div className={s.ana}>
          <span className={s.etiket}>{trBuyukHarf(ana!.etiket)}</span>
          <strong style={{ color: ana === miktar ? miktar.renk : undefined }}>{ana!.deger}</strong>
        </div>
        <NorvaPill etiket={aktif ? 'Aktif' : 'Pasif'} ton={aktif ? 'basari' : 'hata'} />
        <dl className={s.hucreler}>
          {digerleri.map(({ etiket, deger }) => (
            <div key={etiket}>
              <dt className={s.etiket}>{etiket}</dt>
              <dd>{deger}</dd>
            </div>
          ))}
        </dl>
      </OzetYuzeyi>
      <AktiflikSonucu stokId={kart.id} />
    </div>
  )
}

/** Why the card was not taken into use or out of it, or that nobody knows. */
function AktiflikSonucu({ stokId }: { stokId: string }) {
  const container = useContainer()
  const provider = stokAktiflikProvider(stokId)
  const { asama, hata } = useWatch(provider)
  const alan = useRef<HTMLDivElement>(null)
  // Whoever asked for it may have scrolled the head of the card away.
  useEffect(() => {
    // With 'nearest' the page moves only as far as needed, and not at all if the message is
    // already in view. The effect runs again only when the text of the error changes.
    if (hata) alan.current?.scrollIntoView({ block: 'nearest' })
  }, [hata])
  // This return has to stay below the hooks, which React expects in the same order on every
  // render.
  if (!hata) return null
  return (
    <div ref={alan} className={s.sonuc}>
      <MesajKutusu mesaj={hata} ton="hata" />
      {asama === 'belirsiz' && (
        <NorvaButton
          etiket="Tekrar Dene"
          ikon={AppIcons.refresh}
          onPressed={() => void container.read(provider.notifier).tekrarDene()}
        />
      )}
    </div>
  )
}
