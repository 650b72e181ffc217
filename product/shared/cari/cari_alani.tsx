import { hataMesaji } from '#common/core/errors/hataya.ts'
import type { AsyncProvider } from '#common/platform/durum/provider.ts'
import { useContainer, useWatchIf } from '#common/platform/durum/react.ts'
import { SecimAlani } from '#common/widgets/alan/secim_alani.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { hesapEtiketi } from '../kasa/para_hesabi.ts'
import { cariKartTurleri } from './cari_kart_turu.ts'
import type { CariSecenek } from './cari_secenek.ts'

export interface FormCarisi {
  /** For whom the document is written. */
  readonly cari?: CariSecenek | undefined
  /** The account that the form was opened for could not be read. */
  readonly hata?: string | undefined
  readonly yukleniyor?: boolean
  /** Where the account comes from, to ask again. */
  readonly kaynak?: AsyncProvider<CariSecenek> | undefined
}

interface Adaylar {
  secilen: CariSecenek | undefined
  /** The account that the form was opened for. */
  rotadaki: AsyncProvider<CariSecenek> | undefined
  varsayilan?: CariSecenek | undefined
}

/** The account of a form. One that was opened for an account never falls back to another. */
export function useFormCarisi({ secilen, rotadaki, varsayilan }: Adaylar): FormCarisi {
  const kaynak = secilen ? undefined : rotadaki
  const okunan = useWatchIf(kaynak)
  if (!okunan) return { cari: secilen ?? varsayilan }
  if (okunan.loading) return { yukleniyor: true }
  return okunan.hasError ? { hata: hataMesaji(okunan.error), kaynak } : { cari: okunan.value }
}

interface Ozellikler {
  etiket: string
  zorunlu?: boolean
  cari: FormCarisi
  /** Says what kind of account it is, where it may be any. */
  turuyle?: boolean
  /** From the first attempt to save on, the field says that an account is missing. */
  denendi: boolean
  /** What an account is called there; else as in the label. */
  ad?: string
  /** Opens the choice; without it the account is settled, or the user may see none. */
  onSec: (() => void) | undefined
}

export function CariAlani({ cari: onerilen, turuyle, denendi, ad, ...alan }: Ozellikler) {
  const container = useContainer()
  const { cari, yukleniyor, kaynak } = onerilen
  const yerTutucu =
    alan.onSec || onerilen.hata ? `${ad ?? 'Cari hesap'} seçin` : 'Hesapları görme izniniz yok.'
  const eksik = denendi && !cari && !yukleniyor ? `${ad ?? alan.etiket} zorunlu alan` : undefined
  return (
    <>
      <SecimAlani
        {...alan}
        ikon={AppIcons.musteri}
        deger={cari && hesapEtiketi(cari)}
        degerEki={turuyle && cari?.tur && <NorvaPill etiket={cariKartTurleri[cari.tur].etiket} ton="notr" />}
        yerTutucu={yukleniyor ? 'Yükleniyor…' : yerTutucu}
        hata={onerilen.hata ?? eksik}
      />
      {kaynak && (
        <NorvaButton
          etiket="Tekrar Dene"
          ikon={AppIcons.refresh}
          zararsiz
          onPressed={() => container.invalidate(kaynak)}
        />
      )}
    </>
  )
}
