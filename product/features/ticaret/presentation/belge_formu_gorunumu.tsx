/*
 * Lays out the document form in two columns: account, header fields and lines in one, totals and
 * save buttons in the other. The sections share no state through props; each watches the form
 * provider that tur and acilan select and writes its changes through that provider's notifier. A
 * change in one section therefore reaches the totals and the save request without passing through
 * this parent. The fields sit inside KayitFormKilidi, which follows the state of the save, while
 * the buttons stay outside it.
 */
import { bugunProvider } from '#common/core/veri/simdiki_an.ts'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { TarihAlani } from '#common/widgets/alan/tarih_alani.tsx'
import { KayitFormKilidi } from '#common/widgets/kayit/kayit_form_kilidi.tsx'
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { Sutun, Sutunlar } from '#common/widgets/sayfa/sutunlar.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaBekliyor } from '#common/widgets/temel/norva_bekliyor.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { gorunurTicariBelgeKartlariProvider, stoklarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { CariAlani } from '#product/shared/cari/cari_alani.tsx'
import { cariSec } from '#product/shared/cari/cari_sec.ts'
import { useBelgeCarisi } from './belge_carisi.ts'
import { BelgeEylemleri, type FormOzellikleri, type KayitOzellikleri } from './belge_eylemleri.tsx'
import { satirDuzenle } from './satir_editoru.tsx'
import { SatirKarti } from './satir_karti.tsx'
import { stokOkutAc } from './stok_okut_sayfasi.tsx'
import s from './ticaret.module.css'
import { ToplamKarti } from './toplam_karti.tsx'
import { VadeAlani } from './vade_alani.tsx'

/**
 * The rest, acik, is just tur and acilan, the pair with which each section finds the same form.
 */
export function BelgeFormuGorunumu({ cerceve, ilkSatir, ...acik }: KayitOzellikleri) {
  const { tur, acilan } = acik
  // belge is the stored document and is missing for a new one. A cancelled document shows its own
  // message and loses the save buttons; the notice about fixed totals is left out then, as nothing
  // can be saved anyway. With toplamSabit alone the buttons remain, since fields such as the due
  // date and the description can still be changed.
  const { belge, toplamSabit } = useWatch(tur.form(acilan))
  return (
    <FormSayfasi>
      {belge?.iptal && (
        <MesajKutusu ton="hata" mesaj={`İptal edilmiş ${tur.kucukAd} belgesi düzenlenemez.`} />
      )}
      {!belge?.iptal && toplamSabit && (
        <MesajKutusu
          ton="bilgi"
          mesaj={`Bu ${tur.kucukAd} belgesinin iskonto ve KDV kalemleri burada düzenlenemez; satırları ve tutarları olduğu gibi kalır.`}
        />
      )}
      <Sutunlar>
        <Sutun>
          <KayitFormKilidi kayit={cerceve.kayit} soluk>
            <BelgeCarisi {...acik} />
            <Baslik {...acik} />
            <Satirlar {...acik} ekleniyor={ilkSatir.bekleniyor} />
          </KayitFormKilidi>
        </Sutun>
        <Sutun>
          <KayitFormKilidi kayit={cerceve.kayit} soluk>
            <ToplamKarti {...acik} onFormuYenile={cerceve.onFormuYenile} />
          </KayitFormKilidi>
          {!belge?.iptal && <BelgeEylemleri {...acik} cerceve={cerceve} ilkSatir={ilkSatir} />}
        </Sutun>
      </Sutunlar>
    </FormSayfasi>
  )
}

/** For whom the document is. That of a stored one cannot be changed. */
function BelgeCarisi({ tur, acilan }: FormOzellikleri) {
  const container = useContainer()
  const overlays = useOverlays()
  // denendi is handed to the field along with the account, so that a missing account can be
  // pointed out after a save attempt and not before.
  const { denendi, belge } = useWatch(tur.form(acilan))
  const cari = useBelgeCarisi(tur, acilan)
  // The kinds of account card this user may see. With none of them there is nothing to choose
  // from, so the field gets no onSec, just as for a stored document.
  const turler = useWatch(gorunurTicariBelgeKartlariProvider)
  const { ad, formEtiketi, hesapAdi, ilkTur: ilk } = tur.cari
  const sec = async () => {
    const secilen = await cariSec(overlays, turler, {
      baslik: `${ad} seçin`,
      ad: hesapAdi,
      ilk,
      birlikte: !ilk,
    })
    // A dismissed picker gives nothing, and the account chosen before stays.
    if (secilen) container.read(tur.form(acilan).notifier).degistir({ cari: secilen })
  }
  return (
    <CariAlani
      etiket={formEtiketi}
      zorunlu
      cari={cari}
      denendi={denendi}
      ad={ad}
      onSec={belge || turler.length === 0 ? undefined : () => void sec()}
    />
  )
}

/**
 * The fields write to the form at each change and keep no copy here. Those that a stored document
 * already has also get its value as kayitli, next to the one being edited.
 */
function Baslik({ tur, acilan }: FormOzellikleri) {
  const provider = tur.form(acilan)
  // Watched and not read once: a new form whose date was never touched moves on with the day, even
  // when it stays open past midnight.
  const bugun = useWatch(bugunProvider)
  // The date shown is the form's own, else that of the request, else today. A document sent on 31
  // March without a chosen date and tried again after midnight thus still shows 31 March, though
  // bugun is 1 April by then. The fallback is not written to the form, so an untouched date
  // remains undefined there.
  const { istek } = useWatch(tur.kayit(acilan))
  // What is being sent again keeps its day.
  const { belge, tarih = istek?.belge.tarih ?? bugun, vade, aciklama, saticiBelgeNo } = useWatch(provider)
  // Read and not watched, because only its methods are used; the values come from the watch above.
  const islemler = useContainer().read(provider.notifier)
  // The next number is asked for only for a new document. It is a preview, as the text beside it
  // says: the number is produced again on saving, so nothing may rely on it.
  const sonrakiNo = useWatchIf(belge ? undefined : tur.sonrakiNo)
  return (
    <>
      <p className={s.soluk}>
        Belge No: {belge ? (belge.belgeNo ?? '—') : `${sonrakiNo?.value ?? '—'} (kayıtta yeniden üretilir)`}
      </p>
      {tur.saticiBelgeNo && (
        <MetinAlani
          etiket="Satıcı Belge No"
          ad="saticiBelgeNo"
          klavye="kod"
          enFazla={40}
          adiyla
          kayitli={belge?.saticiBelgeNo}
          deger={saticiBelgeNo}
          onDegisti={(metin) => islemler.degistir({ saticiBelgeNo: metin })}
        />
      )}
      <TarihAlani
        etiket="Tarih"
        zorunlu
        deger={tarih}
        onChanged={belge ? undefined : (gun) => islemler.degistir({ tarih: gun })}
      />
      <VadeAlani vade={vade} kimin={tur.cari.kimin} onDegisti={(gun) => islemler.degistir({ vade: gun })} />
      <MetinAlani
        etiket="Açıklama"
        satirlar={[1, 2]}
        enFazla={500}
        adiyla
        kayitli={belge?.aciklama}
        deger={aciklama}
        onDegisti={(metin) => islemler.degistir({ aciklama: metin })}
      />
    </>
  )
}

/**
 * Besides the form this needs to know of the pending stock card, which is not in the form until
 * its lookup has answered.
 */
interface SatirlarOzellikleri extends FormOzellikleri {
  /** One more is on its way. */
  ekleniyor: boolean
}

/**
 * While a card is on its way the empty message is held back and a waiting row stands below the
 * lines, so an empty form does not claim to have no lines just before one appears.
 */
function Satirlar({ tur, acilan, ekleniyor }: SatirlarOzellikleri) {
  const overlays = useOverlays()
  const provider = tur.form(acilan)
  // toplamSabit takes away both ways of adding a line and is passed to the cards as sabit, so
  // lines can then be neither added nor edited nor deleted.
  const { satirlar, toplamSabit } = useWatch(provider)
  const islemler = useContainer().read(provider.notifier)
  // Scanning leads to stock cards, so the button is there only for users who can see them; a line
  // can still be written by hand without that right.
  const stoklarVar = useWatch(stoklarGorunurProvider)
  // Opens the editor without a line to change. The result goes through satirYaz, the same call
  // with which SatirKarti writes back an edited line.
  const ekle = async () => {
    const satir = await satirDuzenle(overlays, tur)
    if (satir) islemler.satirYaz(satir)
  }
  return (
    <section>
      <BolumBasligi
        baslik={`${tur.ad} Hareketleri`}
        sagEk={
          !toplamSabit && (
            <div className={s.dugmeler}>
              {stoklarVar && (
                <NorvaIkonDugmesi
                  ikon={AppIcons.qrCode}
                  etiket="Stok okut"
                  rol="create"
                  onPressed={() => void stokOkutAc(overlays, (stok) => islemler.stokOkutuldu(stok))}
                />
              )}
              <NorvaButton
                etiket="Satır Ekle"
                rol="create"
                ikon={AppIcons.add}
                kompakt
                onPressed={() => void ekle()}
              />
            </div>
          )
        }
      />
      <NorvaSatirGrubu
        bos={!ekleniyor && <BosDurum kompakt mesaj="Henüz satır yok." ikon={AppIcons.hareket} />}
      >
        {satirlar.map((satir) => (
          <SatirKarti key={satir.anahtar} tur={tur} satir={satir} islemler={islemler} sabit={toplamSabit} />
        ))}
      </NorvaSatirGrubu>
      {ekleniyor && (
        <div className={s.ekleniyor}>
          <NorvaBekliyor mesaj="Stok ekleniyor…" kompakt />
        </div>
      )}
    </section>
  )
}
