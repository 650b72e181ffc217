/*
 * Draws one document of the list as a row that can be slid. The tap leads to the document's page,
 * while the side actions come from hooks that are given its phone number and the document itself.
 * The row is memoized on tur, belge and ilk, so when the list is drawn again a row is skipped as
 * long as these three are the same objects and values.
 */
import { memo } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { KaydirmaSatiri } from '#common/widgets/liste/kaydirma_satiri.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { useTelefonEylemi } from '#product/shared/telefon/musteriyi_ara.tsx'
import type { TicaretTuru } from '../application/ticaret_turu.ts'
import { belgeDurumu, type TicariBelgeOzeti } from '../model/ticari_belge.ts'
import { BelgeDurumEtiketi } from './belge_durum_etiketi.tsx'
import { useBelgeOdemesi } from './use_belge_odemesi.ts'

interface Ozellikler {
  tur: TicaretTuru
  belge: TicariBelgeOzeti
  /**
   * True for the row at index 0; it is passed on as ipucu, so at most one row of a list gets it.
   */
  ilk: boolean
}

/** A document in the list: a tap opens it, sliding uncovers a call and its payment. */
export const BelgeSatirGorunumu = memo(function BelgeSatirGorunumu({ tur, belge, ilk }: Ozellikler) {
  const router = useRouter()
  // Undefined when there is no payment to offer, which leaves the right side without an action.
  const ode = useBelgeOdemesi(tur, belge)
  // kalan is shown only for a document whose status is 'acik'; for other statuses the row gives
  // just the total. The number falls back to a dash, and a missing date is left out of the
  // subtitle.
  const { id, cariAd, tarih, telefon, kalan } = belge
  return (
    <KaydirmaSatiri
      ipucu={ilk}
      solEylem={useTelefonEylemi([telefon])}
      sagEylemler={ode ? [{ etiket: tur.odeme.eylem, ikon: AppIcons.kasa, onTap: ode }] : []}
      satir={
        <NorvaSatir
          baslik={belge.belgeNo ?? '—'}
          yanEk={<BelgeDurumEtiketi belge={belge} />}
          altBaslik={birlestir(cariAd, tarih && Bicim.tarih(tarih))}
          sagMetin={Bicim.para(belge.tutar)}
          sagAltMetin={belgeDurumu(belge) === 'acik' ? `Kalan ${Bicim.para(kalan)}` : undefined}
          onTap={() => router.go(tur.rotalar.belge(id))}
        />
      }
    />
  )
})
