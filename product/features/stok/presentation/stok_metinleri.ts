import { miktarMetni } from '#product/shared/stok/miktar.ts'
import { stokBirimEtiketleri } from '#product/shared/stok/stok_birimi.ts'
import type { StokKarti } from '../model/stok_modelleri.ts'

type Birimli = Pick<StokKarti, 'birim'>

export const stokBirimi = ({ birim }: Birimli) => birim && stokBirimEtiketleri[birim]

export const stokMiktari = (kart: Birimli, miktar: number) => miktarMetni(miktar, stokBirimi(kart))

/** The colour of a quantity or balance that should not be below zero, and is. */
export const eksiRengi = (sayi: number) => (sayi < 0 ? 'var(--hata-pill-yazi)' : undefined)
