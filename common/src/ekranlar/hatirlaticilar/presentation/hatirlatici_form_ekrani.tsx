import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { TazeKayit } from '#common/widgets/kayit/taze_kayit.tsx'
import { ekranYapilandirmasiProvider } from '../../ekran_yapilandirmasi.ts'
import { duzenlenenKayitProvider } from '../application/hatirlatici_provider.ts'
import type { HatirlaticiTuru } from '../model/hatirlatici_turu.ts'
import { HatirlaticiFormSayfasi } from './hatirlatici_form_sayfasi.tsx'

interface Ozellikler {
  /** Without it a new record is made. */
  hatirlaticiId?: string
  tur: HatirlaticiTuru
  /** The customer whom it concerns reads it too. */
  musteriyeGorunur: boolean
}

/** Makes, changes and deletes a reminder or a note. */
export function HatirlaticiFormEkrani({ hatirlaticiId, tur, musteriyeGorunur }: Ozellikler) {
  return hatirlaticiId === undefined ? (
    <HatirlaticiFormSayfasi baslik="Yeni Kayıt" tur={tur} />
  ) : (
    <KayitliForm id={hatirlaticiId} tur={tur} musteriyeGorunur={musteriyeGorunur} />
  )
}

interface KayitliOzellikler {
  id: string
  tur: HatirlaticiTuru
  musteriyeGorunur: boolean
}

function KayitliForm({ id, tur, musteriyeGorunur }: KayitliOzellikler) {
  const router = useRouter()
  const { rotalar } = useWatch(ekranYapilandirmasiProvider)
  const baslik = tur === 'not' ? 'Notu Düzenle' : 'Hatırlatıcıyı Düzenle'
  return (
    <TazeKayit
      kayit={duzenlenenKayitProvider({ tur, id })}
      baslik={baslik}
      carpi
      kapat={() => router.popOrGo(rotalar.hatirlaticilar)}
    >
      {(kayit) => (
        <HatirlaticiFormSayfasi baslik={baslik} tur={tur} kayit={kayit} musteriyeGorunur={musteriyeGorunur} />
      )}
    </TazeKayit>
  )
}
