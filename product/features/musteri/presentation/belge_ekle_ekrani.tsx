import { useEffect, useState } from 'react'
import { useContainer } from '#common/platform/durum/react.ts'
import { usePageGuard, useRouter } from '#common/platform/gezinme/react.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { SecimCipleri } from '#common/widgets/alan/secim_cipleri.tsx'
import { type DosyaKaynagi, dosyaSeciciProvider } from '#common/widgets/dosya/dosya_secici.ts'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaBekliyor } from '#common/widgets/temel/norva_bekliyor.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { Rotalar } from '#product/shared/rotalar.ts'
import { belgeYukle } from '../application/belge_degisiklikleri.ts'
import { type BelgeTuru, belgeDosyaAdi, kimlikBelgesiEtiketleri } from '../model/kimlik_belgesi.ts'
import s from './belge_ekle.module.css'

const turler = (Object.keys(kimlikBelgesiEtiketleri) as BelgeTuru[]).map((deger) => ({
  deger,
  metin: kimlikBelgesiEtiketleri[deger],
}))

interface Foto {
  icerik: Blob
  /** The same in every attempt to upload the photo: by it the server's list tells whether one arrived. */
  dosyaAdi: string
  /** An upload has failed, but may have arrived after all. */
  denendi?: boolean
}

/** Photographs an identity document of a customer. */
export function BelgeEkleEkrani({ musteriId }: { musteriId: string }) {
  const container = useContainer()
  const router = useRouter()
  const bildirim = useKisaBildirim()
  const [tur, setTur] = useState<BelgeTuru>('kimlik')
  const [aciklama, setAciklama] = useState('')
  const [foto, setFoto] = useState<Foto>()
  const [hata, setHata] = useState<string>()
  const [mesgul, setMesgul] = useState<'foto' | 'yukleme'>()
  usePageGuard(() => !mesgul)
  const kapat = () => router.popOrGo(Rotalar.musteri(musteriId))

  const fotoSec = async (kaynak: DosyaKaynagi) => {
    setMesgul('foto')
    setHata(undefined)
    try {
      const dosya = await container.read(dosyaSeciciProvider).sec(kaynak)
      if (!dosya) return
      setFoto(dosya.fotoMu ? { icerik: dosya.icerik, dosyaAdi: belgeDosyaAdi() } : undefined)
      if (!dosya.fotoMu) setHata('Fotoğraf okunamadı. Başka bir fotoğraf seçin.')
    } catch {
      setHata('Fotoğraf alınamadı. Uygulamanın kamera ve dosya izinlerini kontrol edin.')
    } finally {
      setMesgul(undefined)
    }
  }
  const yukle = async (secilen: Foto) => {
    setMesgul('yukleme')
    setHata(undefined)
    const belge = { musteriId, tur, foto: secilen.icerik, dosyaAdi: secilen.dosyaAdi, aciklama }
    const sonuc = await belgeYukle(container, belge, secilen.denendi)
    setMesgul(undefined)
    if (sonuc.durum !== 'tamam') {
      setFoto({ ...secilen, denendi: true })
      setHata(sonuc.hata)
      return
    }
    bildirim.goster('Belge yüklendi.')
    if (router.mounted) kapat()
  }
  const kaynakDugmesi = (etiket: string, ikon: typeof AppIcons.camera, kaynak: DosyaKaynagi) => (
    <NorvaButton
      etiket={etiket}
      ikon={ikon}
      tamGenislik
      onPressed={mesgul ? undefined : () => void fotoSec(kaynak)}
    />
  )
  return (
    <>
      <NorvaUstCubuk baslik="Belge Ekle" onGeri={mesgul ? undefined : kapat} />
      <FormSayfasi>
        <SecimCipleri
          etiket="Tip"
          secenekler={turler.map((secenek) => ({ ...secenek, kapali: mesgul !== undefined }))}
          secili={tur}
          onSec={setTur}
        />
        <div className={s.kaynaklar}>
          {kaynakDugmesi('Kamera', AppIcons.camera, 'kamera')}
          {kaynakDugmesi('Galeri', AppIcons.gallery, 'galeri')}
        </div>
        <div className={s.onizleme}>
          {mesgul === 'foto' ? (
            <NorvaBekliyor />
          ) : foto ? (
            <Onizleme icerik={foto.icerik} />
          ) : (
            <BosDurum mesaj="Kamera ya da galeriden fotoğraf seçin." ikon={AppIcons.attachments} />
          )}
        </div>
        <MetinAlani
          etiket="Açıklama"
          deger={aciklama}
          onDegisti={setAciklama}
          enFazla={500}
          kapali={mesgul !== undefined}
          ad="belge-aciklama"
        />
        {hata && <MesajKutusu mesaj={hata} ton="hata" />}
        <NorvaButton
          etiket="Yükle"
          rol="save"
          ikon={AppIcons.upload}
          tamGenislik
          yukleniyor={mesgul === 'yukleme'}
          onPressed={foto && !mesgul ? () => void yukle(foto) : undefined}
        />
        <small>Fotoğraf yüklemeden önce küçültülür (JPG) · en fazla 10 MB.</small>
      </FormSayfasi>
    </>
  )
}

function Onizleme({ icerik }: Pick<Foto, 'icerik'>) {
  const [adres, setAdres] = useState<string>()
  useEffect(() => {
    const yeni = URL.createObjectURL(icerik)
    setAdres(yeni)
    return () => URL.revokeObjectURL(yeni)
  }, [icerik])
  return adres && <img src={adres} alt="Belge önizlemesi" />
}
