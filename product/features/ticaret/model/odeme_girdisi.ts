import type { AlanHatasi } from '#common/core/kayit/alan_hatasi.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { dolu } from '#common/core/model/metin.ts'
import { Para } from '#common/core/para/para.ts'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'
import { etkinHesap, hesapYok, type ParaHesaplari } from '#product/shared/kasa/para_hesabi.ts'
import type { OdemeIstegi } from './belge_istegi.ts'
import type { BelgeTanimi } from './belge_tanimi.ts'

/** How a new document is settled at once, as typed. */
export interface OdemeGirdisi {
  readonly kanal: OdemeKanali
  /** Only where the user has picked one; else the account follows the channel. */
  readonly hesapId?: string
  /** Only where the user has typed one; else all of the document is settled. */
  readonly tutar?: string
  readonly aciklama: string
}

export const bosOdeme: OdemeGirdisi = { kanal: 'nakit', aciklama: '' }

/** What the amount field shows. */
export function odemeTutari({ tutar }: Pick<OdemeGirdisi, 'tutar'>, genelToplam: Para): string {
  return tutar ?? Bicim.paraGirdisi(genelToplam)
}

/** The payment, or the first thing that is wrong with it. */
export function odemeIstegi(
  { odeme: { ad } }: Pick<BelgeTanimi, 'odeme'>,
  { kanal, hesapId, ...girdi }: OdemeGirdisi,
  hesaplar: ParaHesaplari,
  genelToplam: Para,
): OdemeIstegi | AlanHatasi<'hesap' | 'tutar'> {
  const karsiHesapId = etkinHesap(hesaplar, kanal, hesapId)
  const tutar = Para.metindenAyristir(odemeTutari(girdi, genelToplam))
  if (!karsiHesapId) return hesapYok
  if (!tutar) return { alan: 'tutar', mesaj: `${ad} tutarını girin.` }
  if (tutar.kurus <= 0) return { alan: 'tutar', mesaj: `${ad} tutarı sıfırdan büyük olmalıdır.` }
  if (tutar.kurus > genelToplam.kurus) return { alan: 'tutar', mesaj: `${ad} tutarı genel toplamı aşamaz.` }
  return { karsiHesapId, kanal, tutar, aciklama: dolu(girdi.aciklama) }
}
