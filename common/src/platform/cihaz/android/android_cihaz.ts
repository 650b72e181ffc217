/*
 * Assembles the device object for Android from Capacitor plugins and the app's own native ones.
 * The stateless parts are constants of the module; each call of `androidCihaz` creates its own
 * foreground listeners and connects them to the app's state events.
 */
import { SecureStorage } from '@aparajita/capacitor-secure-storage'
import { App } from '@capacitor/app'
import { type PluginListenerHandle, registerPlugin, SystemBars, SystemBarsStyle } from '@capacitor/core'
import { Haptics, ImpactStyle } from '@capacitor/haptics'
import type { Cihaz, GeriTusu, PencereBilgisi, PencereHali, SifreliDepo, TitresimTuru } from '../cihaz.ts'
import { sesCal } from '../ses.ts'
import { YasamDinleyicileri } from '../yasam_dinleyicileri.ts'
import { androidHttp } from './android_http.ts'
import { androidPaylasim } from './android_paylasim.ts'

/** The app's own plugins, in the Android project. */
const AdresAcici = registerPlugin<{ ac(secenekler: { adres: string }): Promise<{ acildi: boolean }> }>(
  'AdresAcici',
)

const Kamera = registerPlugin<{ izin(): Promise<{ verildi: boolean }> }>('Kamera')

const Pencere = registerPlugin<{
  boya(secenekler: { koyu: boolean }): Promise<void>
  hal(): Promise<PencereHali>
  addListener(olay: 'degisti', degisti: (hal: PencereHali) => void): Promise<PluginListenerHandle>
}>('Pencere')

const depo: SifreliDepo = {
  // The plugin gives null for a key that is not there, while callers expect undefined.
  oku: async (anahtar) => (await SecureStorage.getItem(anahtar)) ?? undefined,
  yaz: (anahtar, deger) => SecureStorage.setItem(anahtar, deger),
  sil: (anahtar) => SecureStorage.removeItem(anahtar),
}

const geriTusu: GeriTusu = {
  dinle(geri) {
    // A registered listener takes over the back button, so the app has to be minimized here when
    // `geri` reports that it had nothing to go back from.
    const dinleyici = App.addListener('backButton', async () => {
      if (!(await geri())) await App.minimizeApp()
    })
    // Registration is asynchronous; waiting for its handle lets the caller unsubscribe at once,
    // even before it is complete.
    return async () => (await dinleyici).remove()
  },
}

const pencere: PencereBilgisi = {
  dinle(degisti) {
    const dinleyici = Pencere.addListener('degisti', degisti)
    // The event tells only of changes, so the present state is asked for once. Listening starts
    // first, so that a change in between is not missed.
    void Pencere.hal().then(degisti)
    return async () => (await dinleyici).remove()
  },
}

async function titret(tur: TitresimTuru): Promise<void> {
  if (tur !== 'secim')
    return Haptics.impact({ style: tur === 'orta' ? ImpactStyle.Medium : ImpactStyle.Heavy })
  // The plugin ticks only within a selection.
  await Haptics.selectionStart()
  await Haptics.selectionChanged()
  await Haptics.selectionEnd()
}

export function androidCihaz(): Cihaz {
  const yasamDongusu = new YasamDinleyicileri()
  App.addListener('appStateChange', ({ isActive }) => yasamDongusu.bildir(isActive))
  return {
    depo,
    http: androidHttp,
    yasamDongusu,
    geriTusu,
    pencere,
    geriBildirim: { titret, sesCal },
    paylasim: androidPaylasim,
    kameraIzniVar: async () => (await Kamera.izin()).verildi,
    async adresAc(adres) {
      try {
        return (await AdresAcici.ac({ adres })).acildi
      } catch {
        // A plugin call that fails counts as an address that was not opened, so callers get a
        // plain yes or no.
        return false
      }
    },
    async cubuklariUyarla(koyuTema) {
      await SystemBars.setStyle({ style: koyuTema ? SystemBarsStyle.Dark : SystemBarsStyle.Light })
      await Pencere.boya({ koyu: koyuTema })
    },
  }
}
