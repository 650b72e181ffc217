/*
 * Serves as the page for both a new account and a change; a missing id means new. The form, the
 * save and the card being changed are tied together in one cerceve, which the shell and the form
 * view share. A saved new account leads onward with its id, while a change gives no such step of
 * its own.
 */
import { useWatchIf } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { useKayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { KayitKabugu } from '#common/widgets/kayit/kayit_kabugu.tsx'
import { useKaydedilince } from '#common/widgets/kayit/use_kaydedilince.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { cariKartTurleri } from '#product/shared/cari/cari_kart_turu.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { cariFormuProvider } from '../application/cari_formu.ts'
import { type CariFormu, cariKayitProvider, duzenlenenCariProvider } from '../application/cari_provider.ts'
import { CariFormuGorunumu } from './cari_formu_gorunumu.tsx'

interface Ozellikler extends CariFormu {
  /** The page below waits for the new account. */
  beklenir?: boolean
}

export function CariFormEkrani({ tur, id, beklenir = false }: Ozellikler) {
  const router = useRouter()
  // Stays undefined for a new account; useWatchIf accepts that, so the hook below is still called
  // on each render.
  const kartProvider = id === undefined ? undefined : duzenlenenCariProvider(id)
  const cerceve = useKayitCercevesi({
    form: cariFormuProvider({ tur, id }),
    rota: id === undefined ? Rotalar.cariYeni(tur) : Rotalar.cariDuzenle(tur, id),
    acilan: kartProvider,
    kayit: cariKayitProvider({ tur, id }),
    belirsizMesaji: 'Kaydedilmiş olabilir; cari hesap listesinden kontrol edin.',
    liste: Rotalar.hesapListesi(tur),
  })
  // A waiting page gets the new id as the result of the pop; otherwise the new account is opened.
  const git = (yeni: string) => (beklenir ? router.pop(yeni) : router.go(Rotalar.hesap(tur, yeni)))
  useKaydedilince(cerceve, 'Cari hesap kaydedildi.', id === undefined ? git : undefined)
  // For a change the fields are drawn inside Durumlu, once there is a card to fill them from.
  const durum = useWatchIf(kartProvider)
  const { etiket } = cariKartTurleri[tur]
  return (
    <KayitKabugu {...cerceve} baslik={id === undefined ? `Yeni ${etiket}` : `${etiket} Düzenle`}>
      {durum && kartProvider ? (
        <Durumlu deger={durum} tekrar={kartProvider}>
          {(kart) => <CariFormuGorunumu formu={{ tur, id }} kart={kart} cerceve={cerceve} />}
        </Durumlu>
      ) : (
        <CariFormuGorunumu formu={{ tur }} cerceve={cerceve} />
      )}
    </KayitKabugu>
  )
}
