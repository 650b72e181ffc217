import type { Cihaz, TitresimTuru } from '../cihaz.ts'
import { sesCal } from '../ses.ts'
import { YasamDinleyicileri } from '../yasam_dinleyicileri.ts'
import { webDepo } from './web_depo.ts'
import { webHttp } from './web_http.ts'
import { webPaylasim } from './web_paylasim.ts'

const titresimSuresi: Record<TitresimTuru, number> = { secim: 10, orta: 30, agir: 60 }

/** How long, in milliseconds, to wait for a tab that the browser may have put to sleep in the middle of its turn. */
const enUzunBekleme = 20_000

async function tekBasina<T>(ad: string, islem: () => Promise<T>): Promise<T> {
  let basladi = false
  const sirasi = () => {
    basladi = true
    return islem()
  }
  try {
    return await navigator.locks.request(ad, { signal: AbortSignal.timeout(enUzunBekleme) }, sirasi)
  } catch (hata) {
    if (basladi) throw hata
    return islem()
  }
}

export function webCihaz(): Cihaz {
  const yasamDongusu = new YasamDinleyicileri()
  document.addEventListener('visibilitychange', () => yasamDongusu.bildir(!document.hidden))
  return {
    depo: webDepo,
    tekBasina,
    kanal: new BroadcastChannel('oturum'),
    http: webHttp,
    yasamDongusu,
    geriBildirim: {
      titret: async (tur) => void navigator.vibrate?.(titresimSuresi[tur]),
      sesCal,
    },
    paylasim: webPaylasim,
    async adresAc(adres) {
      const hedef = adres.startsWith('https:') ? '_blank' : '_self'
      // A call leaves no page, but browsers ask the page as if it did.
      const sus = (olay: Event) => olay.stopImmediatePropagation()
      addEventListener('beforeunload', sus, true)
      Object.assign(document.createElement('a'), { href: adres, target: hedef, rel: 'noopener' }).click()
      removeEventListener('beforeunload', sus, true)
      return true
    },
    async cubuklariUyarla() {},
  }
}
