/** Repeatable random whole numbers below `sinir`. */
export function zar(tohum: number) {
  let durum = tohum
  return (sinir: number): number => {
    durum = (durum * 48271) % 2147483647
    return durum % sinir
  }
}
