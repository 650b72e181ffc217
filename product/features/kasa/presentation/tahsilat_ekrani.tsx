/*
 * Takes payments against open debts: collections from customers, or payments to suppliers for
 * their purchases. The outer component waits for the debts if a sum was asked for, the page sets
 * up the form state and the frame for saving, and the inner view combines the two with the options
 * offered. Typed values live in the form provider, while lines, totals and errors are worked out
 * again from them and the current debts. What results is either a request or the reason why there
 * is none.
 */
import { useState } from 'react'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { TazeKayit } from '#common/widgets/kayit/taze_kayit.tsx'
import { BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { CariAlani, useFormCarisi } from '#product/shared/cari/cari_alani.tsx'
import { cariSec } from '#product/shared/cari/cari_sec.ts'
import { cariProvider } from '#product/shared/cari/cari_secenek_repository.ts'
import { HesapSecici } from '#product/shared/kasa/hesap_secici.tsx'
import { makbuzTuruEtiketleri } from '#product/shared/kasa/makbuz_turu.ts'
import { etkinHesap, hesapYok } from '#product/shared/kasa/para_hesabi.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { acikKalemlerProvider } from '../application/kasa_provider.ts'
import { odemeFormuProvider } from '../application/makbuz_formlari.ts'
import { istekToplami, type MakbuzIcerigi, type MakbuzSecenekleri } from '../model/makbuz_istegi.ts'
import { OdemeFormu } from '../model/odeme_formu.ts'
import { odemeHesabi } from '../model/odeme_hesabi.ts'
import { alimTediyeTanimi, type OdemeKonumu, tahsilatTanimi } from '../model/odeme_tanimi.ts'
import { AcikBorclarBolumu } from './acik_borclar_bolumu.tsx'
import { type MakbuzCercevesi, MakbuzKabugu, useMakbuzCercevesi } from './makbuz_cercevesi.tsx'
import { MakbuzFormu } from './makbuz_formu.tsx'
import { MakbuzKalemleri } from './makbuz_kalemleri.tsx'

/** Takes money for what a customer owes, or pays a supplier for purchases. */
export function TahsilatEkrani(konum: OdemeKonumu) {
  // Without a requested sum there is nothing to spread over the debts, so the form opens at once.
  const [acildi, setAcildi] = useState(konum.tutar === undefined)
  // Once the form is open nothing is watched here, so a later reload of the debts cannot put the
  // waiting page back in place of the form.
  const beklenen = acildi ? undefined : acikKalemlerProvider(konum)
  const borclar = useWatchIf(beklenen)
  if (!beklenen) return <OdemeSayfasi {...konum} />
  // The sum that is asked for stands in the form from its first moment, for what is open by then: nobody has typed it.
  if (borclar?.current && !borclar.loading) setAcildi(true)
  // Only waiting and errors are shown here; the content stays empty because the next render opens
  // the form.
  return (
    <TazeKayit kayit={beklenen} baslik={makbuzTuruEtiketleri[konum.tur]} liste="/finans/defter">
      {() => undefined}
    </TazeKayit>
  )
}

function OdemeSayfasi(konum: OdemeKonumu) {
  const { tur, cari, alis: alisId, tutar } = konum
  const rota =
    tur === 'tahsilat' ? Rotalar.tahsilat({ cariHesapId: cari, tutar }) : Rotalar.alimTediye(cari, { alisId })
  const form = odemeFormuProvider(konum)
  const cerceve = useMakbuzCercevesi(rota, form)
  // Asked for at once, beside what the form offers.
  const onceden = useWatch(cerceve.kayit).asama === 'tamam' ? undefined : cari
  // After a successful save the account is no longer asked for in advance.
  useWatchIf(onceden === undefined ? undefined : cariProvider(onceden))
  useWatchIf(acikKalemlerProvider({ ...konum, cari: onceden }))
  return (
    <MakbuzKabugu tur={tur} cerceve={cerceve}>
      {(secenekler) => (
        <OdemeFormuGorunumu konum={konum} form={form} cerceve={cerceve} secenekler={secenekler} />
      )}
    </MakbuzKabugu>
  )
}

interface Ozellikler {
  konum: OdemeKonumu
  form: ReturnType<typeof odemeFormuProvider>
  cerceve: MakbuzCercevesi
  secenekler: MakbuzSecenekleri
}

/**
 * The rest object keeps the form's provider, so that the name form is free for its current value.
 */
function OdemeFormuGorunumu({ konum, cerceve, secenekler, ...o }: Ozellikler) {
  const { tur, cari: rotadaki, alis } = konum
  const container = useContainer()
  const overlays = useOverlays()
  const tanim = tur === 'tahsilat' ? tahsilatTanimi : alimTediyeTanimi
  const form = useWatch(o.form)
  const islemler = container.read(o.form.notifier)
  // The account picked in the form, the one from the route and the default are resolved together.
  // One given by the route that fails to load is not replaced by the default.
  const cari = useFormCarisi({
    secilen: form.cari,
    rotadaki: rotadaki === undefined ? undefined : cariProvider(rotadaki),
    varsayilan: secenekler.varsayilanCari,
  })
  const cariId = cari.cari?.id
  // Built from the account in effect, which may differ from the route's, so that changing the
  // customer also changes the debts.
  const borclarProvider = acikKalemlerProvider({ ...konum, cari: cariId })
  const borclar = useWatchIf(borclarProvider)
  // A form that comes back with its outcome open shows what was sent: the debts may have changed since.
  const { istek: acikIstek } = useWatch(cerceve.kayit)
  // Undefined until debts have arrived. It is not stored, so new debts are taken into account
  // without any step to update the form.
  const hesap = borclar?.value && odemeHesabi(form, tanim, borclar.value, secenekler)

  const hesapId = etkinHesap(secenekler, form.kanal, form.hesapId)

  const cariDegistir = async () => {
    const secilen = await cariSec(overlays, [tanim.cariTuru])
    if (!secilen) return
    // Amounts belong to the debts of one account, so they return to the values of a new form in
    // the same change that sets the account. Channel, date, money account and note are kept.
    const { toplam, tutarlar, dusenler, satirHesaplari } = new OdemeFormu()
    islemler.degistir({ cari: secilen, toplam, tutarlar, dusenler, satirHesaplari })
  }
  // The first obstacle wins: no account, then debts that are missing or outdated, then an error in
  // the amounts. Checking outdated matters because old debts can still be on screen after a failed
  // reload, and a receipt must not be built on them.
  const icerik = (): MakbuzIcerigi | string => {
    if (cariId === undefined) return tanim.cariYok
    if (!hesap || borclar?.outdated) return tanim.alinamadi
    return hesap.hata ?? { tur, cariHesapId: cariId, kalemler: hesap.kalemler }
  }

  // While an outcome is open, the sent lines and their total replace the editable debts. Otherwise
  // the debts stay visible during a reload, and saving waits only if none are there yet. The
  // supplier can be changed unless both it and a purchase came with the route.
  return (
    <MakbuzFormu
      cerceve={cerceve}
      girdi={form}
      onDegisti={(alanlar) => islemler.degistir(alanlar)}
      cari={
        <CariAlani
          etiket={tanim.cariEtiketi}
          cari={cari}
          denendi={form.denendi}
          onSec={rotadaki === undefined || alis === undefined ? () => void cariDegistir() : undefined}
        />
      }
      hesap={
        <HesapSecici
          hesaplar={secenekler.hesaplar}
          secili={hesapId}
          onSec={(secilen) => islemler.degistir({ hesapId: secilen })}
          hata={form.denendi && !hesapId ? hesapYok.mesaj : undefined}
        />
      }
      icerik={icerik()}
      bekleniyor={cari.yukleniyor || (borclar?.loading && !borclar.current)}
    >
      {acikIstek ? (
        <>
          <MakbuzKalemleri istek={acikIstek} hesaplar={secenekler.hesaplar} />
          <BilgiSatiri etiket="Toplam" deger={istekToplami(acikIstek)} toplam />
        </>
      ) : (
        borclar &&
        borclarProvider && (
          <Durumlu deger={borclar} tekrar={borclarProvider} eskisiKalsin kompakt>
            {(veri) =>
              hesap && (
                <AcikBorclarBolumu
                  tanim={tanim}
                  borclar={veri}
                  hesap={hesap}
                  hesaplar={secenekler.hesaplar}
                  form={form}
                  onDegisti={(alanlar) => islemler.degistir(alanlar)}
                />
              )
            }
          </Durumlu>
        )
      )}
    </MakbuzFormu>
  )
}
