import { useRef, useState } from 'react'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useAddress, useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaOkutucu } from '#common/widgets/okutucu/norva_okutucu.tsx'
import { okutmaGeriBildirimi } from '#common/widgets/okutucu/okutma_geri_bildirimi.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { HataDurum } from '#common/widgets/temel/hata_durum.tsx'
import { NorvaBekliyor } from '#common/widgets/temel/norva_bekliyor.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { OzetYuzeyi } from '#common/widgets/temel/ozet_yuzeyi.tsx'
import { AlinmayanKodlar } from '#product/shared/okutma/alinmayan_kodlar.tsx'
import { MiktarAlani } from '#product/shared/stok/miktar_alani.tsx'
import {
  type MasaustuOkutmaNotifier,
  masaustuOkutmaProvider,
  yenidenKatilinir,
} from '../application/masaustu_okutma.ts'
import {
  type MasaustuOkutmaDurumu,
  type MasaustuOturumu,
  type OkutmaSatiri,
  okutmaBelgeEtiketleri,
  stokAlirMi,
} from '../model/masaustu_oturumu.ts'
import s from './masaustu_okutma_ekrani.module.css'

/** The phone as the scanner of a desktop screen; `kod` is what its QR code says. */
export function MasaustuOkutmaEkrani({ kod }: { kod: string | undefined }) {
  const container = useContainer()
  const router = useRouter()
  const provider = masaustuOkutmaProvider(kod)
  const islemler = container.read(provider.notifier)
  const { current: durum, value: sonDurum, loading, error } = useWatch(provider)
  // Only the desktop's QR code leads here: after a reload it is scanned again, and its session goes on.
  useAddress(kod && '/okut-sekmesi')
  return (
    <>
      <NorvaUstCubuk baslik="Masaüstüne Okut" onGeri={() => router.popOrGo('/ana-sayfa')} />
      {durum ? (
        <Okutucu durum={durum} islemler={islemler} />
      ) : (
        <div className={s.bekleyen}>
          <Baslik />
          {loading ? (
            <NorvaBekliyor mesaj="Oturuma bağlanılıyor…" ortala />
          ) : (
            <HataDurum
              mesaj={hataMesaji(error)}
              tekrar={yenidenKatilinir(error) ? () => container.invalidate(provider) : undefined}
            />
          )}
          {sonDurum && <Alinmayanlar durum={sonDurum} islemler={islemler} />}
        </div>
      )}
    </>
  )
}

function Baslik({ oturum }: { oturum?: MasaustuOturumu }) {
  return (
    <div className={s.baslik}>
      <h2>Telefonla Okut</h2>
      {oturum && <p>{oturumOzeti(oturum)}</p>}
    </div>
  )
}

function oturumOzeti({ belge, musteriSayisi, stokSayisi, toplamAdet }: MasaustuOturumu): string {
  const ad = okutmaBelgeEtiketleri[belge]
  return stokAlirMi(belge)
    ? `${ad} dolduruluyor · ${musteriSayisi} müşteri · ${stokSayisi} stok · ${toplamAdet} adet`
    : `${ad} · ${musteriSayisi} müşteri`
}

interface OkutucuOzellikleri {
  durum: MasaustuOkutmaDurumu
  islemler: MasaustuOkutmaNotifier
}

function Alinmayanlar({ durum, islemler }: OkutucuOzellikleri) {
  return <AlinmayanKodlar kodlar={durum.alinmayanlar} onGoruldu={(kod) => islemler.goruldu(kod)} />
}

/** After so long, in ms, a quantity that was typed is whole. */
const yazmaArasi = 1000

function Okutucu({ durum, islemler }: OkutucuOzellikleri) {
  const container = useContainer()
  const [adet, setAdet] = useState<string>()
  // Codes can come faster than the page is drawn: what was typed is for the first of them only.
  const yazilan = useRef(adet)
  const adetYaz = (metin?: string) => {
    yazilan.current = metin
    setAdet(metin)
  }
  // The camera goes on seeing articles while a quantity is typed: none is to be counted by half of it.
  const yazilis = useRef(Number.NEGATIVE_INFINITY)
  const yaziliyor = () => performance.now() - yazilis.current < yazmaArasi
  const okundu = async (metin: string) => {
    const sayi = yazilan.current === undefined ? undefined : Number(yazilan.current)
    // What is no article does not use up the quantity.
    if (islemler.alinabilirMi(metin)) adetYaz()
    void okutmaGeriBildirimi(container, await islemler.okut(metin, sayi))
  }
  const ayniMi = async (metin: string, yanindakiler: readonly string[]) => {
    const ayni = await islemler.ayniMi(metin, yanindakiler)
    if (ayni === undefined) void okutmaGeriBildirimi(container, false)
    return ayni ?? true
  }
  // A refused scan does not use up its quantity, but nothing else may be counted by it.
  const geriGelen = adet === undefined ? durum.alinmayanlar.find((kod) => kod.adet > 1) : undefined
  const { sonOkutma, musteriler, stoklar } = durum
  return (
    <NorvaOkutucu
      mod="surekli"
      okununca={okundu}
      ayniMi={ayniMi}
      yoksay={(metin) => yaziliyor() || islemler.oturumunKoduMu(metin)}
      ustler={<Baslik oturum={durum} />}
      ipucu="Barkod / QR"
      dugmeMetni="Gönder"
      altlar={
        <div className={s.altlar}>
          {stokAlirMi(durum.belge) && (
            // Whoever goes into the field means what stands there for the next code.
            // biome-ignore lint/a11y/noStaticElementInteractions: the field inside is what takes the focus
            <div
              onFocus={() => geriGelen && adetYaz(String(geriGelen.adet))}
              onInput={() => {
                yazilis.current = performance.now()
              }}
            >
              <MiktarAlani
                etiket="Sonraki adet"
                tam
                deger={adet ?? String(geriGelen?.adet ?? 1)}
                aciklama={geriGelen && `Bu adet yalnız eklenemeyen kod için geçerli: ${geriGelen.ad}`}
                onDegisti={(metin) => /^\d{0,4}$/.test(metin) && adetYaz(metin)}
              />
            </div>
          )}
          <Alinmayanlar durum={durum} islemler={islemler} />
          {durum.bekleyen > 0 && <NorvaBekliyor mesaj="Gönderiliyor…" kompakt />}
          {sonOkutma && (
            <OzetYuzeyi canli>
              <KodAd satir={sonOkutma} />
              {sonOkutma.tur === 'musteri' ? (
                <span className={s.soluk}>Gönderildi</span>
              ) : (
                <span className={s.adet}>
                  <strong>+{sonOkutma.adet}</strong>
                  <span className={s.soluk}>Toplam {sonOkutma.toplamAdet}</span>
                </span>
              )}
            </OzetYuzeyi>
          )}
          <Liste baslik="Okutulan müşteriler" satirlar={musteriler} />
          <Liste baslik="Okutulan stoklar" satirlar={stoklar} />
        </div>
      }
    />
  )
}

function Liste({ baslik, satirlar }: { baslik: string; satirlar: readonly OkutmaSatiri[] }) {
  if (satirlar.length === 0) return null
  return (
    <section aria-label={baslik} className={s.liste}>
      {satirlar.map((satir) => (
        <NorvaCard key={satir.id}>
          <div className={s.satir}>
            <KodAd satir={satir} />
            {satir.tur === 'stok' && <strong className={s.toplam}>{satir.toplamAdet}</strong>}
          </div>
        </NorvaCard>
      ))}
    </section>
  )
}

/** Goods are known by their code, people by their name. */
function KodAd({ satir: { tur, kod, ad } }: { satir: OkutmaSatiri }) {
  const [ilk, ikinci] = tur === 'stok' ? [kod, ad] : [ad, kod]
  return (
    <span className={s.kodAd}>
      <strong>{ilk || '—'}</strong>
      <span className={s.soluk}>{ikinci || '—'}</span>
    </span>
  )
}
