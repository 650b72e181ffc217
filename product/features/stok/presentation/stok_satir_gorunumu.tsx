/*
 * Draws one stock card as a row that opens the card when tapped, with its price on the right and,
 * for goods only, the quantity left beneath the price.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { SatirIkonKutusu } from '#common/widgets/liste/satir_ikon_kutusu.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { Rotalar } from '#product/shared/rotalar.ts'
import { miktarMetni } from '#product/shared/stok/miktar.ts'
import { type StokKarti, stokAltMetni, stokEtiketi } from '../model/stok_modelleri.ts'
import { eksiRengi } from './stok_metinleri.ts'

export function StokSatirGorunumu({ kart }: { kart: StokKarti }) {
  const router = useRouter()
  // undefined means that no quantity line is drawn, be it for another class or for goods whose
  // remainder is missing. A remainder of 0 is still shown, as the row tests for undefined and not
  // for a falsy value.
  const kalan = kart.sinif === 'mal' ? kart.kalan : undefined
  return (
    <NorvaSatir
      onEk={<SatirIkonKutusu ikon={AppIcons.stok} />}
      baslik={kart.ad || stokEtiketi(kart)}
      yanEk={!kart.aktif && <NorvaPill etiket="Pasif" ton="hata" />}
      altBaslik={stokAltMetni(kart)}
      sagMetin={Bicim.para(kart.satisFiyati)}
      sagAltMetin={kalan === undefined ? undefined : `Kalan ${miktarMetni(kalan)}`}
      sagAltRenk={eksiRengi(kalan ?? 0)}
      onTap={() => router.go(Rotalar.stok(kart.id))}
    />
  )
}
