import type { IncomingHttpHeaders, IncomingMessage } from 'node:http'
import { Ret } from './yanit.ts'

/** A received request; `yol` is the path within its server, such as `/api/Konaklama/Giris`. */
export interface Istek {
  yontem: string
  yol: string
  sorgu: URLSearchParams
  basliklar: IncomingHttpHeaders
  govde: Buffer
}

export async function govdeOku(gelen: IncomingMessage): Promise<Buffer> {
  const parcalar: Buffer[] = []
  for await (const parca of gelen) parcalar.push(parca as Buffer)
  return Buffer.concat(parcalar)
}

export function jsonGovde(istek: Istek): unknown {
  if (!/^application\/json\b/i.test(istek.basliklar['content-type'] ?? ''))
    throw new Ret(415, 'İstek gövdesi JSON olmalı.')
  try {
    return JSON.parse(istek.govde.toString('utf8'))
  } catch {
    throw new Ret(400, 'İstek gövdesi okunamadı.')
  }
}

/** The platform reads multipart bodies; a body that is not one is refused. */
export async function formGovde(istek: Istek): Promise<FormData> {
  const tur = istek.basliklar['content-type'] ?? ''
  if (!/^multipart\/form-data\b/i.test(tur)) throw new Ret(415, 'İstek gövdesi form olmalı.')
  try {
    return await new Response(new Uint8Array(istek.govde), { headers: { 'content-type': tur } }).formData()
  } catch {
    throw new Ret(400, 'İstek gövdesi okunamadı.')
  }
}
