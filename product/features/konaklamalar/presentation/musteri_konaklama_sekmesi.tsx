/*
 * Builds the stays tab of a customer from four parts: active stays, open debts, pending rent and
 * past stays. Each part watches its own provider, so one can load or fail while the others are
 * shown. The permission to see active stays decides about the first and the third, and also
 * whether the past stays wait for the pending rent. The parts share the list of active stays by
 * watching the same provider for the customer.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { SayfaliDurumlu } from '#common/widgets/liste/sayfali_durumlu.tsx'
import { SayfaliSatirlar } from '#common/widgets/liste/sayfali_satirlar.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { SekmeGovdesi } from '#common/widgets/sayfa/sekmeli_kaydirma.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { Yukleniyor } from '#common/widgets/temel/norva_bekliyor.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { Parcalar } from '#common/widgets/temel/parcalar.tsx'
import { aktifKonaklamalarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { acikBorclarProvider } from '#product/features/kasa/application/kasa_provider.ts'
import { devirBorcu } from '#product/features/kasa/model/acik_borc.ts'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import {
  bekleyenKiraBelliProvider,
  bekleyenKiraProvider,
  gecmisKonaklamalarProvider,
  musteriAktifKonaklamalarProvider,
} from '../application/konaklama_provider.ts'
import {
  type GecmisKonaklama,
  konaklamaDurumEtiketleri,
  odemePeriyotEtiketleri,
} from '../model/konaklama_modelleri.ts'
import { AktifKonaklamaKarti, durumTonlari } from './aktif_konaklama_karti.tsx'

/** The stays tab of the customer card: where the customer stays, owes, and has stayed before. */
export function MusteriKonaklamaSekmesi({ musteriId }: { musteriId: string }) {
  const container = useContainer()
  // Used in three places that must agree: without it neither the active stays nor the pending rent
  // is drawn, and the past stays have nothing to wait for.
  const aktiflerGorunur = useWatch(aktifKonaklamalarGorunurProvider)
  return (
    <SekmeGovdesi yenile={() => container.refresh(gecmisKonaklamalarProvider(musteriId))}>
      {aktiflerGorunur && <AktifKonaklamalar musteriId={musteriId} />}
      <AcikBorclar musteriId={musteriId} />
      {aktiflerGorunur && <BekleyenKiralar musteriId={musteriId} />}
      <section>
        <BolumBasligi baslik="Geçmiş Konaklamalar" />
        <Gecmis musteriId={musteriId} kiraGorunur={aktiflerGorunur} />
      </section>
    </SekmeGovdesi>
  )
}

function AktifKonaklamalar({ musteriId }: { musteriId: string }) {
  const aktifler = musteriAktifKonaklamalarProvider(musteriId)
  return (
    <Durumlu deger={useWatch(aktifler)} tekrar={aktifler} eskisiKalsin>
      {(konaklamalar) =>
        konaklamalar.map((konaklama) => (
          <AktifKonaklamaKarti key={konaklama.konaklamaId} konaklama={konaklama} />
        ))
      }
    </Durumlu>
  )
}

function AcikBorclar({ musteriId }: { musteriId: string }) {
  const borclar = acikBorclarProvider(musteriId)
  const durum = useWatch(borclar)
  // May be undefined, so the heading below draws the credit only once there is data. It also needs
  // at least one debt row and a credit above zero: with three debts and a credit of 0 kurus,
  // nothing stands beside the heading.
  const acik = durum.shown
  // Whatever devirBorcu yields is placed before the ordinary rows, in the same list. Ids must
  // therefore differ across both, as they serve as keys. A debt without a due date passes
  // undefined to birlestir, not a label with no date behind it.
  return (
    <section>
      <BolumBasligi
        baslik="Açık Borçlar"
        // Without it the debts would come to more than the balance says.
        sagEk={
          acik &&
          acik.satirlar.length > 0 &&
          acik.alacak.kurus > 0 && <small>Alacağı {Bicim.para(acik.alacak)}</small>
        }
      />
      <Durumlu deger={durum} tekrar={borclar} eskisiKalsin>
        {(veri) => (
          <NorvaSatirGrubu bos={<BosDurum kompakt mesaj="Açık borç yok." ikon={AppIcons.tahsilat} />}>
            {[...devirBorcu(veri), ...veri.satirlar].map((borc) => (
              <NorvaSatir
                key={borc.id}
                baslik={borc.turEtiketi}
                altBaslik={birlestir(borc.belgeNo, borc.vadeTarihi && `Vade ${Bicim.tarih(borc.vadeTarihi)}`)}
                sagMetin={Bicim.para(borc.kalan)}
              />
            ))}
          </NorvaSatirGrubu>
        )}
      </Durumlu>
    </section>
  )
}

function BekleyenKiralar({ musteriId }: { musteriId: string }) {
  const { hasError, value } = useWatch(musteriAktifKonaklamalarProvider(musteriId))
  // The same provider feeds the active stays further up, where the error is shown with a way to
  // retry. Drawing it here too would say it twice.
  if (hasError) return null
  // While the stays are loading the value is undefined and nothing is drawn. Afterwards each stay
  // gets its own component, because each watches a provider of its own and hooks may not be called
  // in a loop of varying length.
  return value?.map(({ konaklamaId }) => <BekleyenKira key={konaklamaId} konaklamaId={konaklamaId} />)
}

/** Most stays have none: it takes no room before there is something to say. */
function BekleyenKira({ konaklamaId }: { konaklamaId: string }) {
  const kira = bekleyenKiraProvider(konaklamaId)
  const durum = useWatch(kira)
  // Loading and an empty list both end here, as a missing value and a length of 0 are equally
  // falsy. An error has to get past this line, or it would vanish without a retry; a list of two
  // periods passes as well.
  if (!durum.hasError && !durum.value?.length) return null
  return (
    <Durumlu deger={durum} tekrar={kira} eskisiKalsin>
      {(donemler) => (
        <section>
          <BolumBasligi baslik="Bekleyen Kira" />
          <NorvaSatirGrubu>
            {donemler.map((donem, i) => (
              <NorvaSatir
                // biome-ignore lint/suspicious/noArrayIndexKey: a period has no id
                key={i}
                baslik={aralik(donem.donemBaslangic, donem.donemBitis)}
                altBaslik={birlestir(`Vade ${Bicim.tarih(donem.vadeTarihi)}`, periyotMetni(donem.periyot))}
                sagMetin={Bicim.para(donem.tutar)}
              />
            ))}
          </NorvaSatirGrubu>
        </section>
      )}
    </Durumlu>
  )
}

function Gecmis({ musteriId, kiraGorunur }: { musteriId: string; kiraGorunur: boolean }) {
  // Stands before the early return below, as hooks must run in the same order on every render.
  const liste = useSayfaliListe(gecmisKonaklamalarProvider(musteriId))
  // Without the permission there is no provider to watch, so the pending rent cannot hold the list
  // back.
  const ustuBelli = useWatchIf(kiraGorunur ? bekleyenKiraBelliProvider(musteriId) : undefined)
  // Compared with false exactly: undefined must let the list through, or a user without the
  // permission would see the spinner for good. Waiting keeps the past stays from being pushed down
  // when pending rent appears above them.
  if (ustuBelli === false) return <Yukleniyor />
  // The place falls back to a dash with ||, so an empty text gets the dash just as a missing one
  // does.
  return (
    <SayfaliDurumlu {...liste}>
      {(konaklamalar) => (
        <SayfaliSatirlar
          liste={konaklamalar}
          bos={<BosDurum kompakt mesaj="Geçmiş konaklama yok." ikon={VyIkonlari.bed} />}
          satirOlustur={(konaklama) => (
            <NorvaSatir
              baslik={<Parcalar metin={konaklama.yer || '—'} />}
              altBaslik={birlestir(
                aralik(konaklama.girisTarihi, konaklama.cikisTarihi),
                periyotMetni(konaklama.periyot),
              )}
              yanEk={<GecmisPill konaklama={konaklama} />}
            />
          )}
        />
      )}
    </SayfaliDurumlu>
  )
}

function GecmisPill({ konaklama: { iptal, durum } }: { konaklama: GecmisKonaklama }) {
  // Tested first, so a cancelled stay shows the cancellation whatever its status says.
  if (iptal) return <NorvaPill etiket="İptal" ton="hata" />
  // A missing status has no label to look up, and a stay that goes on needs no mark. Past this
  // line the status is a valid key for both tables.
  if (!durum || durum === 'devamEdiyor') return null
  return <NorvaPill etiket={konaklamaDurumEtiketleri[durum]} ton={durumTonlari[durum]} />
}

const aralik = (bas: TarihSaat | undefined, son: TarihSaat | undefined) =>
  `${Bicim.tarih(bas)} – ${Bicim.tarih(son)}`

/**
 * A missing period stays undefined instead of being looked up, and the callers hand that on to
 * birlestir.
 */
const periyotMetni = (periyot: GecmisKonaklama['periyot']) => periyot && odemePeriyotEtiketleri[periyot]
