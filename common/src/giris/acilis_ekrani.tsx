import { urunProvider } from '#common/core/urun/urun_yapilandirmasi.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { NorvaYuklemeEkrani } from '#common/widgets/marka/norva_yukleme_ekrani.tsx'

/** While the stored session is being read, or closed. */
export function AcilisEkrani() {
  return <NorvaYuklemeEkrani urunAdi={useWatch(urunProvider).uygulamaAdi} altBaslik="Oturum açılıyor…" />
}
