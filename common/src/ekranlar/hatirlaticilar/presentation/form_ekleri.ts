/*
 * Gives a form its file handling: choosing a file, checking it, queueing it, uploading it and
 * taking it away again. A chosen file first joins bekleyenler in the form state; with a stored
 * record it is uploaded right after that, otherwise it waits until the caller runs yukle with the
 * id of the new record. Uploaded files are written into the loaded record through
 * duzenlenenKayitProvider, and those that did not arrive stay in bekleyenler. Messages leave
 * through hataGoster, where undefined takes the last one away.
 */
import { useContainer } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import {
  dosyaSeciciProvider,
  type SecilenDosya,
  secilemediMetni,
} from '#common/widgets/dosya/dosya_secici.ts'
import { ekKaydiProvider } from '../application/ek_kaydi.ts'
import type { HatirlaticiFormu, hatirlaticiFormuProvider } from '../application/hatirlatici_formu.ts'
import { duzenlenenKayitProvider } from '../application/hatirlatici_provider.ts'
import { EkSiniri } from '../model/ek_siniri.ts'
import type { DuzenlenenKayit, Ek } from '../model/hatirlatici_modelleri.ts'
import { dosyaKaynagiSor } from './dosya_kaynagi_sor.tsx'

interface Secenekler {
  form: ReturnType<typeof hatirlaticiFormuProvider>
  kayit: HatirlaticiFormu['kayit']
  /** Shows why a file was not added, or takes such a message away. */
  hataGoster: (mesaj: string | undefined) => void
}

export interface FormEkleri {
  readonly ekler: readonly Ek[]
  ekle: () => Promise<void>
  sil: (ek: Ek) => Promise<void>
  kaldir: (dosya: SecilenDosya) => void
  /** Uploads what waits to a record. Gives the files that did not arrive; they go on waiting. */
  yukle: (kayit: Pick<DuzenlenenKayit, 'tur' | 'id'>) => Promise<readonly SecilenDosya[]>
}

/** The files of the form: those of a stored record go to the server at once, those of a new one after it. */
export function useFormEkleri({ form, kayit, hataGoster }: Secenekler): FormEkleri {
  const container = useContainer()
  const overlays = useOverlays()
  const ekler = kayit?.ekler ?? []
  const eklerDegisti = (yeni: readonly Ek[]) => {
    // A new record has no loaded copy to bring up to date, so its uploads change only the queue.
    if (!kayit) return
    const { tur, id } = kayit
    container.read(duzenlenenKayitProvider({ tur, id }).notifier).guncelle((k) => ({ ...k, ekler: yeni }))
  }
  const islemler = container.read(form.notifier)
  // Read anew at each call and not once per render, so that code running after an await sees the
  // queue as it is by then.
  const bekleyenler = () => container.read(form).bekleyenler

  const yukle: FormEkleri['yukle'] = async (sahip) => {
    const dosyalar = bekleyenler()
    if (dosyalar.length === 0) return []
    const sonuc = await container.read(ekKaydiProvider.notifier).yukle(sahip, dosyalar, ekler)
    // An id the record already lists is left out: with a and b in ekler and b and c in
    // yuklenenler, only c is added.
    const yeniler = sonuc.yuklenenler.filter(({ id }) => !ekler.some((ek) => ek.id === id))
    eklerDegisti([...ekler, ...yeniler])
    islemler.degistir({ bekleyenler: sonuc.kalanlar })
    if (sonuc.hata) hataGoster(sonuc.hata)
    return sonuc.kalanlar
  }

  return {
    ekler,
    yukle,

    async ekle() {
      const kaynak = await dosyaKaynagiSor(overlays)
      if (!kaynak) return
      let dosya: SecilenDosya | undefined
      islemler.degistir({ dosyaSeciliyor: true })
      try {
        dosya = await container.read(dosyaSeciciProvider).sec(kaynak)
      } catch (sebep) {
        hataGoster(secilemediMetni(sebep, 'Dosya seçilemedi.'))
      }
      // Reached after a failure too, because the catch above swallows it; a flag left on true
      // would keep the form locked.
      islemler.degistir({ dosyaSeciliyor: false })
      if (!dosya) return
      // Stored and waiting files count together: 3 stored and 2 waiting are passed on as 5.
      const engel = EkSiniri.denetle(dosya.ad, dosya.icerik.size, ekler.length + bekleyenler().length)
      hataGoster(engel)
      if (engel) return
      islemler.degistir({ bekleyenler: [...bekleyenler(), dosya] })
      if (kayit) await yukle(kayit)
    },

    async sil({ id }) {
      if (!kayit) return
      const hata = await container.read(ekKaydiProvider.notifier).sil(kayit, id)
      hataGoster(hata)
      // The list shrinks only once the delete has succeeded; after an error the file stays
      // visible.
      if (hata === undefined) eklerDegisti(ekler.filter((ek) => ek.id !== id))
    },

    kaldir(dosya) {
      // Compares the objects themselves, so of two waiting files with the same name only the
      // chosen one goes.
      islemler.degistir({ bekleyenler: bekleyenler().filter((aday) => aday !== dosya) })
    },
  }
}
