/*
 * Shows the identity documents of a customer as a section with a button that leads to the page for
 * adding one. DurumluSatirlar takes the provider itself and is given the text and icon for an
 * empty list, so this code handles no loading state. A tap on a row opens the sheet of
 * belgeEylemleriAc, where the document can be deleted.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { YeniEkleDugmesi } from '#common/widgets/liste/liste_basligi.tsx'
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { DurumluSatirlar } from '#common/widgets/temel/durumlu_satirlar.tsx'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { Rotalar } from '#product/shared/rotalar.ts'
import { musteriBelgeleriProvider } from '../application/musteri_provider.ts'
import { boyutMetni, type KimlikBelgesi, kimlikBelgesiEtiketleri } from '../model/kimlik_belgesi.ts'
import { belgeEylemleriAc } from './belge_eylem_sayfasi.tsx'

export function KimlikBelgeleri({ musteriId }: { musteriId: string }) {
  const router = useRouter()
  const belgeler = musteriBelgeleriProvider(musteriId)
  return (
    <section>
      <BolumBasligi
        baslik="Kimlik Belgeleri"
        sagEk={
          <YeniEkleDugmesi
            etiket="Belge Ekle"
            onYeni={() => void router.push(Rotalar.belgeEkle(musteriId))}
          />
        }
      />
      <DurumluSatirlar
        saglayici={belgeler}
        bosMesaj="Henüz belge yok."
        bosIkon={AppIcons.belge}
        kompakt
        satir={(belge) => <BelgeSatiri key={belge.id} musteriId={musteriId} belge={belge} />}
      />
    </section>
  )
}

/**
 * The type and the file name are optional: without a type there is no pill, and without a name the
 * title is 'Belge'. A size of 300000 bytes reads 293 KB, as boyutMetni rounds up.
 */
function BelgeSatiri({ musteriId, belge }: { musteriId: string; belge: KimlikBelgesi }) {
  const overlays = useOverlays()
  const { tur, dosyaAdi, tarih, boyut, aciklama } = belge
  // Serves both tap and long press. The promise settles only when the sheet closes, and nothing
  // here waits for it.
  const ac = () => void belgeEylemleriAc(overlays, musteriId, belge)
  return (
    <NorvaSatir
      baslik={dosyaAdi ?? 'Belge'}
      altBaslik={birlestir(Bicim.tarih(tarih), boyutMetni(boyut), aciklama)}
      onEk={<NorvaIcon ikon={AppIcons.belge} boyut={20} renk="var(--soluk-metin)" />}
      yanEk={tur && <NorvaPill etiket={kimlikBelgesiEtiketleri[tur]} ton="bilgi" />}
      onTap={ac}
      onLongPress={ac}
    />
  )
}
