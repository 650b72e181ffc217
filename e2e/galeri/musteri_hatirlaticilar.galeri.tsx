/*
 * Shows a customer's reminders from a prepared source, with a button that opens the sending of a
 * notification. The page brings its own container, nested in the gallery's, so the source's
 * overrides apply here and not to other pages.
 */
import { simdi } from '#common/core/model/tarih_saat.ts'
import { SinglePage } from '#common/core/test/single_page.tsx'
import { musteriBildirimGonder } from '#common/ekranlar/musteri_hatirlaticilar/presentation/musteri_bildirim_gonder.tsx'
import { MusteriHatirlaticilari } from '#common/ekranlar/musteri_hatirlaticilar/presentation/musteri_hatirlaticilari.tsx'
import { DenemeKaynagi } from '#common/ekranlar/musteri_hatirlaticilar/test/deneme_kaynagi.ts'
import { Container } from '#common/platform/durum/container.ts'
import { ContainerScope } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { GaleriSayfasi } from './galeri_sayfasi.tsx'

/**
 * The records differ in what they leave out: h1 has title, note and date, h2 has a title alone,
 * and h3 is completed and has a note but no title. The date is counted from now, so h1 is due
 * tomorrow whenever the page is opened.
 */
const kaynak = new DenemeKaynagi([
  {
    id: 'h1',
    damga: 'd',
    baslik: 'Depozito iadesi için arayacak, hesap numarasını iste',
    not: 'Sabah 10’dan önce aramayın; gece vardiyasından çıkıyor.',
    tarih: simdi().add({ days: 1 }),
    tamamlandi: false,
    portaldaGoster: true,
  },
  { id: 'h2', damga: 'd', baslik: 'Kargo geldi', tamamlandi: false, portaldaGoster: false },
  { id: 'h3', damga: 'd', not: 'Kimliğin fotokopisi', tamamlandi: true, portaldaGoster: false },
])
const container = new Container({ overrides: kaynak.overrides })

export default function MusteriHatirlaticilar() {
  return (
    <ContainerScope value={container}>
      <SinglePage>
        <Kart />
      </SinglePage>
    </ContainerScope>
  )
}

/**
 * A component of its own because useOverlays has to run below the SinglePage rendered above;
 * called in MusteriHatirlaticilar it would run outside it.
 */
function Kart() {
  const overlays = useOverlays()
  return (
    <GaleriSayfasi>
      <MusteriHatirlaticilari cariHesapId="c1" />
      <NorvaButton
        etiket="Bildirim Gönder"
        onPressed={() => void musteriBildirimGonder(overlays, 'Ayşe Kaya', 'c1')}
      />
    </GaleriSayfasi>
  )
}
