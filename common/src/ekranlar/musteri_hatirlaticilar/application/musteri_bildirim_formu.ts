/*
 * Holds the state of the customer notification form, checks it and turns it into the input for
 * saving. The notifier supplies the starting values, bildirimHatalari gives a message per faulty
 * field, and bildirimGirisi builds the input from a form that has passed those checks.
 */
import { type FormGirdisi, FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { dolu } from '#common/core/model/metin.ts'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { family, notifierProvider } from '#common/platform/durum/provider.ts'
import type { MusteriBildirimGirisi } from '../model/musteri_hatirlatici_modelleri.ts'

export interface MusteriBildirimFormu extends FormGirdisi {
  readonly kip: 'hemen' | 'hatirlatici'
  readonly baslik: string
  readonly not: string
  readonly zaman: Temporal.PlainDateTime
  /** Days before `zaman`. */
  readonly gun: string
  readonly portalda: boolean
}

class MusteriBildirimFormuNotifier extends FormNotifier<MusteriBildirimFormu> {
  override build(): MusteriBildirimFormu {
    const yarinSabah = simdi().toPlainDate().add({ days: 1 }).toPlainDateTime('09:00')
    return {
      kip: 'hemen',
      baslik: '',
      not: '',
      zaman: yarinSabah,
      gun: '0',
      portalda: true,
      denendi: false,
    }
  }
}

export const musteriBildirimFormuProvider = family((_cariHesapId: string) =>
  notifierProvider(() => new MusteriBildirimFormuNotifier(), { autoDispose: true }),
)

export function bildirimHatalari({ kip, baslik, gun }: MusteriBildirimFormu) {
  // Spaces around the number are accepted: ' 7 ' passes, while '31', '-1', '1.5' and a blank field
  // do not.
  const gunUygun = /^\s*\d+\s*$/.test(gun) && Number(gun) <= 30
  return {
    baslik: baslik.trim() ? undefined : 'Başlık yazın.',
    gun: kip === 'hemen' || gunUygun ? undefined : 'Kaç gün önce 0–30 arasında olmalıdır.',
  }
}

export function bildirimGirisi(
  cariHesapId: string,
  { kip, baslik, not, zaman, gun, portalda }: MusteriBildirimFormu,
): MusteriBildirimGirisi {
  // An immediate notification drops what was entered for a reminder: no date, 0 days and shown in
  // the portal, even if portalda was switched off before.
  const kurulur = kip === 'hatirlatici'
  return {
    cariHesapId,
    baslik: baslik.trim(),
    not: dolu(not),
    tarih: kurulur ? zaman : undefined,
    kacGunOnce: kurulur ? Number(gun) : 0,
    portaldaGoster: !kurulur || portalda,
  }
}
