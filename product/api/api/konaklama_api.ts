/*
 * Declares the requests around a stay: check-in, check-out, room change, payment period and date,
 * and cancellation. Changes are POSTs with a JSON body, and most have a companion that fetches
 * form data, a suggestion or a preview beforehand, such as GetCikisForm and CikisOnizle for Cikis.
 * The client does not enforce that order; each method is one independent request.
 */
import { istege, istemci } from '../istemci.ts'
import { metin } from '../kit/tur.ts'
import {
  AktifKonaklamaFiltreDTO,
  AktifKonaklamaSatirDTOPageDTOCustomResponse,
  KonaklamaDetayDTOCustomResponse,
  KonaklamaIptalDTO,
  KonaklamaIptalOnizlemeDTOCustomResponse,
} from '../model/konaklama.ts'
import {
  BosYataklarDTOCustomResponse,
  CikisFormDTOCustomResponse,
  CikisOnizlemeDTOCustomResponse,
  CikisOnizleRequestDTO,
  CikisRequestDTO,
  GirisFormSecenekleriDTOCustomResponse,
  GirisRequestDTO,
  KiraDonemDTOListCustomResponse,
  KonaklamaHesapSonucDTOCustomResponse,
  OdaDegistirFormDTOCustomResponse,
  OdaDegistirRequestDTO,
  OdemePeriyoduDegistirRequestDTO,
  SonrakiOdemeOnerisiDTOCustomResponse,
  SonrakiOdemeTarihiDegistirRequestDTO,
} from '../model/konaklama_islemleri.ts'
import { GuidCustomResponse, KayitSonucDTOCustomResponse, NoContentCustomResponse } from '../model/ortak.ts'

/**
 * Hesapla and Giris take the same GirisRequestDTO, so the record that was calculated can be
 * submitted unchanged. Hesapla alone is marked iptal, which makes the AbortSignal a required
 * argument: a caller can drop a calculation that newer input has overtaken. Parameter names reach
 * the URL as written and differ between operations: GetById and IptalOnizleme take id, the other
 * reads of a stay konaklamaId.
 */
export class KonaklamaApi extends istemci('Konaklama', {
  apiKonaklamaGetAktifListePost: {
    govde: AktifKonaklamaFiltreDTO,
    yanit: AktifKonaklamaSatirDTOPageDTOCustomResponse,
  },
  apiKonaklamaGetByIdGet: { sorgu: { id: metin }, yanit: KonaklamaDetayDTOCustomResponse },
  apiKonaklamaGetBekleyenKiraGet: { sorgu: { konaklamaId: metin }, yanit: KiraDonemDTOListCustomResponse },
  apiKonaklamaGetGirisFormSecenekleriGet: {
    sorgu: { odaId: istege(metin) },
    yanit: GirisFormSecenekleriDTOCustomResponse,
  },
  apiKonaklamaBosYataklarGet: { sorgu: { odaId: metin }, yanit: BosYataklarDTOCustomResponse },
  apiKonaklamaHesaplaPost: {
    govde: GirisRequestDTO,
    yanit: KonaklamaHesapSonucDTOCustomResponse,
    iptal: true,
  },
  apiKonaklamaGirisPost: { govde: GirisRequestDTO, yanit: GuidCustomResponse },
  apiKonaklamaGetCikisFormGet: { sorgu: { konaklamaId: metin }, yanit: CikisFormDTOCustomResponse },
  apiKonaklamaCikisOnizlePost: { govde: CikisOnizleRequestDTO, yanit: CikisOnizlemeDTOCustomResponse },
  apiKonaklamaCikisPost: { govde: CikisRequestDTO, yanit: GuidCustomResponse },
  apiKonaklamaGetOdaDegistirFormGet: {
    sorgu: { konaklamaId: metin },
    yanit: OdaDegistirFormDTOCustomResponse,
  },
  apiKonaklamaOdaDegistirPost: { govde: OdaDegistirRequestDTO, yanit: GuidCustomResponse },
  apiKonaklamaOdemePeriyoduDegistirPost: {
    govde: OdemePeriyoduDegistirRequestDTO,
    yanit: GuidCustomResponse,
  },
  apiKonaklamaSonrakiOdemeOnerisiGet: {
    sorgu: { konaklamaId: metin },
    yanit: SonrakiOdemeOnerisiDTOCustomResponse,
  },
  apiKonaklamaSonrakiOdemeTarihiDegistirPost: {
    govde: SonrakiOdemeTarihiDegistirRequestDTO,
    yanit: KayitSonucDTOCustomResponse,
  },
  apiKonaklamaIptalOnizlemeGet: { sorgu: { id: metin }, yanit: KonaklamaIptalOnizlemeDTOCustomResponse },
  apiKonaklamaIptalPost: { govde: KonaklamaIptalDTO, yanit: NoContentCustomResponse },
}) {}
