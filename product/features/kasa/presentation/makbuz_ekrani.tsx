/*
 * Shows one document by its id and offers what may be done with it. `belgeOzetiProvider` feeds
 * both the top bar and the body, and pulling down refreshes that same provider. The bar uses
 * `durum.shown` and copes with there being no document yet, while the body is drawn by `Durumlu`
 * once it has one. Printing and sharing depend on the kind of document, cancelling on the user's
 * role as well.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { iptalAltSayfasiAc } from '#common/widgets/kayit/iptal_alt_sayfasi.tsx'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { Sutun, Sutunlar } from '#common/widgets/sayfa/sutunlar.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BilgiSatiri } from '#common/widgets/temel/bilgi_satiri.tsx'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import type { NorvaMenu } from '#common/widgets/yuzey/menu_ogesi.ts'
import { kasaYoneticisiProvider } from '#product/core/vy_rolleri.ts'
import { pdfPaylasMenuOgesi, usePdfPaylas } from '#product/shared/belge/pdf_paylas.ts'
import { belgeTuruEtiketleri } from '#product/shared/cari/cari_etiketleri.ts'
import { FisYazdirDugmesi } from '#product/shared/etiket/fis_yazdir_dugmesi.tsx'
import { KasaTutari, kasaYonleri } from '#product/shared/kasa/kasa_tutari.tsx'
import { kasaYonu } from '#product/shared/kasa/kasa_yonu.ts'
import { odemeKanaliEtiketleri } from '#product/shared/kasa/odeme_kanali.ts'
import { belgeOzetiProvider, kasaRepositoryProvider } from '../application/kasa_provider.ts'
import { makbuzIptali } from '../application/makbuz_iptali.ts'
import { type CariBelge, iptalEdilebilirMi, makbuzMu } from '../model/belge.ts'
import s from './makbuz.module.css'

/**
 * Used both as the banner on the page and as the reason that blocks the cancel sheet.
 */
const kilitMesaji = 'Bu belge kasa kapamasıyla kilitlenmiştir.'

/** One document of the cash desk: a receipt can be printed, shared and, by a manager, cancelled. */
export function MakbuzEkrani({ belgeId }: { belgeId: string }) {
  const container = useContainer()
  const router = useRouter()
  // Called before there is a document, because hooks must run on every render; the function it
  // returns is given the document later.
  const menu = useMakbuzMenusu()
  const provider = belgeOzetiProvider(belgeId)
  const durum = useWatch(provider)
  const belge = durum.shown
  // The kind is the title only when there is no number, and the subtitle only when there is one,
  // so it never appears twice. With neither, the title is "Belge".
  const tur = belgeTuruEtiketleri.oku(belge?.tur)
  return (
    <>
      <NorvaUstCubuk
        baslik={belge?.belgeNo || tur || 'Belge'}
        altBaslik={belge?.belgeNo ? tur : undefined}
        altEk={belge && <DurumEtiketi belge={belge} />}
        onGeri={() => router.popOrGo('/finans/makbuzlar')}
        eylemler={
          belge &&
          makbuzMu(belge) && (
            <FisYazdirDugmesi
              tur={kasaYonu(belge.tur) === 'giris' ? 'tahsilat' : 'tediye'}
              belgeId={belge.id}
            />
          )
        }
        menu={belge && menu(belge)}
      />
      <Kaydirici onYenile={() => container.refresh(provider)}>
        <Durumlu deger={durum} tekrar={provider} eskisiKalsin>
          {(veri) => <MakbuzGovdesi belge={veri} />}
        </Durumlu>
      </Kaydirici>
    </>
  )
}

/**
 * Cancelled goes before locked: a document that is both shows only as cancelled, and "Açık" means
 * neither applies.
 */
function DurumEtiketi({ belge: { iptal, kilitli } }: { belge: CariBelge }) {
  if (iptal) return <NorvaPill etiket="İptal" ton="hata" />
  return kilitli ? <NorvaPill etiket="Kapalı" ton="hata" /> : <NorvaPill etiket="Açık" ton="basari" />
}

/**
 * Gathers what the menu entries need and returns a function that builds the menu for a given
 * document.
 */
function useMakbuzMenusu() {
  const container = useContainer()
  const overlays = useOverlays()
  const pdfPaylas = usePdfPaylas()
  const yonetici = useWatch(kasaYoneticisiProvider)

  const iptalEt = (belge: CariBelge) =>
    iptalAltSayfasiAc(overlays, {
      baslik: 'Makbuzu İptal Et',
      iptal: makbuzIptali(container, belge.id),
      gorulen: belge,
      // Builds the sheet from the document it is handed, not from the outer `belge`, so the number
      // and the lock belong to the same state. A locked document gets a reason in `engel`;
      // otherwise that stays `undefined`.
      icerik: ({ belgeNo, kilitli }) => ({
        altBaslik: belgeNo,
        onayEtiketi: 'İptal Et',
        basariMesaji: 'Belge iptal edildi.',
        ozet: <MesajKutusu ton="uyari" mesaj="Bu belge iptal edilecek. İptal geri alınamaz." />,
        engel: kilitli ? kilitMesaji : undefined,
      }),
    })

  // An entry whose condition fails leaves a false value in the list instead of an item. Sharing
  // needs a receipt; cancelling needs a manager and a document that `iptalEdilebilirMi` accepts.
  return (belge: CariBelge): NorvaMenu => [
    makbuzMu(belge) &&
      pdfPaylasMenuOgesi(pdfPaylas, 'Makbuzu Paylaş (PDF)', () =>
        container.read(kasaRepositoryProvider).makbuzPdf(belge),
      ),
    yonetici &&
      iptalEdilebilirMi(belge) && {
        etiket: 'İptal Et',
        ikon: AppIcons.cancel,
        tehlikeli: true,
        // The menu does not wait for the sheet, so its promise is dropped on purpose.
        calistir: () => void iptalEt(belge),
      },
  ]
}

/**
 * The body of a loaded document. The banner follows the same order as the status pill, so a
 * cancelled document does not also say that it is locked. Channel, description and cancel reason
 * get a row only if present, and an empty list of lines shows a note in its place. The total is
 * the document's own `tutar`, not a sum of the lines.
 */
function MakbuzGovdesi({ belge }: { belge: CariBelge }) {
  const { iptal, kilitli, iptalNedeni, aciklama, kanal, kalemler } = belge
  // May be missing for a kind without a direction; the line amounts then get no colour.
  const yon = kasaYonu(belge.tur)
  return (
    <>
      {iptal ? (
        <MesajKutusu ton="hata" mesaj="İptal edilmiş belge." />
      ) : (
        kilitli && <MesajKutusu ton="uyari" mesaj={kilitMesaji} />
      )}
      <Sutunlar>
        <Sutun>
          <NorvaCard>
            <BilgiSatiri etiket="Belge No" deger={belge.belgeNo} />
            <BilgiSatiri etiket="Tarih" deger={Bicim.tarihSaat(belge.tarih)} />
            <BilgiSatiri etiket="Cari" deger={belge.cari} />
            {kanal && <BilgiSatiri etiket="Ödeme" deger={odemeKanaliEtiketleri[kanal]} />}
            {aciklama && <BilgiSatiri etiket="Açıklama" deger={aciklama} />}
            {iptalNedeni && <BilgiSatiri etiket="İptal nedeni" deger={iptalNedeni} />}
          </NorvaCard>
        </Sutun>
        <Sutun>
          <section className={s.kalemler}>
            <BolumBasligi baslik="Kalemler" />
            <NorvaSatirGrubu bos={<BosDurum kompakt mesaj="Kalem yok." ikon={AppIcons.list} />}>
              {kalemler.map((kalem, sira) => (
                <NorvaSatir
                  // biome-ignore lint/suspicious/noArrayIndexKey: the lines of a document never move
                  key={sira}
                  baslik={kalem.karsiHesap || '—'}
                  altBaslik={birlestir(kalem.kaynakBelgeNo, kalem.aciklama)}
                  sagMetin={Bicim.para(kalem.tutar)}
                  sagRenk={yon && kasaYonleri[yon].renk}
                />
              ))}
            </NorvaSatirGrubu>
          </section>
          <NorvaCard>
            <div className={s.toplam}>
              <span className={s.soluk}>Belge Tutarı</span>
              <KasaTutari tutar={belge.tutar} yon={yon} iptal={iptal} />
            </div>
          </NorvaCard>
        </Sutun>
      </Sutunlar>
    </>
  )
}
