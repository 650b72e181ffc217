import { valueKey } from '#common/platform/durum/value_key.ts'

/** Whether a stored record says what was sent, also where the server has tidied up blanks and capitals. */
export function ayniSozler(a: unknown, b: unknown): boolean {
  return ozu(a) === ozu(b)
}

const ozu = (deger: unknown) =>
  valueKey(deger)
    .replaceAll(/\s|\\[nrt]/g, '')
    .toLocaleLowerCase('tr')
    .replaceAll('ı', 'i')
