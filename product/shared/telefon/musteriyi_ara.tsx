/*
 * Starts a phone call to a customer, either through a returned function or through the action of a
 * row. The numbers are awaited first and cut down to those that can be dialled; then the single
 * one is taken, or one is chosen in a sheet, and handed on for dialling. A stage that yields
 * nothing ends the run, with a short notice unless the user left or closed the sheet.
 */
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { telefonAra, telefonBaslaticiProvider } from '#common/widgets/telefon/telefon_baslatici.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { useTekTek } from '#common/widgets/temel/tek_tek.ts'
import { AltYuzey, YuzeySatirlari } from '#common/widgets/yuzey/alt_yuzey.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import {
  type AranacakNumara,
  aranacakNumara,
  aranacakNumaralar,
  type Telefonlar,
} from './aranacak_numaralar.ts'

type TelefonYukle = () => Promise<Telefonlar>

/** Calls a customer: has the user choose among several numbers, and says why there is no call. Never fails. */
export function useMusteriyiAra(): (yukle: TelefonYukle) => Promise<void> {
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  const bildirim = useKisaBildirim()

  return useTekTek(async (yukle) => {
    let numaralar: AranacakNumara[]
    try {
      numaralar = aranacakNumaralar(await bildirim.surerken('Telefon numarası alınıyor…', yukle()))
    } catch (hata) {
      bildirim.goster(hataMesaji(hata))
      return
    }
    if (numaralar.length === 0) {
      bildirim.goster('Müşterinin telefon numarası yok.')
      return
    }
    // Asked after the wait, since the page may have been left while the numbers were loading.
    if (!router.shown) return
    const secilen =
      numaralar.length === 1
        ? numaralar[0]?.numara
        : await overlays.open<string>((kapat) => <NumaraSecimi numaralar={numaralar} onSec={kapat} />)
    // Closing the sheet without a choice leaves this undefined, which is no failure and gets no
    // notice.
    if (secilen === undefined) return
    if (!(await telefonAra(secilen, container.read(telefonBaslaticiProvider)))) {
      bildirim.goster('Arama başlatılamadı.')
    }
  })
}

/** The call that sliding a row uncovers. `yukle` asks for the numbers where the row has none that can be dialled. */
export function useTelefonEylemi(telefonlar: Telefonlar, yukle?: TelefonYukle) {
  const ara = useMusteriyiAra()
  // One number that can be dialled is enough to use the row's own list, without a request. With
  // neither that nor `yukle` the result is undefined, and the row has no call to offer.
  const kaynak = aranacakNumara(telefonlar) ? async () => telefonlar : yukle
  return kaynak && { etiket: 'Ara', ikon: AppIcons.telefon, onTap: () => void ara(kaynak) }
}

interface SecimOzellikleri {
  numaralar: readonly AranacakNumara[]
  onSec: (numara: string) => void
}

function NumaraSecimi({ numaralar, onSec }: SecimOzellikleri) {
  return (
    <AltYuzey baslik="Numara seçin">
      <YuzeySatirlari>
        {numaralar.map(({ etiket, numara }) => (
          <NorvaSatir
            key={etiket}
            baslik={etiket}
            altBaslik={numara}
            onEk={<NorvaIcon ikon={AppIcons.telefon} boyut={20} />}
            onTap={() => onSec(numara)}
          />
        ))}
      </YuzeySatirlari>
    </AltYuzey>
  )
}
