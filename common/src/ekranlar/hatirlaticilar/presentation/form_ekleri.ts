import { useState } from 'react'
import { Basarisiz } from '#common/core/errors/sonuc.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { dosyaSeciciProvider, type SecilenDosya } from '#common/widgets/dosya/dosya_secici.ts'
import { ekKaydiProvider, yuklenemeyenEklerProvider } from '../application/ek_kaydi.ts'
import { EkSiniri } from '../model/ek_siniri.ts'
import type { Ek, HatirlaticiDuzenleme, NotDuzenleme } from '../model/hatirlatici_modelleri.ts'
import type { HatirlaticiTuru } from '../model/hatirlatici_turu.ts'
import { dosyaKaynagiSor } from './dosya_kaynagi_sor.tsx'

interface Secenekler {
  /** The stored record; a new one has none yet. */
  kayit: HatirlaticiDuzenleme | NotDuzenleme | undefined
  hataGoster: (mesaj: string) => void
  hatalariSil: () => void
}

export interface FormEkleri {
  readonly ekler: readonly Ek[]
  /** Chosen, but not yet on the server. */
  readonly bekleyenler: readonly SecilenDosya[]
  /** A file is being chosen, or a photo made smaller: a save would go without it. */
  readonly seciliyor: boolean
  ekle: () => Promise<void>
  sil: (ek: Ek) => Promise<void>
  kaldir: (dosya: SecilenDosya) => void
  /** Uploads what waits to a record. Gives the number of files that did not arrive; they go on waiting. */
  yukle: (tur: HatirlaticiTuru, kayitId: string, dosyalar?: readonly SecilenDosya[]) => Promise<number>
}

/** The files of the form: those of a stored record go to the server at once, those of a new one after it. */
export function useFormEkleri({ kayit, hataGoster, hatalariSil }: Secenekler): FormEkleri {
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  const kalanlar = container.read(yuklenemeyenEklerProvider)
  const [ekler, setEkler] = useState(kayit?.ekler ?? [])
  const [bekleyenler, setBekleyenler] = useState(() => (kayit && kalanlar.get(kayit.id)) ?? [])
  const [seciliyor, setSeciliyor] = useState(false)

  const yukle: FormEkleri['yukle'] = async (tur, kayitId, dosyalar = bekleyenler) => {
    if (dosyalar.length === 0) return 0
    const sonuc = await container.read(ekKaydiProvider.notifier).hepsiniYukle(tur, kayitId, dosyalar)
    if (router.mounted) {
      setEkler((onceki) => [...onceki, ...sonuc.yuklenenler])
      setBekleyenler(sonuc.kalanlar)
      if (sonuc.hata) hataGoster(sonuc.hata)
    }
    return sonuc.kalanlar.length
  }

  return {
    ekler,
    bekleyenler,
    seciliyor,
    yukle,

    async ekle() {
      const kaynak = await dosyaKaynagiSor(overlays)
      if (!kaynak || !router.mounted) return
      let dosya: SecilenDosya | undefined
      setSeciliyor(true)
      try {
        dosya = await container.read(dosyaSeciciProvider).sec(kaynak)
      } catch {
        hataGoster('Dosya seçilemedi. Uygulamanın kamera ve dosya izinlerini kontrol edin.')
      } finally {
        setSeciliyor(false)
      }
      if (!dosya || !router.mounted) return
      const engel = EkSiniri.denetle(dosya.ad, dosya.bytes.length, ekler.length + bekleyenler.length)
      if (engel) {
        hataGoster(engel)
        return
      }
      hatalariSil()
      const hepsi = [...bekleyenler, dosya]
      if (kayit) await yukle(kayit.tur, kayit.id, hepsi)
      else setBekleyenler(hepsi)
    },

    async sil({ id }) {
      const sonuc = await container.read(ekKaydiProvider.notifier).sil(id)
      if (!router.mounted) return
      if (sonuc instanceof Basarisiz) hataGoster(sonuc.hata.yedek)
      else setEkler((onceki) => onceki.filter((ek) => ek.id !== id))
    },

    kaldir(dosya) {
      const kalan = bekleyenler.filter((aday) => aday !== dosya)
      setBekleyenler(kalan)
      if (kayit) kalanlar.set(kayit.id, kalan)
    },
  }
}
