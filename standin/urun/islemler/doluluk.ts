/*
 * Shows which beds are taken, for the whole house, for a floor and for a single room. Occupancy
 * comes from `dunya.doluluk`, which leads from a bed to the stay that holds it, and what a guest
 * owes comes from the ledger. `odaDolulugu` counts one room, `dolulukTopla` adds rooms up, and the
 * three operations build their answers on these two. Nothing here changes any state.
 */
import type { DolulukApi } from '#product/api/api/doluluk_api.ts'
import type { OdaPanoSatiriDTO } from '#product/api/model/doluluk.ts'
import { KiralamaTipi } from '#product/api/model/ortak.ts'
import { bul, type Dunya, yeri, yerMetni } from '../dunya/dunya.ts'
import type { Oda } from '../dunya/kayitlar.ts'
import { yerFiyati } from '../dunya/kira.ts'
import { gunBasi } from '../dunya/zaman.ts'
import { bosYataklar } from './giris.ts'
import { bulunur, gorunenAd, lira, liraOlsa, topla } from './ortak.ts'
import type { Sunan } from './sunan.ts'

function odaDolulugu(dunya: Dunya, oda: Oda): { toplamKapasite: number; doluSayisi: number } {
  // A bed that is out of service counts neither as capacity nor as taken, even if a stay still
  // holds it.
  const yataklar = oda.yataklar.filter((yatak) => yatak.aktif)
  return {
    toplamKapasite: yataklar.length,
    doluSayisi: yataklar.filter((yatak) => dunya.doluluk.has(yatak)).length,
  }
}

/** Beds in use: a room that is out of service counts nowhere but in its own row. */
export function dolulukTopla(
  dunya: Dunya,
  odalar: readonly Oda[],
): { toplamKapasite: number; doluSayisi: number } {
  // Rooms with 4 beds, 3 of them taken, and 2 empty beds give 6 and 3; a closed room changes
  // neither figure.
  const sayilan = odalar.filter((oda) => oda.aktif).map((oda) => odaDolulugu(dunya, oda))
  return {
    toplamKapasite: topla(sayilan, (oda) => oda.toplamKapasite),
    doluSayisi: topla(sayilan, (oda) => oda.doluSayisi),
  }
}

function odaSatiri(dunya: Dunya, oda: Oda): OdaPanoSatiriDTO {
  // `TumOda` is reported when no bed is free and none of the stays names a bed of its own. One
  // free bed is enough for `Yatak`, and a room without beds gets `TumOda`.
  return {
    odaId: oda.id,
    odaNo: oda.no,
    odaTipi: oda.tip,
    kiralamaTipi: oda.yataklar.some(
      (yatak) => !dunya.doluluk.get(yatak) || yeri(dunya.doluluk.get(yatak)!).yatak,
    )
      ? KiralamaTipi.Yatak
      : KiralamaTipi.TumOda,
    aktif: oda.aktif,
    ...odaDolulugu(dunya, oda),
  }
}

export const doluluk: Sunan<DolulukApi> = {
  apiDolulukGetKatlarPanoGet({ arama }, { dunya }) {
    // A search of nothing but spaces becomes an empty string and gives no results, while the
    // totals and floors are still sent.
    const aranan = arama?.trim()
    const musteriler = aranan
      ? dunya
          .aktifler()
          .filter(({ hesap }) => bulunur(aranan, gorunenAd(hesap), hesap.hesapKodu, hesap.telefon1))
      : []
    const odalar = aranan ? dunya.odalar.filter((oda) => bulunur(aranan, `Oda ${oda.no}`)) : []
    return {
      arama: aranan,
      ...dolulukTopla(dunya, dunya.odalar),
      katlar: dunya.katlar.map((kat) => ({
        katId: kat.id,
        katAdi: kat.ad,
        odaSayisi: kat.odalar.length,
        ...dolulukTopla(dunya, kat.odalar),
      })),
      musteriSonuclari: musteriler.map((konaklama) => {
        const yer = yeri(konaklama)
        // The prices are those of the place the guest holds: yatak or whole room, as `yer` says.
        const fiyat = yerFiyati(yer)
        return {
          cariHesapId: konaklama.hesap.id,
          odaId: yer.oda.id,
          ad: gorunenAd(konaklama.hesap),
          yer: yerMetni(yer),
          gecikmeVar: dunya.defter.hesap(konaklama.hesap).gecikmis > 0,
          aylikFiyat: liraOlsa(fiyat.aylik),
          haftalikFiyat: liraOlsa(fiyat.haftalik),
          gunlukFiyat: liraOlsa(fiyat.gunluk),
        }
      }),
      odaSonuclari: odalar.map((oda) => ({
        odaId: oda.id,
        katId: oda.kat.id,
        katAdi: oda.kat.ad,
        odaNo: oda.no,
        ...odaDolulugu(dunya, oda),
      })),
    }
  },

  apiDolulukGetKatPanoPost(f, { dunya }) {
    const kat = bul(dunya.katlar, f.katId, 'Kat')
    // The filters narrow the rows alone; the floor's totals below are taken from `kat.odalar`. A
    // closed room has no free beds for `bosYataklar`, so `sadeceBoslar` hides it too.
    const odalar = kat.odalar.filter(
      (oda) =>
        (f.odaTipi === undefined || oda.tip === f.odaTipi) &&
        (!f.sadeceBoslar || bosYataklar(dunya, oda).length > 0) &&
        bulunur(f.arama, `Oda ${oda.no}`),
    )
    return {
      katId: kat.id,
      katAdi: kat.ad,
      ...dolulukTopla(dunya, kat.odalar),
      seciliOdaTipi: f.odaTipi,
      sadeceBoslar: f.sadeceBoslar,
      arama: f.arama,
      odalar: odalar.map((oda) => odaSatiri(dunya, oda)),
    }
  },

  apiDolulukGetOdaPanoGet({ id }, { dunya }) {
    const oda = bul(dunya.odalar, id, 'Oda')
    return {
      ...odaSatiri(dunya, oda),
      katId: oda.kat.id,
      katAdi: oda.kat.ad,
      aylikFiyat: liraOlsa(oda.fiyat.aylik),
      haftalikFiyat: liraOlsa(oda.fiyat.haftalik),
      gunlukFiyat: liraOlsa(oda.fiyat.gunluk),
      hucreler: oda.yataklar.map((yatak) => {
        // A stay that takes the whole room has no bed of its own but is found under each of its
        // beds, so the same guest and the same debt appear in several cells and must not be added
        // up.
        const konaklama = dunya.doluluk.get(yatak)
        const durum = konaklama && dunya.defter.hesap(konaklama.hesap)
        // A bed in a closed room is shown as inactive whatever its own flag says. `kalanBorc` is
        // the plain ledger balance, so it is negative for a guest with credit and undefined for an
        // empty bed.
        return {
          yatakId: yatak.id,
          yatakNo: yatak.no,
          aktif: yatak.aktif && oda.aktif,
          dolu: konaklama !== undefined,
          cariHesapId: konaklama?.hesap.id,
          musteriAdi: konaklama && gorunenAd(konaklama.hesap),
          cariHesap: konaklama?.hesap,
          konaklamaId: konaklama?.id,
          girisTarihi: konaklama && gunBasi(konaklama.giris),
          sonrakiOdemeTarihi: konaklama && gunBasi(konaklama.sonrakiOdeme),
          kalanBorc: durum && lira(durum.bakiye),
          gecikmeVar: durum !== undefined && durum.gecikmis > 0,
          aylikFiyat: liraOlsa(yatak.fiyat.aylik),
          haftalikFiyat: liraOlsa(yatak.fiyat.haftalik),
          gunlukFiyat: liraOlsa(yatak.fiyat.gunluk),
        }
      }),
    }
  },
}
