import { Bicim } from '#common/core/l10n/bicim.ts'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { CariAlani, useFormCarisi } from '#product/shared/cari/cari_alani.tsx'
import { cariSec } from '#product/shared/cari/cari_sec.ts'
import { cariProvider } from '#product/shared/cari/cari_secenek_repository.ts'
import { HesapSecici } from '#product/shared/kasa/hesap_secici.tsx'
import type { MakbuzTuru } from '#product/shared/kasa/makbuz_turu.ts'
import { etkinHesap } from '#product/shared/kasa/para_hesabi.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { acikAlimlarProvider, acikBorclarProvider } from '../application/kasa_provider.ts'
import { odemeFormuProvider } from '../application/makbuz_formlari.ts'
import { istekToplami, type MakbuzIcerigi, type MakbuzSecenekleri } from '../model/makbuz_istegi.ts'
import { odemeHesabi } from '../model/odeme_hesabi.ts'
import { alimTediyeTanimi, tahsilatTanimi } from '../model/odeme_tanimi.ts'
import { AcikBorclarBolumu } from './acik_borclar_bolumu.tsx'
import { type MakbuzCercevesi, MakbuzKabugu, useMakbuzCercevesi } from './makbuz_cercevesi.tsx'
import { MakbuzFormu } from './makbuz_formu.tsx'
import { MakbuzKalemleri } from './makbuz_kalemleri.tsx'

interface Konum {
  tur: MakbuzTuru
  cari: string | undefined
  /** The only purchase to pay. */
  alis?: string | undefined
}

/** Takes money for what a customer owes, or pays a supplier for purchases. */
export function TahsilatEkrani(konum: Konum) {
  const { tur, cari, alis } = konum
  const rota =
    tur === 'tahsilat' ? Rotalar.tahsilat({ cariHesapId: cari }) : Rotalar.alimTediye(cari, { alisId: alis })
  const form = odemeFormuProvider(rota)
  const cerceve = useMakbuzCercevesi(rota, form)
  // Asked for at once, beside what the form offers.
  const onceden = useWatch(cerceve.kayit).asama === 'tamam' ? undefined : cari
  useWatchIf(onceden === undefined ? undefined : cariProvider(onceden))
  useWatchIf(acikProvider(konum, onceden))
  return (
    <MakbuzKabugu tur={tur} cerceve={cerceve}>
      {(secenekler) => (
        <OdemeFormuGorunumu {...konum} form={form} cerceve={cerceve} secenekler={secenekler} />
      )}
    </MakbuzKabugu>
  )
}

/** What an account owes, or is owed for purchases. */
function acikProvider({ tur, alis: alisId }: Pick<Konum, 'tur' | 'alis'>, cariId: string | undefined) {
  if (cariId === undefined) return undefined
  return tur === 'tahsilat' ? acikBorclarProvider(cariId) : acikAlimlarProvider({ cariId, alisId })
}

interface Ozellikler extends Konum {
  form: ReturnType<typeof odemeFormuProvider>
  cerceve: MakbuzCercevesi
  secenekler: MakbuzSecenekleri
}

function OdemeFormuGorunumu({ tur, cari: rotadaki, alis, cerceve, secenekler, ...o }: Ozellikler) {
  const container = useContainer()
  const overlays = useOverlays()
  const tanim = tur === 'tahsilat' ? tahsilatTanimi : alimTediyeTanimi
  const form = useWatch(o.form)
  const islemler = container.read(o.form.notifier)
  const cari = useFormCarisi({
    secilen: form.cari,
    rotadaki: rotadaki === undefined ? undefined : cariProvider(rotadaki),
    varsayilan: secenekler.varsayilanCari,
  })
  const cariId = cari.cari?.id
  const borclarProvider = acikProvider({ tur, alis }, cariId)
  const borclar = useWatchIf(borclarProvider)
  const { asama, istek, tekrar } = useWatch(cerceve.kayit)
  // While an outcome is open, what was sent stays on show: the debts may have changed since.
  const acikIstek = asama === 'belirsiz' || tekrar ? istek : undefined
  const hesap = borclar?.value && odemeHesabi(form, tanim, borclar.value, secenekler)

  const cariDegistir = async () => {
    const secilen = await cariSec(overlays, [tanim.cariTuru])
    if (secilen) islemler.degistir({ cari: secilen, toplam: undefined, tutarlar: {}, satirHesaplari: {} })
  }
  const icerik = (): MakbuzIcerigi | string => {
    if (cariId === undefined) return tanim.cariYok
    if (!hesap || borclar?.outdated) return tanim.alinamadi
    return hesap.hata ?? { tur, cariHesapId: cariId, kalemler: hesap.kalemler }
  }

  return (
    <MakbuzFormu
      cerceve={cerceve}
      girdi={form}
      onDegisti={(alanlar) => islemler.degistir(alanlar)}
      cari={
        <CariAlani
          etiket={tanim.cariEtiketi}
          cari={cari}
          onSec={rotadaki === undefined || alis === undefined ? () => void cariDegistir() : undefined}
        />
      }
      hesap={
        <HesapSecici
          hesaplar={secenekler.hesaplar}
          secili={etkinHesap(secenekler, form.kanal, form.hesapId)}
          onSec={(hesapId) => islemler.degistir({ hesapId })}
        />
      }
      icerik={icerik()}
      bekleniyor={cari.yukleniyor || (borclar?.loading && !borclar.current)}
    >
      {acikIstek ? (
        <>
          <MakbuzKalemleri istek={acikIstek} hesaplar={secenekler.hesaplar} />
          <BilgiSatiri etiket="Toplam" deger={Bicim.para(istekToplami(acikIstek))} toplam />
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
