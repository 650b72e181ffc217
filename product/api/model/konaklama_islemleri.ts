import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import { CariIslemTip, KiralamaTipi, OdemePeriyodu, SecenekDTO } from './ortak.ts'

export const YatakMusaitlikDTO = kayit('YatakMusaitlikDTO', {
  id: metin,
  no: metin,
  dolu: mantiksal,
  aylik: ondalik,
  haftalik: ondalik,
  gunluk: ondalik,
})
export type YatakMusaitlikDTO = Kayit<typeof YatakMusaitlikDTO>

export const BosYataklarDTO = kayit('BosYataklarDTO', {
  odaTamDolu: mantiksal,
  yatakSayisi: tamsayi,
  tumOdaSecilebilir: mantiksal,
  odaAylik: ondalik,
  odaHaftalik: ondalik,
  odaGunluk: ondalik,
  yataklar: liste(YatakMusaitlikDTO),
})
export type BosYataklarDTO = Kayit<typeof BosYataklarDTO>
export const BosYataklarDTOCustomResponse = zarf(BosYataklarDTO)

export const CikisErkenCikisDTO = kayit('CikisErkenCikisDTO', {
  donemBaslangic: tarihSaat,
  donemBitis: tarihSaat,
  periyot: OdemePeriyodu,
  donemTutari: ondalik,
  kalinanGun: tamsayi,
  ucretHafta: tamsayi,
  ucretGun: tamsayi,
  haftalikFiyat: ondalik,
  gunlukFiyat: ondalik,
  kalinanUcret: ondalik,
  odenen: ondalik,
  iskonto: ondalik,
})
export type CikisErkenCikisDTO = Kayit<typeof CikisErkenCikisDTO>

export const CikisFormDTO = kayit('CikisFormDTO', {
  konaklamaId: metin,
  cariHesapId: metin,
  musteriAdi: metin,
  hesapKodu: metin,
  telefon1: metin,
  telefon2: metin,
  eposta: metin,
  tcKimlikNo: metin,
  pasaportNo: metin,
  odemePeriyodu: OdemePeriyodu,
  girisTarihi: tarihSaat,
  kaldigiYer: metin,
  kalanBorc: ondalik,
  iadeTutari: ondalik,
  borcluAyrilacak: mantiksal,
})
export type CikisFormDTO = Kayit<typeof CikisFormDTO>
export const CikisFormDTOCustomResponse = zarf(CikisFormDTO)

export const CikisOnizleRequestDTO = kayit('CikisOnizleRequestDTO', {
  konaklamaId: metin,
  cikisTarihi: tarihSaat,
  odemeIadesi: ondalik,
  iskonto: ondalik,
})
export type CikisOnizleRequestDTO = Kayit<typeof CikisOnizleRequestDTO>

export const CikisOnizlemeDTO = kayit('CikisOnizlemeDTO', {
  kalanBorc: ondalik,
  iadeTutari: ondalik,
  hesaplananIade: ondalik,
  borcluAyrilacak: mantiksal,
  odemeIadesi: ondalik,
  odemeIadesiEnAz: ondalik,
  odemeIadesiEnFazla: ondalik,
  iskonto: ondalik,
  iskontoTavani: ondalik,
  cikisSonrasiBakiye: ondalik,
  erkenCikis: CikisErkenCikisDTO,
})
export type CikisOnizlemeDTO = Kayit<typeof CikisOnizlemeDTO>
export const CikisOnizlemeDTOCustomResponse = zarf(CikisOnizlemeDTO)

export const CikisRequestDTO = kayit('CikisRequestDTO', {
  konaklamaId: metin,
  cikisTarihi: tarihSaat,
  iadeyiOnayla: mantiksal,
  odemeIadesi: ondalik,
  notlar: metin,
  iskonto: ondalik,
  iadeHesapId: metin,
  iadeIslemAnahtari: metin,
  iadeIslemTip: CariIslemTip,
})
export type CikisRequestDTO = Kayit<typeof CikisRequestDTO>

export const GirisKatSecenekDTO = kayit('GirisKatSecenekDTO', { id: metin, metin, dolu: mantiksal })
export type GirisKatSecenekDTO = Kayit<typeof GirisKatSecenekDTO>

export const OdaSecenekDTO = kayit('OdaSecenekDTO', {
  id: metin,
  metin,
  odaMetni: metin,
  katId: metin,
  dolu: mantiksal,
})
export type OdaSecenekDTO = Kayit<typeof OdaSecenekDTO>

export const GirisFormSecenekleriDTO = kayit('GirisFormSecenekleriDTO', {
  musteriler: liste(SecenekDTO),
  katlar: liste(GirisKatSecenekDTO),
  odalar: liste(OdaSecenekDTO),
  sonrakiBelgeNo: metin,
})
export type GirisFormSecenekleriDTO = Kayit<typeof GirisFormSecenekleriDTO>
export const GirisFormSecenekleriDTOCustomResponse = zarf(GirisFormSecenekleriDTO)

export const GirisRequestDTO = kayit('GirisRequestDTO', {
  cariHesapId: metin,
  odaId: metin,
  yatakId: metin,
  kiralamaTipi: KiralamaTipi,
  girisTarihi: tarihSaat,
  odemePeriyodu: OdemePeriyodu,
  notlar: metin,
  sonrakiOdemeTarihi: tarihSaat,
  islemAnahtari: metin,
})
export type GirisRequestDTO = Kayit<typeof GirisRequestDTO>

export const GirisKaydetVeOdemeAlDTO = kayit('GirisKaydetVeOdemeAlDTO', {
  giris: GirisRequestDTO,
  tahsilatIslemAnahtari: metin,
  karsiHesapId: metin,
  islemTip: CariIslemTip,
  hedefKiraBelgeId: metin,
  tutar: ondalik,
  aciklama: metin,
})
export type GirisKaydetVeOdemeAlDTO = Kayit<typeof GirisKaydetVeOdemeAlDTO>

export const KiraDonemDTO = kayit('KiraDonemDTO', {
  donemBaslangic: tarihSaat,
  donemBitis: tarihSaat,
  periyot: OdemePeriyodu,
  vadeTarihi: tarihSaat,
  tutar: ondalik,
})
export type KiraDonemDTO = Kayit<typeof KiraDonemDTO>
export const KiraDonemDTOListCustomResponse = zarf(liste(KiraDonemDTO))

export const KiraDonemIsleSonucDTO = kayit('KiraDonemIsleSonucDTO', {
  konaklamaSayisi: tamsayi,
  yazilanBelgeSayisi: tamsayi,
  atlananKonaklamaSayisi: tamsayi,
  atlandi: mantiksal,
})
export type KiraDonemIsleSonucDTO = Kayit<typeof KiraDonemIsleSonucDTO>
export const KiraDonemIsleSonucDTOCustomResponse = zarf(KiraDonemIsleSonucDTO)

export const KiraDonemleriniIsleDTO = kayit('KiraDonemleriniIsleDTO', {
  konaklamaId: metin,
  manuel: mantiksal,
})
export type KiraDonemleriniIsleDTO = Kayit<typeof KiraDonemleriniIsleDTO>

export const KonaklamaHesapSonucDTO = kayit('KonaklamaHesapSonucDTO', {
  ilkBelgeNo: metin,
  donemler: liste(KiraDonemDTO),
  toplam: ondalik,
  ucretsizMi: mantiksal,
  sonrakiOdemeTarihi: tarihSaat,
})
export type KonaklamaHesapSonucDTO = Kayit<typeof KonaklamaHesapSonucDTO>
export const KonaklamaHesapSonucDTOCustomResponse = zarf(KonaklamaHesapSonucDTO)

export const OdaDegistirFormDTO = kayit('OdaDegistirFormDTO', {
  konaklamaId: metin,
  cariHesapId: metin,
  musteriAdi: metin,
  mevcutYer: metin,
  odalar: liste(OdaSecenekDTO),
  damga: metin,
})
export type OdaDegistirFormDTO = Kayit<typeof OdaDegistirFormDTO>
export const OdaDegistirFormDTOCustomResponse = zarf(OdaDegistirFormDTO)

export const OdaDegistirRequestDTO = kayit('OdaDegistirRequestDTO', {
  konaklamaId: metin,
  yeniOdaId: metin,
  yeniYatakId: metin,
  degisimTarihi: tarihSaat,
  neden: metin,
  islemAnahtari: metin,
  damga: metin,
})
export type OdaDegistirRequestDTO = Kayit<typeof OdaDegistirRequestDTO>

export const OdemePeriyoduDegistirRequestDTO = kayit('OdemePeriyoduDegistirRequestDTO', {
  konaklamaId: metin,
  yeniPeriyot: OdemePeriyodu,
})
export type OdemePeriyoduDegistirRequestDTO = Kayit<typeof OdemePeriyoduDegistirRequestDTO>

export const SonrakiOdemeOnerisiDTO = kayit('SonrakiOdemeOnerisiDTO', {
  oneri: tarihSaat,
  mevcutTarih: tarihSaat,
  aciklama: metin,
  damga: metin,
})
export type SonrakiOdemeOnerisiDTO = Kayit<typeof SonrakiOdemeOnerisiDTO>
export const SonrakiOdemeOnerisiDTOCustomResponse = zarf(SonrakiOdemeOnerisiDTO)

export const SonrakiOdemeTarihiDegistirRequestDTO = kayit('SonrakiOdemeTarihiDegistirRequestDTO', {
  id: metin,
  tarih: tarihSaat,
  damga: metin,
})
export type SonrakiOdemeTarihiDegistirRequestDTO = Kayit<typeof SonrakiOdemeTarihiDegistirRequestDTO>

export const YerlesimSecimFiltreDTO = kayit('YerlesimSecimFiltreDTO', {
  arama: metin,
  katId: metin,
  odaId: metin,
  pageNumber: tamsayi,
  pageRows: tamsayi,
})
export type YerlesimSecimFiltreDTO = Kayit<typeof YerlesimSecimFiltreDTO>
