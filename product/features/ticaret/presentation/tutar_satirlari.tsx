import { birlestir } from '#common/core/l10n/birlestir.ts'
import { borcRengi } from '#common/widgets/temel/bakiye.tsx'
import { Ayrac, BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import { sayiMetni } from '../model/ondalik.ts'
import { type BelgeTutarlari, type MaliKalem, maliKalemEtiketleri } from '../model/ticari_belge.ts'

/** "KDV (%20)", with its note, if it has one. */
function kalemEtiketi({ tur, oran, aciklama }: MaliKalem, kdvOraniGizli: boolean): string {
  const oranli = oran !== undefined && !(kdvOraniGizli && tur === 'kdv')
  const ad = [tur && maliKalemEtiketleri[tur], oranli && `(%${sayiMetni(oran)})`]
  return birlestir(ad.filter(Boolean).join(' '), aciklama) || '—'
}

interface ToplamOzellikleri {
  tutarlar: BelgeTutarlari
  /** The tax rate stands in a field beside them. */
  kdvOraniGizli?: boolean
}

/** How the total of a document comes about. */
export function ToplamSatirlari({
  tutarlar: { araTutar, kalemler, tutar },
  kdvOraniGizli = false,
}: ToplamOzellikleri) {
  return (
    <>
      <BilgiSatiri etiket="Ara Toplam" deger={araTutar} />
      {kalemler.map((kalem, sira) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they have nothing else that tells them apart
        <BilgiSatiri key={sira} etiket={kalemEtiketi(kalem, kdvOraniGizli)} deger={kalem.tutar} />
      ))}
      <Ayrac />
      <BilgiSatiri etiket="Genel Toplam" deger={tutar} toplam />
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
      <BilgiSatiri etiket={tur.odeme.odenen} deger={odenen} renk="var(--basari-pill-yazi)" />
      <BilgiSatiri etiket="Kalan" deger={kalan} renk={iptal ? undefined : borcRengi(kalan)} />
    </>
  )
}
