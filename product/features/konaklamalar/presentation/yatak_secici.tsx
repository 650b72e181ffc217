/*
 * Lets a form pick a bed in the room it has chosen. The hook turns the room's id into a provider
 * and reads it; the form hands that same provider to the picker, so both work from one answer. The
 * error function words what is wrong with the room itself, while an error about the bed comes in
 * from the form and goes to the chips.
 */
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import type { Provider } from '#common/platform/durum/provider.ts'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { SecimCipleri } from '#common/widgets/alan/secim_cipleri.tsx'
import { useYerinde } from '#common/widgets/liste/yerinde.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { bosYataklarProvider } from '../application/konaklama_islem_provider.ts'
import { type BosYataklar, bosOlanlar } from '../model/bos_yataklar.ts'
import s from './islem.module.css'

/** The beds of the room that a form has chosen, if any. Those still on their way are not missing. */
export function useOdaninYataklari(odaId: string | undefined) {
  const container = useContainer()
  const odaninYataklari = odaId ? bosYataklarProvider(odaId) : undefined
  const durum = useWatchIf(odaninYataklari)
  const yataklar = durum?.shown
  // bekleniyor is not set during a reload that still has beds to show, so such a reload does not
  // hold up the form.
  return {
    odaninYataklari,
    yataklar,
    bekleniyor: durum?.loading && !yataklar,
    /** Also for whoever chooses the same room again: a bed may have become free. */
    yataklariYenile: (id: string) => container.invalidate(bosYataklarProvider(id)),
  }
}

/**
 * Gives undefined while the beds are unknown: a room counts as full only once the answer says so.
 */
export function odaHatasi(odaId: string | undefined, etiket: string, yataklar: BosYataklar | undefined) {
  if (!odaId) return `${etiket} zorunlu alan`
  return yataklar?.odaTamDolu ? 'Oda dolu.' : undefined
}

interface Ozellikler {
  yataklar: Provider<AsyncValue<BosYataklar>>
  secili: string | undefined
  onSec: (yatakId: string) => void
  /** The form has chosen the whole room. */
  tumOda?: boolean
  /** The form cannot be saved without a bed. */
  zorunlu?: boolean
  hata: string | undefined
}

/**
 * The key remounts the chips for another room, so hook state from one room is not carried into the
 * next.
 */
export function YatakSecici({ yataklar, ...secim }: Ozellikler) {
  return (
    <Durumlu deger={useWatch(yataklar)} tekrar={yataklar} eskisiYeter kompakt>
      {(oda) => <BosYatakCipleri key={yataklar.key} oda={oda} {...secim} />}
    </Durumlu>
  )
}

function BosYatakCipleri({
  oda,
  secili,
  onSec,
  tumOda = false,
  zorunlu = false,
  hata,
}: Omit<Ozellikler, 'yataklar'> & { oda: BosYataklar }) {
  const bos = bosOlanlar(oda)
  const duranlar = useYerinde(bos)
  // A choice of the whole room counts only where a bed is required and the room allows it;
  // otherwise the beds are offered despite tumOda.
  const tumOdaSecili = zorunlu && tumOda && oda.tumOdaSecilebilir
  // An optional picker with no free bed is not reported as full unless odaTamDolu says so.
  if (oda.odaTamDolu || (zorunlu && !tumOdaSecili && bos.length === 0))
    return <MesajKutusu ton="uyari" mesaj="Bu oda şu an dolu." />
  if (tumOdaSecili) return <p className={s.soluk}>Tüm oda kiralaması: yatak seçilmez.</p>
  if (oda.yatakSayisi === 0) return null
  return (
    <SecimCipleri
      etiket={zorunlu ? 'Yatak' : 'Yatak (yatak kiralamasında seçin)'}
      zorunlu={zorunlu}
      secenekler={duranlar.map(([{ id, no }, gitti]) => ({ deger: id, metin: no, kapali: gitti }))}
      secili={secili}
      onSec={onSec}
      aciklama={
        zorunlu || secili
          ? undefined
          : 'Yatak seçmezseniz müşteri yalnız odaya kaydedilir, belirli bir yatağa değil.'
      }
      hata={hata}
    />
  )
}
