const sira = new Set<() => void>()

/** Runs small jobs one after the other, each in a task of its own, so that no touch has to wait for all of them. */
export function sirayla(is: () => void): void {
  if (sira.size === 0) setTimeout(siradaki)
  sira.add(is)
}

function siradaki(): void {
  const [ilk] = sira
  if (!ilk) return
  sira.delete(ilk)
  if (sira.size > 0) setTimeout(siradaki)
  ilk()
}
