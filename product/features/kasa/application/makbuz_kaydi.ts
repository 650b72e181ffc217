import type { Hata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { tutarlarDegisti } from '#common/core/kayit/gorulen.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import type { IstekTanimi } from '#common/core/kayit/istek_tanimi.ts'
import { family, notifierProvider } from '#common/platform/durum/provider.ts'
import { acikMi } from '../model/acik_borc.ts'
import { istekToplami, type KayitSonucu, type MakbuzIstegi } from '../model/makbuz_istegi.ts'
import { kasaRepositoryProvider } from './kasa_provider.ts'

class MakbuzKayitNotifier extends IslemKayitNotifier<MakbuzIstegi, KayitSonucu> {
  protected override async gonder(istek: MakbuzIstegi, anahtar: string): Promise<Sonuc<KayitSonucu>> {
    const depo = this.ref.read(kasaRepositoryProvider)
    const ilk = this.state.acikKalanlar.size === 0
    const sonuc = await depo.kaydet(istek, anahtar)
    if (ilk || sonuc instanceof Basarisiz) return sonuc
    // What an earlier attempt has stored, a colleague may have cancelled since.
    const belge = await depo.belge(sonuc.deger.belgeId)
    return belge instanceof Basarisiz ? sonuc : new Basarili({ ...sonuc.deger, iptal: belge.deger.iptal })
  }

  /** A colleague may have settled a debt since it was shown. */
  protected override async engel(istek: MakbuzIstegi, tekrar: boolean): Promise<Hata | undefined> {
    const { tur, cariHesapId, kalemler } = istek
    if (tekrar) return undefined
    // A cash-out that is for no purchase settles none.
    if (tur === 'tediye' && kalemler.some(({ kaynakBelgeId }) => !kaynakBelgeId)) return undefined
    const depo = this.ref.read(kasaRepositoryProvider)
    const borclar = await (tur === 'tahsilat' ? depo.acikBorclar(cariHesapId) : depo.acikAlimlar(cariHesapId))
    if (borclar instanceof Basarisiz) return borclar.hata
    return acikMi(kalemler, borclar.deger) ? undefined : tutarlarDegisti
  }

  protected override istekTanimi(): IstekTanimi<KayitSonucu> {
    return { tur: 'yeni' }
  }

  /** The server answers a repeated key with what it stored under it before. */
  protected override tamamUyarisi(istek: MakbuzIstegi, { tutar, iptal }: KayitSonucu): string | undefined {
    if (iptal) return 'Bu makbuz kaydedildikten sonra iptal edilmiş.'
    return istekToplami(istek).esit(tutar)
      ? undefined
      : "Kayıtlı belgenin tutarı gönderilenden farklı. Aynı işlem daha önce kaydedilmiş olabilir; Günlük Defter'den kontrol edin."
  }
}

/** The save of the receipt form that a location opens. */
export const makbuzKayitProvider = family((_rota: string) =>
  notifierProvider(() => new MakbuzKayitNotifier(), { autoDispose: true }),
)
