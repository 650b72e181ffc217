/*
 * Declares the requests on accounts: list, detail, summary, movements, lookup by QR code, renewal
 * of that code, create and update. Reads by id put it into the query, while filters and the
 * scanned code travel as JSON bodies.
 */
import { istege, istemci } from '../istemci.ts'
import { mantiksal, metin } from '../kit/tur.ts'
import {
  CariHesapCreateDTO,
  CariHesapDetayDTOCustomResponse,
  CariHesapHareketFiltreDTO,
  CariHesapHareketSayfaDTOCustomResponse,
  CariHesapKayitSonucDTOCustomResponse,
  CariHesapListeFiltreDTO,
  CariHesapListeSayfaDTOCustomResponse,
  CariHesapOzetDTOCustomResponse,
  CariHesapUpdateDTO,
  CariQrEslesmeDTOCustomResponse,
  CariQrIleBulIstekDTO,
  CariQrYenileIstekDTO,
} from '../model/cari_hesap.ts'
import { KayitSonucDTOCustomResponse } from '../model/ortak.ts'

/**
 * sanalAlanlariHesapla may be left out, but false is a value and is sent:
 * ?id=a1&sanalAlanlariHesapla=false. Update is a POST here, whereas the stock and sales clients
 * use PUT, so its key has to end in Post.
 */
export class CariHesapApi extends istemci('CariHesap', {
  apiCariHesapGetAllPost: { govde: CariHesapListeFiltreDTO, yanit: CariHesapListeSayfaDTOCustomResponse },
  apiCariHesapGetByIdGet: {
    sorgu: { id: metin, sanalAlanlariHesapla: istege(mantiksal) },
    yanit: CariHesapDetayDTOCustomResponse,
  },
  apiCariHesapGetOzetGet: { sorgu: { id: metin }, yanit: CariHesapOzetDTOCustomResponse },
  apiCariHesapGetHareketlerPost: {
    govde: CariHesapHareketFiltreDTO,
    yanit: CariHesapHareketSayfaDTOCustomResponse,
  },
  apiCariHesapQrIleBulPost: { govde: CariQrIleBulIstekDTO, yanit: CariQrEslesmeDTOCustomResponse },
  apiCariHesapQrKoduYenilePost: { govde: CariQrYenileIstekDTO, yanit: KayitSonucDTOCustomResponse },
  apiCariHesapCreatePost: { govde: CariHesapCreateDTO, yanit: CariHesapKayitSonucDTOCustomResponse },
  apiCariHesapUpdatePost: { govde: CariHesapUpdateDTO, yanit: KayitSonucDTOCustomResponse },
}) {}
