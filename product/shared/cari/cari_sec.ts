/*
 * Opens a searchable picker of accounts and resolves with the chosen one. The kinds are first
 * arranged into groups, and the group in use then decides which kinds the search provider is asked
 * for.
 */
import { birlestir } from '#common/core/l10n/birlestir.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { aramaliSecim } from '#common/widgets/liste/aramali_secim.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { type CariKartTuru, cariKartTurleri } from './cari_kart_turu.ts'
import type { CariSecenek } from './cari_secenek.ts'
import { cariAramaProvider } from './cari_secenek_repository.ts'

interface Secenekler {
  baslik?: string
  /** What the form calls an account. */
  ad?: string | undefined
  /** The kind that is offered first. */
  ilk?: CariKartTuru | undefined
  /** Searches all kinds at once, in place of one at a time. */
  birlikte?: boolean
}

export function cariSec(
  overlays: Overlays,
  turler: readonly CariKartTuru[],
  { baslik = 'Cari hesap seçin', ad, ilk, birlikte = false }: Secenekler = {},
): Promise<CariSecenek | undefined> {
  const etiketi = (tur: CariKartTuru) => cariKartTurleri[tur].etiket
  // The sort is stable: musteri, satici, kasa with `ilk` kasa become kasa, musteri, satici.
  // Without `ilk` the given order stands.
  const gruplar = birlikte
    ? [{ turler, etiket: '' }]
    : turler
        .toSorted((a, b) => Number(b === ilk) - Number(a === ilk))
        .map((tur) => ({ turler: [tur], etiket: etiketi(tur) }))
  return aramaliSecim(overlays, {
    baslik,
    bosMesaj: 'Kayıt yok.',
    bosIkon: AppIcons.musteri,
    turler: gruplar.map(({ turler: deger, etiket }) => ({ deger, etiket })),
    // This `ad` is the form's word for an account, used in error messages; the one in `satir` is
    // the account's own name.
    kaynak: (arama, aranan) => cariAramaProvider({ arama, turler: aranan, ad }),
    satir: ({ id, ad, hesapKodu, tur }) => ({
      id,
      baslik: ad,
      altBaslik: birlestir(hesapKodu, birlikte && tur && etiketi(tur)),
    }),
  })
}
