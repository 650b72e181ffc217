/*
 * Draws the open debts and lets the user say how much of each is paid, without keeping any state
 * of its own. `form` holds what was typed, `hesap` the rows, texts, errors and total to show for
 * it, and `borclar` the debts behind both. An edit is turned into changed form fields by
 * `toplamYaz` or `satirTutariYaz` and handed to `onDegisti`; the new figures come back through the
 * props. A row reports only its raw text or the picked account, and the section adds the debt's
 * id.
 */
import { alandaki } from '#common/core/kayit/alan_hatasi.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { HesapSecici } from '#product/shared/kasa/hesap_secici.tsx'
import type { ParaHesabi } from '#product/shared/kasa/para_hesabi.ts'
import { TutarAlani } from '#product/shared/kasa/tutar_alani.tsx'
import { tutarMetni } from '#product/shared/kasa/yazilan_tutar.ts'
import { type AcikBorclar, borcAdi, devirId } from '../model/acik_borc.ts'
import { kalanToplam, type OdemeFormu, satirTutariYaz, toplamYaz } from '../model/odeme_formu.ts'
import type { OdemeHesabi, OdemeSatiri } from '../model/odeme_hesabi.ts'
import type { OdemeTanimi } from '../model/odeme_tanimi.ts'
import s from './acik_borclar_bolumu.module.css'

interface Ozellikler {
  tanim: OdemeTanimi
  borclar: AcikBorclar
  /**
   * What the fields display, errors included; edits are worked out from `form` and `borclar`
   * instead.
   */
  hesap: OdemeHesabi
  hesaplar: readonly ParaHesabi[]
  form: OdemeFormu
  /**
   * Takes only the fields that change, so the owner has to merge them into the form it holds.
   */
  onDegisti: (alanlar: Partial<OdemeFormu>) => void
}

/** What is open, and how much of it is settled: by one total, or line by line. */
export function AcikBorclarBolumu({ tanim, borclar, hesap, hesaplar, form, onDegisti }: Ozellikler) {
  const kalan = kalanToplam(borclar)
  // Built ahead of the early return, since this warning has to show even when no row is left.
  const dusenler = hesap.dusenler && <MesajKutusu ton="uyari" mesaj={hesap.dusenler} />
  // Tests the computed rows, not `borclar.satirlar`: there can be a row to pay while that list is
  // empty, and then only the field for the total is left out.
  if (hesap.satirlar.length === 0) {
    return (
      <>
        {dusenler}
        <BosDurum mesaj={tanim.bos} ikon={AppIcons.kasa} />
      </>
    )
  }
  // The button for the full amount writes `kalan` as text through `toplamYaz`, the same way as a
  // typed total, so both are shared out alike. A picked account is spread over the existing
  // `satirHesaplari`; without that spread, choosing one for a second debt would drop the choice
  // made for the first.
  return (
    <section className={s.bolum}>
      <div className={s.baslik}>
        <h2>{tanim.baslik}</h2>
        <div className={s.kalan}>
          <span>Kalan {Bicim.para(kalan)}</span>
          {borclar.alacak.kurus > 0 && <span className={s.alacak}>Alacağı {Bicim.para(borclar.alacak)}</span>}
        </div>
      </div>
      {dusenler}
      <div>
        <NorvaButton
          etiket={`Tamamı · ${Bicim.tamPara(kalan)}`}
          kompakt
          onPressed={() => onDegisti(toplamYaz(form, borclar, tutarMetni(kalan)))}
        />
      </div>
      {borclar.satirlar.length > 0 && (
        <TutarAlani
          etiket={tanim.toplamEtiketi}
          aciklama="Girilen tutar belgelere sırayla paylaştırılır."
          deger={hesap.toplamMetni}
          hata={hesap.toplamHatasi}
          onDegisti={(metin) => onDegisti(toplamYaz(form, borclar, metin))}
        />
      )}
      {hesap.satirlar.map((satir) => (
        <BorcSatiri
          key={satir.borc.id}
          satir={satir}
          hesaplar={hesaplar}
          onTutar={(metin) => onDegisti(satirTutariYaz(form, borclar, satir.borc.id, metin))}
          onHesap={(id) => onDegisti({ satirHesaplari: { ...form.satirHesaplari, [satir.borc.id]: id } })}
        />
      ))}
      <BilgiSatiri etiket="Toplam" deger={hesap.toplam} toplam />
    </section>
  )
}

interface SatirOzellikleri {
  satir: OdemeSatiri
  hesaplar: readonly ParaHesabi[]
  onTutar: (metin: string) => void
  onHesap: (id: string) => void
}

/**
 * One debt with its amount. The account picker appears only once the parsed amount is above zero,
 * so an account error has no place to show before that.
 */
function BorcSatiri({ satir, hesaplar, onTutar, onHesap }: SatirOzellikleri) {
  // `metin` is the text as typed and feeds the field; `tutar` is the amount read from it and only
  // decides whether an account is asked for.
  const { borc, metin, tutar, hesapId, hata } = satir
  const { belgeNo, turEtiketi, vadeTarihi, aciklama, kalan } = borc
  // Names the group for assistive technology as well as the card, so the two cannot differ.
  const ad = borcAdi(borc)
  return (
    <NorvaCard>
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset has no box of its own here */}
      <div role="group" aria-label={ad} className={s.satir}>
        <div className={s.ust}>
          <div className={s.yazilar}>
            <span className={s.ad}>
              {ad}
              {belgeNo && <NorvaPill etiket={turEtiketi} ton="bilgi" />}
            </span>
            <span className={s.soluk}>
              {borc.id === devirId
                ? 'Bu ödeme hiçbir satışa bağlanmaz; satış kalanları değişmez.'
                : birlestir(vadeTarihi && `Vade ${Bicim.tarih(vadeTarihi)}`, aciklama)}
            </span>
          </div>
          <div className={s.kalan}>
            <span className={s.soluk}>Kalan</span>
            <span>{Bicim.para(kalan)}</span>
          </div>
        </div>
        <div className={s.alanlar}>
          <TutarAlani etiket="Tutar" deger={metin} hata={alandaki(hata, 'tutar')} onDegisti={onTutar} />
          {tutar.kurus > 0 && (
            <HesapSecici
              hesaplar={hesaplar}
              secili={hesapId}
              hata={alandaki(hata, 'hesap')}
              onSec={onHesap}
            />
          )}
        </div>
      </div>
    </NorvaCard>
  )
}
