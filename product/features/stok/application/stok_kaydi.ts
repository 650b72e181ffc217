/*
 * Saves stock cards, switches them on or off and deletes them, and finds out what happened when an
 * answer is lost. Each notifier gives its base class two things: gonder, which sends, and
 * istekTanimi, which tells how to read the card again and compare it with its earlier version.
 * stokSil does the same in one call, without a notifier. All of them go through the repository
 * from stokRepositoryProvider.
 */
import { type Hata, TeknikHata } from '#common/core/errors/hata.ts'
import { Basarisiz, deger, type Sonuc } from '#common/core/errors/sonuc.ts'
import { ayniSozler } from '#common/core/kayit/ayni_sozler.ts'
import { type DegisiklikSonucu, degistir, okunamayinca } from '#common/core/kayit/degisiklik.ts'
import { belirsizlik } from '#common/core/kayit/eylem_hatasi.ts'
import { guncelDamgayla } from '#common/core/kayit/guncel_damga.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import type { IstekTanimi } from '#common/core/kayit/istek_tanimi.ts'
import { family, notifierProvider, type Ref } from '#common/platform/durum/provider.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import {
  type StokKarti,
  type StokKaydi,
  type StokKaydiIstegi,
  stokBilgileri,
} from '../model/stok_modelleri.ts'
import { stokRepositoryProvider } from './stok_provider.ts'

/**
 * Built from the editable details alone, so a new damga or picture leaves it the same, while a new
 * price changes it.
 */
const kartSurumu = (kart: StokKarti) => valueKey(stokBilgileri(kart))

class StokKayitNotifier extends IslemKayitNotifier<StokKaydiIstegi, StokKaydi> {
  protected override async gonder(istek: StokKaydiIstegi): Promise<Sonuc<StokKaydi>> {
    const { kart } = istek
    const depo = this.ref.read(stokRepositoryProvider)
    if (!kart) return depo.kaydet(istek)
    // Only the card is exchanged for the newer one; the details stay as the form made them. That
    // is why it may be sent again only while kartSurumu is unchanged.
    const kaydet = (son: StokKarti) => depo.kaydet({ ...istek, kart: son })
    return guncelDamgayla(kart, kaydet, () => depo.detay(kart.id), kartSurumu)
  }

  protected override istekTanimi({
    kart,
    bilgiler,
    icBarkodOtomatik,
  }: StokKaydiIstegi): IstekTanimi<StokKaydi> {
    // A new card has no id yet, so there is nothing to read back or compare.
    if (!kart) return { tur: 'takipsiz' }
    return {
      tur: 'degisiklik',
      surum: kartSurumu(kart),
      oku: async () => {
        const guncel = deger(await this.ref.read(stokRepositoryProvider).detay(kart.id))
        const { id, kod, icBarkod } = guncel
        // Which number the server gives cannot be known before, only that there is a new one.
        const istenen = icBarkodOtomatik ? { ...bilgiler, icBarkod } : bilgiler
        // Since istenen has just copied the server's number, the comparison below cannot notice a
        // missing barcode; this check has to. With 2000000000008 on the old card, 2000000000015
        // counts as given, but the same 2000000000008 does not.
        const verildi = !icBarkodOtomatik || (icBarkod !== undefined && icBarkod !== kart.icBarkod)
        const [giden, simdiki, eski] = [istenen, guncel, kart].map(stokBilgileri)
        // The old card is passed too, and a name sent as "su" that the server keeps as "Su" still
        // counts as saved.
        const oldu = verildi && ayniSozler(giden, simdiki, eski)
        return { surum: kartSurumu(guncel), sonuc: oldu ? { id, kod, icBarkod } : undefined }
      },
    }
  }

  /** The form can only show proposed numbers: somebody else may have got them first. */
  protected override tamamUyarisi(
    { kart, bilgiler, icBarkodOtomatik }: StokKaydiIstegi,
    { kod, icBarkod }: StokKaydi,
  ): string | undefined {
    // A changed code is reported first and ends the method, so a new barcode is then not
    // mentioned.
    if (!kart && kod && kod !== bilgiler.kod) return `Stok kodu ${kod} olarak kaydedildi.`
    if (!icBarkodOtomatik || !icBarkod) return undefined
    // If the form showed 2000000000022 and the server stored 2000000000015, the message names the
    // latter and adds this note.
    const ek = icBarkod === bilgiler.icBarkod ? '' : ' (önizlenen numara arada kullanıldı)'
    return `Stok kartı kaydedildi, iç barkod ${icBarkod}${ek}.`
  }

  protected override belirsizMesaji(istek: StokKaydiIstegi, hata: Hata): string {
    // Nothing tells the server that a new card comes again: before trying again the user has to look.
    return istek.kart
      ? super.belirsizMesaji(istek, hata)
      : `${belirsizlik(hata)} Kaydedilmiş olabilir; stok listesinden kontrol edin.`
  }
}

/** The save of one form; without an id that of a new card. */
export const stokKayitProvider = family((_stokId: string | undefined) =>
  notifierProvider(() => new StokKayitNotifier(), { autoDispose: true }),
)

interface AktiflikIstegi {
  stokId: string
  aktif: boolean
}

/** Takes a card into use or out of it. Whatever else is on the card by then stays. */
class StokAktiflikNotifier extends IslemKayitNotifier<AktiflikIstegi, StokKaydi> {
  protected override async gonder({ stokId, aktif }: AktiflikIstegi): Promise<Sonuc<StokKaydi>> {
    const depo = this.ref.read(stokRepositoryProvider)
    const kart = await depo.detay(stokId)
    // Nothing has been sent at this point, so a failed read ends here, with its texts and codes
    // carried over into a TeknikHata.
    if (kart instanceof Basarisiz) {
      const { yedek, statusCode, kod } = kart.hata
      return new Basarisiz(new TeknikHata(yedek, statusCode, kod, true))
    }
    // aktif comes last and overrides the value just read; the other details go back as the server
    // has them now.
    return depo.kaydet({ kart: kart.deger, bilgiler: { ...stokBilgileri(kart.deger), aktif } })
  }

  /**
   * The flag alone serves as the version. It has two values, so the one before the change is the
   * opposite of the one asked for: switching off starts from 'true', and reading 'false' shows
   * that it worked.
   */
  protected override istekTanimi({ stokId, aktif }: AktiflikIstegi): IstekTanimi<StokKaydi> {
    return {
      tur: 'degisiklik',
      surum: String(!aktif),
      oku: async () => {
        const kart = deger(await this.ref.read(stokRepositoryProvider).detay(stokId))
        return { surum: String(kart.aktif), sonuc: { id: stokId } }
      },
    }
  }
}

/**
 * The id is not handed to the notifier; it only gives each card a state of its own.
 */
export const stokAktiflikProvider = family((_stokId: string) =>
  notifierProvider(() => new StokAktiflikNotifier(), { autoDispose: true }),
)

/**
 * After a lost answer the card is looked up: gone means deleted, still there means not deleted,
 * and if the lookup tells neither, the outcome stays unknown.
 */
export function stokSil(ref: Pick<Ref, 'read'>, kart: StokKarti): Promise<DegisiklikSonucu> {
  const depo = ref.read(stokRepositoryProvider)
  return degistir(ref, {
    gonder: () => depo.sil(kart),
    olduMu: () => okunamayinca(depo.detay(kart.id)),
    belirsizMesaji: 'Silinmiş olabilir; stok listesinden kontrol edin.',
  })
}
