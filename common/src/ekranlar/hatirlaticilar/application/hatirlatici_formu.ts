import type { AlanHatasi } from '#common/core/kayit/alan_hatasi.ts'
import { type FormGirdisi, FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { family, notifierProvider } from '#common/platform/durum/provider.ts'
import type { SecilenDosya } from '#common/widgets/dosya/dosya_secici.ts'
import type { DuzenlenenKayit, HatirlaticiGirdisi } from '../model/hatirlatici_modelleri.ts'
import { tekrarsiz } from '../model/hatirlatici_tekrari.ts'
import type { AcilanHatirlatici, HatirlaticiTuru } from '../model/hatirlatici_turu.ts'
import { hizliZamanHesapla } from '../model/hizli_zaman.ts'
import type { HatirlaticiIstegi } from './hatirlatici_kaydi.ts'
import { duzenlenenKayitProvider } from './hatirlatici_provider.ts'

export interface HatirlaticiFormu extends HatirlaticiGirdisi, FormGirdisi {
  readonly tur: HatirlaticiTuru
  /** The stored record that is being edited, as it was before; none for a new one. */
  readonly kayit?: DuzenlenenKayit | undefined
  /** An hour from whenever it is saved, instead of `zaman`. */
  readonly birSaatSonra?: boolean | undefined
  /** Files that are chosen, but not yet on the server. */
  readonly bekleyenler: readonly SecilenDosya[]
  /** A file is being chosen, or a photo made smaller: a save would go without it. */
  readonly dosyaSeciliyor: boolean
}

class HatirlaticiFormuNotifier extends FormNotifier<HatirlaticiFormu> {
  constructor(private readonly acilan: AcilanHatirlatici) {
    super()
  }

  override build(): HatirlaticiFormu {
    const { tur, id, musteriyeGorunur } = this.acilan
    const kayit = id === undefined ? undefined : this.ref.read(duzenlenenKayitProvider({ tur, id })).current
    const girdi: HatirlaticiGirdisi & FormZamani = kayit?.girdi ?? {
      baslik: '',
      aciklama: '',
      birSaatSonra: true,
      tekrar: tekrarsiz,
      gorunurluk: 'yalnizBen',
    }
    return {
      ...girdi,
      ...(musteriyeGorunur && { gorunurluk: 'isletme' }),
      tur,
      kayit,
      bekleyenler: [],
      dosyaSeciliyor: false,
      denendi: false,
    }
  }

  /** Whatever was being chosen is lost. */
  override geriYukle(girdi: HatirlaticiFormu): void {
    super.geriYukle({ ...girdi, dosyaSeciliyor: false })
  }
}

export const hatirlaticiFormuProvider = family((acilan: AcilanHatirlatici) =>
  notifierProvider(() => new HatirlaticiFormuNotifier(acilan), { autoDispose: true }),
)

export type FormZamani = Pick<HatirlaticiFormu, 'zaman' | 'birSaatSonra'>

/** When the reminder is due if it is saved now. */
export function formZamani({ zaman, birSaatSonra }: FormZamani, simdi: Temporal.PlainDateTime) {
  return birSaatSonra ? hizliZamanHesapla('birSaat', simdi) : zaman
}

/** The first thing that keeps the form from being saved. A record without a title or a time may stay without. */
export function formHatasi({
  baslik,
  tur,
  zaman,
  birSaatSonra,
  kayit,
}: HatirlaticiFormu): AlanHatasi<'baslik' | 'zaman'> | undefined {
  if (!baslik.trim() && baslik !== kayit?.girdi.baslik) return { alan: 'baslik', mesaj: 'Başlık zorunludur.' }
  const zamanGerekli = tur === 'hatirlatici' && (!kayit || kayit.girdi.zaman)
  return zamanGerekli && !zaman && !birSaatSonra ? { alan: 'zaman', mesaj: 'Zaman seçin.' } : undefined
}

/** What is to be saved, or why it cannot be. */
export function formIstegi(form: HatirlaticiFormu): HatirlaticiIstegi | string {
  const { baslik, aciklama, tur, tekrar, gorunurluk, kayit, birSaatSonra } = form
  const zaman = tur === 'not' ? undefined : form.zaman
  const girdi = { baslik, aciklama, zaman, tekrar, gorunurluk }
  return formHatasi(form)?.mesaj ?? { tur, girdi, kayit, birSaatSonra: tur !== 'not' && birSaatSonra }
}
