/*
 * Runs a small tabbed app inside one page: its own router has a branch for each entry of sayfalar,
 * drawn in NorvaKabuk, within a container that overrides the device and the session warning. The
 * query string sets the start: sekme names the first tab, and uyari anywhere in it makes the
 * warning value true. Tabs, pages and paths are joined by index alone, so their order has to
 * agree.
 */
import { type ReactNode, useState } from 'react'
import { oturumSuresiUyarisiProvider } from '#common/core/auth/oturum_suresi.ts'
import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { webCihaz } from '#common/platform/cihaz/web/web_cihaz.ts'
import { Container } from '#common/platform/durum/container.ts'
import { ContainerScope } from '#common/platform/durum/react.ts'
import { Router } from '#common/platform/gezinme/router.ts'
import { RouterView } from '#common/platform/gezinme/router_view.tsx'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { TarihliArama } from '#common/widgets/liste/tarihli_arama.tsx'
import { BildirimZili } from '#common/widgets/sayfa/bildirim_zili.tsx'
import type { KabukSekmeTanimi } from '#common/widgets/sayfa/kabuk_gezinmesi.tsx'
import { NorvaKabuk } from '#common/widgets/sayfa/norva_kabuk.tsx'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { OturumSuresiCercevesi } from '#common/widgets/sayfa/oturum_suresi_cercevesi.tsx'
import { SegmentliSayfa } from '#common/widgets/sayfa/segmentli_sayfa.tsx'
import { SekmeGovdesi, SekmeliKaydirma } from '#common/widgets/sayfa/sekmeli_kaydirma.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaOzetKarti } from '#common/widgets/temel/norva_ozet_karti.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'

/**
 * The number in dal is the position in sayfalar: 1 stands for Konaklama at /1. Tab 2 brings an ac
 * of its own, and its page is null.
 */
const sekmeler: KabukSekmeTanimi[] = [
  { dal: 0, baslik: 'Ana', ikon: AppIcons.anaSayfa },
  { dal: 1, baslik: 'Konaklama', ikon: VyIkonlari.bed },
  { dal: 2, baslik: 'Okut', ikon: AppIcons.qrCode, ac() {} },
  { dal: 3, baslik: 'Ticari', ikon: AppIcons.ticari },
  { dal: 4, baslik: 'Kart', ikon: AppIcons.kart },
]

/**
 * Gives a refresh 800 ms to be seen; no data changes.
 */
const bekle = () => new Promise((bitti) => setTimeout(bitti, 800))
/**
 * These elements are made when the module loads, which works because the function declarations
 * below are hoisted. The null holds the place of tab 2: without it Musteri would move to /2, tab 3
 * would lead to Kart, and tab 4 would have no branch.
 */
const sayfalar: ReactNode[] = [
  <Ana key={0} />,
  <Konaklama key={1} />,
  null,
  <Musteri key={3} />,
  <p key={4}>Kart</p>,
]

export default function KabukOrnegi() {
  // Built in the initializer of the state, so that a render does not replace the router and lose
  // its place. With ?sekme=3 it starts at /3, without the parameter at /0.
  const [router] = useState(
    () =>
      new Router({
        initial: `/${new URLSearchParams(location.search).get('sekme') ?? 0}`,
        routes: [
          {
            shell: (dallar) => <NorvaKabuk gezinme={dallar} sekmeler={sekmeler} hazir />,
            branches: sayfalar.map((sayfa, i) => ({
              initial: `/${i}`,
              routes: [{ path: `/${i}`, page: () => sayfa }],
            })),
          },
        ],
      }),
  )
  // Also built once. The query is read at the first render, so a later change of it does not alter
  // the warning.
  const [container] = useState(
    () =>
      new Container({
        overrides: [
          cihazProvider.overrideWithValue(webCihaz()),
          oturumSuresiUyarisiProvider.overrideWithValue(location.search.includes('uyari')),
        ],
      }),
  )
  return (
    <ContainerScope value={container}>
      <OturumSuresiCercevesi>
        <RouterView router={router} />
      </OturumSuresiCercevesi>
    </ContainerScope>
  )
}

/**
 * The three bells show no count, a count of one digit and one of three digits.
 */
function Ana() {
  return (
    <Kaydirici>
      <div style={{ display: 'flex', gap: 8 }}>
        <BildirimZili sayi={0} dokununca={() => {}} />
        <BildirimZili sayi={7} dokununca={() => {}} />
        <BildirimZili sayi={140} dokununca={() => {}} />
      </div>
    </Kaydirici>
  )
}

function Konaklama() {
  // Held above the segments, so both share one filter. A change may bring just a part: a new arama
  // is spread over the old filter and leaves tarih as it was. The rows do not depend on it.
  const [filtre, setFiltre] = useState({ arama: '', tarih: {} })
  return (
    <SegmentliSayfa
      baslik="Konaklama"
      segmentler={[
        ['aktif', 'Aktif'],
        ['doluluk', 'Doluluk'],
      ]}
      ilkSegment="aktif"
      yeniEylemi={() => () => {}}
      onAra={() => {}}
      sayfa={(segment) => (
        <Kaydirici onYenile={bekle}>
          <TarihliArama
            ipucu="Müşteri, oda ara"
            filtre={filtre}
            onDegisti={(degisen) => setFiltre({ ...filtre, ...degisen })}
          />
          <Satirlar onEki={segment} />
        </Kaydirici>
      )}
    />
  )
}

/**
 * The index secili counts in sekmeler and govdeler alike, so both lists need the same order and
 * length. The first body is a single short paragraph and the other two have 40 rows, so a change
 * of tab also changes the height of the content greatly.
 */
function Musteri() {
  const [secili, setSecili] = useState(0)
  return (
    <>
      <NorvaUstCubuk baslik="Abdülkadir Küçükömeroğlu" altBaslik="Müşteri" onGeri={() => {}} />
      <SekmeliKaydirma
        secili={secili}
        onSecildi={setSecili}
        sekmeler={['Özet', 'Konaklama', 'Belgeler']}
        ustKisim={
          <div style={{ padding: 16 }}>
            <NorvaOzetKarti etiket="Bakiye" deger="1.250,00 ₺" aciklama="3 açık kayıt" />
          </div>
        }
        govdeler={[
          <SekmeGovdesi key="ozet" yenile={bekle}>
            <p>Kısa içerik</p>
          </SekmeGovdesi>,
          <SekmeGovdesi key="konaklama" yenile={bekle}>
            <Satirlar onEki="Konaklama" />
          </SekmeGovdesi>,
          <SekmeGovdesi key="belgeler" yenile={bekle}>
            <Satirlar onEki="Belge" />
          </SekmeGovdesi>,
        ]}
      />
    </>
  )
}

/**
 * Titles count from 1 while i counts from 0, so the prefix Belge gives Belge 1 to Belge 40. The
 * prefix shows which segment or tab the rows belong to, as they are otherwise alike.
 */
function Satirlar({ onEki }: { onEki: string }) {
  return (
    <NorvaSatirGrubu>
      {Array.from({ length: 40 }, (_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a fixed list
        <NorvaSatir key={i} baslik={`${onEki} ${i + 1}`} altBaslik="Oda 204 · 2. kat" sagMetin="850,00 ₺" />
      ))}
    </NorvaSatirGrubu>
  )
}
