/*
 * Leads a print job from the choice of a printer to its outcome. The function from the hook opens
 * a window that sends the job, then waits for it to close. The window passes an outcome on only
 * when the job was taken, and only then is a message shown and the printer remembered. Failures
 * stay in the window, which can start the job again.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { type YaziciKipi, yaziciTercihleriProvider } from '#common/ekranlar/profil/yazici_tercihleri.ts'
import type { AsyncProvider } from '#common/platform/durum/provider.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaBekliyor } from '#common/widgets/temel/norva_bekliyor.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { Diyalog } from '#common/widgets/yuzey/diyalog.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { type EtiketSonucu, yaziciKipleri } from './etiket_sonucu.ts'
import s from './yazdir.module.css'
import type { YaziciSecenegi } from './yazdirma_isleri.ts'
import { yaziciSec } from './yazici_sec.tsx'
import type { YaziciSecenekleri } from './yazici_secenekleri.ts'

interface YazdirmaIsi {
  kip: YaziciKipi
  secenekler: AsyncProvider<YaziciSecenekleri>
  /**
   * Has to resolve for failures too: the window catches nothing and would go on showing the job as
   * under way.
   */
  gonder: (yaziciId: string, iptal: AbortSignal) => Promise<EtiketSonucu>
  /** The printer, where it is chosen already. */
  yazici?: YaziciSecenegi | undefined
}

/** Prints: finds the printer, shows how the job goes, and remembers the printer that took it. */
export function useYazdir(): (is: YazdirmaIsi) => Promise<void> {
  const container = useContainer()
  const overlays = useOverlays()
  const bildirim = useKisaBildirim()

  return async ({ kip, secenekler, gonder, yazici: secilen }) => {
    const yazici = secilen ?? (await yaziciSec(overlays, { kip, secenekler }))
    // No printer was chosen, so the job ends without a message.
    if (!yazici) return
    const sonuc = await overlays.open<EtiketSonucu>((kapat) => (
      <EtiketGonderPenceresi
        kip={kip}
        yazici={yazici.ad}
        gonder={(iptal) => gonder(yazici.id, iptal)}
        kapat={kapat}
      />
    ))
    // Closed by cancelling or after a failure: the printer did not prove itself and is not
    // remembered.
    if (!sonuc) return
    bildirim.goster(sonuc.mesaj)
    // Where there are no preferences to write to, remembering is skipped; the message has been
    // shown by then.
    await container.read(yaziciTercihleriProvider)?.yaz(kip, yazici.id)
  }
}

interface PencereOzellikleri {
  kip: YaziciKipi
  /** The printer's name. */
  yazici: string
  gonder: (iptal: AbortSignal) => Promise<EtiketSonucu>
  /** With the outcome only where the job was taken. */
  kapat: (sonuc?: EtiketSonucu) => void
}

/** Sends the job for as long as it is open: whatever closes it also cancels the job. */
function EtiketGonderPenceresi({ kip, yazici, gonder, kapat }: PencereOzellikleri) {
  // Undefined while a job is being sent, otherwise the outcome that failed. Clearing it is what
  // starts the next attempt.
  const [olmadi, setOlmadi] = useState<EtiketSonucu>()
  // An effect event reads the latest `gonder` and `kapat` without making them dependencies. As
  // dependencies, new functions from a render would abort the job and send it a second time.
  const yolla = useEffectEvent(async (iptal: AbortSignal) => {
    const sonuc = await gonder(iptal)
    // After an abort the window is closed or closing, so a late answer may neither close it again
    // nor set state.
    if (iptal.aborted) return
    // 'iletildi' counts as taken although no result came back: the receipt may be printed already.
    if (sonuc.tur === 'basildi' || sonuc.tur === 'iletildi') kapat(sonuc)
    else setOlmadi(sonuc)
  })
  useEffect(() => {
    // A failure changes `olmadi` and runs the effect again; this stops it from resending at once.
    // 'Tekrar Dene' clears the state, and the next run sends with a fresh controller.
    if (olmadi) return undefined
    const iptal = new AbortController()
    void yolla(iptal.signal)
    return () => iptal.abort()
  }, [olmadi])

  const { ad, nesne } = yaziciKipleri[kip]
  // Another try depends on the hint: 'bilgisayarYok' has one, while 'cokFazlaIstek' leaves only
  // 'Kapat'.
  return (
    <Diyalog
      baslik={`${ad} Yazdır`}
      perdeKapatmaz
      dugmeler={
        <>
          <NorvaButton etiket={olmadi ? 'Kapat' : 'İptal'} onPressed={() => kapat()} />
          {olmadi?.ipucu && (
            <NorvaButton
              etiket="Tekrar Dene"
              ikon={AppIcons.refresh}
              onPressed={() => setOlmadi(undefined)}
            />
          )}
        </>
      }
    >
      {olmadi ? (
        <div className={s.sonuc}>
          <MesajKutusu mesaj={olmadi.mesaj} ton="hata" />
          {olmadi.ipucu && <p className={s.aciklama}>{olmadi.ipucu}</p>}
        </div>
      ) : (
        <div className={s.gonderiliyor}>
          <NorvaBekliyor />
          <p>{`'${yazici}' yazıcısına gönderiliyor…`}</p>
          <p className={s.aciklama}>{`${nesne} bilgisayardaki yazıcı ajanı basar; en çok 30 sn sürer.`}</p>
        </div>
      )}
    </Diyalog>
  )
}
