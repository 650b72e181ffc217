import { type ReactNode, useState } from 'react'
import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import type { AsyncProvider } from '#common/platform/durum/provider.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { BosDurum } from '../temel/bos_durum.tsx'
import { Durumlu } from '../temel/durumlu.tsx'
import { gercekKlavyeVar } from '../temel/klavye.ts'
import type { NorvaIkonu } from '../temel/norva_icon.tsx'
import { NorvaSatir } from '../temel/norva_satir.tsx'
import { AltYuzey, YuzeySatirlari } from '../yuzey/alt_yuzey.tsx'
import { AramaSatiri } from './arama_satiri.tsx'
import s from './aramali_secim.module.css'
import { HizliSuzgecSatiri } from './hizli_suzgec_satiri.tsx'

interface Secim<T, K> {
  baslik: string
  /** In the empty search field. */
  ipucu?: string
  bosMesaj: string
  bosIkon: NorvaIkonu
  /** What can be chosen from, of which the first one is offered at first. One alone is not shown. */
  turler?: readonly { deger: K; etiket: string }[]
  /** The server's answer to a search text; the empty text is a search too. */
  kaynak: (aranan: string, tur: K) => AsyncProvider<SayfaliListe<T>>
  satir: (secenek: T) => { id: string; baslik: string; altBaslik?: ReactNode; sagMetin?: string }
}

/** Lets the user choose from more than the device knows: the server searches. Nothing when dismissed. */
export function aramaliSecim<T, K = undefined>(
  overlays: Overlays,
  secim: Secim<T, K>,
): Promise<T | undefined> {
  return overlays.open<T>((kapat) => <AramaliSecim {...secim} onSec={kapat} />)
}

function AramaliSecim<T, K>({ turler = [], onSec, ...o }: Secim<T, K> & { onSec: (secenek: T) => void }) {
  const [aranan, setAranan] = useState('')
  const [tur, setTur] = useState(turler[0]?.deger as K)
  const sonuclar = o.kaynak(aranan, tur)
  return (
    <AltYuzey
      baslik={o.baslik}
      yuksek
      ust={
        <div className={s.sabit}>
          {turler.length > 1 && <HizliSuzgecSatiri suzgecler={turler} secili={tur} onChanged={setTur} />}
          <AramaSatiri ipucu={o.ipucu ?? 'Ara'} odakli={gercekKlavyeVar()} onDegisti={setAranan} />
        </div>
      }
    >
      <Durumlu deger={useWatch(sonuclar)} tekrar={sonuclar}>
        {({ satirlar, dahaVar }) =>
          satirlar.length > 0 ? (
            <>
              <YuzeySatirlari>
                {satirlar.map((secenek) => {
                  const { id, ...metinler } = o.satir(secenek)
                  return <NorvaSatir key={id} {...metinler} onTap={() => onSec(secenek)} />
                })}
              </YuzeySatirlari>
              {dahaVar && <p className={s.devami}>Diğerleri için arayın.</p>}
            </>
          ) : (
            <div role="status">
              <BosDurum mesaj={o.bosMesaj} ikon={o.bosIkon} />
            </div>
          )
        }
      </Durumlu>
    </AltYuzey>
  )
}
