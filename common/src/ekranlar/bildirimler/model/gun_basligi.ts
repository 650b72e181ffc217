/*
 * Works out the heading under which a notification stands, from the calendar days between its
 * creation and a given moment.
 */
import { gunMetni } from '../../ortak/gun_etiketleri.ts'
import type { Bildirim } from './bildirim_modelleri.ts'

export function gunBasligi({ olusturulma }: Bildirim, simdi: Temporal.PlainDateTime): string {
  if (!olusturulma) return 'Tarihsiz'
  const gunOnce = olusturulma.toPlainDate().until(simdi.toPlainDate()).days
  // 0 picks 'Bugün' and 1 'Dün'; 2 or more, or a negative number for a later day, finds no entry
  // and falls through to gunMetni.
  return ['Bugün', 'Dün'][gunOnce] ?? gunMetni(olusturulma, simdi)
}
