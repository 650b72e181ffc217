import { Bicim } from '#common/core/l10n/bicim.ts'
import { borcRengi } from '#common/widgets/temel/bakiye.tsx'
import { Ayrac, BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import type { BelgeTutarlari } from '../model/ticari_belge.ts'

/** How the total of a document comes about. */
export function ToplamSatirlari({
  tutarlar: { araTutar, iskonto, kdv, tutar },
  kdvEtiketi = 'KDV',
}: {
  tutarlar: BelgeTutarlari
  kdvEtiketi?: string
}) {
  return (
    <>
      <BilgiSatiri etiket="Ara Toplam" deger={Bicim.para(araTutar)} />
      <BilgiSatiri etiket="İskonto" deger={Bicim.para(iskonto)} />
      <BilgiSatiri etiket={kdvEtiketi} deger={Bicim.para(kdv)} />
      <Ayrac />
      <BilgiSatiri etiket="Genel Toplam" deger={Bicim.para(tutar)} toplam />
    </>
  )
}

interface OdemeOzellikleri {
  tur: BelgeTanimi
  tutarlar: BelgeTutarlari
  /** Nobody owes anything for a cancelled document. */
  iptal?: boolean
}

/** How much of a document is settled. */
export function OdemeSatirlari({ tur, tutarlar: { odenen, kalan }, iptal }: OdemeOzellikleri) {
  return (
    <>
      <BilgiSatiri etiket={tur.odeme.odenen} deger={Bicim.para(odenen)} renk="var(--basari-pill-yazi)" />
      <BilgiSatiri etiket="Kalan" deger={Bicim.para(kalan)} renk={iptal ? undefined : borcRengi(kalan)} />
    </>
  )
}
