/*
 * Watches one document and shows its details, lines and sums, with its receipts where the kind
 * cancels them along with it. The same provider feeds the top bar and the body, and it is also
 * what a pull to refresh and a retry work on. The bar offers actions only while the state has a
 * `current` document, and hands them that document, so that an action concerns what is on screen.
 * Editing moves to another location; sharing reads the PDF through the repository.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { Sutun, Sutunlar } from '#common/widgets/sayfa/sutunlar.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { pdfPaylasMenuOgesi, usePdfPaylas } from '#product/shared/belge/pdf_paylas.ts'
import { FisYazdirDugmesi } from '#product/shared/etiket/fis_yazdir_dugmesi.tsx'
import type { TicaretTuru } from '../application/ticaret_turu.ts'
import { type BelgeSatiri, satirBasligi, type TicariBelge } from '../model/ticari_belge.ts'
import { BagliMakbuzlar } from './bagli_makbuzlar.tsx'
import { BelgeDurumEtiketi } from './belge_durum_etiketi.tsx'
import { SatirBilgisi } from './satir_bilgisi.tsx'
import s from './ticaret.module.css'
import { OdemeSatirlari, ToplamSatirlari } from './tutar_satirlari.tsx'
import { useBelgeIptali } from './use_belge_iptali.tsx'
import { useBelgeOdemesi } from './use_belge_odemesi.ts'

interface Ozellikler {
  tur: TicaretTuru
  belgeId: string
}

/** One sale or purchase, with what can be done with it. */
export function BelgeDetayEkrani({ tur, belgeId }: Ozellikler) {
  const router = useRouter()
  const container = useContainer()
  const provider = tur.belge(belgeId)
  const durum = useWatch(provider)
  // The list is the place to go where there is no earlier page to return to.
  const geri = () => router.popOrGo(tur.rotalar.liste)
  // While `current` is missing, the plain bar can still take its title from `value`, and falls
  // back on the name of the kind where that has no number either.
  return (
    <>
      {/* Nothing is offered on a document that has just changed, before it has been read again. */}
      {durum.current ? (
        <UstCubuk tur={tur} belge={durum.current} geri={geri} />
      ) : (
        <NorvaUstCubuk baslik={durum.value?.belgeNo ?? tur.ad} onGeri={geri} />
      )}
      <Kaydirici onYenile={() => container.refresh(provider)}>
        <Durumlu deger={durum} tekrar={provider}>
          {(belge) => (
            <Sutunlar>
              <Sutun>
                <BelgeBilgileri tur={tur} belge={belge} />
                <Satirlar tur={tur} satirlar={belge.satirlar} />
              </Sutun>
              <Sutun>
                <NorvaCard>
                  <ToplamSatirlari tutarlar={belge} />
                  <OdemeSatirlari tur={tur} tutarlar={belge} iptal={belge.iptal} />
                </NorvaCard>
                {tur.makbuzlariylaIptal && <BagliMakbuzlar makbuzlar={belge.makbuzlar} />}
              </Sutun>
            </Sutunlar>
          )}
        </Durumlu>
      </Kaydirici>
    </>
  )
}

interface BelgeOzellikleri {
  tur: TicaretTuru
  belge: TicariBelge
}

/**
 * Rendered only with a document at hand, so its hooks need no case for a missing one.
 */
function UstCubuk({ tur, belge, geri }: BelgeOzellikleri & { geri: () => void }) {
  const router = useRouter()
  const container = useContainer()
  const paylas = usePdfPaylas()
  const iptalEt = useBelgeIptali(tur)
  // Decides on editing and cancelling together: both need the right view and a document that is
  // not cancelled. useWatch has to stand first, since after `!belge.iptal &&` the hook would be
  // skipped for a cancelled document and the order of hooks would change between renders.
  const degisir = useWatch(tur.gorunur) && !belge.iptal
  const { id, belgeNo } = belge
  // useBelgeOdemesi is a hook although it is called among the props, so it must not be moved
  // behind a condition. Sharing the PDF does not depend on `degisir` and stays in the menu of a
  // cancelled document, where the cancel entry becomes false.
  return (
    <NorvaUstCubuk
      baslik={belgeNo ?? tur.ad}
      altEk={<BelgeDurumEtiketi belge={belge} />}
      onGeri={geri}
      eylemler={<FisYazdirDugmesi tur={tur.kod} belgeId={id} />}
      onDuzenle={degisir ? () => void router.push(tur.rotalar.duzenle(id)) : undefined}
      onOdeme={useBelgeOdemesi(tur, belge)}
      odemeEtiketi={tur.odeme.belgeEylemi}
      menu={[
        pdfPaylasMenuOgesi(paylas, `${tur.ad} PDF'ini Paylaş`, () =>
          container.read(tur.repository).pdf(belge),
        ),
        degisir && {
          etiket: 'İptal Et',
          ikon: AppIcons.cancel,
          tehlikeli: true,
          // The whole document goes along, not just its id, because a cancellation sends its stamp
          // and those of its receipts.
          calistir: () => void iptalEt(belge),
        },
      ]}
    />
  )
}

function BelgeBilgileri({ tur, belge }: BelgeOzellikleri) {
  // A value that is missing or false drops its row below. For a document that is not cancelled the
  // last two entries are false, so neither is shown, whatever their fields hold. The account's
  // name has a dash to fall back on, which keeps its row in place.
  const satirlar = [
    [tur.cari.kisaAd, belge.cariAd ?? '—'],
    ['Satıcı Belge No', belge.saticiBelgeNo],
    ['Tarih', Bicim.tarih(belge.tarih)],
    ['Vade', Bicim.tarih(belge.vade)],
    ['Açıklama', belge.aciklama],
    ['İptal tarihi', belge.iptal && Bicim.tarih(belge.iptalTarihi)],
    ['İptal nedeni', belge.iptal && belge.iptalNedeni],
  ] as const
  // The label doubles as the key, so no two entries may share one.
  return (
    <NorvaCard>
      {satirlar.map(([etiket, deger]) => deger && <BilgiSatiri key={etiket} etiket={etiket} deger={deger} />)}
    </NorvaCard>
  )
}

/**
 * The description goes into the subtitle only beside a stock label. Without one, satirBasligi
 * already uses the description as the title, and it would appear twice: a line that just says
 * "Nakliye" has that as its title, with quantity and price beneath.
 */
function Satirlar({ tur, satirlar }: { tur: TicaretTuru; satirlar: readonly BelgeSatiri[] }) {
  return (
    <section className={s.tamBasliklar}>
      <BolumBasligi baslik={`${tur.ad} Hareketleri`} />
      <NorvaSatirGrubu bos={<BosDurum kompakt mesaj="Satır yok." ikon={AppIcons.list} />}>
        {satirlar.map((satir) => (
          <NorvaSatir
            key={satir.id}
            baslik={satirBasligi(satir)}
            altBaslik={
              <SatirBilgisi
                aciklama={satir.stokEtiketi && satir.aciklama}
                miktar={satir.miktar}
                fiyat={satir.birimFiyat}
              />
            }
            sagMetin={Bicim.para(satir.tutar)}
          />
        ))}
      </NorvaSatirGrubu>
    </section>
  )
}
