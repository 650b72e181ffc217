import { gunMetni } from '../../ortak/gun_etiketleri.ts'
import type { Bildirim } from './bildirim_modelleri.ts'

interface GunGrubu {
  readonly baslik: string
  readonly bildirimler: Bildirim[]
}

function gunBasligi({ olusturulma }: Bildirim, simdi: Temporal.PlainDateTime): string {
  if (!olusturulma) return 'Tarihsiz'
  const gunOnce = olusturulma.toPlainDate().until(simdi.toPlainDate()).days
  return ['Bugün', 'Dün'][gunOnce] ?? gunMetni(olusturulma, simdi)
}

/**
 * The notifications under the headings of their days, in the order given. One that comes twice, because others
 * arrived while the pages were read, is shown once.
 */
export function gunGruplari(bildirimler: readonly Bildirim[], simdi: Temporal.PlainDateTime): GunGrubu[] {
  const gruplar: GunGrubu[] = []
  for (const bildirim of new Map(bildirimler.map((b) => [b.id, b])).values()) {
    const baslik = gunBasligi(bildirim, simdi)
    const son = gruplar.at(-1)
    if (son?.baslik === baslik) son.bildirimler.push(bildirim)
    else gruplar.push({ baslik, bildirimler: [bildirim] })
  }
  return gruplar
}
