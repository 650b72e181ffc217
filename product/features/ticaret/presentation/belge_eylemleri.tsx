/*
 * Works out what the save buttons of a form would send and hands it to KayitEylemleri. The form,
 * its totals, the account, the VAT default and the current day are watched and put together by
 * form.istek, so the request is built anew whenever one of them changes. A new document can get a
 * second button, which first asks for the payment and then adds it to the same request.
 */
import { bugunProvider } from '#common/core/veri/simdiki_an.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import type { KayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { KayitEylemleri } from '#common/widgets/kayit/kayit_eylemleri.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { gorunurKasaIslemleriProvider } from '#product/core/menu_yetkileri.ts'
import type { AcilanForm } from '../application/belge_formu_notifier.ts'
import type { TicaretTuru } from '../application/ticaret_turu.ts'
import { kdvBekleniyorProvider, varsayilanKdvProvider } from '../application/varsayilan_kdv.ts'
import type { BelgeIslemi } from '../model/belge_istegi.ts'
import { useBelgeCarisi } from './belge_carisi.ts'
import { odemeSor } from './odeme_sayfasi.tsx'

/** One open form. */
export interface FormOzellikleri {
  tur: TicaretTuru
  acilan: AcilanForm
}

/** The stock card that a new document was opened with. */
export interface IlkSatir {
  /** It is on its way: until it has its line, nothing is saved. */
  readonly bekleniyor: boolean
  /**
   * Shown beside the buttons until the first save attempt; after that the form's own messages take
   * its place.
   */
  readonly hata?: string | undefined
}

export interface KayitOzellikleri extends FormOzellikleri {
  cerceve: KayitCercevesi<BelgeIslemi, string>
  ilkSatir: IlkSatir
}

/** Saves the document, a new one also together with its payment: only with the totals on show. */
export function BelgeEylemleri({ tur, acilan, cerceve, ilkSatir }: KayitOzellikleri) {
  const container = useContainer()
  const overlays = useOverlays()
  const provider = tur.form(acilan)
  const form = useWatch(provider)
  const { cari } = useBelgeCarisi(tur, acilan)
  const { guncel } = useWatch(tur.toplamlar(acilan))
  // What the document needs from outside the form's own fields; araTutar is undefined as long as
  // there are no current totals.
  const ortam = {
    cari,
    varsayilanKdv: useWatch(varsayilanKdvProvider),
    kdvBekleniyor: useWatch(kdvBekleniyorProvider),
    araTutar: guncel?.araTutar,
    bugun: useWatch(bugunProvider),
  }
  // The request already sent, if there is one; its odeme tells the second button whether that
  // request included a payment.
  const { istek: gonderilen } = useWatch(cerceve.kayit)
  // A payment can be added only to a new document, and only by a user whose visible cash
  // operations include the one of this tur.
  const odemeVar = useWatch(gorunurKasaIslemleriProvider).includes(tur.odeme.islem) && !acilan.belgeId

  // Needs guncel, without which istek below is undefined. The answer is also written to the form,
  // so that the next time the sheet opens with it as onceki instead of empty. Returning undefined
  // means that the sheet was dismissed, and the form is then left as it was.
  const odemeSorulur = async () => {
    const odeme = await odemeSor(overlays, { tur, genelToplam: guncel!.tutar, onceki: form.odeme })
    if (!odeme) return undefined
    container.read(provider.notifier).degistir({ odeme: odeme.girdi })
    return { odeme: odeme.istek }
  }
  // Either the finished document or a string saying why there is none. The string is passed on as
  // it is, while a document is wrapped as { belge }, to which odemeSorulur's { odeme } is the
  // counterpart.
  const belge = form.istek(tur, ortam)
  return (
    <KayitEylemleri
      {...cerceve}
      etiket="Kaydet"
      rol="save"
      ikon={AppIcons.save}
      istek={ilkSatir.bekleniyor || !guncel ? undefined : typeof belge === 'string' ? belge : { belge }}
      mesaj={form.denendi ? undefined : ilkSatir.hata}
      ikinci={
        odemeVar
          ? {
              etiket: `Kaydet ve ${tur.odeme.eylem}`,
              ikon: AppIcons[tur.odeme.islem],
              sor: odemeSorulur,
              gonderilen: gonderilen?.odeme !== undefined,
            }
          : undefined
      }
    />
  )
}
