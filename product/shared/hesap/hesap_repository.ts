import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, provider } from '#common/platform/durum/provider.ts'
import { QrAdresi } from '#common/widgets/qr/qr_adresi.ts'
import { CariHesapApi } from '#product/api/api/cari_hesap_api.ts'
import { Depo, oku, okuVarsa, yaz } from '#product/api/veri.ts'
import type { HesapHareketi, HesapKarti } from './hesap_modelleri.ts'
import { hesapHareketi } from './hesap_okuma.ts'

/** An account's QR code, with the version of the card that it came with. */
export type HesapQr = Pick<HesapKarti, 'damga' | 'qrAdresi'>

/** What can be done with every account, whoever it belongs to. Never throws. */
class HesapRepository extends Depo {
  readonly #api = new CariHesapApi(this.http)

  /** The latest ten. */
  sonHareketler(hesapId: string): Promise<Sonuc<HesapHareketi[]>> {
    return okuVarsa(
      () => this.#api.apiCariHesapGetHareketlerPost({ hesapId, pageNumber: 1, pageRows: 10 }),
      (sayfa) => (sayfa?.satirlar ?? []).map(hesapHareketi),
      'Hareketler alınamadı.',
    )
  }

  qr(id: string): Promise<Sonuc<HesapQr>> {
    return oku(
      () => this.#api.apiCariHesapGetByIdGet({ id, sanalAlanlariHesapla: true }),
      ({ damga, qrAdresi }) => ({ damga, qrAdresi: QrAdresi.dan(qrAdresi) }),
      'QR kodu alınamadı.',
    )
  }

  /** The old code is dead from then on. */
  qrKoduYenile(id: string, damga: string): Promise<Sonuc<void>> {
    return yaz(() => this.#api.apiCariHesapQrKoduYenilePost({ id, damga }), 'QR kodu yenilenemedi.')
  }
}

export const hesapRepositoryProvider = provider((ref) => new HesapRepository(ref.watch(urunDioProvider)))

export const sonHareketlerProvider = family((hesapId: string) =>
  sunucuVerisi((ref) => ref.watch(hesapRepositoryProvider).sonHareketler(hesapId)),
)

/** Read anew by whoever shows it: a code that has been replaced must not be held up to anybody. */
export const hesapQrProvider = family((id: string) =>
  sunucuVerisi((ref) => ref.watch(hesapRepositoryProvider).qr(id)),
)
