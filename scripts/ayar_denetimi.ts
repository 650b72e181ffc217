import { fileURLToPath } from 'node:url'
import { type Plugin, runnerImport } from 'vite'
import { ArgumentError } from '../common/src/platform/hatalar.ts'

const urunDosyasi = fileURLToPath(new URL('../product/core/urun.ts', import.meta.url))

/** Refuses to build what would not start, and names the setting: the app's own checks are asked. */
export function ayarDenetimi(): Plugin {
  return {
    name: 'ayar-denetimi',
    apply: 'build',
    async configResolved({ root, mode, envPrefix, define, logger }) {
      const ayarlar = { root, mode, envPrefix, define, configFile: false as const }
      const urun = runnerImport<typeof import('../product/core/urun.ts')>(urunDosyasi, ayarlar)
      const hatalar = await urun.then(({ module }) => module.ayarHatalari(), ayarHatasi)
      if (hatalar.length === 0) return
      logger.error(`The app would not start: ${hatalar.join(' ')}`)
      // Whoever set it needs no stack trace.
      process.exit(1)
    },
  }
}

function ayarHatasi(hata: unknown): string[] {
  if (!(hata instanceof Error && hata.name === ArgumentError.name)) throw hata
  const { argument, message, value } = hata as ArgumentError
  return [`${argument === 'appId' ? 'VY_APP_ID' : argument} ${message}: ${value}`]
}
