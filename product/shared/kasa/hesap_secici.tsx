import { AcilirSecim } from '#common/widgets/alan/acilir_secim.tsx'
import { hesapEtiketi, type ParaHesabi } from './para_hesabi.ts'

interface Ozellikler {
  etiket?: string
  zorunlu?: boolean
  hesaplar: readonly ParaHesabi[]
  /** One that is not on offer counts as none. */
  secili: string | undefined
  onSec: (id: string) => void
  hata?: string | undefined
}

/** The cash or bank account that money goes to or comes from. */
export function HesapSecici({ etiket = 'Kasa / Banka', hesaplar, onSec, hata, ...alan }: Ozellikler) {
  return (
    <AcilirSecim
      {...alan}
      etiket={etiket}
      secenekler={hesaplar.map((hesap) => ({ deger: hesap.id, metin: hesapEtiketi(hesap) }))}
      ipucu="Kasa/banka seçin"
      hata={hesaplar.length === 0 ? "Kasa/banka hesabı yok. Kart › Kasa'dan ekleyin." : hata}
      onDegisti={onSec}
    />
  )
}
