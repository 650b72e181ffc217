/*
 * Declares the requests on purchase documents as a table from which istemci makes the methods of
 * the client. The table holds no URL and no verb, so both have to come from the key:
 * apiAlisBelgeCreatePost goes out as POST /api/AlisBelge/Create. A govde entry is the JSON body, a
 * sorgu entry the query string, and yanit the type the reply is decoded with.
 */
import { istemci } from '../istemci.ts'
import { metin } from '../kit/tur.ts'
import { GuidCustomResponse, NoContentCustomResponse } from '../model/ortak.ts'
import {
  AlisBelgeCreateDTO,
  AlisBelgeDTOCustomResponse,
  AlisBelgeGetAllByFilterDTO,
  AlisBelgeIptalDTO,
  AlisBelgeKaydetVeTediyeYapDTO,
  AlisBelgeListeDTOPageDTOCustomResponse,
  AlisBelgeOzetDTOCustomResponse,
  AlisBelgeOzetFiltreDTO,
  AlisBelgeUpdateDTO,
  AlisHesaplaDTO,
  AlisHesapSonucDTOCustomResponse,
  AlisNoOnizlemeDTOCustomResponse,
} from '../model/ticari_belge.ts'

/**
 * Renaming a key changes the request itself, not just the method. Each key must keep the group
 * name given to istemci right after "api" and the HTTP verb at its end.
 */
export class AlisBelgeApi extends istemci('AlisBelge', {
  apiAlisBelgeGetAllPost: {
    govde: AlisBelgeGetAllByFilterDTO,
    yanit: AlisBelgeListeDTOPageDTOCustomResponse,
  },
  apiAlisBelgeGetOzetPost: { govde: AlisBelgeOzetFiltreDTO, yanit: AlisBelgeOzetDTOCustomResponse },
  apiAlisBelgeGetByIdGet: { sorgu: { id: metin }, yanit: AlisBelgeDTOCustomResponse },
  apiAlisBelgeSonrakiAlisNoGet: { yanit: AlisNoOnizlemeDTOCustomResponse },
  apiAlisBelgeHesaplaPost: { govde: AlisHesaplaDTO, yanit: AlisHesapSonucDTOCustomResponse },
  apiAlisBelgeCreatePost: { govde: AlisBelgeCreateDTO, yanit: GuidCustomResponse },
  apiAlisBelgeCreateWithPaymentPost: { govde: AlisBelgeKaydetVeTediyeYapDTO, yanit: GuidCustomResponse },
  apiAlisBelgeUpdatePut: { govde: AlisBelgeUpdateDTO, yanit: NoContentCustomResponse },
  apiAlisBelgeCancelPost: { govde: AlisBelgeIptalDTO, yanit: NoContentCustomResponse },
}) {}
