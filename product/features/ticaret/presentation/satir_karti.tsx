import { memo, useId } from 'react'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { DuzIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import { NorvaSatir, SatirBasligi } from '#common/widgets/temel/norva_satir.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import type { BelgeFormuNotifier } from '../application/belge_formu_notifier.ts'
import type { SatirGirdisi } from '../application/satir_girdisi.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import { satirBasligi } from '../model/ticari_belge.ts'
import { SatirBilgisi } from './satir_bilgisi.tsx'
import { satirDuzenle } from './satir_editoru.tsx'
import s from './ticaret.module.css'

interface Ozellikler {
  tur: BelgeTanimi
  satir: SatirGirdisi
  islemler: BelgeFormuNotifier
  /** It can only be looked at. */
  sabit: boolean
}

/** A line of the form. Drawn again only when it is itself another one: there may be many of them. */
export const SatirKarti = memo(function SatirKarti({ tur, satir, islemler, sabit }: Ozellikler) {
  const overlays = useOverlays()
  const { stokEtiketi, aciklama, sayi = 0, fiyat = 0 } = satir
  const hata = satir.hata(tur)?.mesaj
  const baslikId = useId()
  const bildirim = useKisaBildirim()
  const duzenle = async () => {
    const yeni = await satirDuzenle(overlays, tur, satir)
    if (yeni) islemler.satirYaz(yeni)
  }
  return (
    <div className={s.satir}>
      <SatirBasligi value={baslikId}>
        <NorvaSatir
          baslik={satirBasligi(satir)}
          altBaslik={
            // Only a line that was stored elsewhere can have one.
            hata ? (
              <span className={s.hata}>{hata}</span>
            ) : (
              // As it is sent: "1.250" was typed for one and a quarter.
              <SatirBilgisi
                aciklama={stokEtiketi && aciklama}
                miktar={sayi}
                fiyat={fiyat}
                uyari={fiyat === 0 ? 'Fiyatsız' : undefined}
              />
            )
          }
          cizgisiz
          onTap={sabit ? undefined : () => void duzenle()}
        />
      </SatirBasligi>
      {!sabit && (
        <DuzIkonDugmesi
          ikon={AppIcons.delete}
          etiket="Satırı sil"
          renk="var(--delete-vurgu)"
          aciklayan={baslikId}
          onPressed={() => {
            islemler.satirSil(satir.anahtar)
            bildirim.duyur(`${satirBasligi(satir)} silindi.`)
          }}
        />
      )}
    </div>
  )
})
