import { fileURLToPath } from 'node:url'
import { onyuzDerle } from '#standin/onyuz/vite.ts'

export const derlenen = fileURLToPath(new URL('../dist-demo', import.meta.url))

/** Builds the app once for all journeys: the production code, with a transport that leads to the stand-in. */
export default async function derle(): Promise<void> {
  const { NODE_ENV } = process.env
  // The test runner's own value would bring React's development build.
  process.env.NODE_ENV = 'production'
  await onyuzDerle(derlenen)
  process.env.NODE_ENV = NODE_ENV
}
