/*
 * Shows the picture of a stock card and lets a user with the right to edit add, replace or delete
 * it. The button opens a menu, and each way through it ends in gonder, which sends the new file,
 * or undefined to delete the picture. While that runs, the frame shows a waiting sign and the
 * button has no action, so it cannot start a second change.
 */
import { useState } from 'react'
import { satirMenusuGoster } from '#common/ekranlar/ortak/satir_menusu.tsx'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import {
  type DosyaKaynagi,
  dosyaSeciciProvider,
  type SecilenDosya,
  secilemediMetni,
} from '#common/widgets/dosya/dosya_secici.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { HataDurum } from '#common/widgets/temel/hata_durum.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaBekliyor } from '#common/widgets/temel/norva_bekliyor.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { ResimCercevesi } from '#common/widgets/temel/resim_cercevesi.tsx'
import { onaySor } from '#common/widgets/yuzey/diyalog.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { stokResminiDegistir, stokResmiProvider } from '../application/stok_resmi.ts'
import type { StokKarti } from '../model/stok_modelleri.ts'
import s from './stok_resim_karti.module.css'

interface Ozellikler {
  kart: StokKarti
  yazar: boolean
}

export function StokResimKarti({ kart, yazar }: Ozellikler) {
  const { islemde, hata, degistir } = useResimIslemi(kart)
  return (
    <NorvaCard>
      <div className={s.ust}>
        <h2>Resim</h2>
        {yazar && (
          <NorvaButton
            etiket={kart.resimVar ? 'Değiştir' : 'Resim Ekle'}
            ikon={AppIcons.camera}
            kompakt
            onPressed={islemde ? undefined : degistir}
          />
        )}
      </div>
      <ResimCercevesi>
        {islemde ? (
          <NorvaBekliyor />
        ) : kart.resimVar ? (
          <Resim stokId={kart.id} />
        ) : (
          <span className={s.yok}>{resimYok}</span>
        )}
      </ResimCercevesi>
      {hata && <MesajKutusu mesaj={hata} ton="hata" />}
    </NorvaCard>
  )
}

/**
 * Said in two cases: the card itself has no picture, or it claims one but the provider finds no
 * address for it.
 */
const resimYok = 'Kayıtlı resim yok'

function Resim({ stokId }: { stokId: string }) {
  const container = useContainer()
  const provider = stokResmiProvider(stokId)
  // Holds the address that failed, not a mere flag. When the provider later gives a different
  // address, the comparison no longer matches and the new picture is tried without any reset.
  const [bozuk, setBozuk] = useState<string>()
  return (
    <Durumlu deger={useWatch(provider)} tekrar={provider} kompakt>
      {(adres) => {
        if (!adres) return <span className={s.yok}>{resimYok}</span>
        if (adres === bozuk)
          return <HataDurum mesaj="Resim alınamadı." tekrar={() => container.invalidate(provider)} />
        // An address alone does not prove that there is a picture to show. The browser calls
        // onError when it cannot load or decode it, and the next render offers a retry instead.
        return <img src={adres} alt="Stok resmi" decoding="async" onError={() => setBozuk(adres)} />
      }}
    </Durumlu>
  )
}

function useResimIslemi({ id, resimVar }: StokKarti) {
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  const bildirim = useKisaBildirim()
  const [islemde, setIslemde] = useState(false)
  const [hata, setHata] = useState<string>()

  const gonder = async (yeni: SecilenDosya | undefined) => {
    setIslemde(true)
    // The error of an earlier attempt goes first, or it would still stand beneath a change that
    // succeeds.
    setHata(undefined)
    const sonuc = await stokResminiDegistir(container, id, yeni)
    setIslemde(false)
    if (sonuc.durum !== 'tamam') {
      setHata(sonuc.hata)
      // The error stays in the card in any case. The notice is added only when the page is not
      // shown, where nobody would see the card. Success is told by a notice wherever the user is.
      if (!router.shown) bildirim.goster(sonuc.hata)
    } else bildirim.goster(yeni ? 'Stok resmi kaydedildi.' : 'Stok resmi silindi.')
  }
  const sec = async (kaynak: DosyaKaynagi) => {
    // A failed pick ends in the catch, which sets the error and yields undefined. The check below
    // therefore stops both after a failure and when no file was chosen.
    const dosya = await container
      .read(dosyaSeciciProvider)
      .sec(kaynak)
      .catch((sebep) => setHata(secilemediMetni(sebep, 'Resim seçilemedi.')))
    if (dosya) await gonder(dosya)
  }
  const sil = async () => {
    const onay = await onaySor(overlays, {
      baslik: 'Resmi Sil',
      mesaj: 'Stok kartının resmi silinsin mi?',
      evet: 'Sil',
      rol: 'delete',
    })
    if (onay) await gonder(undefined)
  }
  // The entry for deleting exists only if the card has a picture. It alone asks for confirmation;
  // a picked file is sent at once.
  const degistir = () =>
    void satirMenusuGoster(overlays, 'Resim', [
      { etiket: 'Kamera', ikon: AppIcons.camera, calistir: () => void sec('kamera') },
      { etiket: 'Galeri', ikon: AppIcons.gallery, calistir: () => void sec('galeri') },
      resimVar && { etiket: 'Resmi Sil', ikon: AppIcons.delete, tehlikeli: true, calistir: () => void sil() },
    ])
  return { islemde, hata, degistir }
}
