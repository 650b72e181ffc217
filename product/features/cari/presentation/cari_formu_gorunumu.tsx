/*
 * Draws the fields of the account form and gives the save bar a request once the input is valid.
 * The provider holds just the changes; each render lays them over the stored card, or over the
 * empty input, and validates the result. What the user enters goes through yaz to the provider,
 * which is watched here, so it comes back down as part of girdi. The frame handed in by the page
 * supplies the save state for the bar and the lock.
 */
import type { ComponentProps } from 'react'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { etiketSecenekleri } from '#common/widgets/alan/etiket_secenekleri.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { AnahtarSatiri } from '#common/widgets/alan/onay_kutusu.tsx'
import { SayiAlani } from '#common/widgets/alan/sayi_alani.tsx'
import { SecimCipleri } from '#common/widgets/alan/secim_cipleri.tsx'
import { TarihAlani } from '#common/widgets/alan/tarih_alani.tsx'
import { FormAltCubugu } from '#common/widgets/kayit/form_alt_cubugu.tsx'
import type { KayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { KayitFormKilidi } from '#common/widgets/kayit/kayit_form_kilidi.tsx'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { Sutun, Sutunlar } from '#common/widgets/sayfa/sutunlar.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import type { CariKartTuru } from '#product/shared/cari/cari_kart_turu.ts'
import { cariFormuProvider } from '../application/cari_formu.ts'
import type { CariFormu } from '../application/cari_provider.ts'
import {
  bosCariGirdisi,
  type CariGirdisi,
  type CariHatalari,
  type CariMetni,
  cariGirdisiniDogrula,
  cariKimlikEtiketleri,
  cariUyrukEtiketleri,
} from '../model/cari_girdisi.ts'
import type { CariKarti, CariKaydiIstegi } from '../model/cari_modelleri.ts'

/**
 * Earliest day for both the passport's expiry and the birthday.
 */
const ilkGun = Temporal.PlainDateTime.from('1900-01-01')

interface Ozellikler {
  formu: CariFormu
  /** The card that is being changed. */
  kart?: CariKarti
  cerceve: KayitCercevesi<CariKaydiIstegi>
}

export function CariFormuGorunumu({ formu, kart, cerceve }: Ozellikler) {
  const container = useContainer()
  const form = cariFormuProvider(formu)
  // denendi holds back the messages at the fields, not the check itself: the bar is refused a
  // request from the first render on if something is wrong.
  const { degisen, denendi } = useWatch(form)
  // The kind of the stored card wins over that of the location, and it goes into the request as
  // well.
  const tur = kart?.tur ?? formu.tur
  // Changes come last so that they win even when they empty a field: { ad: '' } over "Ali" gives
  // an empty name. A date cleared to undefined wins too, since spreading copies a key that holds
  // undefined.
  const girdi = { ...(kart?.girdi ?? bosCariGirdisi), ...degisen }
  // Passing the stored input keeps old faults from blocking a save: a card that came with vadeGunu
  // "-5" can still get a new soyad, but changing vadeGunu to "-6" is an error.
  const hatalar = cariGirdisiniDogrula(girdi, tur === 'musteri', kart?.girdi)
  // While this is true the bar gets an empty string in place of the request.
  const hatali = Object.keys(hatalar).length > 0
  return (
    <FormSayfasi
      altCubuk={
        <FormAltCubugu
          {...cerceve}
          istek={hatali ? '' : { tur, kart, girdi }}
          hataOzeti="Eksik ya da hatalı alanlar var."
        />
      }
    >
      <KayitFormKilidi kayit={cerceve.kayit}>
        <Alanlar
          tur={tur}
          kart={kart}
          girdi={girdi}
          hatalar={denendi ? hatalar : {}}
          yaz={(yeni) => container.read(form.notifier).yaz(yeni)}
        />
      </KayitFormKilidi>
    </FormSayfasi>
  )
}

interface AlanOzellikleri {
  tur: CariKartTuru
  /**
   * Undefined for a new account, which also brings up the hint that an empty code is filled
   * automatically.
   */
  kart: CariKarti | undefined
  girdi: CariGirdisi
  /**
   * Empty as long as denendi is false, so that a new form does not open full of errors.
   */
  hatalar: CariHatalari
  /**
   * Takes just the fields that change; passing the whole input would mark untouched fields as part
   * of the change.
   */
  yaz: (alanlar: Partial<CariGirdisi>) => void
}

/**
 * Keeps no state of its own. Nationality and birthday are drawn for customers alone, as they are
 * judged for customers alone, and the passport fields appear once uyruk is yabanci. Switching
 * uyruk back writes uyruk and nothing else from here.
 */
function Alanlar({ tur, kart, girdi, hatalar, yaz }: AlanOzellikleri) {
  // Common properties of text and number fields. kayitli is the stored text next to the current
  // one, and is undefined for a new account.
  const girdisi = (ad: CariMetni, etiket: string) => ({
    ad: `cari-${ad}`,
    etiket,
    deger: girdi[ad],
    kayitli: kart?.girdi[ad],
    // The computed key limits the change to this field: typing "Kaya" into soyad writes { soyad:
    // 'Kaya' }.
    onDegisti: (metin: string) => yaz({ [ad]: metin }),
    hata: hatalar[ad],
  })
  // ek is spread last, so a field can override any of the common properties.
  const alan = (
    ad: CariMetni,
    etiket: string,
    enFazla: number,
    ek?: Partial<ComponentProps<typeof MetinAlani>>,
  ) => <MetinAlani {...girdisi(ad, etiket)} enFazla={enFazla} {...ek} />
  // Changes labels and nothing more; ad and soyad remain the same fields under the same rules.
  const kurumsal = girdi.kimlik === 'kurumsal'
  // ad is marked as required unless the stored card came without a name. For a new account
  // undefined !== '' holds, so it is required; for a stored empty name it does not, in line with
  // the validator, which leaves unchanged fields alone. The birthday picker ends today, matching
  // the rule that refuses later days.
  return (
    <Sutunlar>
      <Sutun>
        {alan('hesapKodu', kart ? 'Hesap Kodu' : 'Hesap Kodu (boşsa otomatik)', 40, { klavye: 'kod' })}
        <SecimCipleri
          etiket="Tip"
          secenekler={etiketSecenekleri(cariKimlikEtiketleri)}
          secili={girdi.kimlik}
          onSec={(kimlik) => yaz({ kimlik })}
        />
        {alan('ad', kurumsal ? 'Yetkili ad' : 'Ad', 100, { zorunlu: kart?.girdi.ad !== '' })}
        {alan('soyad', kurumsal ? 'Yetkili soyad' : 'Soyad', 100)}
        {alan('unvan', 'Ünvan', 200)}
        {alan('irtibat1', 'İrtibat adı soyadı 1', 150)}
        {alan('telefon1', 'Telefon 1', 30, { klavye: 'telefon' })}
        {alan('irtibat2', 'İrtibat adı soyadı 2', 150)}
        {alan('telefon2', 'Telefon 2', 30, { klavye: 'telefon' })}
        {alan('eposta', 'E-posta', 100, { klavye: 'eposta' })}
        {alan('tcKimlikNo', 'T.C. Kimlik No', 11, { klavye: 'tamsayi', kabul: /\d/ })}
      </Sutun>
      <Sutun>
        {alan('vergiNo', 'Vergi No', 15, { klavye: 'kod' })}
        {alan('vergiDairesi', 'Vergi Dairesi', 100)}
        {alan('ulke', 'Ülke', 80)}
        {alan('il', 'İl', 80)}
        {alan('ilce', 'İlçe', 80)}
        <SayiAlani {...girdisi('iskontoOrani', 'İskonto Oranı (%)')} />
        <SayiAlani {...girdisi('vadeGunu', 'Vade Günü')} tam enFazla={4} />
        {tur === 'musteri' && (
          <>
            <SecimCipleri
              etiket="Uyruk"
              secenekler={etiketSecenekleri(cariUyrukEtiketleri)}
              secili={girdi.uyruk}
              onSec={(uyruk) => yaz({ uyruk })}
            />
            {girdi.uyruk === 'yabanci' && (
              <>
                {alan('pasaportNo', 'Pasaport No', 30, { zorunlu: true, klavye: 'kod' })}
                {alan('uyrukUlke', 'Uyruğu Olduğu Ülke', 80, { zorunlu: true })}
                <TarihAlani
                  etiket="Pasaport Geçerlilik Tarihi"
                  deger={girdi.pasaportGecerlilik}
                  onChanged={(pasaportGecerlilik) => yaz({ pasaportGecerlilik })}
                  onTemizle={() => yaz({ pasaportGecerlilik: undefined })}
                  ilkTarih={ilkGun}
                />
              </>
            )}
            <TarihAlani
              etiket="Doğum Tarihi"
              deger={girdi.dogumTarihi}
              onChanged={(dogumTarihi) => yaz({ dogumTarihi })}
              onTemizle={() => yaz({ dogumTarihi: undefined })}
              ilkTarih={ilkGun}
              sonTarih={simdi()}
              hata={hatalar.dogumTarihi}
            />
          </>
        )}
        <NorvaSatirGrubu>
          <AnahtarSatiri etiket="Aktif" secili={girdi.aktif} onDegisti={(aktif) => yaz({ aktif })} />
        </NorvaSatirGrubu>
        {alan('adres', 'Adres', 500, { satirlar: [3, 6] })}
        {alan('aciklama', 'Açıklama', 1000, { satirlar: [3, 6] })}
      </Sutun>
    </Sutunlar>
  )
}
