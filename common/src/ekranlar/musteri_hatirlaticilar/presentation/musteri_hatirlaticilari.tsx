/*
 * Shows the reminders of one account as rows with a pill for done or open, and opens a sheet of
 * actions when a row is tapped. The sheet receives callbacks that carry out the changes, and
 * closes with the name of the action or with nothing. That name decides what follows: editing
 * leads to the form and then reloads the list, while the other actions end in a short notice.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { DurumluSatirlar } from '#common/widgets/temel/durumlu_satirlar.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { ekranYapilandirmasiProvider } from '../../ekran_yapilandirmasi.ts'
import {
  hatirlaticiTamamla,
  tamamlamaMesaji,
} from '../../hatirlaticilar/application/hatirlatici_degisiklikleri.ts'
import { OrtakIkon } from '../../ortak/ortak_ikon.ts'
import {
  musteriHatirlaticilariProvider,
  musteriHatirlaticisiSil,
  portalGorunurluguDegistir,
} from '../application/musteri_hatirlatici_provider.ts'
import { gorunenBaslik, type MusteriHatirlatici } from '../model/musteri_hatirlatici_modelleri.ts'
import {
  type MusteriHatirlaticiEylemi,
  MusteriHatirlaticiEylemSayfasi,
} from './musteri_hatirlatici_eylem_sayfasi.tsx'

/** The reminders of an account: a part of its card. */
export function MusteriHatirlaticilari({ cariHesapId }: { cariHesapId: string }) {
  const provider = musteriHatirlaticilariProvider(cariHesapId)
  const eylemlerAc = useEylemler(cariHesapId)
  return (
    <section>
      <BolumBasligi baslik="Hatırlatıcılar" />
      <DurumluSatirlar
        saglayici={provider}
        bosMesaj="Hatırlatıcı yok."
        bosIkon={OrtakIkon.bildirim}
        kompakt
        satir={(hatirlatici) => (
          <NorvaSatir
            key={hatirlatici.id}
            baslik={gorunenBaslik(hatirlatici)}
            altBaslik={altBaslik(hatirlatici)}
            yanEk={
              hatirlatici.tamamlandi ? (
                <NorvaPill etiket="Tamamlandı" ton="basari" />
              ) : (
                <NorvaPill etiket="Açık" ton="bilgi" />
              )
            }
            onTap={() => void eylemlerAc(hatirlatici)}
          />
        )}
      />
    </section>
  )
}

/**
 * Without a date or a note, `undefined` takes its place in the call, and a note of nothing but
 * spaces is trimmed to an empty text.
 */
function altBaslik({ tarih, not }: MusteriHatirlatici): string {
  return birlestir(tarih && Bicim.tarihSaat(tarih), not?.trim())
}

/** Opens the actions of a reminder and tells what came of them. */
function useEylemler(cariHesapId: string) {
  const container = useContainer()
  const router = useRouter()
  const overlays = useOverlays()
  const kisaBildirim = useKisaBildirim()
  const { rotalar } = useWatch(ekranYapilandirmasiProvider)

  // Runs once per tap, so `sonraki` and the callbacks belong to that one opening of the sheet.
  return async (hatirlatici: MusteriHatirlatici) => {
    // Filled by `tamamla` while the sheet is open and read after it has closed, because the sheet
    // itself hands back no more than the name of the action.
    let sonraki: Temporal.PlainDateTime | undefined
    const tamamla = async () => {
      // The shared operation gets a text as title even where the reminder has none, and the date
      // under the name `zaman`.
      const sonuc = await hatirlaticiTamamla(container, {
        ...hatirlatici,
        baslik: hatirlatici.baslik ?? '',
        zaman: hatirlatici.tarih,
      })
      sonraki = sonuc.sonraki
      // The sheet learns of the error alone; the next time travels through `sonraki`.
      return sonuc.hata
    }
    const eylem = await overlays.open<MusteriHatirlaticiEylemi>((kapat) => (
      <MusteriHatirlaticiEylemSayfasi
        hatirlatici={hatirlatici}
        kapat={kapat}
        calistir={{
          tamamla,
          portal: () => portalGorunurluguDegistir(container, cariHesapId, hatirlatici),
          sil: () => musteriHatirlaticisiSil(container, hatirlatici),
        }}
      />
    ))
    // Closed without an action, so there is nothing to tell and nowhere to go.
    if (!eylem) return
    if (eylem === 'duzenle') {
      await router.push(
        rotalar.hatirlaticiFormu({ id: hatirlatici.id, tur: 'hatirlatici', musteriyeGorunur: true }),
      )
      // The list is read anew once `push` has settled, whether or not the form changed anything,
      // as its result is not looked at.
      container.invalidate(musteriHatirlaticilariProvider(cariHesapId))
      return
    }
    // Editing has returned above, so the remaining names each have a text here. `hatirlatici` is
    // still the reminder that was tapped: completing an open one passes `false`, its state before
    // the change.
    kisaBildirim.goster(
      {
        tamamla: tamamlamaMesaji(hatirlatici.tamamlandi, sonraki),
        portal: 'Portal görünürlüğü değişti.',
        sil: 'Hatırlatıcı silindi.',
      }[eylem],
    )
  }
}
