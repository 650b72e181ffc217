import { Para } from '#common/core/para/para.ts'
import { etkinHesap, type ParaHesaplari } from '#product/shared/kasa/para_hesabi.ts'
import { tutarMetni, yazilanTutar } from '#product/shared/kasa/yazilan_tutar.ts'
import { type AcikBorc, type AcikBorclar, borcAdi } from './acik_borc.ts'
import type { MakbuzKalemi } from './makbuz_istegi.ts'
import { devirId, kalanToplam, type OdemeFormu, odemeSatirlari } from './odeme_formu.ts'
import type { OdemeTanimi } from './odeme_tanimi.ts'

export interface OdemeSatiri {
  readonly borc: AcikBorc
  /** What stands in its amount field. */
  readonly metin: string
  /** Zero where the text is no amount. */
  readonly tutar: Para
  /** The money account it goes through. */
  readonly hesapId: string | undefined
  readonly hata: string | undefined
}

/** What a form comes to. The screen shows this, and the receipt is made of the same lines. */
export interface OdemeHesabi {
  readonly satirlar: readonly OdemeSatiri[]
  /** What the lines add up to. */
  readonly toplam: Para
  /** What stands in the field of the total. */
  readonly toplamMetni: string
  readonly toplamHatasi: string | undefined
  /** What keeps the form from being saved. */
  readonly hata: string | undefined
  /** The lines of the receipt. */
  readonly kalemler: readonly MakbuzKalemi[]
}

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
  const dolular = satirlar.filter(({ tutar }) => tutar.kurus > 0)
  const toplam = Para.topla(dolular.map(({ tutar }) => tutar))
  const toplamHatasi = toplaminHatasi(form, tanim, borclar)
  return {
    satirlar,
    toplam,
    toplamMetni: form.toplam?.metin ?? tutarMetni(toplam),
    toplamHatasi,
    hata:
      toplamHatasi ??
      (satirlar.some(({ hata }) => hata) ? 'Satırlardaki hataları düzeltin.' : undefined) ??
      (dolular.length === 0 ? 'En az bir ödeme kalemi ekleyin.' : undefined),
    kalemler: dolular.flatMap(({ borc, tutar, hesapId }) =>
      hesapId
        ? [{ kaynakBelgeId: borc.kaynakBelgeId, belge: borcAdi(borc), karsiHesapId: hesapId, tutar }]
        : [],
    ),
  }
}

function toplaminHatasi(
  { toplam }: OdemeFormu,
  tanim: OdemeTanimi,
  borclar: AcikBorclar,
): string | undefined {
  if (!toplam) return undefined
  if (!yazilanTutar(toplam.metin)) return 'Tutar girin.'
  return toplam.tutar && toplam.tutar.kurus > kalanToplam(borclar).kurus ? tanim.toplamAsimi : undefined
}

function satirHatasi(
  tanim: OdemeTanimi,
  borc: AcikBorc,
  tutar: Para | undefined,
  hesapId: string | undefined,
): string | undefined {
  if (!tutar) return 'Tutar girin.'
  if (tutar.kurus === 0) return undefined
  if (tutar.kurus > borc.kalan.kurus) return borc.id === devirId ? tanim.toplamAsimi : tanim.belgeAsimi
  return hesapId ? undefined : 'Kasa/banka seçin.'
}
