/*
 * Opens a sheet that resolves to one printer, or to nothing when it is dismissed. yaziciSec hands
 * the overlay's close function down as onSec, so a tapped row and an automatic choice end the same
 * way: the sheet closes with that printer. The sheet watches the provider in secenekler and either
 * settles the matter itself or lists the printers for the user.
 */
import { useEffect } from 'react'
import type { YaziciKipi } from '#common/ekranlar/profil/yazici_tercihleri.ts'
import type { AsyncProvider } from '#common/platform/durum/provider.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { Yukleniyor } from '#common/widgets/temel/norva_bekliyor.tsx'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { AltYuzey, YuzeySatirlari } from '#common/widgets/yuzey/alt_yuzey.tsx'
import { yaziciKipleri } from './etiket_sonucu.ts'
import type { YaziciSecenegi } from './yazdirma_isleri.ts'
import { varsayilanYazici, type YaziciSecenekleri } from './yazici_secenekleri.ts'

interface Secim {
  kip: YaziciKipi
  secenekler: AsyncProvider<YaziciSecenekleri>
  /** The user wants to see the list, also where there is nothing to choose. */
  elle?: boolean
}

/** Lets the user choose a printer, unless it is clear which one. Gives nothing when dismissed. */
export function yaziciSec(overlays: Overlays, secim: Secim): Promise<YaziciSecenegi | undefined> {
  return overlays.open<YaziciSecenegi>((kapat) => <YaziciSecimSayfasi {...secim} onSec={kapat} />)
}

export const yaziciYokMesaji = (kip: YaziciKipi) =>
  `Tanımlı ${yaziciKipleri[kip].ad.toLocaleLowerCase('tr')} yazıcısı yok. Yazıcıyı bilgisayarda Tanımlar › Yazıcı › Yazıcı Tanımı'ndan ekleyin.`

function YaziciSecimSayfasi({
  kip,
  secenekler,
  elle,
  onSec,
}: Secim & { onSec: (yazici: YaziciSecenegi) => void }) {
  const durum = useWatch(secenekler)
  // Labels differ in their paper, so among several printers the last one need not be the right one.
  const sorulur = elle || (kip === 'etiket' && durum.current?.yazicilar.length !== 1)
  // Undefined as long as the user has to be asked or nothing has loaded. For 'etiket' a list of
  // one gives that printer, while a list of two, or none yet (undefined !== 1), leaves the choice
  // open. For any other kip a remembered printer among three is taken without asking, unless elle
  // is set.
  const belli = sorulur || !durum.current ? undefined : varsayilanYazici(durum.current)
  // Closing waits for an effect because it changes state outside this component, which must not
  // happen during a render. Until then the sheet shows Yukleniyor, not a list that would vanish at
  // once.
  useEffect(() => {
    if (belli) onSec(belli)
  }, [belli, onSec])
  const ikon = kip === 'fis' ? AppIcons.receiptPrint : AppIcons.labelPrint
  return (
    <AltYuzey baslik="Yazıcı Seç">
      {belli ? (
        <Yukleniyor />
      ) : (
        <Durumlu deger={durum} tekrar={secenekler}>
          {({ yazicilar, hatirlanan }) =>
            yazicilar.length === 0 ? (
              <BosDurum mesaj={yaziciYokMesaji(kip)} ikon={ikon} />
            ) : (
              <YuzeySatirlari>
                {yazicilar.map((yazici) => (
                  <NorvaSatir
                    key={yazici.id}
                    onEk={<NorvaIcon ikon={ikon} boyut={20} />}
                    baslik={yazici.ad}
                    yanEk={
                      yazici === hatirlanan && <NorvaIcon ikon={AppIcons.check} boyut={20} etiket="Seçili" />
                    }
                    onTap={() => onSec(yazici)}
                  />
                ))}
              </YuzeySatirlari>
            )
          }
        </Durumlu>
      )}
    </AltYuzey>
  )
}
