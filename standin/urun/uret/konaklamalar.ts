/*
 * Fills the beds of the active rooms with invented stays and gives each stay a customer and its
 * rents. gecmis draws the time spans of one bed or one whole room, newest first, without knowing
 * who stays; konaklamalariUret then hands them out to the customers in turn, passing over anybody
 * whose other stays clash. konaklamaUret makes the record and writes its rents, but adding the
 * stay to dunya.konaklamalar is left to the caller.
 */
import { OdemePeriyodu } from '#product/api/model/ortak.ts'
import { musteriMi } from '../dunya/defter.ts'
import type { Dunya } from '../dunya/dunya.ts'
import type { Gun, Hesap, Konaklama, Oda, Yatak } from '../dunya/kayitlar.ts'
import { bekleyenDonemler } from '../dunya/kira.ts'
import { bugun, once } from '../dunya/zaman.ts'
import type { Rastgele } from './rastgele.ts'

const { Gunluk, Haftalik, Aylik } = OdemePeriyodu

const notlar = [
  'Geç saatte geliyor, anahtar resepsiyonda.',
  'Alt yatak istiyor.',
  'Araç plakası 34 KLM 782.',
  'Faturayı çalıştığı firma ödüyor.',
  'Gece vardiyasında; sabah temizliği yapılmasın.',
]

interface Aralik {
  r: Rastgele
  oda: Oda
  yatak?: Yatak
  periyot: OdemePeriyodu
  giris: Gun
  cikis?: Gun
}

/**
 * Fills every bed backwards from today: who is here now first, then who was here before. So the present is the
 * same on every day, whatever the lengths of the months before it.
 */
export function konaklamalariUret(dunya: Dunya, r: Rastgele): void {
  const araliklar = dunya.odalar
    .filter((oda) => oda.aktif)
    .flatMap((oda) => {
      // Both dal calls start the same stream, so the number below 0.12 here comes again as the
      // first one in gecmis, where it is also below 0.86: a room let as a whole always has a stay
      // going on.
      const butun = oda.fiyat.aylik !== undefined && oda.yataklar.length > 1 && r.dal(oda.no).olasi(0.12)
      return butun ? gecmis(r.dal(oda.no), { oda }) : oda.yataklar.flatMap((y) => yatakGecmisi(r, oda, y))
    })
  const simdikiler = araliklar.filter((aralik) => !aralik.cikis)
  const eskiler = araliklar.filter((aralik) => aralik.cikis)
  // A few customers never stayed: they are there for the next check-in.
  const konuklar = dunya.hesaplar.filter(musteriMi).slice(0, -15)
  const dolu = new Map<Hesap, Aralik[]>()
  let sira = 0
  for (const aralik of [...simdikiler, ...eskiler]) {
    const ilk = sira
    // Goes round the customers once at most, from the one after the last served. With no customers
    // the loop ends at once and the span is skipped, so sec is never called on an empty list.
    while (sira < ilk + konuklar.length && cakisir(dolu.get(sec(sira)) ?? [], aralik)) sira += 1
    // Everybody was somewhere else at that time: the bed stayed empty.
    if (sira === ilk + konuklar.length) continue
    const hesap = sec(sira)
    dolu.set(hesap, [...(dolu.get(hesap) ?? []), aralik])
    dunya.konaklamalar.push(konaklamaUret(dunya, hesap, aralik))
    sira += 1
  }

  function sec(i: number): Hesap {
    return konuklar[i % konuklar.length] as Hesap
  }
}

function yatakGecmisi(r: Rastgele, oda: Oda, yatak: Yatak): Aralik[] {
  return yatak.aktif ? gecmis(r.dal(`${oda.no}/${yatak.no}`), { oda, yatak }) : []
}

function gecmis(r: Rastgele, yer: { oda: Oda; yatak?: Yatak }): Aralik[] {
  const gun = bugun()
  const ilkGun = gun.subtract({ days: 365 })
  const araliklar: Aralik[] = []
  const suren = r.olasi(0.86)
  let son = suren ? gun : gun.subtract({ days: r.olasi(0.2) ? 0 : r.tam(1, 20) })
  for (let i = 0; once(ilkGun, son); i++) {
    const a = r.dal(i)
    const fiyat = yer.yatak?.fiyat ?? yer.oda.fiyat
    // With a daily price: 70% Aylik, 18% Haftalik (0.3 * 0.6) and 12% Gunluk. Without one it is
    // Aylik, and no number is drawn.
    const periyot = fiyat.gunluk === undefined || a.olasi(0.7) ? Aylik : a.olasi(0.6) ? Haftalik : Gunluk
    const giris = geriye(a, son, periyot, suren && i === 0)
    araliklar.push({ r: a, ...yer, periyot, giris, cikis: suren && i === 0 ? undefined : son })
    son = giris.subtract({ days: a.tam(0, 21) })
  }
  return araliklar
}

/** The check-in of a stay that ends on the day, or still goes on then. */
function geriye(r: Rastgele, son: Gun, periyot: OdemePeriyodu, suruyor: boolean): Gun {
  if (periyot === Aylik) return son.subtract({ months: r.tam(1, 9), days: suruyor ? r.tam(0, 29) : 0 })
  // An ended stay is whole weeks long. One still going on is cut short by 1 to 7 days: 3 weeks
  // less 2 days means a check-in 19 days ago, in the third week.
  if (periyot === Haftalik) return son.subtract({ days: r.tam(1, 7) * 7 - (suruyor ? r.tam(1, 7) : 0) })
  return son.subtract({ days: suruyor ? r.tam(0, 5) : r.tam(1, 9) })
}

function cakisir(digerleri: Aralik[], { giris, cikis }: Aralik): boolean {
  // A missing cikis means no end, so two open stays always clash.
  return digerleri.some((b) => !(cikis && !once(b.giris, cikis)) && !(b.cikis && !once(giris, b.cikis)))
}

export function konaklamaUret(dunya: Dunya, hesap: Hesap, aralik: Aralik): Konaklama {
  const { r, oda, yatak, periyot, giris, cikis } = aralik
  const konaklama: Konaklama = {
    id: r.uuid(),
    damga: dunya.yeniDamga(),
    hesap,
    periyot,
    giris,
    cikis,
    sonrakiOdeme: giris,
    odemeGunu: giris.day,
    notlar: r.olasi(0.1) ? r.sec(notlar) : undefined,
    yerlesimler: [{ oda, yatak, baslangic: giris, bitis: cikis }],
  }
  // The day of leaving is not charged: for a check-out on the 8th the last day is the 7th.
  const sonGun = cikis?.subtract({ days: 1 }) ?? bugun()
  for (const donem of bekleyenDonemler(konaklama, sonGun)) dunya.kiraYaz(konaklama, donem)
  return konaklama
}
