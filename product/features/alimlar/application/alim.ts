import { alimlarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { belgeTuru } from '#product/features/ticaret/application/belge_turu.ts'
import { alimIstemcisi } from '../data/alim_istemcisi.ts'
import { alimTanimi } from '../model/alim_tanimi.ts'

export const alim = belgeTuru(alimTanimi, alimIstemcisi, alimlarGorunurProvider)
