import { Basarili } from '#common/core/errors/sonuc.ts'
import { FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { dolu } from '#common/core/model/metin.ts'
import { secenekVerisi, sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { tazele } from '#common/core/veri/tazelik.ts'
import { family, notifierProvider, type Ref } from '#common/platform/durum/provider.ts'
import { sameValue } from '#common/platform/durum/value_key.ts'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'
import { etkinHesap, type ParaHesaplari } from '#product/shared/kasa/para_hesabi.ts'
import { type CikisFormu, type CikisOnizleme, iadeVar } from '../model/konaklama_islem_modelleri.ts'
import type { CikisIstegi } from '../model/konaklama_istegi.ts'
import { konaklamaIslemRepositoryProvider } from './konaklama_islem_provider.ts'
import { formuYaDaSonu } from './konaklama_sonu.ts'

export class CikisFormuGirdisi {
  /** Only where the user has picked one. */
  readonly tarih?: Temporal.PlainDateTime
  /** Only where the user has picked one; see `etkinIadeHesabi`. */
  readonly iadeHesapId?: string
  readonly iadeKanali: OdemeKanali = 'nakit'
  readonly notlar: string = ''
  /** The guest was asked to pay first: whoever leaves the form then has begun the check-out, and not ended it. */
  readonly tahsilatta: boolean = false
  /** The refund that the user agreed to. */
  readonly onay?: CikisOnizleme
  readonly denendi: boolean = false

  constructor(alanlar: Partial<CikisFormuGirdisi> = {}) {
    Object.assign(this, alanlar)
  }

  /** The account that pays: the picked one, else that of the channel. */
  etkinIadeHesabi(secenekler: ParaHesaplari | undefined): string | undefined {
    return secenekler && etkinHesap(secenekler, this.iadeKanali, this.iadeHesapId)
  }

  /** An agreement holds for the figures and the day it was given for, and for no others. */
  onayliMi(onizleme: CikisOnizleme): boolean {
    return sameValue(this.onay, onizleme)
  }

  /** The check-out, or the first thing that keeps the form from being saved. */
  istek(
    { konaklamaId, cariHesapId }: Pick<CikisFormu, 'konaklamaId' | 'cariHesapId'>,
    onizleme: CikisOnizleme | undefined,
    secenekler: ParaHesaplari | undefined,
  ): CikisIstegi | string {
    if (!onizleme) return 'Çıkış önizlemesi alınamadı.'
    const iade = iadeVar(onizleme)
    if (iade && !this.etkinIadeHesabi(secenekler)) return 'İade Hesabı (Kasa/Banka) zorunlu alan'
    if (iade && !this.onayliMi(onizleme)) return 'İadeyi onaylayın.'
    return {
      tur: 'cikis',
      konaklamaId,
      cariHesapId,
      cikisTarihi: onizleme.gun,
      iade,
      ...(iade && { iadeHesapId: this.etkinIadeHesabi(secenekler), iadeKanali: this.iadeKanali }),
      gorulen: onizleme,
      notlar: dolu(this.notlar),
    }
  }
}

export class CikisFormuNotifier extends FormNotifier<CikisFormuGirdisi> {
  override build(): CikisFormuGirdisi {
    return new CikisFormuGirdisi()
  }

  /** The figures may have changed meanwhile: a rescued form has to be agreed to again. */
  override geriYukle(girdi: CikisFormuGirdisi): void {
    super.geriYukle(girdi)
    this.degistir({ onay: undefined })
  }

  /** A default account makes room for that of the new channel; one of the user's own choice stays. */
  iadeKanaliSec(iadeKanali: OdemeKanali, secenekler: ParaHesaplari): void {
    const { iadeHesapId } = this.state
    const varsayilan = [secenekler.varsayilanKasaId, secenekler.varsayilanBankaId].includes(iadeHesapId)
    this.degistir({ iadeKanali, iadeHesapId: varsayilan ? undefined : iadeHesapId })
  }
}

export const cikisFormuGirdisiProvider = family((_konaklamaId: string) =>
  notifierProvider(() => new CikisFormuNotifier(), { autoDispose: true }),
)

export const cikisFormuProvider = family((konaklamaId: string) =>
  secenekVerisi((ref) =>
    formuYaDaSonu(ref, konaklamaId, ref.watch(konaklamaIslemRepositoryProvider).cikisFormu(konaklamaId)),
  ),
)

export const cikisOnizlemeProvider = family(
  ({ konaklamaId, gun }: { konaklamaId: string; gun: Temporal.PlainDateTime }) =>
    sunucuVerisi((ref) => ref.watch(konaklamaIslemRepositoryProvider).cikisOnizle(konaklamaId, gun)),
)

/** The figures right before the guest is asked to pay: a colleague may have taken the money since they were read. */
export async function odemeOncesi(
  ref: Pick<Ref, 'read'>,
  konaklamaId: string,
  gorulen: CikisOnizleme,
): Promise<CikisOnizleme> {
  const simdiki = await ref.read(konaklamaIslemRepositoryProvider).cikisOnizle(konaklamaId, gorulen.gun)
  if (!(simdiki instanceof Basarili)) return gorulen
  if (!sameValue(simdiki.deger, gorulen)) tazele(ref)
  return simdiki.deger
}

export const iadeSecenekleriProvider = secenekVerisi((ref) =>
  ref.watch(konaklamaIslemRepositoryProvider).iadeSecenekleri(),
)
