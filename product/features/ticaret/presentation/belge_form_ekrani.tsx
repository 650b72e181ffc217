/*
 * Runs one form from opening to result, for a new document as well as for a stored one. The tur
 * and the acilan select the form and save providers, and useKayitCercevesi ties these to the
 * route, the list and the messages of the page. While the save is not done the form is on show; a
 * new document that has been saved gives way to its result page. A stock card named on opening is
 * looked up after the first render and holds back saving until its answer is there.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Basarili, Basarisiz } from '#common/core/errors/sonuc.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useKayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { KayitKabugu } from '#common/widgets/kayit/kayit_kabugu.tsx'
import { TazeKayit } from '#common/widgets/kayit/taze_kayit.tsx'
import { useKaydedilince } from '#common/widgets/kayit/use_kaydedilince.ts'
import type { AcilanForm } from '../application/belge_formu_notifier.ts'
import { satilirStok } from '../application/stok_bul.ts'
import type { TicaretTuru } from '../application/ticaret_turu.ts'
import type { IlkSatir } from './belge_eylemleri.tsx'
import { BelgeFormuGorunumu } from './belge_formu_gorunumu.tsx'
import { BelgeSonucu } from './belge_sonucu.tsx'

interface Ozellikler {
  tur: TicaretTuru
  /** The document to edit; without it a new one is written. */
  belgeId?: string | undefined
  /** The account of a new document. */
  cari?: string | undefined
  /** A stock card for its first line. */
  stok?: string | undefined
}

/** Writes a sale or a purchase, or changes one. */
export function BelgeFormEkrani({ tur, belgeId, cari, stok }: Ozellikler) {
  // The form of a stored document is mounted from within TazeKayit, which is given the stored
  // record. A new one needs no such step and mounts at once, and only it can take a stock card.
  return belgeId ? (
    <TazeKayit kayit={tur.duzenlenen(belgeId)} baslik={`${tur.ad}ı Düzenle`} liste={tur.rotalar.liste}>
      {() => <BelgeFormSayfasi tur={tur} acilan={{ belgeId }} />}
    </TazeKayit>
  ) : (
    <BelgeFormSayfasi tur={tur} acilan={{ cariId: cari }} stok={stok} />
  )
}

interface SayfaOzellikleri {
  tur: TicaretTuru
  acilan: AcilanForm
  stok?: string | undefined
}

/**
 * The acilan passed in is a new object on each render of the parent, so it must not be used as an
 * effect dependency here.
 */
function BelgeFormSayfasi({ tur, acilan, stok }: SayfaOzellikleri) {
  const { ad } = tur
  const { belgeId } = acilan
  const form = tur.form(acilan)
  const kayit = tur.kayit(acilan)
  const { asama, istek, sonuc, uyari } = useWatch(kayit)
  const ilkSatir = useIlkSatir(tur, acilan, stok)
  // The route of a new document names the stock card only while that card is pending. Once the
  // lookup has answered, with a line or with an error, stokId is dropped, so the route no longer
  // asks for a line that has been dealt with.
  const cerceve = useKayitCercevesi({
    form,
    rota: belgeId
      ? tur.rotalar.duzenle(belgeId)
      : tur.rotalar.yeni({ cariHesapId: acilan.cariId, stokId: ilkSatir.bekleniyor ? stok : undefined }),
    acilan: belgeId ? tur.duzenlenen(belgeId) : undefined,
    kayit,
    belirsizMesaji: `Kaydedilmiş olabilir; ${ad}lar listesinden kontrol edin.`,
    liste: tur.rotalar.liste,
  })
  // A new document passes undefined instead of a message, because BelgeSonucu reports its save on
  // the page itself.
  useKaydedilince(cerceve, belgeId && `${ad} belgesi güncellendi.`)
  // For a new document, sonuc is the id under which it was stored. An edited one leaves this
  // undefined, so its form stays in place even at 'tamam'.
  const yeniBelge = asama === 'tamam' && !belgeId ? sonuc : undefined
  const baslik = yeniBelge ? ad : belgeId ? `${ad}ı Düzenle` : `Yeni ${ad}`
  return (
    <KayitKabugu {...cerceve} baslik={baslik}>
      {yeniBelge ? (
        <BelgeSonucu
          tur={tur}
          belgeId={yeniBelge}
          odendi={istek?.odeme !== undefined}
          uyari={uyari}
          kapat={cerceve.kapat}
        />
      ) : (
        <BelgeFormuGorunumu tur={tur} acilan={acilan} cerceve={cerceve} ilkSatir={ilkSatir} />
      )}
    </KayitKabugu>
  )
}

/** Puts the stock card that a new document was opened with into its first line, or tells why not. */
function useIlkSatir(tur: TicaretTuru, acilan: AcilanForm, stokId: string | undefined): IlkSatir {
  const container = useContainer()
  // Pending from the very first render, before the effect has run; starting with false would leave
  // a moment in which the document could be saved without the line.
  const [ilkSatir, setIlkSatir] = useState<IlkSatir>({ bekleniyor: Boolean(stokId) })
  // An effect event sees the latest tur and acilan without making them dependencies of the effect.
  // As dependencies they could start the lookup again and add the same card twice.
  const ekle = useEffectEvent(async (id: string) => {
    // That of this form: there may be another one by the time of the answer.
    const islemler = container.read(tur.form(acilan).notifier)
    // The notifier was read before this wait on purpose: read afterwards, it could belong to a
    // form opened in the meantime.
    const sonuc = await satilirStok(container, id)
    if (sonuc instanceof Basarili) islemler.stokEkle(sonuc.deger)
    setIlkSatir({ bekleniyor: false, hata: sonuc instanceof Basarisiz ? sonuc.hata.yedek : undefined })
  })
  // Runs again only for another stokId; without one there is no lookup and bekleniyor has been
  // false from the start.
  useEffect(() => {
    if (stokId) void ekle(stokId)
  }, [stokId])
  return ilkSatir
}
