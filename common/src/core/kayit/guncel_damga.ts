import { Basarili, Basarisiz, type Sonuc } from '../errors/sonuc.ts'

/**
 * Changes or deletes a record as the user has seen it. A file or picture that was added since may have changed its
 * stamp, too: that is no reason to refuse. `surumu` gives all of a record that the change could undo.
 */
export async function guncelDamgayla<K, R>(
  gorulen: K,
  gonder: (kayit: K) => Promise<Sonuc<R>>,
  oku: () => Promise<Sonuc<K>>,
  surumu: (kayit: K) => string,
): Promise<Sonuc<R>> {
  const sonuc = await gonder(gorulen)
  if (!(sonuc instanceof Basarisiz) || sonuc.hata.statusCode !== 409) return sonuc
  const guncel = await oku()
  const ayni = guncel instanceof Basarili && surumu(guncel.deger) === surumu(gorulen)
  return ayni ? gonder(guncel.deger) : sonuc
}
