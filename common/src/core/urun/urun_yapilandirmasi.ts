import { extensionPoint, provider } from '#common/platform/durum/provider.ts'
import { ArgumentError } from '#common/platform/hatalar.ts'
import type { Yapilandirma } from '../config/yapilandirma.ts'

const guid = /^[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}$/

/** Which product this is. The shared library never names one itself. */
export class UrunYapilandirmasi {
  /** The product's id at the central authentication server. */
  readonly appId!: string
  readonly uygulamaAdi!: string
  readonly kisaltma!: string
  /** Where the session record lies in the encrypted store. */
  readonly depoAnahtari!: string
  readonly yapilandirma!: Yapilandirma

  constructor(alanlar: UrunYapilandirmasi) {
    Object.assign(this, alanlar, { appId: alanlar.appId.trim().toLowerCase() })

    if (!guid.test(this.appId)) throw new ArgumentError('appId', 'GUID olmalı', alanlar.appId)
    for (const alan of ['uygulamaAdi', 'kisaltma'] as const) {
      if (!this[alan].trim()) throw new ArgumentError(alan, 'boş olamaz', this[alan])
    }
    depoAnahtariniDenetle(this.depoAnahtari)
  }
}

/** A key of this form can never fall under the prefix of the device preferences, which holds a dot. */
function depoAnahtariniDenetle(anahtar: string): void {
  if (/^[a-z0-9_]{1,64}$/.test(anahtar)) return
  throw new ArgumentError(
    'depoAnahtari',
    'küçük harf, rakam ve alt çizgiden oluşan 1-64 karakter olmalı',
    anahtar,
  )
}

export const urunProvider = extensionPoint<UrunYapilandirmasi>(
  'urunProvider override edilmedi: ürün uygulaması UrunYapilandirmasi vermeli.',
)

export const yapilandirmaProvider = provider((ref) => ref.watch(urunProvider).yapilandirma)
