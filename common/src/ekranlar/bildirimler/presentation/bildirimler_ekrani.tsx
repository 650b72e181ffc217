/*
 * Shows the notifications under day headings, with a filter, an action for all of them and actions
 * for each row. The chosen filter selects a provider, and the list and the actions both work on
 * that one, so a change appears in the list on screen. Actions go through the notifier, which
 * resolves to a message when something went wrong and to undefined otherwise.
 */
import { useState } from 'react'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { simdikiAnProvider } from '#common/core/veri/simdiki_an.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { HizliSuzgecSatiri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { SayfaliDurumlu } from '#common/widgets/liste/sayfali_durumlu.tsx'
import { SayfaliSatirlar } from '#common/widgets/liste/sayfali_satirlar.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import type { NorvaMenuOgesi } from '#common/widgets/yuzey/menu_ogesi.ts'
import { ekranYapilandirmasiProvider } from '../../ekran_yapilandirmasi.ts'
import { OrtakIkon } from '../../ortak/ortak_ikon.ts'
import { satirMenusuGoster } from '../../ortak/satir_menusu.tsx'
import { bildirimRozetSayisiProvider } from '../application/bildirim_provider.ts'
import { bildirimlerProvider } from '../application/bildirimler_notifier.ts'
import { type Bildirim, baglantiliKayit } from '../model/bildirim_modelleri.ts'
import { gunBasligi } from '../model/gun_basligi.ts'
import { BildirimSatiri } from './bildirim_satiri.tsx'

export function BildirimlerEkrani() {
  const router = useRouter()
  const { rotalar } = useWatch(ekranYapilandirmasiProvider)
  const [sadeceOkunmamis, setSadeceOkunmamis] = useState(false)
  // Read once per render, so that the headings of all rows are measured against the same moment.
  const an = useWatch(simdikiAnProvider)
  // Each filter value has a list of its own. The list and the actions below must get the same
  // provider, or a change would land in a list that is not shown.
  const provider = bildirimlerProvider({ sadeceOkunmamis })
  const liste = useSayfaliListe(provider)
  const { ac, menuAc, tumunuOkunduSay } = useBildirimEylemleri(provider)

  // Until the list says so itself, the bell knows: the chips keep their width when the filter changes.
  const rozet = useWatch(bildirimRozetSayisiProvider)
  // The fallback applies only while the list has no state: a count of 0 from the list wins over a
  // badge that still says 4. The count covers all notifications, so it holds under either filter.
  const okunmamis = liste.durum.current?.okunmamis ?? rozet
  // At 0 unread both the button and the 'yeni' part of the first chip disappear. The empty message
  // waits until no further page is left, since a page without rows need not be the last.
  return (
    <>
      <NorvaUstCubuk
        baslik="Bildirimler"
        onGeri={() => router.popOrGo(rotalar.anaSayfa)}
        eylemler={
          okunmamis > 0 && <NorvaButton etiket="Tümünü okundu say" kompakt onPressed={tumunuOkunduSay} />
        }
      />
      <Kaydirici onYenile={liste.onYenile}>
        <HizliSuzgecSatiri
          suzgecler={[
            { deger: 'tumu', etiket: birlestir('Tümü', okunmamis > 0 && `${okunmamis} yeni`) },
            { deger: 'okunmamis', etiket: 'Okunmamış' },
          ]}
          secili={sadeceOkunmamis ? 'okunmamis' : 'tumu'}
          onChanged={(deger) => setSadeceOkunmamis(deger === 'okunmamis')}
        />
        <SayfaliDurumlu {...liste}>
          {(bildirimler) => (
            <SayfaliSatirlar
              liste={bildirimler}
              baslik={(bildirim) => gunBasligi(bildirim, an)}
              satirOlustur={(bildirim) => (
                <BildirimSatiri
                  bildirim={bildirim}
                  onAc={() => ac(bildirim)}
                  onMenu={() => menuAc(bildirim)}
                />
              )}
              bos={!bildirimler.dahaVar && <BosDurum mesaj="Bildirim yok." ikon={OrtakIkon.bildirim} />}
            />
          )}
        </SayfaliDurumlu>
      </Kaydirici>
    </>
  )
}

/** What can be done here; a refusal is shown for a moment. */
function useBildirimEylemleri(provider: ReturnType<typeof bildirimlerProvider>) {
  const container = useContainer()
  const router = useRouter()
  const overlays = useOverlays()
  const kisaBildirim = useKisaBildirim()
  const { rotalar } = useWatch(ekranYapilandirmasiProvider)

  // Waits for the outcome and stays silent on undefined, which stands for success or nothing to
  // do.
  const bildir = async (islem: Promise<string | undefined>) => {
    const mesaj = await islem
    if (mesaj !== undefined) kisaBildirim.goster(mesaj)
  }
  // Shows the text while the change runs and passes its result on, so that bildir can still show a
  // message.
  const surerken = <T,>(islem: Promise<T>) => kisaBildirim.surerken('Kaydediliyor…', islem)
  // Looked up when an action runs, not during render, so the action reaches the notifier that the
  // provider holds at that moment.
  const notifier = () => container.read(provider.notifier)
  return {
    ac(bildirim: Bildirim) {
      // Started before the push, while the list is still on show, and not awaited, so the form
      // opens at once. A message may therefore appear over the next page. For a notification
      // already read, okundu returns without a request.
      void bildir(notifier().okundu(bildirim))
      const kayit = baglantiliKayit(bildirim)
      // A notification without a linked reminder leads nowhere; the tap only marks it as read.
      if (kayit) void router.push(rotalar.hatirlaticiFormu(kayit))
    },
    menuAc(bildirim: Bildirim) {
      const okundu: NorvaMenuOgesi = {
        etiket: 'Okundu işaretle',
        ikon: AppIcons.check,
        calistir: () => void bildir(surerken(notifier().okundu(bildirim))),
      }
      const sil: NorvaMenuOgesi = {
        etiket: 'Sil',
        ikon: AppIcons.delete,
        tehlikeli: true,
        calistir: () => void bildir(kisaBildirim.surerken('Siliniyor…', notifier().sil(bildirim))),
      }
      // One that is already read offers only deletion. An empty title is replaced as in the row,
      // so the menu always has a heading.
      void satirMenusuGoster(overlays, bildirim.baslik || 'Bildirim', bildirim.okunma ? [sil] : [okundu, sil])
    },
    // Needs no refresh here: after success the notifier has its list read again quietly, as it
    // does not change the rows itself.
    tumunuOkunduSay: () => void bildir(surerken(notifier().tumunuOkundu())),
  }
}
