import { telefonNormallestir } from '#common/widgets/telefon/telefon_normallestir.ts'
import type { AlacakSatiri } from '../model/alacak.ts'
import { kisiselHatirlatma } from '../model/alacak_mesaji.ts'

/** One round of reminders: one debtor after the other. */
export interface HatirlatmaKuyrugu {
  readonly alicilar: readonly { readonly ad: string; readonly adres: string }[]
  /** The names of those who cannot be sent a message. */
  readonly ulasilamayanlar: readonly string[]
  /** How many are done, reminded or skipped. */
  readonly biten: number
  readonly gonderilen: number
}

export function kuyrukOlustur(secilenler: Iterable<AlacakSatiri>, mesajTabani: URL): HatirlatmaKuyrugu {
  const adresliler = [...secilenler].map((alacak) => ({
    ad: alacak.ad,
    adres: mesajAdresi(alacak, mesajTabani),
  }))
  return {
    alicilar: adresliler.flatMap(({ ad, adres }) => (adres ? [{ ad, adres }] : [])),
    ulasilamayanlar: adresliler.flatMap(({ ad, adres }) => (adres ? [] : [ad])),
    biten: 0,
    gonderilen: 0,
  }
}

/** The address that opens the messaging service with the reminder written. Short service numbers take no messages. */
function mesajAdresi(alacak: AlacakSatiri, taban: URL): string | undefined {
  const numara = telefonNormallestir(alacak.telefon ?? '')
  if (!numara?.startsWith('+')) return undefined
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
