/*
 * Binds the shared list and detail screens of trade documents to one kind each, sales or
 * purchases. The kind passed as `tur` is all that sets the two lists apart.
 */
import { alim } from '#product/features/alimlar/application/alim.ts'
import { satis } from '#product/features/satis/application/satis.ts'
import { BelgeDetayEkrani } from '#product/features/ticaret/presentation/belge_detay_ekrani.tsx'
import { BelgelerEkrani } from '#product/features/ticaret/presentation/belgeler_ekrani.tsx'

export const SatislarEkrani = () => <BelgelerEkrani tur={satis} />
export const AlimlarEkrani = () => <BelgelerEkrani tur={alim} />

/**
 * The id keeps the name of its kind outside and becomes `belgeId` for the shared screen.
 */
export const SatisDetayEkrani = ({ satisId }: { satisId: string }) => (
  <BelgeDetayEkrani tur={satis} belgeId={satisId} />
)
export const AlimDetayEkrani = ({ alimId }: { alimId: string }) => (
  <BelgeDetayEkrani tur={alim} belgeId={alimId} />
)
