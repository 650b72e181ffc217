/*
 * Shows one stock card with a top bar and two tabs, its summary and its movements. The screen
 * watches the card's provider and hands the loaded card down to the body; the bar is drawn from
 * the start and fills in once the card is there. The body owns the selected tab and the movement
 * filter, because a tap in the summary changes both.
 */
import { useState } from 'react'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { AsyncValue } from '#common/platform/durum/async_value.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { SekmeliKaydirma } from '#common/widgets/sayfa/sekmeli_kaydirma.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { stoklarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { stokDetayProvider } from '../application/stok_provider.ts'
import type { StokHareketTuru } from '../model/stok_hareketi.ts'
import { type StokKarti, stokEtiketi } from '../model/stok_modelleri.ts'
import { stokSinifEtiketleri } from '../model/stok_sinifi.ts'
import { StokHareketleriSekmesi } from './stok_hareketleri_sekmesi.tsx'
import { StokKartBasligi } from './stok_kart_basligi.tsx'
import { useStokMenusu } from './stok_menusu.tsx'
import { StokOzetSekmesi } from './stok_ozet_sekmesi.tsx'

/**
 * The order must match that of `govdeler` below; the summary tab jumps to the movements by index
 * 1.
 */
const sekmeler = ['Özet', 'Hareketler']

export function StokDetayEkrani({ stokId }: { stokId: string }) {
  const provider = stokDetayProvider(stokId)
  const router = useRouter()
  const yazar = useWatch(stoklarGorunurProvider)
  const durum = useWatch(provider)
  // Undefined until a first read succeeds. Until then the bar shows a general title and no edit
  // action, and `Durumlu` gets the provider's own state instead of the card.
  const kart = durum.value
  // Called on each render, with or without a card, since hooks must not depend on a condition.
  const menu = useStokMenusu(stokId, kart)
  return (
    <>
      <NorvaUstCubuk
        baslik={kart ? kart.ad || stokEtiketi(kart) : 'Stok Kartı'}
        altBaslik={kart && birlestir(kart.kod.trim(), kart.sinif && stokSinifEtiketleri[kart.sinif])}
        altEk={kart && !kart.aktif && <NorvaPill etiket="Pasif" ton="hata" />}
        onGeri={() => router.popOrGo('/kart/stok')}
        onDuzenle={kart && yazar ? () => void router.push(Rotalar.stokDuzenle(stokId)) : undefined}
        menu={menu}
      />
      {/* A reload, also one that fails, leaves the card on show that was read last. */}
      <Durumlu deger={kart ? AsyncValue.data(kart) : durum} tekrar={provider}>
        {(okunan) => <StokKartGovdesi kart={okunan} yazar={yazar} />}
      </Durumlu>
    </>
  )
}

function StokKartGovdesi({ kart, yazar }: { kart: StokKarti; yazar: boolean }) {
  const [secili, setSecili] = useState(0)
  // Undefined stands for movements of all kinds. The filter is kept here and not in the movements
  // tab because the summary tab sets it as well.
  const [tur, setTur] = useState<StokHareketTuru>()
  return (
    <SekmeliKaydirma
      ustKisim={<StokKartBasligi kart={kart} />}
      sekmeler={sekmeler}
      govdeler={[
        <StokOzetSekmesi
          key="ozet"
          kart={kart}
          yazar={yazar}
          onIslem={(islem) => {
            // Takes over the chosen kind as the filter and switches to the movements tab, which
            // therefore opens already narrowed to it. Choosing the tab directly leaves the filter
            // as it was.
            setTur(islem)
            setSecili(1)
          }}
        />,
        <StokHareketleriSekmesi key="hareketler" kart={kart} tur={tur} onTur={setTur} />,
      ]}
      secili={secili}
      onSecildi={setSecili}
    />
  )
}
