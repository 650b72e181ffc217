import { type ReactNode, useState } from 'react'
import type { IptalDurumu } from '#common/core/kayit/iptal_durumu.ts'
import type { Provider } from '#common/platform/durum/provider.ts'
import { useListen, useWatch } from '#common/platform/durum/react.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { MetinAlani } from '../alan/metin_alani.tsx'
import { MesajKutusu } from '../temel/mesaj_kutusu.tsx'
import { useKisaBildirim } from '../yuzey/kisa_bildirim.tsx'
import { NorvaAltSayfa } from '../yuzey/norva_alt_sayfa.tsx'
import s from './iptal_alt_sayfasi.module.css'

interface Iptal {
  baslik: string
  altBaslik?: string | undefined
  durum: Provider<IptalDurumu>
  /** Starts the cancellation; gets the reason as typed and judges it. */
  onayla: (neden: string) => void
  onayEtiketi: string
  basariMesaji: string
  /** What will be cancelled. */
  ozet: ReactNode
  /** Why it cannot be cancelled: then nothing can be confirmed. */
  engel?: string | undefined
}

/** Asks for the reason of a cancellation and shows how it goes. Settles when the sheet is closed. */
export function iptalAltSayfasiAc(overlays: Overlays, iptal: Iptal): Promise<void> {
  return overlays.open<void>((kapat) => <IptalAltSayfasi {...iptal} kapat={kapat} />)
}

function IptalAltSayfasi({ kapat, ...o }: Iptal & { kapat: () => void }) {
  const { gonderiliyor, hata } = useWatch(o.durum)
  const bildirim = useKisaBildirim()
  const [neden, setNeden] = useState('')
  useListen(o.durum, (yeni, onceki) => {
    if (!yeni.tamam || onceki?.tamam) return
    kapat()
    bildirim.goster(o.basariMesaji)
  })
  return (
    <NorvaAltSayfa
      baslik={o.baslik}
      altBaslik={o.altBaslik}
      anaEtiket={o.onayEtiketi}
      anaRol="delete"
      anaEylem={o.engel || gonderiliyor ? undefined : () => o.onayla(neden)}
      ikincilEtiket={o.engel ? 'Kapat' : 'Vazgeç'}
      yukleniyor={gonderiliyor}
      hata={hata}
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
            deger={neden}
            onDegisti={setNeden}
            kapali={gonderiliyor}
            ad="iptal-neden"
          />
        )}
      </div>
    </NorvaAltSayfa>
  )
}
