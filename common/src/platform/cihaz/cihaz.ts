import type { AxiosAdapter } from 'axios'
import { extensionPoint } from '../durum/provider.ts'

/** Named texts, encrypted with a key that never leaves the device. Each operation fails when the store does. */
export interface SifreliDepo {
  oku(anahtar: string): Promise<string | undefined>
  yaz(anahtar: string, deger: string): Promise<void>
  sil(anahtar: string): Promise<void>
}

export interface YasamDongusu {
  readonly onPlanda: boolean
  /** Calls back whenever the app comes to the foreground or leaves it. Returns the end of it. */
  dinle(degisti: (onPlanda: boolean) => void): () => void
}

export interface GeriTusu {
  /** `geri` answers whether there was anything to go back from; if not, the app steps into the background. */
  dinle(geri: () => Promise<boolean>): () => void
}

export interface PencereHali {
  /** 1 for the size that most people leave their texts at. */
  yaziOlcegi: number
  /** The one on the screen. */
  klavyeAcik: boolean
  /** Real keys are connected, be it those of a hand scanner. */
  gercekKlavye?: boolean
}

export interface PencereBilgisi {
  /** Calls back with the present state, and with every other one. Returns the end of it. */
  dinle(degisti: (hal: PencereHali) => void): () => void
}

/** A light tick for a choice, a firm one for something read, a strong one for a failure. */
export type TitresimTuru = 'secim' | 'orta' | 'agir'

interface GeriBildirim {
  titret(tur: TitresimTuru): Promise<void>
  /** Settles when the playback has started. */
  sesCal(adres: string): Promise<void>
}

/** The system's share sheet. Settles when it is closed, also when the user chose nothing there. */
export interface Paylasim {
  belge(icerik: Uint8Array<ArrayBuffer>, dosyaAdi: string): Promise<void>
  metin(metin: string): Promise<void>
}

/** What the app needs of the device it runs on, beyond what every browser engine offers. */
export interface Cihaz {
  readonly depo: SifreliDepo
  /** Runs an operation while no other tab runs one of this name. Missing where the app has only one window. */
  readonly tekBasina?: <T>(ad: string, islem: () => Promise<T>) => Promise<T>
  /** Reaches the app's other tabs. Missing where the app has only one window. */
  readonly kanal?: BroadcastChannel
  /** Sends a request. `timeout` counts from the connection on, which has a time-out of its own. */
  readonly http: AxiosAdapter
  readonly yasamDongusu: YasamDongusu
  /** Missing where the browser's own history plays the part. */
  readonly geriTusu?: GeriTusu
  /** Missing where the browser sees to the text size, and the keyboard shows only in what it covers. */
  readonly pencere?: PencereBilgisi
  readonly geriBildirim: GeriBildirim
  readonly paylasim: Paylasim
  /** Whether the user lets the app use the camera. Missing where the browser sees to that. */
  kameraIzniVar?(): Promise<boolean>
  /** Has the system open a `tel:`, `sms:`, `mailto:` or `https:` address. Answers whether it could. */
  adresAc(adres: string): Promise<boolean>
  /** Keeps the system's own bars readable on the app's colours. */
  cubuklariUyarla(koyuTema: boolean): Promise<void>
}

export const cihazProvider = extensionPoint<Cihaz>('The device layer is given when the container is made.')

/** How long a connection may take to open, in milliseconds. */
export const baglantiSuresi = 15_000
