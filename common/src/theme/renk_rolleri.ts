/** What a button does; decides its colours. */
export type NorvaButonRolu = 'create' | 'save' | 'delete' | 'back' | 'secondary'

export type PillTonu = 'basari' | 'hata' | 'uyari' | 'bilgi' | 'notr'

export type MesajTonu = 'bilgi' | 'uyari' | 'hata'

export type KpiTonu = 'bilgi' | 'uyari' | 'basari' | 'notr'

export type HizliIslemAilesi = 'olustur' | 'duzenle' | 'odeme'
