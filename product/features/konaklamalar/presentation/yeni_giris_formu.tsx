/*
 * Renders the check-in form and builds the request that saves it. The fields write to the form's
 * notifier; the watched state, together with the room's beds and the day, yields giris, the
 * check-in so far. From giris comes the rent preview, and the save button sends giris along with
 * the preview on show as gorulen. Until beds, preview and customer are settled the button gets no
 * request, and after that it gets either the form's error or the request. The customer and room
 * pickers reload the options through one shared function, which reuses an answer that is still
 * fresh.
 */
import { useRef } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { etiketSecenekleri } from '#common/widgets/alan/etiket_secenekleri.ts'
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
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import type { girisFormuProvider } from '../application/giris_formu.ts'
import { girisOnizlemeProvider, girisSecenekleriProvider } from '../application/konaklama_islem_provider.ts'
import { type BosYataklar, fiyatSatiri, tumOdaPasifNeden, type YerFiyati } from '../model/bos_yataklar.ts'
import type { GirisSecenekleri } from '../model/konaklama_islem_modelleri.ts'
import { odemePeriyotEtiketleri } from '../model/konaklama_modelleri.ts'
import { GirenMusteriAlani, useGirenMusteri } from './giren_musteri.tsx'
import { GunDegisti } from './gun_degisti.tsx'
import s from './islem.module.css'
import { type IslemCercevesi, useIslemGunu } from './islem_cercevesi.ts'
import { KiraOnizleme } from './kira_onizleme.tsx'
import { odaHatasi, useOdaninYataklari, YatakSecici } from './yatak_secici.tsx'

interface Ozellikler {
  /** The room that the form was opened for. */
  oda: string | undefined
  secenekler: GirisSecenekleri
  form: ReturnType<typeof girisFormuProvider>
  cerceve: IslemCercevesi
}

/** For how long, in ms, one answer serves the form and its choices. */
const tazelik = 10_000

export function YeniGirisFormu({ oda, secenekler, form: formProvider, cerceve }: Ozellikler) {
  const container = useContainer()
  const overlays = useOverlays()
  const form = useWatch(formProvider)
  // The day comes from the frame and the date chosen in the form; the request, the preview and the
  // date field use this value, not form.tarih.
  const { gun, degisti } = useIslemGunu(cerceve, { secilen: form.tarih })
  const islemler = container.read(formProvider.notifier)
  const { musteriId, odaId } = form
  const { odaninYataklari, yataklar, bekleniyor, yataklariYenile } = useOdaninYataklari(odaId)
  const { musteriler, odalar } = secenekler
  const saglayici = girisSecenekleriProvider(oda)
  const gonderilmedi = useWatch(cerceve.kayit).asama === 'duzenleniyor'
  // Errors show only after an attempt to save, and not once the request has left the editing
  // stage.
  const denendi = form.denendi && gonderilmedi
  const musteri = useGirenMusteri({ musteriId, musteriler, okunan: useWatch(saglayici), gonderilmedi })
  const { secilemez, engel } = musteri
  // Stays undefined for a customer who cannot be chosen or a full room, so no preview is asked
  // for. The button asserts that giris exists once eksik is false and form.hata finds nothing; a
  // new reason for undefined here must therefore also show up in one of those two.
  const giris = secilemez || yataklar?.odaTamDolu ? undefined : form.giris(yataklar, gun)
  const onizleme = useWatchIf(giris && girisOnizlemeProvider(giris))
  // Nobody is checked in before the rent is on show.
  const eksik = bekleniyor || onizleme?.loading || (secilemez && !engel)

  // A ref, so that noting the time does not render the form again. It starts at mount, which
  // treats the options the form opened with as just read.
  const okundu = useRef(performance.now())
  /** Asks again for what the form offers, unless it has just come: of a large house it is much. */
  const oku = async () => {
    // Opened at 0 ms, a picker at 6,000 ms reuses the answer, since 6,000 < 10,000; one at 12,000
    // ms asks again.
    const taze = performance.now() - okundu.current < tazelik
    // A failed answer is not reused, however recent it is.
    if (taze && !container.read(saglayici).hasError) return container.read(saglayici.future)
    // The room list and the beds of the chosen room are renewed together, so that the two do not
    // contradict each other.
    if (odaId) yataklariYenile(odaId)
    const yeni = await container.refresh(saglayici)
    // Set only after the refresh has succeeded: if it throws, the old time stays and the next
    // picker tries again.
    okundu.current = performance.now()
    return yeni
  }
  const odaSec = async () => {
    const secilen = await secimSayfasi(overlays, {
      baslik: 'Oda',
      secenekler: odalar,
      oku: async () => (await oku()).odalar,
    })
    if (!secilen) return
    // oku may have renewed only the beds of the room chosen before, or none at all; the newly
    // chosen room needs its own renewal before the form shows its beds.
    yataklariYenile(secilen.id)
    islemler.odaSec(secilen)
  }

  return (
    <FormSayfasi>
      <Sutunlar>
        <Sutun>
          <KayitFormKilidi kayit={cerceve.kayit}>
            <GirenMusteriAlani
              musteri={musteri}
              musteriler={musteriler}
              oku={async () => (await oku()).musteriler}
              denendi={denendi}
              onSec={(secilen) => {
                islemler.degistir({ musteriId: secilen })
                // Who has only just got an account is not offered yet.
                if (!musteriler.some(({ id }) => id === secilen)) container.invalidate(saglayici)
              }}
            />
            <SecimAlani
              etiket="Oda"
              zorunlu
              ikon={VyIkonlari.room}
              deger={odalar.find(({ id }) => id === odaId)?.metin ?? form.odaMetni}
              yerTutucu="Oda seçin"
              hata={denendi ? odaHatasi(odaId, 'Oda', yataklar) : undefined}
              onSec={odaSec}
            />
            {gonderilmedi && yataklar && yataklar.yatakSayisi > 1 && (
              <KiralamaSecimi
                yataklar={yataklar}
                tumOda={form.tumOdaMi(yataklar)}
                onSec={(tumOda) => islemler.kiralamaSec(tumOda)}
              />
            )}
            {odaninYataklari && gonderilmedi && (
              <YatakSecici
                yataklar={odaninYataklari}
                secili={form.gecerliYatak(yataklar)}
                onSec={(yatakId) => islemler.degistir({ yatakId, tumOda: false })}
                tumOda={form.tumOda}
                zorunlu
                hata={denendi && !form.gecerliYatak(yataklar) ? 'Yatak zorunlu alan' : undefined}
              />
            )}
            <TarihAlani
              etiket="Giriş Tarihi"
              zorunlu
              deger={gun}
              onChanged={(tarih) => islemler.degistir({ tarih })}
            />
            <SecimCipleri
              etiket="Ödeme Periyodu"
              zorunlu
              secenekler={etiketSecenekleri(odemePeriyotEtiketleri)}
              secili={form.periyot}
              hata={
                denendi && yataklar && form.fiyatYok(yataklar)
                  ? 'Bu periyodun fiyatı tanımlı değil.'
                  : undefined
              }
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
          <KayitFormKilidi kayit={cerceve.kayit}>
            <KiraOnizleme istek={giris} deger={onizleme} sonrakiBelgeNo={secenekler.sonrakiBelgeNo} />
          </KayitFormKilidi>
          {degisti && <GunDegisti gun={gun} />}
          <KayitEylemleri
            {...cerceve}
            etiket="Onayla"
            rol="save"
            ikon={AppIcons.check}
            istek={
              eksik ? undefined : (form.hata(yataklar, engel) ?? { ...giris!, gorulen: onizleme?.current })
            }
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

/**
 * Turns the choice between one bed and the whole room into two chips and back into a boolean. The
 * form shows it only for a room with more than one bed, where the two differ.
 */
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
      // Its line is always there: a late one would push the beds down.
      aciklama={neden ? `Tüm oda pasif: ${neden}` : '\u00a0'}
    />
  )
}

const birimler = { aylik: 'ay', haftalik: 'hafta', gunluk: 'gün' } as const

/**
 * Nothing is shown while there is no price row, for instance before the beds have arrived; a row
 * without a single price gets a text instead.
 */
function Fiyatlar({ fiyat }: { fiyat: YerFiyati | undefined }) {
  if (!fiyat) return null
  // The list fixes the order. With a monthly and a daily price but no weekly one, two pills
  // remain, ending in "/ ay" and "/ gün".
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
