/*
 * Joins the sale's definition, its server calls and the right to see sales into one ticaretTuru.
 */
import { satislarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { ticaretTuru } from '#product/features/ticaret/application/ticaret_turu.ts'
import { satisIstemcisi } from '../data/satis_istemcisi.ts'
import { satisTanimi } from '../model/satis_tanimi.ts'

export const satis = ticaretTuru(satisTanimi, satisIstemcisi, satislarGorunurProvider)
