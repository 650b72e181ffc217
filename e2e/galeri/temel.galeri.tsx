/*
 * Lays out the basic widgets on one page, in the states they can be told apart by: buttons by role
 * and shape, pills by tone, balances, rows, messages, and the empty, waiting and failed states.
 * The page keeps no state and its handlers do nothing, so what it shows depends on the props
 * written here and on the theme and text size set outside.
 */
import { Para } from '#common/core/para/para.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BakiyeEtiketi } from '#common/widgets/temel/bakiye.tsx'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { HataDurum } from '#common/widgets/temel/hata_durum.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaBekliyor } from '#common/widgets/temel/norva_bekliyor.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import { NorvaOzetKarti } from '#common/widgets/temel/norva_ozet_karti.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { GaleriSayfasi, Yanyana } from './galeri_sayfasi.tsx'

/**
 * `as const` keeps the literal names, which lets `rol` be passed on as a role instead of a plain
 * string. The list feeds the filled buttons, the flat ones and the icon buttons, so a role added
 * here appears in all three rows. The role also serves as label and as key, so it must not occur
 * twice.
 */
const roller = ['create', 'save', 'delete', 'back', 'secondary'] as const
/**
 * Handed to the widgets that should look usable. The two buttons labelled as closed get no
 * onPressed at all, which is how they show the disabled look; giving them this handler would lose
 * that sample.
 */
const is = () => {}

export default function Temel() {
  // Several samples are there for their extremes. The full-width button, the company name in the
  // `ikiSatir` row and the second warning carry long texts, which show how wrapping and cutting
  // behave on a narrow screen or with large text. The balances cover zero, a negative amount and a
  // positive one that is overdue and large. BosDurum and NorvaBekliyor appear both with and
  // without `kompakt`, so the two sizes can be compared. Amounts in the rows and the summary card
  // are finished strings and do not pass through Para.
  return (
    <GaleriSayfasi>
      <Yanyana>
        {roller.map((rol) => (
          <NorvaButton key={rol} etiket={rol} rol={rol} ikon={AppIcons.add} onPressed={is} />
        ))}
      </Yanyana>
      <Yanyana>
        {roller.map((rol) => (
          <NorvaButton key={rol} etiket={rol} rol={rol} ikon={AppIcons.edit} duz onPressed={is} />
        ))}
      </Yanyana>
      <Yanyana>
        <NorvaButton etiket="Kaydediliyor" rol="save" yukleniyor onPressed={is} />
        <NorvaButton etiket="Kapalı" ikon={AppIcons.save} />
        <NorvaButton etiket="Ekle" rol="create" ikon={AppIcons.add} kompakt onPressed={is} />
        {roller.map((rol) => (
          <NorvaIkonDugmesi key={rol} ikon={AppIcons.payment} etiket={rol} rol={rol} onPressed={is} />
        ))}
        <NorvaIkonDugmesi ikon={AppIcons.payment} etiket="kapalı" />
      </Yanyana>
      <NorvaButton
        etiket="Müşterinin tahsilatını al ve makbuzu yazıcıya gönder, sonra kapat"
        rol="save"
        ikon={AppIcons.save}
        tamGenislik
        onPressed={is}
      />
      <Yanyana>
        <NorvaPill etiket="Ödendi" ton="basari" />
        <NorvaPill etiket="İptal" ton="hata" />
        <NorvaPill etiket="Gecikmiş" ton="uyari" />
        <NorvaPill etiket="Aylık" ton="bilgi" />
        <NorvaPill etiket="Pasif" ton="notr" />
        <BakiyeEtiketi bakiye={Para.sifir} />
        <BakiyeEtiketi bakiye={new Para(-125000)} />
        <BakiyeEtiketi bakiye={new Para(845050)} gecikmis buyuk />
      </Yanyana>
      <NorvaSatirGrubu baslik="Bugün çıkış yapacaklar">
        <NorvaSatir
          baslik="İsmail Çağrı Yılmaz"
          altBaslik="Oda 204 · Yatak 2 · Aylık"
          yanEk={<NorvaPill etiket="Gecikmiş" ton="uyari" />}
          sagMetin="12.450,00 ₺ B"
          sagAltMetin="15.05.2026"
          sagRenk="var(--create-vurgu)"
          onTap={is}
        />
        <NorvaSatir
          ikiSatir
          baslik="Uluslararası Öğrenci ve Konuk Ağırlama Hizmetleri Anonim Şirketi Ankara Şubesi"
          altBaslik="Oda 101 · Yatak 1 · Haftalık · 14 gün sonra ödeme yapılacak"
          sagMetin="980,50 ₺ A"
          sagRenk="var(--hata-pill-yazi)"
          onTap={is}
        />
        <NorvaSatir
          chevron
          baslik="Fiş Yazıcısı"
          altBaslik="Resepsiyon"
          onEk={<NorvaIcon ikon={AppIcons.receiptPrint} boyut={22} />}
          onTap={is}
        />
      </NorvaSatirGrubu>
      <NorvaOzetKarti
        etiket="Toplam alacak"
        deger="148.230,75 ₺"
        aciklama="32 müşteri"
        ikon={AppIcons.alacaklar}
      />
      <MesajKutusu ton="bilgi" mesaj="Girilen tutar belgelere sırayla paylaştırılır." />
      <MesajKutusu
        ton="uyari"
        mesaj="Kaydedilmiş olabilir; konaklama listesinden kontrol edin. Tekrar denerseniz ikinci kez kaydedilmez."
      />
      <MesajKutusu ton="hata" mesaj="API’ye bağlanılamadı." />
      <BosDurum kompakt mesaj="Kayıt yok." ikon={AppIcons.list} />
      <Yanyana>
        <NorvaBekliyor />
        <NorvaBekliyor kompakt mesaj="Hesaplanıyor…" />
      </Yanyana>
      <HataDurum mesaj="Liste alınamadı." tekrar={is} />
      <BosDurum mesaj="Bugün için hatırlatıcı yok." ikon={AppIcons.hatirlatici} />
    </GaleriSayfasi>
  )
}
