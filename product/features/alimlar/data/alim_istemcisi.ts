/*
 * Maps the operations the shared trade feature asks for onto the purchase endpoints. Most calls
 * pass their request straight through; the two that create a purchase also put the operation key
 * into the body.
 */
import type { AxiosInstance } from 'axios'
import { esAnahtar } from '#common/core/kimlik/uuid_v4.ts'
import { AlisBelgeApi } from '#product/api/api/alis_belge_api.ts'
import type {
  AlisBelgeCreateDTO,
  AlisBelgeGetAllByFilterDTO,
  AlisBelgeIptalDTO,
  AlisBelgeKaydetVeTediyeYapDTO,
  AlisBelgeOzetFiltreDTO,
  AlisBelgeUpdateDTO,
  AlisHesaplaDTO,
} from '#product/api/model/ticari_belge.ts'

/** Every new purchase carries an operation key, and its payment another one. */
export function alimIstemcisi(http: AxiosInstance) {
  const api = new AlisBelgeApi(http)
  return {
    pdf: { yol: '/api/AlisBelge/Pdf', dosyaOnEki: 'Alim' },
    liste: (istek: AlisBelgeGetAllByFilterDTO) => api.apiAlisBelgeGetAllPost(istek),
    ozet: (istek: AlisBelgeOzetFiltreDTO) => api.apiAlisBelgeGetOzetPost(istek),
    detay: (id: string) => api.apiAlisBelgeGetByIdGet({ id }),
    sonrakiNo: () => api.apiAlisBelgeSonrakiAlisNoGet(),
    hesapla: (istek: AlisHesaplaDTO) => api.apiAlisBelgeHesaplaPost(istek),
    // The key is spread in last, so it wins over one the document may already carry.
    olustur: (belge: AlisBelgeCreateDTO, islemAnahtari: string) =>
      api.apiAlisBelgeCreatePost({ ...belge, islemAnahtari }),
    // The caller hands over a single key: the purchase takes it as it is, and the payment gets the
    // one derived from it. The document is set after the payment fields, so it replaces any they
    // bring along.
    olusturVeOde: (belge: AlisBelgeCreateDTO, odeme: AlisBelgeKaydetVeTediyeYapDTO, islemAnahtari: string) =>
      api.apiAlisBelgeCreateWithPaymentPost({
        ...odeme,
        belge: { ...belge, islemAnahtari },
        tediyeIslemAnahtari: esAnahtar(islemAnahtari),
      }),
    guncelle: (belge: AlisBelgeUpdateDTO) => api.apiAlisBelgeUpdatePut(belge),
    iptal: (istek: AlisBelgeIptalDTO) => api.apiAlisBelgeCancelPost(istek),
  }
}
