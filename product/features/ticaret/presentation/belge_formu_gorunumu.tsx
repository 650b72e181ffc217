import { hataMesaji } from '#common/core/errors/hataya.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { SecimAlani } from '#common/widgets/alan/secim_alani.tsx'
import { TarihAlani } from '#common/widgets/alan/tarih_alani.tsx'
import { KayitFormKilidi } from '#common/widgets/kayit/kayit_form_kilidi.tsx'
import { aramaliSecim } from '#common/widgets/liste/aramali_secim.tsx'
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { Sutun, Sutunlar } from '#common/widgets/sayfa/sutunlar.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { gorunurTicariBelgeKartlariProvider, stoklarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { cariKartTurleri } from '#product/features/cari/model/cari_kart_turu.ts'
import { cariAramaProvider } from '#product/features/kasa/application/kasa_provider.ts'
import { hesapEtiketi } from '#product/features/kasa/model/para_hesabi.ts'
import { enUzunSaticiBelgeNo } from '../application/belge_formu.ts'
import type { AcilanForm } from '../application/belge_formu_notifier.ts'
import type { BelgeTuru } from '../application/belge_turu.ts'
import { type BelgeCercevesi, BelgeEylemleri } from './belge_eylemleri.tsx'
import { satirDuzenle } from './satir_editoru.tsx'
import { SatirKarti } from './satir_karti.tsx'
import { stokOkutAc } from './stok_okut_sayfasi.tsx'
import s from './ticaret.module.css'
import { ToplamKarti } from './toplam_karti.tsx'
import { VadeAlani } from './vade_alani.tsx'

export interface FormOzellikleri {
  tur: BelgeTuru
  acilan: AcilanForm
}

interface Ozellikler extends FormOzellikleri {
  cerceve: BelgeCercevesi
  /** Something to tell before the first attempt to save. */
  uyari: string | undefined
}

export function BelgeFormuGorunumu({ cerceve, uyari, ...acik }: Ozellikler) {
  const { tur, acilan } = acik
  const { belge } = useWatch(tur.form(acilan))
  return (
    <FormSayfasi>
      {belge?.iptal && (
        <MesajKutusu ton="hata" mesaj={`İptal edilmiş ${tur.kucukAd} belgesi düzenlenemez.`} />
      )}
      <Sutunlar>
        <Sutun>
          <KayitFormKilidi kayit={cerceve.kayit} soluk>
            <CariAlani {...acik} />
            <Baslik {...acik} />
            <Satirlar {...acik} />
          </KayitFormKilidi>
        </Sutun>
        <Sutun>
          <KayitFormKilidi kayit={cerceve.kayit} soluk>
            <ToplamKarti {...acik} />
          </KayitFormKilidi>
          {!belge?.iptal && <BelgeEylemleri {...acik} cerceve={cerceve} uyari={uyari} />}
        </Sutun>
      </Sutunlar>
    </FormSayfasi>
  )
}

/** For whom the document is. That of a stored one cannot be changed. */
function CariAlani({ tur, acilan }: FormOzellikleri) {
  const container = useContainer()
  const overlays = useOverlays()
  const { cari, denendi, belge } = useWatch(tur.form(acilan))
  const onCari = useWatchIf(!cari && acilan.cariId ? tur.onCari(acilan.cariId) : undefined)
  const turler = useWatch(gorunurTicariBelgeKartlariProvider)
  const secili = cari ?? onCari?.current
  const sec = async () => {
    const secilen = await aramaliSecim(overlays, {
      baslik: `${tur.cari.ad} seçin`,
      bosMesaj: 'Kayıt yok.',
      bosIkon: AppIcons.musteri,
      kaynak: (arama) => cariAramaProvider({ arama, turler }),
      satir: (aday) => ({
        id: aday.id,
        baslik: aday.ad,
        altBaslik: birlestir(aday.hesapKodu, aday.tur && cariKartTurleri[aday.tur].etiket),
      }),
    })
    if (secilen) container.read(tur.form(acilan).notifier).degistir({ cari: secilen })
  }
  return (
    <SecimAlani
      etiket={tur.cari.formEtiketi}
      zorunlu
      ikon={AppIcons.musteri}
      deger={secili && hesapEtiketi(secili)}
      yerTutucu={
        onCari?.loading ? 'Yükleniyor…' : onCari?.hasError ? hataMesaji(onCari.error) : `${tur.cari.ad} seçin`
      }
      hata={denendi && !secili ? `${tur.cari.ad} zorunlu alan` : undefined}
      onSec={belge ? undefined : () => void sec()}
    />
  )
}

function Baslik({ tur, acilan }: FormOzellikleri) {
  const provider = tur.form(acilan)
  const { belge, tarih, vade, aciklama, saticiBelgeNo } = useWatch(provider)
  const islemler = useContainer().read(provider.notifier)
  const sonrakiNo = useWatchIf(belge ? undefined : tur.sonrakiNo)
  return (
    <>
      <p className={s.soluk}>
        Belge No: {belge ? (belge.belgeNo ?? '—') : `${sonrakiNo?.value ?? '—'} (kayıtta yeniden üretilir)`}
      </p>
      {tur.saticiBelgeNo && (
        <MetinAlani
          etiket="Satıcı Belge No"
          ad="saticiBelgeNo"
          enFazla={enUzunSaticiBelgeNo}
          deger={saticiBelgeNo}
          onDegisti={(metin) => islemler.degistir({ saticiBelgeNo: metin })}
        />
      )}
      <TarihAlani
        etiket="Tarih"
        zorunlu
        deger={tarih}
        onChanged={belge ? undefined : (gun) => islemler.degistir({ tarih: gun })}
      />
      <VadeAlani vade={vade} kimin={tur.cari.kimin} onDegisti={(gun) => islemler.degistir({ vade: gun })} />
      <MetinAlani
        etiket="Açıklama"
        satirlar={[1, 2]}
        enFazla={500}
        deger={aciklama}
        onDegisti={(metin) => islemler.degistir({ aciklama: metin })}
      />
    </>
  )
}

function Satirlar({ tur, acilan }: FormOzellikleri) {
  const overlays = useOverlays()
  const satirlar = useWatch(tur.satirlar(acilan))
  const islemler = useContainer().read(tur.form(acilan).notifier)
  const stoklarVar = useWatch(stoklarGorunurProvider)
  const ekle = async () => {
    const satir = await satirDuzenle(overlays, tur)
    if (satir) islemler.satirYaz(satir)
  }
  return (
    <section>
      <BolumBasligi
        baslik={`${tur.ad} Hareketleri`}
        sagEk={
          <div className={s.dugmeler}>
            {stoklarVar && (
              <NorvaIkonDugmesi
                ikon={AppIcons.qrCode}
                etiket="Stok okut"
                rol="create"
                onPressed={() => void stokOkutAc(overlays, (stok) => islemler.stokOkutuldu(stok))}
              />
            )}
            <NorvaButton
              etiket="Satır Ekle"
              rol="create"
              ikon={AppIcons.add}
              kompakt
              onPressed={() => void ekle()}
            />
          </div>
        }
      />
      {satirlar.length === 0 ? (
        <BosDurum kompakt mesaj="Henüz satır yok." ikon={AppIcons.hareket} />
      ) : (
        <NorvaSatirGrubu>
          {satirlar.map((satir) => (
            <SatirKarti key={satir.anahtar} tur={tur} satir={satir} islemler={islemler} />
          ))}
        </NorvaSatirGrubu>
      )}
    </section>
  )
}
