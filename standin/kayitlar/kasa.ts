import { deger } from '#common/core/errors/sonuc.ts'
import { Para } from '#common/core/para/para.ts'
import { CariHesapKartTip, TicariIslemTip } from '#product/api/model/ortak.ts'
import { kasaRepositoryProvider } from '#product/features/kasa/application/kasa_provider.ts'
import { makbuzIptali } from '#product/features/kasa/application/makbuz_iptali.ts'
import { makbuzKayitProvider } from '#product/features/kasa/application/makbuz_kaydi.ts'
import type { MakbuzIstegi } from '#product/features/kasa/model/makbuz_istegi.ts'
import type { MakbuzTuru } from '#product/shared/kasa/makbuz_turu.ts'
import { bugun, gunBasi } from '../urun/dunya/zaman.ts'
import { iptalEden, type KayitOrtami, type KayitTanimi } from './ortam.ts'

let sira = 0

function yeniMakbuz({ dunya }: KayitOrtami, tur: MakbuzTuru): MakbuzIstegi {
  sira += 1
  const kasa = dunya.hesaplar.find(({ kartTuru }) => kartTuru === CariHesapKartTip.Kasa)!
  return {
    tur,
    tarih: gunBasi(bugun()),
    kanal: 'nakit',
    cariHesapId: dunya.aktifler()[0]!.hesap.id,
    aciklama: `Deneme ${sira}`,
    kalemler: [{ karsiHesapId: kasa.id, tutar: new Para(100) }],
  }
}

/** Takes a part of what a rent still owes. */
function borcTahsilati(o: KayitOrtami): MakbuzIstegi {
  const { dunya } = o
  // More than 100 must be open because yeniMakbuz pays exactly 100: of 250 owed, 150 remain. The
  // document is not reserved, so later attempts may draw on it until 100 or less is left.
  const borc = dunya.belgeler.find(
    (b) => b.islem === TicariIslemTip.Kira && !b.iptal && dunya.defter.kalan(b) > 100,
  )!
  const makbuz = yeniMakbuz(o, 'tahsilat')
  const kalemler = makbuz.kalemler.map((kalem) => ({ ...kalem, kaynakBelgeId: borc.id }))
  // The account is replaced by that of the rent document, so that the receipt and the debt it
  // settles belong to the same customer.
  return { ...makbuz, cariHesapId: borc.hesap.id, kalemler }
}

const yeni =
  (tur: MakbuzTuru): KayitTanimi['kur'] =>
  (o) => {
    const istek = tur === 'tediye' ? yeniMakbuz(o, tur) : borcTahsilati(o)
    const kayit = makbuzKayitProvider(`${istek.aciklama}`)
    return {
      kaydet: o.form(kayit, istek),
      duzeltip: o.form(kayit, { ...istek, kanal: 'havaleEft' }),
      // duzeltip changes only the channel, so receipts from either path carry the same description
      // and are counted together.
      sayi: () => o.dunya.makbuzlar.filter(({ aciklama }) => aciklama === istek.aciklama).length,
    }
  }

export const kasaKayitlari: Record<string, KayitTanimi> = {
  tahsilat: { yol: '/CariBelge/CreateTahsilat', kur: yeni('tahsilat') },
  tediye: { yol: '/CariBelge/CreateTediye', kur: yeni('tediye') },
  'makbuz iptali': {
    yol: '/CariBelge/Cancel',
    async kur(o) {
      const depo = o.container.read(kasaRepositoryProvider)
      // The receipt to be cancelled is stored during preparation, with a key of its own; kaydet
      // then sends only the cancellation.
      const { belgeId } = deger(await depo.kaydet(borcTahsilati(o), crypto.randomUUID()))
      return {
        kaydet: iptalEden(o, makbuzIptali(o.container, belgeId), deger(await depo.belge(belgeId))),
        sayi: () => Number(o.dunya.makbuzlar.find(({ id }) => id === belgeId)?.iptal !== undefined),
      }
    },
  },
}
