import { MusteriKartiEkrani } from './gelecek_ekranlar.tsx'

interface Ozellikler {
  musteriId: string
  /** The stay that the user came for. */
  konaklama: string | undefined
}

export function MusteriKartiSayfasi({ musteriId, konaklama }: Ozellikler) {
  return (
    <MusteriKartiEkrani
      musteriId={musteriId}
      konaklama={null}
      aktifKonaklama={() => null}
      ilkSekme={konaklama === undefined ? 'ozet' : 'konaklama'}
    />
  )
}
