import { MusteriHatirlaticilari } from '#common/ekranlar/musteri_hatirlaticilar/presentation/musteri_hatirlaticilari.tsx'
import { OrtakIkon } from '#common/ekranlar/ortak/ortak_ikon.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import type { Match } from '#common/platform/gezinme/routes.ts'
import { musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { AktifKonaklamaOzetSatiri } from '#product/features/konaklamalar/presentation/aktif_konaklama_ozet_satiri.tsx'
import { MusteriKonaklamaSekmesi } from '#product/features/konaklamalar/presentation/musteri_konaklama_sekmesi.tsx'
import { musteriKartiProvider } from '#product/features/musteri/application/musteri_provider.ts'
import { useMusteriBildirimi } from '#product/features/musteri/presentation/use_musteri_bildirimi.ts'
import { MusteriKartiEkrani } from './musteri_karti_ekrani.tsx'

interface Ozellikler {
  musteriId: string
  /** The stay that the user came for. */
  konaklama: string | undefined
  /** The location that led here. */
  konum: Match
}

export function MusteriKartiSayfasi({ musteriId, konaklama, konum }: Ozellikler) {
  const musteri = useWatch(musteriKartiProvider(musteriId)).value
  const musteriler = useWatch(musterilerGorunurProvider)
  const bildirimGonder = useMusteriBildirimi()
  return (
    <MusteriKartiEkrani
      musteri={musteri}
      menu={
        musteri && musteriler
          ? [
              {
                etiket: 'Bildirim Gönder',
                ikon: OrtakIkon.bildirim,
                calistir: () => void bildirimGonder(musteri),
              },
            ]
          : []
      }
      konaklama={<MusteriKonaklamaSekmesi musteriId={musteriId} />}
      aktifKonaklama={(dokununca) => <AktifKonaklamaOzetSatiri musteriId={musteriId} onTap={dokununca} />}
      hatirlaticilar={musteriler && <MusteriHatirlaticilari cariHesapId={musteriId} />}
      ilkSekme={konaklama === undefined ? 'ozet' : 'konaklama'}
      konum={konum}
    />
  )
}
