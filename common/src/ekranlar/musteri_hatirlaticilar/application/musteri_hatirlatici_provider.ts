import type { Hata } from '#common/core/errors/hata.ts'
import { Basarili, type Sonuc } from '#common/core/errors/sonuc.ts'
import { degistir, okunanda } from '#common/core/kayit/degisiklik.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import type { IstekTanimi } from '#common/core/kayit/istek_tanimi.ts'
import { sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, notifierProvider, type Ref } from '#common/platform/durum/provider.ts'
import { hatirlaticiSil } from '../../hatirlaticilar/application/hatirlatici_degisiklikleri.ts'
import { yenidenEskiye, zamanSirasi } from '../../ortak/zaman_sirasi.ts'
import { musteriHatirlaticiKaynagiProvider } from '../data/musteri_hatirlatici_kaynagi.ts'
import type { MusteriBildirimGirisi, MusteriHatirlatici } from '../model/musteri_hatirlatici_modelleri.ts'

/** The reminders of an account: the open ones first and the next of them on top, then the others from the latest on. */
export const musteriHatirlaticilariProvider = family((cariHesapId: string) =>
  sunucuVerisi(async (ref) => {
    const sonuc = await ref.watch(musteriHatirlaticiKaynagiProvider).liste(cariHesapId)
    return sonuc instanceof Basarili ? new Basarili(sonuc.deger.toSorted(sirala)) : sonuc
  }),
)

function sirala(a: MusteriHatirlatici, b: MusteriHatirlatici): number {
  const zamanla = a.tamamlandi ? yenidenEskiye : zamanSirasi
  return Number(a.tamamlandi) - Number(b.tamamlandi) || zamanla(a.tarih, b.tarih)
}

/** Sends a customer a notification or sets a reminder; its result is the id. */
class MusteriBildirimKayitNotifier extends IslemKayitNotifier<MusteriBildirimGirisi, string> {
  protected override gonder(girisi: MusteriBildirimGirisi, anahtar: string): Promise<Sonuc<string>> {
    return this.ref.read(musteriHatirlaticiKaynagiProvider).olustur(girisi, anahtar)
  }

  protected override istekTanimi(): IstekTanimi<string> {
    return { tur: 'yeni' }
  }

  protected override belirsizMesaji(girisi: MusteriBildirimGirisi, hata: Hata): string {
    if (hata.statusCode === 409) return super.belirsizMesaji(girisi, hata)
    return 'Bağlantı koptu; bildirimin kaydedilip kaydedilmediği bilinmiyor. Tekrar denemek güvenlidir: aynı bildirim ikinci kez açılmaz.'
  }
}

export const musteriBildirimKayitProvider = family((_cariHesapId: string) =>
  notifierProvider(() => new MusteriBildirimKayitNotifier(), { autoDispose: true }),
)

/** Shows a reminder in the customer portal or hides it. Gives the message to show when that did not happen. */
export async function portalGorunurluguDegistir(
  ref: Pick<Ref, 'read'>,
  cariHesapId: string,
  hatirlatici: MusteriHatirlatici,
): Promise<string | undefined> {
  const kaynak = ref.read(musteriHatirlaticiKaynagiProvider)
  const goster = !hatirlatici.portaldaGoster
  const sonuc = await degistir(ref, {
    gonder: () => kaynak.portalGorunurluk(hatirlatici, goster),
    olduMu: () =>
      okunanda(kaynak.liste(cariHesapId), (liste) => {
        // Not all that are completed are read.
        const simdiki = liste.find(({ id }) => id === hatirlatici.id)
        return simdiki && simdiki.portaldaGoster === goster
      }),
  })
  return sonuc.durum === 'tamam' ? undefined : sonuc.hata
}

/** Gives the message to show when the reminder was not deleted. */
export async function musteriHatirlaticisiSil(
  ref: Pick<Ref, 'read'>,
  { id, damga }: MusteriHatirlatici,
): Promise<string | undefined> {
  if (damga === undefined) return 'Sayfayı yenileyip tekrar deneyin.'
  return hatirlaticiSil(ref, { tur: 'hatirlatici', id, damga })
}
