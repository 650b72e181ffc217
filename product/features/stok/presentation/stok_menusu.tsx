/*
 * Builds the menu of a stock card and carries out two of its actions: taking the card into or out
 * of use, and deleting it. Each comes from a hook that returns a function, or undefined while it
 * cannot be started, and the menu hands that undefined on. Both ask for confirmation before
 * anything is sent. The state of a change of use lives in a provider kept for the card's id, while
 * a deletion has only a local flag.
 */
import { useState } from 'react'
import { useContainer, useListen, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { onaySor } from '#common/widgets/yuzey/diyalog.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import type { NorvaMenu } from '#common/widgets/yuzey/menu_ogesi.ts'
import { printAgentGorunurProvider, stoklarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { stokAktiflikProvider, stokSil } from '../application/stok_kaydi.ts'
import { type StokKarti, stokEtiketi } from '../model/stok_modelleri.ts'
import { useStokEtiketiYazdir } from './stok_etiketi_yazdir.tsx'

/** What can be done to a card, besides editing it. */
export function useStokMenusu(stokId: string, kart: StokKarti | undefined): NorvaMenu {
  const yazar = useWatch(stoklarGorunurProvider)
  const yazdirilir = useWatch(printAgentGorunurProvider)
  const aktiflik = useAktiflikDegistir(stokId)
  const sil = useSil()
  const etiketYazdir = useStokEtiketiYazdir()
  // The hooks above run even without a card, because their order must not differ between renders.
  // Only after them may the menu turn out empty.
  if (!kart || !yazar) return []
  const { aktif } = kart
  return [
    {
      etiket: aktif ? 'Pasife Al' : 'Aktife Al',
      ikon: aktif ? AppIcons.pasifeAl : AppIcons.aktifeAl,
      calistir: aktiflik && (() => void aktiflik(!aktif)),
    },
    { etiket: 'Sil', ikon: AppIcons.delete, tehlikeli: true, calistir: sil && (() => void sil(kart)) },
    yazdirilir && {
      etiket: 'Etiket Yazdır',
      ikon: AppIcons.labelPrint,
      calistir: () => void etiketYazdir(kart.id),
    },
  ]
}

/**
 * Used by the listener and by the message for a user who has left the page, so that both say the
 * same.
 */
const degistiMesaji = (aktif?: boolean) => `Stok kartı ${aktif ? 'aktife' : 'pasife'} alındı.`

/** Nothing while a change is on its way or its outcome is open. */
function useAktiflikDegistir(stokId: string): ((aktif: boolean) => Promise<void>) | undefined {
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  const bildirim = useKisaBildirim()
  const provider = stokAktiflikProvider(stokId)
  const { asama } = useWatch(provider)
  useListen(provider, ({ asama: yeni, istek }) => {
    if (yeni !== 'tamam') return
    bildirim.goster(degistiMesaji(istek?.aktif))
    // Drops the finished change. While the stage stayed at 'tamam', this hook would keep returning
    // undefined and the card could not be switched again.
    container.invalidate(provider)
  })
  // Only 'duzenleniyor' lets a change begin. At 'belirsiz' the way on is the retry button in the
  // head of the card, not a second request from here.
  if (asama !== 'duzenleniyor') return undefined
  return async (aktif) => {
    const onay = await onaySor(overlays, {
      baslik: aktif ? 'Aktife Al' : 'Pasife Al',
      mesaj: aktif
        ? 'Stok kartı aktif edilsin mi?'
        : 'Stok kartı pasife alınsın mı? Pasif kart seçicilerde görünmez; geçmiş hareketleri korunur.',
      evet: aktif ? 'Aktife Al' : 'Pasife Al',
      rol: aktif ? 'save' : 'delete',
    })
    if (!onay) return
    await bildirim.surerken(
      `Stok kartı ${aktif ? 'aktife' : 'pasife'} alınıyor…`,
      container.read(provider.notifier).ilkGonder({ stokId, aktif }),
    )
    if (router.shown) return
    // The card tells it, but not to whoever has left it.
    const sonuc = container.read(provider)
    // The result is read from the container, since asama in this closure is still the stage at the
    // time of the tap. A result that is neither 'tamam' nor has an error text shows nothing.
    const mesaj = sonuc.asama === 'tamam' ? degistiMesaji(aktif) : sonuc.hata
    if (mesaj) bildirim.goster(mesaj)
  }
}

/** Nothing while a deletion is on its way. */
function useSil(): ((kart: StokKarti) => Promise<void>) | undefined {
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  const bildirim = useKisaBildirim()
  const [siliniyor, setSiliniyor] = useState(false)
  if (siliniyor) return undefined
  return async (kart) => {
    const onay = await onaySor(overlays, {
      baslik: 'Stok Kartını Sil',
      mesaj: `"${stokEtiketi(kart)}" stok kartı silinsin mi?`,
      evet: 'Sil',
      rol: 'delete',
    })
    if (!onay) return
    // Set only after the confirmation, so that a declined dialog leaves the menu entry usable.
    setSiliniyor(true)
    const sonuc = await bildirim.surerken('Stok kartı siliniyor…', stokSil(container, kart))
    // Cleared before the result is examined, so a deletion that was refused can be tried again.
    setSiliniyor(false)
    if (sonuc.durum !== 'tamam') {
      bildirim.goster(sonuc.hata)
      return
    }
    router.go('/kart/stok')
    bildirim.goster('Stok kartı silindi.')
  }
}
