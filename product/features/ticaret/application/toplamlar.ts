import { hataya } from '#common/core/errors/hataya.ts'
import { Basarili, type Sonuc } from '#common/core/errors/sonuc.ts'
import { eylemHatasi } from '#common/core/kayit/eylem_hatasi.ts'
import { sabitVeri } from '#common/core/veri/sunucu_verisi.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import {
  family,
  notifierProvider,
  type Provider,
  provider,
  type Ref,
} from '#common/platform/durum/provider.ts'
import { sameValue } from '#common/platform/durum/value_key.ts'
import type { HesapIstegi } from '../model/belge_istegi.ts'
import type { BelgeTutarlari } from '../model/ticari_belge.ts'

/** How long the typing has to rest before the server is asked again, in milliseconds. */
const bekleme = 500

interface Toplamlar {
  /** Of the present input, and of nothing else. */
  readonly guncel?: BelgeTutarlari
  /** The last ones heard, for display until those of the present input are there. */
  readonly son?: BelgeTutarlari
  readonly hesaplaniyor: boolean
  readonly hata?: string
  /** Somebody else has changed the stored document: only loading it again helps. */
  readonly cakisma: boolean
}

/** The question that the server is asked: the first one at once, later ones when the typing rests. */
class SorulanNotifier extends Notifier<HesapIstegi | undefined> {
  constructor(private readonly soru: Provider<HesapIstegi | undefined>) {
    super()
  }

  override build(): HesapIstegi | undefined {
    const { ref } = this
    let sayac: ReturnType<typeof setTimeout> | undefined
    ref.onDispose(() => clearTimeout(sayac))
    ref.listen(this.soru, (soru, onceki) => {
      // Whatever costs nothing may be typed without a pause.
      if (sameValue(soru, onceki)) return
      clearTimeout(sayac)
      if (!soru || sameValue(soru, this.state)) return
      const sor = () => {
        this.state = soru
      }
      if (onceki) sayac = setTimeout(sor, bekleme)
      else sor()
    })
    return ref.read(this.soru)
  }
}

/**
 * Has the server work out the totals of every open form. `taslak` gives what they depend on, and nothing while
 * there is nothing to work out.
 */
export function toplamlariHesapla<A>(
  taslak: (ref: Ref, form: A) => HesapIstegi | undefined,
  hesapla: (ref: Ref, istek: HesapIstegi) => Promise<Sonuc<BelgeTutarlari>>,
) {
  const soru = family((form: A) => provider((ref) => taslak(ref, form), { autoDispose: true }))
  const sorulan = family((form: A) =>
    notifierProvider(() => new SorulanNotifier(soru(form)), { autoDispose: true }),
  )
  /** Invalidate it to ask the same again. */
  const cevap = family((form: A) =>
    sabitVeri<BelgeTutarlari | undefined>(async (ref) => {
      const sorulacak = ref.watch(sorulan(form))
      return sorulacak ? hesapla(ref, sorulacak) : new Basarili(undefined)
    }),
  )
  const toplamlar = family((form: A) =>
    provider(
      (ref): Toplamlar => {
        const simdiki = ref.watch(soru(form))
        const soruldu = simdiki !== undefined && sameValue(simdiki, ref.watch(sorulan(form)))
        const { current, value, hasError, loading, error } = ref.watch(cevap(form))
        const guncel = soruldu ? current : undefined
        const hata = soruldu && hasError && !loading ? hataya(error, 'Tutarlar hesaplanamadı.') : undefined
        const cakisma = hata?.statusCode === 409
        return {
          guncel,
          son: value,
          hesaplaniyor: simdiki !== undefined && !guncel && !hata,
          hata: cakisma ? eylemHatasi(hata) : hata?.yedek,
          cakisma,
        }
      },
      { autoDispose: true },
    ),
  )
  return { cevap, toplamlar }
}
