import { useState } from 'react'
import { useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { Durumlu } from '#common/widgets/durumlu.tsx'
import { KayitKabugu } from '#common/widgets/kayit_kabugu.tsx'
import { useFormTaslagi } from '#common/widgets/use_form_taslagi.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import {
  cikisFormuGirdisiProvider,
  cikisFormuProvider,
  cikisTaslakAnahtari,
} from '../application/cikis_formu.ts'
import { CikisFormuGorunumu } from './cikis_formu_gorunumu.tsx'
import { CikisSonucu, type GonderilenCikis } from './cikis_sonucu.tsx'
import { useIslemCikisi } from './islem_cikisi.ts'

/** Checks a customer out; afterwards it shows what was paid back. */
export function CikisEkrani({ konaklamaId }: { konaklamaId: string }) {
  const anahtar = cikisTaslakAnahtari(konaklamaId)
  const cikis = useIslemCikisi(anahtar)
  const girdi = cikisFormuGirdisiProvider(konaklamaId)
  const kayit = useWatch(cikis.kayit)
  const bitti = kayit.asama === 'tamam'
  const formProvider = cikisFormuProvider(konaklamaId)
  // A stay that has ended has no form any more.
  const form = useWatchIf(bitti ? undefined : formProvider)
  const [gonderilen, setGonderilen] = useState<GonderilenCikis>()
  // Watched here, the inputs outlive a reload of the form.
  useWatch(girdi)
  useFormTaslagi({ anahtar, rota: Rotalar.cikis(konaklamaId), form: girdi, kayit: cikis.kayit })
  return (
    <KayitKabugu {...cikis} baslik={bitti ? 'Çıkış Kaydedildi' : 'Çıkış Yap'}>
      {form ? (
        <Durumlu deger={form} tekrar={formProvider}>
          {(veri) => (
            <CikisFormuGorunumu
              konaklamaId={konaklamaId}
              form={veri}
              cikis={cikis}
              onGonderiliyor={setGonderilen}
            />
          )}
        </Durumlu>
      ) : (
        <CikisSonucu kayit={kayit} konaklamaId={konaklamaId} gonderilen={gonderilen} />
      )}
    </KayitKabugu>
  )
}
