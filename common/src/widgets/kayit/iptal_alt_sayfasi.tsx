/*
 * Runs a cancellation from the question to its outcome in one sheet. The caller's `icerik` turns
 * the record in `hal` into what is shown, and `onayla` hands that same state to `iptalEt`. A state
 * that comes back replaces `hal` and keeps the sheet open; if none comes back, the sheet closes
 * and a notice tells of the success.
 */
import { type ReactNode, useState } from 'react'
import { type Iptal, type IptalHali, iptalEt } from '#common/core/kayit/iptal.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { ilkHatayaGit, uzunMetin } from '../alan/hatali_alan.ts'
import { MetinAlani } from '../alan/metin_alani.tsx'
import { MesajKutusu } from '../temel/mesaj_kutusu.tsx'
import { useKisaBildirim } from '../yuzey/kisa_bildirim.tsx'
import { NorvaAltSayfa } from '../yuzey/norva_alt_sayfa.tsx'
import s from './iptal_alt_sayfasi.module.css'

interface IptalIcerigi {
  altBaslik?: string | undefined
  onayEtiketi: string
  basariMesaji: string
  /** What will be cancelled. */
  ozet: ReactNode
  /** Why it cannot be cancelled: then nothing can be confirmed. */
  engel?: string | undefined
}

interface IptalSayfasi<G> {
  baslik: string
  iptal: Iptal<G>
  /** The record as the user sees it. */
  gorulen: G
  /**
   * Called on each render with the record in `hal`, so labels, summary and `engel` follow when
   * `iptalEt` hands back another record.
   */
  icerik: (gorulen: G) => IptalIcerigi
}

/**
 * Asks for the reason of a cancellation and carries it out. What has changed meanwhile is shown first. Settles when
 * the sheet is closed.
 */
export function iptalAltSayfasiAc<G>(overlays: Overlays, sayfa: IptalSayfasi<G>): Promise<void> {
  return overlays.open<void>((kapat) => <IptalAltSayfasi {...sayfa} kapat={kapat} />)
}

function IptalAltSayfasi<G>({
  baslik,
  iptal,
  gorulen,
  icerik,
  kapat,
}: IptalSayfasi<G> & { kapat: () => void }) {
  const container = useContainer()
  const bildirim = useKisaBildirim()
  const [neden, setNeden] = useState('')
  const [gonderiliyor, setGonderiliyor] = useState(false)
  const [hal, setHal] = useState<IptalHali<G>>({ gorulen })
  const o = icerik(hal.gorulen)

  const onayla = async () => {
    // Ends the attempt before anything is locked or sent, so the typed reason can still be
    // shortened.
    if (uzunMetin()) {
      ilkHatayaGit()
      return
    }
    // Takes the action from the button, disables the field and locks the sheet, so a second press
    // cannot send again.
    setGonderiliyor(true)
    const kalan = await iptalEt(container, iptal, neden, hal)
    setGonderiliyor(false)
    if (kalan) {
      setHal(kalan)
      ilkHatayaGit()
      return
    }
    kapat()
    bildirim.goster(o.basariMesaji)
  }

  // An old error is hidden while a new attempt is on its way. `nedenEksik` stays in `hal` but
  // shows only while the trimmed reason is empty: two spaces keep it, one letter removes it.
  return (
    <NorvaAltSayfa
      baslik={baslik}
      altBaslik={o.altBaslik}
      anaEtiket={o.onayEtiketi}
      anaRol="delete"
      anaEylem={o.engel || gonderiliyor ? undefined : () => void onayla()}
      ikincilEtiket={o.engel ? 'Kapat' : 'Vazgeç'}
      yukleniyor={gonderiliyor}
      hata={gonderiliyor || o.engel ? undefined : hal.hata}
      kilitli={gonderiliyor}
    >
      <div className={s.icerik}>
        {o.ozet}
        {o.engel ? (
          <MesajKutusu mesaj={o.engel} ton="hata" />
        ) : (
          <MetinAlani
            etiket="İptal Nedeni"
            zorunlu
            satirlar={[1, 3]}
            enFazla={500}
            adiyla
            deger={neden}
            onDegisti={setNeden}
            kapali={gonderiliyor}
            hata={neden.trim() ? undefined : hal.nedenEksik}
            ad="iptal-neden"
          />
        )}
      </div>
    </NorvaAltSayfa>
  )
}
