import { Bicim } from '#common/core/l10n/bicim.ts'
import { yerelde } from '#common/core/model/tarih_saat.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { KayitTamam } from '#common/widgets/kayit/kayit_tamam.tsx'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { KasaTutari } from '#product/shared/kasa/kasa_tutari.tsx'
import { odemeKanaliEtiketleri } from '#product/shared/kasa/odeme_kanali.ts'
import { hesapEtiketi, type ParaHesabi } from '#product/shared/kasa/para_hesabi.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import type { KayitSonucu, MakbuzIstegi } from '../model/makbuz_istegi.ts'
import s from './makbuz.module.css'

interface Ozellikler {
  istek: MakbuzIstegi
  sonuc: KayitSonucu
  uyari: string | undefined
  /** To name the accounts of the lines. */
  hesaplar: readonly ParaHesabi[] | undefined
  kapat: () => void
}

/** What has just been written, in place of its form. */
export function MakbuzSonucu({ istek, sonuc, uyari, hesaplar = [], kapat }: Ozellikler) {
  const router = useRouter()
  const tahsilat = istek.tur === 'tahsilat'
  const yon = tahsilat ? 'giris' : 'cikis'
  const tarih = sonuc.tarih ?? istek.tarih
  return (
    <FormSayfasi>
      <NorvaCard>
        <KayitTamam mesaj={tahsilat ? 'Tahsilat kaydedildi.' : 'Kasa çıkışı kaydedildi.'} />
        <BilgiSatiri etiket="Belge No" deger={sonuc.belgeNo || '—'} />
        <BilgiSatiri etiket="Tarih" deger={Bicim.tarih(tarih)} />
        <BilgiSatiri etiket="Ödeme" deger={odemeKanaliEtiketleri[sonuc.kanal ?? istek.kanal]} />
        <div className={s.toplam}>
          <span className={s.soluk}>Tutar</span>
          <KasaTutari tutar={sonuc.tutar} yon={yon} />
        </div>
      </NorvaCard>
      {uyari && <MesajKutusu ton="uyari" mesaj={uyari} />}
      <NorvaSatirGrubu baslik="Kalemler">
        {istek.kalemler.map((kalem, sira) => {
          const hesap = hesaplar.find(({ id }) => id === kalem.karsiHesapId)
          const hesapMetni = hesap && hesapEtiketi(hesap)
          return (
            <NorvaSatir
              // biome-ignore lint/suspicious/noArrayIndexKey: the lines of a saved receipt never move
              key={sira}
              baslik={kalem.belge ?? hesapMetni ?? '—'}
              altBaslik={kalem.belge ? hesapMetni : kalem.aciklama}
              sagMetin={<KasaTutari tutar={kalem.tutar} yon={yon} />}
            />
          )
        })}
      </NorvaSatirGrubu>
      <NorvaButton
        etiket="Defterde gör"
        rol="create"
        ikon={AppIcons.kasa}
        tamGenislik
        onPressed={() => router.go(Rotalar.kasaDefteriGunu(yerelde(tarih)))}
      />
      <NorvaButton etiket="Kapat" tamGenislik onPressed={kapat} />
    </FormSayfasi>
  )
}
