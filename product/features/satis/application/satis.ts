import { satislarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { belgeTuru } from '#product/features/ticaret/application/belge_turu.ts'
import { satisIstemcisi } from '../data/satis_istemcisi.ts'
import { satisTanimi } from '../model/satis_tanimi.ts'

export const satis = belgeTuru(satisTanimi, satisIstemcisi, satislarGorunurProvider)
