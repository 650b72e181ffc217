/*
 * Declares two reads: the cash ledger, asked for with a filter record as JSON body, and the open
 * purchase documents of one account, whose reply carries a list that may be empty.
 */
import { istemci } from '../istemci.ts'
import { metin } from '../kit/tur.ts'
import { AcikAlisBelgesiDTOListCustomResponse } from '../model/cari_belge.ts'
import { KasaDefterDTOCustomResponse, KasaDefterFiltreDTO } from '../model/kasa.ts'

export class KasaApi extends istemci('Kasa', {
  apiKasaGetDefterPost: { govde: KasaDefterFiltreDTO, yanit: KasaDefterDTOCustomResponse },
  apiKasaGetAcikAlisBelgeleriGet: {
    sorgu: { cariHesapId: metin },
    yanit: AcikAlisBelgesiDTOListCustomResponse,
  },
}) {}
