import { deger } from '#common/core/errors/sonuc.ts'
import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import { CariBelgeTip, CariHesapKartTip, OdemePeriyodu } from '#product/api/model/ortak.ts'
import { konaklamaIptali } from '#product/features/konaklamalar/application/konaklama_iptal.ts'
import {
  konaklamaIslemRepositoryProvider,
  konaklamaKayitProvider,
} from '#product/features/konaklamalar/application/konaklama_islem_provider.ts'
import { konaklamaRepositoryProvider } from '#product/features/konaklamalar/application/konaklama_provider.ts'
import { odemeDegistirProvider } from '#product/features/konaklamalar/application/odeme_degistir.ts'
import type { KonaklamaIstegi } from '#product/features/konaklamalar/model/konaklama_istegi.ts'
import type { OdemePeriyot } from '#product/features/konaklamalar/model/konaklama_modelleri.ts'
import { musteriMi } from '../urun/dunya/defter.ts'
import { aktifMi } from '../urun/dunya/dunya.ts'
import type { Konaklama } from '../urun/dunya/kayitlar.ts'
import { bugun, gunBasi, simdi } from '../urun/dunya/zaman.ts'
import { cikis } from '../urun/islemler/cikis.ts'
import { bosYataklar } from '../urun/islemler/giris.ts'
import { konaklamaIptali as iptalIslemleri } from '../urun/islemler/konaklama_iptali.ts'
import { iptalEden, type Kayit, type KayitOrtami, type KayitTanimi, mesajdan } from './ortam.ts'

let sira = 0
/** Saves in a form of its own; `duzeltilen` is what somebody sends who has mended something first. */
function islem(o: KayitOrtami, istek: KonaklamaIstegi, duzeltilen = istek) {
  sira += 1
  // The number gives each call a form state of its own, while kaydet and duzeltip of one call
  // share it, as two ways of sending the same form.
  const kayit = konaklamaKayitProvider(`${istek.tur}:${sira}`)
  return { kaydet: o.form(kayit, istek), duzeltip: o.form(kayit, duzeltilen) }
}

const cagri = ({ dunya, sunucu }: KayitOrtami) => ({ dunya, kullanici: sunucu.merkez.kullanicilar[1]! })

function bosYatak({ dunya }: KayitOrtami) {
  // Needs at least one free bed in the house. Nothing is reserved: until something is stored,
  // another call returns the same bed.
  const oda = dunya.odalar.find((aday) => bosYataklar(dunya, aday).length > 0)!
  return { odaId: oda.id, yatakId: bosYataklar(dunya, oda)[0]!.id }
}

/** Somebody who has not stayed here yet, and the bed of somebody who did not come: there are few free ones. */
async function yeniGiris(o: KayitOrtami) {
  const { dunya } = o
  const hesap = o.sonraki(
    dunya.hesaplar.filter((h) => musteriMi(h) && h.aktif && !dunya.konaklamalari(h).some(aktifMi)),
  )
  const gelmeyen = o.sonraki(dunya.aktifler())
  // Has to come before bosYatak is called below, since cancelling this stay is what frees a bed
  // when the house is full.
  gelmeyen.iptal = { neden: 'Gelmedi', tarih: simdi() }
  dunya.degisti(gelmeyen)
  const secilen = { cariHesapId: hesap.id, girisTarihi: gunBasi(bugun()), ...bosYatak(o) }
  const istek = { tur: 'giris', tumOda: false, periyot: 'aylik', ...secilen } as const
  const depo = o.container.read(konaklamaIslemRepositoryProvider)
  // The calculation is made for exactly the request that is sent later, so gorulen matches its
  // bed, date and period.
  return { hesap, istek: { ...istek, gorulen: deger(await depo.hesapla(istek)) } }
}

const iadesi = (o: KayitOrtami, { id: konaklamaId }: Konaklama): number =>
  cikis.apiKonaklamaGetCikisFormGet({ konaklamaId }, cagri(o)).iadeTutari

async function cikisYap(o: KayitOrtami, konaklama: Konaklama, iade: boolean): Promise<Kayit> {
  const kasa = o.dunya.hesaplar.find(({ kartTuru }) => kartTuru === CariHesapKartTip.Kasa)
  // Without a refund this is false, and spreading false adds nothing, so the request then carries
  // neither account nor channel.
  const iadeyle = iade && { iadeHesapId: kasa?.id, iadeKanali: 'nakit' as const }
  const istek = { konaklamaId: konaklama.id, cikisTarihi: gunBasi(bugun()), iade, ...iadeyle }
  const depo = o.container.read(konaklamaIslemRepositoryProvider)
  const gorulen = deger(await depo.cikisOnizle(istek.konaklamaId, istek.cikisTarihi))
  const tediyeler = () => o.dunya.makbuzlar.filter(({ tur }) => tur === CariBelgeTip.TediyeMakbuzu).length
  // Taken before any save, because the house may already hold payment receipts; only those added
  // afterwards count.
  const onceki = tediyeler()
  return {
    kaydet: islem(o, { tur: 'cikis', ...istek, gorulen }).kaydet,
    // The check-out itself can only show 0 or 1, so a repetition is seen in the receipts: one
    // check-out with two refunds gives max(1, 2) = 2. Without a refund it is max(1, 0) = 1.
    sayi: () => Math.max(Number(konaklama.cikis !== undefined), tediyeler() - onceki),
    baskasi() {
      konaklama.iptal = { neden: 'Yanlış kayıt', tarih: simdi() }
      o.dunya.degisti(konaklama)
    },
    baskasiMesaji: 'Bu konaklama sona ermiş.',
  }
}

/** The sheet in which period and date of the next payment are changed. */
function odeme(
  o: KayitOrtami,
  { id }: Konaklama,
  periyot?: OdemePeriyot,
  tarih?: TarihSaat,
): Kayit['kaydet'] {
  const provider = odemeDegistirProvider(id)
  o.container.subscribe(provider, () => {})
  return async () => {
    // The sheet's data must have loaded before its notifier saves; the outcome is then read from
    // the provider's state, not from the call.
    await o.container.read(provider.future)
    await o.container.read(provider.notifier).kaydet(periyot, tarih)
    const { tamam, hata } = o.container.read(provider).value!
    return mesajdan(tamam ? undefined : hata)
  }
}

export const konaklamaKayitlari: Record<string, KayitTanimi> = {
  giriş: {
    yol: '/Konaklama/Giris',
    async kur(o) {
      const { hesap, istek } = await yeniGiris(o)
      return {
        ...islem(o, istek, { ...istek, notlar: 'Geç gelecek' }),
        // The guest was chosen for having no active stay, so this starts at 0 and a double
        // check-in would show as 2.
        sayi: () => o.dunya.konaklamalari(hesap).filter(aktifMi).length,
      }
    },
  },
  'oda değişikliği': {
    yol: '/Konaklama/OdaDegistir',
    damgali: true,
    kur(o) {
      const konaklama = o.sonraki(o.dunya.aktifler(), (k) => k.periyot === OdemePeriyodu.Aylik)
      const { odaId, yatakId } = bosYatak(o)
      // The stamp is copied during preparation, so it stays that of the stay as first seen, even
      // if the record changes before kaydet runs.
      const istek = { konaklamaId: konaklama.id, damga: konaklama.damga, degisimTarihi: gunBasi(bugun()) }
      const onceki = konaklama.yerlesimler.length
      const tasima = { tur: 'odaDegistir', yeniOdaId: odaId, yeniYatakId: yatakId, ...istek } as const
      return {
        ...islem(o, tasima, { ...tasima, neden: 'Gürültü' }),
        // Counts the placements added since preparation: a stay that had one and now has two gives
        // 1, and a move stored twice gives 2.
        sayi: () => konaklama.yerlesimler.length - onceki,
      }
    },
  },
  çıkış: {
    yol: '/Konaklama/Cikis/',
    async kur(o) {
      const { istek } = await yeniGiris(o)
      const depo = o.container.read(konaklamaIslemRepositoryProvider)
      // Checks a new guest in first, so the check-out works on a stay made for this attempt.
      const id = deger(await depo.kaydet(istek, crypto.randomUUID()))
      return cikisYap(o, o.dunya.konaklamalar.find((aday) => aday.id === id)!, false)
    },
  },
  'iadeli çıkış': {
    yol: '/Konaklama/Cikis/',
    kur: (o) =>
      cikisYap(
        o,
        o.sonraki(o.dunya.aktifler(), (k) => iadesi(o, k) > 0),
        true,
      ),
  },
  'ödeme periyodu': {
    yol: '/Konaklama/OdemePeriyoduDegistir',
    kur(o) {
      // Stays already paid daily are passed over; for them sayi would be 1 before anything was
      // saved.
      const konaklama = o.sonraki(o.dunya.aktifler(), (k) => k.periyot !== OdemePeriyodu.Gunluk)
      return {
        kaydet: odeme(o, konaklama, 'gunluk'),
        sayi: () => Number(konaklama.periyot === OdemePeriyodu.Gunluk),
      }
    },
  },
  'ödeme tarihi': {
    yol: '/Konaklama/SonrakiOdemeTarihiDegistir',
    kur(o) {
      const konaklama = o.sonraki(o.dunya.aktifler())
      // Fixed once during preparation: if payment is due on the 5th, every attempt asks for the
      // 6th, so a repetition does not move it to the 7th.
      const gun = konaklama.sonrakiOdeme.add({ days: 1 })
      return {
        kaydet: odeme(o, konaklama, undefined, gunBasi(gun)),
        sayi: () => Number(konaklama.sonrakiOdeme.equals(gun)),
      }
    },
  },
  'konaklama iptali': {
    yol: '/Konaklama/Iptal/',
    async kur(o) {
      const { container, dunya } = o
      // No receipt is locked by a cash closing.
      dunya.sonKasaKapama = gunBasi(bugun()).subtract({ years: 1 })
      const iptalEdilebilir = ({ id }: Konaklama) =>
        iptalIslemleri.apiKonaklamaIptalOnizlemeGet({ id }, cagri(o)).iptalEdilebilirMi
      const konaklama = o.sonraki(dunya.konaklamalar.toReversed(), iptalEdilebilir)
      const depo = container.read(konaklamaRepositoryProvider)
      const [detay, onizleme] = [await depo.detay(konaklama.id), await depo.iptalOnizleme(konaklama.id)]
      const iptal = konaklamaIptali(container, deger(detay), () => true)
      return {
        kaydet: iptalEden(o, iptal, deger(onizleme)),
        sayi: () => Number(konaklama.iptal !== undefined),
      }
    },
  },
}
