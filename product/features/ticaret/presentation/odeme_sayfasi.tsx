/*
 * Asks in a sheet how a new document is paid and gives the answer back as a promise. The user's
 * input is kept as girdi, and on each render odemeIstegi turns it, together with the loaded
 * accounts and the grand total, into either a payment request or an error. Errors stay hidden
 * until the first attempt to save. Nothing is sent from here: the caller puts the request into the
 * save of the document.
 */
import { useState } from 'react'
import { alandaki } from '#common/core/kayit/alan_hatasi.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import type { Para } from '#common/core/para/para.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { ilkHatayaGit, uzunMetin } from '#common/widgets/alan/hatali_alan.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { AltYuzey } from '#common/widgets/yuzey/alt_yuzey.tsx'
import { odemeSecenekleriProvider } from '#product/features/kasa/application/kasa_provider.ts'
import { HesapSecici } from '#product/shared/kasa/hesap_secici.tsx'
import { KanalSecici } from '#product/shared/kasa/kanal_secici.tsx'
import { etkinHesap } from '#product/shared/kasa/para_hesabi.ts'
import { TutarAlani } from '#product/shared/kasa/tutar_alani.tsx'
import type { OdemeIstegi } from '../model/belge_istegi.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import { bosOdeme, type OdemeGirdisi, odemeIstegi, odemeTutari } from '../model/odeme_girdisi.ts'
import s from './ticaret.module.css'
import { useYarimSayfa } from './use_yarim_sayfa.ts'

/**
 * Both forms of one answer: istek is what gets sent, girdi is what the sheet needs to open again
 * with the same fields filled in.
 */
interface SorulanOdeme {
  readonly girdi: OdemeGirdisi
  readonly istek: OdemeIstegi
}

interface Soru {
  tur: BelgeTanimi
  genelToplam: Para
  /** What was answered before the document was refused. */
  onceki: OdemeGirdisi | undefined
}

/** Asks how a new document is settled at once. Nothing when the sheet is dismissed. */
export function odemeSor(overlays: Overlays, soru: Soru): Promise<SorulanOdeme | undefined> {
  // kapat serves as onTamam, so confirming closes the sheet and settles the promise with the
  // answer in one step.
  return overlays.open<SorulanOdeme>((kapat) => <OdemeSayfasi {...soru} onTamam={kapat} />)
}

interface Ozellikler extends Soru {
  onTamam: (odeme: SorulanOdeme) => void
}

/**
 * Without an earlier answer the fields start from bosOdeme.
 */
function OdemeSayfasi({ tur, genelToplam, onceki = bosOdeme, onTamam }: Ozellikler) {
  const hesaplarProvider = odemeSecenekleriProvider(tur.odeme.islem)
  const hesaplar = useWatch(hesaplarProvider)
  // onceki counts only for the first render; after that the sheet's own state leads.
  const [girdi, setGirdi] = useState(onceki)
  useYarimSayfa(girdi)
  const [denendi, setDenendi] = useState(false)
  // Merges into the latest state and not into the one of this render, so two changes in quick
  // succession do not undo each other. The inner onceki is that state, not the prop of the same
  // name.
  const yaz = (alanlar: Partial<OdemeGirdisi>) => setGirdi((onceki) => ({ ...onceki, ...alanlar }))
  // Falsy until there are accounts to show, which also hides the save button; then an object with
  // mesaj for an error, or the finished request. The amount field shows odemeTutari(girdi,
  // genelToplam), derived from the input and the total, so the amount need not have been typed.
  const odeme = hesaplar.shown && odemeIstegi(tur, girdi, hesaplar.shown, genelToplam)
  // The check for odeme has to come before the in operator, which throws on undefined.
  const gosterilen = denendi && odeme && 'mesaj' in odeme ? odeme : undefined
  // Marks the attempt first, so that a refused one makes the errors visible. The sheet is answered
  // only with a request that has no mesaj and with no hit from uzunMetin; otherwise the user is
  // taken to the first error and the sheet stays open.
  const kaydet = () => {
    setDenendi(true)
    if (odeme && !('mesaj' in odeme) && !uzunMetin()) onTamam({ girdi, istek: odeme })
    else ilkHatayaGit()
  }

  return (
    <AltYuzey
      baslik={tur.odeme.eylem}
      altBaslik={`Genel toplam ${Bicim.para(genelToplam)}`}
      alt={
        odeme && (
          <div className={s.alt}>
            <NorvaButton
              etiket={`Kaydet ve ${tur.odeme.eylem}`}
              rol="save"
              ikon={AppIcons[tur.odeme.islem]}
              tamGenislik
              onPressed={kaydet}
            />
          </div>
        )
      }
    >
      <Durumlu deger={hesaplar} tekrar={hesaplarProvider} eskisiYeter>
        {(veri) => (
          <div className={s.alanlar}>
            <KanalSecici zorunlu secili={girdi.kanal} onSec={(kanal) => yaz({ kanal })} />
            <HesapSecici
              etiket="Ödeme Hesabı"
              zorunlu
              hesaplar={veri.hesaplar}
              secili={etkinHesap(veri, girdi.kanal, girdi.hesapId)}
              onSec={(hesapId) => yaz({ hesapId })}
              hata={alandaki(gosterilen, 'hesap')}
            />
            <TutarAlani
              etiket={`${tur.odeme.ad} Tutarı`}
              deger={odemeTutari(girdi, genelToplam)}
              onDegisti={(tutar) => yaz({ tutar })}
              hata={alandaki(gosterilen, 'tutar')}
            />
            <MetinAlani
              etiket="Açıklama"
              enFazla={500}
              adiyla
              deger={girdi.aciklama}
              onDegisti={(aciklama) => yaz({ aciklama })}
            />
          </div>
        )}
      </Durumlu>
    </AltYuzey>
  )
}
