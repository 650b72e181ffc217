import { oturumNesliProvider } from '#common/core/auth/oturum_nesli.ts'
import { oturumAnahtariProvider } from '#common/core/auth/oturum_notifier.ts'
import { Basarili } from '#common/core/errors/sonuc.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { simdi, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import { MusteriHedefi, type OkutmaHedefi, StokHedefi } from '../model/okutma_modelleri.ts'
import { okutmaRepositoryProvider } from './okutma_provider.ts'

interface SonOkunan {
  readonly hedef: MusteriHedefi | StokHedefi
  readonly zaman: TarihSaat
  /** Not known yet for a stock card that was only just scanned. */
  readonly etiket: string | undefined
}

const enFazla = 5

/** What was scanned last in this session, the newest first. */
class SonOkunanlarNotifier extends Notifier<readonly SonOkunan[]> {
  override build(): readonly SonOkunan[] {
    // Nobody sees what another user, or another company, has scanned.
    this.ref.watch(oturumAnahtariProvider)
    this.ref.watch(oturumNesliProvider)
    return []
  }

  ekle(hedef: OkutmaHedefi): void {
    if (hedef instanceof MusteriHedefi) {
      const etiket = birlestir(hedef.musteri.ad, hedef.musteri.hesapKodu)
      if (etiket) this.#basaKoy({ hedef, zaman: simdi(), etiket })
    } else if (hedef instanceof StokHedefi) {
      const etiket = this.state.find(ayni(hedef))?.etiket
      this.#basaKoy({ hedef, zaman: simdi(), etiket })
      if (etiket === undefined) void this.#adiniGetir(hedef)
    }
  }

  #basaKoy(yeni: SonOkunan): void {
    const ayniMi = ayni(yeni.hedef)
    this.state = [yeni, ...this.state.filter((eski) => !ayniMi(eski))].slice(0, enFazla)
  }

  async #adiniGetir(hedef: StokHedefi): Promise<void> {
    const { ref } = this
    const sonuc = await ref.read(okutmaRepositoryProvider).okunanStok(hedef.stokId)
    if (!(sonuc instanceof Basarili) || !ref.mounted) return
    const etiket = birlestir(sonuc.deger.kod, sonuc.deger.ad)
    const ayniMi = ayni(hedef)
    if (etiket) this.state = this.state.map((okunan) => (ayniMi(okunan) ? { ...okunan, etiket } : okunan))
  }
}

function ayni(hedef: OkutmaHedefi): (okunan: SonOkunan) => boolean {
  const anahtar = valueKey(hedef)
  return (okunan) => valueKey(okunan.hedef) === anahtar
}

export const sonOkunanlarProvider = notifierProvider(() => new SonOkunanlarNotifier())
