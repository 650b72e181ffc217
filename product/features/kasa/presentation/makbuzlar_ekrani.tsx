/*
 * Lists receipts of one kind at a time, page by page, with a search field and a choice of kind.
 * The permitted kinds come from the user's permissions and the filter from the screen's own state;
 * the outer component reconciles the two and the inner one loads the list for the result. Typing
 * or choosing a kind changes the filter, which selects another list. Tapping a row opens that
 * receipt.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { ListeAramaSatiri } from '#common/widgets/liste/arama_satiri.tsx'
import { ListeSuzgecleri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { SayfaliListeGovdesi } from '#common/widgets/liste/sayfali_liste_govdesi.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { gorunurKasaIslemleriProvider } from '#product/core/menu_yetkileri.ts'
import { KasaMetni } from '#product/shared/kasa/kasa_tutari.tsx'
import { type MakbuzTuru, makbuzTuruEtiketleri } from '#product/shared/kasa/makbuz_turu.ts'
import { useSuzgec } from '#product/shared/liste/use_suzgec.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { makbuzlarProvider } from '../application/kasa_provider.ts'
import type { MakbuzFiltresi, MakbuzSatiri } from '../model/belge.ts'

/** The receipts of the kinds that the user may write. */
export function MakbuzlarEkrani() {
  const turler: readonly MakbuzTuru[] = useWatch(gorunurKasaIslemleriProvider)
  const { filtre, suz } = useSuzgec<MakbuzFiltresi>({ arama: '', tur: 'tahsilat' })
  // The stored kind may not be permitted, as the filter starts with collections for everybody.
  // With only 'tediye' permitted, the first permitted kind is used, so 'tahsilat' is not asked
  // for. With none, the result is undefined and a notice takes the place of the list.
  const tur = turler.includes(filtre.tur) ? filtre.tur : turler[0]
  return tur ? (
    <Makbuzlar turler={turler} filtre={{ ...filtre, tur }} suz={suz} />
  ) : (
    <BosDurum mesaj="Makbuzları görme izniniz yok." ikon={AppIcons.makbuz} />
  )
}

interface Ozellikler {
  turler: readonly MakbuzTuru[]
  filtre: MakbuzFiltresi
  suz: (degisen: Partial<MakbuzFiltresi>) => void
}

/**
 * A component of its own because its hook needs a valid kind and, like all hooks, may not be
 * called conditionally.
 */
function Makbuzlar({ turler, filtre, suz }: Ozellikler) {
  const makbuzlar = useSayfaliListe(makbuzlarProvider(filtre))
  // The choice of kind appears only if there are at least two to choose from.
  return (
    <SayfaliListeGovdesi
      {...makbuzlar}
      sayacBirimi="kayıt"
      bosMesaj="Makbuz yok."
      bosIkon={AppIcons.makbuz}
      ustKisim={
        <>
          <ListeAramaSatiri ipucu="Belge no veya hesap ara" onDegisti={(arama) => suz({ arama })} />
          {turler.length > 1 && (
            <ListeSuzgecleri
              etiketler={makbuzTuruEtiketleri}
              sunulan={turler}
              secili={filtre.tur}
              onChanged={(tur) => suz({ tur })}
              durum={makbuzlar.durum}
            />
          )}
        </>
      }
      satirOlustur={(satir) => <MakbuzSatirGorunumu satir={satir} />}
    />
  )
}

/**
 * A cancelled receipt stays in the list, marked and dimmed, and can still be opened. An empty
 * document number becomes a dash.
 */
function MakbuzSatirGorunumu({ satir }: { satir: MakbuzSatiri }) {
  const router = useRouter()
  const { id, belgeNo, tarih, tutar, hesapAd, iptal } = satir
  return (
    <NorvaSatir
      baslik={belgeNo || '—'}
      yanEk={iptal && <NorvaPill etiket="İptal" ton="hata" />}
      altBaslik={birlestir(hesapAd, tarih && Bicim.tarih(tarih))}
      sagMetin={<KasaMetni tutar={tutar} iptal={iptal} />}
      sagRenk={iptal ? 'var(--soluk-metin)' : undefined}
      onTap={() => void router.push(Rotalar.makbuz(id))}
    />
  )
}
