/*
 * Lists the documents of one tur with search, date range and quick filter, and adds the sum still
 * open. These three choices live in one filter object: each control passes suz just the field it
 * changes, and the new filter selects both the list provider and the provider of the sum. The list
 * and the sum load separately, so one can be there without the other.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { aralikMetni } from '#common/core/model/tarih_filtresi.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { aralikSec } from '#common/widgets/alan/takvim_ac.tsx'
import { ListeAramaSatiri } from '#common/widgets/liste/arama_satiri.tsx'
import { ListeSuzgecleri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { ListeSimgeDugmesi } from '#common/widgets/liste/liste_simge_dugmesi.tsx'
import { SayfaliListeGovdesi } from '#common/widgets/liste/sayfali_liste_govdesi.tsx'
import { SuzgecCipi, SuzgecCipleri } from '#common/widgets/liste/suzgec_cipi.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { borcRengi } from '#common/widgets/temel/bakiye.tsx'
import { useSuzgec } from '#product/shared/liste/use_suzgec.ts'
import type { TicaretTuru } from '../application/ticaret_turu.ts'
import { belgeSuzgecEtiketleri, tumBelgeler } from '../model/belge_filtresi.ts'
import { BelgeSatirGorunumu } from './belge_satir_gorunumu.tsx'

/** The sales or the purchases, and what is still open of them. */
export function BelgelerEkrani({ tur }: { tur: TicaretTuru }) {
  const overlays = useOverlays()
  // Starts from tumBelgeler. Setting a field to undefined clears it, which is how the date chip
  // removes the range.
  const { filtre, suz } = useSuzgec(tumBelgeler)
  const { arama, tarih, suzgec } = filtre
  // Its state goes to the list body and, as durum, to the quick filters as well.
  const liste = useSayfaliListe(tur.liste(filtre))
  // The quick filter is left out on purpose of the arguments: the sum covers the search and the
  // dates, and choosing another quick filter changes the rows but not this amount.
  const kalanProvider = tur.toplamKalan({ arama, tarih })
  // The sum is shown only when there is a value and no error, so an amount that is still held
  // after a failed load does not pass for the current one.
  const { value: kalan, hasError: kalanHatasi } = useWatch(kalanProvider)

  // Opens with the range in use. Dismissing the picker keeps that range; it is taken away through
  // the chip, which exists only while a range is set.
  const tarihSec = async () => {
    const secilen = await aralikSec(overlays, { baslik: 'Tarih aralığı', deger: tarih })
    if (secilen) suz({ tarih: secilen })
  }

  // Counter, empty state and paging belong to the list body; ilk is worked out here from the row's
  // position, so a row that moves to the top becomes the first one.
  return (
    <SayfaliListeGovdesi
      {...liste}
      sayacBirimi="kayıt"
      bosMesaj={`${tur.ad} belgesi yok.`}
      bosIkon={AppIcons[tur.kod]}
      bilgiSonu={
        kalan &&
        !kalanHatasi && <span style={{ color: borcRengi(kalan) }}>Toplam kalan {Bicim.para(kalan)}</span>
      }
      ustKisim={
        <>
          <ListeAramaSatiri
            ipucu={`Belge no veya ${tur.cari.aranan} ara`}
            onDegisti={(yeni) => suz({ arama: yeni })}
            ek={
              <ListeSimgeDugmesi
                ikon={AppIcons.tarih}
                ipucu="Tarih"
                isaret={tarih !== undefined}
                onTap={() => void tarihSec()}
              />
            }
          />
          {tarih && (
            <SuzgecCipleri>
              <SuzgecCipi ad="Tarih" onKaldir={() => suz({ tarih: undefined })}>
                Tarih: {aralikMetni(tarih)}
              </SuzgecCipi>
            </SuzgecCipleri>
          )}
          <ListeSuzgecleri
            etiketler={belgeSuzgecEtiketleri}
            secili={suzgec}
            onChanged={(secilen) => suz({ suzgec: secilen })}
            durum={liste.durum}
          />
        </>
      }
      satirOlustur={(belge, sira) => <BelgeSatirGorunumu tur={tur} belge={belge} ilk={sira === 0} />}
    />
  )
}
