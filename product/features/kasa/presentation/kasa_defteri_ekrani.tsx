/*
 * Shows one day's cash movements with their totals, filtered by day, account, channel and search
 * text. The controls write into the filter through `suz`; the completed filter selects the
 * `kasaDefteriProvider` whose pages `useSayfaliListe` loads. A missing day means today, filled in
 * from `bugunProvider` on each render, so an open book moves on at midnight. Tapping a row opens
 * its receipt.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { bugunProvider } from '#common/core/veri/simdiki_an.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { AcilirSecim } from '#common/widgets/alan/acilir_secim.tsx'
import { ListeAramaSatiri } from '#common/widgets/liste/arama_satiri.tsx'
import { ListeSuzgecleri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { SayfaliListeGovdesi } from '#common/widgets/liste/sayfali_liste_govdesi.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { belgeTuruEtiketleri } from '#product/shared/cari/cari_etiketleri.ts'
import { KasaMetni, kasaYonleri } from '#product/shared/kasa/kasa_tutari.tsx'
import { kisaKanalEtiketleri, odemeKanaliEtiketleri } from '#product/shared/kasa/odeme_kanali.ts'
import { hesapEtiketi } from '#product/shared/kasa/para_hesabi.ts'
import { useSuzgec } from '#product/shared/liste/use_suzgec.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { kasaDefteriProvider, makbuzSecenekleriProvider } from '../application/kasa_provider.ts'
import type { DefterFiltresi, DefterSatiri } from '../model/defter.ts'
import { DefterOzeti } from './defter_ozeti.tsx'
import { GunSecici } from './gun_secici.tsx'
import s from './kasa_defteri_ekrani.module.css'

/**
 * `tumu` is no channel, only the choice for all of them; the screen turns it into `undefined`
 * before it reaches the filter.
 */
const kanalEtiketleri = { tumu: 'Tümü', ...kisaKanalEtiketleri }

/** Without a day it is the present one. */
type Secilen = Omit<DefterFiltresi, 'gun'> & Partial<Pick<DefterFiltresi, 'gun'>>

/** The cash book of one day. Without one it is that of today, also when midnight passes over the open book. */
export function KasaDefteriEkrani({ gun }: { gun: Temporal.PlainDate | undefined }) {
  const bugun = useWatch(bugunProvider)
  // A day from the props starts out as a chosen one and so does not move with the clock.
  const { filtre: secilen, suz } = useSuzgec<Secilen>({ arama: '', gun: gun?.toPlainDateTime() })
  // The present day is filled in here and not stored in the filter. When the user steps to today,
  // `suz` gets `undefined` for the day: on the 19th, going back stores the 18th, and going forward
  // again clears it, so the book follows the clock once more. That comparison includes the time,
  // so both values have to be midnights.
  const filtre: DefterFiltresi = { ...secilen, gun: secilen.gun ?? bugun }
  const defter = useSayfaliListe(kasaDefteriProvider(filtre))
  // Any form that takes money offers all money accounts.
  const hesaplar = useWatch(makbuzSecenekleriProvider('tahsilat')).value?.hesaplar ?? []
  // Missing until there is something to show; the summary cards are left out until then.
  const ozet = defter.durum.shown?.ozet
  return (
    <SayfaliListeGovdesi
      {...defter}
      sayacBirimi="kayıt"
      bosMesaj="Bu gün için hareket yok."
      bosIkon={AppIcons.kasa}
      ustKisim={
        <>
          <div className={s.ust}>
            <GunSecici gun={filtre.gun} onSec={(gun) => suz({ gun: gun.equals(bugun) ? undefined : gun })} />
            <AcilirSecim
              etiket="Kasa / Banka"
              secenekler={[
                { deger: '', metin: 'Tüm hesaplar' },
                ...hesaplar.map((hesap) => ({ deger: hesap.id, metin: hesapEtiketi(hesap) })),
              ]}
              secili={filtre.hesapId ?? ''}
              onDegisti={(id) => suz({ hesapId: id || undefined })}
            />
          </div>
          <ListeAramaSatiri ipucu="Cari, belge no veya açıklama ara" onDegisti={(arama) => suz({ arama })} />
          <ListeSuzgecleri
            etiketler={kanalEtiketleri}
            secili={filtre.kanal ?? 'tumu'}
            onChanged={(kanal) => suz({ kanal: kanal === 'tumu' ? undefined : kanal })}
          />
          {ozet && <DefterOzeti ozet={ozet} />}
        </>
      }
      satirOlustur={(satir) => <DefterSatirGorunumu satir={satir} />}
    />
  )
}

/**
 * One movement. A cancelled one gets the muted colour whatever its direction; otherwise the
 * direction decides, and a movement without one keeps the default colour. A missing account name
 * shows as a dash.
 */
function DefterSatirGorunumu({ satir }: { satir: DefterSatiri }) {
  const router = useRouter()
  const { id, tarih, tur, belgeNo, tutar, yon, cari, karsiHesap, aciklama, kanal, iptal } = satir
  return (
    <NorvaSatir
      onEk={<span className={s.saat}>{Bicim.saat(tarih)}</span>}
      baslik={cari || '—'}
      yanEk={iptal && <NorvaPill etiket="İptal" ton="hata" />}
      altBaslik={birlestir(belgeTuruEtiketleri.oku(tur), karsiHesap, aciklama, belgeNo)}
      sagMetin={<KasaMetni tutar={tutar} yon={yon} iptal={iptal} />}
      sagRenk={iptal ? 'var(--soluk-metin)' : yon && kasaYonleri[yon].renk}
      sagAltMetin={kanal && odemeKanaliEtiketleri[kanal]}
      onTap={() => void router.push(Rotalar.makbuz(id))}
    />
  )
}
