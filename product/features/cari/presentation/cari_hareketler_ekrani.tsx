/*
 * Shows the ledger of an account as a paged list, under its totals and an optional range of days.
 * The range lives in local state and is part of what the ledger's provider is asked with, so
 * choosing or removing it switches to another list. Totals arrive in the same answer as the rows
 * and are not added up here.
 */
import { useState } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import type { TarihAraligi } from '#common/core/model/tarih_araligi.ts'
import { aralikMetni } from '#common/core/model/tarih_filtresi.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { aralikSec } from '#common/widgets/alan/takvim_ac.tsx'
import { SayfaliListeGovdesi } from '#common/widgets/liste/sayfali_liste_govdesi.tsx'
import { SuzgecCipi, SuzgecCipleri } from '#common/widgets/liste/suzgec_cipi.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BakiyeEtiketi } from '#common/widgets/temel/bakiye.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import type { CariKartTuru } from '#product/shared/cari/cari_kart_turu.ts'
import { Rakam, Rakamlar } from '#product/shared/hesap/bakiye_karti.tsx'
import { HareketSatiri } from '#product/shared/hesap/ekstre_satiri.tsx'
import { Rotalar } from '#product/shared/rotalar.ts'
import { cariEkstresiProvider, cariKartiProvider } from '../application/cari_provider.ts'
import type { CariEkstresi } from '../model/cari_modelleri.ts'
import s from './cari_hareketler.module.css'

/** The whole ledger of an account, or that of some days. */
export function CariHareketlerEkrani({ tur, id }: { tur: CariKartTuru; id: string }) {
  const router = useRouter()
  const overlays = useOverlays()
  // Undefined stands for the whole ledger. The request, the chip and the way the net is shown all
  // follow from this one value.
  const [tarih, setTarih] = useState<TarihAraligi>()
  // The name is an extra taken from the card: without it the title is just "Hareketler", and the
  // ledger does not wait for it.
  const ad = useWatch(cariKartiProvider(id)).value?.gorunenAd
  const ekstre = useSayfaliListe(cariEkstresiProvider({ id, tarih }))
  // Without a ledger to show, the totals are left out instead of being drawn as zeros.
  const toplamlar = ekstre.durum.shown
  const tarihSec = async () => {
    const secilen = await aralikSec(overlays, { baslik: 'Hareket tarihi', deger: tarih })
    // Closing the calendar without a choice keeps the current range; the chip is what removes it.
    if (secilen) setTarih(secilen)
  }
  return (
    <>
      <NorvaUstCubuk
        baslik={ad ? `${ad} · Hareketler` : 'Hareketler'}
        onGeri={() => router.popOrGo(Rotalar.hesap(tur, id))}
      />
      <SayfaliListeGovdesi
        {...ekstre}
        sayacBirimi="hareket"
        bosMesaj="Hareket yok."
        bosIkon={AppIcons.list}
        ustKisim={
          <>
            <div className={s.suzgec}>
              <NorvaButton etiket="Tarih" ikon={AppIcons.tarih} onPressed={tarihSec} />
              {tarih && (
                <SuzgecCipleri>
                  <SuzgecCipi ad="Tarih" onKaldir={() => setTarih(undefined)}>
                    {aralikMetni(tarih)}
                  </SuzgecCipi>
                </SuzgecCipleri>
              )}
            </div>
            {toplamlar && <Toplamlar ekstre={toplamlar} tumu={!tarih} />}
          </>
        }
        satirOlustur={(hareket) => <HareketSatiri hareket={hareket} />}
      />
    </>
  )
}

interface ToplamOzellikleri {
  ekstre: CariEkstresi
  /** Of the whole ledger: that nothing has moved in some days says nothing of the account. */
  tumu: boolean
}

/**
 * A net of zero reads differently with a range. Over the whole ledger it is the balance and gets
 * BakiyeEtiketi; over some days it is printed as a plain amount, since it does not mean that the
 * account is settled. A net other than zero, say 1500 kuruş, gets BakiyeEtiketi in both cases.
 */
function Toplamlar({ ekstre: { toplamBorc, toplamAlacak, net }, tumu }: ToplamOzellikleri) {
  return (
    <NorvaCard>
      <Rakamlar>
        <Rakam etiket="Borç" deger={Bicim.para(toplamBorc)} />
        <Rakam etiket="Alacak" deger={Bicim.para(toplamAlacak)} />
        <Rakam
          etiket="Net"
          deger={tumu || net.kurus !== 0 ? <BakiyeEtiketi bakiye={net} /> : Bicim.para(net)}
        />
      </Rakamlar>
    </NorvaCard>
  )
}
