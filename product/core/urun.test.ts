/*
 * Checks that the configured addresses pass the https checks, and that each failing one is
 * reported under the name of its setting.
 */
import { expect, test } from 'vitest'
import { UrunYapilandirmasi } from '#common/core/urun/urun_yapilandirmasi.ts'
import { adresHttpsDenetimi, ayarHatalari, httpsDenetimi, vyUrunu } from './urun.ts'

test('the addresses built into the product are safe', () => {
  expect(ayarHatalari()).toEqual([])
})

test('every address without https is named', () => {
  const yapilandirma = {
    ...vyUrunu.yapilandirma,
    masterTabani: 'HTTPS://a.example',
    urunTabani: 'http://b.example',
  }
  expect(httpsDenetimi(new UrunYapilandirmasi({ ...vyUrunu, yapilandirma }))).toEqual([
    'MASTER_BASE_URL https olmalı.',
    'VY_BASE_URL https olmalı.',
  ])
  // A parsed URL has its scheme in lower case, so the same spelling passes here.
  expect(adresHttpsDenetimi(new URL('HTTPS://a.example'), 'VY_WEB_BASE_URL')).toEqual([])
  expect(adresHttpsDenetimi(new URL('http://a.example'), 'VY_WEB_BASE_URL')).toEqual([
    'VY_WEB_BASE_URL https olmalı.',
  ])
})
