import { execFileSync } from 'node:child_process'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { TestProject } from 'vitest/node'
import { ayarlar } from './yayin.ts'

declare module 'vitest' {
  interface ProvidedContext {
    /** The folder of the built app. */
    derlenen: string
  }
}

/** Builds the app once for all journeys, as for those who use it. */
export default async function derle(project: TestProject): Promise<() => Promise<void>> {
  const klasor = await mkdtemp(join(tmpdir(), 'veyrano-'))
  // The test runner's own NODE_ENV would bring React's development build.
  const env = { ...process.env, ...ayarlar, NODE_ENV: 'production' }
  const secenekler = ['build', '--outDir', klasor, '--emptyOutDir', '--logLevel', 'warn']
  execFileSync('vite', secenekler, { env, stdio: 'inherit' })
  project.provide('derlenen', klasor)
  return () => rm(klasor, { recursive: true, force: true })
}
