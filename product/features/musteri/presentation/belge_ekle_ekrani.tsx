/*
 * Lets the user pick or take one photo, give it a type and a description, and send it for a
 * customer. Type, description and photo live in the form provider, while the error text and the
 * flag for a running pick are local to the screen. A picked photo goes through fotoSec into the
 * form, and KayitEylemleri gets a request only once the form holds a photo and no pick is running.
 * The frame from useKayitCercevesi is spread into both the shell and the action bar, so that they
 * follow the same save.
 */
import { useEffect, useState } from 'react'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { etiketSecenekleri } from '#common/widgets/alan/etiket_secenekleri.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { SecimCipleri } from '#common/widgets/alan/secim_cipleri.tsx'
import {
  type DosyaKaynagi,
  dosyaSeciciProvider,
  secilemediMetni,
} from '#common/widgets/dosya/dosya_secici.ts'
import { useKayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { KayitEylemleri } from '#common/widgets/kayit/kayit_eylemleri.tsx'
import { KayitFormKilidi } from '#common/widgets/kayit/kayit_form_kilidi.tsx'
import { KayitKabugu } from '#common/widgets/kayit/kayit_kabugu.tsx'
import { useKaydedilince } from '#common/widgets/kayit/use_kaydedilince.ts'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { NorvaBekliyor } from '#common/widgets/temel/norva_bekliyor.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { ResimCercevesi } from '#common/widgets/temel/resim_cercevesi.tsx'
import { Rotalar } from '#product/shared/rotalar.ts'
import { belgeEklemeFormuProvider, belgeEklemeProvider } from '../application/belge_ekleme.ts'
import { belgeDosyaAdi, kimlikBelgesiEtiketleri } from '../model/kimlik_belgesi.ts'
import s from './belge_ekle.module.css'

/** Photographs an identity document of a customer. */
export function BelgeEkleEkrani({ musteriId }: { musteriId: string }) {
  const container = useContainer()
  const [hata, setHata] = useState<string>()
  // True from the tap on a source until the picker has settled. Meanwhile the source buttons, the
  // type, the description and the upload are held back, so the form can't be sent while its photo
  // is about to change.
  const [seciliyor, setSeciliyor] = useState(false)
  const provider = belgeEklemeFormuProvider(musteriId)
  const cerceve = useKayitCercevesi({
    form: provider,
    rota: Rotalar.belgeEkle(musteriId),
    kayit: belgeEklemeProvider(musteriId),
    belirsizMesaji: 'Yüklenmiş olabilir; müşteri kartındaki belgelere bakın.',
    liste: Rotalar.musteri(musteriId),
    mesgul: seciliyor,
  })
  const { kayit } = cerceve
  const yukleniyor = useWatch(kayit).asama === 'gonderiliyor'
  useKaydedilince(cerceve, 'Belge yüklendi.')
  const { tur, aciklama, foto } = useWatch(provider)
  const islemler = container.read(provider.notifier)

  // Asks the picker for a file and puts the outcome into the form. Errors of an earlier pick or
  // save are cleared first, so that they don't stand beside the new photo.
  const fotoSec = async (kaynak: DosyaKaynagi) => {
    setSeciliyor(true)
    setHata(undefined)
    container.read(kayit.notifier).hatayiKaldir()
    try {
      const dosya = await container.read(dosyaSeciciProvider).sec(kaynak)
      // Without a file the form keeps the photo it had; the finally block still ends the pick.
      if (!dosya) return
      // The file gets a name made from the current second, not the one it came with. A file that
      // isn't a photo becomes undefined, which also removes an earlier photo from the form and so
      // leaves nothing to upload.
      const secilen = dosya.fotoMu ? { foto: dosya.icerik, dosyaAdi: belgeDosyaAdi() } : undefined
      islemler.degistir({ foto: secilen })
      if (!secilen) setHata('Fotoğraf okunamadı. Başka bir fotoğraf seçin.')
    } catch (sebep) {
      setHata(secilemediMetni(sebep, 'Fotoğraf alınamadı.'))
    } finally {
      setSeciliyor(false)
    }
  }
  // While a pick is running the buttons have no handler, so a second picker can't be opened over
  // the first.
  const kaynakDugmesi = (etiket: string, ikon: typeof AppIcons.camera, kaynak: DosyaKaynagi) => (
    <NorvaButton
      etiket={etiket}
      ikon={ikon}
      tamGenislik
      onPressed={seciliyor ? undefined : () => void fotoSec(kaynak)}
    />
  )
  return (
    <KayitKabugu {...cerceve} mesgul={seciliyor || yukleniyor} baslik="Belge Ekle">
      <FormSayfasi>
        <KayitFormKilidi kayit={kayit}>
          <SecimCipleri
            etiket="Tip"
            secenekler={etiketSecenekleri(kimlikBelgesiEtiketleri).map((secenek) => ({
              ...secenek,
              kapali: seciliyor,
            }))}
            secili={tur}
            onSec={(secilen) => islemler.degistir({ tur: secilen })}
          />
          <div className={s.kaynaklar}>
            {kaynakDugmesi('Kamera', AppIcons.camera, 'kamera')}
            {kaynakDugmesi('Galeri', AppIcons.gallery, 'galeri')}
          </div>
          <ResimCercevesi formda>
            {seciliyor ? (
              <NorvaBekliyor />
            ) : foto ? (
              <Onizleme icerik={foto.foto} />
            ) : (
              <BosDurum mesaj="Kamera ya da galeriden fotoğraf seçin." ikon={AppIcons.attachments} />
            )}
          </ResimCercevesi>
          <MetinAlani
            etiket="Açıklama"
            deger={aciklama}
            onDegisti={(metin) => islemler.degistir({ aciklama: metin })}
            enFazla={500}
            kapali={seciliyor}
            ad="belge-aciklama"
          />
        </KayitFormKilidi>
        <KayitEylemleri
          {...cerceve}
          etiket="Yükle"
          rol="save"
          ikon={AppIcons.upload}
          mesaj={hata}
          istek={foto && !seciliyor ? { musteriId, tur, aciklama, ...foto } : undefined}
        />
        <small>Fotoğraf yüklemeden önce küçültülür (JPG) · en fazla 10 MB.</small>
      </FormSayfasi>
    </KayitKabugu>
  )
}

/**
 * Shows the photo from memory through an object URL, which exists only after the first effect;
 * until then nothing is rendered.
 */
function Onizleme({ icerik }: { icerik: Blob }) {
  const [adres, setAdres] = useState<string>()
  useEffect(() => {
    const yeni = URL.createObjectURL(icerik)
    setAdres(yeni)
    // An object URL keeps its Blob in memory until it is revoked, so this runs when the photo
    // changes and when the preview goes away.
    return () => URL.revokeObjectURL(yeni)
  }, [icerik])
  return adres && <img src={adres} alt="Belge önizlemesi" />
}
