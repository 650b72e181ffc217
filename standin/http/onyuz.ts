import { readFile, stat } from 'node:fs/promises'
import type { RequestListener, Server } from 'node:http'
import { extname, join, normalize, resolve } from 'node:path'

/** Serves the app itself on every path that belongs to neither server. */
export type Onyuz = (http: Server) => RequestListener | Promise<RequestListener>

const turler: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
}

/** A built folder: files by their path, and the first page for every in-app location. */
export function klasorOnyuzu(klasor: string): Onyuz {
  const kok = resolve(klasor)
  return () => async (istek, yanit) => {
    const yol = yoluCoz(istek.url ?? '/')
    const dosya = yol === undefined ? undefined : await dosyaBul(kok, yol)
    if (!dosya) {
      yanit.writeHead(404).end()
      return
    }
    // Only the names under assets/ change with their content.
    const kalici = dosya.startsWith(join(kok, 'assets'))
    yanit.writeHead(200, {
      'Content-Type': turler[extname(dosya)] ?? 'application/octet-stream',
      'Cache-Control': kalici ? 'public, max-age=31536000, immutable' : 'no-cache',
    })
    yanit.end(istek.method === 'HEAD' ? undefined : await readFile(dosya))
  }
}

function yoluCoz(url: string): string | undefined {
  try {
    return normalize(decodeURIComponent(url.split(/[?#]/, 1)[0] ?? '/'))
  } catch {
    return undefined
  }
}

async function dosyaBul(kok: string, yol: string): Promise<string | undefined> {
  const aday = join(kok, yol)
  if (!aday.startsWith(kok)) return undefined
  const bilgi = await stat(aday).catch(() => undefined)
  if (bilgi?.isFile()) return aday
  return extname(yol) === '' ? join(kok, 'index.html') : undefined
}
