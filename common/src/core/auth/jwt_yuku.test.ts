/*
 * Checks what is read from a token's payload and when a token counts as valid for a product
 * session. All times are relative to a fixed instant, so the limits are exact.
 */
import { expect, test } from 'vitest'
import { JwtYuku, tokenSahibi } from './jwt_yuku.ts'

/**
 * Only the middle part is read; the other two merely have to be there.
 */
const token = (yuk: unknown) => `a.${Buffer.from(JSON.stringify(yuk)).toString('base64url')}.c`
const adKimligi = 'http://schemas.xmlsoap.org/ws/2005/05/identity/claims/nameidentifier'
const simdi = Temporal.Instant.from('2026-05-01T10:00:00Z')
const sonra = (saniye: number) => simdi.epochMilliseconds / 1000 + saniye

test.each([
  ['two parts', 'a.e30'],
  ['four parts', 'a.e30.c.d'],
  ['bad base64', 'a.*.c'],
  ['bad UTF-8', 'a._w.c'],
  ['a list', token([])],
])('a token with %s has no payload', (_, metin) => {
  expect(JwtYuku.coz(metin)).toBeUndefined()
})

test('claims of another kind count as missing and leave room for the second spelling', () => {
  // The empty `sub` and the number 4 give way to the second spellings. The 0.9 seconds are cut
  // off, so the expiry equals `simdi`.
  const yuk = { sub: '', [adKimligi]: 'ş', TenantId: 4, tenantId: 'T1', AppId: 'A', exp: sonra(0.9) }
  expect(JwtYuku.coz(token(yuk))).toEqual(new JwtYuku('ş', simdi, 'T1', 'A'))
  expect(tokenSahibi(token(yuk))).toBe('ş|t1')
})

test.each([
  ['30 seconds left', sonra(30), false],
  ['31 seconds left', sonra(31), true],
  ['an expiry written as text', String(sonra(99)), false],
  ['an expiry beyond all time', 1e300, false],
])('%s: valid is %s', (_, exp, gecerli) => {
  const yuk = JwtYuku.coz(token({ sub: 'u', TenantId: 't', AppId: 'ABC', exp }))
  // Product and company differ from the token in letter case only, so the time alone decides.
  expect(yuk?.urunOturumuMu('abc', simdi, 'T')).toBe(gecerli)
})
