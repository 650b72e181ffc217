/*
 * Opens the sheet that sends a customer a notification or sets a reminder, with its fields kept in
 * a provider per account. Edits go from Alanlar through the form notifier and come back by
 * useWatch. Each render checks the form and, if it passes, builds the request that useKaydet works
 * with. The save has its own provider, whose `asama` locks the fields and switches the buttons.
 * When the outcome is uncertain, the main button repeats the pending send and bypasses `kaydet`.
 */
import { simdi } from '#common/core/model/tarih_saat.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { type Overlays, useRouter } from '#common/platform/gezinme/react.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { AnahtarSatiri } from '#common/widgets/alan/onay_kutusu.tsx'
import { SayiAlani } from '#common/widgets/alan/sayi_alani.tsx'
import { useKayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { useKaydedilince } from '#common/widgets/kayit/use_kaydedilince.ts'
import { useKaydet } from '#common/widgets/kayit/use_kaydet.ts'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { NorvaSegment } from '#common/widgets/temel/norva_segment.tsx'
import { NorvaAltSayfa } from '#common/widgets/yuzey/norva_alt_sayfa.tsx'
import { GecmisZamanUyarisi } from '../../ortak/gecmis_zaman_uyarisi.tsx'
import { GunVeSaat } from '../../ortak/gun_ve_saat.tsx'
import { MusteriGorurUyarisi } from '../../ortak/musteri_gorur_uyarisi.tsx'
import {
  bildirimGirisi,
  bildirimHatalari,
  type MusteriBildirimFormu,
  musteriBildirimFormuProvider,
} from '../application/musteri_bildirim_formu.ts'
import { musteriBildirimKayitProvider } from '../application/musteri_hatirlatici_provider.ts'
import s from './musteri_hatirlaticilar.module.css'

interface Ozellikler {
  /** The customer's name, as shown. */
  ad: string
  cariHesapId: string
}

/** Sends a customer a notification, or sets a reminder. Settles when the sheet is closed. */
export function musteriBildirimGonder(overlays: Overlays, ad: string, cariHesapId: string): Promise<void> {
  // The name serves only as the subtitle; the account id selects both the form and the save, so
  // two accounts don't share typed text or progress.
  return overlays.open<void>(() => <MusteriBildirimSayfasi ad={ad} cariHesapId={cariHesapId} />)
}

function MusteriBildirimSayfasi({ ad, cariHesapId }: Ozellikler) {
  const container = useContainer()
  const router = useRouter()
  const kayit = musteriBildirimKayitProvider(cariHesapId)
  const provider = musteriBildirimFormuProvider(cariHesapId)
  // The frame ties the form to its save. It is used twice below: by useKaydedilince, with the
  // message for success, and by useKaydet, which gets it spread together with the request.
  const cerceve = useKayitCercevesi({
    form: provider,
    // The page below opens it again, and shows what was saved.
    rota: router.location,
    liste: router.location,
    kayit,
    belirsizMesaji: 'Bildirim gönderilmiş olabilir; müşterinin hatırlatıcılarından kontrol edin.',
  })
  useKaydedilince(cerceve, 'Bildirim kaydedildi.')
  const { asama } = useWatch(kayit)
  const form = useWatch(provider)
  // Read and not watched, since only its methods are needed; the values come from
  // useWatch(provider) above.
  const islemler = container.read(provider.notifier)

  const belirsiz = asama === 'belirsiz'

  // bildirimHatalari gives an object with a key for each checked field, so it is the values that
  // tell whether something is wrong. The object itself is always truthy.
  const hatali = Object.values(bildirimHatalari(form)).some(Boolean)
  // bildirimGirisi runs only for a form that passed, because it converts the day count with Number
  // and does not check it again.
  const { kaydet, mesaj } = useKaydet({
    ...cerceve,
    istek: hatali ? '' : bildirimGirisi(cariHesapId, form),
  })
  // `kaydet` may be missing, and then the main button has no action. The fieldset is open only in
  // 'duzenleniyor', so during 'belirsiz' the fields can't drift from what tekrarDene sends.
  return (
    <NorvaAltSayfa
      baslik="Bildirim Gönder"
      altBaslik={ad}
      anaEtiket={belirsiz ? 'Tekrar Dene' : form.kip === 'hemen' ? 'Gönder' : 'Kur'}
      anaEylem={
        belirsiz ? () => void container.read(kayit.notifier).tekrarDene() : kaydet && (() => void kaydet())
      }
      ikincilEtiket={belirsiz ? 'Vazgeç' : 'İptal'}
      yukleniyor={asama === 'gonderiliyor'}
      kilitli={asama === 'gonderiliyor'}
      hata={mesaj}
    >
      <fieldset disabled={asama !== 'duzenleniyor'}>
        <Alanlar form={form} onDegisti={(alanlar) => islemler.degistir(alanlar)} />
      </fieldset>
    </NorvaAltSayfa>
  )
}

interface AlanOzellikleri {
  form: MusteriBildirimFormu
  /**
   * Gets just the fields that changed; the inputs below each pass a single key.
   */
  onDegisti: (alanlar: Partial<MusteriBildirimFormu>) => void
}

function Alanlar({ form, onDegisti }: AlanOzellikleri) {
  // Messages wait for denendi, but the day count's check is also used without it. The warning
  // about a past time subtracts Number(form.gun) days, and Temporal throws on NaN or a fraction,
  // so it is left out while the count is invalid. With a date of 10 March 09:00 and '3' days, the
  // moment tested is 7 March 09:00, when the early reminder falls due, and not the date itself.
  const hatalar = bildirimHatalari(form)
  return (
    <div className={s.form}>
      <MusteriGorurUyarisi />
      <NorvaSegment
        secenekler={[
          ['hemen', 'Hemen gönder'],
          ['hatirlatici', 'Hatırlatıcı kur'],
        ]}
        secili={form.kip}
        onChanged={(kip) => onDegisti({ kip })}
      />
      <MetinAlani
        etiket="Başlık"
        zorunlu
        deger={form.baslik}
        onDegisti={(baslik) => onDegisti({ baslik })}
        enFazla={200}
        hata={form.denendi ? hatalar.baslik : undefined}
        ad="musteri-bildirim-baslik"
      />
      <MetinAlani
        etiket="Not"
        satirlar={[1, 3]}
        deger={form.not}
        onDegisti={(not) => onDegisti({ not })}
        enFazla={4000}
        ad="musteri-bildirim-not"
      />
      {form.kip === 'hatirlatici' && (
        <>
          <GunVeSaat
            deger={form.zaman}
            onChanged={(zaman) => onDegisti({ zaman })}
            zorunlu
            ilkTarih={simdi()}
          />
          <SayiAlani
            etiket="Kaç gün önce hatırlatılsın"
            birim="gün önce"
            tam
            kabul={/./}
            deger={form.gun}
            onDegisti={(gun) => onDegisti({ gun })}
            hata={form.denendi ? hatalar.gun : undefined}
            ad="musteri-bildirim-gun"
          />
          {!hatalar.gun && <GecmisZamanUyarisi zaman={form.zaman.subtract({ days: Number(form.gun) })} />}
          <NorvaSatirGrubu>
            <AnahtarSatiri
              etiket="Müşteri portalında göster"
              aciklama="Müşteri erken uyarı gününden itibaren başlığı, notu ve tarihi görür."
              secili={form.portalda}
              onDegisti={(portalda) => onDegisti({ portalda })}
            />
          </NorvaSatirGrubu>
        </>
      )}
    </div>
  )
}
