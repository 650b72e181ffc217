/*
 * Lists the receipts and rents of a customer, one kind at a time, and opens the one that is
 * tapped. The visible cash operations decide which kinds are offered, the chosen kind selects the
 * paged list, and each row gets the same opening function from useBelgeAc. What a tap does depends
 * on the kind: a receipt has a page of its own, while a rent ends in a PDF or on a printer.
 */
import { useState } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { ListeSuzgecleri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { ListeBilgiSatiri } from '#common/widgets/liste/liste_bilgi_satiri.tsx'
import { SayfaliDurumlu } from '#common/widgets/liste/sayfali_durumlu.tsx'
import { SayfaliSatirlar } from '#common/widgets/liste/sayfali_satirlar.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { SekmeGovdesi } from '#common/widgets/sayfa/sekmeli_kaydirma.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { eylemSec } from '#common/widgets/yuzey/eylem_sec.tsx'
import { gorunurKasaIslemleriProvider } from '#product/core/menu_yetkileri.ts'
import { usePdfPaylas } from '#product/shared/belge/pdf_paylas.ts'
import { useFisYazdir } from '#product/shared/etiket/fis_yazdir_dugmesi.tsx'
import { EkstreSatiri } from '#product/shared/hesap/ekstre_satiri.tsx'
import { Rotalar } from '#product/shared/rotalar.ts'
import { musteriFinansBelgeleriProvider, musteriRepositoryProvider } from '../application/musteri_provider.ts'
import {
  type FinansBelgesi,
  type FinansBelgesiTuru,
  finansBelgesiEtiketleri,
} from '../model/finans_belgesi.ts'

/** The documents tab of the customer card: receipts, as far as the user may see them, and rents. */
export function FinansBelgeleri({ musteriId }: { musteriId: string }) {
  // Widened to plain strings because includes would otherwise reject 'kira', or another kind that
  // isn't a cash operation, at compile time.
  const kasaIslemleri: readonly string[] = useWatch(gorunurKasaIslemleriProvider)
  const [secilen, setSecilen] = useState<FinansBelgesiTuru>('tahsilat')
  // Keeps the order of the labels: receipts first, rents last. Rents need no cash permission, so
  // the list holds at least 'kira'.
  const turler = (Object.keys(finansBelgesiEtiketleri) as FinansBelgesiTuru[]).filter(
    (aday) => aday === 'kira' || kasaIslemleri.includes(aday),
  )
  // The choice is checked again on each render, because the permissions can change under it. A
  // user who may see only 'tediye' starts with 'tahsilat' chosen; that isn't among ['tediye',
  // 'kira'], so 'tediye' is shown.
  const tur = turler.includes(secilen) ? secilen : (turler[0] ?? 'kira')
  const liste = useSayfaliListe(musteriFinansBelgeleriProvider({ musteriId, tur }))
  const ac = useBelgeAc()
  return (
    <SekmeGovdesi yenile={liste.onYenile}>
      <ListeSuzgecleri
        etiketler={finansBelgesiEtiketleri}
        sunulan={turler}
        secili={tur}
        onChanged={setSecilen}
        durum={liste.durum}
      />
      <SayfaliDurumlu {...liste}>
        {(belgeler) =>
          belgeler.satirlar.length === 0 ? (
            <BosDurum kompakt mesaj="Belge yok." ikon={AppIcons.belge} />
          ) : (
            <>
              <ListeBilgiSatiri metin={`${belgeler.toplamKayit} kayıt`} />
              <SayfaliSatirlar
                liste={belgeler}
                satirOlustur={(belge) => <BelgeSatiri belge={belge} ac={ac} />}
              />
            </>
          )
        }
      </SayfaliDurumlu>
    </SekmeGovdesi>
  )
}

type BelgeAc = (belge: FinansBelgesi, belgeId: string) => Promise<void>

/**
 * A row without a belgeId can't be tapped. The id is handed to ac separately, so that ac receives
 * a string and needn't check the optional field again.
 */
function BelgeSatiri({ belge, ac }: { belge: FinansBelgesi; ac: BelgeAc }) {
  const { tur, belgeId, belgeNo, tarih, odeme, vade } = belge
  return (
    <EkstreSatiri
      hareket={belge}
      baslik={birlestir(finansBelgesiEtiketleri[tur], belgeNo)}
      altBaslik={birlestir(Bicim.tarih(tarih), odeme, vade && `Vade ${Bicim.tarih(vade)}`)}
      onTap={belgeId ? () => void ac(belge, belgeId) : undefined}
    />
  )
}

/** Opens a receipt; a rent is shared, or printed where there are printers. */
function useBelgeAc(): BelgeAc {
  // The hooks are called here, during rendering, because the returned function runs on a tap, when
  // hooks may not be called.
  const container = useContainer()
  const router = useRouter()
  const overlays = useOverlays()
  const yazdir = useFisYazdir('kira')
  const pdfPaylas = usePdfPaylas()
  return async ({ tur, belgeNo }, belgeId) => {
    if (tur !== 'kira') {
      await router.push(Rotalar.makbuz(belgeId))
      return
    }
    // Where yazdir is missing there is only one thing to do, so the question is skipped and
    // sharing starts at once.
    const eylem = yazdir
      ? await eylemSec(overlays, belgeNo ?? 'Kira', [
          { deger: 'paylas', etiket: 'Kira Belgesini Paylaş (PDF)', ikon: AppIcons.paylas },
          { deger: 'yazdir', etiket: 'Fiş Yazdır', ikon: AppIcons.receiptPrint },
        ])
      : 'paylas'
    // The choice sheet was closed without an answer.
    if (!eylem) return
    if (eylem === 'yazdir') await yazdir?.(belgeId)
    else await pdfPaylas(() => container.read(musteriRepositoryProvider).kiraPdf(belgeId, belgeNo))
  }
}
