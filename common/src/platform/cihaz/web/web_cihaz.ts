import type { Cihaz, TitresimTuru } from '../cihaz.ts'
import { sesCal } from '../ses.ts'
import { YasamDinleyicileri } from '../yasam_dinleyicileri.ts'
import { webDepo } from './web_depo.ts'
import { webHttp } from './web_http.ts'
import { webPaylasim } from './web_paylasim.ts'

const titresimSuresi: Record<TitresimTuru, number> = { secim: 10, orta: 30, agir: 60 }

export function webCihaz(): Cihaz {
  const yasamDongusu = new YasamDinleyicileri()
  document.addEventListener('visibilitychange', () => yasamDongusu.bildir(!document.hidden))
  return {
    depo: webDepo,
    http: webHttp,
    yasamDongusu,
    geriBildirim: {
      titret: async (tur) => void navigator.vibrate?.(titresimSuresi[tur]),
      sesCal,
    },
    paylasim: webPaylasim,
    async adresAc(adres) {
      const hedef = adres.startsWith('https:') ? '_blank' : '_self'
      Object.assign(document.createElement('a'), { href: adres, target: hedef, rel: 'noopener' }).click()
      return true
    },
    async cubuklariUyarla() {},
  }
}
