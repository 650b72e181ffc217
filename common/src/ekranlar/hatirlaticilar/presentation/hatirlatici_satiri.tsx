/*
 * Draws one reminder as a row that opens its form, next to a checkbox that completes it or takes
 * the completion back. The box flips at the tap, before the server has answered. It remembers the
 * object it was tapped on: an error resets it by hand, while success needs no reset, since a new
 * object from the reloaded list releases it.
 */
import { useId, useState } from 'react'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { OnayIsareti } from '#common/widgets/alan/onay_kutusu.tsx'
import { NorvaSatir, SatirBasligi } from '#common/widgets/temel/norva_satir.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { ekranYapilandirmasiProvider } from '../../ekran_yapilandirmasi.ts'
import { zamanEtiketi } from '../../ortak/gun_etiketleri.ts'
import { hatirlaticiTamamla, tamamlamaMesaji } from '../application/hatirlatici_degisiklikleri.ts'
import { type Hatirlatici, kimGorsunEtiketleri } from '../model/hatirlatici_modelleri.ts'
import { gecikti } from '../model/hatirlatici_suzgeci.ts'
import s from './hatirlatici_listesi.module.css'

interface Ozellikler {
  hatirlatici: Hatirlatici
  /**
   * Handed in by the list, so the time label and the overdue colour of all rows rest on the same
   * moment.
   */
  simdi: Temporal.PlainDateTime
}

/** A reminder with the box that completes it; the rest of the row opens it. */
export function HatirlaticiSatiri({ hatirlatici, simdi }: Ozellikler) {
  const router = useRouter()
  const { rotalar } = useWatch(ekranYapilandirmasiProvider)
  const { id, baslik, zaman } = hatirlatici
  // Links the box to the title of its row through SatirBasligi and aria-describedby. The label of
  // the box is the same in each row, so a screen reader needs this to tell which reminder is
  // meant.
  const baslikId = useId()
  return (
    <div className={s.satir}>
      <TamamlamaKutusu hatirlatici={hatirlatici} baslikId={baslikId} />
      <SatirBasligi value={baslikId}>
        <NorvaSatir
          baslik={baslik || 'Hatırlatıcı'}
          altBaslik={altBaslik(hatirlatici)}
          ikiSatir
          sagMetin={zaman && zamanEtiketi(zaman, simdi)}
          sagRenk={gecikti(hatirlatici, simdi) ? 'var(--hata-rengi)' : undefined}
          cizgisiz
          onTap={() => void router.push(rotalar.hatirlaticiFormu({ id, tur: 'hatirlatici' }))}
        />
      </SatirBasligi>
    </div>
  )
}

/**
 * A part that does not apply is passed as a falsy value. One's own repeating reminder with
 * visibility 'yalnizBen' and a description of two lines, a and b, gives 'Tekrarlayan', false,
 * false and 'a b'. Line breaks become spaces to keep the text running on.
 */
function altBaslik(h: Hatirlatici): string {
  return birlestir(
    h.tekrarlayan && 'Tekrarlayan',
    h.gorunurluk === 'isletme' && kimGorsunEtiketleri.isletme,
    !h.benimMi && h.olusturanAdi,
    h.aciklama?.replaceAll('\n', ' '),
  )
}

function TamamlamaKutusu({ hatirlatici, baslikId }: { hatirlatici: Hatirlatici; baslikId: string }) {
  const container = useContainer()
  const bildirim = useKisaBildirim()
  // Until the list comes back with the change, the box shows it already and takes no further tap.
  const [degisen, setDegisen] = useState<Hatirlatici>()
  const { tamamlandi } = hatirlatici
  // Compares identity and not the id. As long as the list hands in the very object that was
  // tapped, the box is busy; a replaced object ends that by itself.
  const mesgul = degisen === hatirlatici

  const degistir = async () => {
    // Set before the await, so the box flips at once and is disabled against a second tap.
    setDegisen(hatirlatici)
    const { hata, sonraki } = await hatirlaticiTamamla(container, hatirlatici)
    if (hata !== undefined) {
      // After an error the list may keep the same object, so without this reset the box would stay
      // flipped and disabled.
      setDegisen(undefined)
      bildirim.goster(hata)
      return
    }
    const mesaj = tamamlamaMesaji(tamamlandi, sonraki)
    // One that repeats stays in the list: without a word it would be ticked again.
    if (sonraki) bildirim.goster(mesaj)
    else bildirim.duyur(mesaj)
  }
  // The box shows tamamlandi !== mesgul: false while idle is unticked, false while busy is ticked,
  // true while busy is unticked. Once the updated object arrives, mesgul is false and tamamlandi
  // alone gives the same picture, so nothing flickers.
  return (
    <label className={s.kutu}>
      <input
        type="checkbox"
        className="yalniz-okuyucu"
        aria-label={tamamlandi ? 'Tamamlanmadı işaretle' : 'Tamamlandı işaretle'}
        aria-describedby={baslikId}
        checked={tamamlandi !== mesgul}
        disabled={mesgul}
        onChange={degistir}
      />
      <OnayIsareti secili={tamamlandi !== mesgul} />
    </label>
  )
}
