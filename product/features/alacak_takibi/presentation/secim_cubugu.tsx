/*
 * Renders the bar for picking debtors: the count, select all, send, share a general text, and
 * close. The picks themselves belong to the page, which passes in the number and the callbacks.
 * Only sharing is handled here, through the device's share service.
 */
import { useContainer } from '#common/platform/durum/react.ts'
import { paylasiciProvider } from '#common/widgets/paylasim/paylasici.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { genelHatirlatma } from '../model/alacak_mesaji.ts'
import s from './alacaklar.module.css'

/**
 * The two optional actions are undefined while they have nothing to work on: select all before a
 * page is loaded, send while nobody is picked.
 */
interface Ozellikler {
  adet: number
  onTumu: (() => void) | undefined
  onGonder: (() => void) | undefined
  onKapat: () => void
}

export function SecimCubugu({ adet, onTumu, onGonder, onKapat }: Ozellikler) {
  const container = useContainer()
  const bildirim = useKisaBildirim()
  // The text is the same whoever is picked. A failed share ends in a short notice, so the caller
  // can drop the promise.
  const paylas = () =>
    container
      .read(paylasiciProvider)
      .metin(genelHatirlatma)
      .catch(() => bildirim.goster('Paylaşım sayfası açılamadı.'))
  return (
    <div className={s.secim}>
      <span className={s.adet} role="status">
        {adet} seçili
      </span>
      <NorvaButton etiket="Tümünü seç" kompakt onPressed={onTumu} />
      <NorvaIkonDugmesi ikon={AppIcons.whatsApp} etiket="WhatsApp Gönder" rol="create" onPressed={onGonder} />
      <NorvaIkonDugmesi ikon={AppIcons.paylas} etiket="Genel mesaj paylaş" onPressed={() => void paylas()} />
      <NorvaIkonDugmesi ikon={AppIcons.close} etiket="Seçimi kapat" rol="back" onPressed={onKapat} />
    </div>
  )
}
