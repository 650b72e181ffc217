import { type ReactNode, useState } from 'react'
import { enUzunNeden, type Iptal, iptalEt } from '#common/core/kayit/iptal.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { MetinAlani } from '../alan/metin_alani.tsx'
import { MesajKutusu } from '../temel/mesaj_kutusu.tsx'
import { useKisaBildirim } from '../yuzey/kisa_bildirim.tsx'
import { NorvaAltSayfa } from '../yuzey/norva_alt_sayfa.tsx'
import s from './iptal_alt_sayfasi.module.css'

interface IptalSayfasi {
  baslik: string
  altBaslik?: string | undefined
  iptal: Iptal
  onayEtiketi: string
  basariMesaji: string
  /** What will be cancelled. */
  ozet: ReactNode
  /** Why it cannot be cancelled: then nothing can be confirmed. */
  engel?: string | undefined
}

/** Asks for the reason of a cancellation and carries it out. Settles when the sheet is closed. */
export function iptalAltSayfasiAc(overlays: Overlays, sayfa: IptalSayfasi): Promise<void> {
  return overlays.open<void>((kapat) => <IptalAltSayfasi {...sayfa} kapat={kapat} />)
}

function IptalAltSayfasi({ kapat, ...o }: IptalSayfasi & { kapat: () => void }) {
  const container = useContainer()
  const bildirim = useKisaBildirim()
  const [neden, setNeden] = useState('')
  const [gonderiliyor, setGonderiliyor] = useState(false)
  const [hata, setHata] = useState<string>()

  const onayla = async () => {
    setGonderiliyor(true)
    setHata(undefined)
    const mesaj = await iptalEt(container, o.iptal, neden)
    setGonderiliyor(false)
    setHata(mesaj)
    if (mesaj !== undefined) return
    kapat()
    bildirim.goster(o.basariMesaji)
  }

  return (
    <NorvaAltSayfa
      baslik={o.baslik}
      altBaslik={o.altBaslik}
      anaEtiket={o.onayEtiketi}
      anaRol="delete"
      anaEylem={o.engel || gonderiliyor ? undefined : () => void onayla()}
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
            enFazla={enUzunNeden}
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
