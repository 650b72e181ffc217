import { deger } from '#common/core/errors/sonuc.ts'
import {
  cariKayitProvider,
  cariRepositoryProvider,
} from '#product/features/cari/application/cari_provider.ts'
import { bosCariGirdisi, type CariGirdisi } from '#product/features/cari/model/cari_girdisi.ts'
import { belgeSil } from '#product/features/musteri/application/belge_degisiklikleri.ts'
import { belgeEklemeProvider } from '#product/features/musteri/application/belge_ekleme.ts'
import { belgeRepositoryProvider } from '#product/features/musteri/application/musteri_provider.ts'
import { hesapRepositoryProvider } from '#product/shared/hesap/hesap_repository.ts'
import { qrYenile } from '#product/shared/qr/qr_yenile.ts'
import { musteriMi } from '../urun/dunya/defter.ts'
import { type KayitOrtami, type KayitTanimi, mesajdan, sonuctan } from './ortam.ts'

let sira = 0

function yeniGirdi(): CariGirdisi {
  sira += 1
  return { ...bosCariGirdisi, ad: 'Deneme', soyad: `Soyad ${sira}` }
}

function yeniBelge({ dunya }: KayitOrtami) {
  sira += 1
  const hesap = dunya.aktifler()[0]!.hesap
  const foto = new Blob(['foto'], { type: 'image/jpeg' })
  const belge = {
    musteriId: hesap.id,
    tur: 'kimlik',
    foto,
    dosyaAdi: `belge-${sira}.jpg`,
    aciklama: '',
  } as const
  return { hesap, belge }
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
      const kart = deger(await depo.kart(id))
      const girdi = { ...kart.girdi, aciklama: 'Değişti' }
      return {
        kaydet: o.form(cariKayitProvider({ tur: 'musteri', id }), { tur: 'musteri', kart, girdi }),
        sayi: () => Number(o.dunya.hesaplar.find((hesap) => hesap.id === id)?.aciklama === 'Değişti'),
      }
    },
  },
  'kimlik belgesi': {
    yol: '/Musteri/BelgeYukle',
    anahtarsiz: true,
    kur(o) {
      const { belge, hesap } = yeniBelge(o)
      return {
        kaydet: o.form(belgeEklemeProvider(belge.dosyaAdi), belge),
        sayi: () => hesap.belgeler.filter((b) => b.orijinalDosyaAdi === belge.dosyaAdi).length,
      }
    },
  },
  'kimlik belgesini silme': {
    yol: '/Musteri/BelgeSil',
    async kur(o) {
      const { belge, hesap } = yeniBelge(o)
      deger(await o.container.read(belgeRepositoryProvider).yukle(belge))
      const { id } = hesap.belgeler.at(-1)!
      return {
        kaydet: async () => sonuctan(await belgeSil(o.container, hesap.id, id!)),
        sayi: () => Number(!hesap.belgeler.some((b) => b.id === id)),
      }
    },
  },
  'QR kodunu yenileme': {
    yol: '/CariHesap/QrKoduYenile',
    async kur(o) {
      const hesap = o.sonraki(o.dunya.hesaplar, musteriMi)
      const { qrKodu } = hesap
      const eski = deger(await o.container.read(hesapRepositoryProvider).qr(hesap.id))
      return {
        kaydet: async () =>
          mesajdan((await qrYenile(o.container, hesap.id, { ...eski, damga: eski.damga! })).hata),
        sayi: () => Number(hesap.qrKodu !== qrKodu),
      }
    },
  },
}
