import { readFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'

/** For `prepareZXingModule`: Node cannot fetch the library's other half. */
export async function kodWasm(parca: 'reader' | 'writer') {
  const dosya = fileURLToPath(import.meta.resolve(`zxing-wasm/${parca}/zxing_${parca}.wasm`))
  const { buffer } = await readFile(dosya)
  return { overrides: { wasmBinary: buffer as ArrayBuffer } }
}
