/** Everything that must hold before a change is shared, quickest first; stops at the first failure. */
import { spawnSync } from 'node:child_process'

const adimlar: [string, string[]][] = [
  ['Types', ['tsc', '--noEmit']],
  ['Format and lint', ['biome', 'check', '--error-on-warnings', '.']],
  ['Tests', ['vitest', 'run', ...process.argv.slice(2)]],
]

for (const [ad, [komut, ...secenekler]] of adimlar) {
  const baslangic = performance.now()
  console.log(`\n${ad}`)
  const { status } = spawnSync(komut as string, secenekler, { stdio: 'inherit' })
  if (status !== 0) {
    console.error(`${ad}: failed`)
    process.exit(1)
  }
  console.log(`${ad}: ${((performance.now() - baslangic) / 1000).toFixed(1)} s`)
}
