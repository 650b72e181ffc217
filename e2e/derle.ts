import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { TestProject } from 'vitest/node'
import { onyuzDerle } from '#standin/onyuz/vite.ts'

declare module 'vitest' {
  interface ProvidedContext {
    /** The folder of the built app. */
    derlenen: string
  }
}

/** Builds the app once for all journeys: the production code, with a transport that leads to the stand-in. */
export default async function derle(project: TestProject): Promise<() => Promise<void>> {
  const klasor = await mkdtemp(join(tmpdir(), 'veyrano-'))
  const { NODE_ENV } = process.env
  // The test runner's own value would bring React's development build.
  process.env.NODE_ENV = 'production'
  await onyuzDerle(klasor)
  process.env.NODE_ENV = NODE_ENV
  project.provide('derlenen', klasor)
  return () => rm(klasor, { recursive: true, force: true })
}
