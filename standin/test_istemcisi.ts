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
