import type { CSSProperties } from 'react'

/** What a button does; decides its colours. */
export type NorvaButonRolu = 'create' | 'save' | 'delete' | 'back' | 'secondary'

export type PillTonu = 'basari' | 'hata' | 'uyari' | 'bilgi' | 'notr'

export type MesajTonu = 'bilgi' | 'uyari' | 'hata'

export type KpiTonu = 'bilgi' | 'uyari' | 'basari' | 'notr'

export type HizliIslemAilesi = 'olustur' | 'duzenle' | 'odeme'

/** Gives an element the colours of one set under their short names: `--zemin`, `--yazi`, … */
function kisaAdlar(takim: string, ...alanlar: string[]): CSSProperties {
  return Object.fromEntries(alanlar.map((alan) => [`--${alan}`, `var(--${takim}-${alan})`]))
}

export const butonRenkleri = (rol: NorvaButonRolu) =>
  kisaAdlar(rol, 'dolgu', 'odak-dolgu', 'basili-dolgu', 'yazi', 'vurgu')

export const pillRenkleri = (ton: PillTonu) => kisaAdlar(`${ton}-pill`, 'zemin', 'yazi')

export const aileRenkleri = (aile: HizliIslemAilesi | 'hatirlatici') =>
  kisaAdlar(`${aile}-ailesi`, 'zemin', 'cerceve', 'yazi')
