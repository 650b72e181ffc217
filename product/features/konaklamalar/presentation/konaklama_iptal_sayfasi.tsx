import { useState } from 'react'
import { Basarisiz } from '#common/core/errors/sonuc.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { OnayKutusu } from '#common/widgets/alan/onay_kutusu.tsx'
import { iptalAltSayfasiAc } from '#common/widgets/kayit/iptal_alt_sayfasi.tsx'
import { BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { useTekTek } from '#common/widgets/temel/tek_tek.ts'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { iptalEngeli, konaklamaIptali } from '../application/konaklama_iptal.ts'
import { konaklamaRepositoryProvider } from '../application/konaklama_provider.ts'
import type { AktifKonaklama, IptalTahsilati, KonaklamaIptalOnizleme } from '../model/konaklama_modelleri.ts'
import s from './islem.module.css'

/** Shows what the cancellation of a stay would undo, and cancels it. Settles when the sheet is closed. */
export function useKonaklamaIptal(): (konaklama: AktifKonaklama) => Promise<void> {
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  const bildirim = useKisaBildirim()

  return useTekTek(async (konaklama) => {
    const hazir = bildirim.goster('İptal önizlemesi hazırlanıyor…', 30_000)
    const sonuc = await container.read(konaklamaRepositoryProvider).iptalOnizleme(konaklama.konaklamaId)
    hazir()
    if (!router.mounted) return
    if (sonuc instanceof Basarisiz) {
      bildirim.goster(sonuc.hata.yedek)
      return
    }
    const onizleme = sonuc.deger
    let tahsilatlariyla = false
    await iptalAltSayfasiAc(overlays, {
      baslik: 'Konaklamayı İptal Et',
      altBaslik: onizleme.musteriAdi ?? konaklama.musteriAdi,
      iptal: konaklamaIptali(container, konaklama, onizleme, () => tahsilatlariyla),
      onayEtiketi: 'Konaklamayı İptal Et',
      basariMesaji: 'Konaklama iptal edildi.',
      engel: iptalEngeli(onizleme),
      ozet: (
        <IptalOzeti
          onizleme={onizleme}
          onTahsilatlariyla={(secili) => {
            tahsilatlariyla = secili
          }}
        />
      ),
    })
  })
}

interface OzetOzellikleri {
  onizleme: KonaklamaIptalOnizleme
  onTahsilatlariyla: (secili: boolean) => void
}

function IptalOzeti({ onizleme, onTahsilatlariyla }: OzetOzellikleri) {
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
                deger={Bicim.para(tahsilat.tutar)}
                etiketRengi={tahsilat.kilitli ? 'var(--hata-pill-yazi)' : 'var(--metin)'}
              />
            ))}
          </div>
          {/* Nothing chosen here could lift what stands in the way. */}
          {iptalEdilebilir && <TahsilatSecimi onTahsilatlariyla={onTahsilatlariyla} />}
        </div>
      )}
    </>
  )
}

function TahsilatSecimi({ onTahsilatlariyla }: Pick<OzetOzellikleri, 'onTahsilatlariyla'>) {
  const [secili, setSecili] = useState(false)
  return (
    <>
      <OnayKutusu
        etiket="Bağlı tahsilatları da iptal et"
        secili={secili}
        onDegisti={(yeni) => {
          setSecili(yeni)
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
  return birlestir(belgeNo ?? '—', tarih && Bicim.tarih(tarih), kilitli && 'kasa kapamasına kilitli')
}
