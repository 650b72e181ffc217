/*
 * Puts the customer card together: a header with state and menu, the balance, shortcuts to the
 * next operations, and three tabs. HesapKartiSayfasi is given the card's provider and hands the
 * loaded customer to the functions that build the header and the body. The open tab is owned by
 * the parent, which also supplies the contents about stays, so this feature needn't import them.
 * Permissions are watched where they matter and hide or withhold single actions, not the whole
 * card.
 */
import type { ReactNode } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { MusteriHatirlaticilari } from '#common/ekranlar/musteri_hatirlaticilar/presentation/musteri_hatirlaticilari.tsx'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import type { PillTonu } from '#common/theme/renk_rolleri.ts'
import { SekmeGovdesi, SekmeliKaydirma } from '#common/widgets/sayfa/sekmeli_kaydirma.tsx'
import { Sutun, Sutunlar } from '#common/widgets/sayfa/sutunlar.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import {
  gorunurKasaIslemleriProvider,
  gorunurKonaklamaIslemleriProvider,
  musterilerGorunurProvider,
  satislarGorunurProvider,
} from '#product/core/menu_yetkileri.ts'
import { pdfPaylasMenuOgesi, usePdfPaylas } from '#product/shared/belge/pdf_paylas.ts'
import { BakiyeKarti } from '#product/shared/hesap/bakiye_karti.tsx'
import { BilgiKarti } from '#product/shared/hesap/bilgi_karti.tsx'
import { KisaHareketSatiri } from '#product/shared/hesap/ekstre_satiri.tsx'
import { HesapIslemleri } from '#product/shared/hesap/hesap_islemleri.tsx'
import { HesapKartiSayfasi } from '#product/shared/hesap/hesap_karti_sayfasi.tsx'
import { SonHareketler } from '#product/shared/hesap/son_hareketler.tsx'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { musteriKartiProvider, musteriRepositoryProvider } from '../application/musteri_provider.ts'
import { type MusteriDurum, type MusteriKarti, musteriDurumEtiketleri } from '../model/musteri_modelleri.ts'
import { FinansBelgeleri } from './finans_belgeleri.tsx'
import { KimlikBelgeleri } from './kimlik_belgeleri.tsx'
import s from './musteri_karti.module.css'

/**
 * The order of these keys is the order of the tabs, and the list of bodies below must follow it:
 * summary, stays, documents.
 */
const sekmeler = { ozet: 'Özet', konaklama: 'Konaklama', belgeler: 'Belgeler' }
/**
 * Translates between the tab's name, which the parent knows, and its position, which
 * SekmeliKaydirma works with. 'belgeler' becomes 2 on the way in, and a change to position 1 is
 * reported as 'konaklama'.
 */
const siralar = Object.keys(sekmeler) as MusteriSekmesi[]
export type MusteriSekmesi = keyof typeof sekmeler

/**
 * Being a Record over MusteriDurum, this fails to compile when a new state is added without a
 * tone.
 */
const durumTonlari: Readonly<Record<MusteriDurum, PillTonu>> = {
  kaliyor: 'basari',
  cikisYapti: 'notr',
  borcluCikisYapti: 'hata',
}

interface Ozellikler {
  /**
   * Used for the header's links and the documents tab, whereas the summary and the shortcuts take
   * the id from the loaded card.
   */
  musteriId: string
  /** The stays tab. */
  konaklama: ReactNode
  /** The summary's line about the active stay. */
  aktifKonaklama: ReactNode
  /**
   * Controlled by the parent: a change is only reported through onSekme, and the tab moves once
   * the new value comes back.
   */
  sekme: MusteriSekmesi
  onSekme: (sekme: MusteriSekmesi) => void
}

/** The card of a customer: what is between us, and what can be done for them next. */
export function MusteriKartiEkrani({ musteriId, konaklama, aktifKonaklama, sekme, onSekme }: Ozellikler) {
  const container = useContainer()
  const pdfPaylas = usePdfPaylas()
  // One permission governs editing, notifications, the portal and renewing the QR code. The PDF
  // summary in the menu doesn't depend on it.
  const musteriler = useWatch(musterilerGorunurProvider)
  return (
    <HesapKartiSayfasi
      kart={musteriKartiProvider(musteriId)}
      baslik="Müşteri"
      ust="/musteriler"
      tanim={(musteri) => ({
        ad: musteri.adSoyad,
        hesapKodu: musteri.hesapKodu,
        etiketler: musteri.durum && (
          <NorvaPill etiket={musteriDurumEtiketleri[musteri.durum]} ton={durumTonlari[musteri.durum]} />
        ),
        duzenle: musteriler ? Rotalar.musteriDuzenle(musteriId) : undefined,
        bildirim: musteriler,
        portal: musteriler,
        qrYenilenebilir: musteriler,
        menu: [
          pdfPaylasMenuOgesi(pdfPaylas, 'Müşteri Özetini Paylaş (PDF)', () =>
            container.read(musteriRepositoryProvider).ozetPdf(musteri),
          ),
        ],
      })}
    >
      {(musteri) => (
        <SekmeliKaydirma
          ustKisim={
            <div className={s.ust}>
              <BakiyeKarti ozet={musteri.ozet} odemesiBeklenir />
              <MusteriIslemleri musteri={musteri} />
            </div>
          }
          sekmeler={Object.values(sekmeler)}
          govdeler={[
            <Ozet key="ozet" musteri={musteri} aktifKonaklama={aktifKonaklama} />,
            konaklama,
            <FinansBelgeleri key="belgeler" musteriId={musteriId} />,
          ]}
          secili={siralar.indexOf(sekme)}
          onSecildi={(sira) => onSekme(siralar[sira]!)}
        />
      )}
    </HesapKartiSayfasi>
  )
}

/**
 * Offers a new stay, a sale and a collection, each with this customer already filled in through
 * the route. The useWatch calls inside the list are still hooks: they must run on every render in
 * the same order, so don't put an entry behind a condition. Set its gorunur instead.
 */
function MusteriIslemleri({ musteri: { id, telefon1, telefon2 } }: { musteri: MusteriKarti }) {
  return (
    <HesapIslemleri
      telefonlar={[telefon1, telefon2]}
      islemler={[
        {
          etiket: 'Yeni Giriş',
          ikon: VyIkonlari.yeniGiris,
          aile: 'olustur',
          konum: Rotalar.yeniGiris({ musteriId: id }),
          gorunur: useWatch(gorunurKonaklamaIslemleriProvider).includes('yeniGiris'),
        },
        {
          etiket: 'Satış Yap',
          ikon: AppIcons.satis,
          aile: 'duzenle',
          konum: Rotalar.satisYeni({ cariHesapId: id }),
          gorunur: useWatch(satislarGorunurProvider),
        },
        {
          etiket: 'Tahsilat Al',
          ikon: AppIcons.tahsilat,
          aile: 'odeme',
          konum: Rotalar.tahsilat({ cariHesapId: id }),
          gorunur: useWatch(gorunurKasaIslemleriProvider).includes('tahsilat'),
        },
      ]}
    />
  )
}

/**
 * The body of the first tab, in two columns: stay, reminders and contact details in one, identity
 * documents and latest movements in the other.
 */
function Ozet({ musteri, aktifKonaklama }: { musteri: MusteriKarti; aktifKonaklama: ReactNode }) {
  const container = useContainer()
  const router = useRouter()
  // Without this permission the reminders and the identity documents aren't rendered at all, so
  // their components don't start reading either.
  const musteriler = useWatch(musterilerGorunurProvider)
  const { id } = musteri
  // Pulling down refreshes the provider that the whole page reads, so the header and the balance
  // above the tabs are renewed along with this body.
  return (
    <SekmeGovdesi yenile={() => container.refresh(musteriKartiProvider(id))}>
      <Sutunlar>
        <Sutun>
          {aktifKonaklama}
          {musteriler && <MusteriHatirlaticilari cariHesapId={id} />}
          <BilgiKarti
            baslik="İletişim ve Kimlik"
            bilgiler={[
              ['Telefon', musteri.telefon1, AppIcons.telefon],
              ['Telefon 2', musteri.telefon2, AppIcons.telefon],
              ['E-posta', musteri.eposta, AppIcons.mail],
              ['TC Kimlik No', musteri.tcKimlikNo, AppIcons.kimlikNo],
              ['Pasaport No', musteri.pasaportNo, AppIcons.kimlikNo],
              ['Doğum Tarihi', musteri.dogumTarihi && Bicim.tarih(musteri.dogumTarihi), AppIcons.tarih],
            ]}
          />
        </Sutun>
        <Sutun>
          {musteriler && <KimlikBelgeleri musteriId={id} />}
          <SonHareketler
            hesapId={id}
            Satir={KisaHareketSatiri}
            onTumu={() => void router.push(Rotalar.musteriHareketleri(id))}
          />
        </Sutun>
      </Sutunlar>
    </SekmeGovdesi>
  )
}
