/*
 * Fetches a preview of what cancelling a stay would undo, then opens a sheet that shows it and
 * carries out the cancellation. A preview that fails ends the flow with a notice and no sheet.
 * Where collections are tied to the stay, the user's agreement travels from a tick box through a
 * callback into a variable of the running call. The cancellation gets a predicate that compares
 * that variable with a preview, and the box compares in the same way, so both go by the same
 * agreement.
 */
import { useState } from 'react'
import { Basarisiz } from '#common/core/errors/sonuc.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { sameValue } from '#common/platform/durum/value_key.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { OnayKutusu } from '#common/widgets/alan/onay_kutusu.tsx'
import { iptalAltSayfasiAc } from '#common/widgets/kayit/iptal_alt_sayfasi.tsx'
import { BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { useTekTek } from '#common/widgets/temel/tek_tek.ts'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { YenidenAcilanlar } from '#product/shared/kasa/yeniden_acilanlar.tsx'
import { iptalEngeli, konaklamaIptali } from '../application/konaklama_iptal.ts'
import { konaklamaRepositoryProvider } from '../application/konaklama_provider.ts'
import type { AktifKonaklama, IptalTahsilati, KonaklamaIptalOnizleme } from '../model/konaklama_modelleri.ts'
import s from './islem.module.css'

/** Shows what the cancellation of a stay would undo, and cancels it. Settles when the sheet is closed. */
export function useKonaklamaIptal(): (konaklama: AktifKonaklama) => Promise<void> {
  const container = useContainer()
  const overlays = useOverlays()
  const bildirim = useKisaBildirim()

  return useTekTek(async (konaklama) => {
    const sonuc = await bildirim.surerken(
      'İptal önizlemesi hazırlanıyor…',
      container.read(konaklamaRepositoryProvider).iptalOnizleme(konaklama.konaklamaId),
    )
    // Without a preview there is nothing to agree to, so the flow stops here. The promise still
    // settles normally, and the caller sees no rejection.
    if (sonuc instanceof Basarisiz) {
      bildirim.goster(sonuc.hata.yedek)
      return
    }
    // Lives in this call and not in React state: the callback writes it, and the predicate below
    // reads it at the moment it is asked, so a later tick or untick counts. Each call starts
    // without an agreement.
    let onay: KonaklamaIptalOnizleme | undefined
    await iptalAltSayfasiAc(overlays, {
      baslik: 'Konaklamayı İptal Et',
      iptal: konaklamaIptali(container, konaklama, (onizleme) => sameValue(onay, onizleme)),
      gorulen: sonuc.deger,
      // Built from the preview that the sheet passes in, not from the first one, so that the name,
      // the obstacle and the summary describe the same state of the stay.
      icerik: (onizleme) => ({
        altBaslik: onizleme.musteriAdi ?? konaklama.musteriAdi,
        onayEtiketi: 'Konaklamayı İptal Et',
        basariMesaji: 'Konaklama iptal edildi.',
        engel: iptalEngeli(onizleme),
        ozet: (
          <IptalOzeti
            onizleme={onizleme}
            onTahsilatlariyla={(onaylanan) => {
              onay = onaylanan
            }}
          />
        ),
      }),
    })
  })
}

interface OzetOzellikleri {
  onizleme: KonaklamaIptalOnizleme
  /** Told what the user has agreed to. */
  onTahsilatlariyla: (onaylanan: KonaklamaIptalOnizleme | undefined) => void
}

function IptalOzeti({ onizleme, onTahsilatlariyla }: OzetOzellikleri) {
  // With no collections there is nothing to ask about. With iptalEdilebilir false they are still
  // listed, but without the box.
  const { kiraBelgeSayisi, kiraToplam, odenenToplam, tahsilatlar, iptalEdilebilir } = onizleme
  return (
    <>
      <MesajKutusu
        ton="uyari"
        mesaj="Bu işlem geri alınamaz. Konaklama silinmez, iptal edilir: kira borçları iptal olur ve müşterinin borcundan, gecikmiş tutarından çıkar."
      />
      <p className={s.tutarlar}>
        {kiraBelgeSayisi} kira dönemi · <span>toplam {Bicim.para(kiraToplam)}</span> ·{' '}
        <span>ödenen {Bicim.para(odenenToplam)}</span>
      </p>
      {tahsilatlar.length > 0 && (
        <div>
          <h3 className={s.baslik}>Bağlı tahsilatlar</h3>
          <div className={s.tahsilatlar}>
            {tahsilatlar.map((tahsilat) => (
              <BilgiSatiri
                key={tahsilat.id}
                etiket={tahsilatMetni(tahsilat)}
                deger={tahsilat.tutar}
                etiketRengi={tahsilat.kilitli ? 'var(--hata-pill-yazi)' : 'var(--metin)'}
              />
            ))}
          </div>
          {/* Nothing chosen here could lift what stands in the way. */}
          {iptalEdilebilir && <TahsilatSecimi onizleme={onizleme} onTahsilatlariyla={onTahsilatlariyla} />}
        </div>
      )}
      {iptalEdilebilir && <YenidenAcilanlar makbuzlar={tahsilatlar} />}
    </>
  )
}

/** The agreement holds for the collections that were on show, and for no others. */
function TahsilatSecimi({ onizleme, onTahsilatlariyla }: OzetOzellikleri) {
  const [onay, setOnay] = useState<KonaklamaIptalOnizleme>()
  // Derived by comparison instead of kept as a flag: if the user agreed to two collections and a
  // new preview brings three, the two previews differ and the box is unticked again.
  const secili = sameValue(onay, onizleme)
  return (
    <>
      <OnayKutusu
        etiket="Bağlı tahsilatları da iptal et"
        secili={secili}
        onDegisti={(onayli) => {
          // Unticking stores undefined, which withdraws the agreement. The state redraws the box
          // and the callback informs the cancellation, so both must get the same value.
          const yeni = onayli ? onizleme : undefined
          setOnay(yeni)
          onTahsilatlariyla(yeni)
        }}
      />
      {!secili && (
        <MesajKutusu
          ton="bilgi"
          mesaj="Tahsilatlar iptal edilmezse konaklama iptal edilemez. Önce tahsilatları iptal edin ya da yukarıdaki seçeneği işaretleyin."
        />
      )}
    </>
  )
}

function tahsilatMetni({ belgeNo, tarih, kilitli }: IptalTahsilati): string {
  // A missing document number becomes a dash, so the line still has a beginning. A missing date or
  // an unlocked collection hands birlestir a falsy value in place of text.
  return birlestir(belgeNo ?? '—', tarih && Bicim.tarih(tarih), kilitli && 'kasa kapamasına kilitli')
}
