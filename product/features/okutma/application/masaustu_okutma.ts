import { type Hata, TeknikHata } from '#common/core/errors/hata.ts'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { Basarili, Basarisiz, deger as basarisi } from '#common/core/errors/sonuc.ts'
import { belirsizlik } from '#common/core/kayit/eylem_hatasi.ts'
import { sonucuBelirsizMi } from '#common/core/kayit/sonucu_belirsiz.ts'
import { AsyncValue } from '#common/platform/durum/async_value.ts'
import { AsyncNotifier } from '#common/platform/durum/notifier.ts'
import { asyncNotifierProvider, family } from '#common/platform/durum/provider.ts'
import { type AlinmayanKod, alindi, alinmadi, kodAdi } from '#product/shared/okutma/alinmayan_kod.ts'
import {
  type MasaustuOkutmaDurumu,
  type OkutmaSatiri,
  okutmaylaDurum,
  stokAlirMi,
} from '../model/masaustu_oturumu.ts'
import { AyniStok } from './ayni_stok.ts'
import { okutmaRepositoryProvider, okutulanDeger } from './okutma_provider.ts'

/** The server's own codes. */
const oturumYokKodu = 12051
const taninmadiKodu = 12052

const enUzunDeger = 512
const enCokAdet = 9999

const oturumYok = new TeknikHata(
  'Oturum bulunamadı ya da süresi doldu. Bilgisayardaki ekrandan yeni QR açın.',
  404,
  oturumYokKodu,
)

function okunur(hata: Hata): Hata {
  return hata.statusCode === 429
    ? new TeknikHata('Çok hızlı okutuyorsunuz. Birkaç saniye bekleyip tekrar okutun.', 429)
    : hata
}

const fazlaArtti =
  'Toplam, okutulandan fazla arttı: iki kez eklenmiş olabilir. Bilgisayardaki adedi kontrol edin.'

/** Whether to join the session once more makes sense. */
export function yenidenKatilinir(hata: unknown): boolean {
  const { statusCode = 500 } = hata as Hata
  return statusCode === 429 || statusCode >= 500
}

/** Joins the session of a desktop screen and scans for it. */
export class MasaustuOkutmaNotifier extends AsyncNotifier<MasaustuOkutmaDurumu> {
  readonly #kod: string | undefined
  #ayniStok!: AyniStok
  /** How many pieces the session had before this phone. */
  #ilkToplam = 0
  /** How many pieces are on their way to it. */
  #yolda = 0

  constructor(kod: string | undefined) {
    super()
    this.#kod = kod
  }

  override async build(): Promise<MasaustuOkutmaDurumu> {
    if (!this.#kod) throw oturumYok
    this.#ayniStok = new AyniStok(this.ref)
    const sonuc = await this.ref.read(okutmaRepositoryProvider).katil(this.#kod)
    if (sonuc instanceof Basarisiz) {
      const { hata } = sonuc
      throw hata.kod === oturumYokKodu || hata.statusCode === 404 ? oturumYok : okunur(hata)
    }
    if (!sonuc.deger) throw oturumYok
    this.#ilkToplam = sonuc.deger.toplamAdet
    return { ...sonuc.deger, musteriler: [], stoklar: [], alinmayanlar: [], bekleyen: 0 }
  }

  /**
   * Whether the session has taken what was scanned, and once. Several scans may be on their way at once. One that was
   * refused keeps its quantity for the next time, unless another one is given.
   */
  async okut(metin: string, yazilanAdet?: number): Promise<boolean> {
    const { ref } = this
    const deger = metin.trim()
    const durum = this.state.current
    if (!deger || !durum || !this.#kod) return false
    const stokAlir = stokAlirMi(durum.belge)
    const okunan = okutulanDeger(ref, deger)
    const ad = kodAdi(okunan)
    if (!this.alinabilirMi(deger)) {
      const neden = stokAlir
        ? "Tanınmadı: bu bir müşteri QR'ı, stok barkodu ya da stok kartı QR'ı değil."
        : "Bu oturum yalnız müşteri QR'ı kabul eder."
      this.#degistir({ alinmayanlar: alinmadi(durum.alinmayanlar, { metin: deger, ad, adet: 1, neden }) })
      return false
    }

    const oncekiAdet = durum.alinmayanlar.find((kod) => kod.metin === deger)?.adet
    const adet = Math.min(Math.max(yazilanAdet ?? oncekiAdet ?? 1, 1), enCokAdet)
    this.#degistir({ bekleyen: durum.bekleyen + 1 })
    const gonderilen = ref.read(okutmaRepositoryProvider).okut(this.#kod, deger.slice(0, enUzunDeger), adet)
    this.#ayniStok.ogren(
      deger,
      gonderilen.then(basarisi).then(({ id }) => id),
    )
    this.#yolda += adet
    const sonuc = await gonderilen
    this.#yolda -= adet
    const guncel = this.state.value
    if (!ref.mounted || !guncel) return sonuc instanceof Basarili
    const bekleyen = guncel.bekleyen - 1
    if (sonuc instanceof Basarili) {
      const fazla = this.#fazlaArttiMi(guncel, sonuc.deger)
      let alinmayanlar = alindi(guncel.alinmayanlar, deger)
      if (fazla && !alinmayanlar.some((kod) => kod.metin === deger && kod.neden === fazlaArtti)) {
        const uyari = { metin: deger, ad: sonuc.deger.ad || ad, adet: 1, neden: fazlaArtti, belirsiz: true }
        alinmayanlar = alinmadi(alinmayanlar, uyari)
      }
      this.#degistir({ ...okutmaylaDurum(guncel, sonuc.deger, durum), alinmayanlar, bekleyen })
      return !fazla
    }
    const { hata } = sonuc
    // A customer scanned again stays one, but goods would be counted and paid for twice.
    const belirsiz = okunan.tur !== 'musteri' && sonucuBelirsizMi(hata)
    const neden = alinmamaNedeni(hata, { stokAlir, belirsiz })
    const alinmayan = { metin: deger, ad, adet, neden, belirsiz }
    this.#degistir({ bekleyen, alinmayanlar: alinmadi(guncel.alinmayanlar, alinmayan) })
    if (hata.kod === oturumYokKodu) this.state = AsyncValue.error(oturumYok, this.state)
    return false
  }

  /**
   * The browser itself sends a scan again when the connection drops before the answer, and the session counts both.
   * Only the total shows it.
   */
  #fazlaArttiMi({ stoklar }: MasaustuOkutmaDurumu, { tur, id, adet, toplamAdet }: OkutmaSatiri): boolean {
    const onceki = stoklar.find((satir) => satir.id === id)?.toplamAdet ?? this.#ilkToplam
    return tur === 'stok' && toplamAdet > onceki + adet + this.#yolda
  }

  /** Whether a code stands for the same piece as one beside it. If nobody can say, it was not taken. */
  async ayniMi(metin: string, yanindakiler: readonly string[]): Promise<boolean | undefined> {
    try {
      return await this.#ayniStok.ayniMi(metin, yanindakiler)
    } catch (hata) {
      const { alinmayanlar = [] } = this.state.value ?? {}
      const ad = kodAdi(okutulanDeger(this.ref, metin))
      const alinmayan = { metin, ad, adet: 1, neden: hataMesaji(hata) }
      if (this.ref.mounted) this.#degistir({ alinmayanlar: alinmadi(alinmayanlar, alinmayan) })
      return undefined
    }
  }

  /** Whether the session takes codes of this kind. */
  alinabilirMi(metin: string): boolean {
    const { tur } = okutulanDeger(this.ref, metin)
    const { belge } = this.state.value ?? {}
    return tur === 'musteri' || (!!belge && stokAlirMi(belge) && (tur === 'barkod' || tur === 'stokKarti'))
  }

  /** Whether a code is the one that led here: the phone may still point at it. */
  oturumunKoduMu(metin: string): boolean {
    const okunan = okutulanDeger(this.ref, metin)
    return okunan.tur === 'masaustuOturumu' && okunan.kod === this.#kod
  }

  /** The user has seen that a code was not taken. */
  goruldu({ id }: AlinmayanKod): void {
    const { alinmayanlar = [] } = this.state.value ?? {}
    this.#degistir({ alinmayanlar: alinmayanlar.filter((kod) => kod.id !== id) })
  }

  /** The session may be over: what was not taken is still to be seen. */
  #degistir(alanlar: Partial<MasaustuOkutmaDurumu>): void {
    const { value, hasError, error } = this.state
    const yeni = AsyncValue.data({ ...(value as MasaustuOkutmaDurumu), ...alanlar })
    this.state = hasError ? AsyncValue.error(error, yeni) : yeni
  }
}

/** Why a scan was not taken; `belirsiz`: it may have been. */
function alinmamaNedeni(
  hata: Hata,
  { stokAlir, belirsiz }: { stokAlir: boolean; belirsiz: boolean },
): string {
  if (hata.kod === taninmadiKodu)
    return stokAlir
      ? 'Tanınmadı: okutulan kod için müşteri ya da stok bulunamadı.'
      : 'Tanınmadı: okutulan QR için müşteri bulunamadı.'
  if (belirsiz)
    return `${belirsizlik(hata)} Eklenmiş olabilir; tekrar okutmadan önce bilgisayardaki adedi kontrol edin.`
  return okunur(hata).yedek
}

export const masaustuOkutmaProvider = family((kod: string | undefined) =>
  asyncNotifierProvider(() => new MasaustuOkutmaNotifier(kod), { autoDispose: true }),
)
