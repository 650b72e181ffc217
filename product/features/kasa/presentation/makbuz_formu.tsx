import type { ReactNode } from 'react'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { TarihAlani } from '#common/widgets/alan/tarih_alani.tsx'
import { KayitFormKilidi } from '#common/widgets/kayit/kayit_form_kilidi.tsx'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { Sutun, Sutunlar } from '#common/widgets/sayfa/sutunlar.tsx'
import { KanalSecici } from '#product/shared/kasa/kanal_secici.tsx'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'
import type { MakbuzIstegi } from '../model/makbuz_istegi.ts'
import type { MakbuzCercevesi } from './makbuz_cercevesi.tsx'
import { MakbuzEylemleri } from './makbuz_eylemleri.tsx'

/** The inputs that all receipt forms have. */
interface Girdi {
  readonly kanal: OdemeKanali
  readonly tarih: Temporal.PlainDateTime
  readonly aciklama: string
  readonly denendi: boolean
}

interface Ozellikler {
  cerceve: MakbuzCercevesi
  girdi: Girdi
  onDegisti: (alanlar: Partial<Girdi>) => void
  /** For whom the receipt is. */
  cari: ReactNode
  /** The money account, where all lines may share one. */
  hesap?: ReactNode
  /** The lines. */
  children: ReactNode
  /** The receipt, or what keeps the form from being saved. */
  istek: MakbuzIstegi | string
  /** Something that the form needs is still on its way. */
  bekleniyor: boolean | undefined
}

/** What all receipt forms look like: who, how and when, then the lines. */
export function MakbuzFormu({ cerceve, girdi, onDegisti, cari, hesap, children, ...kayit }: Ozellikler) {
  return (
    <FormSayfasi>
      <Sutunlar>
        <Sutun>
          <KayitFormKilidi kayit={cerceve.kayit} soluk>
            {cari}
            <KanalSecici secili={girdi.kanal} onSec={(kanal) => onDegisti({ kanal })} />
            {hesap}
            <TarihAlani etiket="Tarih" deger={girdi.tarih} onChanged={(tarih) => onDegisti({ tarih })} />
          </KayitFormKilidi>
        </Sutun>
        <Sutun>
          <KayitFormKilidi kayit={cerceve.kayit} soluk>
            {children}
            <MetinAlani
              etiket="Açıklama"
              satirlar={[1, 2]}
              deger={girdi.aciklama}
              onDegisti={(aciklama) => onDegisti({ aciklama })}
            />
          </KayitFormKilidi>
          <MakbuzEylemleri
            {...kayit}
            cerceve={cerceve}
            denendi={girdi.denendi}
            onDenendi={() => onDegisti({ denendi: true })}
          />
        </Sutun>
      </Sutunlar>
    </FormSayfasi>
  )
}
