import { JwtYuku } from '#common/core/auth/jwt_yuku.ts'
import { oturumAnahtariProvider, oturumTokeniProvider } from '#common/core/auth/oturum_notifier.ts'
import { deger } from '#common/core/errors/sonuc.ts'
import { type CihazTercihleri, cihazTercihleriProvider } from '#common/core/veri/cihaz_tercihleri.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { asyncProvider, notifierProvider, provider } from '#common/platform/durum/provider.ts'
import { ekranYapilandirmasiProvider } from '../ekran_yapilandirmasi.ts'

/** The kinds of printer that are remembered, with the names they are stored under. */
const anahtarlar = { etiket: 'etiket_yazici', fis: 'fis_yazici' }
export type YaziciKipi = keyof typeof anahtarlar

/** The printers chosen on this device for one company. */
class YaziciTercihleri {
  constructor(
    private readonly tercihler: CihazTercihleri,
    /** The company's id as 32 hexadecimal digits. */
    private readonly sonek: string,
  ) {}

  async oku(tur: YaziciKipi): Promise<string | undefined> {
    const kayitli = await this.tercihler.oku(this.#anahtar(tur))
    if (kayitli) return kayitli
    // A choice from the time when all companies shared one: the first company to ask takes it over.
    const ortak = await this.tercihler.oku(anahtarlar[tur])
    if (!ortak) return undefined
    await this.yaz(tur, ortak)
    await this.tercihler.sil(anahtarlar[tur])
    return ortak
  }

  yaz(tur: YaziciKipi, id: string): Promise<void> {
    return this.tercihler.yaz(this.#anahtar(tur), id)
  }

  #anahtar(tur: YaziciKipi): string {
    return `${anahtarlar[tur]}_${this.sonek}`
  }
}

const yaziciTenantSonekiProvider = provider((ref) => {
  const token = ref.watch(oturumTokeniProvider)
  const sonek = token && JwtYuku.coz(token)?.tenantId?.replaceAll('-', '').toLowerCase()
  return sonek && /^[0-9a-f]{32}$/.test(sonek) ? sonek : undefined
})

/** None without a session, or where the company's id is no GUID. */
export const yaziciTercihleriProvider = provider((ref) => {
  const sonek = ref.watch(yaziciTenantSonekiProvider)
  return sonek === undefined ? undefined : new YaziciTercihleri(ref.watch(cihazTercihleriProvider), sonek)
})

/** The id of the printer chosen for the present company. */
class YaziciKimligiNotifier extends Notifier<string | undefined> {
  readonly #tur: YaziciKipi
  #secimSayisi = 0

  constructor(tur: YaziciKipi) {
    super()
    this.#tur = tur
  }

  override build(): string | undefined {
    const tercihler = this.ref.watch(yaziciTercihleriProvider)
    if (tercihler) void this.#oku(tercihler)
    return undefined
  }

  async sec(id: string): Promise<void> {
    const tercihler = this.ref.read(yaziciTercihleriProvider)
    if (!tercihler) return
    this.#secimSayisi += 1
    this.state = id
    await tercihler.yaz(this.#tur, id)
  }

  async #oku(tercihler: YaziciTercihleri): Promise<void> {
    const { ref } = this
    const secimSayisi = this.#secimSayisi
    const id = await tercihler.oku(this.#tur)
    // A printer chosen meanwhile is the newer choice.
    if (ref.mounted && secimSayisi === this.#secimSayisi) this.state = id
  }
}

// Read again at every visit: printing remembers the printer too.
const yaziciKimligi = (tur: YaziciKipi) =>
  notifierProvider(() => new YaziciKimligiNotifier(tur), { autoDispose: true })

export const fisYaziciKimligiProvider = yaziciKimligi('fis')
export const etiketYaziciKimligiProvider = yaziciKimligi('etiket')

const yazicilar = (liste: 'fisYazicilari' | 'etiketYazicilari') =>
  asyncProvider(
    async (ref) => {
      ref.watch(oturumAnahtariProvider)
      return deger(await ref.watch(ekranYapilandirmasiProvider)[liste](ref))
    },
    { autoDispose: true },
  )

export const fisYazicilariProvider = yazicilar('fisYazicilari')
export const etiketYazicilariProvider = yazicilar('etiketYazicilari')
