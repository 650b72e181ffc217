import { family, provider } from '#common/platform/durum/provider.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import {
  aktifKonaklamalarGorunurProvider,
  alimlarGorunurProvider,
  musterilerGorunurProvider,
  printAgentGorunurProvider,
  satislarGorunurProvider,
  tahsilatGorunurProvider,
  tediyeGorunurProvider,
} from '#product/core/menu_yetkileri.ts'
import type { FisTuru } from './fis_turu.ts'
import { fisYazdirmaKaynagiProvider } from './fis_yazdirma_kaynagi.ts'
import { useYazdir } from './yazdir.tsx'
import { yaziciSecenekleri } from './yazici_secenekleri.ts'

/** Who may see one of these may print the receipt. */
const menuler = {
  satis: [satislarGorunurProvider],
  alim: [alimlarGorunurProvider],
  tahsilat: [tahsilatGorunurProvider],
  tediye: [tediyeGorunurProvider],
  kira: [aktifKonaklamalarGorunurProvider, musterilerGorunurProvider],
}

const fisYazdirilirProvider = family((tur: FisTuru) =>
  provider(
    (ref) =>
      ref.watch(fisYazdirmaKaynagiProvider) !== undefined &&
      ref.watch(printAgentGorunurProvider) &&
      menuler[tur].some((menu) => ref.watch(menu)),
  ),
)

const fisYaziciSecenekleriProvider = yaziciSecenekleri('fis', (ref) =>
  ref.watch(fisYazdirmaKaynagiProvider)!.fisYazicilari(),
)

/** Prints the receipt of a document; nothing where that is not offered. */
export function useFisYazdir(tur: FisTuru): ((belgeId: string) => Promise<void>) | undefined {
  const container = useContainer()
  const gorunur = useWatch(fisYazdirilirProvider(tur))
  const yazdir = useYazdir()
  if (!gorunur) return undefined
  const kaynak = container.read(fisYazdirmaKaynagiProvider)!
  return (belgeId) =>
    yazdir({
      kip: 'fis',
      secenekler: fisYaziciSecenekleriProvider,
      gonder: (yaziciId, iptal) => kaynak.gonder(tur, belgeId, yaziciId, iptal),
    })
}

interface Ozellikler {
  tur: FisTuru
  /** Not known before the document is loaded. */
  belgeId: string | undefined
}

/** For the top bar of a document: prints its receipt. Shows nothing where that is not offered. */
export function FisYazdirDugmesi({ tur, belgeId }: Ozellikler) {
  const yazdir = useFisYazdir(tur)
  if (!belgeId || !yazdir) return null
  return (
    <NorvaIkonDugmesi
      ikon={AppIcons.receiptPrint}
      etiket="Fiş Yazdır"
      rol="create"
      onPressed={() => yazdir(belgeId)}
    />
  )
}
