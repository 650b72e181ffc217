/*
 * Answers the calls about stock cards: searching them, summing and listing one card's movements,
 * handing out codes and internal barcodes, and storing cards with their pictures. The cards stand
 * in dunya.stoklar, while quantities are worked out from the movements whenever a reply needs
 * them. Prices are kept in kuruş; lira() turns them on the way out and kurus() on the way in.
 * Creating and changing a card share kartiDenetle, and both take generated barcodes from
 * sonrakiIcBarkod.
 */
import type { StokApi } from '#product/api/api/stok_api.ts'
import { StokTip, TicariIslemTip } from '#product/api/model/ortak.ts'
import {
  type StokCreateDTO,
  StokHareketKaynakTuru,
  type StokHareketSatiriDTO,
  StokIslemTip,
  type StokListeDTO,
  StokYon,
} from '#product/api/model/stok.ts'
import { Ret } from '../../http/yanit.ts'
import { satirTutari } from '../dunya/belgeler.ts'
import { bul, type Dunya, damgaDenetle } from '../dunya/dunya.ts'
import type { Stok } from '../dunya/kayitlar.ts'
import {
  etkisi,
  kalanMiktar,
  miktarTopla,
  type StokHareketi,
  stokHareketleri,
} from '../dunya/stok_defteri.ts'
import { icBarkod, stokOnEki } from '../uret/ticaret.ts'
import { bulunur, gerekli, kurus, lira, sayfala, topla, yaziylaSirala, yenidenEskiye } from './ortak.ts'
import type { Sunan } from './sunan.ts'

/**
 * The card's fields are spread first so that the price in lira replaces the stored one in kuruş.
 */
function karti(dunya: Dunya, stok: Stok): StokListeDTO {
  const kalan = kalanMiktar(dunya, stok)
  return { ...stok, satisFiyati: lira(stok.satisFiyati), resimVar: stok.resim !== undefined, kalan }
}

/**
 * Goes one above the highest number in use, so gaps are not filled: cards ending in 0007 and 0012
 * give 0013, and none at all gives 0001. A tail that is no number counts as 0. The cut at 3 relies
 * on prefixes of three characters.
 */
function sonrakiKod(dunya: Dunya, tip: StokTip): string {
  const onEk = stokOnEki.oku(tip)
  const sayilar = dunya.stoklar
    .filter(({ kod }) => kod.startsWith(onEk))
    .map(({ kod }) => Number(kod.slice(3)) || 0)
  // The extra 0 keeps an empty list from giving -Infinity; a number above 9999 simply grows
  // longer.
  return `${onEk}${String(Math.max(0, ...sayilar) + 1).padStart(4, '0')}`
}

/**
 * Reads the eleven characters after the first as a serial number and lets icBarkod build a whole
 * code from the next one. Cards without an internal barcode count as 0.
 */
function sonrakiIcBarkod(dunya: Dunya): string {
  const siralar = dunya.stoklar.map((stok) => Number(stok.icBarkod?.slice(1, 12)) || 0)
  return icBarkod(Math.max(0, ...siralar) + 1)
}

/**
 * Each barcode is held against both barcode fields of the other cards, since the search by barcode
 * looks in both and takes the first match. Missing barcodes never clash.
 */
function kartiDenetle(dunya: Dunya, kart: StokCreateDTO, kendisi?: Stok): void {
  gerekli(kart.ad, 'Ad')
  for (const baska of dunya.stoklar) {
    // A card being changed must not clash with itself.
    if (baska === kendisi) continue
    if (kart.kod === baska.kod) throw new Ret(400, `${kart.kod} kodu başka bir stok kartında kayıtlı.`)
    const barkodlar = [baska.barkod, baska.icBarkod]
    for (const barkod of [kart.barkod, kart.icBarkod])
      if (barkod && barkodlar.includes(barkod))
        throw new Ret(400, `${barkod} barkodu ${baska.ad} kartında kayıtlı.`)
  }
}

export const stok: Sunan<StokApi> = {
  apiStokGetAllPost(f, { dunya }) {
    // A filter that is left out lets every card through; those given must all hold.
    const bulunan = dunya.stoklar.filter(
      (stok) =>
        bulunur(f.arama, stok.kod, stok.ad, stok.barkod, stok.icBarkod) &&
        (f.aktif === undefined || stok.aktif === f.aktif) &&
        (f.tip === undefined || stok.tip === f.tip),
    )
    return sayfala(
      yaziylaSirala(bulunan, (stok) => stok.ad),
      f,
      (stok) => karti(dunya, stok),
    )
  },

  apiStokGetByIdGet: ({ id }, { dunya }) => karti(dunya, bul(dunya.stoklar, id, 'Stok kartı')),

  apiStokGetOzetGet({ id }, { dunya }) {
    const stok = bul(dunya.stoklar, id, 'Stok kartı')
    // Cancelled movements go first, so none of the figures below counts them.
    const hareketler = stokHareketleri(dunya, stok).filter(({ iptal }) => !iptal)
    const yonle = (yon: StokYon) => hareketler.filter((hareket) => hareket.yon === yon)
    const miktar = (liste: StokHareketi[]) => miktarTopla(liste.map((hareket) => hareket.miktar))
    const tutar = (liste: StokHareketi[]) => topla(liste, satirTutari)
    // Weighted by quantity: lines worth 2000 and 1300 kuruş for 2 and 1 units give 3300 / 3 =
    // 1100, so 11 lira. Without movements there is no average, which also avoids 0 / 0.
    const ortalama = (islemTip: StokIslemTip) => {
      const liste = hareketler.filter((hareket) => hareket.islemTip === islemTip)
      return liste.length > 0 ? lira(Math.round(tutar(liste) / miktar(liste))) : undefined
    }
    const girenler = yonle(StokYon.Giris)
    const cikanlar = yonle(StokYon.Cikis)
    // Balances are taken in kuruş and turned into lira once, at the end.
    return {
      stokId: stok.id,
      miktarTakipli: stok.tip === StokTip.Mal,
      giren: miktar(girenler),
      cikan: miktar(cikanlar),
      kalan: miktarTopla([miktar(girenler), -miktar(cikanlar)]),
      girenTutar: lira(tutar(girenler)),
      cikanTutar: lira(tutar(cikanlar)),
      tutarBakiyesi: lira(tutar(girenler) - tutar(cikanlar)),
      kullanimMiktari: miktar(cikanlar),
      toplamTutar: lira(tutar(cikanlar)),
      ortalamaSatisFiyati: ortalama(StokIslemTip.Satis),
      ortalamaAlisFiyati: ortalama(StokIslemTip.Alis),
      kirilim: [...Map.groupBy(hareketler, (hareket) => hareket.islemTip)].map(([islemTip, liste]) => ({
        islemTip,
        satirSayisi: liste.length,
        miktar: miktar(liste),
        tutar: lira(tutar(liste)),
      })),
    }
  },

  apiStokGetHareketlerPost(f, { dunya }) {
    // A list of types outranks the single type, and an empty list matches nothing.
    const turler = f.islemTipleri ?? (f.islemTip === undefined ? undefined : [f.islemTip])
    // Cancelled movements stay in unless the request says false outright, unlike in the summary
    // above.
    const hareketler = stokHareketleri(dunya, bul(dunya.stoklar, f.stokId, 'Stok kartı')).filter(
      ({ islemTip, iptal }) => (!turler || turler.includes(islemTip)) && (f.iptalDahil !== false || !iptal),
    )
    // Turning the list round gives newest first only as long as stokHareketleri yields oldest
    // first.
    return sayfala(yenidenEskiye(hareketler, f.siralama), f, (hareket): StokHareketSatiriDTO => {
      // A slip decides the kind of source by itself; without one, a purchase is told by its
      // document and the rest count as sales.
      const { belge, fis } = hareket
      return {
        ...hareket,
        etki: etkisi(hareket),
        birimFiyat: lira(hareket.birimFiyat),
        tutar: lira(satirTutari(hareket)),
        iptal: hareket.iptal !== undefined,
        kaynakTuru: fis
          ? StokHareketKaynakTuru.StokFisi
          : belge?.islem === TicariIslemTip.Alis
            ? StokHareketKaynakTuru.AlisBelgesi
            : StokHareketKaynakTuru.SatisBelgesi,
        kaynakBelgeId: (belge ?? fis)?.id,
        kaynakBelgeNo: (belge ?? fis)?.belgeNo,
      }
    })
  },

  // An unknown barcode gives undefined rather than a refusal.
  apiStokBarkodlaBulGet: ({ barkod }, { dunya }) =>
    dunya.stoklar.find((stok) => stok.barkod === barkod || stok.icBarkod === barkod),

  // Reserves nothing: asking twice gives the same code until a card takes it.
  apiStokSonrakiKodGet: ({ tip }, { dunya }) => ({ kod: sonrakiKod(dunya, tip) }),

  apiStokSonrakiIcBarkodGet: (_, { dunya }) => ({ icBarkod: sonrakiIcBarkod(dunya) }),

  apiStokCreatePost({ kodOtomatik, icBarkodOtomatik, ...kart }, { dunya }) {
    const tip = gerekli(kart.tip, 'Tür')
    // The previewed code may have been taken since: the server gives out the next one.
    const kod = kodOtomatik ? sonrakiKod(dunya, tip) : gerekli(kart.kod, 'Kod')
    // Checked with the final code, which may differ from the one sent.
    kartiDenetle(dunya, { ...kart, kod })
    const icBarkodu = icBarkodOtomatik ? sonrakiIcBarkod(dunya) : kart.icBarkod
    // The named fields follow the spread so that checked and generated values win over those sent.
    const yeni: Stok = {
      ...kart,
      id: dunya.yeniId(),
      damga: dunya.yeniDamga(),
      kod,
      ad: gerekli(kart.ad, 'Ad'),
      tip,
      icBarkod: icBarkodu,
      satisFiyati: kurus(kart.satisFiyati),
      aktif: kart.aktif !== false,
    }
    dunya.stoklar.push(yeni)
    dunya.degisti()
    return { id: yeni.id, kod, icBarkod: icBarkodu }
  },

  apiStokUpdatePut({ icBarkodOtomatik, icBarkodYenile, ...kart }, { dunya }) {
    const stok = bul(dunya.stoklar, kart.id, 'Stok kartı')
    damgaDenetle(stok, kart.damga)
    // Passing the stored card lets it keep its own code and barcodes.
    kartiDenetle(dunya, kart, stok)
    // An automatic barcode is made anew only on request or where the card has none; otherwise the
    // present one stays, so that printed labels still match.
    const yeniBarkod = icBarkodOtomatik && (icBarkodYenile || !stok.icBarkod)
    stok.kod = gerekli(kart.kod, 'Kod')
    stok.ad = gerekli(kart.ad, 'Ad')
    stok.tip = kart.tip
    stok.birim = kart.birim
    // The old price lets a finer one survive an unrelated change: 1234.5 kuruş goes out as 12.345
    // and may come back so, though a new price of 12.345 is refused.
    stok.satisFiyati = kurus(kart.satisFiyati, stok.satisFiyati)
    stok.aktif = kart.aktif !== false
    stok.barkod = kart.barkod
    stok.icBarkod = yeniBarkod ? sonrakiIcBarkod(dunya) : icBarkodOtomatik ? stok.icBarkod : kart.icBarkod
    stok.depo = kart.depo
    stok.raf = kart.raf
    dunya.degisti(stok)
    return { id: stok.id, kod: stok.kod, icBarkod: stok.icBarkod }
  },

  apiStokDeleteDelete({ id, damga }, { dunya }) {
    const stok = bul(dunya.stoklar, id, 'Stok kartı')
    // The stamp is optional here, whereas a change checks it each time.
    if (damga !== undefined) damgaDenetle(stok, damga)
    // Cancelled movements block deletion too, as they still point to the card.
    if (stokHareketleri(dunya, stok).length > 0)
      throw new Ret(400, 'Hareketi olan stok kartı silinemez. Kartı pasif yapabilirsiniz.')
    dunya.stoklar = dunya.stoklar.filter((aday) => aday !== stok)
  },

  apiStokResimGet: ({ id }, { dunya }) => bul(dunya.stoklar, id, 'Stok kartı').resim,

  async apiStokResimYuklePost({ id, dosya }, { dunya }) {
    const stok = bul(dunya.stoklar, id, 'Stok kartı')
    // Card and type are checked before the content is read.
    if (!dosya.type.startsWith('image/')) throw new Ret(400, 'Yalnız resim yüklenebilir.')
    const base64 = Buffer.from(await dosya.arrayBuffer()).toString('base64')
    stok.resim = { contentType: dosya.type, base64 }
    dunya.degisti(stok)
  },

  apiStokResimSilDelete({ id }, { dunya }) {
    const stok = bul(dunya.stoklar, id, 'Stok kartı')
    // An undefined picture is what makes resimVar false in replies.
    stok.resim = undefined
    dunya.degisti(stok)
  },
}
