/*
 * Opens a sheet in which the payment period and the next payment date of a stay can be changed.
 * The user's picks are kept apart from the loaded values, and saving is possible only when they
 * differ from them. The provider does the saving and reports back through its state: the sheet
 * listens for success to close itself, and shows an error for as long as the picks that caused it
 * are unchanged.
 */
import { useState } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { ayniGun, gunBasi, simdi, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { useContainer, useListen, useWatch } from '#common/platform/durum/react.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { TarihAlani } from '#common/widgets/alan/tarih_alani.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaSegment } from '#common/widgets/temel/norva_segment.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { NorvaAltSayfa } from '#common/widgets/yuzey/norva_alt_sayfa.tsx'
import { odemeDegistirProvider } from '../application/odeme_degistir.ts'
import {
  type AktifKonaklama,
  type OdemePeriyot,
  odemePeriyotEtiketleri,
  odemePeriyotlari,
} from '../model/konaklama_modelleri.ts'
import s from './islem.module.css'

/**
 * Pairs of value and label, built once, since they do not depend on the stay.
 */
const periyotSecenekleri = odemePeriyotlari.map((p) => [p, odemePeriyotEtiketleri[p]] as const)

/** Lets the user change how a stay is paid. Settles when the sheet is closed. */
export function odemeDegistirAc(overlays: Overlays, konaklama: AktifKonaklama): Promise<void> {
  return overlays.open<void>((kapat) => <OdemeDegistirSayfasi konaklama={konaklama} kapat={kapat} />)
}

function OdemeDegistirSayfasi({ konaklama, kapat }: { konaklama: AktifKonaklama; kapat: () => void }) {
  const container = useContainer()
  const bildirim = useKisaBildirim()
  const provider = odemeDegistirProvider(konaklama.konaklamaId)
  const deger = useWatch(provider)
  // Holds just what the user has touched. An absent field means that the loaded value applies.
  const [secim, setSecim] = useState<{ periyot?: OdemePeriyot; tarih?: TarihSaat }>({})
  // Starts as the same object as secim. Errors are matched by identity, and each pick creates a
  // new object, so any pick after a failed save hides the error.
  const [denenen, setDenenen] = useState(secim)
  const { periyot, tarih } = secim
  useListen(provider, ({ value }) => {
    // The provider also changes while loading, sending and failing; the sheet must stay open
    // through all of that.
    if (!value?.tamam) return
    kapat()
    bildirim.goster('Ödeme bilgileri güncellendi.')
  })

  const durum = deger.current
  const gonderiliyor = durum?.gonderiliyor ?? false
  // The date loaded with the suggestion takes precedence over the one in the list row, which
  // serves until the former is there.
  const mevcut = durum?.oneri.mevcutTarih ?? konaklama.sonrakiOdemeTarihi
  // Picking the date that already applies is no change: with 19.03 current and 19.03 picked this
  // is undefined, even if the time of day differs.
  const yeniTarih = tarih && mevcut && ayniGun(tarih, mevcut) ? undefined : tarih
  // Going back to the loaded period counts as no change either, so the save button is disabled
  // again.
  const degisti = (periyot !== undefined && periyot !== durum?.periyot) || yeniTarih !== undefined
  const tarihSec = (gun: TarihSaat) => setSecim({ ...secim, tarih: gun })
  const kaydet = () => {
    // Remembers which picks are being sent, so that a failure is shown beside them.
    setDenenen(secim)
    void container.read(provider.notifier).kaydet(periyot, yeniTarih)
  }

  return (
    <NorvaAltSayfa
      baslik="Ödeme Periyodu / Tarihi"
      altBaslik={konaklama.musteriAdi}
      anaEtiket="Kaydet"
      anaEylem={durum && !gonderiliyor && degisti ? kaydet : undefined}
      ikincilEtiket={deger.hasError ? 'Kapat' : 'İptal'}
      yukleniyor={gonderiliyor}
      hata={secim === denenen ? durum?.hata : undefined}
      kilitli={gonderiliyor}
    >
      <Durumlu deger={deger} tekrar={provider}>
        {({ oneri: { oneri, aciklama } }) => {
          // The user's pick comes first, then the current date, the suggestion and finally today.
          // With 10.04 current and 15.04 suggested, the field shows 10.04 and the button offers
          // 15.04. Pressing it makes 15.04 the pick, both days match, and the button disappears.
          const gosterilen = tarih ?? mevcut ?? oneri ?? simdi()
          return (
            <div className={s.bolum} inert={gonderiliyor}>
              <div>
                <h3 className={s.baslik}>Ödeme Periyodu</h3>
                <NorvaSegment
                  secenekler={periyotSecenekleri}
                  secili={periyot ?? durum?.periyot ?? 'aylik'}
                  onChanged={(secilen) => setSecim({ ...secim, periyot: secilen })}
                />
              </div>
              <div>
                <h3 className={s.baslik}>Sonraki Ödeme Tarihi</h3>
                <TarihAlani etiket="Sonraki Ödeme Tarihi" deger={gosterilen} onChanged={tarihSec} />
              </div>
              {oneri && !ayniGun(oneri, gosterilen) && (
                <NorvaButton
                  etiket={`Öneriyi kullan: ${Bicim.tarih(oneri)}`}
                  onPressed={() => tarihSec(gunBasi(oneri))}
                />
              )}
              {aciklama && <p className={s.aciklama}>{aciklama}</p>}
            </div>
          )
        }}
      </Durumlu>
    </NorvaAltSayfa>
  )
}
