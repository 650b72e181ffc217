/*
 * Hosts the stock form for a new card as well as for an existing one, decided by whether `stokId`
 * is given. It picks the providers for saving, for the form state and, when editing, for the card
 * itself, and ties them together in one save frame. That frame is shared by the surrounding shell
 * and the form view. An existing card is loaded before its form appears, while a new one starts
 * right away.
 */
import { useWatchIf } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { useKayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { KayitKabugu } from '#common/widgets/kayit/kayit_kabugu.tsx'
import { useKaydedilince } from '#common/widgets/kayit/use_kaydedilince.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { Rotalar } from '#product/shared/rotalar.ts'
import { stokDuzenlemeProvider, stokFormuProvider } from '../application/stok_formu.ts'
import { stokKayitProvider } from '../application/stok_kaydi.ts'
import type { StokKaydi } from '../model/stok_modelleri.ts'
import type { StokSinifi } from '../model/stok_sinifi.ts'
import { StokFormuGorunumu } from './stok_formu_gorunumu.tsx'

interface Ozellikler {
  /** The card to change; a new one without it. */
  stokId?: string
  /**
   * Matters for a new card only, where it selects the form state and the route; with a `stokId` it
   * is ignored.
   */
  sinif: StokSinifi
}

export function StokFormEkrani({ stokId, sinif }: Ozellikler) {
  const router = useRouter()
  const kayit = stokKayitProvider(stokId)
  const form = stokFormuProvider(stokId ? { stokId } : { sinif })
  const kartProvider = stokId ? stokDuzenlemeProvider(stokId) : undefined
  const cerceve = useKayitCercevesi({
    kayit,
    form,
    acilan: kartProvider,
    rota: stokId ? Rotalar.stokDuzenle(stokId) : Rotalar.stokYeniSinifiyla(sinif),
    belirsizMesaji: 'Kaydedilmiş olabilir; stok listesinden kontrol edin.',
    liste: stokId ? Rotalar.stok(stokId) : '/kart/stok',
  })
  // The address of a new card is known only after saving, so it is built from the id in the
  // result. When editing, no navigation of its own is passed.
  const git = stokId ? undefined : ({ id }: StokKaydi) => router.go(Rotalar.stok(id))
  useKaydedilince(cerceve, 'Stok kartı kaydedildi.', git)
  // Takes undefined for a new card, which keeps the hook call unconditional; the result then
  // selects the form without a card.
  const durum = useWatchIf(kartProvider)
  return (
    <KayitKabugu {...cerceve} baslik={stokId ? 'Stok Kartı Düzenle' : 'Yeni Stok Kartı'}>
      {durum && kartProvider ? (
        <Durumlu deger={durum} tekrar={kartProvider}>
          {(kart) => <StokFormuGorunumu cerceve={cerceve} kart={kart} form={form} />}
        </Durumlu>
      ) : (
        <StokFormuGorunumu cerceve={cerceve} form={form} />
      )}
    </KayitKabugu>
  )
}
