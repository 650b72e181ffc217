/*
 * Shows the paged list of debtors with its totals, search and filters, and lets the user pick some
 * of them for a round of reminders. The page is in one of three states: plain list, picking (the
 * map of picks exists) or round (a queue exists as well). Picks live apart from the filter, so
 * they survive a new search. Starting a round hands the picks to the reminder hook, whose queue
 * then replaces the selection bar with the queue card. Closing clears both, and the page guard
 * does the same on the way out.
 */
import { useState } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, usePageGuard, useRouter } from '#common/platform/gezinme/react.ts'
import { ListeAramaSatiri } from '#common/widgets/liste/arama_satiri.tsx'
import { ListeSuzgecleri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { ListeSimgeDugmesi } from '#common/widgets/liste/liste_simge_dugmesi.tsx'
import { SayfaliListeGovdesi } from '#common/widgets/liste/sayfali_liste_govdesi.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { KpiKart, KpiSirasi } from '#common/widgets/temel/kpi_kart.tsx'
import { cikisOnayi } from '#common/widgets/yuzey/diyalog.tsx'
import {
  alacakGondermeGorunurProvider,
  borcluListesiGorunurProvider,
  musterilerGorunurProvider,
} from '#product/core/menu_yetkileri.ts'
import { useSuzgec } from '#product/shared/liste/use_suzgec.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { alacaklarProvider } from '../application/alacak_provider.ts'
import {
  type AlacakFiltresi,
  type AlacakSatiri,
  type AlacakSayfasi,
  alacakSuzgecleri,
} from '../model/alacak.ts'
import { AlacakSatirGorunumu } from './alacak_satir_gorunumu.tsx'
import { siradaki } from './hatirlatma_kuyrugu.ts'
import { KuyrukKarti } from './kuyruk_karti.tsx'
import { SecimCubugu } from './secim_cubugu.tsx'
import { useHatirlatma } from './use_hatirlatma.ts'

/** By account. */
type Secilenler = ReadonlyMap<string, AlacakSatiri>

/**
 * Keyed by account, so a debtor given twice counts once: the later row replaces the earlier one
 * but keeps its place in the order. Without arguments it gives an empty map, which means picking
 * has begun with nobody chosen yet.
 */
const secilen = (...alacaklar: AlacakSatiri[]): Secilenler =>
  new Map(alacaklar.map((alacak) => [alacak.cariHesapId, alacak]))

/** Who owes the house money, and who is reminded of it. */
export function AlacaklarEkrani() {
  // The list sits in a component of its own so that its hooks, and with them the loading, run only
  // with the permission. Losing the permission unmounts it, and the picks and the round go with
  // it.
  return useWatch(borcluListesiGorunurProvider) ? (
    <Alacaklar />
  ) : (
    <BosDurum mesaj="Alacakları görme izniniz yok." ikon={AppIcons.alacaklar} />
  )
}

function Alacaklar() {
  const router = useRouter()
  const overlays = useOverlays()
  const gonderebilir = useWatch(alacakGondermeGorunurProvider)
  const kartAcabilir = useWatch(musterilerGorunurProvider)
  const { filtre, suz } = useSuzgec<AlacakFiltresi>({ arama: '', suzgec: 'tumu' })
  /** The debtors picked so far, in that order; absent while nobody is being picked. */
  const [secilenler, setSecilenler] = useState<Secilenler>()
  const { hatirlatma, baslat, bitir } = useHatirlatma()
  const alacaklar = useSayfaliListe(alacaklarProvider(filtre))
  const sayfa = alacaklar.durum.shown

  const degistir = (alacak: AlacakSatiri) => {
    // State is replaced, not changed in place, or React would see the same map and not render.
    // While nobody is being picked the copy starts empty.
    const yeni = new Map(secilenler)
    // Deleting returns false when the account was not in the map, which is the case where it has
    // to be added.
    if (!yeni.delete(alacak.cariHesapId)) yeni.set(alacak.cariHesapId, alacak)
    setSecilenler(yeni)
  }
  const kapat = () => {
    setSecilenler(undefined)
    bitir()
  }
  // Going back ends the picking first. How far a round has come stands nowhere else.
  usePageGuard((baskaYere) => {
    // Holds the debtor whose turn it is, if any: with one of two done it is the second, with both
    // done it is undefined and nothing is left to lose.
    const yarim = hatirlatma && siradaki(hatirlatma.kuyruk)
    // Nothing to end, or a move to another page with no reminders pending: both pass at once. What
    // remains is a plain step back while picking, and any departure from an unfinished round.
    if (!secilenler || (baskaYere && !yarim)) return true
    return async () => {
      // Declining keeps the round as it is, since nothing has been cleared yet.
      if (yarim && !(await cikisOnayi(overlays, 'Sıradakilere hatırlatma gönderilmedi.'))) return false
      kapat()
      // A plain step back is used up by closing the selection, so the page stays; a move elsewhere
      // goes on.
      return baskaYere
    }
  })
  // Gives the tap action of a row for the present state. The round is checked first because the
  // picks still exist during it, and changing them then would not reach the queue already built.
  const dokununca = (alacak: AlacakSatiri) => {
    if (hatirlatma) return undefined
    if (secilenler) return () => degistir(alacak)
    return kartAcabilir ? () => void router.push(Rotalar.musteri(alacak.cariHesapId)) : undefined
  }

  return (
    <SayfaliListeGovdesi
      {...alacaklar}
      sayacBirimi="borçlu"
      bosMesaj="Açık borcu olan müşteri yok."
      bosIkon={AppIcons.alacaklar}
      ustKisim={
        <>
          {(sayfa || alacaklar.durum.loading) && <AlacakOzeti sayfa={sayfa} />}
          <ListeAramaSatiri
            ipucu="Ad, ünvan, telefon ara"
            onDegisti={(arama) => suz({ arama })}
            ek={
              gonderebilir &&
              !secilenler && (
                <ListeSimgeDugmesi ikon={AppIcons.check} ipucu="Seç" onTap={() => setSecilenler(secilen())} />
              )
            }
          />
          <ListeSuzgecleri
            etiketler={alacakSuzgecleri}
            secili={filtre.suzgec}
            onChanged={(suzgec) => suz({ suzgec })}
            durum={alacaklar.durum}
          />
          {secilenler && !hatirlatma && (
            <SecimCubugu
              adet={secilenler.size}
              onTumu={
                sayfa && (() => setSecilenler(secilen(...secilenler.values(), ...sayfa.liste.satirlar)))
              }
              onGonder={secilenler.size > 0 ? () => baslat(secilenler.values()) : undefined}
              onKapat={kapat}
            />
          )}
          {hatirlatma && <KuyrukKarti {...hatirlatma} onBitir={kapat} />}
        </>
      }
      satirOlustur={(alacak) => (
        <AlacakSatirGorunumu
          alacak={alacak}
          secili={secilenler?.has(alacak.cariHesapId)}
          onTap={dokununca(alacak)}
          onLongPress={gonderebilir && !secilenler ? () => setSecilenler(secilen(alacak)) : undefined}
        />
      )}
    />
  )
}

/**
 * Renders the totals the server sent for the whole filter, not a sum over the loaded rows. While
 * no page is there yet it renders the row without cards. A single overdue kuruş is enough for the
 * warning tone.
 */
function AlacakOzeti({ sayfa }: { sayfa: AlacakSayfasi | undefined }) {
  if (!sayfa) return <KpiSirasi />
  const { adet, toplamKalan, toplamGecikmis } = sayfa
  return (
    <KpiSirasi>
      <KpiKart etiket={`Toplam Kalan · ${adet} borçlu`} deger={Bicim.para(toplamKalan)} ton="bilgi" />
      <KpiKart
        etiket="Gecikmiş Borç"
        deger={Bicim.para(toplamGecikmis)}
        ton={toplamGecikmis.kurus > 0 ? 'uyari' : 'notr'}
      />
    </KpiSirasi>
  )
}
