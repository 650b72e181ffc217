/*
 * Shows a scanned stock card in a sheet and reports what the user wants to do with it. The id
 * picks a provider, Durumlu unwraps its value, and the card then fills both the summary and the
 * rows below it. Nothing is opened or changed here: each choice goes to the caller as one word
 * through onSec.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaAltSayfa } from '#common/widgets/yuzey/norva_alt_sayfa.tsx'
import { satislarGorunurProvider, stoklarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { miktarMetni } from '#product/shared/stok/miktar.ts'
import { okutulanStokProvider } from '../application/okutma_provider.ts'
import type { OkutulanStok } from '../model/okutma_modelleri.ts'
import { HedefOzeti } from './hedef_ozeti.tsx'
import { neYapmak, SecimSatirlari } from './secim_satirlari.tsx'

/**
 * The first two come from rows that need a loaded card. 'tekrarOkut' comes from the sheet's main
 * button, which stands outside Durumlu and so does not depend on the card.
 */
export type OkutStokSecimi = 'kartiAc' | 'satisaEkle' | 'tekrarOkut'

interface Ozellikler {
  stokId: string
  onSec: (secim: OkutStokSecimi) => void
}

/** Says which stock card was scanned and asks what to do. */
export function OkutStokSayfasi({ stokId, onSec }: Ozellikler) {
  const provider = okutulanStokProvider(stokId)
  // This right hides the whole list of choices, so a user with the right to sales alone is not
  // offered the sale row either. That row needs both rights and an active card.
  const stoklar = useWatch(stoklarGorunurProvider)
  const satislar = useWatch(satislarGorunurProvider)
  return (
    <NorvaAltSayfa
      baslik="Okunan stok"
      anaEtiket="Tekrar okut"
      anaEylem={() => onSec('tekrarOkut')}
      ikincilEtiket="Kapat"
    >
      <Durumlu deger={useWatch(provider)} tekrar={provider}>
        {(stok) => (
          <>
            <StokOzeti stok={stok} />
            {stoklar && (
              <SecimSatirlari
                baslik={neYapmak}
                satirlar={[
                  {
                    baslik: 'Stok kartına git',
                    altBaslik: 'Görüntüle, düzenle',
                    ikon: AppIcons.stok,
                    sec: () => onSec('kartiAc'),
                  },
                  satislar &&
                    stok.aktif && {
                      baslik: 'Satışa ekle',
                      altBaslik: 'Yeni satış · müşteri seçilecek',
                      ikon: AppIcons.satis,
                      sec: () => onSec('satisaEkle'),
                    },
                ]}
              />
            )}
          </>
        )}
      </Durumlu>
    </NorvaAltSayfa>
  )
}

/**
 * A remaining amount of 0 is still shown, with the tone 'hata', as is one below zero; 3 gets
 * 'basari'. The pill is left out only when the amount is undefined.
 */
function StokOzeti({ stok }: { stok: OkutulanStok }) {
  // The shelf is tested before its label is added, so a card without one does not end in a bare
  // "Raf".
  const altMetin = birlestir(stok.kod, stok.anaBarkod, stok.raf && `Raf ${stok.raf}`)
  return (
    <HedefOzeti ikon={AppIcons.stok} ad={stok.ad} satirlar={[altMetin]}>
      {stok.satisFiyati && <span>{Bicim.para(stok.satisFiyati)}</span>}
      {stok.kalan !== undefined && (
        <NorvaPill etiket={miktarMetni(stok.kalan, stok.birim)} ton={stok.kalan > 0 ? 'basari' : 'hata'} />
      )}
    </HedefOzeti>
  )
}
