import { readFile, symlink, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { build } from 'vite'

const kok = fileURLToPath(new URL('..', import.meta.url))

/** The app's own page, made in the same way in an empty folder, with nothing in it but React and an input. */
export async function bosSayfaDerle(yer: string, klasor: string): Promise<void> {
  await symlink(join(kok, 'node_modules'), join(yer, 'node_modules'))
  const sayfa = await readFile(join(kok, 'index.html'), 'utf8')
  await writeFile(join(yer, 'index.html'), sayfa.replace('/product/main.tsx', '/main.js'))
  await writeFile(
    join(yer, 'main.js'),
    `import { createElement } from 'react'
import { createRoot } from 'react-dom/client'
createRoot(document.getElementById('kok')).render(createElement('input'))`,
  )
  await build({
    root: yer,
    configFile: join(kok, 'vite.config.ts'),
    logLevel: 'warn',
    // In one file: it has nothing that could be compiled beside React.
    build: { outDir: klasor, emptyOutDir: true, rolldownOptions: { output: { codeSplitting: false } } },
  })
}
