/*
 * Checks the text of a personal reminder and the way picked debtors are split into those who can
 * be messaged and those who are only named. Both tests start from one complete debtor and override
 * just the fields a case is about.
 */
import { expect, test } from 'vitest'
import { tarihSaatCoz } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import type { AlacakSatiri } from '../model/alacak.ts'
import { kisiselHatirlatma } from '../model/alacak_mesaji.ts'
import { kuyrukOlustur, mesajAdresi } from './hatirlatma_kuyrugu.ts'

/**
 * Amounts are in kuruş, so 1_250_05 reads 1.250,05 TL. Nothing is overdue by default, although an
 * oldest overdue date is set: the first case shows that this date alone does not make a reminder
 * an overdue one.
 */
const alacak = (degisen: Partial<AlacakSatiri> = {}): AlacakSatiri => ({
  cariHesapId: 'm1',
  ad: 'Ayşe & Ali',
  telefon: '0532 111 22 33',
  kalanBorc: new Para(1_250_05),
  gecikmisTutar: Para.sifir,
  gecikmeGun: 3,
  acikBelgeSayisi: 1,
  enEskiGecikmisVade: tarihSaatCoz('2026-04-01'),
  ...degisen,
})

test.each([
  ['what is due next', {}, 'Sayın Ayşe & Ali, Yaklaşan ödeme hatırlatması: 1.250,05 TL.'],
  [
    'the day it is due',
    { sonrakiOdemeTarihi: tarihSaatCoz('2026-05-01') },
    'Sayın Ayşe & Ali, Yaklaşan ödeme hatırlatması: 1.250,05 TL (01.05.2026).',
  ],
  [
    'what is overdue',
    { gecikmisTutar: new Para(1), sonrakiOdemeTarihi: tarihSaatCoz('2026-05-01') },
    'Sayın Ayşe & Ali, Gecikmiş ödeme hatırlatması: 0,01 TL (01.04.2026).',
  ],
])('a reminder names %s', (_, degisen, beklenen) => {
  expect(kisiselHatirlatma(alacak(degisen))).toBe(beklenen)
})

test('whoever cannot be sent a message is named in place of being queued', () => {
  const kuyruk = kuyrukOlustur([
    alacak(),
    alacak({ ad: 'Telefonsuz', telefon: undefined }),
    alacak({ ad: 'Acil', telefon: '112' }),
    alacak({ ad: 'Eksik', telefon: '0532 111' }),
    alacak({ telefon: '+49 30 1234567' }),
  ])
  expect(kuyruk.ulasilamayanlar).toEqual(['Telefonsuz', 'Acil', 'Eksik'])
  const taban = new URL('https://mesaj.example')
  // The path carries the international number without its plus sign, so the local 0532 number
  // begins with 90 while the German one keeps its 49.
  const adresler = kuyruk.alicilar.map((alici) => new URL(mesajAdresi(alici, taban)!))
  expect(adresler.map(({ host, pathname }) => host + pathname)).toEqual([
    'mesaj.example/905321112233',
    'mesaj.example/49301234567',
  ])
  expect(adresler[0]?.searchParams.get('text')).toBe(kisiselHatirlatma(alacak()))
  // The ampersand in the name must be escaped, or the text would be cut off there; a space becomes
  // a plus sign.
  expect(adresler[0]?.search).toContain('Ay%C5%9Fe+%26+Ali')
})
