import type { NotificationDTO } from '#product/api/model/bildirimler.ts'
import type { NoteDetailDTO } from '#product/api/model/hatirlaticilar.ts'
import { OkutmaBelgeTuru } from '#product/api/model/okutma.ts'
import { TicariIslemTip } from '#product/api/model/ortak.ts'
import type { Fark } from '../../farklar.ts'
import { Ret } from '../../http/yanit.ts'
import type { Rastgele } from '../uret/rastgele.ts'
import { Defter } from './defter.ts'
import type {
  An,
  Donem,
  Hatirlatici,
  Hesap,
  Kat,
  Konaklama,
  Makbuz,
  Oda,
  Stok,
  StokFisi,
  TicariBelge,
  Yatak,
  Yerlesim,
} from './kayitlar.ts'
import { bekleyenDonemler, donemFiyati, yerFiyati } from './kira.ts'
import { bugun, eskidenYeniye, gunBasi } from './zaman.ts'

export type Not = { -readonly [A in keyof NoteDetailDTO]: NoteDetailDTO[A] } & {
  id: string
  damga: string
  olusturmaTarihi: An
  sahip: string
}

export type Bildirim = { -readonly [A in keyof NotificationDTO]: NotificationDTO[A] } & {
  id: string
  sahip: string
}

/** The series of document numbers. */
export type Seri = 'KIR' | 'SAT' | 'ALM' | 'TAH' | 'TED' | 'GID' | 'DEV' | 'HAK' | 'VIR' | 'STF'

export interface OkutmaOturumu {
  belgeTuru: OkutmaBelgeTuru
  /** What phones have scanned into the session: quantities by record id. */
  okunan: Map<string, number>
}

const masaustuEkranlari = {
  'masaustu-tahsilat': OkutmaBelgeTuru.Tahsilat,
  'masaustu-yeni-giris': OkutmaBelgeTuru.YeniGiris,
  'masaustu-satis-belgesi': OkutmaBelgeTuru.Satis,
  'masaustu-musteri-karti': OkutmaBelgeTuru.MusteriKarti,
  'masaustu-alis-belgesi': OkutmaBelgeTuru.Alis,
}

/** The records of one company. Whoever changes one says so with `degisti`. */
export class Dunya {
  katlar: Kat[] = []
  hesaplar: Hesap[] = []
  konaklamalar: Konaklama[] = []
  belgeler: TicariBelge[] = []
  makbuzlar: Makbuz[] = []
  stoklar: Stok[] = []
  stokFisleri: StokFisi[] = []
  hatirlaticilar: Hatirlatici[] = []
  notlar: Not[] = []
  bildirimler: Bildirim[] = []
  /** The desktop screens that wait for a phone, by the code in their QR. */
  readonly okutmaOturumlari = new Map(
    Object.entries(masaustuEkranlari).map(([kod, belgeTuru]): [string, OkutmaOturumu] => [
      kod,
      { belgeTuru, okunan: new Map() },
    ]),
  )
  readonly bildirimIstemeyenler = new Set<string>()
  /** Older receipts are locked by the last cash closing. */
  sonKasaKapama: An = gunBasi(bugun())
  /** The first answers by operation key. */
  readonly yapilanlar = new Map<string, { metot: string; yanit: unknown }>()
  readonly #numaralar = new Map<Seri, number>()
  readonly rastgele: Rastgele
  /** How the server is to differ from what it does by itself. */
  farklar: ReadonlySet<Fark> = new Set()
  #damga = 0
  #defter?: Defter
  #doluluk?: Map<Yatak, Konaklama>
  #gecmisler?: Map<Hesap, Konaklama[]>
  #stokBelgeleri?: Map<Stok, TicariBelge[]>
  #islenenGun = bugun()

  constructor(rastgele: Rastgele) {
    this.rastgele = rastgele
  }

  get defter(): Defter {
    this.#defter ??= new Defter(this.belgeler, this.makbuzlar)
    return this.#defter
  }

  /** Which stay holds a bed; a whole-room stay holds all beds of its room. */
  get doluluk(): ReadonlyMap<Yatak, Konaklama> {
    this.#doluluk ??= new Map(
      this.aktifler().flatMap((konaklama) => {
        const { oda, yatak } = yeri(konaklama)
        return (yatak ? [yatak] : oda.yataklar).map((tutulan) => [tutulan, konaklama] as const)
      }),
    )
    return this.#doluluk
  }

  /** The stays of an account that were not cancelled, the latest first. */
  konaklamalari(hesap: Hesap): Konaklama[] {
    this.#gecmisler ??= Map.groupBy(
      this.konaklamalar
        .filter((konaklama) => !konaklama.iptal)
        .reverse()
        .sort((a, b) => Temporal.PlainDate.compare(b.giris, a.giris)),
      (konaklama) => konaklama.hesap,
    )
    return this.#gecmisler.get(hesap) ?? []
  }

  /** The sales and purchases in which a stock card stands. */
  stokBelgeleri(stok: Stok): readonly TicariBelge[] {
    if (!this.#stokBelgeleri) {
      this.#stokBelgeleri = new Map(this.stoklar.map((kart) => [kart, []]))
      for (const belge of this.belgeler)
        for (const kart of new Set(belge.satirlar.map((satir) => satir.stok)))
          if (kart) this.#stokBelgeleri.get(kart)?.push(belge)
    }
    return this.#stokBelgeleri.get(stok) ?? []
  }

  get odalar(): Oda[] {
    return this.katlar.flatMap((kat) => kat.odalar)
  }

  aktifler(): Konaklama[] {
    return this.konaklamalar.filter(aktifMi)
  }

  degisti(...kayitlar: { damga: string }[]): void {
    for (const kayit of kayitlar) kayit.damga = this.yeniDamga()
    this.#defter = undefined
    this.#doluluk = undefined
    this.#gecmisler = undefined
    this.#stokBelgeleri = undefined
  }

  yeniId(): string {
    return this.rastgele.uuid()
  }

  yeniDamga(): string {
    this.#damga += 1
    return this.#damga.toString(16).toUpperCase().padStart(16, '0')
  }

  yeniNo(seri: Seri): string {
    const no = this.sonrakiNo(seri)
    this.#numaralar.set(seri, (this.#numaralar.get(seri) ?? 0) + 1)
    return no
  }

  sonrakiNo(seri: Seri): string {
    return `${seri}-${String((this.#numaralar.get(seri) ?? 0) + 1).padStart(6, '0')}`
  }

  /** Puts all documents in the order of their dates and numbers them anew. */
  numaralandir(): void {
    this.#numaralar.clear()
    this.belgeler = eskidenYeniye(this.belgeler)
    this.makbuzlar = eskidenYeniye(this.makbuzlar)
    this.stokFisleri = eskidenYeniye(this.stokFisleri)
    for (const belge of [...this.belgeler, ...this.makbuzlar, ...this.stokFisleri])
      belge.belgeNo = this.yeniNo(belge.belgeNo.slice(0, 3) as Seri)
  }

  /** Writes the rents that have fallen due since it was last asked, as the real server does every night. */
  gunuYakala(): void {
    const gun = bugun()
    if (gun.equals(this.#islenenGun)) return
    this.#islenenGun = gun
    for (const konaklama of this.aktifler())
      for (const donem of bekleyenDonemler(konaklama, gun)) this.kiraYaz(konaklama, donem)
    this.degisti()
  }

  /** Writes one rent period; a free place owes nothing and gets no document. */
  kiraYaz(konaklama: Konaklama, donem: Donem): TicariBelge | undefined {
    const yer = yeri(konaklama)
    const tutar = donemFiyati(yerFiyati(yer), donem.periyot) ?? 0
    konaklama.sonrakiOdeme = donem.bitis
    if (tutar === 0) return undefined
    const belge: TicariBelge = {
      id: this.yeniId(),
      damga: this.yeniDamga(),
      islem: TicariIslemTip.Kira,
      belgeNo: this.yeniNo('KIR'),
      hesap: konaklama.hesap,
      tarih: gunBasi(donem.baslangic),
      vade: donem.baslangic,
      tutar,
      konaklama,
      donem,
      yer,
      satirlar: [],
      maliKalemler: [],
    }
    this.belgeler.push(belge)
    return belge
  }
}

export const aktifMi = (konaklama: Konaklama): boolean => !konaklama.cikis && !konaklama.iptal

/** Where the guest stays, or stayed last. */
export const yeri = (konaklama: Konaklama): Yerlesim => konaklama.yerlesimler.at(-1) as Yerlesim

export function yerMetni({ oda, yatak }: Pick<Yerlesim, 'oda' | 'yatak'>): string {
  const yatakMetni = yatak ? yatak.no && `Yatak ${yatak.no}` : 'Tüm Oda'
  return [oda.kat.ad, `Oda ${oda.no}`, yatakMetni].filter(Boolean).join(' / ')
}

/** The record with the id, or a refusal that names what is missing. */
export function bul<T extends { id: string }>(kayitlar: readonly T[], id: string | undefined, ad: string): T {
  const kayit = kayitlar.find((aday) => aday.id === id)
  if (!kayit) throw new Ret(404, `${ad} bulunamadı.`)
  return kayit
}

/** Refuses a change of a record that somebody else has changed meanwhile, and one that does not say what it knew. */
export function damgaDenetle(kayit: { damga: string }, damga: string | undefined): void {
  if (!damga) throw new Ret(400, 'Kaydın damgası eksik.')
  if (damga !== kayit.damga) throw new Ret(409)
}
