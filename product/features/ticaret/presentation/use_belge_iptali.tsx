/*
 * Opens the cancellation sheet for a document and words it by the receipts attached. The hook
 * binds the cancel action to the id of the document seen, while the sheet calls icerik for its
 * texts and for the summary drawn by IptalOzeti. Both count receipts with gecerliMakbuzlar, so the
 * button, the success message and the warning agree.
 */
import { useContainer } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { iptalAltSayfasiAc } from '#common/widgets/kayit/iptal_alt_sayfasi.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { YenidenAcilanlar } from '#product/shared/kasa/yeniden_acilanlar.tsx'
import { belgeIptali, iadeVar, odemeEngeli } from '../application/belge_iptali.ts'
import type { TicaretTuru } from '../application/ticaret_turu.ts'
import { gecerliMakbuzlar, type TicariBelge } from '../model/ticari_belge.ts'

/** Shows what the cancellation of a document takes along, and cancels it. */
export function useBelgeIptali(tur: TicaretTuru): (belge: TicariBelge) => Promise<void> {
  const container = useContainer()
  const overlays = useOverlays()
  return (gorulen) =>
    iptalAltSayfasiAc(overlays, {
      baslik: `${tur.ad} Belgesini İptal Et`,
      iptal: belgeIptali(container, tur, gorulen.id),
      gorulen,
      // Use the belge passed in here and not gorulen, so that the texts match the document the
      // sheet is showing.
      icerik(belge) {
        const adet = gecerliMakbuzlar(belge).length
        // With two valid receipts the message ends in "belgesi ve bağlı 2 makbuz iptal edildi.",
        // with none in "belgesi iptal edildi."
        const ne = `${tur.ad} belgesi${adet > 0 ? ` ve bağlı ${adet} makbuz` : ''}`
        return {
          altBaslik: belge.belgeNo,
          onayEtiketi: adet > 0 ? 'Makbuzlarıyla İptal Et' : 'İptal Et',
          basariMesaji: `${ne} iptal edildi.`,
          ozet: <IptalOzeti tur={tur} belge={belge} />,
        }
      },
    })
}

function IptalOzeti({ tur, belge }: { tur: TicaretTuru; belge: TicariBelge }) {
  const makbuzlar = gecerliMakbuzlar(belge)
  // A receipt without a number still takes its place as a dash, so the list is as long as the
  // count beside it.
  const nolar = makbuzlar.map(({ belgeNo }) => belgeNo ?? '—').join(', ')
  // A linked return takes precedence: its message gives the order of steps, and odemeEngeli is
  // asked only when there is none.
  const engel = iadeVar(belge)
    ? 'Satışa bağlı iade var: önce iadeyi ve tahsilatı ayrı ayrı iptal edin, sonra satışı.'
    : odemeEngeli(tur, belge)
  return (
    <>
      <MesajKutusu ton="uyari" mesaj="Bu belge iptal edilecek. İptal geri alınamaz." />
      {makbuzlar.length > 0 && (
        <MesajKutusu ton="bilgi" mesaj={`Bağlı ${makbuzlar.length} makbuz da iptal edilecek (${nolar}).`} />
      )}
      <YenidenAcilanlar makbuzlar={makbuzlar} />
      {engel && <MesajKutusu ton="hata" mesaj={engel} />}
    </>
  )
}
