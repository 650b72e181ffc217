import type { ComponentProps } from 'react'
import { SayiAlani } from '#common/widgets/alan/sayi_alani.tsx'

/** More than a house ever has of one thing. */
const enCokMiktar = 99_999

const fazlaMi = (metin: string) => Number(metin.replace(',', '.')) > enCokMiktar

export function MiktarAlani(alan: Omit<ComponentProps<typeof SayiAlani>, 'fazlaMi'>) {
  return <SayiAlani {...alan} fazlaMi={fazlaMi} />
}
