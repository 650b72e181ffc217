/*
 * Shows the paged movements of one stock card, narrowed by kind. The chosen kind is not kept here:
 * the filter row reports a pick through onTur, the caller passes it back as tur, and the list is
 * then read from the provider for that card and kind. Each movement becomes a row with a signed
 * quantity. A row can be tapped only if the user may see the document behind it and that document
 * has a page.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { ListeSuzgecleri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { SayfaliDurumlu } from '#common/widgets/liste/sayfali_durumlu.tsx'
import { SayfaliSatirlar } from '#common/widgets/liste/sayfali_satirlar.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { SekmeGovdesi } from '#common/widgets/sayfa/sekmeli_kaydirma.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { alimlarGorunurProvider, satislarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { stokHareketleriProvider } from '../application/stok_provider.ts'
import { type StokHareketi, type StokHareketTuru, stokHareketEtiketleri } from '../model/stok_hareketi.ts'
import type { StokKarti } from '../model/stok_modelleri.ts'
import { stokMiktari } from './stok_metinleri.ts'

/**
 * The key 'tumu' belongs to the filter row alone. The tab turns it into undefined before it calls
 * onTur and shows an undefined tur as 'tumu' again, so the provider is not asked for a kind of
 * that name.
 */
const suzgecEtiketleri = { tumu: 'Tümü', ...stokHareketEtiketleri }

interface Ozellikler {
  kart: StokKarti
  tur: StokHareketTuru | undefined
  onTur: (tur: StokHareketTuru | undefined) => void
}

/** Where the item went, the newest movement first. */
export function StokHareketleriSekmesi({ kart, tur, onTur }: Ozellikler) {
  const liste = useSayfaliListe(stokHareketleriProvider({ stokId: kart.id, tur }))
  return (
    <SekmeGovdesi yenile={liste.onYenile}>
      <ListeSuzgecleri
        etiketler={suzgecEtiketleri}
        secili={tur ?? 'tumu'}
        onChanged={(secilen) => onTur(secilen === 'tumu' ? undefined : secilen)}
      />
      <SayfaliDurumlu {...liste}>
        {(hareketler) => (
          <SayfaliSatirlar
            liste={hareketler}
            satirOlustur={(hareket) => <HareketSatiri kart={kart} hareket={hareket} />}
            bos={<BosDurum mesaj="Hareket yok." ikon={AppIcons.hareket} />}
          />
        )}
      </SayfaliDurumlu>
    </SekmeGovdesi>
  )
}

function HareketSatiri({ kart, hareket }: { kart: StokKarti; hareket: StokHareketi }) {
  const router = useRouter()
  // etki carries the direction. An effect of -3 is shown as "−" before the quantity 3, one of 3
  // with "+", and 0 with no sign; Math.abs keeps a second minus out of the text. The muted colour
  // of a cancelled movement is chosen before the sign is looked at.
  const { tur, etki, iptal, kaynakBelgeNo, aciklama } = hareket
  const satislar = useWatch(satislarGorunurProvider)
  const alimlar = useWatch(alimlarGorunurProvider)
  // Anything that is not a sales document is judged by the right to see purchases, stock slips
  // included. For these the answer makes no difference, since belgeRotasi finds no page for them.
  const gorunur = hareket.kaynak === 'satisBelgesi' ? satislar : alimlar
  const rota = gorunur ? belgeRotasi(hareket) : undefined
  return (
    <NorvaSatir
      baslik={birlestir(tur ? stokHareketEtiketleri[tur] : '—', kaynakBelgeNo)}
      altBaslik={birlestir(Bicim.tarih(hareket.tarih), aciklama)}
      yanEk={iptal && <NorvaPill etiket="İptal" ton="hata" />}
      sagMetin={`${etki > 0 ? '+' : etki < 0 ? '−' : ''}${stokMiktari(kart, Math.abs(etki))}`}
      sagRenk={iptal ? 'var(--soluk-metin)' : etki < 0 ? 'var(--uyari-pill-yazi)' : 'var(--basari-pill-yazi)'}
      onTap={rota ? () => router.go(rota) : undefined}
    />
  )
}

/** The page of the document behind a movement. Stock slips have none. */
function belgeRotasi({ kaynak, kaynakBelgeId }: StokHareketi): string | undefined {
  if (!kaynakBelgeId) return undefined
  if (kaynak === 'satisBelgesi') return Rotalar.satis(kaynakBelgeId)
  // Any other source ends in undefined, which leaves the row without onTap.
  return kaynak === 'alisBelgesi' ? Rotalar.alim(kaynakBelgeId) : undefined
}
