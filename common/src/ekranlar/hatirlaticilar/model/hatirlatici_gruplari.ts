import { ayniGun } from '#common/core/model/tarih_saat.ts'
import { gunAdi, gunMetni } from '../../ortak/gun_etiketleri.ts'
import { yenidenEskiye, zamanSirasi } from '../../ortak/zaman_sirasi.ts'
import type { Hatirlatici } from './hatirlatici_modelleri.ts'
import { type HatirlaticiSuzgeci, hatirlaticiSuzgecEtiketleri, kapsamda } from './hatirlatici_suzgeci.ts'

type An = Temporal.PlainDateTime

export function grupEtiketi({ zaman }: Hatirlatici, suzgec: HatirlaticiSuzgeci, simdi: An): string {
  if (suzgec === 'gecmis') return 'Zamanı geçmiş'
  if (suzgec !== 'yaklasan') return hatirlaticiSuzgecEtiketleri[suzgec]
  if (!zaman) return 'Zamansız'
  return ayniGun(zaman, simdi) ? `Bugün · ${gunAdi(zaman)} ${gunMetni(zaman, simdi)}` : 'Yarın ve sonrası'
}

/**
 * The reminders of a filter, in the order of their headings: what is to be done from the earliest on, what is done from
 * the latest on, and what has no time at the end.
 */
export function suzulenHatirlaticilar(
  liste: readonly Hatirlatici[],
  suzgec: HatirlaticiSuzgeci,
  simdi: An,
): Hatirlatici[] {
  return liste
    .filter((hatirlatici) => kapsamda(hatirlatici, suzgec, simdi))
    .sort((a, b) => (suzgec === 'tamamlanan' ? yenidenEskiye : zamanSirasi)(a.zaman, b.zaman))
}
