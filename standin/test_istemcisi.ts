import type { AxiosInstance } from 'axios'
import { dioOlustur } from '#common/core/http/dio_olustur.ts'
import type { StandinSunucu } from './sunucu.ts'
import { uygulamaKimligi } from './uygulama.ts'

/** An HTTP client of the product server for a sample user who is signed in to the first company. */
export function urunIstemcisi(sunucu: StandinSunucu, kullaniciAdi = 'resepsiyon'): AxiosInstance {
  const { kullanicilar, firmalar } = sunucu.merkez
  const sub = kullanicilar.find((kullanici) => kullanici.kullaniciAdi === kullaniciAdi)?.id ?? ''
  const yuk = {
    tur: 'urun',
    sub,
    aile: kullaniciAdi,
    TenantId: firmalar[0]?.id,
    AppId: uygulamaKimligi,
  } as const
  const http = dioOlustur(`${sunucu.adres}/_standin/urun`)
  http.defaults.headers.common.Authorization = `Bearer ${sunucu.jetonlar.yaz(yuk, 3600)}`
  return http
}

/** The status that a request is answered with: 200 for a success, 0 without an answer. */
export function durumu(istek: Promise<unknown>): Promise<number> {
  return istek.then(
    () => 200,
    (hata) => hata.yanit?.status ?? 0,
  )
}
