/*
 * Lets the user move a stay to another room, with a bed, a date and a reason. The outer component
 * loads the form and sets up the frame that the parts share, then shows either the form or, for a
 * stay that has ended, a closing view. The inner form keeps its entries in a provider, reads the
 * beds of the chosen room separately, and builds the request from both. Changing the room or the
 * bed first clears an earlier refusal.
 */
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { SecimAlani } from '#common/widgets/alan/secim_alani.tsx'
import { TarihAlani } from '#common/widgets/alan/tarih_alani.tsx'
import { KayitEylemleri } from '#common/widgets/kayit/kayit_eylemleri.tsx'
import { KayitFormKilidi } from '#common/widgets/kayit/kayit_form_kilidi.tsx'
import { KayitKabugu } from '#common/widgets/kayit/kayit_kabugu.tsx'
import { useKaydedilince } from '#common/widgets/kayit/use_kaydedilince.ts'
import { secimSayfasi } from '#common/widgets/liste/secim_sayfasi.tsx'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { Parcalar } from '#common/widgets/temel/parcalar.tsx'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { BitenKonaklama } from '../application/konaklama_sonu.ts'
import { odaDegistirFormuProvider, odaDegistirGirdisiProvider } from '../application/oda_degistir_formu.ts'
import type { OdaDegistirFormu } from '../model/konaklama_islem_modelleri.ts'
import { GunDegisti } from './gun_degisti.tsx'
import s from './islem.module.css'
import { type IslemCercevesi, useIslemCercevesi, useIslemGunu } from './islem_cercevesi.ts'
import { KonaklamaBitti } from './konaklama_bitti.tsx'
import { odaHatasi, useOdaninYataklari, YatakSecici } from './yatak_secici.tsx'

export function OdaDegistirEkrani({ konaklamaId }: { konaklamaId: string }) {
  const form = odaDegistirFormuProvider(konaklamaId)
  // The stay's id is part of the operation name, the route and the entries, so the forms of two
  // stays do not share their state.
  const cerceve = useIslemCercevesi({
    islem: `odaDegistir:${konaklamaId}`,
    rota: Rotalar.odaDegistir(konaklamaId),
    form: odaDegistirGirdisiProvider(konaklamaId),
    acilan: form,
  })
  useKaydedilince(cerceve, 'Oda değiştirildi.')
  // The loaded value is one of two things: a BitenKonaklama means there is no stay left to move,
  // so the form is not mounted at all.
  return (
    <KayitKabugu {...cerceve} baslik="Oda Değiştir">
      <Durumlu deger={useWatch(form)} tekrar={form}>
        {(veri) =>
          veri instanceof BitenKonaklama ? (
            <KonaklamaBitti biten={veri} cerceve={cerceve} />
          ) : (
            <Form konaklamaId={konaklamaId} form={veri} cerceve={cerceve} />
          )
        }
      </Durumlu>
    </KayitKabugu>
  )
}

interface FormOzellikleri {
  konaklamaId: string
  form: OdaDegistirFormu
  cerceve: IslemCercevesi
}

function Form({ konaklamaId, form, cerceve }: FormOzellikleri) {
  const container = useContainer()
  const overlays = useOverlays()
  const girdiProvider = odaDegistirGirdisiProvider(konaklamaId)
  const girdi = useWatch(girdiProvider)
  const { odaId } = girdi
  // Once it was, the bed may be taken because of that.
  const gonderilmedi = useWatch(cerceve.kayit).asama === 'duzenleniyor'
  // The day comes from here and not straight from girdi.tarih. The same value fills the date
  // field, the notice and the request, so what is sent is what the user sees.
  const { gun, degisti } = useIslemGunu(cerceve, { secilen: girdi.tarih })
  const islemler = container.read(girdiProvider.notifier)
  /** A refusal of one place says nothing of another. */
  const retiKaldir = () => container.read(cerceve.kayit.notifier).hatayiKaldir()
  const { odaninYataklari, yataklar, bekleniyor, yataklariYenile } = useOdaninYataklari(odaId)

  const odaSec = async () => {
    const secilen = await secimSayfasi(overlays, {
      baslik: 'Yeni Oda',
      secenekler: form.odalar,
      oku: () => container.read(odaDegistirFormuProvider(konaklamaId).notifier).odalariOku(),
    })
    // Closing the picker without a choice leaves the entries, the beds and any refusal as they
    // were.
    if (!secilen) return
    retiKaldir()
    // Takes the id from the choice, because odaId in this closure still belongs to the room chosen
    // before.
    yataklariYenile(secilen.id)
    islemler.odaSec(secilen)
  }
  // Reloads everything the request depends on: the form with its rooms, and the beds if a room is
  // chosen. The user's entries are not touched here.
  const formuYenile = () => {
    retiKaldir()
    container.invalidate(odaDegistirFormuProvider(konaklamaId))
    if (odaId) yataklariYenile(odaId)
  }

  // The room's name comes from the current list, and from the stored text once the room is no
  // longer in it. Errors for room and bed wait until the user has tried to confirm. While the beds
  // are loading the request is undefined, which keeps the confirm button disabled: a room picked a
  // moment ago cannot be sent before its beds are known.
  return (
    <FormSayfasi>
      <NorvaCard>
        <p className={s.ad}>{form.musteriAdi}</p>
        <p className={s.soluk}>
          <Parcalar metin={`Mevcut Yer: ${form.mevcutYer ?? '—'}`} />
        </p>
      </NorvaCard>
      <KayitFormKilidi kayit={cerceve.kayit}>
        <SecimAlani
          etiket="Yeni Oda"
          zorunlu
          ikon={VyIkonlari.room}
          deger={form.odalar.find(({ id }) => id === odaId)?.metin ?? girdi.odaMetni}
          yerTutucu="Oda seçin"
          hata={
            girdi.denendi && gonderilmedi
              ? odaHatasi(girdi.gecerliOda(form), 'Yeni Oda', yataklar)
              : undefined
          }
          onSec={odaSec}
        />
        {odaninYataklari && gonderilmedi && (
          <YatakSecici
            yataklar={odaninYataklari}
            secili={girdi.gecerliYatak(yataklar)}
            onSec={(id) => {
              // Bed and room count as a place, so a new bed clears the refusal; changing the date
              // or the reason leaves it standing.
              retiKaldir()
              islemler.degistir({ yatakId: id })
            }}
            hata={girdi.denendi && girdi.yatakGitti(yataklar) ? 'Yatak seçin.' : undefined}
          />
        )}
        <TarihAlani
          etiket="Değişim Tarihi"
          zorunlu
          deger={gun}
          onChanged={(tarih) => islemler.degistir({ tarih })}
        />
        <MetinAlani
          etiket="Neden"
          enFazla={500}
          deger={girdi.neden}
          onDegisti={(neden) => islemler.degistir({ neden })}
        />
      </KayitFormKilidi>
      {degisti && <GunDegisti gun={gun} />}
      <KayitEylemleri
        {...cerceve}
        etiket="Onayla"
        rol="save"
        ikon={AppIcons.check}
        istek={bekleniyor ? undefined : girdi.istek(form, yataklar, gun)}
        onFormuYenile={formuYenile}
      />
    </FormSayfasi>
  )
}
