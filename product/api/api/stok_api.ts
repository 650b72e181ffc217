/*
 * Declares the requests on stock items: list, detail, summary, movements, lookup by barcode,
 * previews of the next code and internal barcode, create, update, delete, and reading, uploading
 * and deleting the picture. The item is named by an id in the query, except where a whole record
 * is the body.
 */
import { dosya, istege, istemci } from '../istemci.ts'
import { metin } from '../kit/tur.ts'
import { NoContentCustomResponse, StokTip } from '../model/ortak.ts'
import {
  StokBarkodEslesmeDTOCustomResponse,
  StokCreateDTO,
  StokGetAllByFilterDTO,
  StokHareketGetAllByFilterDTO,
  StokHareketSatiriDTOPageDTOCustomResponse,
  StokIcBarkodOnizlemeDTOCustomResponse,
  StokKayitSonucDTOCustomResponse,
  StokKodOnizlemeDTOCustomResponse,
  StokListeDTOCustomResponse,
  StokListeDTOPageDTOCustomResponse,
  StokOzetDTOCustomResponse,
  StokResimDTOCustomResponse,
  StokUpdateDTO,
} from '../model/stok.ts'

/**
 * ResimYukle combines sorgu and form: the caller passes one object { id, dosya }, of which id goes
 * into the URL and dosya into the multipart body. In Delete, damga is optional, and undefined
 * leaves it out of the query. SonrakiKod sends the number of the enumeration, so code 2 becomes
 * ?tip=2.
 */
export class StokApi extends istemci('Stok', {
  apiStokGetAllPost: { govde: StokGetAllByFilterDTO, yanit: StokListeDTOPageDTOCustomResponse },
  apiStokGetByIdGet: { sorgu: { id: metin }, yanit: StokListeDTOCustomResponse },
  apiStokGetOzetGet: { sorgu: { id: metin }, yanit: StokOzetDTOCustomResponse },
  apiStokGetHareketlerPost: {
    govde: StokHareketGetAllByFilterDTO,
    yanit: StokHareketSatiriDTOPageDTOCustomResponse,
  },
  apiStokBarkodlaBulGet: { sorgu: { barkod: metin }, yanit: StokBarkodEslesmeDTOCustomResponse },
  apiStokSonrakiKodGet: { sorgu: { tip: StokTip }, yanit: StokKodOnizlemeDTOCustomResponse },
  apiStokSonrakiIcBarkodGet: { yanit: StokIcBarkodOnizlemeDTOCustomResponse },
  apiStokCreatePost: { govde: StokCreateDTO, yanit: StokKayitSonucDTOCustomResponse },
  apiStokUpdatePut: { govde: StokUpdateDTO, yanit: StokKayitSonucDTOCustomResponse },
  apiStokDeleteDelete: { sorgu: { id: metin, damga: istege(metin) }, yanit: NoContentCustomResponse },
  apiStokResimGet: { sorgu: { id: metin }, yanit: StokResimDTOCustomResponse },
  apiStokResimYuklePost: { sorgu: { id: metin }, form: { dosya }, yanit: NoContentCustomResponse },
  apiStokResimSilDelete: { sorgu: { id: metin }, yanit: NoContentCustomResponse },
}) {}
