/*
 * Shows what a search of the room board found, customers before rooms, with a group left out when
 * its list is empty. It does no searching of its own: both lists come ready inside the board
 * object, and its part is to turn them into rows and taps into routes.
 */
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { BasHarfAvatari } from '#common/widgets/liste/bas_harf_avatari.tsx'
import { SatirIkonKutusu } from '#common/widgets/liste/satir_ikon_kutusu.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import type { KatlarPano } from '../model/doluluk_modelleri.ts'
import s from './doluluk.module.css'

export function PanoAramaSonuclari({ pano: { musteriSonuclari, odaSonuclari } }: { pano: KatlarPano }) {
  const router = useRouter()
  // Watched, so that the customer rows gain or lose their tap when the permission changes. Without
  // it a found customer is still listed, but the row leads nowhere; room rows do not depend on it.
  const musterilerVar = useWatch(musterilerGorunurProvider)
  // The message needs both lists to be empty. With no customers and two rooms, only the rooms
  // group appears, and nothing says that no customer matched.
  if (musteriSonuclari.length === 0 && odaSonuclari.length === 0) {
    return <p className={s.soluk}>Eşleşen müşteri veya oda bulunamadı.</p>
  }
  return (
    <>
      {musteriSonuclari.length > 0 && (
        <NorvaSatirGrubu baslik="Müşteriler">
          {musteriSonuclari.map((musteri) => (
            <NorvaSatir
              key={musteri.cariHesapId}
              baslik={musteri.ad}
              altBaslik={musteri.yer}
              onEk={<BasHarfAvatari ad={musteri.ad} />}
              yanEk={musteri.gecikmeVar && <NorvaPill etiket="Gecikmiş" ton="uyari" />}
              onTap={musterilerVar ? () => router.go(Rotalar.dolulukMusteri(musteri.cariHesapId)) : undefined}
            />
          ))}
        </NorvaSatirGrubu>
      )}
      {odaSonuclari.length > 0 && (
        <NorvaSatirGrubu baslik="Odalar">
          {odaSonuclari.map((oda) => (
            <NorvaSatir
              key={oda.odaId}
              baslik={`Oda ${oda.odaNo}`}
              altBaslik={oda.katAdi}
              onEk={<SatirIkonKutusu ikon={VyIkonlari.room} />}
              sagMetin={`${oda.doluSayisi} / ${oda.toplamKapasite}`}
              sagAltMetin="dolu"
              onTap={() => router.go(Rotalar.dolulukOda(oda.odaId))}
            />
          ))}
        </NorvaSatirGrubu>
      )}
    </>
  )
}
