/*
 * Searches accounts and reads single ones through the API, turning both into options. Failures
 * come back as a `Sonuc` with a message built from the form's word for an account. The providers
 * at the end put the search and the single read within reach of the screens.
 */
import { Basarili, type Sonuc } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { dolu } from '#common/core/model/metin.ts'
import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { sabitVeri } from '#common/core/veri/sunucu_verisi.ts'
import { family, provider } from '#common/platform/durum/provider.ts'
import { CariHesapApi } from '#product/api/api/cari_hesap_api.ts'
import { Depo, listeSayfasi, oku, okuVarsa } from '#product/api/veri.ts'
import { cariSecenek, kartTurleri } from './cari_cevirileri.ts'
import type { CariKartTuru } from './cari_kart_turu.ts'
import type { CariSecenek } from './cari_secenek.ts'

interface CariArama {
  arama: string
  turler: readonly CariKartTuru[]
  /** What the form calls an account. */
  ad?: string | undefined
}

/** The accounts that forms can be written for. Never throws. */
class CariSecenekRepository extends Depo {
  /**
   * Fields of a subclass are set after the base constructor has run, so `this.http` can be used
   * here.
   */
  readonly #api = new CariHesapApi(this.http)

  /** The first accounts of these kinds that the text finds. */
  async ara(
    arama: string,
    turler: readonly CariKartTuru[],
    ad = 'Cari hesap',
  ): Promise<Sonuc<SayfaliListe<CariSecenek>>> {
    // An empty list would not narrow the search down.
    if (turler.length === 0) return new Basarili(listeSayfasi({}, 1, 'id', cariSecenek))
    // Asks for one page of 20 active accounts; further matches are reached only by a narrower
    // text.
    const istek = {
      pageNumber: 1,
      pageRows: 20,
      kartTurleri: turler.map((tur) => kartTurleri.kod(tur)),
      arama: dolu(arama),
      aktif: true,
    }
    // An answer without content counts as an empty list, not as a failure. The default word makes
    // the message 'Cari hesaplar alınamadı.'
    return okuVarsa(
      () => this.#api.apiCariHesapGetAllPost(istek),
      (liste = {}) => listeSayfasi(liste, 1, 'id', cariSecenek),
      `${ad}lar alınamadı.`,
    )
  }

  /**
   * Unlike `ara`, this sends no filter for active accounts or for kinds.
   */
  cari(id: string, ad = 'Cari hesap'): Promise<Sonuc<CariSecenek>> {
    // The id that was asked for stands in when the answer carries none, so the option always has
    // one.
    return oku(
      () => this.#api.apiCariHesapGetByIdGet({ id, sanalAlanlariHesapla: false }),
      (dto) => cariSecenek(dto.id ?? id, dto),
      `${ad} alınamadı.`,
    )
  }
}

export const cariSecenekRepositoryProvider = provider(
  (ref) => new CariSecenekRepository(ref.watch(urunDioProvider)),
)

export const cariAramaProvider = family(({ arama, turler, ad }: CariArama) =>
  sabitVeri((ref) => ref.watch(cariSecenekRepositoryProvider).ara(arama, turler, ad)),
)

/**
 * Passes no word for the account, so a failure reads 'Cari hesap alınamadı.'
 */
export const cariProvider = family((id: string) =>
  sabitVeri((ref) => ref.watch(cariSecenekRepositoryProvider).cari(id)),
)
