/*
 * Describes the messages about users: their accounts, the roles and menu permissions that limit
 * them, and what they have arranged on their screens. Permissions are built from menus and
 * operations, and RolMenuIslemDTO, which pairs one menu with a list of operations, serves roles
 * and users alike. One form answer gathers the menus, roles, users and labels, while changes go
 * back for a single role or a single user. Screen settings have separate records for reading and
 * saving, with a damga in both where one is used. Nested records stand above those that use them,
 * because the constants are evaluated in order.
 */
import { type Kayit, kayit, sayfa, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, tamsayi, tarihSaat } from '../kit/tur.ts'
import { KolonSiralama, MenuEnum } from './ortak.ts'

/** Where a group of buttons stands on a screen. */
export const DugmeYeri = kodlar('DugmeYeri', { Cubuk: 1, Islemler: 2, Listeler: 3 })
export type DugmeYeri = Kod<typeof DugmeYeri>

/** Single operations, not bits to combine. */
export const RecordType = kodlar('RecordType', {
  Read: 1,
  Create: 2,
  Update: 3,
  Delete: 4,
  Cancel: 10,
  Reopen: 11,
  Export: 12,
  Import: 13,
  Approve: 14,
  Assign: 15,
  Manage: 16,
})
/**
 * A set of operations has to be a list: joining Read (1) and Create (2) with a bitwise or gives 3,
 * which is Update.
 */
export type RecordType = Kod<typeof RecordType>

export const DugmeGrupYeriDTO = kayit('DugmeGrupYeriDTO', { grupAnahtari: metin, yer: DugmeYeri })
export type DugmeGrupYeriDTO = Kayit<typeof DugmeGrupYeriDTO>

/**
 * Pairs an operation with its text. The form sends these pairs once, and the menus then list
 * operations by code only.
 */
export const IslemEtiketiDTO = kayit('IslemEtiketiDTO', { islem: RecordType, ad: metin })
export type IslemEtiketiDTO = Kayit<typeof IslemEtiketiDTO>

/**
 * Hiding is a flag of its own and not a width of zero, so a hidden column can keep its width for
 * when it is shown again.
 */
export const KolonAyariKolonDTO = kayit('KolonAyariKolonDTO', {
  id: metin,
  genislik: tamsayi,
  gizli: mantiksal,
})
export type KolonAyariKolonDTO = Kayit<typeof KolonAyariKolonDTO>

/**
 * Only this record and KullaniciSifreSifirlaDTO carry a password; the list and the update have no
 * field for one.
 */
export const KullaniciCreateDTO = kayit('KullaniciCreateDTO', {
  personelId: metin,
  adSoyad: metin,
  kullaniciAdi: metin,
  email: metin,
  sifre: metin,
  /** The name of the role. */
  rol: metin,
})
export type KullaniciCreateDTO = Kayit<typeof KullaniciCreateDTO>

/**
 * One record covers one screen, so a user's whole arrangement is a list of them.
 */
export const KullaniciDugmeYerlesimDTO = kayit('KullaniciDugmeYerlesimDTO', {
  ekranAnahtari: metin,
  gruplar: liste(DugmeGrupYeriDTO),
  damga: metin,
})
export type KullaniciDugmeYerlesimDTO = Kayit<typeof KullaniciDugmeYerlesimDTO>
export const KullaniciDugmeYerlesimDTOCustomResponse = zarf(KullaniciDugmeYerlesimDTO)
export const KullaniciDugmeYerlesimDTOListCustomResponse = zarf(liste(KullaniciDugmeYerlesimDTO))

/**
 * Has the same fields as the read form but is declared separately, so a new field has to be added
 * to both.
 */
export const KullaniciDugmeYerlesimKaydetDTO = kayit('KullaniciDugmeYerlesimKaydetDTO', {
  ekranAnahtari: metin,
  gruplar: liste(DugmeGrupYeriDTO),
  damga: metin,
})
export type KullaniciDugmeYerlesimKaydetDTO = Kayit<typeof KullaniciDugmeYerlesimKaydetDTO>

export const KullaniciKisayolDTO = kayit('KullaniciKisayolDTO', {
  komutAnahtari: metin,
  tusKombinasyonu: metin,
})
export type KullaniciKisayolDTO = Kayit<typeof KullaniciKisayolDTO>
export const KullaniciKisayolDTOListCustomResponse = zarf(liste(KullaniciKisayolDTO))

/**
 * Uses the same KullaniciKisayolDTO as the answer, so a field added there appears when reading and
 * when saving.
 */
export const KullaniciKisayolKaydetDTO = kayit('KullaniciKisayolKaydetDTO', {
  kisayollar: liste(KullaniciKisayolDTO),
})
export type KullaniciKisayolKaydetDTO = Kayit<typeof KullaniciKisayolKaydetDTO>

export const KullaniciKolonAyariDTO = kayit('KullaniciKolonAyariDTO', {
  tabloAnahtari: metin,
  kolonlar: liste(KolonAyariKolonDTO),
  sabitler: liste(metin),
  otoSigdir: mantiksal,
  damga: metin,
})
export type KullaniciKolonAyariDTO = Kayit<typeof KullaniciKolonAyariDTO>
export const KullaniciKolonAyariDTOCustomResponse = zarf(KullaniciKolonAyariDTO)
export const KullaniciKolonAyariDTOListCustomResponse = zarf(liste(KullaniciKolonAyariDTO))

/**
 * A separate copy of the fields of KullaniciKolonAyariDTO; a setting added to only one of the two
 * would be saved but not read back, or the other way round.
 */
export const KullaniciKolonAyariKaydetDTO = kayit('KullaniciKolonAyariKaydetDTO', {
  tabloAnahtari: metin,
  kolonlar: liste(KolonAyariKolonDTO),
  sabitler: liste(metin),
  otoSigdir: mantiksal,
  damga: metin,
})
export type KullaniciKolonAyariKaydetDTO = Kayit<typeof KullaniciKolonAyariKaydetDTO>

/**
 * The flag kendisiMi depends on who asks, so the same row can differ between two users and a
 * stored answer must not be shared between them.
 */
export const KullaniciListeDTO = kayit('KullaniciListeDTO', {
  personelId: metin,
  personelAd: metin,
  id: metin,
  adSoyad: metin,
  kullaniciAdi: metin,
  email: metin,
  rol: metin,
  aktif: mantiksal,
  olusturmaTarihi: tarihSaat,
  sonGirisTarihi: tarihSaat,
  /** The signed-in user. */
  kendisiMi: mantiksal,
})
export type KullaniciListeDTO = Kayit<typeof KullaniciListeDTO>
export const KullaniciListeDTOPageDTO = sayfa(KullaniciListeDTO)
export const KullaniciListeDTOPageDTOCustomResponse = zarf(KullaniciListeDTOPageDTO)

export const KullaniciListeFiltreDTO = kayit('KullaniciListeFiltreDTO', {
  aktif: mantiksal,
  roller: liste(metin),
  arama: metin,
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
})
export type KullaniciListeFiltreDTO = Kayit<typeof KullaniciListeFiltreDTO>

export const RolMenuIslemDTO = kayit('RolMenuIslemDTO', { menuId: MenuEnum, islemler: liste(RecordType) })
export type RolMenuIslemDTO = Kayit<typeof RolMenuIslemDTO>

/** What a user may do: the role's permissions, changed for this user. */
export const KullaniciMenuYetkiDTO = kayit('KullaniciMenuYetkiDTO', {
  id: metin,
  adSoyad: metin,
  kullaniciAdi: metin,
  rol: metin,
  duzenlenebilir: mantiksal,
  yasakMenuIds: liste(MenuEnum),
  /** Withheld in the end, from role and user together. */
  efektifYasakMenuIds: liste(MenuEnum),
  rolMenuIds: liste(MenuEnum),
  rolIslemler: liste(RolMenuIslemDTO),
  /** Given beyond the role. */
  ekMenuIds: liste(MenuEnum),
  /** Given beyond the role, by menu. */
  ekIslemler: liste(RolMenuIslemDTO),
})
/**
 * Only yasakMenuIds, ekMenuIds and ekIslemler can be sent back, in KullaniciMenuYetkiGuncelleDTO.
 * The effective list and the lists of the role are there to be shown beside them.
 */
export type KullaniciMenuYetkiDTO = Kayit<typeof KullaniciMenuYetkiDTO>

/**
 * The user is named by kullaniciId here, but by id in the record that was read.
 */
export const KullaniciMenuYetkiGuncelleDTO = kayit('KullaniciMenuYetkiGuncelleDTO', {
  kullaniciId: metin,
  yasakMenuIds: liste(MenuEnum),
  ekMenuIds: liste(MenuEnum),
  ekIslemler: liste(RolMenuIslemDTO),
})
export type KullaniciMenuYetkiGuncelleDTO = Kayit<typeof KullaniciMenuYetkiGuncelleDTO>

/**
 * A role has no id: ad is the name that other records use to refer to it, and etiket is the text
 * to show.
 */
export const KullaniciRolDTO = kayit('KullaniciRolDTO', { ad: metin, etiket: metin })
export type KullaniciRolDTO = Kayit<typeof KullaniciRolDTO>
export const KullaniciRolDTOListCustomResponse = zarf(liste(KullaniciRolDTO))

export const KullaniciSifreSifirlaDTO = kayit('KullaniciSifreSifirlaDTO', { id: metin, yeniSifre: metin })
export type KullaniciSifreSifirlaDTO = Kayit<typeof KullaniciSifreSifirlaDTO>

/**
 * Has neither kullaniciAdi nor a password, so neither can be changed through this record.
 */
export const KullaniciUpdateDTO = kayit('KullaniciUpdateDTO', {
  personelId: metin,
  id: metin,
  adSoyad: metin,
  email: metin,
  rol: metin,
  aktif: mantiksal,
})
export type KullaniciUpdateDTO = Kayit<typeof KullaniciUpdateDTO>

/**
 * Lists the operations that belong to this menu, as codes; their texts are in islemEtiketleri of
 * the form.
 */
export const MenuKalemiDTO = kayit('MenuKalemiDTO', {
  id: MenuEnum,
  ad: metin,
  grup: metin,
  islemler: liste(RecordType),
  rolIcinKilitli: mantiksal,
})
export type MenuKalemiDTO = Kayit<typeof MenuKalemiDTO>

export const RolMenuYetkiDTO = kayit('RolMenuYetkiDTO', {
  rol: metin,
  etiket: metin,
  duzenlenebilir: mantiksal,
  yasakMenuIds: liste(MenuEnum),
  islemler: liste(RolMenuIslemDTO),
  yerlesik: mantiksal,
  kullaniciSayisi: tamsayi,
})
export type RolMenuYetkiDTO = Kayit<typeof RolMenuYetkiDTO>

export const RolMenuYetkiFormDTO = kayit('RolMenuYetkiFormDTO', {
  menuler: liste(MenuKalemiDTO),
  roller: liste(RolMenuYetkiDTO),
  kullanicilar: liste(KullaniciMenuYetkiDTO),
  islemEtiketleri: liste(IslemEtiketiDTO),
})
export type RolMenuYetkiFormDTO = Kayit<typeof RolMenuYetkiFormDTO>
export const RolMenuYetkiFormDTOCustomResponse = zarf(RolMenuYetkiFormDTO)

/**
 * Returns the two lists of a role and leaves out its label, its user count and its flags, which
 * are only read.
 */
export const RolMenuYetkiGuncelleDTO = kayit('RolMenuYetkiGuncelleDTO', {
  rol: metin,
  yasakMenuIds: liste(MenuEnum),
  islemler: liste(RolMenuIslemDTO),
})
export type RolMenuYetkiGuncelleDTO = Kayit<typeof RolMenuYetkiGuncelleDTO>

/**
 * Both fields are role names: the new role and the one it is copied from.
 */
export const RolOlusturDTO = kayit('RolOlusturDTO', { ad: metin, kopyalanacakRol: metin })
export type RolOlusturDTO = Kayit<typeof RolOlusturDTO>

export const RolSilDTO = kayit('RolSilDTO', { ad: metin })
export type RolSilDTO = Kayit<typeof RolSilDTO>

/**
 * Needs the old and the new name, because the name is what identifies a role. A client that still
 * holds the old name in a rol field no longer matches the role after this.
 */
export const RolYenidenAdlandirDTO = kayit('RolYenidenAdlandirDTO', { ad: metin, yeniAd: metin })
export type RolYenidenAdlandirDTO = Kayit<typeof RolYenidenAdlandirDTO>

/**
 * Holds one menu and one operation, unlike RolMenuIslemDTO, which groups them: three forbidden
 * operations of one menu are three entries here and would be one there.
 */
export const YasakIslemDTO = kayit('YasakIslemDTO', { menu: MenuEnum, islem: RecordType })
export type YasakIslemDTO = Kayit<typeof YasakIslemDTO>
export const YasakIslemDTOListCustomResponse = zarf(liste(YasakIslemDTO))
