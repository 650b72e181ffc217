/*
 * Shows a paged list with its heading, segment, search row, quick filters and swipeable rows, fed
 * by made-up records. The address sets how many records there are and how many fill a page; both
 * are read once, when the module loads. listeProvider builds a page from them on request,
 * useSayfaliListe passes the state of that provider to SayfaliListeGovdesi, and satirOlustur draws
 * a row from a record and its position. The chosen filter and segment live in the component and do
 * not reach the provider, so changing them leaves the rows as they are.
 */
import { useState } from 'react'
import { Basarili } from '#common/core/errors/sonuc.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { Para } from '#common/core/para/para.ts'
import { sayfaliProvider } from '#common/core/veri/sayfali_notifier.ts'
import { ListeAramaSatiri } from '#common/widgets/liste/arama_satiri.tsx'
import { BasHarfAvatari } from '#common/widgets/liste/bas_harf_avatari.tsx'
import { HizliSuzgecSatiri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { KaydirmaSatiri } from '#common/widgets/liste/kaydirma_satiri.tsx'
import { ListeBasligi } from '#common/widgets/liste/liste_basligi.tsx'
import { ListeSimgeDugmesi } from '#common/widgets/liste/liste_simge_dugmesi.tsx'
import { SayfaliListeGovdesi } from '#common/widgets/liste/sayfali_liste_govdesi.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { yonluTutar } from '#common/widgets/temel/bakiye.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSegment } from '#common/widgets/temel/norva_segment.tsx'

const adlar = [
  'İsmail Çağrı Yılmaz',
  'Ayşegül Öztürk',
  'Muhammed Emin Karaosmanoğlu',
  'Şule Işık',
  'Ömer Faruk Güneş',
]
/**
 * `?kayit=0` gives the empty list, and a count below the page size gives a list of one page. The
 * default of 65 with 20 to a page makes three full pages and a fourth of 5.
 */
const toplam = Number(new URLSearchParams(location.search).get('kayit') ?? 65)
const boy = Number(new URLSearchParams(location.search).get('boy') ?? 20)

const listeProvider = sayfaliProvider<SayfaliListe<{ id: string; ad: string; bakiye: Para }>>(
  () => async (sayfa) => {
    // Holds the page back for 250 ms, so that the list spends a moment waiting for it.
    await new Promise((tamam) => setTimeout(tamam, 250))
    // The last page is cut to what remains: on page 4 of 65 records, min(20, 65 - 60) gives 5
    // rows. Past the end the length is negative, which Array.from treats as 0, so the page is
    // empty.
    const satirlar = Array.from({ length: Math.min(boy, toplam - (sayfa - 1) * boy) }, (_, i) => {
      // Counts on across pages, which keeps the ids unique: the first row of page 4 is number 60.
      const no = (sayfa - 1) * boy + i
      // The divisors must match the lengths of the two arrays, or the lookups behind `!` would
      // give undefined. With 5 names and 4 balances a pair comes back after 20 rows.
      return { id: String(no), ad: adlar[no % 5]!, bakiye: new Para([1245000, -98050, 0, 4000][no % 4]!) }
    })
    // toplamKayit is the count over all pages, not the number of rows in this one.
    return new Basarili(new SayfaliListe({ satirlar, toplamKayit: toplam, sayfa }))
  },
)

const is = () => {}

export default function Listeler() {
  // Undefined stands for "Tümü", the one filter given without a `deger`.
  const [suzgec, setSuzgec] = useState<string>()
  const [segment, setSegment] = useState<'aktif' | 'doluluk'>('aktif')
  return (
    <>
      <div style={{ padding: '8px var(--kenar) 0' }}>
        <ListeBasligi baslik="Konaklama" onAra={is} onYeni={is} />
        <NorvaSegment
          secenekler={[
            ['aktif', 'Aktif'],
            ['doluluk', 'Doluluk'],
          ]}
          secili={segment}
          onChanged={setSegment}
        />
      </div>
      <SayfaliListeGovdesi
        {...useSayfaliListe(listeProvider)}
        sayacBirimi="konaklama"
        bilgiSonu="Toplam 48.230,75 ₺"
        bosIkon={AppIcons.list}
        ustKisim={
          <>
            <ListeAramaSatiri
              ipucu="Müşteri, oda ara"
              onDegisti={is}
              ek={<ListeSimgeDugmesi ikon={AppIcons.filter} ipucu="Süzgeç" onTap={is} isaret />}
            />
            <HizliSuzgecSatiri
              secili={suzgec}
              onChanged={setSuzgec}
              suzgecler={[
                { etiket: 'Tümü', adet: 65 },
                { deger: 'geciken', etiket: 'Geciken', adet: 0 },
                { deger: 'bugun', etiket: 'Bugün ödeyecek' },
                { deger: 'cikis', etiket: 'Bugün çıkacak' },
              ]}
            />
          </>
        }
        satirOlustur={(k, sira) => {
          const { metin, renk } = yonluTutar(k.bakiye)
          // The room number and the "Gecikmiş" pill follow the position, not the record: position
          // 0 is room 101, and positions 1, 6 and 11 carry the pill whatever their balance.
          return (
            <KaydirmaSatiri
              ipucu={sira === 0}
              solEylem={{ etiket: 'Ara', ikon: AppIcons.telefon, onTap: is }}
              sagEylemler={[
                { etiket: 'Çıkış Yap', ikon: AppIcons.logout, onTap: is },
                { etiket: 'Tahsilat Al', ikon: AppIcons.tahsilat, onTap: is },
              ]}
              satir={
                <NorvaSatir
                  baslik={k.ad}
                  altBaslik={`Oda ${101 + sira} · Yatak 1 · Aylık`}
                  onEk={<BasHarfAvatari ad={k.ad} />}
                  yanEk={sira % 5 === 1 && <NorvaPill etiket="Gecikmiş" ton="uyari" />}
                  sagMetin={metin}
                  sagRenk={renk}
                  sagAltMetin="15.05.2026"
                  onTap={is}
                />
              }
            />
          )
        }}
      />
    </>
  )
}
