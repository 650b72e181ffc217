import { useState } from 'react'
import { icerir } from '#common/core/l10n/katla.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { BosDurum } from '../temel/bos_durum.tsx'
import { gercekKlavyeVar } from '../temel/klavye.ts'
import { NorvaSatir } from '../temel/norva_satir.tsx'
import { AltYuzey, YuzeySatirlari } from '../yuzey/alt_yuzey.tsx'
import { AramaSatiri } from './arama_satiri.tsx'
import arama from './aramali_secim.module.css'
import s from './secim_sayfasi.module.css'

export interface Secenek {
  readonly id: string
  readonly metin: string
}

/** Lets the user search a list and choose from it. Resolves with the `id`, or with nothing when dismissed. */
export function secimSayfasi(
  overlays: Overlays,
  baslik: string,
  secenekler: readonly Secenek[],
  { bosMesaj = 'Kayıt yok.' } = {},
): Promise<string | undefined> {
  return overlays.open<string>((kapat) => (
    <SecimSayfasi baslik={baslik} secenekler={secenekler} bosMesaj={bosMesaj} onSec={kapat} />
  ))
}

interface SayfaOzellikleri {
  baslik: string
  secenekler: readonly Secenek[]
  bosMesaj: string
  onSec: (id: string) => void
}

function SecimSayfasi({ baslik, secenekler, bosMesaj, onSec }: SayfaOzellikleri) {
  const [aranan, setAranan] = useState('')
  const gosterilen = secenekler.filter(({ metin }) => icerir(metin, aranan))
  return (
    <AltYuzey
      baslik={baslik}
      yuksek
      ust={
        <div className={arama.ust}>
          <AramaSatiri ipucu="Ara" gecikme={0} odakli={gercekKlavyeVar()} onDegisti={setAranan} />
        </div>
      }
    >
      {gosterilen.length > 0 ? (
        <YuzeySatirlari>
          {gosterilen.map(({ id, metin }) => (
            <div key={id} className={s.satir}>
              <NorvaSatir baslik={metin} onTap={() => onSec(id)} />
            </div>
          ))}
        </YuzeySatirlari>
      ) : (
        <BosDurum mesaj={bosMesaj} ikon={AppIcons.list} />
      )}
    </AltYuzey>
  )
}
