import { useRef, useState } from 'react'
import { Basarisiz } from '#common/core/errors/sonuc.ts'
import { cihazProvider, type YasamDongusu } from '#common/platform/cihaz/cihaz.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { telefonBaslaticiProvider } from '#common/widgets/telefon/telefon_baslatici.ts'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { mesajTabani } from '#product/core/urun.ts'
import { alacakRepositoryProvider } from '../application/alacak_provider.ts'
import type { AlacakSatiri } from '../model/alacak.ts'
import { type HatirlatmaKuyrugu, ilerle, kuyrukOlustur, mesajAdresi, siradaki } from './hatirlatma_kuyrugu.ts'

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
  const router = useRouter()
  const bildirim = useKisaBildirim()
  const [kuyruk, setKuyruk] = useState<HatirlatmaKuyrugu>()
  const [aciliyor, setAciliyor] = useState(false)
  /** The present round, known at once: it may end while something is on its way. */
  const suren = useRef<HatirlatmaKuyrugu>(undefined)
  const surdur = (yeni: HatirlatmaKuyrugu | undefined) => {
    suren.current = yeni
    setKuyruk(yeni)
  }

  const gonder = async (gonderilen: HatirlatmaKuyrugu) => {
    surdur(gonderilen)
    const alici = siradaki(gonderilen)
    if (!alici || aciliyor) return
    setAciliyor(true)
    const suruyor = () => router.shown && suren.current === gonderilen
    const sonuc = await hatirlat(alici, suruyor)
    setAciliyor(false)
    if (typeof sonuc === 'string') bildirim.goster(sonuc)
    else if (suruyor()) surdur(ilerle(gonderilen, sonuc))
  }

  /**
   * Opens the message for one debtor, with what is owed by now. Gives whether it was sent, for whoever has paid since
   * the round began gets none, or why it was not.
   */
  const hatirlat = async (alici: AlacakSatiri, suruyor: () => boolean) => {
    const okunan = await container.read(alacakRepositoryProvider).alacak(alici.cariHesapId)
    if (okunan instanceof Basarisiz) return okunan.hata.yedek
    if (!suruyor()) return false
    const adres = okunan.deger && mesajAdresi(okunan.deger, mesajTabani)
    if (!adres) {
      bildirim.goster(`${alici.ad} atlandı: ${okunan.deger ? 'telefonu yok' : 'borcu kalmamış'}.`)
      return false
    }
    if (!(await container.read(telefonBaslaticiProvider).ac(adres))) return 'WhatsApp açılamadı.'
    await geriGelince(container.read(cihazProvider).yasamDongusu)
    return true
  }

  return {
    hatirlatma: kuyruk && {
      kuyruk,
      aciliyor,
      gonder: () => void gonder(kuyruk),
      atla: () => surdur(ilerle(kuyruk, false)),
    },
    /** Opens the message for the first of them at once. */
    baslat: (secilenler: Iterable<AlacakSatiri>) => void gonder(kuyrukOlustur(secilenler)),
    bitir: () => surdur(undefined),
  }
}
