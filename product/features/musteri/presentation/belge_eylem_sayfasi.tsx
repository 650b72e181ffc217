/*
 * Opens a bottom sheet with the details of one identity document, from which it can be deleted
 * after a confirmation. The sheet is one component with three stages: the details, the question,
 * and the running deletion. The deletion goes through belgeSil, and its result decides whether the
 * sheet closes or asks again with the error shown.
 */
import { useState } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { EylemListesi } from '#common/widgets/yuzey/eylem_sec.tsx'
import { NorvaAltSayfa } from '#common/widgets/yuzey/norva_alt_sayfa.tsx'
import { belgeSil } from '../application/belge_degisiklikleri.ts'
import { type KimlikBelgesi, kimlikBelgesiEtiketleri } from '../model/kimlik_belgesi.ts'

/** Shows what is known of an identity document, and deletes it. Settles when the sheet is closed. */
export function belgeEylemleriAc(overlays: Overlays, musteriId: string, belge: KimlikBelgesi): Promise<void> {
  // The wrapper drops any argument that a button hands to its handler, so the sheet closes without
  // a value.
  return overlays.open<void>((kapat) => (
    <BelgeEylemSayfasi musteriId={musteriId} belge={belge} kapat={() => kapat()} />
  ))
}

interface Ozellikler {
  musteriId: string
  belge: KimlikBelgesi
  kapat: () => void
}

function BelgeEylemSayfasi({ musteriId, belge, kapat }: Ozellikler) {
  const container = useContainer()
  // Moves from 'bilgi' to 'onay' to 'siliniyor'. The last two share one layout, in which
  // 'siliniyor' only adds the busy and locked state.
  const [asama, setAsama] = useState<'bilgi' | 'onay' | 'siliniyor'>('bilgi')
  const [hata, setHata] = useState<string>()
  const { id, tur, dosyaAdi, tarih, aciklama } = belge

  const sil = async () => {
    setAsama('siliniyor')
    setHata(undefined)
    const sonuc = await belgeSil(container, musteriId, id)
    // On success the stage stays at 'siliniyor', so the button can't start a second deletion while
    // the sheet closes. On failure it returns to 'onay', where the same button tries again.
    if (sonuc.durum === 'tamam') {
      kapat()
      return
    }
    setHata(sonuc.hata)
    setAsama('onay')
  }
  const ortak = {
    baslik: dosyaAdi ?? 'Belge',
    altBaslik: birlestir(tur && kimlikBelgesiEtiketleri[tur], tarih && Bicim.tarih(tarih)),
    hata,
  }
  return asama === 'bilgi' ? (
    <NorvaAltSayfa {...ortak} anaEtiket="Kapat" anaRol="secondary" anaEylem={kapat} ikincilEtiket="İptal">
      {aciklama && <p>{aciklama}</p>}
      <EylemListesi>
        <NorvaButton
          etiket="Sil"
          rol="delete"
          ikon={AppIcons.delete}
          tamGenislik
          onPressed={() => setAsama('onay')}
        />
      </EylemListesi>
    </NorvaAltSayfa>
  ) : (
    <NorvaAltSayfa
      {...ortak}
      anaEtiket="Sil"
      anaRol="delete"
      anaEylem={sil}
      ikincilEtiket="Vazgeç"
      ikincilEylem={() => setAsama('bilgi')}
      yukleniyor={asama === 'siliniyor'}
      kilitli={asama === 'siliniyor'}
    >
      <MesajKutusu mesaj="Belge kalıcı olarak silinsin mi? Bu işlem geri alınamaz." ton="uyari" />
    </NorvaAltSayfa>
  )
}
