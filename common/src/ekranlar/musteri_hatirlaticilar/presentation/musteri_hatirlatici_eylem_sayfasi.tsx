/*
 * Shows one reminder with the actions possible on it, and asks again before deleting. The caller
 * supplies the work in `calistir`; this sheet tracks which action is running, shows the message of
 * a failed one and closes with the name of one that worked. Editing has no work here: it closes at
 * once with 'duzenle' and leaves the rest to the caller. The question about deleting replaces the
 * action list in the same sheet, with its answers on the sheet's own two buttons.
 */
import { useState } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { EylemListesi } from '#common/widgets/yuzey/eylem_sec.tsx'
import { NorvaAltSayfa } from '#common/widgets/yuzey/norva_alt_sayfa.tsx'
import { OrtakIkon } from '../../ortak/ortak_ikon.ts'
import { gorunenBaslik, type MusteriHatirlatici } from '../model/musteri_hatirlatici_modelleri.ts'
import s from './musteri_hatirlaticilar.module.css'

export type MusteriHatirlaticiEylemi = 'tamamla' | 'portal' | 'duzenle' | 'sil'
/**
 * Leaves out 'duzenle', so that `calistir` needs an entry for exactly the actions that are awaited
 * here.
 */
type Islem = Exclude<MusteriHatirlaticiEylemi, 'duzenle'>

interface Ozellikler {
  hatirlatici: MusteriHatirlatici
  /** What each action does; it gives the message to show when it failed. */
  calistir: Record<Islem, () => Promise<string | undefined>>
  /** Gets the action that was carried out, or the wish to edit. */
  kapat: (eylem?: MusteriHatirlaticiEylemi) => void
}

/** What can be done with a customer's reminder. It stays open until that has worked. */
export function MusteriHatirlaticiEylemSayfasi({ hatirlatici, calistir, kapat }: Ozellikler) {
  const [silinsinMi, setSilinsinMi] = useState(false)
  // The running action, or undefined when idle. It locks the sheet and picks the button that shows
  // progress.
  const [suren, setSuren] = useState<Islem>()
  const [hata, setHata] = useState<string>()
  const { tamamlandi, portaldaGoster, tarih } = hatirlatici
  const not = hatirlatici.not?.trim()

  // Returns the handler and starts nothing yet. An undefined message means success, and then suren
  // stays set while the sheet closes. After a failure the sheet is unlocked, shows the message and
  // goes back to the action list, so a failed delete has to be confirmed anew.
  const yap = (islem: Islem) => async () => {
    setSuren(islem)
    setHata(undefined)
    const mesaj = await calistir[islem]()
    if (mesaj === undefined) {
      kapat(islem)
      return
    }
    setSuren(undefined)
    setHata(mesaj)
    setSilinsinMi(false)
  }
  // Withholds the handler while an action runs, so a second one can't be started from these
  // buttons.
  const degilse = (eylem: () => void) => (suren ? undefined : eylem)
  return (
    <NorvaAltSayfa
      baslik={gorunenBaslik(hatirlatici)}
      altBaslik={tarih && Bicim.tarihSaat(tarih)}
      anaEtiket={silinsinMi ? 'Sil' : 'Kapat'}
      anaRol={silinsinMi ? 'delete' : 'secondary'}
      anaEylem={degilse(silinsinMi ? yap('sil') : () => kapat())}
      yukleniyor={suren === 'sil'}
      ikincilEtiket={silinsinMi ? 'Vazgeç' : 'İptal'}
      ikincilEylem={silinsinMi ? () => setSilinsinMi(false) : undefined}
      kilitli={suren !== undefined}
      hata={hata}
    >
      {not && <p className={s.not}>{not}</p>}
      {silinsinMi ? (
        <MesajKutusu mesaj="Hatırlatıcı silinsin mi? Bu işlem geri alınamaz." ton="uyari" />
      ) : (
        <EylemListesi>
          <NorvaButton
            etiket={tamamlandi ? 'Yeniden Aç' : 'Tamamla'}
            ikon={tamamlandi ? AppIcons.refresh : AppIcons.check}
            tamGenislik
            yukleniyor={suren === 'tamamla'}
            onPressed={degilse(yap('tamamla'))}
          />
          {!tamamlandi && (
            <NorvaButton
              etiket={portaldaGoster ? 'Portalda Gizle' : 'Portalda Göster'}
              ikon={portaldaGoster ? OrtakIkon.gozKapali : OrtakIkon.gozAcik}
              tamGenislik
              yukleniyor={suren === 'portal'}
              onPressed={degilse(yap('portal'))}
            />
          )}
          <NorvaButton
            etiket="Düzenle"
            rol="save"
            ikon={AppIcons.edit}
            tamGenislik
            onPressed={degilse(() => kapat('duzenle'))}
          />
          <NorvaButton
            etiket="Sil"
            rol="delete"
            ikon={AppIcons.delete}
            tamGenislik
            onPressed={degilse(() => {
              // Clears the message of an earlier action, which would otherwise stand beside the
              // question about deleting.
              setHata(undefined)
              setSilinsinMi(true)
            })}
          />
        </EylemListesi>
      )}
    </NorvaAltSayfa>
  )
}
