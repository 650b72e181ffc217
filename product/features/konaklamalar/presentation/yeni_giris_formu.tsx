import { Bicim } from '#common/core/l10n/bicim.ts'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { SecimAlani } from '#common/widgets/alan/secim_alani.tsx'
import { SecimCipleri } from '#common/widgets/alan/secim_cipleri.tsx'
import { TarihAlani } from '#common/widgets/alan/tarih_alani.tsx'
import { KayitEylemleri } from '#common/widgets/kayit/kayit_eylemleri.tsx'
import { KayitFormKilidi } from '#common/widgets/kayit/kayit_form_kilidi.tsx'
import { secimSayfasi } from '#common/widgets/liste/secim_sayfasi.tsx'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { Sutun, Sutunlar } from '#common/widgets/sayfa/sutunlar.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { type girisFormuProvider, zatenKaliyorMesaji } from '../application/giris_formu.ts'
import { girisOnizlemeProvider } from '../application/konaklama_islem_provider.ts'
import { type BosYataklar, fiyatSatiri, tumOdaPasifNeden, type YerFiyati } from '../model/bos_yataklar.ts'
import type { GirisSecenekleri } from '../model/konaklama_islem_modelleri.ts'
import { odemePeriyotEtiketleri, odemePeriyotlari } from '../model/konaklama_modelleri.ts'
import s from './islem.module.css'
import { type IslemCercevesi, useIslemGunu } from './islem_cercevesi.ts'
import { KiraOnizleme } from './kira_onizleme.tsx'
import { useOdaninYataklari, YatakSecici } from './yatak_secici.tsx'

const periyotSecenekleri = odemePeriyotlari.map((deger) => ({ deger, metin: odemePeriyotEtiketleri[deger] }))

interface Ozellikler {
  secenekler: GirisSecenekleri
  form: ReturnType<typeof girisFormuProvider>
  cerceve: IslemCercevesi
}

export function YeniGirisFormu({ secenekler, form: formProvider, cerceve }: Ozellikler) {
  const container = useContainer()
  const overlays = useOverlays()
  const gun = useIslemGunu(cerceve)
  const form = useWatch(formProvider)
  const islemler = container.read(formProvider.notifier)
  const { musteriId, odaId, denendi } = form
  const musteriEkleyebilir = useWatch(musterilerGorunurProvider)
  const { odaninYataklari, yataklar, bekleniyor } = useOdaninYataklari(odaId)
  const musteri = secenekler.musteriler.find(({ id }) => id === musteriId)
  // Whoever stays already is not offered.
  const zatenKaliyor = musteriId !== undefined && !musteri
  const istek = zatenKaliyor || yataklar?.odaTamDolu ? undefined : form.istek(yataklar)
  const onizleme = useWatchIf(istek && girisOnizlemeProvider(istek))
  const kayit = useWatch(cerceve.kayit)
  const kayitIslemleri = container.read(cerceve.kayit.notifier)

  const musteriSec = async () => {
    const id = await secimSayfasi(overlays, 'Müşteri', secenekler.musteriler, {
      bosMesaj: musteriEkleyebilir
        ? 'Girişe uygun müşteri bulunamadı. Yeni müşteriyi Kart sekmesinden ekleyin.'
        : 'Girişe uygun müşteri bulunamadı. Yeni müşteri kaydı mobilde yok; müşteriyi web panelinden ekleyin.',
    })
    if (id) islemler.degistir({ musteriId: id })
  }
  const odaSec = async () => {
    const id = await secimSayfasi(overlays, 'Oda', secenekler.odalar)
    if (id) islemler.odaSec(id)
  }
  const kaydet = () => {
    kayitIslemleri.hatayiKaldir()
    islemler.denendi()
    const tam = form.istek(yataklar)
    if (tam && !form.hata(yataklar, zatenKaliyor)) void kayitIslemleri.ilkGonder(tam)
  }

  return (
    <FormSayfasi>
      <Sutunlar>
        <Sutun>
          <KayitFormKilidi kayit={cerceve.kayit}>
            <SecimAlani
              etiket="Müşteri"
              zorunlu
              ikon={AppIcons.musteri}
              deger={musteri?.metin}
              yerTutucu={zatenKaliyor ? 'Seçilemez' : 'Müşteri seçin'}
              hata={denendi && !musteriId ? 'Müşteri zorunlu alan' : undefined}
              onSec={musteriSec}
            />
            {zatenKaliyor && <MesajKutusu ton="uyari" mesaj={zatenKaliyorMesaji} />}
            <SecimAlani
              etiket="Oda"
              zorunlu
              ikon={VyIkonlari.room}
              deger={secenekler.odalar.find(({ id }) => id === odaId)?.metin}
              yerTutucu="Oda seçin"
              hata={denendi && !odaId ? 'Oda zorunlu alan' : undefined}
              onSec={odaSec}
            />
            {yataklar && yataklar.yatakSayisi > 1 && (
              <KiralamaSecimi
                yataklar={yataklar}
                tumOda={form.tumOdaMi(yataklar)}
                onSec={(tumOda) => islemler.kiralamaSec(tumOda)}
              />
            )}
            {odaninYataklari && (
              <YatakSecici
                yataklar={odaninYataklari}
                secili={form.gecerliYatak(yataklar)}
                onSec={(id) => islemler.degistir({ yatakId: id })}
                tumOda={form.tumOda}
                zorunlu
                denendi={denendi}
              />
            )}
            <TarihAlani
              etiket="Giriş Tarihi"
              zorunlu
              deger={form.tarih ?? gun}
              onChanged={(tarih) => islemler.degistir({ tarih })}
            />
            <SecimCipleri
              etiket="Ödeme Periyodu"
              zorunlu
              secenekler={periyotSecenekleri}
              secili={form.periyot}
              onSec={(periyot) => islemler.degistir({ periyot })}
            />
            <Fiyatlar fiyat={yataklar && fiyatSatiri(yataklar, form.gecerliYatak(yataklar), form.tumOda)} />
            <MetinAlani
              etiket="Notlar"
              satirlar={[1, 2]}
              enFazla={2000}
              deger={form.notlar}
              onDegisti={(notlar) => islemler.degistir({ notlar })}
            />
          </KayitFormKilidi>
        </Sutun>
        <Sutun>
          <KiraOnizleme istek={istek} deger={onizleme} sonrakiBelgeNo={secenekler.sonrakiBelgeNo} />
          <KayitEylemleri
            {...cerceve}
            etiket="Onayla"
            rol="save"
            ikon={AppIcons.check}
            // "The bed is taken" says more than that one has to be chosen.
            mesaj={denendi && !kayit.hata && !bekleniyor ? form.hata(yataklar, zatenKaliyor) : undefined}
            // Nobody is checked in before the rent is on show.
            onKaydet={bekleniyor || onizleme?.loading ? undefined : kaydet}
          />
          <small>
            Kira her dönem başında bir kira belgesine yazılır (vade = dönem başı); sonraki ödeme tarihi bir
            sonraki dönemin başıdır.
          </small>
        </Sutun>
      </Sutunlar>
    </FormSayfasi>
  )
}

interface KiralamaOzellikleri {
  yataklar: BosYataklar
  tumOda: boolean
  onSec: (tumOda: boolean) => void
}

function KiralamaSecimi({ yataklar, tumOda, onSec }: KiralamaOzellikleri) {
  const neden = tumOdaPasifNeden(yataklar)
  return (
    <SecimCipleri
      etiket="Kiralama"
      secenekler={[
        { deger: 'yatak', metin: 'Yatak' },
        { deger: 'tumOda', metin: 'Tüm oda', kapali: neden !== undefined },
      ]}
      secili={tumOda ? 'tumOda' : 'yatak'}
      onSec={(secilen) => onSec(secilen === 'tumOda')}
      aciklama={neden && `Tüm oda pasif: ${neden}`}
    />
  )
}

const birimler = { aylik: 'ay', haftalik: 'hafta', gunluk: 'gün' } as const

/** What the chosen place costs. */
function Fiyatlar({ fiyat }: { fiyat: YerFiyati | undefined }) {
  if (!fiyat) return null
  const olanlar = (['aylik', 'haftalik', 'gunluk'] as const).filter((periyot) => fiyat[periyot])
  if (olanlar.length === 0) return <p className={s.soluk}>Fiyat tanımlı değil</p>
  return (
    <div className={s.fiyatlar}>
      {olanlar.map((periyot) => (
        <NorvaPill key={periyot} ton="notr" etiket={`${Bicim.para(fiyat[periyot])} / ${birimler[periyot]}`} />
      ))}
    </div>
  )
}
