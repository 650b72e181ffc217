/*
 * Connects the profile page to the application's state. ProfilSayfasi draws the bar and, while a
 * session is open, Profil, which watches the providers, turns them into plain values and
 * callbacks, and hands these to ProfilEkrani. Changes go the other way through the notifiers,
 * whose new state renders the page again. The two printer rows share one hook, which differs only
 * in its label and providers.
 */
import { firmaDegistirilebilirProvider } from '#common/core/auth/firma_secenekleri_provider.ts'
import type { Oturum } from '#common/core/auth/oturum.ts'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { urunProvider } from '#common/core/urun/urun_yapilandirmasi.ts'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { okutmaGeriBildirimiProvider } from '#common/widgets/okutucu/okutma_geri_bildirimi.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { useTekTek } from '#common/widgets/temel/tek_tek.ts'
import { onaySor } from '#common/widgets/yuzey/diyalog.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { ekranYapilandirmasiProvider } from '../ekran_yapilandirmasi.ts'
import { bildirimTercihKaynagiProvider } from './bildirim_tercih_kaynagi.ts'
import { hatirlaticiBildirimiProvider } from './bildirim_tercihi.ts'
import { hakkindaAc, surum } from './hakkinda.tsx'
import { ProfilEkrani } from './profil_ekrani.tsx'
import { temaSecenegiProvider } from './tema_secenegi.ts'
import { profilYazicisiSec } from './yazici_sec.tsx'
import {
  etiketYaziciKimligiProvider,
  etiketYazicilariProvider,
  fisYaziciKimligiProvider,
  fisYazicilariProvider,
} from './yazici_tercihleri.ts'

/** Who is signed in, and how this device is set up. */
export function ProfilSayfasi() {
  const router = useRouter()
  // The back button needs a target for when there is no page to pop, such as after opening this
  // address directly.
  const { anaSayfa } = useWatch(ekranYapilandirmasiProvider).rotalar
  const durum = useWatch(oturumProvider)
  return (
    <>
      <NorvaUstCubuk baslik="Profil ve Ayarlar" onGeri={() => router.popOrGo(anaSayfa)} />
      {durum.tur === 'acik' && <Profil oturum={durum.oturum} />}
    </>
  )
}

/**
 * A component of its own, so that its hooks run only with a session; when the session closes it
 * unmounts, and the page keeps just its bar.
 */
function Profil({ oturum }: { oturum: Oturum }) {
  const container = useContainer()
  const router = useRouter()
  const overlays = useOverlays()
  const kisaBildirim = useKisaBildirim()
  const { rotalar, rolEtiketi } = useWatch(ekranYapilandirmasiProvider)
  const { uygulamaAdi } = useWatch(urunProvider)
  // Where the company cannot be changed, sirketSec stays undefined and the row for it is not
  // drawn.
  const degistirilebilir = useWatch(firmaDegistirilebilirProvider)
  // Without a source for the preference, useWatchIf gets undefined instead of the provider and the
  // page leaves out the notification group.
  const kaynak = useWatch(bildirimTercihKaynagiProvider)
  const etiket = useYazici('Etiket yazıcısı', etiketYazicilariProvider, etiketYaziciKimligiProvider)
  const fis = useYazici('Fiş yazıcısı', fisYazicilariProvider, fisYaziciKimligiProvider)

  const bildirimiAyarla = async (acik: boolean) => {
    // The notifier shows the choice at once and puts it back itself if saving fails, so only the
    // notice is left to do here.
    const kaydedildi = await container.read(hatirlaticiBildirimiProvider.notifier).ayarla(acik)
    if (!kaydedildi) kisaBildirim.goster('Tercih kaydedilemedi.')
  }
  const cikisYap = async () => {
    const evet = await onaySor(overlays, { baslik: 'Çıkış yapılsın mı?', evet: 'Çıkış Yap', rol: 'delete' })
    // A refused or dismissed question leaves the session open.
    if (evet) await container.read(oturumProvider.notifier).kapat()
  }
  // Some properties call hooks in place. They run on every render in the same order, as React
  // requires; moving one into a condition or a callback would break that.
  return (
    <ProfilEkrani
      ad={oturum.adSoyad ?? oturum.kullaniciAdi}
      rol={rolEtiketi(oturum)}
      kullaniciAdi={oturum.kullaniciAdi}
      sirket={oturum.tenantAd}
      sirketSec={degistirilebilir ? () => void router.push(rotalar.firmaSecimi) : undefined}
      uygulamaAdi={uygulamaAdi}
      tema={useWatch(temaSecenegiProvider)}
      temaSec={(tema) => void container.read(temaSecenegiProvider.notifier).sec(tema)}
      cikisYap={cikisYap}
      hatirlaticiBildirimi={useWatchIf(kaynak && hatirlaticiBildirimiProvider)}
      hatirlaticiBildirimiAyarla={bildirimiAyarla}
      okutmaGeriBildirimi={useWatch(okutmaGeriBildirimiProvider)}
      okutmaGeriBildirimiAyarla={(acik) =>
        void container.read(okutmaGeriBildirimiProvider.notifier).ayarla(acik)
      }
      etiketYazicisi={etiket.ozet}
      etiketYazicisiSec={etiket.sec}
      fisYazicisi={fis.ozet}
      fisYazicisiSec={fis.sec}
      surum={surum}
      hakkindaAc={() => hakkindaAc(overlays, uygulamaAdi)}
    />
  )
}

/** The printer of one kind: what the page says of it, and how another one is chosen. */
function useYazici(
  baslik: string,
  listeProvider: typeof fisYazicilariProvider,
  kimlikProvider: typeof fisYaziciKimligiProvider,
) {
  const container = useContainer()
  const overlays = useOverlays()
  const kisaBildirim = useKisaBildirim()
  // Watching starts the load when the page appears and keeps both self-disposing providers alive
  // while it is shown.
  const liste = useWatch(listeProvider)
  const secili = useWatch(kimlikProvider)

  const sec = useTekTek(async () => {
    // A list that failed is asked for again.
    const istek = liste.hasError ? container.refresh(listeProvider) : container.read(listeProvider.future)
    // A failure becomes undefined here, which keeps it apart from an empty list and stops the
    // promise from rejecting.
    const yazicilar = await kisaBildirim.surerken(
      'Yazıcılar alınıyor…',
      istek.catch(() => undefined),
    )
    if (!yazicilar) kisaBildirim.goster('Yazıcılar alınamadı.')
    else if (yazicilar.length === 0) {
      // Turkish rules matter for the capital I, which becomes ı; "Fiş yazıcısı" gives "Tanımlı fiş
      // yazıcısı yok."
      const ad = baslik.toLocaleLowerCase('tr')
      kisaBildirim.goster(
        `Tanımlı ${ad} yok. Yazıcıyı bilgisayarda Tanımlar › Yazıcı › Yazıcı Tanımı'ndan ekleyin.`,
      )
    } else {
      // Closing the sheet without a choice gives undefined, and the printer chosen before stays.
      const yazici = await profilYazicisiSec(overlays, baslik, yazicilar, secili)
      if (yazici) await container.read(kimlikProvider.notifier).sec(yazici.id)
    }
  })
  // Undefined while the list has not arrived, when nothing is chosen, or when the remembered
  // printer is no longer in the list. The choice itself is not deleted then.
  const ad = liste.current?.find(({ id }) => id === secili)?.ad
  return { ozet: birlestir('Bilgisayar üzerinden', ad), sec }
}
