/*
 * Lists the companies a user can move to and reports the tapped one through `onSec`. It holds no
 * state and switches nothing itself; asking and switching are left to the caller.
 */
import type { FirmaSecenekleri } from '#common/core/auth/firma_secenekleri.ts'
import { ayniKimlikMi } from '#common/core/auth/jwt_yuku.ts'
import type { FirmaSecenegi } from '#common/core/auth/master_auth_yanitlari.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'

interface Ozellikler {
  firmalar: FirmaSecenekleri
  onSec: (secenek: FirmaSecenegi) => void
}

export function FirmaListesi({ firmalar: { secenekler, mevcutTenantId }, onSec }: Ozellikler) {
  // An empty list gets a message instead of an empty group.
  if (secenekler.length === 0) return <BosDurum mesaj="Geçilebilecek şirket yok." ikon={AppIcons.list} />
  return (
    <NorvaSatirGrubu>
      {secenekler.map((secenek) => {
        // The current company stays in the list but leads nowhere: it has a pill, no chevron and
        // no `onTap`. That keeps the user from switching to the company already open.
        const gecerli = ayniKimlikMi(secenek.tenantId, mevcutTenantId)
        return (
          <NorvaSatir
            key={secenek.tenantId}
            baslik={secenek.tenantAd}
            altBaslik={birlestir(secenek.yil, secenek.projeKodu)}
            yanEk={gecerli && <NorvaPill etiket="Geçerli şirket" ton="basari" />}
            chevron={!gecerli}
            onTap={gecerli ? undefined : () => onSec(secenek)}
          />
        )
      })}
    </NorvaSatirGrubu>
  )
}
