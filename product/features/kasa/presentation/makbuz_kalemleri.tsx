import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { KasaTutari } from '#product/shared/kasa/kasa_tutari.tsx'
import { hesapEtiketi, type ParaHesabi } from '#product/shared/kasa/para_hesabi.ts'
import type { MakbuzIstegi } from '../model/makbuz_istegi.ts'

interface Ozellikler {
  istek: MakbuzIstegi
  /** To name the accounts of the lines. */
  hesaplar: readonly ParaHesabi[]
}

/** The lines of a receipt as they were sent. */
export function MakbuzKalemleri({ istek: { tur, kalemler }, hesaplar }: Ozellikler) {
  return (
    <NorvaSatirGrubu baslik="Kalemler">
      {kalemler.map((kalem, sira) => {
        const hesap = hesaplar.find(({ id }) => id === kalem.karsiHesapId)
        const hesapMetni = hesap && hesapEtiketi(hesap)
        return (
          <NorvaSatir
            // biome-ignore lint/suspicious/noArrayIndexKey: the lines of a sent receipt never move
            key={sira}
            baslik={kalem.belge ?? hesapMetni ?? '—'}
            altBaslik={kalem.belge ? hesapMetni : kalem.aciklama}
            sagMetin={<KasaTutari tutar={kalem.tutar} yon={tur === 'tahsilat' ? 'giris' : 'cikis'} />}
          />
        )
      })}
    </NorvaSatirGrubu>
  )
}
