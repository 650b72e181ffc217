/*
 * Shows an edit form whose save fails with a chosen status, and a cancellation sheet that fails
 * and succeeds in turn. Formlar supplies the container and the page; Form joins form, save and
 * loaded card through useKayitCercevesi and hands the result to the shell and the bottom bar. The
 * bottom bar asks for status 500, the button in the price card for 409. Container and attempt
 * counter belong to the module, so they outlast a remount.
 */
import { oturumAnahtariProvider } from '#common/core/auth/oturum_notifier.ts'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz } from '#common/core/errors/sonuc.ts'
import { FormNotifier } from '#common/core/kayit/form_notifier.ts'
import type { Iptal } from '#common/core/kayit/iptal.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import { SinglePage } from '#common/core/test/single_page.tsx'
import { Container } from '#common/platform/durum/container.ts'
import { asyncProvider, notifierProvider } from '#common/platform/durum/provider.ts'
import { ContainerScope, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { FormAltCubugu } from '#common/widgets/kayit/form_alt_cubugu.tsx'
import { iptalAltSayfasiAc } from '#common/widgets/kayit/iptal_alt_sayfasi.tsx'
import { useKayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { KayitFormKilidi } from '#common/widgets/kayit/kayit_form_kilidi.tsx'
import { KayitKabugu } from '#common/widgets/kayit/kayit_kabugu.tsx'
import { FormKarti, FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'

/** Answers a second later with the status that was asked for. */
class OrnekKayit extends IslemKayitNotifier<{ durum: number }, string> {
  /**
   * The failure is returned as a Basarisiz, not thrown, and no status leads to a Basarili: 409
   * comes back as a TeknikHata with 409.
   */
  override async gonder({ durum }: { durum: number }) {
    await new Promise((bitti) => setTimeout(bitti, 1000))
    return new Basarisiz(new TeknikHata('Stok kartı kaydedilemedi.', durum))
  }

  /**
   * The const assertion keeps the literal type 'yeni', which would otherwise widen to string.
   */
  override istekTanimi() {
    return { tur: 'yeni' } as const
  }
}

const kayit = notifierProvider(() => new OrnekKayit(), { autoDispose: true })

class OrnekForm extends FormNotifier<{ ad: string; denendi: boolean }> {
  override build() {
    return { ad: 'Deniz havlusu, ekstra büyük boy, lacivert çizgili', denendi: false }
  }
}

const kart = asyncProvider(() => 'Havlu')
const form = notifierProvider(() => new OrnekForm(), { autoDispose: true })

/**
 * Counts for the whole module, so closing and reopening the sheet does not start the turns over.
 */
let denemeler = 0

/** Fails at first and succeeds the second time. */
const iptal: Iptal<string> = {
  // The same number is given to the sheet as gorulen below; change both together, so that what is
  // read agrees with what was seen.
  oku: async () => new Basarili('MKB-2026-00042'),
  async gonder() {
    await new Promise((bitti) => setTimeout(bitti, 1000))
    denemeler += 1
    // The first attempt makes the counter 1, and 1 % 2 is truthy: failure with 400. The second
    // makes it 2, the remainder is 0, and it succeeds. The third fails again.
    return denemeler % 2
      ? new Basarisiz(new TeknikHata('Belge iptal edilemedi.', 400))
      : new Basarili(undefined)
  },
  // Stays false even after a successful attempt, so the same document can be cancelled again and
  // again.
  iptalMi: async () => false,
}

/**
 * The handlers in Form use this object directly, while useWatch goes through the scope. Both have
 * to be the same container, or typing would change a state that the field does not show.
 */
const container = new Container({ overrides: [oturumAnahtariProvider.overrideWithValue(undefined)] })

/**
 * Form is a component of its own because its hooks need the ContainerScope above them.
 */
export default function Formlar() {
  return (
    <ContainerScope value={container}>
      <SinglePage>
        <Form />
      </SinglePage>
    </ContainerScope>
  )
}

function Form() {
  const overlays = useOverlays()
  const cerceve = useKayitCercevesi({
    form,
    kayit,
    rota: '/',
    acilan: kart,
    liste: '/',
    belirsizMesaji: 'Kaydedilmiş olabilir; stok listesinden kontrol edin.',
  })
  // Does not navigate: it invalidates the save, so that its state is built afresh.
  const geri = async () => container.invalidate(kayit)
  // The value of the first field calls useWatch, a hook, right in the markup. It has to be reached
  // on every render, so this field must not be put behind a condition.
  return (
    <KayitKabugu {...cerceve} baslik="Stok Kartı Düzenle">
      <FormSayfasi altCubuk={<FormAltCubugu {...cerceve} geri={geri} istek={{ durum: 500 }} />}>
        <KayitFormKilidi kayit={kayit} soluk>
          <FormKarti baslik="Kimlik bilgileri">
            <MetinAlani
              etiket="Ad"
              zorunlu
              deger={useWatch(form).ad}
              onDegisti={(ad) => container.read(form.notifier).degistir({ ad })}
            />
            <MetinAlani etiket="Kod" deger="STK-00042" onDegisti={() => {}} />
          </FormKarti>
          <FormKarti baslik="Fiyatlar">
            <MetinAlani etiket="Satış fiyatı" birim="₺" deger="1250,00" onDegisti={() => {}} />
            <NorvaButton
              etiket="Çakışmayla kaydet"
              onPressed={() => void container.read(kayit.notifier).ilkGonder({ durum: 409 })}
            />
          </FormKarti>
        </KayitFormKilidi>
        <NorvaButton
          etiket="İptal sayfası"
          onPressed={() =>
            void iptalAltSayfasiAc(overlays, {
              baslik: 'Makbuzu İptal Et',
              iptal,
              gorulen: 'MKB-2026-00042',
              icerik: (altBaslik) => ({
                altBaslik,
                onayEtiketi: 'İptal Et',
                basariMesaji: 'Belge iptal edildi.',
                ozet: <MesajKutusu ton="uyari" mesaj="Bu belge iptal edilecek. İptal geri alınamaz." />,
              }),
            })
          }
        />
      </FormSayfasi>
    </KayitKabugu>
  )
}
