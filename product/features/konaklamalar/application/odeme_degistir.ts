import type { Hata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, deger, type Sonuc } from '#common/core/errors/sonuc.ts'
import { eylemHatasi } from '#common/core/kayit/eylem_hatasi.ts'
import { sonucuBelirsizMi } from '#common/core/kayit/sonucu_belirsiz.ts'
import { ayniGun, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import { AsyncValue } from '#common/platform/durum/async_value.ts'
import { AsyncNotifier } from '#common/platform/durum/notifier.ts'
import { asyncNotifierProvider, family } from '#common/platform/durum/provider.ts'
import type { OdemePeriyot, SonrakiOdemeOnerisi } from '../model/konaklama_modelleri.ts'
import { konaklamaRepositoryProvider } from './konaklama_provider.ts'

export interface OdemeDegistirDurumu {
  readonly oneri: SonrakiOdemeOnerisi
  readonly gonderiliyor: boolean
  readonly hata?: string | undefined
  readonly tamam: boolean
}

/** Changes the payment period of a stay, its next payment date, or both. */
export class OdemeDegistirNotifier extends AsyncNotifier<OdemeDegistirDurumu> {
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
    const sonuc = await this.#gonder(periyot, tarih, durum.oneri.damga)
    if (ref.mounted) yayinla(sonuc)
  }

  /** Sends one change after the other. Gives what came of them. */
  async #gonder(
    periyot: OdemePeriyot | undefined,
    tarih: TarihSaat | undefined,
    damga: string | undefined,
  ): Promise<Partial<OdemeDegistirDurumu>> {
    const { ref, konaklamaId } = this
    const depo = ref.read(konaklamaRepositoryProvider)
    const surum = ref.read(veriSurumuProvider.notifier)
    const sonuclandir = async (degisiklik: Promise<Sonuc<void>>) => {
      const sonuc = await degisiklik
      if (!ref.mounted) return sonuc
      if (sonuc instanceof Basarili) surum.artir()
      // Without an answer only the pages below can tell what became of the stay, once the sheet is gone.
      else if (sonucuBelirsizMi(sonuc.hata)) ref.onDispose(() => surum.artir())
      return sonuc
    }
    const tamam = { tamam: true }
    const yarida = (hata: Hata) => `Periyot değişti, tarih değişmedi: ${eylemHatasi(hata)}`

    let sonDamga = damga
    if (periyot) {
      const sonuc = await sonuclandir(depo.odemePeriyoduDegistir(konaklamaId, periyot))
      if (sonuc instanceof Basarisiz) return { hata: eylemHatasi(sonuc.hata) }
      if (!tarih || !ref.mounted) return tamam
      // The first change has made the stay a new version.
      const yeni = await depo.sonrakiOdemeOnerisi(konaklamaId)
      if (yeni instanceof Basarisiz) return { hata: yarida(yeni.hata) }
      sonDamga = yeni.deger.damga
    }
    if (!tarih || !ref.mounted) return tamam
    const sonuc = await sonuclandir(depo.sonrakiOdemeTarihiDegistir(konaklamaId, tarih, sonDamga))
    if (sonuc instanceof Basarili) return tamam
    const hata = periyot ? yarida(sonuc.hata) : eylemHatasi(sonuc.hata)
    if (sonuc.hata.statusCode !== 409 || !ref.mounted) return { hata }
    // Somebody has changed the stay, or an earlier attempt has, whose answer got lost.
    const yeni = await depo.sonrakiOdemeOnerisi(konaklamaId)
    if (yeni instanceof Basarisiz || !ref.mounted) return { hata }
    surum.artir()
    const { mevcutTarih } = yeni.deger
    return mevcutTarih && ayniGun(mevcutTarih, tarih) ? tamam : { hata, oneri: yeni.deger }
  }
}

export const odemeDegistirProvider = family((konaklamaId: string) =>
  asyncNotifierProvider(() => new OdemeDegistirNotifier(konaklamaId), { autoDispose: true }),
)
