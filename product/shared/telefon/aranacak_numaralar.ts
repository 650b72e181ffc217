import { telefonNormallestir } from '#common/widgets/telefon/telefon_normallestir.ts'

export interface AranacakNumara {
  /** "Telefon" and the position in the customer's record. */
  readonly etiket: string
  readonly numara: string
}

export type Telefonlar = readonly (string | undefined)[]

/** The numbers that can be dialled, each once however it is written. */
export function aranacakNumaralar(telefonlar: Telefonlar): AranacakNumara[] {
  const gorulen = new Set<string | undefined>([undefined])
  return telefonlar.flatMap((telefon = '', i) => {
    const normal = telefonNormallestir(telefon)
    if (gorulen.has(normal)) return []
    gorulen.add(normal)
    return [{ etiket: `Telefon ${i + 1}`, numara: telefon.trim() }]
  })
}

/** The first number that can be dialled: without one there is nothing to offer a call for. */
export function aranacakNumara(telefonlar: Telefonlar): string | undefined {
  return aranacakNumaralar(telefonlar)[0]?.numara
}
