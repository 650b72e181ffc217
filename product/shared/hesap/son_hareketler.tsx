/*
 * Shows the latest movements of an account below a heading with a button for the full list. The
 * caller decides how a movement looks, through Satir, and where the button leads, through onTumu.
 */
import type { ComponentType } from 'react'
import { useWatch } from '#common/platform/durum/react.ts'
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import type { HesapHareketi } from './hesap_modelleri.ts'
import { sonHareketlerProvider } from './hesap_repository.ts'

interface Ozellikler {
  hesapId: string
  /**
   * Gets the movement as its only prop, so KisaHareketSatiri and HareketSatiri both fit.
   */
  Satir: ComponentType<{ hareket: HesapHareketi }>
  onTumu: () => void
}

export function SonHareketler({ hesapId, Satir, onTumu }: Ozellikler) {
  // The same provider is watched and handed over as tekrar, so trying again concerns the very
  // account on show.
  const hareketler = sonHareketlerProvider(hesapId)
  return (
    <section>
      <BolumBasligi
        baslik="Son Hareketler"
        sagEk={<NorvaButton etiket="Tüm Hareketler" ikon={AppIcons.hareket} kompakt onPressed={onTumu} />}
      />
      <Durumlu deger={useWatch(hareketler)} tekrar={hareketler} bosMesaj="Hareket yok." eskisiKalsin kompakt>
        {(liste) => (
          <NorvaSatirGrubu>
            {liste.map((hareket, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a movement may have no id
              <Satir key={i} hareket={hareket} />
            ))}
          </NorvaSatirGrubu>
        )}
      </Durumlu>
    </section>
  )
}
