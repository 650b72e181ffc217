/*
 * Shows the group of one source as a wait, an error with a retry, or rows with a way to the full
 * list. The retry invalidates the provider in the group, and the new reply comes back through
 * `bulunan`.
 */
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { HataDurum } from '#common/widgets/temel/hata_durum.tsx'
import { NorvaBekliyor } from '#common/widgets/temel/norva_bekliyor.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { ListeAramaIstegi } from '#product/shared/liste/liste_arama_istegi.ts'
import s from './arama.module.css'
import type { AramaGrubu } from './arama_kaynaklari.tsx'

interface Ozellikler {
  grup: AramaGrubu
  aranan: string
  sinir: number
}

/** What one source found. It waits and fails by itself; having found nothing, it is not there. */
export function SonucGrubu({ grup: { kaynak, saglayici, bulunan }, aranan, sinir }: Ozellikler) {
  const router = useRouter()
  const container = useContainer()
  const liste = bulunan.current
  if (!liste) {
    // A retry that is under way shows the wait and not the old error.
    return bulunan.hasError && !bulunan.loading ? (
      <HataDurum
        mesaj={`${kaynak.baslik}: ${hataMesaji(bulunan.error)}`}
        tekrar={() => container.invalidate(saglayici)}
      />
    ) : (
      <NorvaBekliyor ortala kompakt />
    )
  }
  // `sinir` is 3 among all groups and infinite for a chosen one, where `slice` keeps every loaded
  // row.
  const satirlar = liste.satirlar.slice(0, sinir)
  if (satirlar.length === 0) return null
  // Compares with the total and not with the loaded rows: 3 shown of 12 give the button, and so do
  // 20 loaded of 45 without a limit.
  const dahaVar = satirlar.length < liste.toplamKayit
  return (
    <NorvaSatirGrubu baslik={kaynak.baslik}>
      {satirlar.map((kayit) => kaynak.satir(kayit, aranan))}
      {dahaVar && (
        <button
          type="button"
          className={s.tumu}
          onClick={() => router.go(kaynak.konum, new ListeAramaIstegi(aranan))}
        >
          {liste.toplamKayit} {kaynak.tumu}
        </button>
      )}
    </NorvaSatirGrubu>
  )
}
