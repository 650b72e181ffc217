import type { AxiosInstance } from 'axios'
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { IsletmeBilgiApi } from '#product/api/api/isletme_bilgi_api.ts'
import { okuVarsa } from '#product/api/veri.ts'

/** The rate that the business writes on its documents, in percent, where it has set one. */
export function varsayilanKdvOrani(http: AxiosInstance): Promise<Sonuc<number | undefined>> {
  return okuVarsa(
    () => new IsletmeBilgiApi(http).apiIsletmeBilgiSistemAyarGet(),
    (ayar) => ayar?.varsayilanKdvOrani,
    'Varsayılan KDV oranı alınamadı.',
  )
}
