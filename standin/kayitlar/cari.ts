import { deger } from '#common/core/errors/sonuc.ts'
import {
  cariKayitProvider,
  cariRepositoryProvider,
} from '#product/features/cari/application/cari_provider.ts'
import { bosCariGirdisi, type CariGirdisi } from '#product/features/cari/model/cari_girdisi.ts'
import type { KayitTanimi } from './ortam.ts'

let sira = 0

function yeniGirdi(): CariGirdisi {
  sira += 1
  return { ...bosCariGirdisi, ad: 'Deneme', soyad: `Soyad ${sira}` }
}

export const cariKayitlari: Record<string, KayitTanimi> = {
  'yeni cari kart': {
    yol: '/CariHesap/Create',
    kur(o) {
      const girdi = yeniGirdi()
      return {
        kaydet: o.form(cariKayitProvider({ tur: 'musteri', id: girdi.soyad }), { tur: 'musteri', girdi }),
        sayi: () => o.dunya.hesaplar.filter(({ soyad }) => soyad === girdi.soyad).length,
      }
    },
  },
  'cari kart değişikliği': {
    yol: '/CariHesap/Update',
    async kur(o) {
      const depo = o.container.read(cariRepositoryProvider)
      const id = deger(await depo.kaydet({ tur: 'musteri', girdi: yeniGirdi() }, crypto.randomUUID()))
      const { damga, girdi: eski } = deger(await depo.kart(id))
      const girdi = { ...eski, aciklama: 'Değişti' }
      return {
        kaydet: o.form(cariKayitProvider({ tur: 'musteri', id }), { tur: 'musteri', id, damga, girdi }),
        sayi: () => Number(o.dunya.hesaplar.find((hesap) => hesap.id === id)?.aciklama === 'Değişti'),
      }
    },
  },
}
