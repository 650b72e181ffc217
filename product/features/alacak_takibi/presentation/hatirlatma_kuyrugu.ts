import { telefonNormallestir } from '#common/widgets/telefon/telefon_normallestir.ts'
import type { AlacakSatiri } from '../model/alacak.ts'
import { kisiselHatirlatma } from '../model/alacak_mesaji.ts'

/** One round of reminders: one debtor after the other. */
export interface HatirlatmaKuyrugu {
  readonly alicilar: readonly AlacakSatiri[]
  /** The names of those who cannot be sent a message. */
  readonly ulasilamayanlar: readonly string[]
  /** How many are done, reminded or skipped. */
  readonly biten: number
  readonly gonderilen: number
}

export function kuyrukOlustur(secilenler: Iterable<AlacakSatiri>): HatirlatmaKuyrugu {
  const { alicilar = [], ulasilamayanlar = [] } = Object.groupBy(secilenler, (alacak) =>
    mesajNumarasi(alacak) ? 'alicilar' : 'ulasilamayanlar',
  )
  return { alicilar, ulasilamayanlar: ulasilamayanlar.map(({ ad }) => ad), biten: 0, gonderilen: 0 }
}

/** Short service numbers take no messages. */
function mesajNumarasi({ telefon = '' }: AlacakSatiri): string | undefined {
  const numara = telefonNormallestir(telefon)
  return numara?.startsWith('+') ? numara : undefined
}

/** The address that opens the messaging service with the reminder written. */
export function mesajAdresi(alacak: AlacakSatiri, taban: URL): string | undefined {
  const numara = mesajNumarasi(alacak)
  if (!numara) return undefined
  const adres = new URL(`/${numara.slice(1)}`, taban)
  adres.searchParams.set('text', kisiselHatirlatma(alacak))
  return adres.href
}

/** Whose turn it is; nobody's once the round is over. */
export function siradaki({ alicilar, biten }: HatirlatmaKuyrugu) {
  return alicilar[biten]
}

export function ilerle(kuyruk: HatirlatmaKuyrugu, gonderildi: boolean): HatirlatmaKuyrugu {
  return { ...kuyruk, biten: kuyruk.biten + 1, gonderilen: kuyruk.gonderilen + Number(gonderildi) }
}
