/*
 * A lira amount field: unit, excess check and enter key follow the caller's props, so they win.
 */
import type { ComponentProps } from 'react'
import { SayiAlani } from '#common/widgets/alan/sayi_alani.tsx'
import { fazlaTutarMi } from './yazilan_tutar.ts'

export function TutarAlani(alan: Omit<ComponentProps<typeof SayiAlani>, 'birim' | 'fazlaMi'>) {
  return <SayiAlani {...alan} birim="₺" fazlaMi={fazlaTutarMi} enterTusu="done" />
}
