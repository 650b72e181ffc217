type An = Temporal.PlainDateTime

/** Times that a reminder is often set to. */
export const hizliZamanEtiketleri = {
  birSaat: '1 saat sonra',
  bugunAksam: 'Bugün 17:00',
  yarinSabah: 'Yarın 10:00',
  pazartesi: 'Pazartesi',
}
type HizliZaman = keyof typeof hizliZamanEtiketleri
export const hizliZamanlar = Object.keys(hizliZamanEtiketleri) as HizliZaman[]

const gunde = (simdi: An, gun: number, saat: number) =>
  simdi.toPlainDate().add({ days: gun }).toPlainDateTime({ hour: saat })

const hesaplar: Record<HizliZaman, (simdi: An) => An | undefined> = {
  birSaat: (simdi) => simdi.add({ hours: 1 }).round({ smallestUnit: 'minute', roundingMode: 'floor' }),
  bugunAksam(simdi) {
    const aksam = gunde(simdi, 0, 17)
    return Temporal.PlainDateTime.compare(aksam, simdi) > 0 ? aksam : undefined
  },
  yarinSabah: (simdi) => gunde(simdi, 1, 10),
  // On a Sunday the next Monday is tomorrow, which has a choice of its own.
  pazartesi: (simdi) => (simdi.dayOfWeek === 7 ? undefined : gunde(simdi, 8 - simdi.dayOfWeek, 9)),
}

/** The moment that a choice means now; nothing where it is not offered. */
export function hizliZamanHesapla(secim: HizliZaman, simdi: An): An | undefined {
  return hesaplar[secim](simdi)
}
