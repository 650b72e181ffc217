import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import type { MakbuzKalemi } from './makbuz_istegi.ts'

/** A debt to collect, or a purchase to pay. */
export interface AcikBorc {
  readonly id: string
  /** The document that a payment settles. */
  readonly kaynakBelgeId?: string
  readonly belgeNo?: string
  /** What kind of document it is. */
  readonly turEtiketi: string
  readonly vadeTarihi?: TarihSaat
  /** Never negative. */
  readonly kalan: Para
  readonly aciklama?: string
}

/** A debt by its number, or by its kind. */
export function borcAdi({ belgeNo, turEtiketi }: AcikBorc): string {
  return belgeNo || turEtiketi
}

/** What an account owes, or is owed for its purchases. */
export interface AcikBorclar {
  readonly satirlar: readonly AcikBorc[]
  /** Owed outside documents. Never negative. */
  readonly belgeDisiBakiye: Para
  /** What it has to its credit outside documents, as far as that is known. Never negative. */
  readonly alacak: Para
}

/** The id of the line for what is owed outside documents. */
export const devirId = '__devir__'

/** What is owed outside documents, as a line of its own; none where nothing is. */
export function devirBorcu({ belgeDisiBakiye }: AcikBorclar): AcikBorc[] {
  if (belgeDisiBakiye.kurus <= 0) return []
  return [{ id: devirId, turEtiketi: 'Devir bakiyesi (belge dışı)', kalan: belgeDisiBakiye }]
}

/** Whether all that a receipt settles is still open. */
export function acikMi(kalemler: readonly MakbuzKalemi[], borclar: AcikBorclar): boolean {
  const acik = [...borclar.satirlar, ...devirBorcu(borclar)]
  return kalemler.every(({ kaynakBelgeId }) => {
    const ayniBelge = (satir: { kaynakBelgeId?: string }) => satir.kaynakBelgeId === kaynakBelgeId
    const odenen = Para.topla(kalemler.filter(ayniBelge).map(({ tutar }) => tutar))
    const kalan = Para.topla(acik.filter(ayniBelge).map((borc) => borc.kalan))
    return odenen.kurus <= kalan.kurus
  })
}
