/*
 * Draws a list's search field together with its date filters, and keeps no filter of its own: the
 * filter in force comes in by props and changes go out through callbacks. The calendar button
 * opens a sheet that edits a draft; what one of its buttons hands to `onSec` becomes the result of
 * `overlays.open` and goes on to the list. The chips below the field skip the draft and report a
 * removed date at once. Button and chips pass the date filter whole, so a change to one date has
 * to carry the others along.
 */
import { useState } from 'react'
import type { TarihAraligi } from '#common/core/model/tarih_araligi.ts'
import {
  aralikMetni,
  type FiltreTarihAlani,
  filtreTarihAlanlari,
  type TarihFiltresi,
  tarihFiltresiEtkin,
} from '#common/core/model/tarih_filtresi.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { aralikSec } from '../alan/takvim_ac.tsx'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaButton } from '../temel/norva_button.tsx'
import { NorvaIcon } from '../temel/norva_icon.tsx'
import { DuzIkonDugmesi } from '../temel/norva_ikon_dugmesi.tsx'
import { NorvaSatir } from '../temel/norva_satir.tsx'
import { AltYuzey, YuzeySatirlari } from '../yuzey/alt_yuzey.tsx'
import { ListeAramaSatiri } from './arama_satiri.tsx'
import { ListeSimgeDugmesi } from './liste_simge_dugmesi.tsx'
import { useSonHali } from './son_hali.ts'
import { SuzgecCipi, SuzgecCipleri } from './suzgec_cipi.tsx'
import s from './tarih_filtresi.module.css'

interface AramaVeTarih {
  readonly arama: string
  readonly tarih: TarihFiltresi
}

interface AramaOzellikleri {
  ipucu: string
  filtre: AramaVeTarih
  /**
   * Holds just the part that changed, `{ arama }` or `{ tarih }`, so the receiver has to merge it
   * into its filter rather than replace it.
   */
  onDegisti: (degisen: Partial<AramaVeTarih>) => void
}

/** The search field of a list that dates can narrow down as well. */
export function TarihliArama({ ipucu, filtre, onDegisti }: AramaOzellikleri) {
  const tarihle = (tarih: TarihFiltresi) => onDegisti({ tarih })
  return (
    <>
      <ListeAramaSatiri
        ipucu={ipucu}
        baslangic={filtre.arama}
        onDegisti={(arama) => onDegisti({ arama })}
        ek={<TarihDugmesi filtre={filtre.tarih} onChanged={tarihle} />}
      />
      <TarihCipleri filtre={filtre.tarih} onChanged={tarihle} />
    </>
  )
}

interface Ozellikler {
  filtre: TarihFiltresi
  onChanged: (filtre: TarihFiltresi) => void
}

/** Carries a dot while a date narrows the list down. */
function TarihDugmesi({ filtre, onChanged }: Ozellikler) {
  const overlays = useOverlays()
  // While the sheet is open the list may learn what has just been typed: the callback of now would undo it.
  const son = useSonHali(onChanged)
  const ac = async () => {
    // `kapat` goes in as `onSec`, so the filter a button passes is what this promise resolves to.
    const yeni = await overlays.open<TarihFiltresi>((kapat) => <TarihSayfasi filtre={filtre} onSec={kapat} />)
    // "Temizle" yields `{}`, which is truthy and so reaches the list as an empty filter; a sheet
    // closed with no result changes nothing. `son.current` is read after the wait, not before it.
    if (yeni) son.current(yeni)
  }
  return (
    <ListeSimgeDugmesi
      ikon={AppIcons.tarih}
      ipucu="Tarih"
      isaret={tarihFiltresiEtkin(filtre)}
      onTap={() => void ac()}
    />
  )
}

/** Works on a copy: the list learns of it by one of the two buttons. */
function TarihSayfasi({ filtre, onSec }: { filtre: TarihFiltresi; onSec: (yeni: TarihFiltresi) => void }) {
  const overlays = useOverlays()
  // `useState` takes `filtre` for the first render alone: a filter that changes while the sheet is
  // open does not overwrite the draft.
  const [taslak, setTaslak] = useState(filtre)
  const aralikAl = async (alan: FiltreTarihAlani, baslik: string) => {
    const aralik = await aralikSec(overlays, { baslik, deger: taslak[alan] })
    // The calendar was awaited, so `taslak` in this closure may be out of date; the updater starts
    // from the draft as it is now. Without a chosen range the old one stays.
    if (aralik) setTaslak((onceki) => ({ ...onceki, [alan]: aralik }))
  }
  return (
    <AltYuzey
      baslik="Tarih"
      alt={
        <div className={s.dugmeler}>
          <NorvaButton etiket="Temizle" ikon={AppIcons.clearFilters} onPressed={() => onSec({})} />
          <NorvaButton etiket="Uygula" rol="create" ikon={AppIcons.filter} onPressed={() => onSec(taslak)} />
        </div>
      }
    >
      <YuzeySatirlari>
        {filtreTarihAlanlari.map(({ alan, etiket, kisaEtiket }) => {
          // With no range the row reads 'Tümü' and has no button to remove it.
          const aralik = taslak[alan]
          return (
            <div key={alan} className={s.satir}>
              <NorvaSatir
                baslik={etiket}
                altBaslik={aralik ? <AralikMetni aralik={aralik} /> : 'Tümü'}
                onEk={<NorvaIcon ikon={AppIcons.tarih} boyut={20} />}
                cizgisiz
                onTap={() => void aralikAl(alan, etiket)}
              />
              {aralik && (
                <DuzIkonDugmesi
                  ikon={AppIcons.close}
                  etiket={`${kisaEtiket} süzgecini kaldır`}
                  onPressed={() => setTaslak({ ...taslak, [alan]: undefined })}
                />
              )}
            </div>
          )
        })}
      </YuzeySatirlari>
    </AltYuzey>
  )
}

/** The dates that narrow the list down, each with a button that takes it away. */
function TarihCipleri({ filtre, onChanged }: Ozellikler) {
  // Keeps an empty `ul` off the page when no date is in force.
  if (!tarihFiltresiEtkin(filtre)) return null
  return (
    <SuzgecCipleri>
      {filtreTarihAlanlari.map(({ alan, kisaEtiket }) => {
        // A date without a range gives `undefined`, which React draws as nothing, so only the
        // dates in force get a chip.
        const aralik = filtre[alan]
        return (
          aralik && (
            <SuzgecCipi
              key={alan}
              ad={kisaEtiket}
              onKaldir={() => onChanged({ ...filtre, [alan]: undefined })}
            >
              {`${kisaEtiket}: `}
              <AralikMetni aralik={aralik} />
            </SuzgecCipi>
          )
        )
      })}
    </SuzgecCipleri>
  )
}

/** Whole on a line of its own rather than broken between its days. */
function AralikMetni({ aralik }: { aralik: TarihAraligi }) {
  return <span className={s.aralik}>{aralikMetni(aralik)}</span>
}
