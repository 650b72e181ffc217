import { type Cihaz, cihazProvider, type SifreliDepo } from '#common/platform/cihaz/cihaz.ts'
import { YasamDinleyicileri } from '#common/platform/cihaz/yasam_dinleyicileri.ts'
import { Container } from '#common/platform/durum/container.ts'
import type { Override } from '#common/platform/durum/provider.ts'
import { masterDioProvider } from '../auth/master_auth_istemcisi.ts'
import { Oturum } from '../auth/oturum.ts'
import { oturumProvider } from '../auth/oturum_notifier.ts'
import { dioOlustur } from '../http/dio_olustur.ts'
import { ikinciBakisProvider } from '../kayit/iki_kez_bak.ts'
import { UrunYapilandirmasi, urunProvider } from '../urun/urun_yapilandirmasi.ts'
import { DenemeSunucusu } from './deneme_sunucusu.ts'

export const denemeUrunu = new UrunYapilandirmasi({
  appId: '00000000-0000-4000-8000-000000000001',
  uygulamaAdi: 'Deneme',
  kisaltma: 'DN',
  depoAnahtari: 'deneme_oturum',
  yapilandirma: {
    masterTabani: 'https://merkez.veyrano.example',
    urunTabani: 'https://urun.veyrano.example',
    masterAyarAdi: 'MASTER_BASE_URL',
    urunAyarAdi: 'VY_BASE_URL',
  },
})

/** Stands in for the device's encrypted store: readable, and gone with the test. */
export class DenemeDeposu implements SifreliDepo {
  readonly kayitlar = new Map<string, string>()
  /** Makes every write fail, as a full store does. */
  dolu = false

  async oku(anahtar: string): Promise<string | undefined> {
    return this.kayitlar.get(anahtar)
  }

  async yaz(anahtar: string, deger: string): Promise<void> {
    if (this.dolu) throw new Error('The store is full.')
    this.kayitlar.set(anahtar, deger)
  }

  async sil(anahtar: string): Promise<void> {
    this.kayitlar.delete(anahtar)
  }
}

interface JetonAlanlari {
  sub?: string
  tenantId?: string
  appId?: string
  /** How long it is valid from now on. */
  saniye?: number
}

let sonJeton = 0

/** A product token. No two are equal. */
export function jeton({ sub = 'u1', tenantId = 't1', saniye = 3600, ...kalan }: JetonAlanlari = {}): string {
  sonJeton += 1
  const exp = Math.floor(Date.now() / 1000) + saniye
  const yuk = { sub, exp, TenantId: tenantId, AppId: kalan.appId ?? denemeUrunu.appId, jti: sonJeton }
  return `bas.${btoa(JSON.stringify(yuk)).replaceAll('+', '-').replaceAll('/', '_').replace(/=+$/, '')}.imza`
}

export function denemeOturumu(
  alanlar: JetonAlanlari & { yenilemeToken?: string; roller?: string[] } = {},
): Oturum {
  return new Oturum({
    urunToken: jeton(alanlar),
    kullaniciAdi: 'ayse',
    tenantAd: 'Deniz Pansiyon',
    roller: alanlar.roller ?? ['Resepsiyonist'],
    yenilemeToken: 'yenilemeToken' in alanlar ? alanlar.yenilemeToken : 'y1',
    sub: alanlar.sub ?? 'u1',
  })
}

/**
 * A container with a scripted server and a store in memory. The clock is `Date.now()`, so `vi.useFakeTimers()`
 * rules it.
 */
export function denemeOrtami({
  overrides = [],
  cihaz = {},
}: {
  overrides?: Override[]
  cihaz?: Partial<Cihaz>
} = {}) {
  const sunucu = new DenemeSunucusu()
  const depo = new DenemeDeposu()
  const yasamDongusu = new YasamDinleyicileri()
  const container = new Container({
    overrides: [
      urunProvider.overrideWithValue(denemeUrunu),
      cihazProvider.overrideWithValue({ depo, http: sunucu.adapter, yasamDongusu, ...cihaz } as Cihaz),
      // Here at once: no test clock waits for code that is still being fetched.
      masterDioProvider.overrideWithValue(
        Promise.resolve(dioOlustur(denemeUrunu.yapilandirma.masterTabani, sunucu.adapter)),
      ),
      ikinciBakisProvider.overrideWithValue(0),
      ...overrides,
    ],
  })
  return {
    container,
    sunucu,
    depo,
    yasamDongusu,
    /** Signs in without the servers. */
    async oturumAc(oturum = denemeOturumu()): Promise<Oturum> {
      await container.read(oturumProvider.notifier).ac(oturum)
      return oturum
    },
  }
}
