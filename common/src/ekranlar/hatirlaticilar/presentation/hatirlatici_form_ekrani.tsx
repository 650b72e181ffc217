import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import type { Provider } from '#common/platform/durum/provider.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { formDurumuProvider } from '../application/form_durumu.ts'
import { hatirlaticiDuzenlemeProvider, notDuzenlemeProvider } from '../application/hatirlatici_provider.ts'
import type { HatirlaticiDuzenleme, NotDuzenleme } from '../model/hatirlatici_modelleri.ts'
import type { HatirlaticiTuru } from '../model/hatirlatici_turu.ts'
import { type FormCikisi, useFormCikisi } from './form_cikisi.ts'
import { HatirlaticiFormu } from './hatirlatici_formu.tsx'

interface Ozellikler {
  /** Without it a new record is made. */
  hatirlaticiId?: string
  tur: HatirlaticiTuru
  /** The customer whom it concerns reads it too. */
  musteriyeGorunur: boolean
}

const duzenlemeBasliklari = { hatirlatici: 'Hatırlatıcıyı Düzenle', not: 'Notu Düzenle' }

/** Makes, changes and deletes a reminder or a note. */
export function HatirlaticiFormEkrani({ hatirlaticiId, tur, musteriyeGorunur }: Ozellikler) {
  const cikis = useFormCikisi()
  const { asama, ekIslemi } = useWatch(formDurumuProvider)
  const mesgul = ekIslemi || asama === 'gonderiliyor'
  return (
    <>
      <NorvaUstCubuk
        baslik={hatirlaticiId === undefined ? 'Yeni Kayıt' : duzenlemeBasliklari[tur]}
        kapat
        onGeri={mesgul ? undefined : cikis.kapat}
      />
      {hatirlaticiId === undefined ? (
        <HatirlaticiFormu tur={tur} cikis={cikis} />
      ) : (
        <KayitliForm id={hatirlaticiId} tur={tur} musteriyeGorunur={musteriyeGorunur} cikis={cikis} />
      )}
    </>
  )
}

interface KayitliOzellikler {
  id: string
  tur: HatirlaticiTuru
  musteriyeGorunur: boolean
  cikis: FormCikisi
}

function KayitliForm({ id, tur, ...form }: KayitliOzellikler) {
  const saglayici: Provider<AsyncValue<HatirlaticiDuzenleme | NotDuzenleme>> =
    tur === 'not' ? notDuzenlemeProvider(id) : hatirlaticiDuzenlemeProvider(id)
  return (
    <Durumlu deger={useWatch(saglayici)} tekrar={saglayici}>
      {(kayit) => <HatirlaticiFormu key={kayit.damga} tur={tur} kayit={kayit} {...form} />}
    </Durumlu>
  )
}
