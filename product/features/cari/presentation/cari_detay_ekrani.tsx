/*
 * Shows the card of one account: balance, details and latest movements in two columns, with links
 * and actions that depend on its kind and on what the user may see. HesapKartiSayfasi gets the
 * card's provider and two functions of the loaded card, one describing the header and one drawing
 * the body. Suppliers get an extra block of actions. Details are taken from the same input model
 * that the form edits.
 */
import { MusteriHatirlaticilari } from '#common/ekranlar/musteri_hatirlaticilar/presentation/musteri_hatirlaticilari.tsx'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { Sutun, Sutunlar } from '#common/widgets/sayfa/sutunlar.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import {
  alimlarGorunurProvider,
  digerCarilerGorunurProvider,
  gorunurKasaIslemleriProvider,
  musterilerGorunurProvider,
  satislarGorunurProvider,
} from '#product/core/menu_yetkileri.ts'
import { type CariKartTuru, cariKartTurleri } from '#product/shared/cari/cari_kart_turu.ts'
import { BakiyeKarti } from '#product/shared/hesap/bakiye_karti.tsx'
import { BilgiKarti } from '#product/shared/hesap/bilgi_karti.tsx'
import { HareketSatiri } from '#product/shared/hesap/ekstre_satiri.tsx'
import { HesapIslemleri } from '#product/shared/hesap/hesap_islemleri.tsx'
import { HesapKartiSayfasi } from '#product/shared/hesap/hesap_karti_sayfasi.tsx'
import { SonHareketler } from '#product/shared/hesap/son_hareketler.tsx'
import { Rotalar } from '#product/shared/rotalar.ts'
import { cariKartiProvider } from '../application/cari_provider.ts'
import { gorunurHesapTurleriProvider } from '../application/cari_yetkileri.ts'
import { type CariGirdisi, cariKimlikEtiketleri } from '../model/cari_girdisi.ts'
import type { CariKarti } from '../model/cari_modelleri.ts'

/**
 * Two kinds are at work here. rotaTuru comes with the location and is there before the card is, so
 * the title and the way up use it. The functions below take tur from the loaded card, and what is
 * offered for the account follows that one.
 */
export function CariDetayEkrani({ tur: rotaTuru, id }: { tur: CariKartTuru; id: string }) {
  const container = useContainer()
  const router = useRouter()
  // Looked up with the card's own kind, this list decides both the edit link and whether the QR
  // code can be renewed.
  const yazilirTurler = useWatch(gorunurHesapTurleriProvider)
  // An account of kind diger needs both this flag and the next to get reminders, notices and the
  // portal. A musteri needs this one alone, and gets the portal but neither the reminders nor the
  // notices.
  const musteriler = useWatch(musterilerGorunurProvider)
  const digerleri = useWatch(digerCarilerGorunurProvider)
  // Serves the payment link in the header, for personel and diger. SaticiIslemleri watches the
  // same provider for its own button.
  const tediyeVar = useWatch(gorunurKasaIslemleriProvider).includes('tediye')
  /** Some who are no customers are looked after like one. */
  const musteriGibi = (tur: CariKartTuru) => tur === 'diger' && musteriler && digerleri

  // The page and the pull to refresh share this provider, so a refresh reloads the very card that
  // is shown.
  const kart = cariKartiProvider(id)
  return (
    <HesapKartiSayfasi
      kart={kart}
      baslik={cariKartTurleri[rotaTuru].etiket}
      ust={Rotalar.hesapListesi(rotaTuru)}
      tanim={({ tur, gorunenAd, girdi }) => ({
        ad: gorunenAd,
        hesapKodu: girdi.hesapKodu,
        etiketler: <NorvaPill etiket={cariKartTurleri[tur].etiket} ton="notr" />,
        duzenle: yazilirTurler.includes(tur) ? Rotalar.cariDuzenle(tur, id) : undefined,
        // A supplier is paid for purchases, which the card itself offers.
        tediye: tediyeVar && (tur === 'personel' || tur === 'diger') ? Rotalar.tediyeYap(id) : undefined,
        bildirim: musteriGibi(tur),
        portal: musteriGibi(tur) || (tur === 'musteri' && musteriler),
        qrYenilenebilir: yazilirTurler.includes(tur),
      })}
    >
      {({ tur, ozet, girdi }) => (
        <Kaydirici onYenile={() => container.refresh(kart)}>
          <Sutunlar>
            <Sutun>
              <BakiyeKarti ozet={ozet} />
              {tur === 'satici' && <SaticiIslemleri id={id} girdi={girdi} />}
              <Bilgiler girdi={girdi} />
            </Sutun>
            <Sutun>
              {musteriGibi(tur) && <MusteriHatirlaticilari cariHesapId={id} />}
              <SonHareketler
                hesapId={id}
                Satir={HareketSatiri}
                onTumu={() => router.go(Rotalar.cariHareketler(tur, id))}
              />
            </Sutun>
          </Sutunlar>
        </Kaydirici>
      )}
    </HesapKartiSayfasi>
  )
}

/**
 * The useWatch calls sit inside the list of actions. That works because the list is fixed, so the
 * hooks run in the same order on each render. An action must therefore be hidden through gorunur;
 * leaving its entry out on a condition would change the order of the hooks.
 */
function SaticiIslemleri({ id, girdi }: Pick<CariKarti, 'id' | 'girdi'>) {
  // The payment here leads to alimTediye, not to the tediyeYap of the header, and both trades
  // start with this account already chosen.
  return (
    <HesapIslemleri
      telefonlar={[girdi.telefon1, girdi.telefon2]}
      islemler={[
        {
          etiket: 'Alım Yap',
          ikon: AppIcons.alim,
          aile: 'olustur',
          konum: Rotalar.alimYeni({ cariHesapId: id }),
          gorunur: useWatch(alimlarGorunurProvider),
        },
        {
          etiket: 'Tediye Yap',
          ikon: AppIcons.tediye,
          aile: 'odeme',
          konum: Rotalar.alimTediye(id),
          gorunur: useWatch(gorunurKasaIslemleriProvider).includes('tediye'),
        },
        {
          etiket: 'Satış Yap',
          ikon: AppIcons.satis,
          aile: 'duzenle',
          konum: Rotalar.satisYeni({ cariHesapId: id }),
          gorunur: useWatch(satislarGorunurProvider),
        },
      ]}
    />
  )
}

/**
 * Fields without a value are handed on as empty text. The rate gets its sign only when there is
 * one: "12,5" becomes "%12,5", while an empty rate stays empty instead of showing a lone percent
 * sign.
 */
function Bilgiler({ girdi }: { girdi: CariGirdisi }) {
  // On a corporate card ad and soyad name the person in charge, so their labels become "Yetkili
  // Ad" and "Yetkili Soyad".
  const yetkili = girdi.kimlik === 'kurumsal' ? 'Yetkili ' : ''
  // Empty parts are dropped before joining, so that no stray commas remain: with just il "İzmir"
  // and ulke "Türkiye" filled, this gives "İzmir, Türkiye".
  const adres = [girdi.adres, girdi.ilce, girdi.il, girdi.ulke].filter(Boolean).join(', ')
  return (
    <BilgiKarti
      bilgiler={[
        ['Hesap Kodu', girdi.hesapKodu, AppIcons.kimlikNo],
        ['Tip', cariKimlikEtiketleri[girdi.kimlik], AppIcons.kisi],
        [`${yetkili}Ad`, girdi.ad, AppIcons.kisi],
        [`${yetkili}Soyad`, girdi.soyad, AppIcons.kisi],
        ['Ünvan', girdi.unvan, AppIcons.kisi],
        ['İrtibat 1', girdi.irtibat1, AppIcons.kisi],
        ['Telefon 1', girdi.telefon1, AppIcons.telefon],
        ['İrtibat 2', girdi.irtibat2, AppIcons.kisi],
        ['Telefon 2', girdi.telefon2, AppIcons.telefon],
        ['E-posta', girdi.eposta, AppIcons.mail],
        ['T.C. Kimlik No', girdi.tcKimlikNo, AppIcons.kimlikNo],
        ['Vergi No', girdi.vergiNo, AppIcons.kimlikNo],
        ['Vergi Dairesi', girdi.vergiDairesi, AppIcons.kimlikNo],
        ['Adres', adres, AppIcons.info],
        ['İskonto Oranı', girdi.iskontoOrani && `%${girdi.iskontoOrani}`, AppIcons.info],
        ['Vade Günü', girdi.vadeGunu, AppIcons.tarih],
        ['Açıklama', girdi.aciklama, AppIcons.info],
      ]}
    />
  )
}
