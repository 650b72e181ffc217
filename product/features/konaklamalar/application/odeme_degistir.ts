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
  /** Both are those of the stay as it was read last. */
  readonly oneri: SonrakiOdemeOnerisi
  readonly periyot: OdemePeriyot | undefined
  /** The stay has another version since, by a change made here. */
  readonly oneriEskidi: boolean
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
    const depo = this.ref.watch(konaklamaRepositoryProvider)
    const [konaklama, oneri] = await Promise.all([
      depo.detay(this.konaklamaId),
      depo.sonrakiOdemeOnerisi(this.konaklamaId),
    ])
    return {
      oneri: deger(oneri),
      periyot: deger(konaklama).periyot,
      oneriEskidi: false,
      gonderiliyor: false,
      tamam: false,
    }
  }

  /** Takes what was chosen, also where it is what the stay seems to have. What is not given stays as it is. */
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
    durum: OdemeDegistirDurumu,
  ): Promise<Partial<OdemeDegistirDurumu>> {
    const { ref, konaklamaId } = this
    const depo = ref.read(konaklamaRepositoryProvider)
    let { oneri, oneriEskidi } = durum

    // Somebody else may have changed it since the sheet was opened.
    const konaklama = periyot && (await depo.detay(konaklamaId))
    if (konaklama instanceof Basarisiz) return { hata: eylemHatasi(konaklama.hata, true) }
    const yeniPeriyot = konaklama && konaklama.deger.periyot !== periyot ? periyot : undefined
    if (yeniPeriyot) {
      const sonuc = await degistir(ref, {
        gonder: () => depo.odemePeriyoduDegistir(konaklamaId, yeniPeriyot),
        olduMu: () => okunanda(depo.detay(konaklamaId), (simdiki) => simdiki.periyot === yeniPeriyot),
      })
      if (sonuc.durum !== 'tamam') return { hata: sonuc.hata }
      oneriEskidi = true
    }
    if (!tarih || !ref.mounted) return { tamam: true }
    const yarida = (hata: string) => ({
      ...(periyot && { periyot }),
      oneri,
      oneriEskidi,
      hata: yeniPeriyot ? `Periyot değişti, tarih değişmedi: ${hata}` : hata,
    })
    if (oneriEskidi) {
      const yeni = await depo.sonrakiOdemeOnerisi(konaklamaId)
      if (yeni instanceof Basarisiz) return yarida(eylemHatasi(yeni.hata))
      oneri = yeni.deger
      oneriEskidi = false
    }
    const sonuc = await degistir(ref, {
      gonder: () => depo.sonrakiOdemeTarihiDegistir(konaklamaId, tarih, oneri.damga),
      olduMu: () =>
        okunanda(depo.sonrakiOdemeOnerisi(konaklamaId), (simdiki) => {
          // The next attempt goes by what the stay is now.
          oneri = simdiki
          return simdiki.mevcutTarih !== undefined && ayniGun(simdiki.mevcutTarih, tarih)
        }),
    })
    return sonuc.durum === 'tamam' ? { tamam: true } : yarida(sonuc.hata)
  }
}

export const odemeDegistirProvider = family((konaklamaId: string) =>
  asyncNotifierProvider(() => new OdemeDegistirNotifier(konaklamaId), { autoDispose: true }),
)
