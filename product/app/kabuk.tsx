import { useLayoutEffect, useRef } from 'react'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { urunProvider } from '#common/core/urun/urun_yapilandirmasi.ts'
import { tazele } from '#common/core/veri/tazelik.ts'
import { afterPaint } from '#common/platform/after_paint.ts'
import { useContainer, useListen, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import type { Branches } from '#common/platform/gezinme/routes.ts'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { NorvaKabuk } from '#common/widgets/sayfa/norva_kabuk.tsx'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { HataDurum } from '#common/widgets/temel/hata_durum.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import {
  gorunurSekmelerProvider,
  kabukSekmeleri,
  menuKaraListesiProvider,
  menuListesiGecerli,
} from '#product/core/menu_yetkileri.ts'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { anaSayfaYanitlandiProvider } from './ana_sayfa_verisi.ts'
import { useOkutmaAkisi } from './okutma_akisi.tsx'

const tanimlar = {
  anaSayfa: { baslik: 'Ana', ikon: AppIcons.anaSayfa },
  konaklamalar: { baslik: 'Konaklama', ikon: VyIkonlari.bed },
  okut: { baslik: 'Okut', ikon: AppIcons.qrCode },
  finans: { baslik: 'Ticari', ikon: AppIcons.ticari },
  kart: { baslik: 'Kart', ikon: AppIcons.kart },
}

const okutDali = kabukSekmeleri.indexOf('okut')

/** The five tabs, as far as the user may see them. */
export function Kabuk({ gezinme }: { gezinme: Branches }) {
  const karaListe = useWatch(menuKaraListesiProvider)
  const sekmeler = useWatch(gorunurSekmelerProvider)
  const okutulur = sekmeler.includes('okut')
  const okut = useOkutmaAkisi()
  const bildirim = useKisaBildirim()
  const oncekiDal = useRef(0)
  const hazir = menuListesiGecerli(karaListe) !== undefined
  // Its figures need not wait for the rights.
  const anaSayfaBekler = !hazir && kabukSekmeleri[gezinme.current] === 'anaSayfa'
  useWatchIf(anaSayfaBekler ? anaSayfaYanitlandiProvider : undefined)

  // What is on show may go away under the user's eyes.
  useListen(menuKaraListesiProvider, ({ current: yeni = [] }, onceki) => {
    const eski = onceki?.current
    if (eski && [...yeni].some((menu) => !eski.has(menu)))
      bildirim.goster('Yetkileriniz değişti; bazı bölümler size kapatıldı.')
  })

  // The scan tab has no page of its own: the tab the user came from stays in sight below the scanner.
  useLayoutEffect(() => {
    if (gezinme.current !== okutDali) oncekiDal.current = gezinme.current
    else if (okutulur) {
      gezinme.switchTo(oncekiDal.current)
      afterPaint(() => void okut())
    }
  })

  if (karaListe.hasError && !karaListe.loading) return <YetkiHatasi hata={karaListe.error} />
  return (
    <NorvaKabuk
      gezinme={gezinme}
      sekmeler={sekmeler.map((sekme) => ({
        dal: kabukSekmeleri.indexOf(sekme),
        ...tanimlar[sekme],
        ...(sekme === 'okut' && { ac: okut }),
      }))}
      hazir={hazir}
    />
  )
}

/** Without knowing what the user may see, nothing is shown. */
function YetkiHatasi({ hata }: { hata: unknown }) {
  const container = useContainer()
  return (
    <>
      <NorvaUstCubuk baslik={useWatch(urunProvider).uygulamaAdi} />
      <Kaydirici>
        {/* What was asked for beside the rights has most likely failed with them. */}
        <HataDurum mesaj={hataMesaji(hata)} tekrar={() => tazele(container)} />
        <NorvaButton
          etiket="Çıkış Yap"
          ikon={AppIcons.logout}
          tamGenislik
          onPressed={() => void container.read(oturumProvider.notifier).kapat()}
        />
      </Kaydirici>
    </>
  )
}
