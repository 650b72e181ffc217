// Brings a fresh machine to where the other scripts can run, then runs the one it is given with the project's own
// Node. Plain JavaScript: it runs on whatever Node is there.
import { execSync, spawn } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { tarayiciYolu } from './tarayici.mjs'

process.chdir(fileURLToPath(new URL('..', import.meta.url)))

const calistir = (komut) => execSync(komut, { stdio: 'inherit' })

const kurulu = 'node_modules/.package-lock.json'
if (!existsSync(kurulu) || statSync(kurulu).mtimeMs < statSync('package-lock.json').mtimeMs) {
  console.log('Installing the dependencies …')
  calistir('npm ci --no-audit --no-fund --loglevel=error')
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
