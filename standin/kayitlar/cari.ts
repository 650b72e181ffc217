import { deger } from '#common/core/errors/sonuc.ts'
import { ayniSozler } from '#common/core/kayit/ayni_sozler.ts'
import {
  cariKayitProvider,
  cariRepositoryProvider,
} from '#product/features/cari/application/cari_provider.ts'
import { bosCariGirdisi, type CariGirdisi } from '#product/features/cari/model/cari_girdisi.ts'
import { belgeSil } from '#product/features/musteri/application/belge_degisiklikleri.ts'
import { belgeEklemeProvider } from '#product/features/musteri/application/belge_ekleme.ts'
import { kimlikBelgesiRepositoryProvider } from '#product/features/musteri/application/musteri_provider.ts'
import { hesapRepositoryProvider } from '#product/shared/hesap/hesap_repository.ts'
import { qrYenile } from '#product/shared/qr/qr_yenile.ts'
import { musteriMi } from '../urun/dunya/defter.ts'
import type { Hesap } from '../urun/dunya/kayitlar.ts'
import { type KayitOrtami, type KayitTanimi, sonuctan } from './ortam.ts'

/**
 * Goes up with each made-up card or document, so that `sayi` can find its own one by surname or
 * file name.
 */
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

/** A stored card, which the form changes. */
const degistir =
  (degisen: Partial<CariGirdisi>, oldu: (hesap: Hesap) => boolean): KayitTanimi['kur'] =>
  async (o) => {
    const depo = o.container.read(cariRepositoryProvider)
    const yeni = { ...yeniGirdi(), telefon2: '0532', aciklama: 'Zemin kat' }
    const id = deger(await depo.kaydet({ tur: 'musteri', girdi: yeni }, crypto.randomUUID()))
    const kart = deger(await depo.kart(id))
    const hesap = o.dunya.hesaplar.find((aday) => aday.id === id)!
    const istek = { tur: 'musteri', kart, girdi: { ...kart.girdi, ...degisen } } as const
    return {
      kaydet: o.form(cariKayitProvider({ tur: 'musteri', id }), istek),
      // Gives 1 once the change is there and 0 before; a second identical update cannot be told
      // from the first.
      sayi: () => Number(oldu(hesap)),
      // Touches a field that none of the tried edits changes, so `oldu` is not fulfilled by it.
      baskasi() {
        hesap.telefon1 = '0533'
        o.dunya.degisti(hesap)
      },
    }
  }

export const cariKayitlari: Record<string, KayitTanimi> = {
  'yeni cari kart': {
    yol: '/CariHesap/Create',
    kur(o) {
      const girdi = yeniGirdi()
      // No id exists before the first save, so the unique surname names the form. `duzeltip` uses
      // the same provider with a phone number added.
      const kayit = cariKayitProvider({ tur: 'musteri', id: girdi.soyad })
      return {
        kaydet: o.form(kayit, { tur: 'musteri', girdi }),
        duzeltip: o.form(kayit, { tur: 'musteri', girdi: { ...girdi, telefon1: '0532' } }),
        // A card that was created twice gives 2 here.
        sayi: () => o.dunya.hesaplar.filter(({ soyad }) => soyad === girdi.soyad).length,
      }
    },
  },
  'cari kart değişikliği': {
    yol: '/CariHesap/Update',
    kur: degistir({ aciklama: 'iki  kez' }, ({ aciklama }) => ayniSozler(aciklama, 'iki kez')),
  },
  'cari kartta harf düzeltme': {
    yol: '/CariHesap/Update',
    kur: degistir({ aciklama: 'Zemin Kat' }, ({ aciklama }) => aciklama === 'Zemin Kat'),
  },
  'cari karttan bilgi silme': {
    yol: '/CariHesap/Update',
    kur: degistir({ telefon2: '' }, ({ telefon2 }) => !telefon2),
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
      deger(await o.container.read(kimlikBelgesiRepositoryProvider).yukle(belge))
      // The upload just before has put its document last; nothing may be added to this account in
      // between.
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
      // The code is kept from before the renewal, as `sayi` compares the account's current one
      // with it.
      const { qrKodu } = hesap
      const eski = deger(await o.container.read(hesapRepositoryProvider).qr(hesap.id))
      return {
        kaydet: async () => sonuctan(await qrYenile(o.container, hesap.id, { ...eski, damga: eski.damga! })),
        sayi: () => Number(hesap.qrKodu !== qrKodu),
      }
    },
  },
}
