/*
 * Shows the scanner working without a real camera. Okutucu overrides the camera provider with a
 * factory for OrnekKamera, and NorvaOkutucu gets its picture and torch from there, while the rest
 * of the device is the web one. The texts and the warning under the viewfinder are fixed samples.
 */
import { type ReactNode, useState } from 'react'
import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { webCihaz } from '#common/platform/cihaz/web/web_cihaz.ts'
import { Container } from '#common/platform/durum/container.ts'
import { ContainerScope } from '#common/platform/durum/react.ts'
import { NorvaOkutucu } from '#common/widgets/okutucu/norva_okutucu.tsx'
import type { FenerDurumu, OkutucuKamerasi } from '#common/widgets/okutucu/okutucu_kamerasi.ts'
import { okutucuKamerasiProvider } from '#common/widgets/okutucu/platform_okutucu_kamerasi.tsx'
import { NorvaQrKodu } from '#common/widgets/qr/norva_qr_kodu.tsx'
import { QrAdresi } from '#common/widgets/qr/qr_adresi.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { Izlenen } from '#common/widgets/temel/izlenen.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'

/** A camera that always sees the same code on a wooden table. */
class OrnekKamera implements OkutucuKamerasi {
  /**
   * An observed value rather than a plain field, so that a change made by feneriDegistir can reach
   * whoever watches it.
   */
  readonly fener = new Izlenen<FenerDurumu>('kapali')

  /**
   * The picture is drawn as ordinary elements and fills the height of its parent.
   */
  gorunum(): ReactNode {
    return (
      <div style={{ height: '100%', display: 'grid', placeItems: 'center', background: '#8a6a4a' }}>
        <NorvaQrKodu adres={QrAdresi.dan('https://ornek.test/m/1')!} boyut={150} erisimEtiketi="Örnek kod" />
      </div>
    )
  }

  /**
   * There is no stream behind the picture, so pausing, resuming and closing have nothing to do.
   */
  async duraklat() {}
  async surdur() {}
  async kapat() {}
  async feneriDegistir() {
    // Any state other than 'acik' turns to 'acik', so the first press lights the torch.
    this.fener.deger = this.fener.deger === 'acik' ? 'kapali' : 'acik'
  }
}

export default function Okutucu() {
  // The initializer form keeps one container for the life of the component. Built in the render
  // body, a new one would come with every render and the state held in the old one would be lost.
  const [container] = useState(
    () =>
      new Container({
        overrides: [
          cihazProvider.overrideWithValue(webCihaz()),
          okutucuKamerasiProvider.overrideWithValue(() => new OrnekKamera()),
        ],
      }),
  )
  return (
    <ContainerScope value={container}>
      <NorvaOkutucu
        mod="tek"
        // Long enough to see the veil.
        okununca={() => new Promise((tamam) => setTimeout(tamam, 2000))}
        ipucu="Barkod yazın"
        dugmeMetni="Bul"
        ustCubuk={(fener) => <NorvaUstCubuk baslik="Okut" kapat onGeri={() => {}} eylemler={fener} />}
        vizorAltlari={
          <>
            <p style={{ textAlign: 'center', color: 'var(--soluk-metin)' }}>
              Müşteri QR'ını, stok barkodunu ya da bilgisayardaki "Telefonla" QR'ını çerçeveye getirin. Okunan
              kayıt için seçenekler açılır.
            </p>
            <MesajKutusu ton="uyari" mesaj="Bu stok kartı bulunamadı." />
          </>
        }
      />
    </ContainerScope>
  )
}
