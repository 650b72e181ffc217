/*
 * Shows one stay as a card and offers the operations that its state and the user's visible menu
 * entries allow. The card and the action sheet both draw on the same `islemler` and on
 * `devamEdiyorMu`, so they agree on whether the stay is going on. The calendar button opens the
 * payment change directly; the other button opens a sheet whose result is the chosen action as a
 * function, which runs once the sheet has given it back.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import type { PillTonu } from '#common/theme/renk_rolleri.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { borcRengi } from '#common/widgets/temel/bakiye.tsx'
import { BilgiSatiri, BilgiSatirlari } from '#common/widgets/temel/bilgi_satiri.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { NorvaIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { EylemListesi } from '#common/widgets/yuzey/eylem_sec.tsx'
import { NorvaAltSayfa } from '#common/widgets/yuzey/norva_alt_sayfa.tsx'
import { gorunurKonaklamaIslemleriProvider, type KonaklamaIslemi } from '#product/core/menu_yetkileri.ts'
import { usePdfPaylas } from '#product/shared/belge/pdf_paylas.ts'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { konaklamaRepositoryProvider } from '../application/konaklama_provider.ts'
import {
  type AktifKonaklama,
  devamEdiyorMu,
  type KonaklamaDurum,
  konaklamaDurumEtiketleri,
  odemePeriyotEtiketleri,
  yerEtiketi,
} from '../model/konaklama_modelleri.ts'
import { useKonaklamaIptal } from './konaklama_iptal_sayfasi.tsx'
import s from './musteri_konaklama.module.css'
import { odemeDegistirAc } from './odeme_degistir_sayfasi.tsx'

/**
 * The record type asks for a tone for every `KonaklamaDurum`, so a new status does not compile
 * until it has one.
 */
export const durumTonlari: Readonly<Record<KonaklamaDurum, PillTonu>> = {
  devamEdiyor: 'basari',
  ayrildi: 'notr',
  borcluAyrildi: 'hata',
}

/** A stay of the customer with everything that can be done to it. */
export function AktifKonaklamaKarti({ konaklama }: { konaklama: AktifKonaklama }) {
  const overlays = useOverlays()
  // Watched, not read once, so the card renders again when the visible operations change.
  const islemler = useWatch(gorunurKonaklamaIslemleriProvider)
  const islemSec = useIslemSec(konaklama, islemler)
  // `durum` can be undefined for a stay taken from a list. Then no status pill appears, yet
  // `devamEdiyorMu` counts the stay as going on and the payment button can still show.
  const { durum, girisTarihi, periyot, sonrakiOdemeTarihi, kalanBorc } = konaklama
  return (
    <NorvaCard>
      <div className={s.ust}>
        {durum && <NorvaPill etiket={konaklamaDurumEtiketleri[durum]} ton={durumTonlari[durum]} />}
        <span className={s.dugmeler}>
          {devamEdiyorMu(konaklama) && islemler.includes('odemeDegistir') && (
            <NorvaIkonDugmesi
              ikon={AppIcons.tarih}
              etiket="Ödeme Periyodu / Tarihi"
              rol="create"
              onPressed={() => void odemeDegistirAc(overlays, konaklama)}
            />
          )}
          <NorvaIkonDugmesi
            ikon={AppIcons.more}
            etiket="Konaklama işlemleri"
            onPressed={() => void islemSec()}
          />
        </span>
      </div>
      <BilgiSatirlari>
        <BilgiSatiri ikon={VyIkonlari.roomLocation} etiket="Yer" deger={yerEtiketi(konaklama)} />
        <BilgiSatiri ikon={AppIcons.tarih} etiket="Giriş Tarihi" deger={Bicim.tarih(girisTarihi)} />
        <BilgiSatiri
          ikon={AppIcons.periyot}
          etiket="Ödeme Periyodu"
          deger={periyot && odemePeriyotEtiketleri[periyot]}
        />
        <BilgiSatiri ikon={AppIcons.tarih} etiket="Sonraki Ödeme" deger={Bicim.tarih(sonrakiOdemeTarihi)} />
        <BilgiSatiri ikon={AppIcons.kasa} etiket="Kalan Borç" deger={kalanBorc} renk={borcRengi(kalanBorc)} />
      </BilgiSatirlari>
      {konaklama.gecikmeVar && (
        <div className={s.gecikme}>
          <NorvaPill etiket="Gecikmiş" ton="uyari" />
        </div>
      )}
    </NorvaCard>
  )
}

/** Lets the user choose what to do, and does it. A stay that has ended can only be shared or cancelled. */
function useIslemSec(konaklama: AktifKonaklama, islemler: readonly KonaklamaIslemi[]): () => Promise<void> {
  // The hooks are called here, during render, because the returned function runs later from a
  // press, where hooks may not be called.
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  const pdfPaylas = usePdfPaylas()
  const iptalEt = useKonaklamaIptal()
  const { konaklamaId, musteriAdi } = konaklama
  // Gates check-out and the change of room together with `islemler`. For a stay with `durum`
  // 'ayrildi' and the operations 'cikis' and 'iptal', the sheet offers the PDF and the
  // cancellation but no check-out. The PDF button depends on neither.
  const suruyor = devamEdiyorMu(konaklama)
  // Kept as a function and handed to `pdfPaylas` as such, so rendering the card starts no request.
  const ozetPdf = () => container.read(konaklamaRepositoryProvider).ozetPdf(konaklamaId, musteriAdi)
  return async () => {
    // The type argument says what closing yields: a function to run, or nothing. Buttons pass
    // their action to `kapat` and do not run it themselves, which keeps navigation and further
    // dialogs out of the sheet's own handlers. The title uses `||` because `yerEtiketi` gives ''
    // and not undefined when no place is known.
    const islem = await overlays.open<() => Promise<unknown>>((kapat) => (
      <NorvaAltSayfa
        baslik={yerEtiketi(konaklama) || 'Konaklama'}
        altBaslik={musteriAdi}
        anaEtiket="Kapat"
        anaRol="secondary"
        anaEylem={() => kapat()}
        ikincilEtiket="İptal"
      >
        <EylemListesi>
          {suruyor && islemler.includes('cikis') && (
            <NorvaButton
              etiket="Çıkış Yap"
              ikon={AppIcons.logout}
              tamGenislik
              onPressed={() => kapat(() => router.push(Rotalar.cikis(konaklamaId)))}
            />
          )}
          {suruyor && islemler.includes('odaDegistir') && (
            <NorvaButton
              etiket="Oda Değiştir"
              ikon={VyIkonlari.room}
              tamGenislik
              onPressed={() => kapat(() => router.push(Rotalar.odaDegistir(konaklamaId)))}
            />
          )}
          <NorvaButton
            etiket="Konaklama Özetini Paylaş (PDF)"
            ikon={AppIcons.paylas}
            tamGenislik
            onPressed={() => kapat(() => pdfPaylas(ozetPdf))}
          />
          {islemler.includes('iptal') && (
            <NorvaButton
              etiket="İptal Et"
              ikon={AppIcons.cancel}
              rol="delete"
              tamGenislik
              onPressed={() => kapat(() => iptalEt(konaklama))}
            />
          )}
        </EylemListesi>
      </NorvaAltSayfa>
    ))
    // Choosing "Oda Değiştir" makes `islem` the function that pushes the route, and it runs here.
    // "Kapat" calls `kapat` with no argument, so `islem` is undefined and nothing happens.
    // Awaiting the action keeps the returned promise open until it has finished.
    await islem?.()
  }
}
