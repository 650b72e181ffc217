/*
 * Shows the tabs for reminders and notes with their counts, and the list of the chosen tab. Tab
 * and filter are state of this screen, seeded from the props. Adding opens the form as a route and
 * waits for the request it hands back, which then moves tab and filter to where the new record can
 * be seen. Pulling to refresh loads the current reminder list and the notes together.
 */
import { useState } from 'react'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaSegment } from '#common/widgets/temel/norva_segment.tsx'
import { ekranYapilandirmasiProvider } from '../../ekran_yapilandirmasi.ts'
import type { HatirlaticiIstegi } from '../application/hatirlatici_kaydi.ts'
import {
  hatirlaticilarProvider,
  hatirlaticiSayilariProvider,
  notlarProvider,
} from '../application/hatirlatici_provider.ts'
import { gosterenSuzgec, type HatirlaticiSuzgeci } from '../model/hatirlatici_suzgeci.ts'
import type { HatirlaticiTuru } from '../model/hatirlatici_turu.ts'
import { HatirlaticiListesi } from './hatirlatici_listesi.tsx'
import { NotListesi } from './not_listesi.tsx'

/**
 * Zero is a count and is shown, as in 'Notlarım · 0'; only undefined leaves the label bare.
 */
const sayili = (etiket: string, sayi: number | undefined) =>
  sayi === undefined ? etiket : `${etiket} · ${sayi}`

interface Ozellikler {
  tur: HatirlaticiTuru
  suzgec?: HatirlaticiSuzgeci | undefined
}

/** The user's reminders and notes, with those of the whole house. */
export function HatirlaticilarEkrani({ tur: ilkTur, suzgec: ilkSuzgec = 'yaklasan' }: Ozellikler) {
  const container = useContainer()
  const router = useRouter()
  const { rotalar } = useWatch(ekranYapilandirmasiProvider)
  const [tur, setTur] = useState(ilkTur)
  // Kept here and not in HatirlaticiListesi, which is unmounted while the notes are shown; the
  // chosen filter is still there on coming back.
  const [suzgec, setSuzgec] = useState<HatirlaticiSuzgeci>(ilkSuzgec)
  // Undefined as long as there is no value, and then the tab shows its label without a number.
  const sayilar = useWatch(hatirlaticiSayilariProvider).value
  const notlar = useWatch(notlarProvider).value

  const ekle = async () => {
    const eklenen = await router.push<HatirlaticiIstegi>(rotalar.hatirlaticiFormu({ tur }))
    // Leaving the form without saving hands back nothing, so tab and filter stay as they were.
    if (!eklenen) return
    // Whoever does not see the new one here makes it once more.
    setTur(eklenen.tur)
    // The updater form hands over the filter selected at the time of the return, not the one from
    // the render in which the button was tapped. Notes have no filter, so for them the reminder
    // filter is left alone.
    if (eklenen.tur === 'hatirlatici') setSuzgec((secili) => gosterenSuzgec(eklenen.girdi, secili, simdi()))
  }

  // A list that fails says so in its own place.
  const yenile = () => {
    const hatirlaticilar = hatirlaticilarProvider(suzgec === 'tamamlanan')
    // Notes are refreshed on the reminder tab too, as their count stands in the other tab. With
    // allSettled the pull waits for both and does not reject when one of them fails.
    return Promise.allSettled([container.refresh(hatirlaticilar), container.refresh(notlarProvider)])
  }
  // The count on the reminder tab adds two figures: bugun 2 and planlanan 5 show as 7. It does not
  // depend on the filter chosen below.
  return (
    <>
      <NorvaUstCubuk
        baslik="Hatırlatıcılar"
        onGeri={() => router.popOrGo(rotalar.anaSayfa)}
        eylemler={
          <NorvaButton
            etiket="Yeni Ekle"
            rol="create"
            ikon={AppIcons.add}
            kompakt
            onPressed={() => void ekle()}
          />
        }
      />
      <Kaydirici onYenile={yenile}>
        <NorvaSegment
          secenekler={[
            ['hatirlatici', sayili('Hatırlatıcılar', sayilar && sayilar.bugun + sayilar.planlanan)],
            ['not', sayili('Notlarım', notlar?.length)],
          ]}
          secili={tur}
          onChanged={setTur}
        />
        {tur === 'not' ? <NotListesi /> : <HatirlaticiListesi suzgec={suzgec} onSuzgec={setSuzgec} />}
      </Kaydirici>
    </>
  )
}
