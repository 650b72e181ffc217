import s from './norva_zemin.module.css'

/** Seconds in which a row moves on by one mark. No two neighbours keep step. */
const sureler = [3.3, 4.1, 3.7, 4.6, 3.6, 5, 4, 4.3, 3.4]

/** The background of the brand screens: two soft halos and, with `akisAcik`, rows of the mark drifting by. */
export function NorvaZemin({ akisAcik, satirSayisi = 9 }: { akisAcik: boolean; satirSayisi?: number }) {
  return (
    <div className={s.zemin} aria-hidden="true">
      {akisAcik &&
        Array.from({ length: satirSayisi }, (_, i) => (
          <div
            // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place
            key={i}
            className={s.satir}
            style={{ animationDuration: `${sureler[i % sureler.length]}s` }}
          />
        ))}
    </div>
  )
}
