/*
 * Builds the purchase side of the shared trade feature from its definition, its client and its
 * visibility provider.
 */
import { alimlarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { ticaretTuru } from '#product/features/ticaret/application/ticaret_turu.ts'
import { alimIstemcisi } from '../data/alim_istemcisi.ts'
import { alimTanimi } from '../model/alim_tanimi.ts'

export const alim = ticaretTuru(alimTanimi, alimIstemcisi, alimlarGorunurProvider)
