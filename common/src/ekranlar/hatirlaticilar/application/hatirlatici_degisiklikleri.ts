import { Basarili, Basarisiz } from '#common/core/errors/sonuc.ts'
import { ayniSozler } from '#common/core/kayit/ayni_sozler.ts'
import { degistir, okunamayinca, silinmisOlabilir } from '#common/core/kayit/degisiklik.ts'
import { guncelDamgayla } from '#common/core/kayit/guncel_damga.ts'
import { sonucuBelirsizMi } from '#common/core/kayit/sonucu_belirsiz.ts'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import { zamanEtiketi } from '../../ortak/gun_etiketleri.ts'
import { type DuzenlenenKayit, duzenlemeSurumu, type Hatirlatici } from '../model/hatirlatici_modelleri.ts'
import { hatirlaticiRepositoryProvider } from './hatirlatici_provider.ts'

type Okuyan = Pick<Ref, 'read'>
type An = Temporal.PlainDateTime | undefined

const degismis = 'Hatırlatıcı bu arada değişti; yeni hâlini kontrol edin.'
const ilerlemis = 'Hatırlatıcı bu arada tamamlanmış ya da ertelenmiş; yeni zamanını kontrol edin.'

interface TamamlamaSonucu {
  readonly hata?: string
  /** When a repeating one is due next. */
  readonly sonraki?: An
}

/**
 * Completes a reminder or opens it again; `baslik` and `zaman` are what the user sees of it, and `damga` its version
 * where the list has it. One that says something else by now is another task, which nobody has done.
 *
 * Completing a repeating reminder moves it on to its next time. One that stands later than the user sees it was
 * completed or put off by somebody else: it is not completed once more.
 */
export async function hatirlaticiTamamla(
  ref: Okuyan,
  {
    id,
    tamamlandi,
    ...gorulen
  }: Pick<Hatirlatici, 'id' | 'tamamlandi' | 'baslik' | 'zaman'> & {
    readonly damga?: string | undefined
  },
): Promise<TamamlamaSonucu> {
  const depo = ref.read(hatirlaticiRepositoryProvider)
  const surum = ref.read(veriSurumuProvider.notifier)
  const hedef = !tamamlandi
  const okunan = await depo.detay(id)
  if (okunan instanceof Basarisiz) return { hata: okunan.hata.yedek }
  const { damga, girdi } = okunan.deger
  const tekrarli = hedef && girdi.tekrar.kural !== undefined
  const ilerledi = tekrarli && sonra(girdi.zaman, gorulen.zaman)
  const degisti = gorulen.damga
    ? gorulen.damga !== damga
    : ilerledi || !ayniSozler(girdi.baslik, gorulen.baslik)
  if (hedef && degisti) {
    surum.artir()
    return { hata: ilerledi ? ilerlemis : degismis }
  }
  const sonuc = await degistir(ref, {
    gonder: () => depo.tamamla(id, damga, hedef),
    async olduMu(hata) {
      const simdiki = await depo.detay(id)
      if (simdiki instanceof Basarisiz) return undefined
      // Refused for its stamp, a reminder that has moved on was moved by somebody else.
      const ilerledi = tekrarli && sonucuBelirsizMi(hata) && sonra(simdiki.deger.girdi.zaman, girdi.zaman)
      return simdiki.deger.tamamlandi === hedef || ilerledi
    },
  })
  if (sonuc.durum !== 'tamam') {
    return { hata: tekrarli && sonuc.durum === 'olmadi' && sonuc.cakisma ? ilerlemis : sonuc.hata }
  }
  const simdiki = tekrarli ? await depo.detay(id) : undefined
  const yeniZaman = simdiki instanceof Basarili ? simdiki.deger.girdi.zaman : undefined
  return sonra(yeniZaman, girdi.zaman) ? { sonraki: yeniZaman } : {}
}

/** What to tell the user once a reminder that was `tamamlandi` is so no more, or the other way round. */
export function tamamlamaMesaji(tamamlandi: boolean, sonraki: An): string {
  if (tamamlandi) return 'Hatırlatıcı yeniden açıldı.'
  return `Hatırlatıcı tamamlandı.${sonraki ? ` Sonraki: ${zamanEtiketi(sonraki, simdi())}` : ''}`
}

function sonra(a: An, b: An): boolean {
  return a !== undefined && b !== undefined && Temporal.PlainDateTime.compare(a, b) > 0
}

/** Deletes a reminder or a note. Gives the message to show when that did not happen. */
export async function hatirlaticiSil(
  ref: Okuyan,
  kayit: DuzenlenenKayit | { tur: 'hatirlatici'; id: string; damga: string },
): Promise<string | undefined> {
  const { tur, id } = kayit
  const depo = ref.read(hatirlaticiRepositoryProvider)
  const sil = ({ damga }: { damga: string }) => (tur === 'not' ? depo.notSil(id, damga) : depo.sil(id, damga))
  const sonuc = await degistir(ref, {
    gonder: () =>
      'gelen' in kayit
        ? guncelDamgayla(kayit, sil, () => depo.kayitDetayi(tur, id), duzenlemeSurumu)
        : sil(kayit),
    olduMu: () => okunamayinca(depo.kayitDetayi(tur, id)),
    belirsizMesaji: silinmisOlabilir,
  })
  return sonuc.durum === 'tamam' ? undefined : sonuc.hata
}
