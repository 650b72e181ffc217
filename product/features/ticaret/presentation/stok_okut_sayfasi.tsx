import { useEffect, useRef, useState } from 'react'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { deger } from '#common/core/errors/sonuc.ts'
import { Sira } from '#common/core/veri/sira.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { type Overlays, useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaOkutucu } from '#common/widgets/okutucu/norva_okutucu.tsx'
import { okutmaGeriBildirimi } from '#common/widgets/okutucu/okutma_geri_bildirimi.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaBekliyor } from '#common/widgets/temel/norva_bekliyor.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { AltYuzey } from '#common/widgets/yuzey/alt_yuzey.tsx'
import { AyniStok } from '#product/features/okutma/application/ayni_stok.ts'
import { okutulanDeger } from '#product/features/okutma/application/okutma_provider.ts'
import type { StokKarti } from '#product/features/stok/model/stok_modelleri.ts'
import { type AlinmayanKod, alindi, alinmadi, kodAdi } from '#product/shared/okutma/alinmayan_kod.ts'
import { AlinmayanKodlar } from '#product/shared/okutma/alinmayan_kodlar.tsx'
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
  const [ayniStok] = useState(() => new AyniStok(container))
  const [eklenen, setEklenen] = useState<string>()
  const [alinmayanlar, setAlinmayanlar] = useState<readonly AlinmayanKod[]>([])
  const [bekleyen, setBekleyen] = useState(0)
  const [bitis, setBitis] = useState<'bekleniyor' | 'istendi'>()
  const [sira] = useState(() => new Sira())
  const elle = useRef<HTMLFormElement>(null)

  const olmadi = (metin: string, hata: unknown) => {
    const ad = kodAdi(okutulanDeger(container, metin))
    setEklenen(undefined)
    setAlinmayanlar((onceki) => alinmadi(onceki, { metin, ad, adet: 1, neden: hataMesaji(hata) }))
    void okutmaGeriBildirimi(container, false)
  }
  /** Handles what was read once everything before it is handled, and the sheet is still there. */
  const sirayla = <T,>(metin: string, aranan: Promise<T>, is: (bulunan: T) => void | Promise<void>) =>
    sira.ekle(async () => {
      try {
        const bulunan = await aranan
        if (router.shown) await is(bulunan)
      } catch (hata) {
        if (router.shown) olmadi(metin, hata)
      }
    })

  const okundu = async (metin: string) => {
    if (bitis === 'istendi') setBitis(undefined)
    const aranan = okutulanStok(container, metin).then(deger)
    ayniStok.ogren(
      metin,
      aranan.then(({ id }) => id),
    )
    setBekleyen((onceki) => onceki + 1)
    await sirayla(metin, aranan, (stok) => {
      setEklenen(okutuldu(stok))
      setAlinmayanlar((onceki) => alindi(onceki, metin))
      void okutmaGeriBildirimi(container, true)
    })
    setBekleyen((onceki) => onceki - 1)
  }
  const ayniMi = (metin: string, yanindakiler: readonly string[]) => {
    const ayni = ayniStok.ayniMi(metin, yanindakiler)
    // If it is another piece, the scanner passes it on first: "Bitti" waits for that one, too.
    void sirayla(metin, ayni, () => new Promise((tamam) => setTimeout(tamam)))
    return ayni.catch(() => true)
  }

  const bitir = async () => {
    // A code that was typed and not sent is an article like the others.
    elle.current?.requestSubmit()
    setBitis('bekleniyor')
    await sira.bitti()
    setBitis('istendi')
  }
  const gorulecek = alinmayanlar.length > 0
  // What was not found is seen to first.
  useEffect(() => {
    if (bitis === 'istendi' && !gorulecek) kapat()
  }, [bitis, gorulecek, kapat])

  return (
    <AltYuzey
      baslik="Stok Okut"
      yuksek="kamera"
      alt={
        <div className={s.alt}>
          {bitis === 'istendi' && gorulecek ? (
            <NorvaButton
              etiket="Bunları eklemeden bitir"
              tamGenislik
              onPressed={() => {
                setAlinmayanlar([])
                void bitir()
              }}
            />
          ) : (
            <NorvaButton
              etiket="Bitti"
              ikon={AppIcons.check}
              tamGenislik
              yukleniyor={bitis === 'bekleniyor'}
              onPressed={() => void bitir()}
            />
          )}
        </div>
      }
    >
      <NorvaOkutucu
        mod="surekli"
        okununca={okundu}
        ayniMi={ayniMi}
        // Whoever is done puts the phone away, and it sees what it passes.
        yoksay={() => bitis === 'bekleniyor'}
        vizorBoyutu={220}
        ipucu="Barkod yazın"
        dugmeMetni="Bul"
        elle={elle}
        altlar={
          <div className={s.okunanlar}>
            {/* Who sees nothing happen scans the article again, and it counts twice. */}
            {bekleyen > 0 && <NorvaBekliyor mesaj="Ekleniyor…" kompakt />}
            {eklenen && <MesajKutusu ton="bilgi" mesaj={eklenen} />}
            <AlinmayanKodlar
              kodlar={alinmayanlar}
              onGoruldu={(kod) => setAlinmayanlar(alinmayanlar.filter((diger) => diger !== kod))}
            />
          </div>
        }
      />
    </AltYuzey>
  )
}
