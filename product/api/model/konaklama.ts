import { type Kayit, kayit, sayfa, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import {
  BorcDurumu,
  CariHesapBilgiDTO,
  KolonFiltresi,
  KolonSiralama,
  OdemePeriyodu,
  SatisTahsilatDTO,
} from './ortak.ts'

export const KonaklamaDurumu = kodlar('KonaklamaDurumu', { Aktif: 1, Ayrildi: 2, BorcluAyrildi: 3 })
export type KonaklamaDurumu = Kod<typeof KonaklamaDurumu>

export const AktifKonaklamaFiltreDTO = kayit('AktifKonaklamaFiltreDTO', {
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
  kolonFiltreleri: liste(KolonFiltresi),
  arama: metin,
  periyot: OdemePeriyodu,
  sadeceGecikmeli: mantiksal,
  cariHesapId: metin,
  katId: metin,
  odaId: metin,
  yatakId: metin,
  /** Only stays in debt, or only those in credit. */
  borcDurumu: BorcDurumu,
  /** The first and the last day of each range. */
  girisTarihiBaslangic: tarihSaat,
  girisTarihiBitis: tarihSaat,
  odemeTarihiBaslangic: tarihSaat,
  odemeTarihiBitis: tarihSaat,
  sonTahsilatTarihiBaslangic: tarihSaat,
  sonTahsilatTarihiBitis: tarihSaat,
})
export type AktifKonaklamaFiltreDTO = Kayit<typeof AktifKonaklamaFiltreDTO>

/** One place of a stay, which can move between rooms and beds. */
export const KonaklamaYerlesimOzetDTO = kayit('KonaklamaYerlesimOzetDTO', {
  baslangicTarihi: tarihSaat,
  bitisTarihi: tarihSaat,
  katAdi: metin,
  odaNo: metin,
  yatakNo: metin,
  yer: metin,
  degisiklikNedeni: metin,
})
export type KonaklamaYerlesimOzetDTO = Kayit<typeof KonaklamaYerlesimOzetDTO>

export const AktifKonaklamaOzetDTO = kayit('AktifKonaklamaOzetDTO', {
  id: metin,
  girisTarihi: tarihSaat,
  odemePeriyodu: OdemePeriyodu,
  katAdi: metin,
  odaNo: metin,
  yatakNo: metin,
  yerlesimler: liste(KonaklamaYerlesimOzetDTO),
})
export type AktifKonaklamaOzetDTO = Kayit<typeof AktifKonaklamaOzetDTO>

const ozet = {
  konaklamaId: metin,
  cariHesapId: metin,
  musteriAdi: metin,
  /** Floor, room and bed in one text; the next three fields hold them one by one. */
  yer: metin,
  katAdi: metin,
  odaNo: metin,
  yatakNo: metin,
  girisTarihi: tarihSaat,
  sonrakiOdemeTarihi: tarihSaat,
  sonTahsilatTarihi: tarihSaat,
  sonTahsilatTutar: ondalik,
  odemePeriyodu: OdemePeriyodu,
  kalanBorc: ondalik,
  gecikmeVar: mantiksal,
}

export const AktifKonaklamaSatirDTO = kayit('AktifKonaklamaSatirDTO', {
  ...ozet,
  cariHesap: CariHesapBilgiDTO,
})
export type AktifKonaklamaSatirDTO = Kayit<typeof AktifKonaklamaSatirDTO>
export const AktifKonaklamaSatirDTOPageDTO = sayfa(AktifKonaklamaSatirDTO)
export const AktifKonaklamaSatirDTOPageDTOCustomResponse = zarf(AktifKonaklamaSatirDTOPageDTO)

export const GecmisKonaklamaDTO = kayit('GecmisKonaklamaDTO', {
  id: metin,
  girisTarihi: tarihSaat,
  gercekCikisTarihi: tarihSaat,
  durum: KonaklamaDurumu,
  odemePeriyodu: OdemePeriyodu,
  sonrakiOdemeTarihi: tarihSaat,
  iptalMi: mantiksal,
  iptalNedeni: metin,
  /** The places of the stay in their order; the last one is where it ended. */
  yerlesimler: liste(KonaklamaYerlesimOzetDTO),
})
export type GecmisKonaklamaDTO = Kayit<typeof GecmisKonaklamaDTO>
export const GecmisKonaklamaDTOPageDTO = sayfa(GecmisKonaklamaDTO)
export const GecmisKonaklamaDTOPageDTOCustomResponse = zarf(GecmisKonaklamaDTOPageDTO)

export const GecmisKonaklamaFiltreDTO = kayit('GecmisKonaklamaFiltreDTO', {
  cariHesapId: metin,
  arama: metin,
  /** With the stays that have not ended. */
  aktifDahil: mantiksal,
  durumlar: liste(KonaklamaDurumu),
  periyotlar: liste(OdemePeriyodu),
  iptalMi: mantiksal,
  girisBaslangic: tarihSaat,
  girisBitis: tarihSaat,
  cikisBaslangic: tarihSaat,
  cikisBitis: tarihSaat,
  siralama: liste(KolonSiralama),
  pageNumber: tamsayi,
  pageRows: tamsayi,
})
export type GecmisKonaklamaFiltreDTO = Kayit<typeof GecmisKonaklamaFiltreDTO>

export const KonaklamaDetayDTO = kayit('KonaklamaDetayDTO', {
  ...ozet,
  durum: KonaklamaDurumu,
})
export type KonaklamaDetayDTO = Kayit<typeof KonaklamaDetayDTO>
export const KonaklamaDetayDTOCustomResponse = zarf(KonaklamaDetayDTO)

export const KonaklamaIptalDTO = kayit('KonaklamaIptalDTO', {
  id: metin,
  /** At most 500 characters. */
  neden: metin,
  damga: metin,
  /** Cancels the collections of the stay as well. */
  tahsilatlariylaBirlikte: mantiksal,
})
export type KonaklamaIptalDTO = Kayit<typeof KonaklamaIptalDTO>

export const KonaklamaIptalOnizlemeDTO = kayit('KonaklamaIptalOnizlemeDTO', {
  konaklamaId: metin,
  damga: metin,
  musteriAdi: metin,
  /** One document for each rent period. */
  kiraBelgeSayisi: tamsayi,
  kiraToplam: ondalik,
  odenenToplam: ondalik,
  tahsilatlar: liste(SatisTahsilatDTO),
  iptalEdilebilirMi: mantiksal,
  /** Why the stay cannot be cancelled. */
  engelMesaji: metin,
})
export type KonaklamaIptalOnizlemeDTO = Kayit<typeof KonaklamaIptalOnizlemeDTO>
export const KonaklamaIptalOnizlemeDTOCustomResponse = zarf(KonaklamaIptalOnizlemeDTO)
