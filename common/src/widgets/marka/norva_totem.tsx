interface Ozellikler {
  /** Side of its square in pixels. */
  boyut: number
  govde: string
  /** Colours of the ring around the red diamond: its upper and its lower half. */
  haleUst: string
  haleAlt?: string
}

/** The brand figure: a guest under a roof. */
export function NorvaTotem({ boyut, govde, haleUst, haleAlt = haleUst }: Ozellikler) {
  return (
    <svg width={boyut} height={boyut} viewBox="0 0 100 100" overflow="visible" aria-hidden="true">
      <path
        d="M33 99.5H9V47L50 6l41 41v52.5H67M27 42l23 23 23-23M50 65v38.5"
        fill="none"
        stroke={govde}
        strokeWidth="8"
      />
      <path d="M50 16.93 66.07 33H51.93L50 31.07 48.07 33H33.93Z" fill={haleUst} />
      <path d="M50 49.07 66.07 33H51.93L50 34.93 48.07 33H33.93Z" fill={haleAlt} />
      <path
        d="M50 19.05 63.95 33 50 46.95 36.05 33ZM50 28.95 45.95 33 50 37.05 54.05 33Z"
        fill="var(--marka-kirmizi)"
      />
    </svg>
  )
}
