/*
 * Sets out the server operations that a kind of trade document must offer, so that the same code
 * can serve sales and purchases. The request and answer types are built from the sales records,
 * widened by an optional supplier's number where purchases have one. There is nothing here but
 * types.
 */
import type { Gonderen, Yanit } from '#product/api/istemci.ts'
import type {
  SatisBelgeCreateDTO,
  SatisBelgeDTO,
  SatisBelgeGetAllByFilterDTO,
  SatisBelgeKaydetVeOdemeAlDTO,
  SatisBelgeListeDTO,
  SatisBelgeOzetDTO,
  SatisBelgeOzetFiltreDTO,
  SatisBelgeTahsilatlariylaIptalDTO,
  SatisBelgeUpdateDTO,
  SatisHesaplaDTO,
  SatisHesapSonucDTO,
  SatisNoOnizlemeDTO,
} from '#product/api/model/ticari_belge.ts'

/** The wire records of purchases are those of sales, with the supplier's own number in some. */
type Saticili<T> = T & { readonly saticiBelgeNo?: string }

export type BelgeDTO = Saticili<SatisBelgeDTO>
/**
 * The operation key is left out of the body type because `olustur` and `olusturVeOde` take a key
 * as an argument of its own; a caller cannot leave it out.
 */
export type BelgeOlusturDTO = Omit<Saticili<SatisBelgeCreateDTO>, 'islemAnahtari'>
type BelgeGuncelleDTO = Saticili<SatisBelgeUpdateDTO>
/**
 * The document and the key are missing here as well: `olusturVeOde` is given them beside the
 * payment.
 */
export type BelgeOdemeDTO = Omit<SatisBelgeKaydetVeOdemeAlDTO, 'belge' | 'tahsilatIslemAnahtari'>

/** The server's operations on one kind of document. */
export interface BelgeIstemcisi {
  readonly pdf: { readonly yol: string; readonly dosyaOnEki: string }
  liste: Gonderen<
    SatisBelgeGetAllByFilterDTO,
    { readonly pageData?: readonly SatisBelgeListeDTO[]; readonly totalRecords?: number }
  >
  ozet: Gonderen<SatisBelgeOzetFiltreDTO, SatisBelgeOzetDTO>
  detay(id: string): Promise<Yanit<BelgeDTO>>
  sonrakiNo(): Promise<Yanit<SatisNoOnizlemeDTO>>
  hesapla: Gonderen<SatisHesaplaDTO, SatisHesapSonucDTO>
  olustur(belge: BelgeOlusturDTO, anahtar: string): Promise<Yanit<string>>
  olusturVeOde(belge: BelgeOlusturDTO, odeme: BelgeOdemeDTO, anahtar: string): Promise<Yanit<string>>
  guncelle: Gonderen<BelgeGuncelleDTO, unknown>
  /** Together with the receipts given. */
  iptal: Gonderen<SatisBelgeTahsilatlariylaIptalDTO, unknown>
}
