/*
 * Renders one page of form fields, header bars, pills, figure cards and quick-action cards, filled
 * with long Turkish names and amounts. Four pieces of local state feed the controls that can be
 * changed; the others have fixed values and mostly a handler that does nothing. The state belongs
 * to the component, so a remount brings the initial values back.
 */
import { useState } from 'react'
import { AcilirSecim } from '#common/widgets/alan/acilir_secim.tsx'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { AnahtarSatiri, OnayKutusu } from '#common/widgets/alan/onay_kutusu.tsx'
import { SayiAlani } from '#common/widgets/alan/sayi_alani.tsx'
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { SayfaBasligi } from '#common/widgets/sayfa/sayfa_basligi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { HizliIslemKart } from '#common/widgets/temel/hizli_islem_kart.tsx'
import { KpiKart } from '#common/widgets/temel/kpi_kart.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { DuzIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { GaleriSayfasi, Yanyana } from './galeri_sayfasi.tsx'

/**
 * Shared by the handlers that a sample has to pass but that have nothing to do: a press leaves the
 * page as it was.
 */
const is = () => {}

/**
 * The top bar stands outside GaleriSayfasi and so is no part of the column that scrolls. Its menu
 * mixes an entry without calistir, one with it and one that is also marked tehlikeli.
 */
export default function Alanlar() {
  const [ad, setAd] = useState('')
  // Kept as text with a decimal comma, not as a number: what SayiAlani reports is stored as it
  // comes.
  const [tutar, setTutar] = useState('1250,00')
  // Undefined as long as no account is chosen. The options are told apart by the strings '1' and
  // '2', not by their long texts.
  const [hesap, setHesap] = useState<string>()
  // One boolean drives three controls. The checkbox and the first switch show it as it is, the
  // second switch shows its opposite and negates what it reports. At the start acik is true and
  // the second switch is off; turning that on reports true, stores false, and so clears the other
  // two.
  const [acik, setAcik] = useState(true)
  // The amount and the account each get flex 1, so they share the row equally as long as both fit.
  // The password, the reason and the closed field have constant values: typing there changes no
  // state.
  return (
    <>
      <NorvaUstCubuk
        baslik="İsmail Çağrı Yılmaz Karaosmanoğlu"
        altBaslik="Oda 204 · Yatak 2"
        altEk={<NorvaPill etiket="Aktif" ton="basari" />}
        onGeri={is}
        onDuzenle={is}
        onOdeme={is}
        menu={[
          { etiket: 'Özeti paylaş', ikon: AppIcons.paylas, calistir: is },
          { etiket: 'Fiş yazdır', ikon: AppIcons.receiptPrint },
          { etiket: 'Konaklamayı iptal et', ikon: AppIcons.delete, calistir: is, tehlikeli: true },
        ]}
      />
      <GaleriSayfasi>
        <SayfaBasligi baslik="Yeni Konaklama" onGeri={is} ekler={<NorvaPill etiket="Taslak" ton="notr" />} />
        <MetinAlani etiket="Ad Soyad" zorunlu deger={ad} onDegisti={setAd} />
        <Yanyana>
          <div style={{ flex: 1 }}>
            <SayiAlani etiket="Tutar" zorunlu deger={tutar} onDegisti={setTutar} birim="₺" />
          </div>
          <div style={{ flex: 1 }}>
            <AcilirSecim
              etiket="Kasa / Banka"
              ipucu="Kasa/banka seçin"
              secenekler={[
                { deger: '1', metin: 'Merkez Kasa (100.01)' },
                { deger: '2', metin: 'Ziraat Bankası Ulus Şubesi Ticari Hesap (102.04)' },
              ]}
              secili={hesap}
              onDegisti={setHesap}
            />
          </div>
        </Yanyana>
        <MetinAlani
          etiket="Şifre"
          deger="gizli"
          onDegisti={is}
          gizli
          hata="Şifre zorunlu alan"
          sonEk={<DuzIkonDugmesi ikon={AppIcons.gozAcik} etiket="Şifreyi göster" onPressed={is} />}
        />
        <MetinAlani
          etiket="İptal Nedeni"
          deger={'Müşteri yanlış tarihe\nkaydedildi.'}
          onDegisti={is}
          satirlar={[3, 3]}
          aciklama="Girilen tutar belgelere sırayla paylaştırılır."
        />
        <MetinAlani etiket="Kapalı alan" deger="Değişmez" onDegisti={is} kapali />
        <OnayKutusu
          etiket="İadeyi onaylıyorum"
          aciklama="İade Tutarı 450,00 ₺"
          secili={acik}
          onDegisti={setAcik}
        />
        <NorvaSatirGrubu baslik="Görünüm ve cihaz">
          <AnahtarSatiri etiket="Okutmada titreşim ve ses" secili={acik} onDegisti={setAcik} />
          <AnahtarSatiri etiket="Sadece boş" secili={!acik} onDegisti={(v) => setAcik(!v)} />
        </NorvaSatirGrubu>
        <div>
          <BolumBasligi
            baslik="Bugünkü durum"
            sagEk={<NorvaButton etiket="Tümü" duz rol="create" onPressed={is} />}
          />
          <div style={{ display: 'grid', gridTemplateColumns: '1fr 1fr', gap: 8 }}>
            <KpiKart etiket="Doluluk" deger="%87" ton="bilgi" />
            <KpiKart etiket="Geciken alacak" deger="48.230,75 ₺" ton="uyari" />
            <KpiKart etiket="Tahsilat" deger="12.450,00 ₺" ton="basari" />
            <KpiKart etiket="Giriş / çıkış" deger="6 / 4" ton="notr" />
          </div>
        </div>
        <div style={{ display: 'flex', gap: 8 }}>
          <HizliIslemKart etiket="Yeni Giriş" ikon={AppIcons.add} aile="olustur" onTap={is} />
          <HizliIslemKart etiket="Düzenle" ikon={AppIcons.edit} aile="duzenle" onTap={is} />
          <HizliIslemKart etiket="Tahsilat Al" ikon={AppIcons.tahsilat} aile="odeme" onTap={is} />
        </div>
      </GaleriSayfasi>
    </>
  )
}
