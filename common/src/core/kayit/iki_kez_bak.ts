import { provider } from '#common/platform/durum/provider.ts'

/** How long to wait, in ms, before a record is read once more that an unanswered request has not changed yet. */
export const ikinciBakisProvider = provider(() => 2000)

/**
 * Looks at what the server has, and after `sure` milliseconds once more while `surebilir`: it may still be at work,
 * although the connection is gone.
 */
export async function ikiKezBak<T>(
  sure: number,
  bak: () => Promise<T>,
  surebilir: (gorulen: T) => boolean,
): Promise<T> {
  const ilk = await bak()
  if (!surebilir(ilk)) return ilk
  await new Promise((devam) => setTimeout(devam, sure))
  return bak()
}
