import { Para } from '#common/core/para/para.ts'

/** Spreads a total over open amounts: each in its order takes what it can, the later ones what is left. */
export function dagit(acikTutarlar: readonly Para[], toplam: Para): Para[] {
  let artan = Para.enBuyuk(toplam)
  return acikTutarlar.map((acik) => {
    const pay = Para.enKucuk(artan, Para.enBuyuk(acik))
    artan = artan.eksi(pay)
    return pay
  })
}
