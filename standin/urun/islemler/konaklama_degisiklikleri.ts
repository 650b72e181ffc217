/*
 * Changes a running stay: its room or bed, its payment period and its next payment date, with the
 * forms and suggestions that go before. The handlers start from surenKonaklama, make their checks
 * before touching the stay, and report the change through dunya.degisti. Prices and rent periods
 * come from the kira helpers, so a place or period without a defined price is refused here.
 */
import type { KonaklamaApi } from '#product/api/api/konaklama_api.ts'
import { Ret } from '../../http/yanit.ts'
import { bul, type Dunya, damgaDenetle, yeri, yerMetni } from '../dunya/dunya.ts'
import type { Donem, Konaklama } from '../dunya/kayitlar.ts'
import { bekleyenDonemler, donem, donemFiyati, yerFiyati } from '../dunya/kira.ts'
import { bugun, gunBasi, once } from '../dunya/zaman.ts'
import { surenKonaklama } from './cikis.ts'
import { bosYataklar, odaSecenekleri, yeriDenetle } from './giris.ts'
import { gerekli, gorunenAd, gunOku } from './ortak.ts'
import type { Sunan } from './sunan.ts'

/**
 * Searches from the end, so it gives the period of the document written last for this stay,
 * passing over cancelled ones. It is undefined when there is no such document.
 */
const sonDonem = (dunya: Dunya, konaklama: Konaklama): Donem | undefined =>
  dunya.belgeler.findLast((belge) => belge.konaklama === konaklama && !belge.iptal)?.donem

export const konaklamaDegisiklikleri = {
  apiKonaklamaGetOdaDegistirFormGet({ konaklamaId }, { dunya }) {
    const konaklama = surenKonaklama(dunya, konaklamaId)
    return {
      konaklamaId: konaklama.id,
      cariHesapId: konaklama.hesap.id,
      musteriAdi: gorunenAd(konaklama.hesap),
      mevcutYer: yerMetni(yeri(konaklama)),
      odalar: odaSecenekleri(dunya),
      damga: konaklama.damga,
    }
  },

  apiKonaklamaOdaDegistirPost(istek, { dunya }) {
    const konaklama = surenKonaklama(dunya, istek.konaklamaId)
    damgaDenetle(konaklama, istek.damga)
    gerekli(istek.islemAnahtari, 'İşlem anahtarı')
    const oda = bul(dunya.odalar, gerekli(istek.yeniOdaId, 'Yeni oda'), 'Oda')
    // The first free bed lends its price when the request names no bed. If there is none either,
    // yatak stays undefined and the request ends in the 409 below.
    const [bos] = bosYataklar(dunya, oda)
    // Without a bed of their own the guest pays for one all the same.
    const yatak = istek.yeniYatakId
      ? bul(oda.yataklar, istek.yeniYatakId, 'Yatak')
      : bos && { ...bos, id: '', no: '' }
    if (!yatak) throw new Ret(409, `Oda ${oda.no} dolu. Başka bir oda seçin.`)
    const gun = gunOku(istek.degisimTarihi, 'Değişim tarihi')
    const eski = yeri(konaklama)
    // Moving on the very day the guest settled in is allowed; only an earlier day is refused.
    if (once(gun, eski.baslangic))
      throw new Ret(400, 'Değişim tarihi bu yere yerleşme tarihinden önce olamaz.')
    yeriDenetle(dunya, { oda, yatak }, gun, konaklama)
    if (donemFiyati(yatak.fiyat, konaklama.periyot) === undefined)
      throw new Ret(400, 'Yeni yer için bu ödeme periyodunun fiyatı tanımlı değil.')
    // The old place ends on the day the new one begins, which leaves no gap between the two. This
    // comes after the last check that can throw, so a refused move leaves the stay as it was.
    eski.bitis = gun
    konaklama.yerlesimler.push({ oda, yatak, baslangic: gun, neden: istek.neden })
    dunya.degisti(konaklama)
    return konaklama.id
  },

  apiKonaklamaOdemePeriyoduDegistirPost(istek, { dunya }) {
    const konaklama = surenKonaklama(dunya, istek.konaklamaId)
    const periyot = gerekli(istek.yeniPeriyot, 'Ödeme periyodu')
    if (donemFiyati(yerFiyati(yeri(konaklama)), periyot) === undefined)
      throw new Ret(400, 'Bu yer için seçilen ödeme periyodunun fiyatı tanımlı değil.')
    konaklama.periyot = periyot
    // The day of the month is taken from the next payment date, which itself does not move when
    // the period changes.
    konaklama.odemeGunu = konaklama.sonrakiOdeme.day
    dunya.degisti(konaklama)
    return konaklama.id
  },

  apiKonaklamaSonrakiOdemeOnerisiGet({ konaklamaId }, { dunya }) {
    const konaklama = surenKonaklama(dunya, konaklamaId)
    const son = sonDonem(dunya, konaklama)
    // Works out where the last written period would end under the present payment period. The
    // later of the two ends is suggested: if the new end is 8 March and the written one 1 April,
    // it stays 1 April; a new end of 1 June would win. Without a written period the current date
    // is offered.
    const yeniden = son && donem(son.baslangic, konaklama.periyot, son.baslangic.day).bitis
    const oneri = son && yeniden ? (once(yeniden, son.bitis) ? son.bitis : yeniden) : konaklama.sonrakiOdeme
    return {
      oneri: gunBasi(oneri),
      mevcutTarih: gunBasi(konaklama.sonrakiOdeme),
      aciklama: son ? `Son kira dönemi ${son.bitis.toLocaleString('tr-TR')} tarihinde bitiyor.` : undefined,
      damga: konaklama.damga,
    }
  },

  apiKonaklamaSonrakiOdemeTarihiDegistirPost(istek, { dunya }) {
    const konaklama = surenKonaklama(dunya, istek.id)
    damgaDenetle(konaklama, istek.damga)
    const gun = gunOku(istek.tarih, 'Ödeme tarihi')
    const son = sonDonem(dunya, konaklama)
    // With a last period that starts on 1 March, 2 March is the earliest date accepted. Without
    // one, the day of arrival itself is.
    if (once(gun, son?.baslangic.add({ days: 1 }) ?? konaklama.giris))
      throw new Ret(400, 'Ödeme tarihi son kira döneminin başlangıcından sonra olmalı.')
    konaklama.sonrakiOdeme = gun
    konaklama.odemeGunu = gun.day
    // Has to follow the two assignments, since the waiting periods are worked out from the stay. A
    // date moved back can leave periods due by today, and their rent is written at once.
    for (const yeni of bekleyenDonemler(konaklama, bugun())) dunya.kiraYaz(konaklama, yeni)
    dunya.degisti(konaklama)
    return { id: konaklama.id, damga: konaklama.damga }
  },
} satisfies Partial<Sunan<KonaklamaApi>>
