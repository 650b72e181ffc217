/*
 * Lays out the part that receipt forms share and turns their inputs into the request that is
 * saved. The calling screen owns the inputs and passes its account field, its lines and the
 * content of the receipt; changes go back to it through one callback. The date, channel and note
 * are added to that content here, so a screen never builds a whole request itself. The save
 * actions stand outside the locks around the inputs.
 */
import type { ReactNode } from 'react'
import { dolu } from '#common/core/model/metin.ts'
import { bugunProvider } from '#common/core/veri/simdiki_an.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { TarihAlani } from '#common/widgets/alan/tarih_alani.tsx'
import { KayitEylemleri } from '#common/widgets/kayit/kayit_eylemleri.tsx'
import { KayitFormKilidi } from '#common/widgets/kayit/kayit_form_kilidi.tsx'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { Sutun, Sutunlar } from '#common/widgets/sayfa/sutunlar.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { KanalSecici } from '#product/shared/kasa/kanal_secici.tsx'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'
import type { MakbuzIcerigi } from '../model/makbuz_istegi.ts'
import type { MakbuzCercevesi } from './makbuz_cercevesi.tsx'

/** The inputs that all receipt forms have. */
interface Girdi {
  readonly kanal: OdemeKanali
  /**
   * Undefined until somebody picks a day, which lets the form follow the calendar past midnight.
   */
  readonly tarih?: Temporal.PlainDateTime | undefined
  readonly aciklama: string
}

interface Ozellikler {
  cerceve: MakbuzCercevesi
  girdi: Girdi
  /**
   * Receives only the fields that changed; the owner merges them into the rest.
   */
  onDegisti: (alanlar: Partial<Girdi>) => void
  cari: ReactNode
  /** The money account, where all lines may share one. */
  hesap?: ReactNode
  children: ReactNode
  /** For whom the receipt is and its lines, or what keeps the form from being saved. */
  icerik: MakbuzIcerigi | string
  /** Something that the form needs is still on its way. */
  bekleniyor: boolean | undefined
}

/** What all receipt forms look like: who, how and when, then the lines. */
export function MakbuzFormu({
  cerceve,
  girdi,
  onDegisti,
  cari,
  hesap,
  children,
  icerik,
  bekleniyor,
}: Ozellikler) {
  const bugun = useWatch(bugunProvider)
  const { istek: gonderilen } = useWatch(cerceve.kayit)
  // A chosen day wins, then the day of a receipt that was already sent, then today. A receipt sent
  // on 18.03 whose outcome is open thus still shows 18.03 after midnight.
  const { kanal, tarih = gonderilen?.tarih ?? bugun, aciklama } = girdi
  // A string is the reason why nothing can be saved and passes through unchanged.
  const istek = typeof icerik === 'string' ? icerik : { ...icerik, tarih, kanal, aciklama: dolu(aciklama) }
  return (
    <FormSayfasi>
      <Sutunlar>
        <Sutun>
          <KayitFormKilidi kayit={cerceve.kayit} soluk>
            {cari}
            <KanalSecici secili={kanal} onSec={(secilen) => onDegisti({ kanal: secilen })} />
            {hesap}
            <TarihAlani etiket="Tarih" deger={tarih} onChanged={(gun) => onDegisti({ tarih: gun })} />
          </KayitFormKilidi>
        </Sutun>
        <Sutun>
          <KayitFormKilidi kayit={cerceve.kayit} soluk>
            {children}
            <MetinAlani
              etiket="Açıklama"
              satirlar={[1, 2]}
              deger={aciklama}
              onDegisti={(metin) => onDegisti({ aciklama: metin })}
            />
          </KayitFormKilidi>
          <KayitEylemleri
            {...cerceve}
            etiket="Kaydet"
            rol="save"
            ikon={AppIcons.save}
            istek={bekleniyor ? undefined : istek}
          />
        </Sutun>
      </Sutunlar>
    </FormSayfasi>
  )
}
