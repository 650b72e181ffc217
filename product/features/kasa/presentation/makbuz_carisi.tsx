import { hataMesaji } from '#common/core/errors/hataya.ts'
import type { Provider } from '#common/platform/durum/provider.ts'
import { useContainer, useWatchIf } from '#common/platform/durum/react.ts'
import { SecimAlani } from '#common/widgets/alan/secim_alani.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { cariProvider } from '../application/kasa_provider.ts'
import type { CariSecenek } from '../model/cari_secenek.ts'
import { hesapEtiketi } from '../model/para_hesabi.ts'

export interface MakbuzCarisi {
  /** For whom the receipt is written. */
  readonly cari?: CariSecenek | undefined
  /** The account that the form was opened for could not be read. */
  readonly hata?: string | undefined
  readonly yukleniyor?: boolean
  /** Where the account comes from, to ask again. */
  readonly kaynak?: Provider<unknown> | undefined
}

interface Adaylar {
  secilen: CariSecenek | undefined
  /** The account that the form was opened for. */
  rotadaki: string | undefined
  varsayilan: CariSecenek | undefined
}

/** The account of a receipt form. One that was opened for an account never falls back to another. */
export function useMakbuzCarisi({ secilen, rotadaki, varsayilan }: Adaylar): MakbuzCarisi {
  const kaynak = rotadaki !== undefined && !secilen ? cariProvider(rotadaki) : undefined
  const okunan = useWatchIf(kaynak)
  if (!okunan) return { cari: secilen ?? varsayilan }
  if (okunan.loading) return { yukleniyor: true }
  return okunan.hasError ? { hata: hataMesaji(okunan.error), kaynak } : { cari: okunan.value }
}

interface Ozellikler {
  etiket: string
  cari: MakbuzCarisi
  /** Opens the choice; without it the account is settled. */
  onSec: (() => void) | undefined
}

export function CariAlani({ etiket, cari: { cari, hata, yukleniyor, kaynak }, onSec }: Ozellikler) {
  const container = useContainer()
  return (
    <>
      <SecimAlani
        etiket={etiket}
        ikon={AppIcons.musteri}
        deger={cari && hesapEtiketi(cari)}
        yerTutucu={yukleniyor ? 'Yükleniyor…' : 'Cari hesap seçin'}
        hata={hata}
        onSec={onSec}
      />
      {kaynak && (
        <NorvaButton
          etiket="Tekrar Dene"
          ikon={AppIcons.refresh}
          onPressed={() => container.invalidate(kaynak)}
        />
      )}
    </>
  )
}
