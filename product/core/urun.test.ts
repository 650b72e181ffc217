import { expect, test } from 'vitest'
import { UrunYapilandirmasi } from '#common/core/urun/urun_yapilandirmasi.ts'
import { httpsDenetimi, vyUrunu, vyWebTabani, webTabaniHttpsDenetimi } from './urun.ts'

test('the addresses built into the product are safe', () => {
  expect([...httpsDenetimi(), ...webTabaniHttpsDenetimi(vyWebTabani)]).toEqual([])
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
  expect(webTabaniHttpsDenetimi(new URL('HTTPS://a.example'))).toEqual([])
  expect(webTabaniHttpsDenetimi(new URL('http://a.example'))).toEqual(['VY_WEB_BASE_URL https olmalı.'])
})
