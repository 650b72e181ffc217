import { Basarisiz, deger } from '#common/core/errors/sonuc.ts'
import { degistir, okunanda } from '#common/core/kayit/degisiklik.ts'
import { eylemHatasi } from '#common/core/kayit/eylem_hatasi.ts'
import { ayniGun, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { AsyncValue } from '#common/platform/durum/async_value.ts'
import { AsyncNotifier } from '#common/platform/durum/notifier.ts'
import { asyncNotifierProvider, family } from '#common/platform/durum/provider.ts'
import type { OdemePeriyot, SonrakiOdemeOnerisi } from '../model/konaklama_modelleri.ts'
import { konaklamaRepositoryProvider } from './konaklama_provider.ts'

interface OdemeDegistirDurumu {
  readonly oneri: SonrakiOdemeOnerisi
  /** The period that an attempt has already given the stay. */
  readonly periyot?: OdemePeriyot
  readonly gonderiliyor: boolean
  readonly hata?: string | undefined
  readonly tamam: boolean
}

/** Changes the payment period of a stay, its next payment date, or both. */
class OdemeDegistirNotifier extends AsyncNotifier<OdemeDegistirDurumu> {
  constructor(private readonly konaklamaId: string) {
    super()
  }

  override async build(): Promise<OdemeDegistirDurumu> {
    const oneri = deger(
      await this.ref.watch(konaklamaRepositoryProvider).sonrakiOdemeOnerisi(this.konaklamaId),
    )
    return { oneri, gonderiliyor: false, tamam: false }
  }

  /** What is not given stays as it is. */
  async kaydet(periyot: OdemePeriyot | undefined, tarih: TarihSaat | undefined): Promise<void> {
    const { ref } = this
    const durum = this.state.current
    if (!durum || durum.gonderiliyor || durum.tamam) return
    const yayinla = (alanlar: Partial<OdemeDegistirDurumu>) => {
      this.state = AsyncValue.data({ ...durum, hata: undefined, ...alanlar })
    }
    if (!periyot && !tarih) {
      yayinla({ hata: 'Değişiklik yok.' })
      return
    }
    yayinla({ gonderiliyor: true })
    const sonuc = await this.#gonder(periyot, tarih, durum)
    if (ref.mounted) yayinla(sonuc)
  }

  /** Sends one change after the other. Gives what came of them. */
  async #gonder(
    periyot: OdemePeriyot | undefined,
    tarih: TarihSaat | undefined,
    { oneri, periyot: degismisPeriyot }: OdemeDegistirDurumu,
  ): Promise<Partial<OdemeDegistirDurumu>> {
    const { ref, konaklamaId } = this
    const depo = ref.read(konaklamaRepositoryProvider)
    const periyotla = periyot && { periyot }
    const yarida = (hata: string) => (periyot ? `Periyot değişti, tarih değişmedi: ${hata}` : hata)
    let son = oneri

    if (periyot) {
      const sonuc = await degistir(ref, {
        gonder: () => depo.odemePeriyoduDegistir(konaklamaId, periyot),
        olduMu: () => okunanda(depo.detay(konaklamaId), (konaklama) => konaklama.periyot === periyot),
      })
      if (sonuc.durum !== 'tamam') return { hata: sonuc.hata }
    }
    if (!tarih || !ref.mounted) return { ...periyotla, tamam: true }
    if (periyot ?? degismisPeriyot) {
      // The change of the period has made the stay a new version.
      const yeni = await depo.sonrakiOdemeOnerisi(konaklamaId)
      if (yeni instanceof Basarisiz) return { ...periyotla, hata: yarida(eylemHatasi(yeni.hata)) }
      son = yeni.deger
    }
    const sonuc = await degistir(ref, {
      gonder: () => depo.sonrakiOdemeTarihiDegistir(konaklamaId, tarih, son.damga),
      olduMu: () =>
        okunanda(depo.sonrakiOdemeOnerisi(konaklamaId), (simdiki) => {
          son = simdiki
          return simdiki.mevcutTarih !== undefined && ayniGun(simdiki.mevcutTarih, tarih)
        }),
    })
    if (sonuc.durum === 'tamam') return { tamam: true }
    // The next attempt goes by what the stay is now.
    return { ...periyotla, oneri: son, hata: yarida(sonuc.hata) }
  }
}

export const odemeDegistirProvider = family((konaklamaId: string) =>
  asyncNotifierProvider(() => new OdemeDegistirNotifier(konaklamaId), { autoDispose: true }),
)
