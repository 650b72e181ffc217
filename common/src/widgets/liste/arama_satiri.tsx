import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { duzMetin } from '#common/core/model/metin.ts'
import { forCodes } from '#common/platform/gezinme/marks.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import alan from '../alan/alan.module.css'
import { AppIcons } from '../temel/app_icons.ts'
import { gercekKlavyeVar, klavyeyiKapat } from '../temel/klavye.ts'
import { NorvaIcon } from '../temel/norva_icon.tsx'
import { DuzIkonDugmesi } from '../temel/norva_ikon_dugmesi.tsx'
import s from './liste_parcalari.module.css'
import { useSonHali } from './son_hali.ts'

interface Ozellikler {
  /** Gets the trimmed text: after a pause in typing, at once on the search key and on clearing. */
  onDegisti: (metin: string) => void
  ipucu: string
  /** Read once; give the field a new `key` to start afresh. */
  baslangic?: string | undefined
  /** Milliseconds. */
  gecikme?: number
  /** Ready to type into as soon as it appears. */
  odakli?: boolean
}

export function AramaSatiri({ onDegisti, ipucu, baslangic = '', gecikme = 400, odakli }: Ozellikler) {
  const [metin, setMetin] = useState(baslangic)
  const bekleyen = useRef<ReturnType<typeof setTimeout>>(undefined)
  const giris = useRef<HTMLInputElement>(null)
  // What was searched for is done with: whatever comes next takes its place, also after a click into the field.
  const arandi = useRef(false)
  const son = useSonHali(onDegisti)
  useEffect(() => () => clearTimeout(bekleyen.current), [])
  useLayoutEffect(() => {
    if (odakli) giris.current?.focus()
  }, [odakli])

  const bildir = (yeni: string, sure?: number) => {
    clearTimeout(bekleyen.current)
    const aranan = duzMetin(yeni).trim()
    if (sure === undefined) son.current(aranan)
    else bekleyen.current = setTimeout(() => son.current(aranan), sure)
  }
  return (
    <search className={siniflar(alan.kutu, alan.etiketsiz)}>
      <span className={alan.ikon}>
        <NorvaIcon ikon={AppIcons.search} boyut={20} />
      </span>
      <input
        {...forCodes}
        ref={giris}
        type="text"
        inputMode="search"
        enterKeyHint="search"
        autoComplete="off"
        autoCorrect="off"
        spellCheck={false}
        className={alan.giris}
        placeholder={ipucu}
        aria-label={ipucu}
        value={metin}
        onChange={({ target }) => {
          arandi.current = false
          setMetin(target.value)
          bildir(target.value, gecikme)
        }}
        onClick={({ currentTarget }) => {
          // The click itself ends with setting the cursor.
          if (arandi.current) setTimeout(() => currentTarget.select())
          arandi.current = false
        }}
        onKeyDown={(olay) => {
          if (olay.key !== 'Enter' || olay.nativeEvent.isComposing) return
          bildir(metin)
          // The screen's keyboard has done its work, and the list needs the room. A hand scanner goes on.
          if (!gercekKlavyeVar() && klavyeyiKapat()) return
          olay.currentTarget.select()
          arandi.current = true
        }}
      />
      {metin !== '' && (
        <DuzIkonDugmesi
          ikon={AppIcons.close}
          etiket="Temizle"
          onPressed={() => {
            setMetin('')
            bildir('')
            giris.current?.focus()
          }}
        />
      )}
    </search>
  )
}

/** The search field of a list, with a tool button after it where the list has one. */
export function ListeAramaSatiri({ ek, ...arama }: Omit<Ozellikler, 'gecikme'> & { ek?: ReactNode }) {
  return (
    <div className={s.arama}>
      <AramaSatiri {...arama} />
      {ek}
    </div>
  )
}
