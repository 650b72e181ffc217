import { playwright } from '@vitest/browser-playwright'
import { defineConfig, mergeConfig } from 'vitest/config'
import { sadePencere, tarayiciYolu } from './scripts/tarayici.mjs'
import vite from './vite.config.ts'

// The staff work in Turkey; a machine that runs on UTC would hide every mix-up of local time and UTC.
process.env.TZ = 'Europe/Istanbul'

/** Generous, for machines that are busy or slow: no test waits for long when all is well. */
const sabir = { testTimeout: 60_000, hookTimeout: 60_000, expect: { poll: { timeout: 10_000 } } }

const haric = ['**/node_modules/**', '**/dist*/**', 'android/**', 'e2e/**']

/** `*.test.ts` runs in Node, `*.test.tsx` in a real Chromium; `e2e/` drives the production build as a user would. One after the other. */
export default mergeConfig(
  vite,
  defineConfig({
    test: {
      projects: [
        {
          extends: true,
          test: {
            ...sabir,
            name: 'birim',
            include: ['**/*.test.ts'],
            exclude: haric,
            setupFiles: 'scripts/ayni_an.ts',
          },
        },
        {
          extends: true,
          test: {
            ...sabir,
            name: 'yolculuk',
            include: ['e2e/**/*.test.ts'],
            globalSetup: 'e2e/derle.ts',
            setupFiles: 'scripts/ayni_an.ts',
            maxWorkers: 4,
            sequence: { groupOrder: 2 },
          },
        },
        {
          extends: true,
          // Vitest names each test file by its whole path, which finds nothing below a folder such as `veyrano (1)`.
          optimizeDeps: { include: ['jsqr', 'zxing-wasm/writer'], entries: ['**/*.test.tsx'] },
          test: {
            ...sabir,
            name: 'tarayici',
            include: ['**/*.test.tsx'],
            exclude: haric,
            maxWorkers: 4,
            sequence: { groupOrder: 1 },
            browser: {
              enabled: true,
              headless: true,
              screenshotFailures: false,
              provider: playwright({
                launchOptions: {
                  executablePath: tarayiciYolu(),
                  // The camera plays this file, which the tests that need one write first.
                  args: [
                    sadePencere,
                    '--use-fake-device-for-media-stream',
                    '--use-file-for-fake-video-capture=node_modules/.vite/kamera.mjpeg',
                  ],
                },
                contextOptions: {
                  locale: 'tr-TR',
                  timezoneId: 'Europe/Istanbul',
                  hasTouch: true,
                  permissions: ['camera'],
                },
              }),
              instances: [{ browser: 'chromium', viewport: { width: 412, height: 892 } }],
            },
          },
        },
      ],
    },
  }),
)
