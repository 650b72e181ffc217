import { useWatch } from '#common/platform/durum/react.ts'
import type { Branches } from '#common/platform/gezinme/routes.ts'
import { AppIcons } from '#common/widgets/app_icons.ts'
import { NorvaKabuk } from '#common/widgets/norva_kabuk.tsx'
import {
  gorunurSekmelerProvider,
  kabukSekmeleri,
  menuKaraListesiProvider,
  menuListesiGecerli,
} from '#product/core/menu_yetkileri.ts'
import { VyIkonlari } from '#product/shared/widgets/vy_ikonlari.ts'

const tanimlar = {
  anaSayfa: { baslik: 'Ana', ikon: AppIcons.anaSayfa },
  konaklamalar: { baslik: 'Konaklama', ikon: VyIkonlari.bed },
  okut: { baslik: 'Okut', ikon: AppIcons.qrCode, okutmaMi: true },
  finans: { baslik: 'Ticari', ikon: AppIcons.ticari },
  kart: { baslik: 'Kart', ikon: AppIcons.kart },
}

/** The five tabs, as far as the user may see them. */
export function Kabuk({ gezinme }: { gezinme: Branches }) {
  const karaListe = useWatch(menuKaraListesiProvider)
  const sekmeler = useWatch(gorunurSekmelerProvider).map((sekme) => ({
    dal: kabukSekmeleri.indexOf(sekme),
    ...tanimlar[sekme],
  }))
  return (
    <NorvaKabuk gezinme={gezinme} sekmeler={sekmeler} hazir={menuListesiGecerli(karaListe) !== undefined} />
  )
}
