/*
 * Runs the one-shot scan page, which hands an OkutmaHedefi back to whoever opened it. A text that
 * was read is first classed by okutulanDeger and then resolved under the user's current rights. A
 * hit goes through sec, as does a choice from the recents card: it is remembered and the page
 * closes. A miss or an error goes through olmadi, which leaves the page open for another try.
 */
import { useEffect, useState } from 'react'
import { Basarisiz } from '#common/core/errors/sonuc.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaOkutucu } from '#common/widgets/okutucu/norva_okutucu.tsx'
import { okutmaGeriBildirimi } from '#common/widgets/okutucu/okutma_geri_bildirimi.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaSegment } from '#common/widgets/temel/norva_segment.tsx'
import { musterilerGorunurProvider, stoklarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { okutmaCozucuProvider, okutulanDeger } from '../application/okutma_provider.ts'
import { sonOkunanlarProvider } from '../application/son_okunanlar.ts'
import type { OkutmaHedefi } from '../model/okutma_modelleri.ts'
import { bulunamadiMetni } from './bulunamadi_metni.ts'
import s from './okut_ekrani.module.css'
import { SonOkunanlarKarti } from './son_okunanlar_karti.tsx'

const modlar = { otomatik: 'Otomatik', masaustu: 'Masaüstü' }
type OkutModu = keyof typeof modlar

/**
 * The Record type ties these to modlar: a new mode does not compile until it has its hint.
 */
const ipuclari: Record<OkutModu, string> = {
  otomatik: `Müşteri QR'ını, stok barkodunu ya da bilgisayardaki "Telefonla" QR'ını çerçeveye getirin. Okunan kayıt için seçenekler açılır.`,
  masaustu: `Bilgisayarda Okut › Telefonla ekranındaki QR'ı çerçeveye getirin. Bağlanınca okuttuklarınız bilgisayara düşer.`,
}

/** Reads any code of the house and closes with what it stands for. */
export function OkutEkrani() {
  const container = useContainer()
  const router = useRouter()
  const musteriler = useWatch(musterilerGorunurProvider)
  const [secilen, setMod] = useState<OkutModu>('otomatik')
  const [mesaj, setMesaj] = useState<string>()
  // Without the right to see customers the switch is hidden, so a desktop mode chosen earlier must
  // not stay in force.
  const mod = musteriler ? secilen : 'otomatik'

  // Opened by itself, it has nobody who waits for the result: the scan tab opens it again.
  useEffect(() => {
    // Both conditions count: with a page below, somebody may be waiting for the result of pop.
    if (router.location === '/okut' && !router.canPop()) router.go('/okut-sekmesi')
  }, [router])

  // The target is remembered before the pop, while this page is still the one in charge.
  const sec = (hedef: OkutmaHedefi) => {
    container.read(sonOkunanlarProvider.notifier).ekle(hedef)
    router.pop(hedef)
  }
  const olmadi = (neden: string) => {
    void okutmaGeriBildirimi(container, false)
    setMesaj(neden)
  }

  const okundu = async (metin: string) => {
    const deger = okutulanDeger(container, metin)
    // In desktop mode a customer or stock code is turned down before any lookup, so it can neither
    // close the page nor enter the recents.
    if (mod === 'masaustu' && deger.tur !== 'masaustuOturumu') {
      olmadi(`Bu bilgisayardaki "Telefonla" QR'ı değil. Bilgisayarda Okut › Telefonla QR'ını okutun.`)
      return
    }
    // The message of the scan before would otherwise stand there while this one is being looked
    // up.
    setMesaj(undefined)
    // The rights are read from the container at the moment of the scan, not taken from the last
    // render.
    const sonuc = await container.read(okutmaCozucuProvider).coz(metin, {
      musteriler: container.read(musterilerGorunurProvider),
      stoklar: container.read(stoklarGorunurProvider),
    })
    // The user may have left during the lookup. A late pop would then hit another page, and a late
    // signal would belong to nothing on show.
    if (!router.shown) return
    // Failure has to be asked first, since only a success has a deger. An undefined deger means
    // that the lookup worked and found nothing, and the text then depends on the kind of code.
    if (sonuc instanceof Basarisiz) olmadi(sonuc.hata.yedek)
    else if (sonuc.deger === undefined) olmadi(bulunamadiMetni(deger))
    else {
      void okutmaGeriBildirimi(container, true)
      sec(sonuc.deger)
    }
  }

  return (
    <NorvaOkutucu
      mod="tek"
      okununca={okundu}
      ustCubuk={(fener) => (
        <NorvaUstCubuk baslik="Okut" kapat onGeri={() => router.popOrGo('/ana-sayfa')} eylemler={fener} />
      )}
      ustler={
        musteriler && (
          <div className={s.modlar}>
            <NorvaSegment
              secenekler={Object.entries(modlar) as [OkutModu, string][]}
              secili={mod}
              onChanged={setMod}
            />
          </div>
        )
      }
      vizorAltlari={
        <>
          <div className={s.aciklama} role="status">
            <p className={s.ipucu}>{ipuclari[mod]}</p>
            {mesaj && <MesajKutusu ton="uyari" mesaj={mesaj} />}
          </div>
          <SonOkunanlarKarti onSec={sec} />
        </>
      }
      ipucu="Barkod yazın"
      dugmeMetni="Bul"
    />
  )
}
