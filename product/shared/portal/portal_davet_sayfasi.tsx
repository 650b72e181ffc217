/*
 * Opens a sheet that first asks whether to make a portal invitation and then shows its code and QR
 * symbol. Nothing is requested until the user confirms, because a new invitation ends the open
 * ones of that customer. The invitation lives only in the state of the sheet: closing it drops the
 * code, and opening it again starts with the question. The sheet also closes itself when the app
 * leaves the foreground.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Basarili } from '#common/core/errors/sonuc.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { AltYuzey } from '#common/widgets/yuzey/alt_yuzey.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import s from '../qr/qr_kutusu.module.css'
import { QrKutusu } from '../qr/qr_kutusu.tsx'
import type { PortalDavet } from './portal_davet.ts'
import { portalDavetRepositoryProvider } from './portal_davet_repository.ts'

interface Davetli {
  id: string
  ad: string
}

/** Makes an invitation to the customer portal and shows it. Settles when the sheet is closed. */
export function portalDavetiGoster(overlays: Overlays, davetli: Davetli): Promise<void> {
  // The wrapper calls `kapat` without arguments, so nothing that a button hands to its handler
  // becomes the result of the sheet.
  return overlays.open<void>((kapat) => <PortalDavetSayfasi {...davetli} kapat={() => kapat()} />)
}

function PortalDavetSayfasi({ id, ad, kapat }: Davetli & { kapat: () => void }) {
  const container = useContainer()
  // Decides what the sheet shows: the question while it is undefined, the invitation afterwards.
  const [davet, setDavet] = useState<PortalDavet>()
  const [mesgul, setMesgul] = useState(false)
  const [hata, setHata] = useState<string>()

  // Whoever finds the phone later must not find the code on it.
  const gizle = useEffectEvent((onPlanda: boolean) => onPlanda || kapat())
  // `gizle` is an effect event, so it calls the latest `kapat` without being a dependency. The
  // listener is set up anew only when the container changes, and what `dinle` returns is the
  // effect's cleanup.
  useEffect(
    () => container.read(cihazProvider).yasamDongusu.dinle((onPlanda) => gizle(onPlanda)),
    [container],
  )

  // Failure arrives as a value, not as an exception, so `mesgul` is reset on both outcomes. While
  // it is set, the sheet is locked and "Vazgeç" has no handler: the server may already have ended
  // the old invitations, and the new code must still be seen.
  const uret = async () => {
    setMesgul(true)
    setHata(undefined)
    const sonuc = await container.read(portalDavetRepositoryProvider).uret(id)
    setMesgul(false)
    if (sonuc instanceof Basarili) setDavet(sonuc.deger)
    else setHata(hataMetni(sonuc.hata.statusCode))
  }
  return (
    <AltYuzey baslik="Portal Daveti" altBaslik={ad} kilitli={mesgul}>
      {davet ? (
        <Davet davet={davet} kapat={kapat} />
      ) : (
        <div className={s.sayfa}>
          <p>Yeni davet üretilir; müşterinin açık davetleri iptal olur.</p>
          {hata && <MesajKutusu mesaj={hata} ton="hata" />}
          <NorvaButton etiket="Davet Üret" tamGenislik yukleniyor={mesgul} onPressed={uret} />
          <NorvaButton etiket="Vazgeç" tamGenislik onPressed={mesgul ? undefined : kapat} />
        </div>
      )}
    </AltYuzey>
  )
}

/**
 * 403 and 404 share one text, since asking again would not help there. Everything else, also a
 * failure without a status, invites another try.
 */
const hataMetni = (durum: number | undefined) =>
  durum === 403 || durum === 404
    ? 'Bu işlem yapılamadı. Yetkinizi ve kartı kontrol edin.'
    : 'Davet kodu üretilemedi. Tekrar denemek için yeniden onaylayın.'

/**
 * The code is shown as text in any case, so an invitation without a usable address can still be
 * read out or copied.
 */
function Davet({ davet, kapat }: { davet: PortalDavet; kapat: () => void }) {
  const bildirim = useKisaBildirim()
  // Both outcomes are handled in one `then`: if the browser refuses the clipboard, the user is
  // told, and no rejection is left over.
  const kopyala = () =>
    navigator.clipboard.writeText(davet.kod).then(
      () => bildirim.goster('Kod kopyalandı.'),
      () => bildirim.goster('Kod kopyalanamadı.'),
    )
  return (
    <div className={s.sayfa}>
      {davet.qrAdresi ? (
        <QrKutusu adres={davet.qrAdresi} etiket="Portal davet QR kodu" />
      ) : (
        <p className={s.soluk}>QR adresi kullanılamıyor</p>
      )}
      <p className={s.kod}>{davet.kod}</p>
      {davet.sonGecerlilik && <p>Son geçerlilik: {Bicim.tarih(davet.sonGecerlilik)}</p>}
      <p className={s.soluk}>Müşteri, kartta kayıtlı telefonun son 4 hanesini girecek.</p>
      <NorvaButton etiket="Kodu Kopyala" tamGenislik onPressed={kopyala} />
      <NorvaButton etiket="Kapat" tamGenislik onPressed={kapat} />
    </div>
  )
}
