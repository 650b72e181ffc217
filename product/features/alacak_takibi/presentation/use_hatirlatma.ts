import { useState } from 'react'
import { cihazProvider, type YasamDongusu } from '#common/platform/cihaz/cihaz.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { telefonBaslaticiProvider } from '#common/widgets/telefon/telefon_baslatici.ts'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { mesajTabani } from '#product/core/urun.ts'
import type { AlacakSatiri } from '../model/alacak.ts'
import { type HatirlatmaKuyrugu, ilerle, kuyrukOlustur, siradaki } from './hatirlatma_kuyrugu.ts'

export interface Hatirlatma {
  readonly kuyruk: HatirlatmaKuyrugu
  /** The messaging app is being opened: nothing moves on meanwhile. */
  readonly aciliyor: boolean
  gonder(): void
  atla(): void
}

/** How long another app may take to come to the front, in milliseconds. */
const gecis = 700

/** Settles when the app that was opened has been left again. Until it covers this one, a tap would still arrive here. */
async function geriGelince(yasam: YasamDongusu): Promise<void> {
  await new Promise((gecti) => setTimeout(gecti, gecis))
  if (yasam.onPlanda) return
  await new Promise<void>((geldi) => {
    const birak = yasam.dinle((onPlanda) => {
      if (!onPlanda) return
      birak()
      geldi()
    })
  })
}

/** Reminds one debtor after the other through the messaging service. */
export function useHatirlatma() {
  const container = useContainer()
  const bildirim = useKisaBildirim()
  const [kuyruk, setKuyruk] = useState<HatirlatmaKuyrugu>()
  const [aciliyor, setAciliyor] = useState(false)

  const gonder = async (gonderilen: HatirlatmaKuyrugu) => {
    setKuyruk(gonderilen)
    const alici = siradaki(gonderilen)
    if (!alici || aciliyor) return
    setAciliyor(true)
    const acildi = await container.read(telefonBaslaticiProvider).ac(alici.adres)
    if (acildi) await geriGelince(container.read(cihazProvider).yasamDongusu)
    setAciliyor(false)
    if (!acildi) bildirim.goster('WhatsApp açılamadı.')
    // The round may have been ended meanwhile.
    else setKuyruk((simdiki) => (simdiki === gonderilen ? ilerle(gonderilen, true) : simdiki))
  }

  return {
    hatirlatma: kuyruk && {
      kuyruk,
      aciliyor,
      gonder: () => void gonder(kuyruk),
      atla: () => !aciliyor && setKuyruk(ilerle(kuyruk, false)),
    },
    /** Opens the message for the first of them at once. */
    baslat: (secilenler: Iterable<AlacakSatiri>) => void gonder(kuyrukOlustur(secilenler, mesajTabani)),
    bitir: () => setKuyruk(undefined),
  }
}
