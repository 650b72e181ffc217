import { degisenler } from '#common/core/kayit/degisenler.ts'
import { FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { sabitVeri } from '#common/core/veri/sunucu_verisi.ts'
import { family, notifierProvider } from '#common/platform/durum/provider.ts'
import type { StokBirimi } from '#product/shared/stok/stok_birimi.ts'
import {
  bosGirdi,
  girdidenBilgiler,
  karttanGirdi,
  type StokAlan,
  type StokGirdisi,
  type StokMetinleri,
} from '../model/stok_girdisi.ts'
import { type StokKarti, type StokKaydiIstegi, stokBilgileri } from '../model/stok_modelleri.ts'
import type { StokSinifi } from '../model/stok_sinifi.ts'
import { stokRepositoryProvider } from './stok_provider.ts'

interface StokFormuTemeli {
  /** The card being changed, as it was when the form opened; none for a new one. */
  kart: StokKarti | undefined
  /** The code that the server proposes for a new card. */
  onerilenKod: string | undefined
}

/** What the user has put into the form. What they have not touched is as on the card, or as the server proposes. */
export class StokFormu {
  readonly metinler: Partial<StokMetinleri> = {}
  readonly sinif?: StokSinifi
  readonly birim?: StokBirimi
  /** The last internal barcode that the server has proposed. */
  readonly uretilenBarkod?: string
  readonly denendi: boolean = false

  constructor(alanlar: Partial<StokFormu> = {}) {
    Object.assign(this, alanlar)
  }

  girdi({ kart, onerilenKod = '' }: StokFormuTemeli): StokGirdisi {
    const temel = kart ? karttanGirdi(kart) : bosGirdi
    return {
      metinler: { ...temel.metinler, ...(!kart && { kod: onerilenKod }), ...this.metinler },
      sinif: this.sinif ?? temel.sinif,
      birim: this.birim ?? temel.birim,
    }
  }

  istek(temel: StokFormuTemeli): StokKaydiIstegi {
    const { kart, onerilenKod } = temel
    const bilgileri = (girdi: StokGirdisi) => girdidenBilgiler(girdi, kart)
    const yazilan = bilgileri(this.girdi(temel))
    // What the form cannot show as it is on the card is no change.
    const bilgiler = kart
      ? { ...stokBilgileri(kart), ...degisenler(bilgileri(karttanGirdi(kart)), yazilan) }
      : yazilan
    return {
      kart,
      bilgiler,
      kodOtomatik: !kart && bilgiler.kod === onerilenKod,
      icBarkodOtomatik: this.uretilenBarkod !== undefined && bilgiler.icBarkod === this.uretilenBarkod,
    }
  }

  /** What to ask before a new internal barcode takes the place of another number; nothing where none is lost. */
  barkodUretOnayi({ kart }: StokFormuTemeli): string | undefined {
    if (kart?.icBarkod) {
      return `Bu kartın iç barkodu ${kart.icBarkod}. Yeni barkod üretilirse eski numarayla basılmış etiketler bu kartı bulamaz. Devam edilsin mi?`
    }
    const yazilan = this.metinler.icBarkod?.trim()
    if (!yazilan || yazilan === this.uretilenBarkod) return undefined
    return `İç Barkod alanındaki ${yazilan} değerinin üzerine seriden yeni barkod yazılacak. Devam edilsin mi?`
  }
}

class StokFormuNotifier extends FormNotifier<StokFormu> {
  constructor(private readonly sinif: StokSinifi | undefined) {
    super()
  }

  override build(): StokFormu {
    return new StokFormu({ sinif: this.sinif })
  }

  yaz(alan: StokAlan, metin: string): void {
    this.degistir({ metinler: { ...this.state.metinler, [alan]: metin } })
  }

  /** A code that the server has proposed, or none, makes room for that of the new kind. */
  sinifSec(sinif: StokSinifi, onerilenKod: string | undefined): void {
    const { kod = '', ...metinler } = this.state.metinler
    const kendiKodu = kod.trim() !== '' && kod !== onerilenKod
    this.degistir({ sinif, metinler: kendiKodu ? { ...metinler, kod } : metinler })
  }

  birimSec(birim: StokBirimi): void {
    this.degistir({ birim })
  }

  barkodUretildi(uretilenBarkod: string): void {
    this.degistir({ uretilenBarkod, metinler: { ...this.state.metinler, icBarkod: uretilenBarkod } })
  }
}

/** A card that exists has its id, a new one the kind that it starts with. */
type StokFormuAcilisi = { stokId: string } | { sinif: StokSinifi }

export const stokFormuProvider = family((acilis: StokFormuAcilisi) =>
  notifierProvider(() => new StokFormuNotifier('sinif' in acilis ? acilis.sinif : undefined), {
    autoDispose: true,
  }),
)

export const stokDuzenlemeProvider = family((stokId: string) =>
  sabitVeri((ref) => ref.watch(stokRepositoryProvider).detay(stokId)),
)

/** Without an answer the user types a code of their own. */
export const sonrakiStokKoduProvider = family((sinif: StokSinifi) =>
  sabitVeri((ref) => ref.watch(stokRepositoryProvider).sonrakiKod(sinif)),
)
