/*
 * Supplies the sample companies and users that the central server starts with. Users point to
 * companies by id, and carry the switches that shape their sign-in: a missing renewal token, a
 * short token life, a password to be changed. Menu rights are kept as lists of what is withheld;
 * for users with few rights that list is worked out from the menus they may see. Both lists are
 * built anew on every call.
 */
import { MenuEnum } from '#product/api/model/ortak.ts'

/** Every sample user signs in with this password. */
export const ornekSifre = 'veyrano'

export interface Firma {
  /**
   * Must be written in lower case: the central server lowers the id in a request before it
   * compares the two.
   */
  id: string
  ad: string
  yil: string
  projeKodu: string
  /** The central server's code for a contract that nobody has approved yet. */
  sozlesmeKodu?: number
}

export interface Kullanici {
  /**
   * Goes into the tokens as `sub`, by which the central server finds the user again.
   */
  id: string
  kullaniciAdi: string
  adSoyad: string
  /** What the user is good for in tests and demonstrations. */
  aciklama: string
  /**
   * Ids of `Firma`. With exactly one entry, sign-in offers that company alone; with none or
   * several, it also offers a company of another product.
   */
  firmalar: string[]
  roller: string[]
  /** Menu items withheld from the user. */
  gizliMenuler?: MenuEnum[]
  /**
   * Only reported, at sign-in and at renewal; the central server itself still lets the user enter
   * a company.
   */
  sifreDegistirmeli?: boolean
  /**
   * Sign-in and entering a company then answer with null in place of a renewal token, so the
   * session ends with its product token.
   */
  yenilemesiz?: boolean
  /** Lifetime of the product token in seconds; a working day without it. */
  jetonSuresi?: number
}

/**
 * Companies and users both refer to these constants, so an id changed here stays the same on both
 * sides.
 */
const defne = '6f1d3c52-8a4e-4b1f-9d27-3e5c7a90b614'
const defneSahil = 'b83e0f7a-25d1-4c69-a7f4-91d06be2c35d'
const akasya = '2c9a64e1-f07b-4d38-8e15-c4b7d2f3a960'

/**
 * Each call makes new objects, so a change to one server's companies does not reach another's.
 */
export function ornekFirmalar(): Firma[] {
  return [
    { id: defne, ad: 'Defne Konukevi', yil: '2021', projeKodu: 'DEFNE' },
    { id: defneSahil, ad: 'Defne Konukevi Sahil', yil: '2024', projeKodu: 'DEFNE2' },
    { id: akasya, ad: 'Akasya Pansiyon', yil: '2026', projeKodu: 'AKASYA', sozlesmeKodu: 11001 },
  ]
}

/**
 * Names what is withheld, whereas the lists below name what is open. A menu added to `MenuEnum` is
 * thus visible to receptionists until it is listed here.
 */
const resepsiyonaKapali = [
  MenuEnum.Kullanicilar,
  MenuEnum.MenuYetkileri,
  MenuEnum.SistemTanimlari,
  MenuEnum.IslemGecmisi,
  MenuEnum.VeriAktarim,
]

/** A corridor attendant sees who stays where, and nothing of money. */
const koridoraAcik: MenuEnum[] = [
  MenuEnum.AktifKonaklamalar,
  MenuEnum.Doluluk,
  MenuEnum.Katlar,
  MenuEnum.Odalar,
  MenuEnum.Musteriler,
]

/** Money, but neither stays nor goods. */
const kasayaAcik: MenuEnum[] = [
  MenuEnum.GunlukDefter,
  MenuEnum.Tahsilat,
  MenuEnum.Tediye,
  MenuEnum.KasaHesaplari,
  MenuEnum.Musteriler,
  MenuEnum.BorcluListesi,
]

/** Goods and those who deliver them, but no money. */
const depoyaAcik: MenuEnum[] = [
  MenuEnum.Stoklar,
  MenuEnum.AlisBelgeleri,
  MenuEnum.Saticilar,
  MenuEnum.PrintAgent,
]

/**
 * Turns a list of open menus into the withheld ones: everything in `MenuEnum.kodlar` except
 * `acik`. A newly added menu is therefore hidden from these users until someone opens it.
 */
const yalniz = (acik: readonly MenuEnum[]) => MenuEnum.kodlar.filter((menu) => !acik.includes(menu))

export function ornekKullanicilar(): Kullanici[] {
  // Spread first into several users, so that their own fields win: `sozlesme` replaces `firmalar`
  // with `akasya`. The arrays are not copied, so receptionists that keep them share one `firmalar`
  // and one `gizliMenuler`, and changing it in place would change them all.
  const resepsiyonist = { roller: ['Resepsiyonist'], firmalar: [defne], gizliMenuler: resepsiyonaKapali }
  return [
    {
      ...resepsiyonist,
      id: '0b6f2d14-7c3a-4e58-9b01-5d8e6f7a1c20',
      kullaniciAdi: 'resepsiyon',
      adSoyad: 'Elif Karaca',
      aciklama: 'receptionist, one company',
    },
    {
      id: '1e7a3c95-4d20-4f6b-8a12-6c9f7e8b2d31',
      kullaniciAdi: 'mudur',
      adSoyad: 'Hakan Yıldırım',
      aciklama: 'manager, three companies (the third has an unapproved contract)',
      firmalar: [defne, defneSahil, akasya],
      roller: ['Mudur'],
    },
    {
      id: '2d8b4ea6-5c31-4a7c-9b23-7da08f9c3e42',
      kullaniciAdi: 'kisitli',
      adSoyad: 'Yusuf Tekin',
      aciklama: 'few rights',
      firmalar: [defne],
      roller: [],
      gizliMenuler: yalniz(koridoraAcik),
    },
    {
      id: '8af1a40c-b897-40d2-9b89-d3a6e4f294a8',
      kullaniciAdi: 'kasiyer',
      adSoyad: 'Derya Polat',
      aciklama: 'cash desk and customers only; may not cancel receipts',
      firmalar: [defne],
      roller: [],
      gizliMenuler: yalniz(kasayaAcik),
    },
    {
      id: '9b02b51d-c9a8-41e3-8c9a-e4b7f5a3a5b9',
      kullaniciAdi: 'depocu',
      adSoyad: 'Kemal Arslan',
      aciklama: 'stock and purchases only; may not pay',
      firmalar: [defne],
      roller: [],
      gizliMenuler: yalniz(depoyaAcik),
    },
    {
      id: '3c9c5fb7-6b42-4b8d-8c34-8eb19fad4f53',
      kullaniciAdi: 'firmasiz',
      adSoyad: 'Zeynep Aksoy',
      aciklama: 'no company of this product',
      firmalar: [],
      roller: [],
    },
    {
      ...resepsiyonist,
      id: '4bad60c8-7a53-4c9e-9d45-9fc2a0be5064',
      kullaniciAdi: 'sifre',
      adSoyad: 'Murat Şahin',
      aciklama: 'must change the password first',
      sifreDegistirmeli: true,
    },
    {
      ...resepsiyonist,
      id: '5abe71d9-8964-4daf-8e56-a0d3b1cf6175',
      kullaniciAdi: 'sozlesme',
      adSoyad: 'Gülşen Öztürk',
      aciklama: 'contract not approved',
      firmalar: [akasya],
    },
    {
      ...resepsiyonist,
      id: '69cf82ea-9875-4eb0-9f67-b1e4c2d07286',
      kullaniciAdi: 'yenilemesiz',
      adSoyad: 'Onur Çetin',
      aciklama: 'no renewal token, session of six minutes: the warning comes after one',
      yenilemesiz: true,
      jetonSuresi: 360,
    },
    {
      ...resepsiyonist,
      id: '78e093fb-a786-4fc1-8a78-c2f5d3e18397',
      kullaniciAdi: 'kisa',
      adSoyad: 'İbrahim Güneş',
      aciklama: 'product tokens of two minutes, renewable',
      jetonSuresi: 120,
    },
  ]
}
