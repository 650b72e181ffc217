import type { CariKartTuru } from '#product/shared/cari/cari_kart_turu.ts'
import { Rotalar } from '#product/shared/rotalar.ts'

// Customers have a list and a card of their own.

export const listeRotasi = (tur: CariKartTuru) => (tur === 'musteri' ? '/musteriler' : Rotalar.cariListe(tur))

export const kartRotasi = (tur: CariKartTuru, id: string) =>
  tur === 'musteri' ? Rotalar.musteri(id) : Rotalar.cariDetay(tur, id)
