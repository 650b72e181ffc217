import type { ReactNode } from 'react'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { useKayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { KayitKabugu } from '#common/widgets/kayit/kayit_kabugu.tsx'
import { useKaydedilince } from '#common/widgets/kayit/use_kaydedilince.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { cariKartTurleri } from '#product/shared/cari/cari_kart_turu.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { cariFormuProvider } from '../application/cari_formu.ts'
import { type CariFormu, cariKayitProvider, duzenlenenCariProvider } from '../application/cari_provider.ts'
import type { CariKarti } from '../model/cari_modelleri.ts'
import { CariFormuGorunumu } from './cari_formu_gorunumu.tsx'
import { kartRotasi, listeRotasi } from './kart_rotalari.ts'

interface Ozellikler extends CariFormu {
  /** The page below waits for the new account. */
  beklenir?: boolean
}

/** Makes a new account, or changes one. */
export function CariFormEkrani({ tur, id, beklenir = false }: Ozellikler) {
  const router = useRouter()
  const cerceve = useKayitCercevesi({
    form: cariFormuProvider({ tur, id }),
    rota: id === undefined ? Rotalar.cariYeni(tur) : Rotalar.cariDuzenle(tur, id),
    acilan: id === undefined ? undefined : duzenlenenCariProvider(id),
    kayit: cariKayitProvider({ tur, id }),
    belirsizMesaji: 'Kaydedilmiş olabilir; cari hesap listesinden kontrol edin.',
    liste: listeRotasi(tur),
  })
  const git = (yeni: string) => (beklenir ? router.pop(yeni) : router.go(kartRotasi(tur, yeni)))
  useKaydedilince(cerceve, 'Cari hesap kaydedildi.', id === undefined ? git : undefined)
  const { etiket } = cariKartTurleri[tur]
  return (
    <KayitKabugu {...cerceve} baslik={id === undefined ? `Yeni ${etiket}` : `${etiket} Düzenle`}>
      {id === undefined ? (
        <CariFormuGorunumu formu={{ tur }} cerceve={cerceve} />
      ) : (
        <Duzenleme id={id}>
          {(kart) => <CariFormuGorunumu formu={{ tur, id }} kart={kart} cerceve={cerceve} />}
        </Duzenleme>
      )}
    </KayitKabugu>
  )
}

function Duzenleme({ id, children }: { id: string; children: (kart: CariKarti) => ReactNode }) {
  const kart = duzenlenenCariProvider(id)
  return (
    <Durumlu deger={useWatch(kart)} tekrar={kart}>
      {children}
    </Durumlu>
  )
}
