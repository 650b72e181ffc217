/*
 * Works out all that a payment form shows and sends from its typed texts, the debts open now and
 * the money accounts. Each open debt becomes a line with its amount, account and error; the filled
 * lines then give the total and the receipt lines. Nothing is stored, so a debt that changes
 * meanwhile shows its effect at the next call. Errors are ranked: the total comes first, then the
 * lines, then a form with no amount at all.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { Para } from '#common/core/para/para.ts'
import { etkinHesap, hesapYok, type ParaHesaplari } from '#product/shared/kasa/para_hesabi.ts'
import { tutarMetni, yazilanTutar } from '#product/shared/kasa/yazilan_tutar.ts'
import { type AcikBorc, type AcikBorclar, borcAdi, devirId } from './acik_borc.ts'
import type { KalemHatasi, MakbuzKalemi } from './makbuz_istegi.ts'
import { dusenTutarlar, type OdemeFormu, odemeSatirlari, tutarlarToplami } from './odeme_formu.ts'
import type { OdemeTanimi } from './odeme_tanimi.ts'

export interface OdemeSatiri {
  readonly borc: AcikBorc
  /** What stands in its amount field. */
  readonly metin: string
  /** Zero where the text is no amount. */
  readonly tutar: Para
  readonly hesapId: string | undefined
  readonly hata: KalemHatasi | undefined
}

/** What a form comes to. The screen shows this, and the receipt is made of the same lines. */
export interface OdemeHesabi {
  readonly satirlar: readonly OdemeSatiri[]
  /** What the lines add up to. */
  readonly toplam: Para
  /** What stands in the field of the total. */
  readonly toplamMetni: string
  readonly toplamHatasi: string | undefined
  /** Amounts that are gone, because their debts are. */
  readonly dusenler: string | undefined
  /** What keeps the form from being saved. */
  readonly hata: string | undefined
  /**
   * Filled lines that have an account, even where an amount is too large, so they are fit to send
   * only while hata is undefined.
   */
  readonly kalemler: readonly MakbuzKalemi[]
}

const tutarYok = 'Tutar girin.'
const tutarda = (mesaj: string): KalemHatasi => ({ alan: 'tutar', mesaj })

export function odemeHesabi(
  form: OdemeFormu,
  tanim: OdemeTanimi,
  borclar: AcikBorclar,
  secenekler: ParaHesaplari,
): OdemeHesabi {
  const satirlar = odemeSatirlari(form, borclar).map(({ borc, metin }): OdemeSatiri => {
    const tutar = yazilanTutar(metin)
    const hesapId = etkinHesap(secenekler, form.kanal, form.satirHesaplari[borc.id], form.hesapId)
    return {
      borc,
      metin,
      tutar: tutar ?? Para.sifir,
      hesapId,
      hata: satirHatasi(tanim, borc, tutar, hesapId),
    }
  })
  // Text that is no amount counts as zero here and drops out, but the error on its line still
  // blocks the form.
  const dolular = satirlar.filter(({ tutar }) => tutar.kurus > 0)
  const toplam = Para.topla(dolular.map(({ tutar }) => tutar))
  const toplamHatasi = toplaminHatasi(form, tanim)
  const hata =
    toplamHatasi ?? (satirlar.some((satir) => satir.hata) ? 'Satırlardaki hataları düzeltin.' : undefined)
  // The first field is where an amount is missing.
  const eksik = form.denendi && !hata && dolular.length === 0 ? tutarYok : undefined
  // The typed total stays while it is wrong or equals the sum of the lines; otherwise the sum
  // replaces it. If 120 was spread as 100 and 20 and the first debt closes, the field shows 20,00.
  return {
    satirlar:
      borclar.satirlar.length > 0
        ? satirlar
        : satirlar.map((satir) => ({ ...satir, hata: satir.hata ?? (eksik && tutarda(eksik)) })),
    toplam,
    toplamMetni: toplamHatasi || yazilanToplam(form)?.esit(toplam) ? form.toplam! : tutarMetni(toplam),
    toplamHatasi: toplamHatasi ?? eksik,
    dusenler: dusenlerMetni(form, borclar),
    hata: hata ?? (dolular.length === 0 ? 'En az bir ödeme kalemi ekleyin.' : undefined),
    kalemler: dolular.flatMap(({ borc, tutar, hesapId }) =>
      hesapId
        ? [{ kaynakBelgeId: borc.kaynakBelgeId, belge: borcAdi(borc), karsiHesapId: hesapId, tutar }]
        : [],
    ),
  }
}

/**
 * Undefined both where no total stands and where it cannot be read, so toplaminHatasi tests
 * form.toplam first.
 */
const yazilanToplam = ({ toplam }: OdemeFormu) => (toplam === undefined ? undefined : yazilanTutar(toplam))

function toplaminHatasi(form: OdemeFormu, tanim: OdemeTanimi): string | undefined {
  if (form.toplam === undefined) return undefined
  const yazilan = yazilanToplam(form)
  if (!yazilan) return tutarYok
  // Adds up the stored amounts, also those whose debts have closed since. A debt that closes thus
  // does not make the total look too large; only a sum that found no room when typed does.
  const dagitilan = tutarlarToplami(form.tutarlar)
  return yazilan.kurus > dagitilan.kurus ? tanim.toplamAsimi : undefined
}

/**
 * An amount that cannot be read is named too, but adds nothing to the sum.
 */
function dusenlerMetni(form: OdemeFormu, borclar: AcikBorclar): string | undefined {
  const dusenler = dusenTutarlar(form, borclar)
  const adlar = Object.values(dusenler).map(({ ad }) => ad)
  if (adlar.length === 0) return undefined
  return `${adlar.join(', ')} artık açık değil; ${Bicim.para(tutarlarToplami(dusenler))} formdan çıkarıldı.`
}

/**
 * The order matters: an empty line is done before its account is looked at, so it needs none. The
 * line for the balance outside documents takes the message of the total, as it has no document to
 * name.
 */
function satirHatasi(
  tanim: OdemeTanimi,
  borc: AcikBorc,
  tutar: Para | undefined,
  hesapId: string | undefined,
): KalemHatasi | undefined {
  if (!tutar) return tutarda(tutarYok)
  if (tutar.kurus === 0) return undefined
  if (tutar.kurus > borc.kalan.kurus)
    return tutarda(borc.id === devirId ? tanim.toplamAsimi : tanim.belgeAsimi)
  return hesapId ? undefined : hesapYok
}
