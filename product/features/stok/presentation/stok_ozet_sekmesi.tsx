/*
 * Shows the master data of a card, the sums of its movements and its picture, all under one
 * refresh. The master data comes in with the card, whereas the sums are watched from a provider of
 * their own, so that waiting for them or failing to get them concerns their block alone. Beneath
 * the sums stands a row for each kind of movement, and a tap on it hands the kind up through
 * onIslem.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { SekmeGovdesi } from '#common/widgets/sayfa/sekmeli_kaydirma.tsx'
import { BilgiSatiri, BilgiSatirlari } from '#common/widgets/temel/bilgi_satiri.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { stokDetayProvider, stokOzetiProvider } from '../application/stok_provider.ts'
import { type StokHareketTuru, type StokOzeti, stokHareketEtiketleri } from '../model/stok_hareketi.ts'
import type { StokKarti } from '../model/stok_modelleri.ts'
import { stokSinifEtiketleri } from '../model/stok_sinifi.ts'
import s from './stok_karti.module.css'
import { eksiRengi, stokBirimi, stokMiktari } from './stok_metinleri.ts'
import { StokResimKarti } from './stok_resim_karti.tsx'

interface Ozellikler {
  kart: StokKarti
  /**
   * Concerns the picture card alone, where it decides whether the button for changing the picture
   * is there.
   */
  yazar: boolean
  /**
   * Gets the kind of the tapped row. What opens then is up to the caller.
   */
  onIslem: (tur: StokHareketTuru) => void
}

export function StokOzetSekmesi({ kart, yazar, onIslem }: Ozellikler) {
  const container = useContainer()
  const ozet = stokOzetiProvider(kart.id)
  // Both are started together, and the refresh ends when both are done. Refreshing the sums alone
  // could leave them newer than the details of the card shown above them.
  const yenile = () => Promise.all([container.refresh(stokDetayProvider(kart.id)), container.refresh(ozet)])
  // The waiting style applies only to a first load, when there is no value yet. During a refresh
  // the old sums stay in place, which is what eskisiKalsin asks for, and the block keeps its
  // normal look.
  const durum = useWatch(ozet)
  // A card may have no class. The type row then gets undefined instead of a label.
  const { sinif } = kart
  return (
    <SekmeGovdesi yenile={yenile}>
      <NorvaCard>
        <BilgiSatirlari>
          <BilgiSatiri etiket="Kod" deger={kart.kod} />
          <BilgiSatiri etiket="Ad" deger={kart.ad} />
          <BilgiSatiri etiket="Tip" deger={sinif && stokSinifEtiketleri[sinif]} />
          <BilgiSatiri etiket="Birim" deger={stokBirimi(kart)} />
          <BilgiSatiri etiket="Satış Fiyatı" deger={kart.satisFiyati} />
          <BilgiSatiri etiket="Üretici Barkodu" deger={kart.barkod} />
          <BilgiSatiri etiket="İç Barkod" deger={kart.icBarkod} />
          <BilgiSatiri etiket="Depo" deger={kart.depo} />
          <BilgiSatiri etiket="Raf" deger={kart.raf} />
        </BilgiSatirlari>
      </NorvaCard>
      <div className={siniflar(s.ozet, !durum.hasValue && durum.loading && s.bekleyen)}>
        <Durumlu deger={durum} tekrar={ozet} eskisiKalsin kompakt>
          {(okunan) => <OzetDetayi kart={kart} ozet={okunan} onIslem={onIslem} />}
        </Durumlu>
      </div>
      <StokResimKarti kart={kart} yazar={yazar} />
    </SekmeGovdesi>
  )
}

interface OzetOzellikleri {
  kart: StokKarti
  ozet: StokOzeti
  /**
   * Taken from the props of the tab, so that the two signatures cannot drift apart.
   */
  onIslem: Ozellikler['onIslem']
}

function OzetDetayi({ kart, ozet, onIslem }: OzetOzellikleri) {
  // miktarTakipli decides which quantities are shown: in, out and left, or merely the amount used.
  // A remainder of -2 gets the warning colour and the words "eksiye düşmüş", while 0 gets neither.
  // The balance of sums may be missing; it then counts as 0 for the colour only. With no entry in
  // islemler the whole group of rows, its heading included, is left out.
  const { kalan, tutarBakiyesi, islemler } = ozet
  // Puts the card's unit behind a figure. The rows per kind have a field of the same name, which
  // they rename to adet because it would otherwise hide this function where they call it.
  const miktar = (sayi: number) => stokMiktari(kart, sayi)
  return (
    <>
      <NorvaCard>
        <h2 className={s.kartBasligi}>Özet</h2>
        <BilgiSatirlari>
          {ozet.miktarTakipli ? (
            <>
              <BilgiSatiri etiket="Giren" deger={miktar(ozet.giren)} />
              <BilgiSatiri etiket="Çıkan" deger={miktar(ozet.cikan)} />
              <BilgiSatiri
                etiket="Kalan"
                deger={kalan < 0 ? `${miktar(kalan)} · eksiye düşmüş` : miktar(kalan)}
                renk={eksiRengi(kalan)}
              />
            </>
          ) : (
            <BilgiSatiri etiket="Kullanım adedi" deger={miktar(ozet.kullanimMiktari)} />
          )}
          <BilgiSatiri etiket="Giren tutar" deger={ozet.girenTutar} />
          <BilgiSatiri etiket="Çıkan tutar" deger={ozet.cikanTutar} />
          <BilgiSatiri
            etiket="Tutar bakiyesi"
            deger={tutarBakiyesi}
            renk={eksiRengi(tutarBakiyesi?.kurus ?? 0)}
          />
          <BilgiSatiri etiket="Ortalama alış" deger={ozet.ortalamaAlisFiyati} />
          <BilgiSatiri etiket="Ortalama satış" deger={ozet.ortalamaSatisFiyati} />
        </BilgiSatirlari>
      </NorvaCard>
      {islemler.length > 0 && (
        <NorvaSatirGrubu baslik="İşlem tipine göre">
          {islemler.map(({ tur, satirSayisi, miktar: adet, tutar }) => (
            <NorvaSatir
              key={tur}
              baslik={stokHareketEtiketleri[tur]}
              altBaslik={`${satirSayisi} satır · ${miktar(adet)}`}
              sagMetin={tutar ? Bicim.para(tutar) : '—'}
              onTap={() => onIslem(tur)}
            />
          ))}
        </NorvaSatirGrubu>
      )}
    </>
  )
}
