/**
 * Builds the web part and puts it into the Android project; then builds the package, signed where a key is
 * given (see `android/README.md`). With `--esitle` it stops before the package, which needs no Android SDK.
 */
import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { loadEnv } from 'vite'

const kok = fileURLToPath(new URL('..', import.meta.url))
const android = join(kok, 'android')

function calistir(komut: string, secenekler: string[], cwd = kok): void {
  const { status, error } = spawnSync(komut, secenekler, { cwd, stdio: 'inherit' })
  if (status !== 0) bitir(`${komut} failed${error ? `: ${error.message}` : ''}.`)
}

function bitir(neden: string): never {
  console.error(neden)
  process.exit(1)
}

/** What the package cannot be built without, or nothing. */
function eksik(): string | undefined {
  const sdk = process.env.ANDROID_HOME ?? process.env.ANDROID_SDK_ROOT
  if (!(sdk && existsSync(sdk)) && !existsSync(join(android, 'local.properties'))) {
    return 'the Android SDK: install it and set ANDROID_HOME to its folder'
  }
  const java = process.env.JAVA_HOME ? join(process.env.JAVA_HOME, 'bin/java') : 'java'
  const surum = /version "(\d+)/.exec(spawnSync(java, ['-version'], { encoding: 'utf8' }).stderr ?? '')?.[1]
  return surum === '21' ? undefined : 'Java 21: install it and set JAVA_HOME to its folder'
}

/** Without these nobody could sign in; the address of the web panel has a default. */
const gerekliAyarlar = ['MASTER_BASE_URL', 'VY_BASE_URL', 'VY_APP_ID']

function eksikAyarlar(): string[] {
  const ayarlar = loadEnv('production', kok, gerekliAyarlar)
  return gerekliAyarlar.filter((ad) => !ayarlar[ad])
}

const yalnizEsitle = process.argv.includes('--esitle')
const ayarsiz = yalnizEsitle ? [] : eksikAyarlar()
if (ayarsiz.length > 0)
  bitir(`Nobody could sign in with this package: set ${ayarsiz.join(', ')} (see README.md).`)

calistir('vite', ['build'])
calistir('cap', ['sync', 'android'])
if (yalnizEsitle) process.exit()

const eksikOlan = eksik()
if (eksikOlan) bitir(`The web part is in the Android project, but the package needs ${eksikOlan}.`)

const imzali = Boolean(process.env.IMZA_DOSYASI)
calistir(join(android, 'gradlew'), [imzali ? 'assembleRelease' : 'assembleDebug'], android)
console.log(
  imzali
    ? 'Built android/app/build/outputs/apk/release/app-release.apk'
    : 'Built android/app/build/outputs/apk/debug/app-debug.apk, for trying out: no signing key was given.',
)
