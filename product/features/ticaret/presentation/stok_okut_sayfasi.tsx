import { useRef, useState } from 'react'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { deger } from '#common/core/errors/sonuc.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { type Overlays, useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaOkutucu } from '#common/widgets/okutucu/norva_okutucu.tsx'
import { okutmaGeriBildirimi } from '#common/widgets/okutucu/okutma_geri_bildirimi.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { AltYuzey } from '#common/widgets/yuzey/alt_yuzey.tsx'
import type { StokKarti } from '#product/features/stok/model/stok_modelleri.ts'
import { okutulanStok } from '../application/stok_bul.ts'
import s from './ticaret.module.css'

/** Puts the stock card into the document, and tells the user how. */
type StokOkutuldu = (stok: StokKarti) => string

/** Scans one stock card after the other. Settles when the sheet is closed. */
export function stokOkutAc(overlays: Overlays, okutuldu: StokOkutuldu): Promise<void> {
  return overlays.open<void>((kapat) => <StokOkutSayfasi okutuldu={okutuldu} kapat={kapat} />)
}

function StokOkutSayfasi({ okutuldu, kapat }: { okutuldu: StokOkutuldu; kapat: () => void }) {
  const container = useContainer()
  const router = useRouter()
  const [sonuc, setSonuc] = useState<{ mesaj: string; olmadi?: boolean }>()
  const sira = useRef(Promise.resolve())

  const isle = async (metin: string) => {
    try {
      const stok = deger(await okutulanStok(container, metin))
      if (!router.mounted) return
      setSonuc({ mesaj: okutuldu(stok) })
      void okutmaGeriBildirimi(container, true)
    } catch (hata) {
      if (!router.mounted) return
      setSonuc({ mesaj: hataMesaji(hata), olmadi: true })
      void okutmaGeriBildirimi(container, false)
    }
  }
  // One after the other, in the order in which they were read, however long each takes.
  const okundu = (metin: string) => {
    sira.current = sira.current.then(() => isle(metin))
  }

  return (
    <AltYuzey
      baslik="Stok Okut"
      yuksek
      alt={
        <div className={s.alt}>
          {sonuc && <MesajKutusu ton={sonuc.olmadi ? 'uyari' : 'bilgi'} mesaj={sonuc.mesaj} />}
          <NorvaButton etiket="Bitti" ikon={AppIcons.check} tamGenislik onPressed={kapat} />
        </div>
      }
    >
      <NorvaOkutucu mod="surekli" okununca={okundu} vizorBoyutu={220} ipucu="Barkod yazın" dugmeMetni="Bul" />
    </AltYuzey>
  )
}
