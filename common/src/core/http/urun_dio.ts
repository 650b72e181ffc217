import type { AxiosInstance } from 'axios'
import { provider } from '#common/platform/durum/provider.ts'
import { httpAdapterProvider } from '../auth/master_auth_istemcisi.ts'
import { oturumAnahtariProvider, oturumProvider } from '../auth/oturum_notifier.ts'
import { yapilandirmaProvider } from '../urun/urun_yapilandirmasi.ts'
import { AgsizKancasi } from './agsiz_kancasi.ts'
import { dioOlustur } from './dio_olustur.ts'
import { OturumInterceptor } from './oturum_interceptor.ts'
import { OturumKapanisi } from './oturum_kapanisi.ts'
import { YetkiKancasi, yetkiRetleriProvider } from './yetki_kancasi.ts'

/** The product server's HTTP client. Each user and company has one of its own; a renewal keeps it. */
export const urunDioProvider = provider((ref): AxiosInstance => {
  ref.watch(oturumAnahtariProvider)
  const oturum = ref.read(oturumProvider.notifier)
  const kapanis = new OturumKapanisi()
  // Listening as well, because a client that nobody asks for any more is not built again.
  ref.listen(oturumAnahtariProvider, () => kapanis.kapat())
  ref.onDispose(() => kapanis.kapat())
  const oturumKancasi = new OturumInterceptor({
    tokenAl: () => oturum.urunToken,
    oturumDustu: (token) => oturum.oturumDustu(token),
    tekrarTokeni: (token) => oturum.tekrarTokeni(token),
    tekrarGonder: (istek) => dio.request(istek),
  })
  const yetkiKancasi = new YetkiKancasi(() => ref.read(yetkiRetleriProvider.notifier).artir())
  const dio = dioOlustur(ref.watch(yapilandirmaProvider).urunTabani, ref.watch(httpAdapterProvider), {
    ekler: [kapanis, oturumKancasi, new AgsizKancasi(), yetkiKancasi],
  })
  return dio
})
