/*
 * Sets up the saves of sales and purchases for the fault trials, with the same helpers serving
 * both through a `TicaretTuru`. New documents go out through the app's form, while changes and
 * cancellations first store a document through the repository and then work on it. Each helper
 * returns a `Kayit` whose `sayi` reads the server's world directly, so what the app reports can be
 * compared with what was really stored.
 */
import { deger } from '#common/core/errors/sonuc.ts'
import { uuidV4 } from '#common/core/kimlik/uuid_v4.ts'
import { Para } from '#common/core/para/para.ts'
import { CariHesapKartTip } from '#product/api/model/ortak.ts'
import { alim } from '#product/features/alimlar/application/alim.ts'
import { satis } from '#product/features/satis/application/satis.ts'
import { BelgeFormu } from '#product/features/ticaret/application/belge_formu.ts'
import { belgeIptali } from '#product/features/ticaret/application/belge_iptali.ts'
import { SatirGirdisi } from '#product/features/ticaret/application/satir_girdisi.ts'
import type { TicaretTuru } from '#product/features/ticaret/application/ticaret_turu.ts'
import type { BelgeIslemi, BelgeIstegi } from '#product/features/ticaret/model/belge_istegi.ts'
import type { TicariBelge } from '../urun/dunya/kayitlar.ts'
import { bugun, gunBasi, simdi } from '../urun/dunya/zaman.ts'
import { iptalEden, type Kayit, type KayitOrtami, type KayitTanimi } from './ortam.ts'

/**
 * Shared by all documents of this module: it makes each note unique, and `ekle` also builds its
 * form key from it.
 */
let sira = 0

/** A new document with one line, known by its note. */
function yeniBelge({ dunya }: KayitOrtami, tur: TicaretTuru, odemeyle: boolean): BelgeIslemi {
  sira += 1
  const hesap = (kartTuru: CariHesapKartTip) => dunya.hesaplar.find((aday) => aday.kartTuru === kartTuru)!
  const satir = new SatirGirdisi({ stokId: dunya.stoklar.find(({ aktif }) => aktif)?.id, birimFiyat: '10' })
  // Thirty days ahead, so that the due date differs from the document's own date; `vadeyiKaldir`
  // depends on that difference.
  const vade = gunBasi(bugun().add({ days: 30 }))
  const form = new BelgeFormu({ aciklama: `Belge ${sira}`, vade, satirlar: [satir] })
  const cari = { id: hesap(CariHesapKartTip.Musteri).id, ad: '' }
  const odeme = {
    karsiHesapId: hesap(CariHesapKartTip.Kasa).id,
    kanal: 'nakit',
    tutar: new Para(1000),
  } as const
  return { belge: belgeIstegi(form, tur, { cari }), odeme: odemeyle ? odeme : undefined }
}

/** What a form without faults sends. */
export function belgeIstegi(
  form: BelgeFormu,
  tur: TicaretTuru,
  ortam: Partial<Parameters<BelgeFormu['istek']>[1]>,
): BelgeIstegi {
  // `ortam` is spread last, so a caller can replace the VAT default and the date as well as add
  // the `cari`.
  const istek = form.istek(tur, { varsayilanKdv: 0, bugun: gunBasi(bugun()), ...ortam })
  // The form answers with a string when it cannot make a request. Throwing here stops a badly
  // prepared trial before anything is sent.
  if (typeof istek === 'string') throw new Error(istek)
  return istek
}

function ekle(o: KayitOrtami, tur: TicaretTuru, odemeyle = false): Kayit {
  const { dunya } = o
  const islem = yeniBelge(o, tur, odemeyle)
  const belgeler = () => dunya.belgeler.filter(({ aciklama }) => aciklama === islem.belge.aciklama).length
  // Taken before anything is sent, so that only receipts added by this save are counted.
  const makbuzlar = dunya.makbuzlar.length
  // `yeniBelge` has already raised `sira`, so this must come after it to give every new form a key
  // of its own. Both `kaydet` and `duzeltip` use this one `kayit`.
  const kayit = tur.kayit({ cariId: `form ${sira}` })
  // The mended form differs only in its due date, 7 days ahead instead of 30. It keeps the note,
  // so `belgeler` counts both versions together.
  const vade = gunBasi(bugun().add({ days: 7 }))
  return {
    kaydet: o.form(kayit, islem),
    duzeltip: o.form(kayit, { ...islem, belge: { ...islem.belge, vade } }),
    // The larger number wins: one document with two new receipts gives 2, so a payment booked
    // twice shows up even though the document is there once.
    sayi: () => Math.max(belgeler(), dunya.makbuzlar.length - makbuzlar),
  }
}

/** A stored document, as the server has it and as the app reads it. */
async function kayitliBelge(o: KayitOrtami, tur: TicaretTuru, odemeyle = false) {
  const depo = o.container.read(tur.repository)
  // Stored under a fresh key straight through the repository, so this document has nothing to do
  // with the key of the form under trial.
  const id = deger(await depo.kaydet(yeniBelge(o, tur, odemeyle), uuidV4()))
  return { kayitli: o.dunya.belgeler.find((aday) => aday.id === id)!, belge: deger(await depo.detay(id)) }
}

/** A stored document, which the form changes. */
async function degistir(
  o: KayitOrtami,
  tur: TicaretTuru,
  degisen: (form: BelgeFormu) => Partial<BelgeFormu>,
  sayi: (kayitli: TicariBelge) => number,
): Promise<Kayit> {
  const { kayitli, belge } = await kayitliBelge(o, tur)
  const form = BelgeFormu.belgeden(belge, tur)
  // Starts from everything the stored document put into the form and replaces just the fields that
  // `degisen` returns.
  const yeni = new BelgeFormu({ ...form, ...degisen(form) })
  const istek = belgeIstegi(yeni, tur, { cari: form.cari })
  return {
    kaydet: o.form(tur.kayit({ belgeId: belge.id }), { belge: istek }),
    sayi: () => sayi(kayitli),
    baskasi() {
      // Cancels the document directly in the server's world, leaving its lines and due date alone,
      // so `sayi` stays 0 until the form's own change arrives.
      kayitli.iptal = { neden: 'Yanlış kayıt', tarih: simdi() }
      o.dunya.degisti(kayitli)
    },
  }
}

/**
 * The stored document has one line, so the count is 0 before the change, 1 after it and 2 if the
 * line was added twice. An update that adds lines can therefore be caught repeating itself.
 */
const satirEkle = (o: KayitOrtami, tur: TicaretTuru) =>
  degistir(
    o,
    tur,
    ({ satirlar }) => ({
      satirlar: [...satirlar, new SatirGirdisi({ stokId: satirlar[0]?.stokId, birimFiyat: '20' })],
    }),
    (belge) => belge.satirlar.length - 1,
  )

/**
 * A document without a due date of its own is expected to fall due on its own date. It starts 30
 * days later, which counts as 0; equal dates count as 1.
 */
const vadeyiKaldir = (o: KayitOrtami, tur: TicaretTuru) =>
  degistir(
    o,
    tur,
    () => ({ vade: undefined }),
    ({ vade, tarih }) => Number(vade.equals(tarih.toPlainDate())),
  )

async function iptal(o: KayitOrtami, tur: TicaretTuru, odemeyle = false): Promise<Kayit> {
  const { kayitli, belge } = await kayitliBelge(o, tur, odemeyle)
  return {
    kaydet: iptalEden(o, belgeIptali(o.container, tur, belge.id), belge),
    // Tells only whether the document is cancelled, so a second cancellation still counts as 1.
    sayi: () => Number(kayitli.iptal !== undefined),
  }
}

/**
 * `yol` is the address on which the trial places its faults, so it must be the one that this save
 * really calls. With `bakilir`, an uncertain outcome may end the trial, because the user is left
 * to look.
 */
export const ticaretKayitlari: Record<string, KayitTanimi> = {
  satış: { yol: '/SatisBelge/Create', bakilir: true, kur: (o) => ekle(o, satis) },
  'tahsilatlı satış': { yol: '/SatisBelge/CreateWithPayment', kur: (o) => ekle(o, satis, true) },
  'satış değişikliği': { yol: '/SatisBelge/Update', satirEkler: true, kur: (o) => satirEkle(o, satis) },
  'satışın vadesini kaldırma': { yol: '/SatisBelge/Update', kur: (o) => vadeyiKaldir(o, satis) },
  'satış iptali': { yol: '/SatisBelge/Cancel', kur: (o) => iptal(o, satis) },
  'tahsilatlı satışın iptali': {
    yol: '/SatisBelge/CancelWithPayments',
    kur: (o) => iptal(o, satis, true),
  },
  alım: { yol: '/AlisBelge/Create', kur: (o) => ekle(o, alim) },
  'tediyeli alım': { yol: '/AlisBelge/CreateWithPayment', kur: (o) => ekle(o, alim, true) },
  'alım değişikliği': { yol: '/AlisBelge/Update', satirEkler: true, kur: (o) => satirEkle(o, alim) },
  'alımın vadesini kaldırma': { yol: '/AlisBelge/Update', kur: (o) => vadeyiKaldir(o, alim) },
  'alım iptali': { yol: '/AlisBelge/Cancel', kur: (o) => iptal(o, alim) },
}
