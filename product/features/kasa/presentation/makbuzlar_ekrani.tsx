import { useState } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { ListeAramaSatiri } from '#common/widgets/liste/arama_satiri.tsx'
import { ListeSuzgecleri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { SayfaliListeGovdesi } from '#common/widgets/liste/sayfali_liste_govdesi.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { gorunurKasaIslemleriProvider } from '#product/core/menu_yetkileri.ts'
import { KasaMetni } from '#product/shared/kasa/kasa_tutari.tsx'
import { type MakbuzTuru, makbuzTuruEtiketleri } from '#product/shared/kasa/makbuz_turu.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { makbuzlarProvider } from '../application/kasa_provider.ts'
import type { MakbuzSatiri } from '../model/belge.ts'

/** The receipts of the kinds that the user may write. */
export function MakbuzlarEkrani() {
  const turler: readonly MakbuzTuru[] = useWatch(gorunurKasaIslemleriProvider)
  const [secilen, setSecilen] = useState<MakbuzTuru>('tahsilat')
  const tur = turler.includes(secilen) ? secilen : turler[0]
  return tur ? (
    <Makbuzlar turler={turler} tur={tur} onTur={setSecilen} />
  ) : (
    <BosDurum mesaj="Makbuzları görme izniniz yok." ikon={AppIcons.makbuz} />
  )
}

interface Ozellikler {
  turler: readonly MakbuzTuru[]
  tur: MakbuzTuru
  onTur: (tur: MakbuzTuru) => void
}

function Makbuzlar({ turler, tur, onTur }: Ozellikler) {
  const [arama, setArama] = useState('')
  const makbuzlar = useSayfaliListe(makbuzlarProvider({ arama, tur }))
  return (
    <SayfaliListeGovdesi
      {...makbuzlar}
      sayacBirimi="kayıt"
      bosMesaj="Makbuz yok."
      bosIkon={AppIcons.makbuz}
      ustKisim={
        <>
          <ListeAramaSatiri ipucu="Belge no veya hesap ara" onDegisti={setArama} />
          {turler.length > 1 && (
            <ListeSuzgecleri
              etiketler={makbuzTuruEtiketleri}
              sunulan={turler}
              secili={tur}
              onChanged={onTur}
              durum={makbuzlar.durum}
            />
          )}
        </>
      }
      satirOlustur={(satir) => <MakbuzSatirGorunumu satir={satir} />}
    />
  )
}

function MakbuzSatirGorunumu({ satir }: { satir: MakbuzSatiri }) {
  const router = useRouter()
  const { id, belgeNo, tarih, tutar, hesapAd, iptal } = satir
  return (
    <NorvaSatir
      baslik={belgeNo || '—'}
      yanEk={iptal && <NorvaPill etiket="İptal" ton="hata" />}
      altBaslik={birlestir(hesapAd, tarih && Bicim.tarih(tarih))}
      sagMetin={<KasaMetni tutar={tutar} yon={undefined} iptal={iptal} />}
      sagRenk={iptal ? 'var(--soluk-metin)' : undefined}
      onTap={() => void router.push(Rotalar.makbuz(id))}
    />
  )
}
