/*
 * Pays out money in freely entered lines that refer to no document. The screen sets up form state
 * and saving for its route, and the inner view resolves the account and passes edits to the form's
 * notifier. Suppliers do not belong here: whether one comes with the route or is picked by hand,
 * the user is moved to the payment for purchases. Only the second way can ask first, since input
 * may be lost.
 */
import { useEffect, useEffectEvent } from 'react'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { onaySor } from '#common/widgets/yuzey/diyalog.tsx'
import { gorunurCariKartlariProvider } from '#product/core/menu_yetkileri.ts'
import { CariAlani, useFormCarisi } from '#product/shared/cari/cari_alani.tsx'
import { cariSec } from '#product/shared/cari/cari_sec.ts'
import { cariProvider } from '#product/shared/cari/cari_secenek_repository.ts'
import { KasaTutari } from '#product/shared/kasa/kasa_tutari.tsx'
import { Rotalar } from '#product/shared/rotalar.ts'
import { tediyeFormuProvider } from '../application/makbuz_formlari.ts'
import type { MakbuzSecenekleri } from '../model/makbuz_istegi.ts'
import { satirEkle, satirSil, type TediyeSatiri } from '../model/tediye_formu.ts'
import s from './makbuz.module.css'
import { type MakbuzCercevesi, MakbuzKabugu, useMakbuzCercevesi } from './makbuz_cercevesi.tsx'
import { MakbuzFormu } from './makbuz_formu.tsx'
import { TediyeSatirEditoru } from './tediye_satir_editoru.tsx'

/**
 * Asked only if something has been entered, because the move discards it.
 */
const saticiSorusu = {
  baslik: 'Satıcı ödemesine geçilsin mi?',
  mesaj: 'Satıcılara ödeme, açık alımları üzerinden yapılır. Bu forma girdikleriniz silinir.',
  evet: 'Geç',
  rol: 'delete',
} as const

/** Pays money out without reference to a document. Suppliers are paid for their purchases instead. */
export function TediyeEkrani({ cari }: { cari: string | undefined }) {
  // The route also identifies the form state, so a form opened for an account is kept apart from
  // the general one.
  const rota = cari === undefined ? '/tediye' : Rotalar.tediyeYap(cari)
  const form = tediyeFormuProvider(rota)
  const cerceve = useMakbuzCercevesi(rota, form)
  // Asked for at once, beside what the form offers.
  useWatchIf(cari === undefined ? undefined : cariProvider(cari))
  return (
    <MakbuzKabugu tur="tediye" cerceve={cerceve}>
      {(secenekler) => (
        <TediyeFormuGorunumu cari={cari} form={form} cerceve={cerceve} secenekler={secenekler} />
      )}
    </MakbuzKabugu>
  )
}

interface Ozellikler {
  cari: string | undefined
  form: ReturnType<typeof tediyeFormuProvider>
  cerceve: MakbuzCercevesi
  secenekler: MakbuzSecenekleri
}

function TediyeFormuGorunumu({ cari: rotadaki, cerceve, secenekler, ...o }: Ozellikler) {
  const container = useContainer()
  const overlays = useOverlays()
  const turler = useWatch(gorunurCariKartlariProvider)
  const form = useWatch(o.form)
  const islemler = container.read(o.form.notifier)
  const aliminTediyesineGit = useAliminTediyesi()
  const cari = useFormCarisi({
    secilen: form.cari,
    rotadaki: rotadaki === undefined ? undefined : cariProvider(rotadaki),
    varsayilan: secenekler.varsayilanCari,
  })
  const { cari: odenen } = cari
  // Set only for a supplier that the route names. One picked by hand goes through cariDegistir
  // below, which can ask before input is lost.
  const satici = rotadaki !== undefined && odenen?.tur === 'satici' ? odenen.id : undefined
  // The function for moving is a new one on every render. Wrapped like this it stays out of the
  // effect's dependencies, which would otherwise run the effect again and navigate repeatedly.
  const saticiyaGit = useEffectEvent((id: string) => aliminTediyesineGit(id))
  // Navigation is a side effect and must wait until rendering is done. It happens once the account
  // has loaded and its kind is known.
  useEffect(() => {
    if (satici !== undefined) saticiyaGit(satici)
  }, [satici])

  const cariDegistir = async () => {
    const secilen = await cariSec(overlays, turler, { ilk: odenen?.tur })
    // Closing the picker without a choice also lands in this branch, where nothing changes. A
    // supplier is never put into the form: the user either moves on, after agreeing if there is
    // input, or stays with the account as it was.
    if (secilen?.tur !== 'satici') {
      if (secilen) islemler.degistir({ cari: secilen })
    } else if (!form.girdiVar || (await onaySor(overlays, saticiSorusu))) aliminTediyesineGit(secilen.id)
  }
  // Finds the line by its own number, not by its position, so an edit still reaches the right line
  // after others were removed. The other lines are passed on unchanged.
  const satirDegistir = (no: number, alanlar: Partial<TediyeSatiri>) =>
    islemler.degistir({
      satirlar: form.satirlar.map((satir) => (satir.no === no ? { ...satir, ...alanlar } : satir)),
    })
  // Lines are keyed by their own number but labelled by position: with the first of three removed,
  // the others keep their editors and are shown as 1 and 2. The last remaining line cannot be
  // deleted, and line errors appear only after an attempt to save.
  return (
    <MakbuzFormu
      cerceve={cerceve}
      girdi={form}
      onDegisti={(alanlar) => islemler.degistir(alanlar)}
      cari={
        <CariAlani
          etiket="Ödenen Cari Hesap"
          cari={cari}
          denendi={form.denendi}
          turuyle
          onSec={turler.length > 0 ? () => void cariDegistir() : undefined}
        />
      }
      icerik={form.icerik(odenen, secenekler)}
      bekleniyor={cari.yukleniyor}
    >
      <section>
        <BolumBasligi baslik="Satırlar" />
        <div className={s.satirlar}>
          {form.satirlar.map((satir, sira) => (
            <TediyeSatirEditoru
              key={satir.no}
              sira={sira + 1}
              satir={satir}
              hesapId={form.satirHesabi(satir, secenekler)}
              hesaplar={secenekler.hesaplar}
              hata={form.denendi ? form.satirHatasi(satir, secenekler) : undefined}
              onDegisti={(alanlar) => satirDegistir(satir.no, alanlar)}
              onSil={
                form.satirlar.length > 1
                  ? () => islemler.degistir({ satirlar: satirSil(form.satirlar, satir.no) })
                  : undefined
              }
            />
          ))}
        </div>
      </section>
      <NorvaButton
        etiket="Satır Ekle"
        ikon={AppIcons.add}
        onPressed={() => islemler.degistir({ satirlar: satirEkle(form.satirlar) })}
      />
      <div className={s.toplam}>
        <span>Toplam</span>
        <KasaTutari tutar={form.toplam} yon="cikis" />
      </div>
    </MakbuzFormu>
  )
}

/** Puts the payment for a supplier's purchases in place of this page. */
function useAliminTediyesi(): (saticiId: string) => void {
  const router = useRouter()
  return (saticiId) => {
    const hedef = Rotalar.alimTediye(saticiId)
    // With no page beneath this one there is nothing to go back to, so the router goes straight to
    // the target.
    if (!router.canPop()) {
      router.go(hedef)
      return
    }
    void router.push(hedef)
    router.pop()
  }
}
