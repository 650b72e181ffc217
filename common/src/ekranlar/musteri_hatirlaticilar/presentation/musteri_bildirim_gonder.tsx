import { simdi } from '#common/core/model/tarih_saat.ts'
import { useContainer, useListen, useWatch } from '#common/platform/durum/react.ts'
import { type Overlays, useRouter } from '#common/platform/gezinme/react.ts'
import { ilkHatayaGit } from '#common/widgets/alan/hatali_alan.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { AnahtarSatiri } from '#common/widgets/alan/onay_kutusu.tsx'
import { SayiAlani } from '#common/widgets/alan/sayi_alani.tsx'
import { useKayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { useBelirsizdenCikis, useKayitNobeti } from '#common/widgets/kayit/kayit_kabugu.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { NorvaSegment } from '#common/widgets/temel/norva_segment.tsx'
import { NorvaAltSayfa } from '#common/widgets/yuzey/norva_alt_sayfa.tsx'
import { GecmisZamanUyarisi } from '../../ortak/gecmis_zaman_uyarisi.tsx'
import { GunVeSaat } from '../../ortak/gun_ve_saat.tsx'
import { MusteriGorurUyarisi } from '../../ortak/musteri_gorur_uyarisi.tsx'
import {
  bildirimGirisi,
  bildirimHatalari,
  enUzunBaslik,
  enUzunNot,
  musteriBildirimFormuProvider,
} from '../application/musteri_bildirim_formu.ts'
import { musteriBildirimKayitProvider } from '../application/musteri_hatirlatici_provider.ts'
import s from './musteri_hatirlaticilar.module.css'

interface Ozellikler {
  /** The customer's name, as shown. */
  ad: string
  cariHesapId: string
}

/** Sends a customer a notification, or sets a reminder. Resolves with what to tell the user once one was saved. */
export function musteriBildirimGonder(
  overlays: Overlays,
  ad: string,
  cariHesapId: string,
): Promise<string | undefined> {
  return overlays.open<string>((kapat) => (
    <MusteriBildirimFormu ad={ad} cariHesapId={cariHesapId} kapat={kapat} />
  ))
}

function MusteriBildirimFormu({
  ad,
  cariHesapId,
  kapat,
}: Ozellikler & { kapat: (kaydedildi?: string) => void }) {
  const container = useContainer()
  const router = useRouter()
  const kayit = musteriBildirimKayitProvider(cariHesapId)
  const provider = musteriBildirimFormuProvider(cariHesapId)
  const cikis = useKayitCercevesi({
    form: provider,
    // The page below opens it again.
    rota: router.location,
    kayit,
    belirsizMesaji: 'Bildirim gönderilmiş olabilir; müşterinin hatırlatıcılarından kontrol edin.',
    kapat,
  })
  const vazgec = useBelirsizdenCikis(cikis)
  useKayitNobeti(cikis)
  useListen(kayit, ({ asama, uyari }) => {
    if (asama === 'tamam') kapat(uyari ?? 'Bildirim kaydedildi.')
  })
  const { asama, hata } = useWatch(kayit)
  const form = useWatch(provider)
  const islemler = container.read(provider.notifier)

  const kurulur = form.kip === 'hatirlatici'
  const hatalar = bildirimHatalari(form)
  const gosterilen: Partial<typeof hatalar> = form.denendi ? hatalar : {}
  const belirsiz = asama === 'belirsiz'

  const gonder = () => {
    islemler.denendi()
    if (Object.values(hatalar).some(Boolean)) ilkHatayaGit()
    else void container.read(kayit.notifier).ilkGonder(bildirimGirisi(cariHesapId, form))
  }
  return (
    <NorvaAltSayfa
      baslik="Bildirim Gönder"
      altBaslik={ad}
      anaEtiket={belirsiz ? 'Tekrar Dene' : kurulur ? 'Kur' : 'Gönder'}
      anaEylem={belirsiz ? () => void container.read(kayit.notifier).tekrarDene() : gonder}
      ikincilEtiket={belirsiz ? 'Vazgeç' : 'İptal'}
      ikincilEylem={belirsiz ? () => void vazgec() : undefined}
      yukleniyor={asama === 'gonderiliyor'}
      kilitli={asama === 'gonderiliyor'}
      hata={hata}
    >
      <fieldset disabled={asama !== 'duzenleniyor'}>
        <div className={s.form}>
          <MusteriGorurUyarisi />
          <NorvaSegment
            secenekler={[
              ['hemen', 'Hemen gönder'],
              ['hatirlatici', 'Hatırlatıcı kur'],
            ]}
            secili={form.kip}
            onChanged={(kip) => islemler.degistir({ kip })}
          />
          <MetinAlani
            etiket="Başlık"
            zorunlu
            deger={form.baslik}
            onDegisti={(baslik) => islemler.degistir({ baslik })}
            enFazla={enUzunBaslik}
            hata={gosterilen.baslik}
            ad="musteri-bildirim-baslik"
          />
          <MetinAlani
            etiket="Not"
            satirlar={[1, 3]}
            deger={form.not}
            onDegisti={(not) => islemler.degistir({ not })}
            enFazla={enUzunNot}
            hata={gosterilen.not}
            ad="musteri-bildirim-not"
          />
          {kurulur && (
            <>
              <GunVeSaat
                deger={form.zaman}
                onChanged={(zaman) => islemler.degistir({ zaman })}
                zorunlu
                ilkTarih={simdi()}
              />
              <SayiAlani
                etiket="Kaç gün önce hatırlatılsın"
                birim="gün önce"
                tam
                kabul={/./}
                deger={form.gun}
                onDegisti={(gun) => islemler.degistir({ gun })}
                hata={gosterilen.gun}
                ad="musteri-bildirim-gun"
              />
              {!hatalar.gun && <GecmisZamanUyarisi zaman={form.zaman.subtract({ days: Number(form.gun) })} />}
              <NorvaSatirGrubu>
                <AnahtarSatiri
                  etiket="Müşteri portalında göster"
                  aciklama="Müşteri erken uyarı gününden itibaren başlığı, notu ve tarihi görür."
                  secili={form.portalda}
                  onDegisti={(portalda) => islemler.degistir({ portalda })}
                />
              </NorvaSatirGrubu>
            </>
          )}
        </div>
      </fieldset>
    </NorvaAltSayfa>
  )
}
