/*
 * Draws one numbered line of a form with its account, amount and description. It keeps no input of
 * its own: values and errors come in as props, and an edit goes up through `onDegisti` and shows
 * once the parent renders the line again. Removal goes up through `onSil` and is followed by a
 * short notice.
 */
import { useId } from 'react'
import { alandaki } from '#common/core/kayit/alan_hatasi.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { DuzIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { HesapSecici } from '#product/shared/kasa/hesap_secici.tsx'
import type { ParaHesabi } from '#product/shared/kasa/para_hesabi.ts'
import { TutarAlani } from '#product/shared/kasa/tutar_alani.tsx'
import type { KalemHatasi } from '../model/makbuz_istegi.ts'
import type { TediyeSatiri } from '../model/tediye_formu.ts'
import s from './makbuz.module.css'

interface Ozellikler {
  /** Counted from 1. */
  sira: number
  satir: TediyeSatiri
  /**
   * The account to show as picked. It comes apart from `satir`, whose own `hesapId` is not read
   * here, though a new choice goes back as `hesapId`.
   */
  hesapId: string | undefined
  hesaplar: readonly ParaHesabi[]
  hata: KalemHatasi | undefined
  /**
   * Gets just the field that was edited, so the receiver has to merge it into the line.
   */
  onDegisti: (alanlar: Partial<TediyeSatiri>) => void
  /** Without it the line stays. */
  onSil: (() => void) | undefined
}

export function TediyeSatirEditoru({ sira, satir, hesapId, hesaplar, hata, onDegisti, onSil }: Ozellikler) {
  const ad = `Satır ${sira}`
  const adId = useId()
  const bildirim = useKisaBildirim()
  // `ad` belongs to the current render, so the notice names the number the line had when it was
  // removed, even if the remaining lines move up.
  const sil = () => {
    onSil?.()
    bildirim.duyur(`${ad} silindi.`)
  }
  return (
    <NorvaCard>
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset has no box of its own here */}
      <div role="group" aria-labelledby={adId} className={s.satir}>
        <div className={s.toplam}>
          <h3 id={adId} className={s.satirAdi}>
            {ad}
          </h3>
          {onSil && (
            <DuzIkonDugmesi ikon={AppIcons.delete} etiket="Kaldır" aciklayan={adId} onPressed={sil} />
          )}
        </div>
        <HesapSecici
          hesaplar={hesaplar}
          secili={hesapId}
          hata={alandaki(hata, 'hesap')}
          onSec={(id) => onDegisti({ hesapId: id })}
        />
        <TutarAlani
          etiket="Tutar"
          deger={satir.tutar}
          hata={alandaki(hata, 'tutar')}
          onDegisti={(tutar) => onDegisti({ tutar })}
        />
        <MetinAlani
          etiket="Açıklama"
          deger={satir.aciklama}
          onDegisti={(aciklama) => onDegisti({ aciklama })}
        />
      </div>
    </NorvaCard>
  )
}
