/*
 * Answers the list of printers and the order to print a label or a receipt, with no printing
 * behind it: the printer that is picked settles how the job ends. An order is checked step by
 * step, first its kind, then the caller's menu right, the printer, whether that printer suits the
 * job, and the record to print. Only an order that passes them all reaches the outcome stored with
 * the printer, which is either a status to return or a refusal to throw.
 */
import type { PrintAgentApi } from '#product/api/api/print_agent_api.ts'
import type { UzaktanEtiketApi } from '#product/api/api/uzaktan_etiket_api.ts'
import { kodTablosu } from '#product/api/kit/kodlar.ts'
import { CariBelgeTip, MenuEnum, TicariIslemTip, YaziciKomutDili } from '#product/api/model/ortak.ts'
import { UzaktanEtiketDurum, UzaktanEtiketTuru, YaziciTuru } from '#product/api/model/yazdirma.ts'
import { Ret } from '../../http/yanit.ts'
import { bul, type Dunya } from '../dunya/dunya.ts'
import { menuIste } from '../yetkiler.ts'
import { gerekli } from './ortak.ts'
import type { Sunan } from './sunan.ts'

const { Etiket, Fis } = YaziciTuru
const { Zpl, Tspl, EscPos } = YaziciKomutDili
const { Basildi, Gonderildi } = UzaktanEtiketDurum

const bilgisayarYok = new Ret(409, 'Yazıcının bağlı olduğu bilgisayar kapalı.', { kod: 12053 })
const basilamadi = new Ret(409, 'Yazıcıda kâğıt bitmiş.', { kod: 12055 })

/** Each printer stands for one way in which a job can end. */
const yazicilar = [
  { id: 'etiket-1', ad: 'Depo Etiket', tur: Etiket, yaziciAdi: 'ZD220', dil: Zpl, sonuc: Basildi },
  { id: 'etiket-2', ad: 'Resepsiyon Etiket', tur: Etiket, yaziciAdi: 'TE200', dil: Tspl, sonuc: Gonderildi },
  {
    id: 'etiket-3',
    ad: 'Çamaşırhane Etiket',
    tur: Etiket,
    yaziciAdi: 'ZD421',
    dil: Zpl,
    sonuc: bilgisayarYok,
  },
  { id: 'fis-1', ad: 'Resepsiyon Fiş', tur: Fis, yaziciAdi: 'TM-T20', dil: EscPos, sonuc: Basildi },
  { id: 'fis-2', ad: 'Ofis Fiş', tur: Fis, yaziciAdi: 'TM-m30', dil: EscPos, sonuc: Gonderildi },
  { id: 'fis-3', ad: 'Mutfak Fiş', tur: Fis, yaziciAdi: 'TM-T88', dil: EscPos, sonuc: basilamadi },
]

const belgeler = (menu: MenuEnum, islem: TicariIslemTip) => ({
  menu,
  // The filter runs on each order, over the world as it is then. The id is looked up among
  // documents of this one kind, so the id of a purchase does not pass for a sales receipt.
  bul: (dunya: Dunya): { id: string }[] => dunya.belgeler.filter((belge) => belge.islem === islem),
})
const makbuzlar = (menu: MenuEnum, tur: CariBelgeTip) => ({
  menu,
  bul: (dunya: Dunya): { id: string }[] => dunya.makbuzlar.filter((makbuz) => makbuz.tur === tur),
})

/** What each kind of receipt is printed of, and who may; a stock label is none. */
const fisler = kodTablosu(UzaktanEtiketTuru, {
  Stok: undefined,
  SatisFisi: belgeler(MenuEnum.Satislar, TicariIslemTip.Satis),
  AlimFisi: belgeler(MenuEnum.AlisBelgeleri, TicariIslemTip.Alis),
  TahsilatFisi: makbuzlar(MenuEnum.Tahsilat, CariBelgeTip.TahsilatMakbuzu),
  TediyeFisi: makbuzlar(MenuEnum.Tediye, CariBelgeTip.TediyeMakbuzu),
  GiderOdemeFisi: makbuzlar(MenuEnum.GiderOdemeFisleri, CariBelgeTip.GiderOdemeFisi),
  KiraFisi: belgeler(MenuEnum.AktifKonaklamalar, TicariIslemTip.Kira),
})

export const yazdirma: Sunan<PrintAgentApi & UzaktanEtiketApi> = {
  apiPrintAgentYazicilarGet: () => yazicilar,

  apiUzaktanEtiketGonderPost(istek, { dunya, kullanici }) {
    const fis = fisler.oku(gerekli(istek.tur, 'Tür'))
    // The right is asked for before printer and record are looked up. A stock label has no entry
    // in the table and falls back to the stock menu.
    menuIste(kullanici, fis?.menu ?? MenuEnum.Stoklar)
    const yazici = bul(yazicilar, istek.yaziciId, 'Yazıcı')
    // KiraFisi sent to etiket-1 ends here with 400, and so does a stock label sent to fis-1.
    if (yazici.tur !== (fis ? Fis : Etiket)) throw new Ret(400, `${yazici.ad} bu işi basamaz.`)
    if (fis) bul(fis.bul(dunya), istek.belgeId, 'Belge')
    else {
      bul(dunya.stoklar, istek.stokId, 'Stok kartı')
      gerekli(istek.etiketTip, 'Etiket türü')
    }
    // The type of the outcome tells the two cases apart: fis-3 holds a Ret and throws its 409,
    // fis-2 returns Gonderildi.
    if (yazici.sonuc instanceof Ret) throw yazici.sonuc
    return { durum: yazici.sonuc }
  },
}
