/*
 * Binds the shared form for trade documents to sales or to purchases, for a new document as well
 * as an existing one.
 */
import { alim } from '#product/features/alimlar/application/alim.ts'
import { satis } from '#product/features/satis/application/satis.ts'
import { BelgeFormEkrani } from '#product/features/ticaret/presentation/belge_form_ekrani.tsx'

interface YeniBelge {
  cari?: string | undefined
  stok?: string | undefined
}

/**
 * The id is taken out first, so `yeni` holds only `cari` and `stok`; without an id `belgeId` is
 * undefined.
 */
export const SatisFormEkrani = ({ satisId, ...yeni }: YeniBelge & { satisId?: string }) => (
  <BelgeFormEkrani tur={satis} belgeId={satisId} {...yeni} />
)
export const AlimFormEkrani = ({ alimId, ...yeni }: YeniBelge & { alimId?: string }) => (
  <BelgeFormEkrani tur={alim} belgeId={alimId} {...yeni} />
)
