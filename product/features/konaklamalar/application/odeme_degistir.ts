/*
 * Lets a user change how often a stay is paid and when the next payment is due, as two separate
 * requests with the period first. `kaydet` guards against a second save and publishes the state,
 * while `#gonder` reads the stay again, compares it with what the user saw, and sends only what is
 * needed. Its outcome comes back as a few fields that are laid over the state from before the
 * save. Since one request can succeed and the other fail, the outcome may be a change that is only
 * half done.
 */
import { Basarili, Basarisiz, deger, type Sonuc } from '#common/core/errors/sonuc.ts'
import { degistir, okunanda } from '#common/core/kayit/degisiklik.ts'
import { eylemHatasi } from '#common/core/kayit/eylem_hatasi.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { ayniGun, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { AsyncValue } from '#common/platform/durum/async_value.ts'
import { AsyncNotifier } from '#common/platform/durum/notifier.ts'
import { asyncNotifierProvider, family } from '#common/platform/durum/provider.ts'
import {
  type OdemePeriyot,
  odemePeriyotEtiketleri,
  type SonrakiOdemeOnerisi,
} from '../model/konaklama_modelleri.ts'
import { konaklamaRepositoryProvider } from './konaklama_provider.ts'

const tarihDeDegismisOlabilir = 'Periyot değişti. Tarih de değişmiş olabilir; sayfayı yenileyip kontrol edin.'

/** What the sheet shows of a stay. */
interface OdemeBilgileri {
  /**
   * Its `damga` goes along with a new date, so it has to be as recent as the last change to the
   * stay.
   */
  readonly oneri: SonrakiOdemeOnerisi
  readonly periyot: OdemePeriyot | undefined
}

interface OdemeDegistirDurumu extends OdemeBilgileri {
  readonly gonderiliyor: boolean
  readonly hata?: string | undefined
  /**
   * Once true, `kaydet` does nothing more.
   */
  readonly tamam: boolean
}

/** What was chosen. What is not given stays as it is. */
interface Istenen {
  readonly periyot: OdemePeriyot | undefined
  readonly tarih: TarihSaat | undefined
}

/** Changes the payment period of a stay, its next payment date, or both. */
class OdemeDegistirNotifier extends AsyncNotifier<OdemeDegistirDurumu> {
  constructor(private readonly konaklamaId: string) {
    super()
  }

  override async build(): Promise<OdemeDegistirDurumu> {
    // Makes the build depend on the repository; `#oku` itself only reads it.
    this.ref.watch(konaklamaRepositoryProvider)
    return { ...deger(await this.#oku()), gonderiliyor: false, tamam: false }
  }

  /** Takes what was chosen, also where it is what the stay seems to have. */
  async kaydet(periyot: OdemePeriyot | undefined, tarih: TarihSaat | undefined): Promise<void> {
    const { ref } = this
    const durum = this.state.current
    // Nothing is sent before the first read has given a state, during a save, or after one that
    // succeeded.
    if (!durum || durum.gonderiliyor || durum.tamam) return
    const yayinla = (alanlar: Partial<OdemeDegistirDurumu>) => {
      // Builds on the state from before the save, not on the present one. So the final publish
      // sets `gonderiliyor` back to false by itself, and an old error goes unless a new one is
      // given.
      this.state = AsyncValue.data({ ...durum, hata: undefined, ...alanlar })
    }
    if (!periyot && !tarih) {
      yayinla({ hata: 'Değişiklik yok.' })
      return
    }
    yayinla({ gonderiliyor: true })
    const sonuc = await this.#gonder({ periyot, tarih }, durum)
    // The provider may have been disposed of during the requests, and then there is no state to
    // set.
    if (ref.mounted) yayinla(sonuc)
  }

  async #oku(): Promise<Sonuc<OdemeBilgileri>> {
    const depo = this.ref.read(konaklamaRepositoryProvider)
    // Both reads run at once. Where both fail, the error of the stay is the one reported.
    const [konaklama, oneri] = await Promise.all([
      depo.detay(this.konaklamaId),
      depo.sonrakiOdemeOnerisi(this.konaklamaId),
    ])
    if (konaklama instanceof Basarisiz) return konaklama
    return oneri instanceof Basarisiz
      ? oneri
      : new Basarili({ oneri: oneri.deger, periyot: konaklama.deger.periyot })
  }

  /** Sends one change after the other. Gives what came of them. */
  async #gonder(istenen: Istenen, gorulen: OdemeBilgileri): Promise<Partial<OdemeDegistirDurumu>> {
    const { ref, konaklamaId } = this
    const { periyot, tarih } = istenen
    const depo = ref.read(konaklamaRepositoryProvider)
    const okunan = await this.#oku()
    if (okunan instanceof Basarisiz) return { hata: eylemHatasi(okunan.hata, true) }
    const simdiki = okunan.deger
    // The present values go into the state together with the message. The next save is compared
    // with them, so a user who has seen them can save again without meeting the same conflict.
    if (baskasiDegistirdi(gorulen, simdiki, istenen)) return { ...simdiki, hata: simdikiHali(simdiki) }

    let { oneri } = simdiki
    // A period that the stay already has is not sent again: with 'aylik' chosen and 'aylik' just
    // read, only the date is left to send.
    const yeniPeriyot = simdiki.periyot === periyot ? undefined : periyot
    if (yeniPeriyot) {
      const sonuc = await degistir(ref, {
        gonder: () => depo.odemePeriyoduDegistir(konaklamaId, yeniPeriyot),
        olduMu: () => okunanda(depo.detay(konaklamaId), (son) => son.periyot === yeniPeriyot),
      })
      // Without a confirmed period the date is not sent.
      if (sonuc.durum !== 'tamam') return { hata: sonuc.hata }
    }
    if (!tarih || !ref.mounted) return { tamam: true }
    // Keeps the part that went through. With the new period in the state, a second try finds it
    // already set and goes on to the date. `oneri` is looked up when this is called, so it is the
    // newer one once that has been read.
    const yarida = (hata: string) => ({ oneri, periyot: periyot ?? simdiki.periyot, hata })
    const degismedi = yeniPeriyot ? 'Periyot değişti, tarih değişmedi: ' : ''
    if (yeniPeriyot) {
      // The stay has another version since.
      const yeni = await depo.sonrakiOdemeOnerisi(konaklamaId)
      if (yeni instanceof Basarisiz) return yarida(degismedi + eylemHatasi(yeni.hata))
      oneri = yeni.deger
    }
    const sonuc = await degistir(ref, {
      gonder: () => depo.sonrakiOdemeTarihiDegistir(konaklamaId, tarih, oneri.damga),
      olduMu: () =>
        okunanda(depo.sonrakiOdemeOnerisi(konaklamaId), ({ mevcutTarih, damga }) => {
          // Three answers are possible: true for the wanted day, false where the stamp is still
          // the one that was sent, and undefined where the stamp has moved but the day is another,
          // which cannot be decided.
          if (ayniGunMu(mevcutTarih, tarih)) return true
          // The rent of a day that has come may have been written at once: then the next payment is a later one.
          return damga === oneri.damga ? false : undefined
        }),
    })
    if (sonuc.durum === 'tamam') return { tamam: true }
    // Only after a period change with an unknown outcome for the date is the user told to look
    // again. In other cases the error of the date request is shown, after a note on the period if
    // that was changed.
    const acik = yeniPeriyot && sonuc.durum === 'bilinmiyor'
    return yarida(acik ? tarihDeDegismisOlabilir : degismedi + sonuc.hata)
  }
}

/**
 * Two missing dates count as the same, a missing one and a given one do not.
 */
const ayniGunMu = (a: TarihSaat | undefined, b: TarihSaat | undefined) =>
  a === undefined || b === undefined ? a === b : ayniGun(a, b)

/** Whether the stay is neither as the user has seen it nor as they want it. */
function baskasiDegistirdi(gorulen: OdemeBilgileri, simdiki: OdemeBilgileri, istenen: Istenen): boolean {
  const { mevcutTarih } = simdiki.oneri
  // If the user saw 'gunluk' and wants 'aylik', finding either is no conflict, but 'haftalik' is.
  // A wish that is already fulfilled therefore passes.
  const periyotBilinen = [gorulen.periyot, istenen.periyot].includes(simdiki.periyot)
  const tarihBilinen = [gorulen.oneri.mevcutTarih, istenen.tarih].some((gun) => ayniGunMu(gun, mevcutTarih))
  return !periyotBilinen || !tarihBilinen
}

function simdikiHali({ periyot, oneri: { mevcutTarih } }: OdemeBilgileri): string {
  const periyotu = periyot ? odemePeriyotEtiketleri[periyot] : '—'
  return `Bu arada değişti: periyot ${periyotu}, sonraki ödeme ${Bicim.tarih(mevcutTarih)}. Kontrol edip tekrar kaydedin.`
}

export const odemeDegistirProvider = family((konaklamaId: string) =>
  asyncNotifierProvider(() => new OdemeDegistirNotifier(konaklamaId), { autoDispose: true }),
)
