import { deger } from '#common/core/errors/sonuc.ts'
import { iptalEt } from '#common/core/kayit/iptal.ts'
import { Para } from '#common/core/para/para.ts'
import { CariHesapKartTip, TicariIslemTip } from '#product/api/model/ortak.ts'
import { alim } from '#product/features/alimlar/application/alim.ts'
import { satis } from '#product/features/satis/application/satis.ts'
import { BelgeFormu } from '#product/features/ticaret/application/belge_formu.ts'
import { belgeIptali } from '#product/features/ticaret/application/belge_iptali.ts'
import type { BelgeTuru } from '#product/features/ticaret/application/belge_turu.ts'
import type { BelgeIstegi } from '#product/features/ticaret/model/belge_istegi.ts'
import { bugun, gunBasi } from '../urun/dunya/zaman.ts'
import { type KayitOrtami, type KayitTanimi, mesajdan } from './ortam.ts'

const turler = {
  satış: { tur: satis, cari: CariHesapKartTip.Musteri, islem: TicariIslemTip.Satis, yol: '/SatisBelge' },
  alım: { tur: alim, cari: CariHesapKartTip.Satici, islem: TicariIslemTip.Alis, yol: '/AlisBelge' },
}
type Tanim = (typeof turler)[keyof typeof turler]

let sira = 0

function yeniBelge({ dunya }: KayitOrtami, { cari }: Tanim): BelgeIstegi {
  sira += 1
  const cariHesapId = dunya.hesaplar.find(({ kartTuru, aktif }) => kartTuru === cari && aktif)!.id
  const stokId = dunya.stoklar.find(({ aktif }) => aktif)!.id
  return {
    cariHesapId,
    tarih: gunBasi(bugun()),
    aciklama: `Deneme ${sira}`,
    baslikDegisti: true,
    satirlar: [{ durum: 'eklendi', stokId, miktar: 1, birimFiyat: new Para(1000) }],
    iskonto: Para.sifir,
    kdvOrani: 20,
  }
}

const aciklamali = ({ dunya }: KayitOrtami, aciklama: string | undefined) =>
  dunya.belgeler.filter((belge) => belge.aciklama === aciklama)

function yeni(tanim: Tanim, odeyerek: boolean): KayitTanimi['kur'] {
  return (o) => {
    const belge = yeniBelge(o, tanim)
    const kasa = o.dunya.hesaplar.find(({ kartTuru }) => kartTuru === CariHesapKartTip.Kasa)!
    const odeme = {
      anahtar: crypto.randomUUID(),
      karsiHesapId: kasa.id,
      kanal: 'nakit',
      tutar: new Para(500),
    } as const
    const kayit = tanim.tur.kayit({ cariId: belge.aciklama! })
    return {
      kaydet: o.form(kayit, odeyerek ? { belge, odeme } : { belge }),
      sayi: () => aciklamali(o, belge.aciklama).length,
    }
  }
}

async function kayitli(o: KayitOrtami, tanim: Tanim) {
  const belge = yeniBelge(o, tanim)
  const depo = o.container.read(tanim.tur.repository)
  const id = deger(await depo.kaydet({ belge }, crypto.randomUUID()))
  return { belge: deger(await depo.detay(id)), gercek: aciklamali(o, belge.aciklama)[0]! }
}

function degistir(tanim: Tanim): KayitTanimi['kur'] {
  return async (o) => {
    const { belge, gercek } = await kayitli(o, tanim)
    const aciklama = `${gercek.aciklama} değişti`
    const form = new BelgeFormu({ ...BelgeFormu.belgeden(belge, tanim.tur), aciklama })
    const cari = { id: belge.cariId!, ad: 'Cari' }
    const istek = form.istek(tanim.tur, { cari, varsayilanKdv: 20 })!
    return {
      kaydet: o.form(tanim.tur.kayit({ belgeId: belge.id }), { belge: istek }),
      sayi: () => Number(gercek.aciklama === aciklama),
    }
  }
}

function iptal(tanim: Tanim): KayitTanimi['kur'] {
  return async (o) => {
    const { belge, gercek } = await kayitli(o, tanim)
    const iptali = belgeIptali(o.container, tanim.tur as BelgeTuru, belge)
    return {
      kaydet: async () => mesajdan(await iptalEt(o.container, iptali, 'Yanlış kayıt')),
      sayi: () => Number(gercek.iptal !== undefined),
    }
  }
}

export const ticaretKayitlari: Record<string, KayitTanimi> = Object.fromEntries(
  Object.entries(turler).flatMap(([ad, tanim]): [string, KayitTanimi][] => {
    const { yol, tur } = tanim
    const anahtarsiz = !tur.tekrarEdilebilir
    return [
      [`yeni ${ad}`, { yol: `${yol}/Create`, kur: yeni(tanim, false), bakilir: anahtarsiz, anahtarsiz }],
      [`ödemeli yeni ${ad}`, { yol: `${yol}/CreateWithPayment`, kur: yeni(tanim, true) }],
      [`${ad} değişikliği`, { yol: `${yol}/Update`, kur: degistir(tanim), bakilir: true }],
      [`${ad} iptali`, { yol: `${yol}/Cancel`, kur: iptal(tanim) }],
    ]
  }),
)
