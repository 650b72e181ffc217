import type { OdemeKanali } from './odeme_kanali.ts'

/** A cash or bank account that money can go to or come from. */
export interface ParaHesabi {
  readonly id: string
  readonly ad: string
  readonly hesapKodu?: string
  readonly banka: boolean
}

/** The money accounts on offer, and those that are taken where nobody chooses. */
export interface ParaHesaplari {
  readonly hesaplar: readonly ParaHesabi[]
  readonly varsayilanKasaId?: string
  readonly varsayilanBankaId?: string
}

/** An account as forms name it: "Merkez Kasa (100.01)". */
export function hesapEtiketi({ ad, hesapKodu }: { ad: string; hesapKodu?: string }): string {
  return hesapKodu ? `${ad} (${hesapKodu})` : ad
}

/** The account of a channel: its default, else the first of its kind, else the first of all. */
function kanalHesabi(
  { hesaplar, varsayilanKasaId, varsayilanBankaId }: ParaHesaplari,
  kanal: OdemeKanali,
): string | undefined {
  const banka = kanal !== 'nakit'
  const varsayilan = banka ? varsayilanBankaId : varsayilanKasaId
  const hesap =
    hesaplar.find(({ id }) => id === varsayilan) ??
    hesaplar.find((aday) => aday.banka === banka) ??
    hesaplar[0]
  return hesap?.id
}

/**
 * The first choice, else the account of the channel. One that is no longer on offer leaves none: its money must not go
 * to another account unasked.
 */
export function etkinHesap(
  secenekler: ParaHesaplari,
  kanal: OdemeKanali,
  ...secimler: readonly (string | undefined)[]
): string | undefined {
  const secilen = secimler.find((secim) => secim !== undefined)
  if (secilen === undefined) return kanalHesabi(secenekler, kanal)
  return secenekler.hesaplar.some(({ id }) => id === secilen) ? secilen : undefined
}

/** What a form says that has no account to take the money from or to. */
export const hesapYok = { alan: 'hesap', mesaj: 'Kasa/banka seçin.' } as const
