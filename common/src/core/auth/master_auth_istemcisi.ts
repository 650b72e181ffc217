import type { AxiosAdapter, AxiosInstance } from 'axios'
import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { loadCode } from '#common/platform/gezinme/load_code.ts'
import { IstekHatasi } from '../http/istek_hatasi.ts'
import { yapilandirmaProvider } from '../urun/urun_yapilandirmasi.ts'
import {
  LoginYaniti,
  TenantDegistirYaniti,
  TenantSecenekleriYaniti,
  YenileYaniti,
} from './master_auth_yanitlari.ts'

const istemci = { 'X-Istemci': 'Mobil' }

/** The central server that knows all users and their companies, and issues the tokens. Failures reach the caller. */
export class MasterAuthIstemcisi {
  constructor(private readonly dio: () => Promise<AxiosInstance>) {}

  async login(kullaniciAdi: string, sifre: string): Promise<LoginYaniti> {
    const govde = { kullaniciAdi, sifre, beniHatirla: true }
    const yanit = await (await this.dio()).post('/api/master/Auth/Login', govde, { headers: istemci })
    return LoginYaniti.zarftan(yanit.data)
  }

  /** Confirms the chosen company with the token that `login` gave. */
  async loginForTenant(
    token: string,
    tenantId: string,
    uygulamaId: string,
    yenilemeToken?: string,
  ): Promise<LoginYaniti> {
    const yanit = await (await this.dio()).post(
      '/api/master/Auth/LoginForTenant',
      { tenantId, uygulamaId, yenilemeToken },
      { headers: { ...istemci, Authorization: `Bearer ${token}` } },
    )
    return LoginYaniti.zarftan(yanit.data)
  }

  async tenantSecenekleri(yenilemeToken: string): Promise<TenantSecenekleriYaniti> {
    return TenantSecenekleriYaniti.zarftan(await this.#yenilemeyle('TenantSecenekleri', { yenilemeToken }))
  }

  async tenantDegistir(tenantId: string, yenilemeToken: string): Promise<TenantDegistirYaniti> {
    return TenantDegistirYaniti.zarftan(
      await this.#yenilemeyle('TenantDegistir', { tenantId, yenilemeToken }),
    )
  }

  async yenile(yenilemeToken: string): Promise<YenileYaniti> {
    return YenileYaniti.zarftan(await this.#yenilemeyle('Yenile', { yenilemeToken }))
  }

  async cikis(yenilemeToken: string): Promise<void> {
    await this.#yenilemeyle('Cikis', { yenilemeToken })
  }

  /** Signs out a renewal token that nobody will use any more, as well as it can be done. Never fails. */
  async cikisDene(yenilemeToken: string | undefined): Promise<void> {
    if (yenilemeToken) await this.cikis(yenilemeToken).catch(() => {})
  }

  async #yenilemeyle(islem: string, govde: object): Promise<unknown> {
    const yanit = await (await this.dio()).post(`/api/master/Auth/${islem}`, govde, {
      headers: { ...istemci, 'X-Norva-Yenile': '1' },
      timeout: 8_000,
    })
    return yanit.data
  }
}

/** The transport of both HTTP clients: the device's own, unless something else takes its place. */
export const httpAdapterProvider = provider<AxiosAdapter>((ref) => ref.watch(cihazProvider).http)

/** The central server's HTTP client. Its code comes with the first request: the sign-in screen shows without it. */
export const masterDioProvider = provider(async (ref) => {
  const { masterTabani } = ref.watch(yapilandirmaProvider)
  const adaptor = ref.watch(httpAdapterProvider)
  try {
    const { dioOlustur } = await loadCode(() => import('../http/dio_olustur.ts'))
    return dioOlustur(masterTabani, adaptor)
  } catch (hata) {
    // The next request must fetch it again.
    ref.invalidateSelf()
    throw new IstekHatasi('baglanti', 'The code of the HTTP client did not arrive.', { cause: hata })
  }
})

export const masterAuthIstemcisiProvider = provider(
  (ref) => new MasterAuthIstemcisi(() => ref.read(masterDioProvider)),
)
