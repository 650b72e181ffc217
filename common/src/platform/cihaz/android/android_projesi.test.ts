/*
 * Checks the native Android project against the installed Capacitor packages by reading their
 * sources as text; nothing is built or run on a device. Regular expressions pull out versions,
 * method names and resource names, and each test compares what the project uses with what the
 * packages or the project itself provide. Paths are relative, so the tests have to run from the
 * root of the repository. Because a pattern that finds nothing would let such a comparison pass,
 * the tests also require a minimum of matches.
 */
import { execFileSync } from 'node:child_process'
import { globSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'

const oku = (yol: string) => readFileSync(yol, 'utf8')

/**
 * Unpacks a single file of the project template that ships with the Capacitor CLI to standard
 * output, without writing to disk.
 */
const sablon = (dosya: string) =>
  execFileSync('tar', ['xzOf', 'node_modules/@capacitor/cli/assets/android-template.tar.gz', dosya], {
    encoding: 'utf8',
  })

/** Every version that a build file names, by what it is the version of. */
function surumler(metin: string): Record<string, string> {
  // A line like `compileSdkVersion = 35` gives `compileSdkVersion: '35'`. The number needs at
  // least two characters, and of two entries with the same name the later one stays.
  const adlar = /(\w+Version|com\.android\.tools\.build:gradle|distributions\/gradle)\W+?([\d.]+\d)/g
  return Object.fromEntries([...metin.matchAll(adlar)].map(([, ad, surum]) => [ad, surum]))
}

test.each(['variables.gradle', 'build.gradle', 'gradle/wrapper/gradle-wrapper.properties'])(
  'the versions in %s are those that this Capacitor was made for',
  (dosya) => {
    // The project asks for a newer Android, for its WebView.
    const { minSdkVersion: _, ...bizde } = surumler(oku(`android/${dosya}`))
    expect(Object.keys(bizde).length).toBeGreaterThan(0)
    // The template may name more versions than ours, but each one of ours must be equal to its
    // counterpart.
    expect(surumler(sablon(dosya))).toMatchObject(bizde)
  },
)

/** The methods that a plugin's native side offers. */
function yerelYontemler(...desenler: string[]): string[] {
  const tanim =
    /@PluginMethod(?:\([^)]*\))?\s+(?:@\w+(?:\([^)]*\))?\s+)*(?:public void|(?:override )?fun) (\w+)\(/g
  return globSync(desenler).flatMap((yol) => [...oku(yol).matchAll(tanim)].map(([, ad]) => ad as string))
}

const paketler: Record<string, string> = {
  App: '@capacitor/app',
  Haptics: '@capacitor/haptics',
  Share: '@capacitor/share',
  Filesystem: '@capacitor/filesystem',
  SecureStorage: '@aparajita/capacitor-secure-storage',
}

test('the native side has every method that is called', () => {
  const cagrilar = globSync('common/src/platform/cihaz/android/!(*.test).ts').flatMap((yol) => {
    const metin = oku(yol)
    // Plugins are the names imported from the Capacitor packages plus the constants made with
    // `registerPlugin`. Types and enums among the imports do no harm, as no methods are called on
    // them.
    const eklentiler = [...metin.matchAll(/^import \{([^}]+)\} from '@(?:capacitor|aparajita)\/[^']+'/gm)]
      .flatMap(([, adlar]) => (adlar as string).split(','))
      .concat([...metin.matchAll(/const (\w+) = registerPlugin</g)].map(([, ad]) => ad as string))
      .map((ad) => ad.trim())
    // `SecureStorage.getItem(` becomes the pair 'SecureStorage' and 'getItem'. Calls on other
    // capitalized names are filtered out, and so is `addListener`, which plugins inherit from
    // their base class.
    return [...metin.matchAll(/\b([A-Z]\w+)\.(\w+)\(/g)]
      .filter(([, eklenti, yontem]) => eklentiler.includes(eklenti as string) && yontem !== 'addListener')
      .map(([, eklenti, yontem]) => [eklenti, yontem] as [string, string])
  })
  expect(cagrilar.length).toBeGreaterThan(8)
  for (const [eklenti, yontem] of cagrilar) {
    const paket = paketler[eklenti]
    const kaynaklar = paket
      ? [`node_modules/${paket}/android/src/main/**/*.java`, `node_modules/${paket}/android/src/main/**/*.kt`]
      : [
          `node_modules/@capacitor/android/capacitor/src/main/**/${eklenti}.java`,
          `android/app/src/main/java/**/${eklenti}.java`,
        ]
    // The key store's own script stands between.
    const yerelAdi =
      eklenti === 'SecureStorage' ? yontem.replace(/^./, (h) => `internal${h.toUpperCase()}`) : yontem
    // For the key store `getItem` is looked up as `internalGetItem`; other plugins keep the name
    // that is called. The second argument names the plugin when the check fails.
    expect(yerelYontemler(...kaynaklar), eklenti).toContain(yerelAdi)
  }
})

const capacitor = 'node_modules/@capacitor/android/capacitor/src/main'
const bul = (metin: string, desen: RegExp) => [...metin.matchAll(desen)].map(([, ad]) => ad as string)
/**
 * The text between the modifier and the name may not contain `(`, `=` or `;`, which keeps out
 * fields whose initial value is a call.
 */
const tanimlilar = (java: string) => bul(java, /^ +(?:public|protected|private)\b[^(=;]*?(\w+)\(/gm)

test('Capacitor has every method that the classes of the project override or call', () => {
  const java = globSync('android/app/src/main/java/**/*.java').map(oku)
  const eklentiler = java.filter((sinif) => sinif.includes('extends Plugin'))
  const hepsi = java.join('\n')
  // Each key lists the Capacitor classes, separated by blanks, whose sources are searched
  // together; a method may be declared in any one of them.
  const kullanilan: Record<string, string[]> = {
    'BridgeActivity WebViewListener Plugin': bul(hepsi, /@Override\s+\w+ \w+ (\w+)\(/g),
    BridgeActivity: ['registerPlugin', 'getBridge'],
    Bridge: bul(hepsi, /getBridge\(\)\s*\.(\w+)\(/g),
    App: bul(hepsi, /getApp\(\)\.(\w+)\(/g),
    PluginCall: bul(hepsi, /\bcall\.(\w+)\(/g),
    // What a plugin neither has itself nor calls on something else.
    Plugin: eklentiler.flatMap((sinif) =>
      bul(sinif, /(?<![\w.]|new )(?!if|catch|super)([a-z]\w+)\(/g).filter(
        (ad) => !tanimlilar(sinif).includes(ad),
      ),
    ),
  }
  for (const [siniflar, adlar] of Object.entries(kullanilan)) {
    const kaynak = siniflar.split(' ').map((sinif) => oku(`${capacitor}/java/com/getcapacitor/${sinif}.java`))
    expect(adlar.length, siniflar).toBeGreaterThan(0)
    expect(tanimlilar(kaynak.join('\n')), siniflar).toEqual(expect.arrayContaining(adlar))
  }
})

/** The resources in a folder, as in `color/sayfa`. */
const kaynaklar = (klasor: string) =>
  globSync(`${klasor}/res/*/*.xml`).flatMap((yol) => {
    // Drops the qualifier of the folder: `values-night/colors.xml` gives 'values' and 'colors'.
    // Files under `values` hold many resources, so their entries are read; elsewhere the file
    // itself is the resource.
    const [, tur, ad] = /(\w+)[-\w]*\/(\w+)\.xml$/.exec(yol)!
    if (tur !== 'values') return [`${tur}/${ad}`]
    return [...oku(yol).matchAll(/<(\w+)[^>]* name="([\w.]+)"/g)].map(([, tur, ad]) => `${tur}/${ad}`)
  })

test('every resource that is named exists, and Capacitor still has those that ours replace', () => {
  const proje = 'android/app/src/main'
  const metin = globSync([`${proje}/**/*.{xml,java}`])
    .map(oku)
    .join('\n')
  const adlar = bul(
    metin.replace(/\bR\.(\w+)\.(?=\w)/g, '@$1/'),
    /@((?:color|drawable|mipmap|string|style|xml)\/[\w.]+)/g,
  )
  expect(adlar.length).toBeGreaterThan(0)
  expect(kaynaklar(proje)).toEqual(expect.arrayContaining(adlar))
  // An override takes effect only while the library uses the same name, so these two must still
  // exist on Capacitor's side.
  expect(kaynaklar(capacitor)).toEqual(
    expect.arrayContaining(['string/no_webview_text', 'style/AppTheme.NoActionBar']),
  )
})
