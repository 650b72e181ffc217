/*
 * Maps the steps of a sale, from listing and pricing to saving and cancelling, onto the server's
 * calls. The object it returns is handed to ticaretTuru, so its member names are a contract with
 * that code.
 */
import type { AxiosInstance } from 'axios'
import { SatisBelgeApi } from '#product/api/api/satis_belge_api.ts'
import type {
  SatisBelgeCreateDTO,
  SatisBelgeGetAllByFilterDTO,
  SatisBelgeKaydetVeOdemeAlDTO,
  SatisBelgeOzetFiltreDTO,
  SatisBelgeTahsilatlariylaIptalDTO,
  SatisBelgeUpdateDTO,
  SatisHesaplaDTO,
} from '#product/api/model/ticari_belge.ts'

/** Every new sale carries one operation key: its own, or that of the collection in the same save. */
export function satisIstemcisi(http: AxiosInstance) {
  const api = new SatisBelgeApi(http)
  return {
    pdf: { yol: '/api/SatisBelge/Pdf', dosyaOnEki: 'Satis' },
    liste: (istek: SatisBelgeGetAllByFilterDTO) => api.apiSatisBelgeGetAllPost(istek),
    ozet: (istek: SatisBelgeOzetFiltreDTO) => api.apiSatisBelgeGetOzetPost(istek),
    detay: (id: string) => api.apiSatisBelgeGetByIdGet({ id }),
    sonrakiNo: () => api.apiSatisBelgeSonrakiSatisNoGet(),
    hesapla: (istek: SatisHesaplaDTO) => api.apiSatisBelgeHesaplaPost(istek),
    // The key is spread in last, so it wins over one that the document might already carry.
    olustur: (belge: SatisBelgeCreateDTO, islemAnahtari: string) =>
      api.apiSatisBelgeCreatePost({ ...belge, islemAnahtari }),
    // Here the document goes in nested under the payment, and the key belongs to the outer
    // request.
    olusturVeOde: (
      belge: SatisBelgeCreateDTO,
      odeme: SatisBelgeKaydetVeOdemeAlDTO,
      tahsilatIslemAnahtari: string,
    ) => api.apiSatisBelgeCreateWithPaymentPost({ ...odeme, belge, tahsilatIslemAnahtari }),
    guncelle: (belge: SatisBelgeUpdateDTO) => api.apiSatisBelgeUpdatePut(belge),
    // Receipts are split off first: with two of them the call that also cancels payments is used,
    // while an empty or absent list takes the plain one, without the field.
    iptal: ({ makbuzlar, ...belge }: SatisBelgeTahsilatlariylaIptalDTO) =>
      makbuzlar?.length
        ? api.apiSatisBelgeCancelWithPaymentsPost({ ...belge, makbuzlar })
        : api.apiSatisBelgeCancelPost(belge),
  }
}
