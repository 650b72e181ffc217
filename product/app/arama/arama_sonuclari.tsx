import { useState } from 'react'
import { useWatch } from '#common/platform/durum/react.ts'
import { HizliSuzgecSatiri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { SatirGruplari } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { type AramaGrubu, aramaProvider } from './arama_kaynaklari.tsx'
import { SonucGrubu } from './sonuc_grubu.tsx'

interface Ozellikler {
  aranan: string
  /** The label of the one group to show; none for all. */
  secili: string | undefined
  onSecildi: (etiket: string | undefined) => void
}

/** How many records a source counts; nothing while it has not answered. */
const toplam = ({ bulunan: { hasError, value } }: AramaGrubu) => (hasError ? undefined : value?.toplamKayit)

/** The groups in the order in which they came: a late one pushes none of those on show away. */
function useGelisSirasi(gruplar: readonly AramaGrubu[]): AramaGrubu[] {
  const [gelenler] = useState(() => new Set<string>())
  for (const grup of gruplar) if (grup.bulunan.hasError || toplam(grup)) gelenler.add(grup.kaynak.etiket)
  const yeri = ({ kaynak: { etiket } }: AramaGrubu) => [...gelenler, etiket].indexOf(etiket)
  return gruplar.toSorted((a, b) => yeri(a) - yeri(b))
}

export function AramaSonuclari({ aranan, secili, onSecildi }: Ozellikler) {
  const gruplar = useWatch(aramaProvider(aranan))
  const gosterilen = useGelisSirasi(gruplar).filter(
    ({ kaynak }) => secili === undefined || kaynak.etiket === secili,
  )
  const bekleyen = gruplar.some(({ bulunan }) => !bulunan.hasValue && !bulunan.hasError)
  const toplamlar = gruplar.map(toplam).filter((adet) => adet !== undefined)
  // Where every source failed, nothing is known: not even that there is none.
  const hepsi = toplamlar.length > 0 ? toplamlar.reduce((a, b) => a + b) : undefined
  return (
    <Kaydirici>
      <HizliSuzgecSatiri<string | undefined>
        suzgecler={[
          { etiket: 'Tümü', adet: bekleyen ? undefined : hepsi },
          ...gruplar.map((grup) => ({
            deger: grup.kaynak.etiket,
            etiket: grup.kaynak.etiket,
            adet: toplam(grup),
          })),
        ]}
        secili={secili}
        onChanged={onSecildi}
      />
      <SatirGruplari>
        {gosterilen.map((grup) => (
          <SonucGrubu
            key={grup.kaynak.etiket}
            grup={grup}
            aranan={aranan}
            sinir={secili === undefined ? 3 : Number.POSITIVE_INFINITY}
          />
        ))}
      </SatirGruplari>
      {gosterilen.length > 0 && gosterilen.every((grup) => toplam(grup) === 0) && (
        <BosDurum mesaj="Sonuç yok." ikon={AppIcons.list} />
      )}
    </Kaydirici>
  )
}
