/*
 * Writes the money side of a generated house: customers' payments, advances, balances carried
 * over, expenses, wages and transfers to the bank. All of it ends in makbuzOlustur, with amounts
 * in kuruş and a counter account wherever money changes hands. The payments follow documents that
 * must already exist, and the transfers to the bank follow the receipts, whose cash they add up
 * day by day.
 */
import {
  CariBATip,
  CariBelgeTip,
  CariHesapKartTip,
  CariIslemTip,
  TicariIslemTip,
} from '#product/api/model/ortak.ts'
import { makbuzOlustur } from '../dunya/belgeler.ts'
import { musteriMi, paraAkisi } from '../dunya/defter.ts'
import type { Dunya } from '../dunya/dunya.ts'
import type { An, Gun, Hesap, TicariBelge } from '../dunya/kayitlar.ts'
import { bugun, gunBasi, once, simdi } from '../dunya/zaman.ts'
import type { Rastgele } from './rastgele.ts'

const { Nakit, KrediKarti, HavaleEft } = CariIslemTip

/** A time in the working day, never later than now. */
export function gunIcinde(r: Rastgele, gun: Gun): An {
  // A past day gives a minute between 08:00 and 22:00. Today part of that span may still lie
  // ahead, so only the time gone since midnight is used.
  if (!gun.equals(bugun())) return gunBasi(gun).add({ minutes: r.tam(8 * 60, 22 * 60) })
  // To the millisecond: the next minute leaves them in their order.
  const gecen = gunBasi(gun).until(simdi()).total('milliseconds')
  return gunBasi(gun).add({ milliseconds: Math.floor(r.sayi() * gecen) })
}

/** The money account that takes a kind of payment. */
export function paraHesabi(dunya: Dunya, islemTip: CariIslemTip): Hesap {
  // Goes by place in the list that hesaplarUret fills, and passes over the second cash desk.
  // Whatever is neither cash nor card falls to the current account.
  const [merkez, , vadesiz, pos] = dunya.hesaplar as [Hesap, Hesap, Hesap, Hesap]
  return islemTip === Nakit ? merkez : islemTip === KrediKarti ? pos : vadesiz
}

/** Collections for rents and sales: most customers pay on time, some late, a few not at all. */
export function tahsilatlariUret(dunya: Dunya, r: Rastgele): void {
  // Purchases are left out because there the house is the one that owes. Grouping once saves a
  // search through all documents for every customer.
  const belgeler = Map.groupBy(
    dunya.belgeler.filter((belge) => belge.islem !== TicariIslemTip.Alis),
    (belge) => belge.hesap,
  )
  for (const hesap of dunya.hesaplar.filter(musteriMi)) {
    const m = r.dal(hesap.hesapKodu)
    // One draw settles the customer's habit. Below 0.7 payment comes within a day of the due date,
    // otherwise after 2 to 14 days; above 0.92 the last one or two documents also stay open.
    const huy = m.sayi()
    const borclari = belgeler.get(hesap) ?? []
    const gecikme = () => (huy < 0.7 ? m.tam(0, 1) : m.tam(2, 14))
    const odenmeyen = huy > 0.92 ? m.tam(1, 2) : 0
    const kanal = m.sec([Nakit, Nakit, KrediKarti, HavaleEft])
    borclari.forEach((belge, i) => {
      const pesin = belge.islem === TicariIslemTip.Satis && m.olasi(0.85)
      const gun = belge.vade.add({ days: pesin ? 0 : gecikme() })
      // With five documents and two to stay open, the fourth has an even chance of being paid in
      // part and the fifth gets nothing. When none stays open, no index can match.
      const kismi = i === borclari.length - odenmeyen && m.olasi(0.5)
      // A payment whose day is still to come is not written.
      if (once(bugun(), gun) || (i >= borclari.length - odenmeyen && !kismi)) return
      // Half the sum, rounded to whole hundreds of lira: 9,750 lira gives 4,900. A document under
      // 100 lira rounds to zero, which the next line skips.
      const tutar = kismi ? Math.round(belge.tutar / 200_00) * 100_00 : belge.tutar
      if (tutar > 0) ode(dunya, m, belge, tutar, gun, kanal)
    })
    if (m.olasi(0.04)) avansAl(dunya, m, hesap)
    if (m.olasi(0.02)) devirYaz(dunya, m, hesap)
  }
}

/** Settles a document in full or in part, on the side that it stands on. */
export function ode(
  dunya: Dunya,
  r: Rastgele,
  belge: TicariBelge,
  tutar: number,
  gun: Gun,
  islemTip: CariIslemTip,
) {
  // For a purchase the house pays, for anything else it collects.
  const tur = belge.islem === TicariIslemTip.Alis ? CariBelgeTip.TediyeMakbuzu : CariBelgeTip.TahsilatMakbuzu
  makbuzOlustur(dunya, {
    tur,
    hesap: belge.hesap,
    islemTip,
    tarih: gunIcinde(r, gun),
    kalemler: [{ belge, karsiHesap: paraHesabi(dunya, islemTip), tutar }],
  })
}

/**
 * The line names no document, so the money is not tied to any debt.
 */
function avansAl(dunya: Dunya, r: Rastgele, hesap: Hesap): void {
  makbuzOlustur(dunya, {
    tur: CariBelgeTip.TahsilatMakbuzu,
    hesap,
    islemTip: Nakit,
    tarih: gunIcinde(r, bugun().subtract({ days: r.tam(0, 25) })),
    aciklama: 'Gelecek ay için avans',
    kalemler: [{ karsiHesap: paraHesabi(dunya, Nakit), tutar: r.tam(5, 40) * 100_00 }],
  })
}

/**
 * Dated 370 days back, ahead of the twelve months of expenses. It has an amount but no counter
 * account.
 */
function devirYaz(dunya: Dunya, r: Rastgele, hesap: Hesap): void {
  makbuzOlustur(dunya, {
    tur: CariBelgeTip.CariDevirFisi,
    hesap,
    islemTip: CariIslemTip.Devir,
    tarih: gunBasi(bugun().subtract({ days: 370 })),
    aciklama: 'Önceki yıldan devir',
    kalemler: [{ tutar: r.tam(3, 30) * 50_00 }],
  })
}

/** Every week the cash goes to the bank, but for some change. */
export function bankayaYatir(dunya: Dunya): void {
  const [kasa, banka] = [paraHesabi(dunya, Nakit), paraHesabi(dunya, HavaleEft)]
  // Days are keyed by their text because a Map compares date objects by identity. The groups are
  // made before the loop and do not contain the transfers that it writes, so those are taken off
  // kasadaki by hand.
  const gunler = Map.groupBy(dunya.makbuzlar, ({ tarih }) => tarih.toPlainDate().toString())
  let kasadaki = 0
  // Runs from 800 days ago up to yesterday; what comes in today is left in the cash desk.
  for (let gunOnce = 800; gunOnce > 0; gunOnce--) {
    const gun = bugun().subtract({ days: gunOnce })
    for (const makbuz of gunler.get(gun.toString()) ?? []) {
      const { giris, cikis } = paraAkisi(makbuz, kasa)
      kasadaki += giris - cikis
    }
    // With 23,450 lira in the desk, 23,000 less 5,000 gives 18,000 for the bank, and 5,450 stays.
    const tutar = Math.floor(kasadaki / 1_000_00) * 1_000_00 - 5_000_00
    // The check comes after the counting, so the cash of the days between is kept for the next
    // transfer. The last one falls on yesterday.
    if (gunOnce % 7 !== 1 || tutar <= 0) continue
    kasadaki -= tutar
    makbuzOlustur(dunya, {
      tur: CariBelgeTip.Virman,
      ba: CariBATip.Alacak,
      hesap: kasa,
      islemTip: Nakit,
      tarih: gunBasi(gun).add({ hours: 22 }),
      aciklama: 'Bankaya yatırılan',
      kalemler: [{ karsiHesap: banka, tutar }],
    })
  }
}

/** The bills of every month, wages earned and wages paid. */
export function giderleriUret(dunya: Dunya, r: Rastgele): void {
  const turu = (kartTuru: CariHesapKartTip) => dunya.hesaplar.filter((hesap) => hesap.kartTuru === kartTuru)
  for (let ay = 0; ay < 12; ay++) {
    for (const [i, hesap] of turu(CariHesapKartTip.Gider).entries()) {
      // One of them is paid today, so that the cash book has both sides.
      const gun = bugun().subtract({ days: i + ay === 0 ? 0 : ay * 30 + r.tam(0, 28) })
      const islemTip = r.sec([Nakit, HavaleEft])
      const kalemler = [{ karsiHesap: paraHesabi(dunya, islemTip), tutar: r.tam(8, 190) * 100_00 }]
      makbuzOlustur(dunya, {
        tur: CariBelgeTip.GiderOdemeFisi,
        hesap,
        islemTip,
        tarih: gunIcinde(r, gun),
        kalemler,
      })
    }
    for (const hesap of turu(CariHesapKartTip.Personel)) {
      const gun = bugun().subtract({ days: ay * 30 + 3 })
      // The wage follows from the account code and is the same every month: P0001 earns 32,000
      // lira, P0004 28,500.
      const tutar = (285 + (Number(hesap.hesapKodu.slice(1)) % 4) * 35) * 100_00
      const hakedis = {
        tur: CariBelgeTip.PersonelHakedisFisi,
        ba: CariBATip.Alacak,
        islemTip: CariIslemTip.Hakedis,
      }
      // The wage is credited two days before the transfer that pays the same amount out, so the
      // pair cancels out on the account.
      makbuzOlustur(dunya, {
        ...hakedis,
        hesap,
        tarih: gunBasi(gun.subtract({ days: 2 })),
        kalemler: [{ tutar }],
      })
      const kalemler = [{ karsiHesap: paraHesabi(dunya, HavaleEft), tutar, aciklama: 'Maaş ödemesi' }]
      const tediye = { tur: CariBelgeTip.TediyeMakbuzu, islemTip: HavaleEft }
      makbuzOlustur(dunya, { ...tediye, hesap, tarih: gunIcinde(r, gun), kalemler })
    }
  }
}
