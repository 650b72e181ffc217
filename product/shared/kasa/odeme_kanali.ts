/** How money changes hands. */
export const odemeKanaliEtiketleri = { nakit: 'Nakit', krediKarti: 'Kredi Kartı', havaleEft: 'Havale / EFT' }
export type OdemeKanali = keyof typeof odemeKanaliEtiketleri

/** Where there is little room. */
export const kisaKanalEtiketleri: Readonly<Record<OdemeKanali, string>> = {
  nakit: 'Nakit',
  krediKarti: 'Kart',
  havaleEft: 'Havale',
}
