import { type ReactNode, type RefObject, useContext, useEffect, useEffectEvent, useRef } from 'react'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import { Durumlu } from '../temel/durumlu.tsx'
import { HataDurum } from '../temel/hata_durum.tsx'
import { NorvaBekliyor } from '../temel/norva_bekliyor.tsx'
import { KaydiriciBaglami } from './kaydirici.tsx'
import s from './sayfali_durumlu.module.css'

/** What `useSayfaliListe` gives of a paged list to show it. */
export interface SayfaliVeri<T> {
  /** The list, or a record that holds it as `liste`. */
  durum: AsyncValue<SayfaliListe<T> | { readonly liste: SayfaliListe<T> }>
  /** After the list could not be read, or not again. */
  onTekrar: () => void
  onDaha: () => void
  onDahaTekrar: () => void
  /** Told at every scroll which part of the list is in sight: its end and its beginning, 1 being the list's end. */
  onGorundu: (son: number, ilk: number) => void
}

/** A `Durumlu` for paged lists: below the rows it tells how the next page is doing. */
export function SayfaliDurumlu<T>({
  children,
  ...veri
}: SayfaliVeri<T> & { children: (liste: SayfaliListe<T>) => ReactNode }) {
  const { durum, onTekrar, onGorundu } = veri
  const kutu = useRef<HTMLDivElement>(null)
  useGorunen(kutu, onGorundu)
  const deger = durum.outdated ? undefined : durum.value
  if (!deger) {
    return (
      <Durumlu deger={durum} tekrar={onTekrar}>
        {() => null}
      </Durumlu>
    )
  }
  const liste = deger instanceof SayfaliListe ? deger : deger.liste
  return (
    <div ref={kutu} className={s.liste}>
      {children(liste)}
      <ListeSonu {...veri} liste={liste} />
    </div>
  )
}

/** Whoever comes here while there are more rows finds that they are on their way, or a way to try again. */
function ListeSonu<T>({ liste, durum, ...o }: SayfaliVeri<T> & { liste: SayfaliListe<T> }) {
  if (durum.hasError) {
    const mesaj = hataMesaji(durum.error)
    return (
      <div className={s.hata}>
        {durum.loading ? bekliyor : <HataDurum kompakt mesaj={mesaj} tekrar={o.onTekrar} />}
      </div>
    )
  }
  if (liste.dahaHatasi !== undefined) return <HataDurum mesaj={liste.dahaHatasi} tekrar={o.onDahaTekrar} />
  return liste.dahaVar && <Devami yolda={liste.dahaYukleniyor} onDaha={o.onDaha} />
}

const bekliyor = <NorvaBekliyor ortala kompakt />

/** Stands for the rows to come, and asks for them while it is less than 300 px away. */
export function Devami({ yolda = false, onDaha }: { yolda?: boolean; onDaha: () => void }) {
  const alan = useContext(KaydiriciBaglami)
  const isaret = useRef<HTMLDivElement>(null)
  const iste = useEffectEvent(onDaha)
  // After every change of the list: the new rows may not have moved it away.
  useEffect(() => {
    const gozcu = new IntersectionObserver((haberler) => haberler.at(-1)?.isIntersecting && iste(), {
      root: alan.current,
      rootMargin: '0px 0px 300px',
    })
    gozcu.observe(isaret.current as Element)
    return () => gozcu.disconnect()
  })
  return (
    <div ref={isaret} className={s.devami}>
      {yolda && bekliyor}
    </div>
  )
}

function useGorunen(
  liste: RefObject<HTMLElement | null>,
  onGorundu: (son: number, ilk: number) => void,
): void {
  const alan = useContext(KaydiriciBaglami)
  const bildir = useEffectEvent(onGorundu)
  useEffect(() => {
    const kaydirici = alan.current
    const olc = () => {
      const { top = 0, height = 0 } = liste.current?.getBoundingClientRect() ?? {}
      // A tab that is not on show has no height.
      if (!kaydirici || height === 0) return
      const alan = kaydirici.getBoundingClientRect()
      bildir((alan.bottom - top) / height, Math.max(0, alan.top - top) / height)
    }
    kaydirici?.addEventListener('scroll', olc, { passive: true })
    return () => kaydirici?.removeEventListener('scroll', olc)
  }, [alan, liste])
}
