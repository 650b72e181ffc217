import { useListen } from '#common/platform/durum/react.ts'
import { useKisaBildirim } from '../yuzey/kisa_bildirim.tsx'
import type { KayitCercevesi } from './kayit_cercevesi.ts'

/**
 * Leaves a form once it is saved, and then says so: on the way the user may be asked about another page. Without `mesaj`
 * the form stays, and shows what it has saved.
 */
export function useKaydedilince<I, R>(
  { kayit, kapat }: Pick<KayitCercevesi<I, R>, 'kayit' | 'kapat'>,
  mesaj: string | undefined,
  git: (sonuc: R) => void | Promise<void> = kapat,
): void {
  const bildirim = useKisaBildirim()
  useListen(kayit, async ({ asama, sonuc, uyari }) => {
    if (asama !== 'tamam' || !mesaj) return
    await git(sonuc as R)
    bildirim.goster(uyari ?? mesaj)
  })
}
