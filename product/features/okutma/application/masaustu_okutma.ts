import { type Hata, TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz } from '#common/core/errors/sonuc.ts'
import { sonucuBelirsizMi } from '#common/core/kayit/sonucu_belirsiz.ts'
import { AsyncValue } from '#common/platform/durum/async_value.ts'
import { AsyncNotifier } from '#common/platform/durum/notifier.ts'
import { asyncNotifierProvider, family } from '#common/platform/durum/provider.ts'
import { okutulanDegeriSiniflandir } from '#product/shared/okutma/okutulan_deger.ts'
import { type MasaustuOkutmaDurumu, okutmaylaDurum, stokAlirMi } from '../model/masaustu_oturumu.ts'
import { okutmaRepositoryProvider, webTabaniProvider } from './okutma_provider.ts'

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

/** Whether to join the session once more makes sense. */
export function yenidenKatilinir(hata: unknown): boolean {
  const { statusCode = 500 } = hata as Hata
  return statusCode === 429 || statusCode >= 500
}

/** Joins the session of a desktop screen and scans for it. */
class MasaustuOkutmaNotifier extends AsyncNotifier<MasaustuOkutmaDurumu> {
  readonly #kod: string | undefined
  /** Counts the answers, and remembers with which of them the total of an item became known. */
  #yanit = 0
  readonly #bilindi = new Map<string, number>()

  constructor(kod: string | undefined) {
    super()
    this.#kod = kod
  }

  override async build(): Promise<MasaustuOkutmaDurumu> {
    if (!this.#kod) throw oturumYok
    const sonuc = await this.ref.read(okutmaRepositoryProvider).katil(this.#kod)
    if (sonuc instanceof Basarisiz) {
      const { hata } = sonuc
      throw hata.kod === oturumYokKodu || hata.statusCode === 404 ? oturumYok : okunur(hata)
    }
    if (!sonuc.deger) throw oturumYok
    return { ...sonuc.deger, musteriler: [], stoklar: [], bekleyen: 0 }
  }

  /** Whether the session has taken what was scanned. Several scans may be on their way at once. */
  async okut(metin: string, adet = 1): Promise<boolean> {
    const { ref } = this
    const deger = metin.trim()
    const durum = this.state.current
    if (!deger || !durum || !this.#kod) return false
    const stokAlir = stokAlirMi(durum.belge)
    const { tur } = okutulanDegeriSiniflandir(deger, ref.read(webTabaniProvider))
    if (tur !== 'musteri' && !(stokAlir && (tur === 'barkod' || tur === 'stokKarti'))) {
      this.#degistir({
        uyari: stokAlir
          ? "Tanınmadı: bu bir müşteri QR'ı, stok barkodu ya da stok kartı QR'ı değil."
          : "Bu oturum yalnız müşteri QR'ı kabul eder.",
      })
      return false
    }

    this.#degistir({ bekleyen: durum.bekleyen + 1 })
    const gonderilirken = this.#yanit
    const sonuc = await ref
      .read(okutmaRepositoryProvider)
      .okut(this.#kod, deger.slice(0, enUzunDeger), Math.min(Math.max(adet, 1), enCokAdet))
    const guncel = this.state.current
    if (!ref.mounted || !guncel) return false
    const bekleyen = guncel.bekleyen - 1
    if (sonuc instanceof Basarili) {
      const { id } = sonuc.deger
      const gecikti = (this.#bilindi.get(id) ?? 0) > gonderilirken
      this.#yanit += 1
      this.#bilindi.set(id, this.#yanit)
      this.state = AsyncValue.data({ ...okutmaylaDurum(guncel, sonuc.deger, gecikti), bekleyen })
      return true
    }
    const { hata } = sonuc
    if (hata.kod === oturumYokKodu) this.state = AsyncValue.error(oturumYok)
    else this.#degistir({ bekleyen, uyari: alinmadi(hata, { stokAlir, mal: tur !== 'musteri' }) })
    return false
  }

  #degistir(alanlar: Partial<MasaustuOkutmaDurumu>): void {
    this.state = AsyncValue.data({ ...(this.state.value as MasaustuOkutmaDurumu), ...alanlar })
  }
}

/** Why a scan was not taken; `mal`: it was no customer. */
function alinmadi(hata: Hata, { stokAlir, mal }: { stokAlir: boolean; mal: boolean }): string {
  if (hata.kod === taninmadiKodu)
    return stokAlir
      ? 'Tanınmadı: okutulan kod için müşteri ya da stok bulunamadı.'
      : 'Tanınmadı: okutulan QR için müşteri bulunamadı.'
  // A customer scanned again stays one, but goods would be counted and paid for twice.
  if (mal && sonucuBelirsizMi(hata))
    return `${hata.yedek} Eklenmiş olabilir; tekrar okutmadan önce bilgisayardaki adedi kontrol edin.`
  return okunur(hata).yedek
}

export const masaustuOkutmaProvider = family((kod: string | undefined) =>
  asyncNotifierProvider(() => new MasaustuOkutmaNotifier(kod), { autoDispose: true }),
)
