import { expect, test } from 'vitest'
import { davetQrAdresi, PortalDavet } from './portal_davet.ts'

// The address with 5000 digits passes the pattern and `URL.canParse`; it is `QrAdresi.dan` that
// turns it down.
test.each<[string, boolean]>([
  [' https://portal.example/baglan?a=1#kod=H-1 ', true],
  ['HTTPS://portal.example:8443#kod=H-1', true],
  ['https://portal.şirket.example/baglan#kod=H-1', true],
  ['http://portal.example/baglan#kod=H-1', false],
  ['https://portal.example/baglan?kod=H-1', false],
  ['https://portal.example/baglan#KOD=H-1', false],
  ['https://ali@portal.example/baglan#kod=H-1', false],
  ['https:///baglan#kod=H-1', false],
  ['https:portal.example#kod=H-1', false],
  ['https://portal.example\\@baska.example#kod=H-1', false],
  [`https://portal.example#kod=${'1'.repeat(5000)}`, false],
  ['', false],
])('%s', (adres, gosterilir) => {
  expect(davetQrAdresi(adres)?.metin).toBe(gosterilir ? adres.trim() : undefined)
})

test('an invitation never writes its code into a log', () => {
  expect(String(new PortalDavet('H-1', undefined, undefined))).toBe('PortalDavet(***)')
})
