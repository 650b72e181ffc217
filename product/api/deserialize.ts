/*
 * Decodes JSON values by the name of their type. turler gathers the record and enumeration types
 * of the model modules under their names, and Adli derives the static type from the same names. At
 * run time coz tries the four plain names first, then turler, then the List, Set and Map wrappers,
 * calling itself for what is inside them. A name and value that fit none of these end in one
 * common error.
 */
import { nesne } from '#common/core/model/json_degeri.ts'
import { FormatError } from '#common/platform/hatalar.ts'
import { ErrorDTO, jsonMetni } from './kit/kayit.ts'
import { type Deger, herDeger, type Tur } from './kit/tur.ts'
import * as bildirimler from './model/bildirimler.ts'
import * as borcHatirlatma from './model/borc_hatirlatma.ts'
import * as calismaTanimi from './model/calisma_tanimi.ts'
import * as cariBelge from './model/cari_belge.ts'
import * as cariEkstre from './model/cari_ekstre.ts'
import * as cariHesap from './model/cari_hesap.ts'
import * as dashboard from './model/dashboard.ts'
import * as destek from './model/destek.ts'
import * as doluluk from './model/doluluk.ts'
import * as fisler from './model/fisler.ts'
import * as hatirlaticilar from './model/hatirlaticilar.ts'
import * as islemGecmisi from './model/islem_gecmisi.ts'
import * as isletme from './model/isletme.ts'
import * as kasa from './model/kasa.ts'
import * as konaklama from './model/konaklama.ts'
import * as konaklamaIslemleri from './model/konaklama_islemleri.ts'
import * as kullanicilar from './model/kullanicilar.ts'
import * as kurulum from './model/kurulum.ts'
import * as musteri from './model/musteri.ts'
import * as odalar from './model/odalar.ts'
import * as okutma from './model/okutma.ts'
import * as ortak from './model/ortak.ts'
import * as portal from './model/portal.ts'
import * as raporlar from './model/raporlar.ts'
import * as stok from './model/stok.ts'
import * as stokFisi from './model/stok_fisi.ts'
import * as ticariBelge from './model/ticari_belge.ts'
import * as veriAktarim from './model/veri_aktarim.ts'
import * as whatsapp from './model/whatsapp.ts'
import * as yazdirma from './model/yazdirma.ts'

/** Every record and enumeration of the server by its name. Importing this file loads the whole model. */
export const turler = {
  ErrorDTO,
  ...bildirimler,
  ...borcHatirlatma,
  ...calismaTanimi,
  ...cariBelge,
  ...cariEkstre,
  ...cariHesap,
  ...dashboard,
  ...destek,
  ...doluluk,
  ...fisler,
  ...hatirlaticilar,
  ...islemGecmisi,
  ...isletme,
  ...kasa,
  ...konaklama,
  ...konaklamaIslemleri,
  ...kullanicilar,
  ...kurulum,
  ...musteri,
  ...odalar,
  ...okutma,
  ...ortak,
  ...portal,
  ...raporlar,
  ...stok,
  ...stokFisi,
  ...ticariBelge,
  ...veriAktarim,
  ...whatsapp,
  ...yazdirma,
}

/**
 * These names must match the cases of the switch in coz; this is their static side.
 */
interface Yalin {
  String: string
  int: number
  bool: boolean
  double: number
}

/** The type that a name stands for. */
type Adli<N extends string> = N extends keyof Yalin
  ? Yalin[N]
  : N extends keyof typeof turler
    ? Deger<(typeof turler)[N]>
    : N extends `List<${infer Oge}>`
      ? Adli<Oge>[]
      : N extends `Map<String,${' ' | ''}${infer Oge}>`
        ? Record<string, Adli<Oge>>
        : unknown

/**
 * Greedy matching up to the last ">" keeps nested names whole: "List<List<int>>" gives
 * "List<int>", which coz takes apart in its next call.
 */
const regList = /^List<(.*)>$/
const regSet = /^Set<(.*)>$/
const regMap = /^Map<String,(.*)>$/

/**
 * Decodes a JSON value by the name of its type: "StokListeDTO", "OdaTipi", "int", "List<SecenekDTO>",
 * "Map<String, int>". Lists that may not grow are sealed, at every depth.
 */
export function deserialize<const N extends string>(value: unknown, targetType: N, growable = true): Adli<N> {
  // The cast is unchecked: Adli and coz read the name separately, so a form added to one has to be
  // added to the other. Adli has no branch for Set, whose result is therefore unknown to the
  // compiler.
  return coz(value, targetType, growable) as Adli<N>
}

function coz(value: unknown, ad: string, growable: boolean): unknown {
  switch (ad) {
    case 'String':
      return jsonMetni(value)
    case 'int':
      // Digits only, so 4.2 and '4.2' are refused instead of being rounded.
      return sayi(value, /^[+-]?\d+$/)
    case 'bool':
      // Does not refuse other texts: 1 and 'TRUE' give true, while 'yes' and null give false.
      return ['true', '1'].includes(jsonMetni(value).toLowerCase())
    case 'double':
      // The exponent is needed for numbers too, because sayi tests their text: String(5e-7) is
      // "5e-7".
      return sayi(value, /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i)
  }
  const tur = adliTur(ad)
  // From here the type decides, and its own error reaches the caller instead of the general one
  // below.
  if (tur) return tur.fromJson(value)
  const ic = (desen: RegExp) => desen.exec(ad)?.[1]

  const liste = ic(regList)
  // A list name with a value that is no array falls through to the error at the end. The inner
  // name is not trimmed, so "List< int>" decodes [] but fails on [1].
  if (liste !== undefined && Array.isArray(value)) {
    const ogeler = value.map((oge) => coz(oge, liste, growable))
    // A sealed array throws a TypeError on push, though its elements can still be replaced.
    return growable ? ogeler : Object.seal(ogeler)
  }
  const kume = ic(regSet)
  if (kume !== undefined && value instanceof Set) {
    // Types from turler bring their own equality; plain values are compared with Object.is.
    const esit = adliTur(kume)?.esit ?? Object.is
    const ogeler: unknown[] = []
    for (const oge of value) {
      const deger = coz(oge, kume, growable)
      // A JavaScript Set compares objects by identity, so two records decoded from { id: '1' }
      // would both stay. Comparing with those already kept leaves the first of equal ones. This
      // takes quadratic time.
      if (!ogeler.some((onceki) => esit(onceki, deger))) ogeler.push(deger)
    }
    return new Set(ogeler)
  }
  // The trim accepts "Map<String, int>" as well as "Map<String,int>".
  const esleme = ic(regMap)?.trim()
  const alanlar = nesne(value)
  if (esleme !== undefined && alanlar) return herDeger(alanlar, (deger) => coz(deger, esleme, growable))
  throw new Error('Cannot deserialize')
}

function adliTur(ad: string): Tur<unknown> | undefined {
  // Own keys only; a plain index would find inherited members for a name such as "toString".
  return Object.hasOwn(turler, ad) ? turler[ad as keyof typeof turler] : undefined
}

function sayi(value: unknown, desen: RegExp): number {
  // Also turns away NaN and Infinity, whose texts match neither pattern.
  if (typeof value === 'number' && desen.test(String(value))) return value
  const metin = jsonMetni(value).trim()
  // The message names the type of the value, not the value itself.
  if (!desen.test(metin)) throw new FormatError(`Not a number: ${typeof value}`)
  return Number(metin)
}
