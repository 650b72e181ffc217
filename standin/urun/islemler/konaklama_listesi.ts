/*
 * Answers requests about stays: the filtered list of running ones, a single stay by id, and the
 * rents about to fall due for one. Balances, overdue sums and last receipts are read from the
 * ledger, `dunya.defter`, on each call. The list filters and sorts the raw stays and turns them
 * into rows only through the mapper given to `sayfala`. The status and debt rules are exported
 * because the customer screens apply them too, so a change here moves both.
 */
import type { KonaklamaApi } from '#product/api/api/konaklama_api.ts'
import { type AktifKonaklamaSatirDTO, KonaklamaDurumu } from '#product/api/model/konaklama.ts'
import { BorcDurumu } from '#product/api/model/ortak.ts'
import { makbuzTutari } from '../dunya/defter.ts'
import { aktifMi, bul, type Dunya, yeri, yerMetni } from '../dunya/dunya.ts'
import type { Hesap, Konaklama } from '../dunya/kayitlar.ts'
import { bekleyenDonemler, donemFiyati, yerFiyati } from '../dunya/kira.ts'
import { aralikta, bugun, gunBasi } from '../dunya/zaman.ts'
import { bulunur, gorunenAd, lira, liraOlsa, sayfala, yaziylaSirala } from './ortak.ts'
import type { Sunan } from './sunan.ts'

/** Whether a guest left owing is judged by the last stay: that is the debt still asked for. */
export function konaklamaDurumu(dunya: Dunya, konaklama: Konaklama): KonaklamaDurumu {
  // A running stay is active whatever it owes; debt counts only once the guest has left.
  if (aktifMi(konaklama)) return KonaklamaDurumu.Aktif
  const borclu = dunya.defter.hesap(konaklama.hesap).bakiye > 0
  // Relies on the account's stays coming latest first, and compares by identity. With two ended
  // stays and a balance of 500, only the later one becomes BorcluAyrildi; the older is Ayrildi.
  const sonuncu = dunya.konaklamalari(konaklama.hesap)[0] === konaklama
  return borclu && sonuncu ? KonaklamaDurumu.BorcluAyrildi : KonaklamaDurumu.Ayrildi
}

export function borcSuzgeci(dunya: Dunya, hesap: Hesap, borcDurumu: BorcDurumu | undefined): boolean {
  const { bakiye } = dunya.defter.hesap(hesap)
  if (borcDurumu === undefined) return true
  // A positive balance is owed by the account, a negative one is credit. An account at exactly 0
  // matches neither choice and shows only when no debt filter is set.
  return borcDurumu === BorcDurumu.Borclu ? bakiye > 0 : bakiye < 0
}

function satir(dunya: Dunya, konaklama: Konaklama): AktifKonaklamaSatirDTO {
  const { hesap } = konaklama
  const { bakiye, gecikmis, sonTahsilat } = dunya.defter.hesap(hesap)
  const yer = yeri(konaklama)
  return {
    konaklamaId: konaklama.id,
    cariHesapId: hesap.id,
    musteriAdi: gorunenAd(hesap),
    yer: yerMetni(yer),
    katAdi: yer.oda.kat.ad,
    odaNo: yer.oda.no,
    yatakNo: yer.yatak?.no,
    girisTarihi: gunBasi(konaklama.giris),
    sonrakiOdemeTarihi: gunBasi(konaklama.sonrakiOdeme),
    sonTahsilatTarihi: sonTahsilat?.tarih,
    sonTahsilatTutar: liraOlsa(sonTahsilat && makbuzTutari(sonTahsilat)),
    odemePeriyodu: konaklama.periyot,
    kalanBorc: lira(bakiye),
    gecikmeVar: gecikmis > 0,
    cariHesap: hesap,
  }
}

export const konaklamaListesi = {
  apiKonaklamaGetAktifListePost(f, { dunya }) {
    const bulunan = dunya.aktifler().filter((konaklama) => {
      const { hesap, giris, sonrakiOdeme } = konaklama
      const { oda, yatak } = yeri(konaklama)
      const { gecikmis, sonTahsilat } = dunya.defter.hesap(hesap)
      // All conditions must hold together, and an id or period left undefined lets the stay
      // through.
      return (
        bulunur(f.arama, gorunenAd(hesap), hesap.hesapKodu, hesap.telefon1, yerMetni({ oda, yatak })) &&
        (f.periyot === undefined || konaklama.periyot === f.periyot) &&
        (!f.sadeceGecikmeli || gecikmis > 0) &&
        borcSuzgeci(dunya, hesap, f.borcDurumu) &&
        (f.cariHesapId === undefined || hesap.id === f.cariHesapId) &&
        (f.katId === undefined || oda.kat.id === f.katId) &&
        (f.odaId === undefined || oda.id === f.odaId) &&
        (f.yatakId === undefined || yatak?.id === f.yatakId) &&
        aralikta(giris, f.girisTarihiBaslangic, f.girisTarihiBitis) &&
        aralikta(sonrakiOdeme, f.odemeTarihiBaslangic, f.odemeTarihiBitis) &&
        aralikta(sonTahsilat?.tarih.toPlainDate(), f.sonTahsilatTarihiBaslangic, f.sonTahsilatTarihiBitis)
      )
    })
    // Sorting comes before paging, so that the order runs across the pages and not just within
    // each.
    const sirali = yaziylaSirala(bulunan, ({ hesap }) => gorunenAd(hesap))
    return sayfala(sirali, f, (konaklama) => satir(dunya, konaklama))
  },

  apiKonaklamaGetByIdGet({ id }, { dunya }) {
    // Searches all stays and not only running ones, which is why the status is added to the row
    // here.
    const konaklama = bul(dunya.konaklamalar, id, 'Konaklama')
    return { ...satir(dunya, konaklama), durum: konaklamaDurumu(dunya, konaklama) }
  },

  /** The rents of the coming week, which the night run will write. */
  apiKonaklamaGetBekleyenKiraGet({ konaklamaId }, { dunya }) {
    const konaklama = bul(dunya.konaklamalar, konaklamaId, 'Konaklama')
    // An ended stay has no rent to come, which is an empty answer and not an error.
    if (!aktifMi(konaklama)) return []
    // The price comes from the stay's place as it is now, and a period without a price shows as 0.
    // Rent is due on the first day of its period, so `vadeTarihi` equals `donemBaslangic`.
    return bekleyenDonemler(konaklama, bugun().add({ days: 7 })).map((donem) => ({
      donemBaslangic: gunBasi(donem.baslangic),
      donemBitis: gunBasi(donem.bitis),
      periyot: donem.periyot,
      vadeTarihi: gunBasi(donem.baslangic),
      tutar: lira(donemFiyati(yerFiyati(yeri(konaklama)), donem.periyot) ?? 0),
    }))
  },
} satisfies Partial<Sunan<KonaklamaApi>>
