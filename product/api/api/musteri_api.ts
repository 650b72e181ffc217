/*
 * Declares the requests on customers: list, detail, past stays, invitation code, and upload and
 * deletion of their documents. All but the upload send either a JSON body or an id in the query.
 */
import { dosya, istege, istemci } from '../istemci.ts'
import { metin } from '../kit/tur.ts'
import { GecmisKonaklamaDTOPageDTOCustomResponse, GecmisKonaklamaFiltreDTO } from '../model/konaklama.ts'
import {
  BelgeTipi,
  DavetKoduDTOCustomResponse,
  DavetKoduIstegiDTO,
  MusteriDetayDTOCustomResponse,
  MusteriGetAllByFilterDTO,
  MusteriListeDTOPageDTOCustomResponse,
} from '../model/musteri.ts'
import { GuidCustomResponse } from '../model/ortak.ts'

/**
 * BelgeYukle is sent as multipart form data because it carries a file. Its other fields become
 * text there, so belgeTipi 9 arrives as '9'. aciklama may be left out.
 */
export class MusteriApi extends istemci('Musteri', {
  apiMusteriGetAllPost: { govde: MusteriGetAllByFilterDTO, yanit: MusteriListeDTOPageDTOCustomResponse },
  apiMusteriGetDetayGet: { sorgu: { id: metin }, yanit: MusteriDetayDTOCustomResponse },
  apiMusteriGetGecmisKonaklamalarPost: {
    govde: GecmisKonaklamaFiltreDTO,
    yanit: GecmisKonaklamaDTOPageDTOCustomResponse,
  },
  apiMusteriDavetKoduUretPost: { govde: DavetKoduIstegiDTO, yanit: DavetKoduDTOCustomResponse },
  apiMusteriBelgeYuklePost: {
    form: { musteriId: metin, belgeTipi: BelgeTipi, dosya, aciklama: istege(metin) },
    yanit: GuidCustomResponse,
  },
  apiMusteriBelgeSilDelete: { sorgu: { id: metin }, yanit: GuidCustomResponse },
}) {}
