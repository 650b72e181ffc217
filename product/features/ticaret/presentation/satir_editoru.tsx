/*
 * Edits one line of a document in a sheet and gives it back only when it is confirmed. The sheet
 * works on its own SatirGirdisi and replaces it with a new one at each change, so the form's line
 * stays untouched until the caller writes the result with satirYaz. The line checks itself through
 * satir.hata(tur), whose answer decides both what the fields show and whether the sheet may close.
 * Stock cards come from a second, searchable sheet on top of this one.
 */
import { useState } from 'react'
import { alandaki } from '#common/core/kayit/alan_hatasi.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { type Overlays, useOverlays } from '#common/platform/gezinme/react.ts'
import { ilkHatayaGit, uzunMetin } from '#common/widgets/alan/hatali_alan.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { SecimAlani } from '#common/widgets/alan/secim_alani.tsx'
import { aramaliSecim } from '#common/widgets/liste/aramali_secim.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { AltYuzey } from '#common/widgets/yuzey/alt_yuzey.tsx'
import { type StokKarti, stokEtiketi } from '#product/features/stok/model/stok_modelleri.ts'
import { TutarAlani } from '#product/shared/kasa/tutar_alani.tsx'
import { MiktarAlani } from '#product/shared/stok/miktar_alani.tsx'
import { sayilanBirimler, stokBirimEtiketleri } from '#product/shared/stok/stok_birimi.ts'
import { SatirGirdisi } from '../application/satir_girdisi.ts'
import { stokAramaProvider } from '../application/stok_bul.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import s from './ticaret.module.css'
import { useYarimSayfa } from './use_yarim_sayfa.ts'

/** Lets the user write a line, or change one. Nothing when the sheet is dismissed. */
export function satirDuzenle(
  overlays: Overlays,
  tur: BelgeTanimi,
  mevcut?: SatirGirdisi,
): Promise<SatirGirdisi | undefined> {
  // With mevcut the sheet changes that line, without it a new one is begun. The promise gets the
  // line from onTamam, which is the overlay's own kapat.
  return overlays.open<SatirGirdisi>((kapat) => <SatirEditoru tur={tur} mevcut={mevcut} onTamam={kapat} />)
}

/**
 * Needs just fiyatKarttan of the tur: the sale price stands beside a card only where choosing that
 * card also sets the price of the line.
 */
function stokSec(overlays: Overlays, { fiyatKarttan }: BelgeTanimi): Promise<StokKarti | undefined> {
  return aramaliSecim(overlays, {
    baslik: 'Stok kartı seçin',
    ipucu: 'Kod veya ad ara',
    bosMesaj: 'Stok kartı yok.',
    bosIkon: AppIcons.list,
    kaynak: stokAramaProvider,
    // The unit is named only if the card has one and it is among sayilanBirimler; for other cards
    // the subtitle stays empty.
    satir: (stok) => ({
      id: stok.id,
      baslik: stokEtiketi(stok),
      altBaslik:
        stok.birim && sayilanBirimler.includes(stok.birim) ? stokBirimEtiketleri[stok.birim] : undefined,
      sagMetin: fiyatKarttan ? Bicim.para(stok.satisFiyati) : undefined,
    }),
  })
}

interface Ozellikler {
  tur: BelgeTanimi
  mevcut: SatirGirdisi | undefined
  onTamam: (satir: SatirGirdisi) => void
}

function SatirEditoru({ tur, mevcut, onTamam }: Ozellikler) {
  const overlays = useOverlays()
  // Given as a function so that the empty line is created once, on the first render, and not again
  // at each keystroke.
  const [satir, setSatir] = useState(() => mevcut ?? new SatirGirdisi())
  useYarimSayfa(satir)
  const [denendi, setDenendi] = useState(false)
  // The line must be rebuilt with its constructor: a plain object spread would carry the fields
  // but lose class methods such as hata, which the next render calls. A field passed as undefined
  // overwrites the old value, and that is how removing the card clears stokId and stokEtiketi.
  const yaz = (alanlar: Partial<SatirGirdisi>) =>
    setSatir((onceki) => new SatirGirdisi({ ...onceki, ...alanlar }))
  // Worked out on each render, so an error that is on show goes away as soon as the field is
  // corrected.
  const hata = satir.hata(tur)
  const gosterilen = denendi ? hata : undefined
  // hata here is the full result, not the shown one, so the first press is stopped too even though
  // no error was visible before it. A hit from uzunMetin keeps the sheet open as well, though the
  // line itself has no error.
  const tamam = () => {
    setDenendi(true)
    if (hata || uzunMetin()) ilkHatayaGit()
    else onTamam(satir)
  }

  // Dismissing the search leaves the line as it is. Where the price comes from the card, choosing
  // one replaces a price typed before; elsewhere the spread of false adds nothing and the typed
  // price stays. Quantity and description are not touched in either case.
  const stokDegistir = async () => {
    const stok = await stokSec(overlays, tur)
    if (!stok) return
    yaz({
      stokId: stok.id,
      stokEtiketi: stokEtiketi(stok),
      ...(tur.fiyatKarttan && { birimFiyat: Bicim.paraGirdisi(stok.satisFiyati) }),
    })
  }

  // The card can be removed again only where the tur does not require one; where it does, it can
  // just be exchanged for another.
  return (
    <AltYuzey
      baslik={mevcut ? 'Satırı Düzenle' : 'Satır Ekle'}
      alt={
        <div className={s.alt}>
          <NorvaButton etiket="Tamam" rol="save" ikon={AppIcons.check} tamGenislik onPressed={tamam} />
        </div>
      }
    >
      <div className={s.alanlar}>
        <SecimAlani
          etiket="Stok Kartı"
          zorunlu={tur.stokZorunlu}
          ikon={AppIcons.stok}
          deger={satir.stokEtiketi}
          yerTutucu="Stok seçilmedi"
          hata={alandaki(gosterilen, 'stok')}
          onSec={() => void stokDegistir()}
        />
        {satir.stokId && !tur.stokZorunlu && (
          <div className={s.sonda}>
            <NorvaButton
              etiket="Kartı kaldır"
              ikon={AppIcons.close}
              kompakt
              onPressed={() => yaz({ stokId: undefined, stokEtiketi: undefined })}
            />
          </div>
        )}
        <MetinAlani
          etiket="Açıklama"
          satirlar={[1, 2]}
          enFazla={1000}
          adiyla
          kayitli={satir.kayitli?.aciklama}
          deger={satir.aciklama}
          onDegisti={(aciklama) => yaz({ aciklama })}
        />
        <div className={s.ikili}>
          <MiktarAlani
            etiket="Miktar"
            deger={satir.miktar}
            onDegisti={(miktar) => yaz({ miktar })}
            hata={alandaki(gosterilen, 'miktar')}
          />
          <TutarAlani
            etiket="Birim Fiyat"
            aciklama="KDV hariç"
            deger={satir.birimFiyat}
            onDegisti={(birimFiyat) => yaz({ birimFiyat })}
            hata={alandaki(gosterilen, 'birimFiyat')}
          />
        </div>
      </div>
    </AltYuzey>
  )
}
