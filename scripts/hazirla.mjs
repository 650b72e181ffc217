// Brings a fresh machine to where the other scripts can run, then runs the one it is given with the project's own
// Node. Plain JavaScript: it runs on whatever Node is there.
import { spawn, spawnSync } from 'node:child_process'
import { existsSync, mkdtempSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { delimiter, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { tarayiciYolu } from './tarayici.mjs'

process.chdir(fileURLToPath(new URL('..', import.meta.url)))

/** Ends with the command if it fails: it has said why. */
function calistir(komut, env = process.env) {
  const { status } = spawnSync(komut, { shell: true, stdio: 'inherit', env })
  if (status !== 0) process.exit(status ?? 1)
}

const npmSecenekleri = '--no-audit --no-fund --loglevel=error'

/** npm leaves out whatever does not run on its own Node, so the project's own one has to install the rest. */
function kur() {
  const { version } = JSON.parse(readFileSync('package-lock.json', 'utf8')).packages['node_modules/node']
  const klasor = mkdtempSync(join(tmpdir(), 'veyrano-node-'))
  process.on('exit', () => rmSync(klasor, { recursive: true, force: true }))
  const paket = { dependencies: { node: version }, allowScripts: { node: true } }
  writeFileSync(join(klasor, 'package.json'), JSON.stringify(paket))
  calistir(`npm install --prefix "${klasor}" ${npmSecenekleri}`)
  const yol = [join(klasor, 'node_modules/.bin'), process.env.PATH].join(delimiter)
  calistir(`npm ci ${npmSecenekleri}`, { ...process.env, PATH: yol })
}

/** Ours, not npm's: an installation that somebody made with another Node may lack something. */
const kurulu = 'node_modules/.kuruldu'
if (!existsSync(kurulu) || statSync(kurulu).mtimeMs < statSync('package-lock.json').mtimeMs) {
  console.log('Installing the dependencies …')
  kur()
  writeFileSync(kurulu, '')
}

const [betik, ...secenekler] = process.argv.slice(2).filter((secenek) => secenek !== '--tarayici')

if (process.argv.includes('--tarayici') && !tarayiciYolu()) {
  const aptVar = existsSync('/usr/bin/apt-get') && process.getuid && process.getuid() === 0
  if (!aptVar) {
    console.error('The tests need Chromium: install it, or name it in CHROME_PATH.')
    process.exit(1)
  }
  console.log('Installing Chromium …')
  calistir('apt-get update -qq && apt-get install -y -qq chromium')
}

const program = spawn('node_modules/.bin/node', [betik, ...secenekler], { stdio: 'inherit' })
for (const isaret of ['SIGINT', 'SIGTERM']) process.on(isaret, () => program.kill(isaret))
program.on('exit', (durum) => process.exit(durum === null ? 1 : durum))
