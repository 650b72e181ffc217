import { Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { paylasiciProvider } from '#common/widgets/paylasim/paylasici.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { useTekTek } from '#common/widgets/temel/tek_tek.ts'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import type { NorvaMenuOgesi } from '#common/widgets/yuzey/menu_ogesi.ts'
import type { PdfBelge } from './pdf_belge.ts'

type PdfYukle = () => Promise<Sonuc<PdfBelge>>
type PdfPaylas = (yukle: PdfYukle) => Promise<void>

/** Fetches a document and hands it to the share sheet, or says why not. Never fails. */
export function usePdfPaylas(): PdfPaylas {
  const container = useContainer()
  const router = useRouter()
  const bildirim = useKisaBildirim()

  return useTekTek(async (yukle) => {
    try {
      const sonuc = await bildirim.surerken('PDF hazırlanıyor…', yukle())
      if (sonuc instanceof Basarisiz) bildirim.goster(sonuc.hata.yedek)
      // Whoever has left the page meanwhile does not want the document any more.
      else if (router.shown)
        await container.read(paylasiciProvider).belge(sonuc.deger.bytes, sonuc.deger.dosyaAdi)
    } catch {
      bildirim.goster('PDF paylaşılamadı.')
    }
  })
}

/** The entry of a top bar's menu that shares a document. */
export function pdfPaylasMenuOgesi(paylas: PdfPaylas, baslik: string, yukle: PdfYukle): NorvaMenuOgesi {
  return { etiket: baslik, ikon: AppIcons.paylas, calistir: () => void paylas(yukle) }
}
