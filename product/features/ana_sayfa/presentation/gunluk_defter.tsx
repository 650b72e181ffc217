/*
 * Shows the day's ledger as a card: the totals in, out and net, the entries that the summary
 * carries, and a button to the ledger. OzetKarti watches the provider and calls the function given
 * as its child with the loaded summary, so the code here handles an empty day but not loading or
 * failure.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import type { Para } from '#common/core/para/para.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { KasaMetni, kasaYonleri } from '#product/shared/kasa/kasa_tutari.tsx'
import { gunlukDefterOzetiProvider } from '../application/ana_sayfa_provider.ts'
import type { DefterHareketi } from '../model/ana_sayfa_modelleri.ts'
import s from './ana_sayfa.module.css'
import { OzetKarti } from './ozet_karti.tsx'

/**
 * The net is worked out here from the two totals. The button compares the rows with the day's
 * count: 5 rows where adet is 12 give "Tümünü gör (12)", 5 of 5 or an empty day give "Defteri aç".
 */
export function GunlukDefter() {
  const router = useRouter()
  return (
    <OzetKarti baslik="Günlük Defter" saglayici={gunlukDefterOzetiProvider}>
      {({ toplamGiris, toplamCikis, adet, hareketler }) => (
        <>
          <dl className={s.toplamlar}>
            <DefterToplami etiket="Giriş" tutar={toplamGiris} renk={kasaYonleri.giris.renk} />
            <DefterToplami etiket="Çıkış" tutar={toplamCikis} renk={kasaYonleri.cikis.renk} />
            <DefterToplami etiket="Net" tutar={toplamGiris.eksi(toplamCikis)} />
          </dl>
          {hareketler.length === 0 && <small>Bugün kayıt yok.</small>}
          {hareketler.map((hareket) => (
            <HareketSatiri key={hareket.id} hareket={hareket} />
          ))}
          <div className={s.dugme}>
            <NorvaButton
              etiket={hareketler.length < adet ? `Tümünü gör (${adet})` : 'Defteri aç'}
              onPressed={() => router.go('/finans/defter')}
            />
          </div>
        </>
      )}
    </OzetKarti>
  )
}

/**
 * Without renk no inline colour is set and the stylesheet decides, as for the net.
 */
function DefterToplami({ etiket, tutar, renk }: { etiket: string; tutar: Para; renk?: string }) {
  return (
    <div>
      <dt>
        <small>{etiket}</small>
      </dt>
      <dd className={s.tutar} style={{ color: renk }}>
        {Bicim.para(tutar)}
      </dd>
    </div>
  )
}

/**
 * Without an account name the kind moves up into the title, and the second line stays empty so
 * that the kind is not written twice.
 */
function HareketSatiri({ hareket: { hesapAd, tur, tutar, yon, iptal } }: { hareket: DefterHareketi }) {
  return (
    <NorvaSatir
      cizgisiz
      baslik={hesapAd || tur || '—'}
      altBaslik={hesapAd ? tur : undefined}
      sagMetin={<KasaMetni tutar={tutar} yon={yon} iptal={iptal} />}
      sagRenk={yon && kasaYonleri[yon].renk}
    />
  )
}
