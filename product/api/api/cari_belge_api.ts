/*
 * Declares listing, reading, creating and cancelling account documents. The two create requests
 * take a body record each but share one result type. Form options are asked for by document type,
 * whose number goes into the query: code 2 gives ?belgeTuru=2.
 */
import { istemci } from '../istemci.ts'
import { metin } from '../kit/tur.ts'
import {
  AcikBorclarDTOCustomResponse,
  CariBelgeDetayDTOCustomResponse,
  CariBelgeGetAllFilterDTO,
  CariBelgeListeDTOPageDTOCustomResponse,
  IptalRequestDTO,
  KasaHareketSonucDTOCustomResponse,
  MakbuzFormSecenekleriDTOCustomResponse,
  TahsilatRequestDTO,
  TediyeRequestDTO,
} from '../model/cari_belge.ts'
import { CariBelgeTip, NoContentCustomResponse } from '../model/ortak.ts'

/**
 * GetByIdId is the odd one: its id is a path segment (yol), which the second Id of the key stands
 * for, so 'b 1' is sent as GET /api/CariBelge/GetById/b%201. An empty id or '..' is rejected
 * before anything is sent.
 */
export class CariBelgeApi extends istemci('CariBelge', {
  apiCariBelgeGetAllPost: { govde: CariBelgeGetAllFilterDTO, yanit: CariBelgeListeDTOPageDTOCustomResponse },
  apiCariBelgeGetByIdIdGet: { yol: { id: metin }, yanit: CariBelgeDetayDTOCustomResponse },
  apiCariBelgeGetAcikBorclarGet: { sorgu: { cariHesapId: metin }, yanit: AcikBorclarDTOCustomResponse },
  apiCariBelgeGetFormSecenekleriGet: {
    sorgu: { belgeTuru: CariBelgeTip },
    yanit: MakbuzFormSecenekleriDTOCustomResponse,
  },
  apiCariBelgeCreateTahsilatPost: { govde: TahsilatRequestDTO, yanit: KasaHareketSonucDTOCustomResponse },
  apiCariBelgeCreateTediyePost: { govde: TediyeRequestDTO, yanit: KasaHareketSonucDTOCustomResponse },
  apiCariBelgeCancelPost: { govde: IptalRequestDTO, yanit: NoContentCustomResponse },
}) {}
