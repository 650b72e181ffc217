import { cihazProvider, type SifreliDepo } from '#common/platform/cihaz/cihaz.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { KindError } from '#common/platform/hatalar.ts'
import { doluMetinMi, nesne } from '../model/json_degeri.ts'
import { urunProvider } from '../urun/urun_yapilandirmasi.ts'
import { Sira } from '../veri/sira.ts'
import { tokenKullanicisi } from './jwt_yuku.ts'
import { Oturum } from './oturum.ts'

/** Keeps the session across restarts, as one entry of the device's encrypted store. */
class OturumDeposu {
  /** One at a time and in order: a slow write must not undo the removal that came after it. */
  readonly #sira = new Sira()
  /** The entry as this window has last read or written it. */
  #bilinen: string | undefined

  constructor(
    private readonly depo: SifreliDepo,
    private readonly anahtar: string,
  ) {}

  /** A failure of the store reaches the caller. */
  yaz(oturum: Oturum): Promise<void> {
    return this.#sira.ekle(() => this.#yaz(oturum))
  }

  /** Puts the successor of a session in its place. */
  degistir(yeni: Oturum): Promise<void> {
    return this.#bilinense(() => this.#yaz(yeni))
  }

  /** The stored session. An unreadable record is removed: it must never keep the app from starting. */
  async oku(): Promise<Oturum | undefined> {
    try {
      const metin = await this.#sira.ekle(() => this.depo.oku(this.anahtar))
      this.#bilinen = metin
      return metin == null ? undefined : oturumCoz(JSON.parse(metin))
    } catch {
      await this.sil()
      return undefined
    }
  }

  /** The newer session that another browser tab has stored since for the same user, in whatever company. */
  async yenisi({ urunToken }: Oturum): Promise<Oturum | undefined> {
    try {
      const metin = await this.#sira.ekle(() => this.depo.oku(this.anahtar))
      if (metin === undefined || metin === this.#bilinen) return undefined
      const kayitli = oturumCoz(JSON.parse(metin))
      const kullanici = tokenKullanicisi(kayitli.urunToken)
      if (kullanici === undefined || kullanici !== tokenKullanicisi(urunToken)) return undefined
      this.#bilinen = metin
      return kayitli
    } catch {
      return undefined
    }
  }

  /** Removes the entry, or only that of the given session. Never fails. */
  async sil(yalniz?: Oturum): Promise<void> {
    const islem = async (metin = '') => {
      if (!yalniz || metin.includes(yalniz.urunToken)) await this.depo.sil(this.anahtar)
    }
    await this.#bilinense(islem).catch(() => {})
  }

  async #yaz(oturum: Oturum): Promise<void> {
    const { urunToken, kullaniciAdi, adSoyad = null, tenantAd, roller, yenilemeToken, sub } = oturum
    const kayit = { urunToken, kullaniciAdi, adSoyad, tenantAd, roller, yenilemeToken, sub }
    const metin = JSON.stringify(kayit)
    await this.depo.yaz(this.anahtar, metin)
    this.#bilinen = metin
  }

  /** Changes the entry, unless the next browser tab has stored another one since: a missing one is nobody's. */
  #bilinense(islem: (metin?: string) => Promise<void>): Promise<void> {
    return this.#sira.ekle(async () => {
      const metin = await this.depo.oku(this.anahtar).catch(() => undefined)
      if (metin === undefined || metin === this.#bilinen) await islem(metin)
    })
  }
}

function oturumCoz(json: unknown): Oturum {
  const { urunToken, kullaniciAdi, adSoyad, tenantAd, roller, yenilemeToken, sub } = nesne(json) ?? {}
  const zorunlu = [urunToken, kullaniciAdi, tenantAd]
  if (!zorunlu.every((alan) => typeof alan === 'string'))
    throw new KindError('The session record is damaged.')
  return new Oturum({
    urunToken: urunToken as string,
    kullaniciAdi: kullaniciAdi as string,
    adSoyad: typeof adSoyad === 'string' ? adSoyad : undefined,
    tenantAd: tenantAd as string,
    roller: Array.isArray(roller) ? roller.filter((rol) => typeof rol === 'string') : [],
    yenilemeToken: doluMetinMi(yenilemeToken) ? yenilemeToken : undefined,
    sub: doluMetinMi(sub) ? sub : undefined,
  })
}

export const oturumDeposuProvider = provider(
  (ref) => new OturumDeposu(ref.watch(cihazProvider).depo, ref.watch(urunProvider).depoAnahtari),
)
