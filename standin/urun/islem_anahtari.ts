import { Ret } from '../http/yanit.ts'
import type { Dunya } from './dunya/dunya.ts'

const alanlar = ['islemAnahtari', 'iadeIslemAnahtari', 'tahsilatIslemAnahtari', 'tediyeIslemAnahtari']
const uuidV4 = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/i

/** The keys of a request: its own, and that of the document in it. */
function anahtarlari(girdi: unknown): string[] {
  const istek = (girdi ?? {}) as Record<string, unknown>
  const degerler = alanlar.map((alan) => istek[alan]).filter((deger) => typeof deger === 'string')
  return istek.belge ? [...degerler, ...anahtarlari(istek.belge)] : degerler
}

/** A save that carries an operation key is done once; asked again, it gets its first answer as a rule. */
export function birKez(dunya: Dunya, metot: string, girdi: unknown, isle: () => unknown): unknown {
  const anahtarlar = anahtarlari(girdi)
  if (anahtarlar.some((anahtar) => !uuidV4.test(anahtar))) throw new Ret(400, 'İşlem anahtarı geçersiz.')
  if (new Set(anahtarlar).size < anahtarlar.length)
    throw new Ret(400, 'Belge ile ödemesi aynı işlem anahtarını taşıyamaz.')
  const onceki = anahtarlar.map((anahtar) => dunya.yapilanlar.get(anahtar)).find(Boolean)
  if (onceki && dunya.farklar.has('tekrarRedli')) throw new Ret(409)
  if (onceki && onceki.metot !== metot) throw new Ret(409, 'Bu işlem anahtarı başka bir işlemde kullanılmış.')
  if (onceki) return onceki.yanit
  const yanit = isle()
  for (const anahtar of anahtarlar) dunya.yapilanlar.set(anahtar, { metot, yanit })
  return yanit
}
