/*
 * Chooses between an empty form and one for a stored record. Without an id HatirlaticiFormSayfasi
 * is drawn directly; with one, TazeKayit gets the provider of that record and passes the record it
 * yields to the same form.
 */
import { useWatch } from '#common/platform/durum/react.ts'
import { TazeKayit } from '#common/widgets/kayit/taze_kayit.tsx'
import { ekranYapilandirmasiProvider } from '../../ekran_yapilandirmasi.ts'
import { duzenlenenKayitProvider } from '../application/hatirlatici_provider.ts'
import type { HatirlaticiTuru } from '../model/hatirlatici_turu.ts'
import { HatirlaticiFormSayfasi } from './hatirlatici_form_sayfasi.tsx'

interface Ozellikler {
  /** Without it a new record is made. */
  hatirlaticiId?: string
  tur: HatirlaticiTuru
  musteriyeGorunur: boolean
}

/** Makes, changes and deletes a reminder or a note. */
export function HatirlaticiFormEkrani({ hatirlaticiId: id, tur, musteriyeGorunur }: Ozellikler) {
  const { rotalar } = useWatch(ekranYapilandirmasiProvider)
  if (id === undefined) return <HatirlaticiFormSayfasi baslik="Yeni Kayıt" tur={tur} />
  // Goes to both TazeKayit and the form, so the heading stays the same when the form takes over.
  const baslik = tur === 'not' ? 'Notu Düzenle' : 'Hatırlatıcıyı Düzenle'
  return (
    <TazeKayit
      kayit={duzenlenenKayitProvider({ tur, id })}
      baslik={baslik}
      carpi
      liste={rotalar.hatirlaticilar}
    >
      {(kayit) => (
        <HatirlaticiFormSayfasi baslik={baslik} tur={tur} kayit={kayit} musteriyeGorunur={musteriyeGorunur} />
      )}
    </TazeKayit>
  )
}
