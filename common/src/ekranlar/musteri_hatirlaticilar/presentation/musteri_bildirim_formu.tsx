/*
 * Opens a sheet in which a customer is sent a notification at once or a reminder is set. The
 * fields live in local state, while the progress of the save comes from
 * musteriBildirimKayitProvider, kept per account. Pressing the main button checks the fields and
 * calls ilkGonder; from then on `asama` decides what the sheet allows. At 'tamam' it closes with
 * true, and at 'belirsiz' the main button calls tekrarDene in place of a new send.
 */
import { useState } from 'react'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { useContainer, useListen, useWatch } from '#common/platform/durum/react.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { AnahtarSatiri } from '#common/widgets/alan/onay_kutusu.tsx'
import { useBelirsizdenCikis, useKayitNobeti } from '#common/widgets/kayit/kayit_kabugu.tsx'
import { useYarimForm } from '#common/widgets/kayit/yarim_form.ts'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { NorvaSegment } from '#common/widgets/temel/norva_segment.tsx'
import { NorvaAltSayfa } from '#common/widgets/yuzey/norva_alt_sayfa.tsx'
import { GunVeSaat } from '../../ortak/gun_ve_saat.tsx'
import { MusteriGorurUyarisi } from '../../ortak/musteri_gorur_uyarisi.tsx'
import { musteriBildirimKayitProvider } from '../application/musteri_hatirlatici_provider.ts'
import s from './musteri_hatirlaticilar.module.css'

interface Ozellikler {
  /** The customer's name, as shown. */
  ad: string
  cariHesapId: string
}

/** Sends a customer a notification, or sets a reminder. Resolves with true when one was saved. */
export function musteriBildirimGonder(
  overlays: Overlays,
  ad: string,
  cariHesapId: string,
): Promise<true | undefined> {
  return overlays.open<true>((kapat) => (
    <MusteriBildirimFormu ad={ad} cariHesapId={cariHesapId} kapat={kapat} />
  ))
}

const enUzunBaslik = 200
const enUzunNot = 4000

/**
 * Expects trimmed text, as a title of spaces would otherwise pass. Exactly 200 characters are
 * allowed and 201 are not.
 */
function baslikHatasi(baslik: string): string | undefined {
  if (!baslik) return 'Başlık yazın.'
  return baslik.length > enUzunBaslik ? `En fazla ${enUzunBaslik} karakter olabilir.` : undefined
}

function notHatasi(not: string): string | undefined {
  return not.length > enUzunNot ? `En fazla ${enUzunNot} karakter olabilir.` : undefined
}

/**
 * Digits only, so '-1', '1.5' and a blank field are refused before Number sees them; '0' and '30'
 * are the accepted ends.
 */
function gunHatasi(gun: string): string | undefined {
  const uygun = /^\d+$/.test(gun) && Number(gun) <= 30
  return uygun ? undefined : 'Kaç gün önce 0–30 arasında olmalıdır.'
}

/**
 * The day is added to the date before the hour is set, so the current time plays no part: on 31
 * January at 15:20 this gives 1 February 09:00.
 */
function yarinSabah(): Temporal.PlainDateTime {
  return simdi().toPlainDate().add({ days: 1 }).toPlainDateTime('09:00')
}

function MusteriBildirimFormu({
  ad,
  cariHesapId,
  kapat,
}: Ozellikler & { kapat: (kaydedildi?: true) => void }) {
  const container = useContainer()
  const kayit = musteriBildirimKayitProvider(cariHesapId)
  const { asama, hata } = useWatch(kayit)
  // Shared by useBelirsizdenCikis and useKayitNobeti, so both work on the same save and close the
  // same sheet.
  const cikis = {
    kayit,
    belirsizMesaji: 'Bildirim gönderilmiş olabilir; müşterinin hatırlatıcılarından kontrol edin.',
    kapat,
  }
  const vazgec = useBelirsizdenCikis(cikis)
  const [kip, setKip] = useState<'hemen' | 'hatirlatici'>('hemen')
  const [baslik, setBaslik] = useState('')
  const [not, setNot] = useState('')
  // The function itself is passed, not its result, so React calls it for the first render only and
  // the proposed time stays put while the sheet is open.
  const [zaman, setZaman] = useState(yarinSabah)
  const [gun, setGun] = useState('0')
  const [portalda, setPortalda] = useState(true)
  const [denendi, setDenendi] = useState(false)

  const kurulur = kip === 'hatirlatici'
  // Recomputed on each render from trimmed text. The day count is checked only for a reminder;
  // otherwise a bad value left in the hidden field would block an immediate notification.
  const hatalar = {
    baslik: baslikHatasi(baslik.trim()),
    not: notHatasi(not.trim()),
    gun: kurulur ? gunHatasi(gun.trim()) : undefined,
  }
  // Messages stay hidden until a send has been tried. After that they follow the typing, because
  // `hatalar` is always current.
  const gosterilen: Partial<typeof hatalar> = denendi ? hatalar : {}
  const duzenleniyor = asama === 'duzenleniyor'
  const belirsiz = asama === 'belirsiz'
  useKayitNobeti(cikis)
  // The title and note are handed over only while the form can be edited; in the other phases the
  // callback gives undefined.
  useYarimForm(() => (duzenleniyor ? [baslik, not] : undefined))
  // Closing hangs on the phase and not on the promise of ilkGonder, so a save that succeeds
  // through tekrarDene closes the sheet as well.
  useListen(kayit, (yeni) => {
    if (yeni.asama === 'tamam') kapat(true)
  })

  const gonder = () => {
    // One message is enough to stop the send, and setting denendi is what brings the messages into
    // view.
    if (Object.values(hatalar).some(Boolean)) {
      setDenendi(true)
      return
    }
    // The texts are trimmed as they were for the checks, and a blank note is left undefined.
    // Number ignores spaces around the digits, so ' 7 ' gives 7. For an immediate notification the
    // reminder fields are overridden: no date, 0 days and visible in the portal, whatever was set
    // before switching.
    void container.read(kayit.notifier).ilkGonder({
      cariHesapId,
      baslik: baslik.trim(),
      not: not.trim() || undefined,
      tarih: kurulur ? zaman : undefined,
      kacGunOnce: kurulur ? Number(gun) : 0,
      portaldaGoster: !kurulur || portalda,
    })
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
      <fieldset disabled={!duzenleniyor}>
        <div className={s.form}>
          <MusteriGorurUyarisi />
          <NorvaSegment
            secenekler={[
              ['hemen', 'Hemen gönder'],
              ['hatirlatici', 'Hatırlatıcı kur'],
            ]}
            secili={kip}
            onChanged={setKip}
          />
          <MetinAlani
            etiket="Başlık"
            zorunlu
            deger={baslik}
            onDegisti={setBaslik}
            enFazla={enUzunBaslik}
            hata={gosterilen.baslik}
            ad="musteri-bildirim-baslik"
          />
          <MetinAlani
            etiket="Not"
            satirlar={[1, 3]}
            deger={not}
            onDegisti={setNot}
            enFazla={enUzunNot}
            hata={gosterilen.not}
            ad="musteri-bildirim-not"
          />
          {kurulur && (
            <>
              <GunVeSaat deger={zaman} onChanged={setZaman} zorunlu ilkTarih={simdi()} />
              <MetinAlani
                etiket="Kaç gün önce hatırlatılsın"
                birim="gün önce"
                klavye="tamsayi"
                deger={gun}
                onDegisti={setGun}
                hata={gosterilen.gun}
                ad="musteri-bildirim-gun"
              />
              <NorvaSatirGrubu>
                <AnahtarSatiri
                  etiket="Müşteri portalında göster"
                  aciklama="Müşteri erken uyarı gününden itibaren başlığı, notu ve tarihi görür."
                  secili={portalda}
                  onDegisti={setPortalda}
                />
              </NorvaSatirGrubu>
            </>
          )}
        </div>
      </fieldset>
    </NorvaAltSayfa>
  )
}
