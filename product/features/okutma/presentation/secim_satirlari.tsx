import { SatirIkonKutusu } from '#common/widgets/liste/satir_ikon_kutusu.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import type { NorvaIkonu } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import s from './secim_satirlari.module.css'

export const neYapmak = 'Ne yapmak istiyorsun?'

interface SecimSatiri {
  baslik: string
  altBaslik: string
  ikon: NorvaIkonu
  /** Without it the row only says why there is nothing to do. */
  sec: (() => void) | undefined
}

interface Ozellikler {
  baslik?: string
  /** Without what the user may not do. */
  satirlar: readonly (SecimSatiri | false | undefined)[]
  bosMesaj?: string
}

/** What can be done with a scanned record. */
export function SecimSatirlari({ baslik, satirlar, bosMesaj = '' }: Ozellikler) {
  const sunulanlar = satirlar.filter((satir) => !!satir)
  return (
    <NorvaSatirGrubu baslik={baslik}>
      {sunulanlar.length === 0 && <BosDurum mesaj={bosMesaj} ikon={AppIcons.info} />}
      {sunulanlar.map(({ baslik, altBaslik, ikon, sec }, i) => (
        <NorvaSatir
          // biome-ignore lint/suspicious/noArrayIndexKey: two stays can have the same texts
          key={i}
          baslik={sec ? baslik : <span className={s.kapali}>{baslik}</span>}
          altBaslik={altBaslik}
          onEk={<SatirIkonKutusu ikon={ikon} />}
          onTap={sec}
          chevron={!!sec}
        />
      ))}
    </NorvaSatirGrubu>
  )
}
