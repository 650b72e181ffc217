import { Bicim } from '#common/core/l10n/bicim.ts'
import type { Para } from '#common/core/para/para.ts'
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
  yazar: boolean
  onIslem: (tur: StokHareketTuru) => void
}

export function StokOzetSekmesi({ kart, yazar, onIslem }: Ozellikler) {
  const container = useContainer()
  const ozet = stokOzetiProvider(kart.id)
  const yenile = () => Promise.all([container.refresh(stokDetayProvider(kart.id)), container.refresh(ozet)])
  const durum = useWatch(ozet)
  const { sinif } = kart
  return (
    <SekmeGovdesi yenile={yenile}>
      <NorvaCard>
        <BilgiSatirlari>
          <Bilgi etiket="Kod" deger={kart.kod} />
          <Bilgi etiket="Ad" deger={kart.ad} />
          <Bilgi etiket="Tip" deger={sinif && stokSinifEtiketleri[sinif]} />
          <Bilgi etiket="Birim" deger={stokBirimi(kart)} />
          <Bilgi etiket="Satış Fiyatı" deger={kart.satisFiyati} />
          <Bilgi etiket="Üretici Barkodu" deger={kart.barkod} />
          <Bilgi etiket="İç Barkod" deger={kart.icBarkod} />
          <Bilgi etiket="Depo" deger={kart.depo} />
          <Bilgi etiket="Raf" deger={kart.raf} />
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

interface BilgiOzellikleri {
  etiket: string
  deger: string | Para | undefined
  renk?: string | undefined
}

/** What is not known shows as a dash. */
const Bilgi = ({ deger, ...kalan }: BilgiOzellikleri) => (
  <BilgiSatiri {...kalan} deger={(typeof deger === 'string' ? deger.trim() : deger) || '—'} />
)

interface OzetOzellikleri {
  kart: StokKarti
  ozet: StokOzeti
  onIslem: Ozellikler['onIslem']
}

function OzetDetayi({ kart, ozet, onIslem }: OzetOzellikleri) {
  const { kalan, tutarBakiyesi, islemler } = ozet
  const miktar = (sayi: number) => stokMiktari(kart, sayi)
  return (
    <>
      <NorvaCard>
        <h2 className={s.kartBasligi}>Özet</h2>
        <BilgiSatirlari>
          {ozet.miktarTakipli ? (
            <>
              <Bilgi etiket="Giren" deger={miktar(ozet.giren)} />
              <Bilgi etiket="Çıkan" deger={miktar(ozet.cikan)} />
              <Bilgi
                etiket="Kalan"
                deger={kalan < 0 ? `${miktar(kalan)} · eksiye düşmüş` : miktar(kalan)}
                renk={eksiRengi(kalan)}
              />
            </>
          ) : (
            <Bilgi etiket="Kullanım adedi" deger={miktar(ozet.kullanimMiktari)} />
          )}
          <Bilgi etiket="Giren tutar" deger={ozet.girenTutar} />
          <Bilgi etiket="Çıkan tutar" deger={ozet.cikanTutar} />
          <Bilgi etiket="Tutar bakiyesi" deger={tutarBakiyesi} renk={eksiRengi(tutarBakiyesi?.kurus ?? 0)} />
          <Bilgi etiket="Ortalama alış" deger={ozet.ortalamaAlisFiyati} />
          <Bilgi etiket="Ortalama satış" deger={ozet.ortalamaSatisFiyati} />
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
