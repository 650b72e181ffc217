/*
 * Fetches the forms and previews for starting, ending and moving a stay, and sends the finished
 * request. A read pairs an API call with a translation and a message to fall back on, and gives
 * the outcome as a `Sonuc`. Saving takes one path for the three operations: `kaydet` picks the
 * message by `tur`, and `#gonder` picks the call and the DTO by the same field. Apart from the API
 * clients, nothing is kept between calls.
 */
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { gunBasi } from '#common/core/model/tarih_saat.ts'
import { CariBelgeApi } from '#product/api/api/cari_belge_api.ts'
import { KonaklamaApi } from '#product/api/api/konaklama_api.ts'
import type { Yanit } from '#product/api/istemci.ts'
import { CariBelgeTip } from '#product/api/model/ortak.ts'
import { Depo, oku, okuVarsa, yazId } from '#product/api/veri.ts'
import { paraHesaplari } from '#product/shared/kasa/kasa_cevirileri.ts'
import type { ParaHesaplari } from '#product/shared/kasa/para_hesabi.ts'
import type { BosYataklar } from '../model/bos_yataklar.ts'
import type {
  CikisFormu,
  CikisOnizleme,
  GirisOnizleme,
  GirisSecenekleri,
  OdaDegistirFormu,
} from '../model/konaklama_islem_modelleri.ts'
import type { GirisIstegi, KonaklamaIslemTuru, KonaklamaIstegi } from '../model/konaklama_istegi.ts'
import {
  bosYataklar,
  cikisDto,
  cikisFormu,
  cikisOnizleme,
  girisDto,
  girisOnizleme,
  girisSecenekleri,
  odaDegistirDto,
  odaDegistirFormu,
} from './konaklama_islem_cevirileri.ts'

/**
 * Typed over every `KonaklamaIslemTuru`, so a new operation does not compile until it has a
 * message here.
 */
const kayitYedekleri: Readonly<Record<KonaklamaIslemTuru, string>> = {
  giris: 'Giriş kaydedilemedi.',
  cikis: 'Çıkış kaydedilemedi.',
  odaDegistir: 'Oda değiştirilemedi.',
}

/** Check-in, check-out and the change of room. Never throws. */
export class KonaklamaIslemRepository extends Depo {
  /**
   * Field initializers of a subclass run after the base constructor, which is why `this.http` can
   * be used here.
   */
  readonly #konaklama = new KonaklamaApi(this.http)
  readonly #cariBelge = new CariBelgeApi(this.http)

  girisSecenekleri(odaId?: string): Promise<Sonuc<GirisSecenekleri>> {
    return oku(
      () => this.#konaklama.apiKonaklamaGetGirisFormSecenekleriGet({ odaId }),
      girisSecenekleri,
      'Seçenekler alınamadı.',
    )
  }

  /**
   * The bare `bosYataklar` passed below is the imported translation, not this method, which would
   * need `this.`. Other methods here share a name with their translation in the same way.
   */
  bosYataklar(odaId: string): Promise<Sonuc<BosYataklar>> {
    return oku(
      () => this.#konaklama.apiKonaklamaBosYataklarGet({ odaId }),
      bosYataklar,
      'Boş yataklar alınamadı.',
    )
  }

  /**
   * `girisDto` gets no key here, which makes this a question and not a save. The default signal
   * belongs to a controller that nobody else holds, so without `iptal` the call cannot be aborted.
   */
  hesapla(istek: GirisIstegi, iptal = new AbortController().signal): Promise<Sonuc<GirisOnizleme>> {
    return oku(
      () => this.#konaklama.apiKonaklamaHesaplaPost(girisDto(istek), iptal),
      girisOnizleme,
      'Önizleme alınamadı.',
    )
  }

  iadeSecenekleri(): Promise<Sonuc<ParaHesaplari>> {
    const belgeTuru = CariBelgeTip.TediyeMakbuzu
    return okuVarsa(
      () => this.#cariBelge.apiCariBelgeGetFormSecenekleriGet({ belgeTuru }),
      paraHesaplari,
      'Kasa/banka hesapları alınamadı.',
    )
  }

  cikisFormu(konaklamaId: string): Promise<Sonuc<CikisFormu>> {
    return oku(
      () => this.#konaklama.apiKonaklamaGetCikisFormGet({ konaklamaId }),
      (dto) => cikisFormu(konaklamaId, dto),
      'Çıkış formu alınamadı.',
    )
  }

  /**
   * The day goes two ways: through `gunBasi` to the server, and unchanged into the model, where a
   * caller finds the value it passed in.
   */
  cikisOnizle(konaklamaId: string, gun: Temporal.PlainDateTime): Promise<Sonuc<CikisOnizleme>> {
    return oku(
      () => this.#konaklama.apiKonaklamaCikisOnizlePost({ konaklamaId, cikisTarihi: gunBasi(gun) }),
      (dto) => cikisOnizleme(gun, dto),
      'Çıkış önizlemesi alınamadı.',
    )
  }

  odaDegistirFormu(konaklamaId: string): Promise<Sonuc<OdaDegistirFormu>> {
    return oku(
      () => this.#konaklama.apiKonaklamaGetOdaDegistirFormGet({ konaklamaId }),
      (dto) => odaDegistirFormu(konaklamaId, dto),
      'Form alınamadı.',
    )
  }

  /** Gives the id of the record that the operation wrote. */
  kaydet(istek: KonaklamaIstegi, anahtar: string): Promise<Sonuc<string>> {
    // The key comes from the caller and none is made here, so whoever repeats a save decides
    // whether it goes out under the same key.
    return yazId(() => this.#gonder(istek, anahtar), kayitYedekleri[istek.tur])
  }

  /**
   * There is no default branch: under strict null checks, a new `tur` without a case leaves a path
   * with no return and does not compile.
   */
  #gonder(istek: KonaklamaIstegi, anahtar: string): Promise<Yanit<string>> {
    switch (istek.tur) {
      case 'giris':
        return this.#konaklama.apiKonaklamaGirisPost(girisDto(istek, anahtar))
      case 'cikis':
        // `cikisDto` sends the key only along with a refund; for a check-out with `iade` false it
        // is dropped.
        return this.#konaklama.apiKonaklamaCikisPost(cikisDto(istek, anahtar))
      case 'odaDegistir':
        return this.#konaklama.apiKonaklamaOdaDegistirPost(odaDegistirDto(istek, anahtar))
    }
  }
}
