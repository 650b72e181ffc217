/** Does one thing after the other, in the order in which they were asked for. */
export class Sira {
  #sonuncu: Promise<unknown> = Promise.resolve()

  /** A failure reaches whoever asked, and holds up nothing else. */
  ekle<T>(islem: () => Promise<T>): Promise<T> {
    const sonuc = this.#sonuncu.then(islem)
    this.#sonuncu = sonuc.catch(() => {})
    return sonuc
  }

  /** Settles once nothing is left to do, not even what was asked for meanwhile. */
  async bitti(): Promise<void> {
    let gorulen: Promise<unknown> | undefined
    while (gorulen !== this.#sonuncu) {
      gorulen = this.#sonuncu
      await gorulen
    }
  }
}
