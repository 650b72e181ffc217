/*
 * Renders a column of triggers for what opens over a page: a picker list, date fields, a range
 * calendar, a bottom sheet, a question and a short notice. The chosen room and date come back into
 * local state, a chosen range is shown as a notice, and the answer to the question is dropped.
 * Picker, range, sheet and question all go through the one object from useOverlays.
 */
import { useState } from 'react'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { SecimAlani } from '#common/widgets/alan/secim_alani.tsx'
import { aralikSec } from '#common/widgets/alan/takvim_ac.tsx'
import { TarihAlani } from '#common/widgets/alan/tarih_alani.tsx'
import { secimSayfasi } from '#common/widgets/liste/secim_sayfasi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { onaySor } from '#common/widgets/yuzey/diyalog.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { NorvaAltSayfa } from '#common/widgets/yuzey/norva_alt_sayfa.tsx'
import { GaleriSayfasi } from './galeri_sayfasi.tsx'

/**
 * Ids run from '0' to '59', rooms from 101 to 160. Where i is divisible by 7 the long text is
 * used, so 101, 108 and 115 have it, and long rows stand among short ones.
 */
const odalar = Array.from({ length: 60 }, (_, i) => ({
  id: String(i),
  metin: `${101 + i} · ${i % 7 === 0 ? 'Çift kişilik, denize bakan köşe odası (ek yatak konabilir)' : 'Tek kişilik'}`,
}))

export default function AltSayfalar() {
  const overlays = useOverlays()
  const bildirim = useKisaBildirim()
  // Holds the id alone. The text is looked up in odalar on each render, and the field bears its
  // error until a room is chosen.
  const [oda, setOda] = useState<string>()
  // Passed as a function, so React calls it for the first render only. The ilkTarih below is
  // worked out anew each time.
  const [tarih, setTarih] = useState(simdi)
  return (
    <GaleriSayfasi>
      <SecimAlani
        etiket="Oda"
        zorunlu
        ikon={AppIcons.kart}
        yerTutucu="Oda seçin"
        deger={odalar.find(({ id }) => id === oda)?.metin}
        hata={oda ? undefined : 'Oda zorunlu alan'}
        onSec={async () => {
          // Both the options at hand and the answer of oku are the same array, so reading again
          // brings no other rooms.
          const secim = { baslik: 'Oda', secenekler: odalar, oku: async () => odalar }
          // When no choice comes back, the room that was set at the tap is kept.
          setOda((await secimSayfasi(overlays, secim))?.id ?? oda)
        }}
      />
      <SecimAlani etiket="Satıcı" ikon={AppIcons.kisi} yerTutucu="Seçilmedi" deger="Yılmaz Gıda" />
      <TarihAlani etiket="Çıkış Tarihi" zorunlu deger={tarih} onChanged={setTarih} ilkTarih={simdi()} />
      <TarihAlani etiket="Vade" deger={tarih} />
      <NorvaButton
        etiket="Aralık seç"
        onPressed={() => {
          // Taken at the press, so the year on either side is counted from the current day.
          const bugun = simdi().toPlainDate()
          void aralikSec(overlays, {
            baslik: 'Giriş tarihi',
            ilk: bugun.subtract({ years: 1 }),
            son: bugun.add({ years: 1 }),
            deger: undefined,
          }).then((aralik) => aralik && bildirim.goster(String(aralik)))
        }}
      />
      <NorvaButton etiket="Alt sayfa" onPressed={() => void overlays.open(() => <OrnekSayfa />)} />
      <NorvaButton
        etiket="Soru"
        onPressed={() =>
          void onaySor(overlays, {
            baslik: 'Hatırlatıcı silinsin mi?',
            mesaj: 'Bu işlem geri alınamaz.',
            evet: 'Sil',
            rol: 'delete',
          })
        }
      />
      <NorvaButton etiket="Bildirim" onPressed={() => bildirim.goster('Kod kopyalandı.')} />
    </GaleriSayfasi>
  )
}

/**
 * Holds its own text, so a newly mounted sheet starts with an empty field. Thirty paragraphs make
 * the content long, and the error is there from the start.
 */
function OrnekSayfa() {
  const [metin, setMetin] = useState('')
  return (
    <NorvaAltSayfa
      baslik="Ödeme Periyodu / Tarihi"
      altBaslik="Abdülkadir Küçükömeroğlu"
      ikincilEtiket="Kapat"
      anaEtiket="Kaydet"
      anaEylem={() => {}}
      hata="Sayfayı yenileyip tekrar deneyin."
    >
      <MetinAlani etiket="Açıklama" deger={metin} onDegisti={setMetin} satirlar={[3, 3]} />
      {Array.from({ length: 30 }, (_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a fixed list
        <p key={i} style={{ paddingBlock: 12 }}>
          Uzun içerik, {i + 1}. satır
        </p>
      ))}
    </NorvaAltSayfa>
  )
}
