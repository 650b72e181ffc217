import { sameValue, valueKey } from '#common/platform/durum/value_key.ts'

/**
 * Whether a stored record says what was sent, also where the server has tidied up blanks and capitals. What still
 * stands there as it did before, `eski`, was not written: a capital may have been all that was to be mended.
 */
export function ayniSozler(giden: unknown, kayitli: unknown, eski?: unknown): boolean {
  return sameValue(giden, kayitli) || (ozu(giden) === ozu(kayitli) && !sameValue(kayitli, eski))
}

const ozu = (deger: unknown) =>
  valueKey(deger)
    .replaceAll(/\s|\\[nrt]/g, '')
    .toLocaleLowerCase('tr')
    .replaceAll('ı', 'i')
