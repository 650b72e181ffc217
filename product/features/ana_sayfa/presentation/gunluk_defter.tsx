import { Bicim } from '#common/core/l10n/bicim.ts'
import type { Para } from '#common/core/para/para.ts'
import type { AsyncProvider } from '#common/platform/durum/provider.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import type { DefterHareketi, DefterYonu, GunlukDefterOzeti } from '../model/ana_sayfa_modelleri.ts'
import s from './ana_sayfa.module.css'
import { OzetKarti, OzetSatiri } from './ozet_karti.tsx'

const yonler: Readonly<Record<DefterYonu, { ad: string; harf: string; renk: string }>> = {
  giris: { ad: 'Giriş', harf: 'G', renk: 'var(--basari-pill-yazi)' },
  cikis: { ad: 'Çıkış', harf: 'Ç', renk: 'var(--hata-pill-yazi)' },
}

export function GunlukDefter({ saglayici }: { saglayici: AsyncProvider<GunlukDefterOzeti> }) {
  const router = useRouter()
  return (
    <OzetKarti baslik="Günlük Defter" saglayici={saglayici}>
      {({ toplamGiris, toplamCikis, adet, hareketler }) => (
        <>
          <dl className={s.toplamlar}>
            <DefterToplami etiket="Giriş" tutar={toplamGiris} renk={yonler.giris.renk} />
            <DefterToplami etiket="Çıkış" tutar={toplamCikis} renk={yonler.cikis.renk} />
            <DefterToplami etiket="Net" tutar={toplamGiris.eksi(toplamCikis)} />
          </dl>
          {hareketler.length === 0 && <p className={s.soluk}>Bugün kayıt yok.</p>}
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

function DefterToplami({ etiket, tutar, renk }: { etiket: string; tutar: Para; renk?: string }) {
  return (
    <div>
      <dt className={s.soluk}>{etiket}</dt>
      <dd className={s.tutar} style={{ color: renk }}>
        {Bicim.para(tutar)}
      </dd>
    </div>
  )
}

function HareketSatiri({ hareket: { hesapAd, tur, tutar, yon, iptal } }: { hareket: DefterHareketi }) {
  const gorunum = yon && yonler[yon]
  const tutarMetni = Bicim.para(tutar)
  return (
    <OzetSatiri baslik={hesapAd || tur || '—'} altBaslik={hesapAd ? tur : undefined}>
      <span className={s.tutar} style={{ color: gorunum?.renk }}>
        {iptal ? <s>{tutarMetni}</s> : tutarMetni}
        {iptal && <span className="yalniz-okuyucu"> iptal edildi</span>}
        {gorunum && (
          <>
            <span aria-hidden="true"> {gorunum.harf}</span>
            <span className="yalniz-okuyucu"> {gorunum.ad}</span>
          </>
        )}
      </span>
    </OzetSatiri>
  )
}
