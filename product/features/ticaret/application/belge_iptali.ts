/*
 * Decides whether a document may be cancelled and gives the shared cancelling routine its steps:
 * read, check, send, ask whether it has happened, and add a hint to a refusal. The steps share one
 * repository, that of the document's kind.
 */
import { okunanda } from '#common/core/kayit/degisiklik.ts'
import { type Iptal, nedenYok } from '#common/core/kayit/iptal.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import { gecerliMakbuzlar, type TicariBelge } from '../model/ticari_belge.ts'
import type { TicaretTuru } from './ticaret_turu.ts'

/** Why a document cannot be cancelled at all, as its page shows it. */
export function odemeEngeli(
  { makbuzlariylaIptal }: TicaretTuru,
  { odenen }: TicariBelge,
): string | undefined {
  return makbuzlariylaIptal || odenen.kurus <= 0
    ? undefined
    : 'Tediyesi olan belge iptal edilemez; önce tediyeyi iptal edin.'
}

export const iadeVar = (belge: TicariBelge) => gecerliMakbuzlar(belge).some(({ iade }) => iade)

/** Cancels a document, a sale together with its receipts. */
export function belgeIptali(okuyan: Pick<Ref, 'read'>, tur: TicaretTuru, id: string): Iptal<TicariBelge> {
  const depo = okuyan.read(tur.repository)
  return {
    oku: () => depo.detay(id),
    denetle(neden, belge) {
      if (!neden) return nedenYok
      // The payment is named before the other obstacles, so a paid purchase that is already
      // cancelled still gets the payment message. A document without a stamp is refused like a
      // cancelled one.
      return odemeEngeli(tur, belge) ?? (belge.iptal || !belge.damga ? 'Bu belge iptal edilemez.' : undefined)
    },
    gonder: (neden, belge) => depo.iptal(belge, neden),
    iptalMi: () => okunanda(depo.detay(id), ({ iptal }) => iptal),
    hataEki: (belge) =>
      iadeVar(belge) ? 'Önce iadeyi ve tahsilatı ayrı ayrı iptal edin, sonra satışı.' : undefined,
  }
}
