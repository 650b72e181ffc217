import type { Para } from '#common/core/para/para.ts'
import type { OdemePeriyot } from './konaklama_modelleri.ts'

/** What a place costs for each payment period, as far as a price is set. */
export type YerFiyati = { readonly [P in OdemePeriyot]?: Para }

export interface YatakMusaitlik extends YerFiyati {
  readonly id: string
  /** The bed's number or label. */
  readonly no: string
  readonly dolu: boolean
}

/** What can be rented of a room now. */
export interface BosYataklar {
  readonly odaTamDolu: boolean
  readonly yatakSayisi: number
  readonly tumOdaSecilebilir: boolean
  readonly odaFiyati: YerFiyati
  /** Free and taken ones. */
  readonly yataklar: readonly YatakMusaitlik[]
}

export function bosOlanlar({ yataklar }: BosYataklar): YatakMusaitlik[] {
  return yataklar.filter(({ dolu }) => !dolu)
}

/** The bed, where it is free. */
export function bosYatak(oda: BosYataklar | undefined, yatakId: string | undefined): string | undefined {
  return oda && bosOlanlar(oda).find(({ id }) => id === yatakId)?.id
}

/** The prices to show: of the whole room, of the bed, or of the only bed there is. */
export function fiyatSatiri(
  oda: BosYataklar,
  yatakId: string | undefined,
  tumOda: boolean,
): YerFiyati | undefined {
  if (tumOda && oda.tumOdaSecilebilir) return oda.odaFiyati
  if (yatakId === undefined) return oda.yataklar.length === 1 ? oda.yataklar[0] : undefined
  return oda.yataklar.find(({ id }) => id === yatakId)
}

export function tumOdaPasifNeden({ tumOdaSecilebilir, yataklar }: BosYataklar): string | undefined {
  if (tumOdaSecilebilir) return undefined
  const dolu = yataklar.filter((yatak) => yatak.dolu).length
  return dolu === 0 ? 'Odanın Tüm oda fiyatı tanımlı değil.' : `Odada ${dolu} dolu yatak var.`
}
