/*
 * Works out who a check-in is for, and lets the user pick that customer or add a new one. The hook
 * combines the offered customers with the chosen one's card into a name, a card and, where it
 * applies, a reason for refusal; the field component draws that result. Choices go out through
 * onSec, so the selected id is held by the caller and not here.
 */
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import { useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { SecimAlani } from '#common/widgets/alan/secim_alani.tsx'
import { secimSayfasi } from '#common/widgets/liste/secim_sayfasi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { Parcalar } from '#common/widgets/temel/parcalar.tsx'
import { musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'
import type { CariSecenek } from '#product/shared/cari/cari_secenek.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { sonucBeklenir } from '#product/shared/sonuc_beklenir.ts'
import { girenKartiProvider, musteriEngeli } from '../application/giris_formu.ts'
import type { Secenek } from '../model/konaklama_islem_modelleri.ts'
import s from './islem.module.css'

interface Secilen {
  musteriId: string | undefined
  musteriler: readonly Secenek[]
  /** The answer that they came with. Until there is a new one, who has just come is not among them. */
  okunan: AsyncValue<unknown>
  /** The check-in has not been sent. Once it was, the customer may not be offered because of that. */
  gonderilmedi: boolean
}

/** What is known of the customer that a check-in is for. Who is not offered cannot be checked in. */
export function useGirenMusteri({ musteriId, musteriler, okunan, gonderilmedi }: Secilen) {
  const secenek = musteriler.find(({ id }) => id === musteriId)
  const kart = useWatchIf(musteriId === undefined ? undefined : girenKartiProvider(musteriId))
  // Already holds while the list or the card is still being read. The reason below waits for both,
  // so for a while secilemez can be true with engel undefined.
  const secilemez = musteriId !== undefined && !secenek && gonderilmedi
  // A failed read of the list comes ahead of anything the card says, because a customer missing
  // from it then proves nothing. As a function it is worked out only when the choice is barred.
  const neden = () => (okunan.hasError ? hataMesaji(okunan.error) : musteriEngeli(kart?.value ?? {}))
  /** Why not, as soon as that is known. */
  const engel = secilemez && !okunan.loading && !kart?.loading ? neden() : undefined
  // The name on offer goes first. A barred customer gets none, which makes the field show
  // 'Seçilemez', while the card is still passed on so that Kimlik can name the person.
  return {
    id: musteriId,
    ad: secenek?.metin ?? (engel ? undefined : kart?.value?.ad),
    kart: kart?.value,
    secilemez,
    engel,
  }
}

interface Ozellikler {
  musteri: ReturnType<typeof useGirenMusteri>
  musteriler: readonly Secenek[]
  /** Reads them again. */
  oku: () => Promise<readonly Secenek[]>
  /**
   * Once set, the reason moves from the message under the field into the field's own error, so
   * that it appears in one place.
   */
  denendi: boolean
  onSec: (musteriId: string) => void
}

const yok = 'Girişe uygun müşteri bulunamadı. Konaklaması süren müşteriler burada listelenmez.'
const eklenemez = 'Yeni müşteri ekleme yetkiniz yok; yetkisi olan birinden eklemesini isteyin.'

export function GirenMusteriAlani({ musteri, musteriler, oku, denendi, onSec }: Ozellikler) {
  const overlays = useOverlays()
  const router = useRouter()
  // Decides two things for an empty list: with the right there is a button for a new customer,
  // without it the message says whom to ask.
  const musteriEkleyebilir = useWatch(musterilerGorunurProvider)
  const { id, ad, kart, engel } = musteri
  const yeniMusteri = async () => {
    // The pushed screen gives back the id of the new customer; leaving it without one keeps the
    // earlier choice.
    const yeni = await router.push<string>(Rotalar.cariYeni('musteri'), sonucBeklenir)
    if (yeni) onSec(yeni)
  }
  const sec = async () => {
    const secilen = await secimSayfasi(overlays, {
      baslik: 'Müşteri',
      secenekler: musteriler,
      oku,
      bosMesaj: musteriEkleyebilir ? yok : `${yok} ${eklenemez}`,
      bosEylem: musteriEkleyebilir
        ? (kapat) => (
            <NorvaButton
              etiket="Yeni Müşteri"
              rol="create"
              ikon={AppIcons.add}
              tamGenislik
              onPressed={() => {
                // The picker is closed first, so that the new screen does not open on top of it.
                kapat()
                void yeniMusteri()
              }}
            />
          )
        : undefined,
    })
    if (secilen) onSec(secilen.id)
  }
  return (
    <>
      <SecimAlani
        etiket="Müşteri"
        zorunlu
        ikon={AppIcons.musteri}
        deger={ad}
        degerEki={kart && <Kimlik kart={kart} adiyla={!ad} />}
        yerTutucu={engel ? 'Seçilemez' : 'Müşteri seçin'}
        hata={denendi ? (id ? engel : 'Müşteri zorunlu alan') : undefined}
        onSec={sec}
      />
      {engel && !denendi && <MesajKutusu ton="uyari" mesaj={engel} />}
    </>
  )
}

/** Whom the form means: half a large house has a namesake. */
function Kimlik({ kart, adiyla }: { kart: CariSecenek; adiyla: boolean }) {
  // adiyla is set where the field shows no name of its own, as with a barred customer.
  return (
    <span className={s.soluk}>
      <Parcalar metin={birlestir(adiyla && kart.ad, kart.hesapKodu, kart.telefon)} />
    </span>
  )
}
