/*
 * Turns the API's account records into the models that cards and ledger rows are drawn from.
 * hesapKartiOku fetches the record and the balances, then has hesapOzeti merge the two into the
 * card's summary. hesapHareketi stands apart and translates a single ledger line.
 */
import { Para } from '#common/core/para/para.ts'
import { QrAdresi } from '#common/widgets/qr/qr_adresi.ts'
import type { CariHesapApi } from '#product/api/api/cari_hesap_api.ts'
import type {
  CariHesapDetayDTO,
  CariHesapHareketSatirDTO,
  CariHesapOzetDTO,
} from '#product/api/model/cari_hesap.ts'
import { CariBATip } from '#product/api/model/ortak.ts'
import { veri, veriVarsa } from '#product/api/veri.ts'
import { belgeTuruEtiketleri, islemTipEtiketleri } from '../cari/cari_etiketleri.ts'
import type { HesapHareketi, HesapKarti, HesapOzeti } from './hesap_modelleri.ts'

/**
 * Reads an account and its balances side by side: what every card has, and the record to take the rest from. Call
 * it inside `sonucAl`.
 */
export async function hesapKartiOku(
  api: CariHesapApi,
  id: string,
  yedek: string,
): Promise<[HesapKarti, CariHesapDetayDTO]> {
  // Neither request needs the other's answer, so they run together. If one rejects, the whole call
  // rejects and no half-filled card comes out.
  const [detayYaniti, ozetYaniti] = await Promise.all([
    api.apiCariHesapGetByIdGet({ id, sanalAlanlariHesapla: true }),
    api.apiCariHesapGetOzetGet({ id }),
  ])
  const detay = veri(detayYaniti, yedek)
  const kart = {
    id: detay.id ?? id,
    damga: detay.damga,
    qrAdresi: QrAdresi.dan(detay.qrAdresi),
    aktif: detay.aktif ?? true,
    // An account without movements may have no balances.
    ozet: hesapOzeti(veriVarsa(ozetYaniti, yedek) ?? {}, detay),
  }
  return [kart, detay]
}

/**
 * Each of the first three figures falls back to the record by itself, and only on null or
 * undefined, so a zero in ozet stands. With an empty ozet they all come from detay, and there is
 * no sonOdeme. The overdue and not yet due amounts have no such second source.
 */
function hesapOzeti(ozet: CariHesapOzetDTO, detay: CariHesapDetayDTO): HesapOzeti {
  return {
    borc: Para.dtodan(ozet.borc ?? detay.borc),
    alacak: Para.dtodan(ozet.alacak ?? detay.alacak),
    bakiye: Para.dtodan(ozet.bakiye ?? detay.bakiye),
    vadesiGecen: Para.dtodan(ozet.vadesiGecen),
    vadesiGelmemis: Para.dtodan(ozet.vadesiGelmemis),
    sonOdeme: ozet.sonTahsilatTarihi && {
      tarih: ozet.sonTahsilatTarihi,
      tutar: Para.dtodan(ozet.sonTahsilatTutari),
      tediyeMi: ozet.sonTahsilatTediyeMi ?? false,
    },
  }
}

/**
 * A missing id becomes '', so ids of movements cannot be relied on to be unique. Whatever is not
 * marked Alacak counts as a debit, also where ba is missing.
 */
export function hesapHareketi(dto: CariHesapHareketSatirDTO): HesapHareketi {
  return {
    id: dto.id ?? '',
    tarih: dto.tarih,
    belgeTuru: belgeTuruEtiketleri.oku(dto.belgeTuru),
    belgeNo: dto.belgeNo ?? dto.kaynakBelge?.belgeNo,
    borcMu: dto.ba !== CariBATip.Alacak,
    tutar: Para.dtodan(dto.tutar),
    odeme: islemTipEtiketleri.oku(dto.islemTip),
    karsiHesap: dto.karsiHesapAd,
    aciklama: dto.aciklama,
    iptal: dto.iptalMi ?? false,
  }
}
