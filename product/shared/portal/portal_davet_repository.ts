/*
 * Asks the server for a customer portal invitation and turns the reply into a `PortalDavet`.
 * Callers get a `Sonuc` and must look at it to tell success from failure.
 */
import { TeknikHata } from '#common/core/errors/hata.ts'
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { MusteriApi } from '#product/api/api/musteri_api.ts'
import { Depo, oku } from '#product/api/veri.ts'
import { davetQrAdresi, PortalDavet } from './portal_davet.ts'

/** Invitations to the customer portal. Never throws. */
class PortalDavetRepository extends Depo {
  readonly #api = new MusteriApi(this.http)

  /** Makes a new invitation; the open ones of the account end with it. */
  uret(cariHesapId: string): Promise<Sonuc<PortalDavet>> {
    // Serves both as the fallback text for `oku` and as the message for a reply without a code.
    const yedek = 'Davet kodu üretilemedi.'
    return oku(
      () => this.#api.apiMusteriDavetKoduUretPost({ cariHesapId, epostaGonder: false }),
      ({ kod, sonGecerlilik, baglanUrl }) => {
        const kirpik = kod?.trim()
        // Without a code there is no invitation. An address that is missing or refused only leaves
        // `qrAdresi` undefined: the code can still be passed on by hand.
        if (!kirpik) throw new TeknikHata(yedek)
        return new PortalDavet(kirpik, sonGecerlilik, davetQrAdresi(baglanUrl))
      },
      yedek,
    )
  }
}

export const portalDavetRepositoryProvider = provider(
  (ref) => new PortalDavetRepository(ref.watch(urunDioProvider)),
)
