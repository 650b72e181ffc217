import type { AlanHatasi } from '#common/core/kayit/alan_hatasi.ts'
import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import type { CariSecenek } from '#product/shared/cari/cari_secenek.ts'
import type { MakbuzTuru } from '#product/shared/kasa/makbuz_turu.ts'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'
import type { ParaHesaplari } from '#product/shared/kasa/para_hesabi.ts'

export interface MakbuzSecenekleri extends ParaHesaplari {
  /** For whom the receipt is written where nobody chooses. */
  readonly varsayilanCari?: CariSecenek
}

export interface MakbuzKalemi {
  /** The document that the line settles; none for money that belongs to no document. */
  readonly kaynakBelgeId?: string
  /** What the line is for, to show it again afterwards. */
  readonly belge?: string
  readonly karsiHesapId: string
  readonly tutar: Para
  readonly aciklama?: string
}

export type KalemHatasi = AlanHatasi<'tutar' | 'hesap'>

export interface MakbuzIstegi {
  readonly tur: MakbuzTuru
  readonly tarih: TarihSaat
  readonly kanal: OdemeKanali
  readonly cariHesapId: string
  readonly aciklama?: string
  readonly kalemler: readonly MakbuzKalemi[]
}

/** What tells one receipt form from another. The rest all of them ask alike. */
export type MakbuzIcerigi = Omit<MakbuzIstegi, 'tarih' | 'kanal' | 'aciklama'>

export function istekToplami({ kalemler }: MakbuzIstegi): Para {
  return Para.topla(kalemler.map(({ tutar }) => tutar))
}

/** A saved receipt, as the server has it. */
export interface KayitSonucu {
  readonly belgeId: string
  readonly belgeNo?: string
  readonly tarih?: TarihSaat
  readonly tutar: Para
  readonly kanal?: OdemeKanali
  readonly iptal?: boolean
}
