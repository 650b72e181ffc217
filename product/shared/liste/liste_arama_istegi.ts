/** Asks a list to search for a text. Each object is a wish of its own, also with the same text. */
export class ListeAramaIstegi {
  constructor(readonly metin: string) {}
}
