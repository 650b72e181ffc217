import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { guncelDamgayla } from '#common/core/kayit/guncel_damga.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import { damgaliIstek, type IstekTanimi } from '#common/core/kayit/istek_tanimi.ts'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { family, notifierProvider } from '#common/platform/durum/provider.ts'
import {
  ayniGirdi,
  type DuzenlenenKayit,
  duzenlemeSurumu,
  type HatirlaticiGirdisi,
} from '../model/hatirlatici_modelleri.ts'
import type { HatirlaticiTuru } from '../model/hatirlatici_turu.ts'
import { hizliZamanHesapla } from '../model/hizli_zaman.ts'
import { hatirlaticiRepositoryProvider } from './hatirlatici_provider.ts'

export interface HatirlaticiIstegi {
  readonly tur: HatirlaticiTuru
  readonly girdi: HatirlaticiGirdisi
  /** The stored record that it changes; without one it makes a new one. */
  readonly kayit?: DuzenlenenKayit | undefined
  /** It is due an hour from whenever it is sent. */
  readonly birSaatSonra?: boolean | undefined
}

/** Saves a reminder or a note; its result is the id. */
class HatirlaticiKayitNotifier extends IslemKayitNotifier<HatirlaticiIstegi, string> {
  protected override simdiki(istek: HatirlaticiIstegi): HatirlaticiIstegi {
    const zaman = istek.birSaatSonra ? hizliZamanHesapla('birSaat', simdi()) : istek.girdi.zaman
    return { ...istek, girdi: { ...istek.girdi, zaman } }
  }

  protected override gonder(
    { tur, girdi, kayit }: HatirlaticiIstegi,
    anahtar: string,
  ): Promise<Sonuc<string>> {
    const depo = this.ref.read(hatirlaticiRepositoryProvider)
    if (kayit)
      return guncelDamgayla(
        kayit,
        (son) => (son.tur === 'not' ? depo.notGuncelle(son, girdi) : depo.guncelle(son, girdi)),
        () => depo.kayitDetayi(tur, kayit.id),
        duzenlemeSurumu,
      )
    return tur === 'not' ? depo.notOlustur(girdi, anahtar) : depo.olustur(girdi, anahtar)
  }

  protected override istekTanimi({ tur, girdi, kayit }: HatirlaticiIstegi): IstekTanimi<string> {
    const depo = this.ref.read(hatirlaticiRepositoryProvider)
    return damgaliIstek(
      kayit,
      (id) => depo.kayitDetayi(tur, id),
      (kayitli) => ayniGirdi(girdi, kayitli.girdi, kayit?.girdi),
      duzenlemeSurumu,
    )
  }
}

/** The save of one form: of the record with this id, or of a new one. */
export const hatirlaticiKayitProvider = family((_kayitId: string | undefined) =>
  notifierProvider(() => new HatirlaticiKayitNotifier(), { autoDispose: true }),
)
