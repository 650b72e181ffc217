import type { SifreliDepo } from '../cihaz.ts'

const kayitlar = 'kayitlar'
const anahtarlar = 'anahtarlar'
const anahtarAdi = 'aes'

interface Kayit {
  iv: Uint8Array<ArrayBuffer>
  veri: ArrayBuffer
}

/** The page has the browser look for what is kept while the script is still on its way. That holds once. */
const sayfa = globalThis as { depolar?: Promise<IDBDatabaseInfo[]> | undefined }

/**
 * Encrypts with a key that scripts can use but not read. Key and entries lie in one database, so that an entry
 * is read in one transaction: the app waits for its session before it shows anything.
 */
export class WebDepo implements SifreliDepo {
  #acilan: Promise<IDBDatabase> | undefined
  /** Whether there is anything to read; known anew for each read, but asked once for those that come together. */
  #varMi: Promise<boolean> | undefined

  constructor(private readonly ad = 'cihaz') {
    void this.#bak().catch(() => {})
  }

  async oku(anahtar: string): Promise<string | undefined> {
    if (!this.#acilan && !(await this.#bak())) return undefined
    const islem = (await this.#ac()).transaction([kayitlar, anahtarlar])
    const [kayit, sifre] = await Promise.all([
      sonuc<Kayit | undefined>(islem.objectStore(kayitlar).get(anahtar)),
      sonuc<CryptoKey>(islem.objectStore(anahtarlar).get(anahtarAdi)),
    ])
    if (!kayit) return undefined
    return new TextDecoder().decode(await crypto.subtle.decrypt(ayar(kayit.iv, anahtar), sifre, kayit.veri))
  }

  async yaz(anahtar: string, deger: string): Promise<void> {
    const sifre = await this.#sifre()
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const veri = await crypto.subtle.encrypt(ayar(iv, anahtar), sifre, new TextEncoder().encode(deger))
    await this.#degistir(kayitlar, (depo) => depo.put({ iv, veri } satisfies Kayit, anahtar))
  }

  async sil(anahtar: string): Promise<void> {
    await this.#degistir(kayitlar, (depo) => depo.delete(anahtar))
  }

  /** The stored key, or a new one. Should another tab have stored one meanwhile, that one counts. */
  async #sifre(): Promise<CryptoKey> {
    const oku = async () => {
      const islem = (await this.#ac()).transaction(anahtarlar)
      return sonuc<CryptoKey | undefined>(islem.objectStore(anahtarlar).get(anahtarAdi))
    }
    const eski = await oku()
    if (eski) return eski
    const yeni = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
      'encrypt',
      'decrypt',
    ])
    try {
      await this.#degistir(anahtarlar, (depo) => depo.add(yeni, anahtarAdi))
      return yeni
    } catch (hata) {
      const baskasininki = await oku()
      if (baskasininki) return baskasininki
      throw hata
    }
  }

  /** Settles when the change is safely stored, not merely accepted. */
  async #degistir(depo: string, degistir: (depo: IDBObjectStore) => IDBRequest): Promise<void> {
    const islem = (await this.#ac()).transaction(depo, 'readwrite')
    degistir(islem.objectStore(depo))
    await new Promise<void>((tamam, olmadi) => {
      islem.oncomplete = () => tamam()
      islem.onabort = () => olmadi(islem.error)
    })
  }

  /** Opens the database where there is one. On a new device the first page need not wait until an empty one is made. */
  #bak(): Promise<boolean> {
    const bak = async () => {
      const depolar = sayfa.depolar ?? indexedDB.databases()
      sayfa.depolar = undefined
      const bulundu = (await depolar).some(({ name }) => name === this.ad)
      if (bulundu) await this.#ac()
      return bulundu
    }
    this.#varMi ??= bak().finally(() => {
      this.#varMi = undefined
    })
    return this.#varMi
  }

  #ac(): Promise<IDBDatabase> {
    this.#acilan ??= this.#baglan().catch((hata) => {
      this.#acilan = undefined
      throw hata
    })
    return this.#acilan
  }

  async #baglan(): Promise<IDBDatabase> {
    const istek = indexedDB.open(this.ad, 1)
    istek.onupgradeneeded = () => {
      istek.result.createObjectStore(kayitlar)
      istek.result.createObjectStore(anahtarlar)
    }
    const db = await sonuc(istek)
    const birak = () => {
      db.close()
      this.#acilan = undefined
    }
    db.onversionchange = birak
    db.onclose = birak
    return db
  }
}

export const webDepo = new WebDepo()

/** The entry's name is part of the encryption: a value moved to another name does not decrypt. */
function ayar(iv: Uint8Array<ArrayBuffer>, anahtar: string): AesGcmParams {
  return { name: 'AES-GCM', iv, additionalData: new TextEncoder().encode(anahtar) }
}

function sonuc<T>(istek: IDBRequest<T>): Promise<T> {
  return new Promise((tamam, olmadi) => {
    istek.onsuccess = () => tamam(istek.result)
    istek.onerror = () => olmadi(istek.error)
  })
}
