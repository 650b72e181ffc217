/*
 * Drives the reminder card and the notification sheet in a browser page, the way a user would.
 * Kart puts the list and a button for the sheet side by side, and `ac` mounts it over a
 * DenemeKaynagi that the test keeps. Through that object a test makes calls fail by setting `hata`
 * and reads from `gonderilenler` what was sent. The steps within a test build on each other, since
 * they share one page and one source.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { Container } from '#common/platform/durum/container.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { erisilebilir } from '#common/widgets/test/erisilebilir.ts'
import type { MusteriHatirlatici } from '../model/musteri_hatirlatici_modelleri.ts'
import { DenemeKaynagi } from '../test/deneme_kaynagi.ts'
import { musteriBildirimGonder } from './musteri_bildirim_gonder.tsx'
import { MusteriHatirlaticilari } from './musteri_hatirlaticilari.tsx'

function Kart() {
  const overlays = useOverlays()
  return (
    <>
      <MusteriHatirlaticilari cariHesapId="c1" />
      <NorvaButton etiket="Aç" onPressed={() => void musteriBildirimGonder(overlays, 'Ayşe Kaya', 'c1')} />
    </>
  )
}

async function ac(...hatirlaticilar: MusteriHatirlatici[]) {
  const kaynak = new DenemeKaynagi(hatirlaticilar)
  await ekranAc(<Kart />, new Container({ overrides: kaynak.overrides }))
  return kaynak
}

/**
 * Needs the whole name, so 'Sil' or 'Aç' can't also match a longer label such as 'Yeniden Aç'.
 */
const dugme = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const satir = (name: RegExp) => page.getByRole('button', { name })

const baslik = page.getByRole('textbox', { name: /Başlık/ })

/**
 * The blank title makes the row fall back to 'Hatırlatıcı'. The stamp is needed for the delete at
 * the end, as a reminder without one is refused before the source is asked.
 */
const acik = { id: 'h1', damga: 'd1', baslik: ' ', not: ' Kira ', tamamlandi: false, portaldaGoster: false }

test('completes, shows in the portal, opens again and deletes, each with its message', async () => {
  const kaynak = await ac(acik)
  const bildirim = page.getByRole('status')

  await satir(/Hatırlatıcı\s*Açık\s*Kira/).click()
  await dugme('Portalda Göster').click()
  await expect.element(bildirim).toHaveTextContent('Portal görünürlüğü değişti.')
  await satir(/Açık/).click()
  await expect.element(dugme('Portalda Gizle')).toBeVisible()
  await erisilebilir()
  await dugme('Tamamla').click()
  await expect.element(bildirim).toHaveTextContent('Hatırlatıcı tamamlandı.')
  await satir(/Tamamlandı/).click()
  await expect.element(dugme('Portalda Gizle')).not.toBeInTheDocument()
  await dugme('Yeniden Aç').click()
  await expect.element(bildirim).toHaveTextContent('Hatırlatıcı yeniden açıldı.')

  await satir(/Açık/).click()
  await dugme('Sil').click()
  await expect.element(page.getByText('Hatırlatıcı silinsin mi? Bu işlem geri alınamaz.')).toBeVisible()
  // Backing out returns to the action list, so the next 'Sil' only asks again; the one after the
  // error is set confirms.
  await dugme('Vazgeç').click()
  await dugme('Sil').click()
  kaynak.hata = new TeknikHata('Silinemedi.', 409)
  await dugme('Sil').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Sayfayı yenileyip tekrar deneyin.')
  kaynak.hata = undefined
  // The failed delete has closed the question, so two clicks are needed: the first asks, the
  // second deletes.
  await dugme('Sil').click()
  await dugme('Sil').click()
  await expect.element(page.getByText('Hatırlatıcı yok.')).toBeVisible()
})

test('a notification for now carries nothing of the reminder fields', async () => {
  const kaynak = await ac()
  await dugme('Aç').click()
  await dugme('Gönder').click()
  await expect.element(page.getByText('Başlık yazın.')).toBeVisible()
  // One character over the limit of 200.
  await baslik.fill('a'.repeat(201))
  await dugme('Gönder').click()
  await expect.element(baslik).toHaveAccessibleDescription('En fazla 200 karakter olabilir.')
  expect(kaynak.gonderilenler).toEqual([])
  await baslik.fill('')

  await dugme('Hatırlatıcı kur').click()
  // 31 is one above the highest day count. The value is left there on purpose: after switching to
  // an immediate notification it must neither block the send nor appear in it.
  await page.getByLabelText('Kaç gün önce hatırlatılsın').fill('31')
  await expect.element(page.getByText('Kaç gün önce 0–30 arasında olmalıdır.')).toBeVisible()
  await erisilebilir()
  await dugme('Hemen gönder').click()
  await baslik.fill(' Kargonuz geldi ')
  // An error without a status leaves open whether the record was made, which brings up 'Tekrar
  // Dene'.
  kaynak.hata = new TeknikHata('API’ye bağlanılamadı.')
  await dugme('Gönder').click()
  await expect.element(page.getByText(/^Bağlantı koptu;/)).toBeVisible()
  kaynak.hata = undefined
  await dugme('Tekrar Dene').click()
  await expect.element(satir(/Kargonuz geldi/)).toBeVisible()
  const [[girisi, ilk], [, ikinci]] = kaynak.gonderilenler as [[object, string], [object, string]]
  // toEqual passes over keys whose value is undefined, so the absent date and note need no
  // mention.
  expect(girisi).toEqual({ cariHesapId: 'c1', baslik: 'Kargonuz geldi', kacGunOnce: 0, portaldaGoster: true })
  // The retry has to carry the same operation key, as that is how the source recognises a repeat
  // and makes no second record.
  expect(ikinci).toBe(ilk)
})

test('a reminder is set for tomorrow morning unless told otherwise', async () => {
  const kaynak = await ac()
  await dugme('Aç').click()
  await dugme('Hatırlatıcı kur').click()
  await baslik.fill('Depozito')
  // The spaces are part of the test: the check allows them and Number turns ' 7 ' into 7.
  await page.getByLabelText('Kaç gün önce hatırlatılsın').fill(' 7 ')
  // The portal switch starts on, so one click turns it off and portaldaGoster is sent as false.
  await page.getByRole('switch').click({ force: true })
  await dugme('Kur').click()
  await expect.element(satir(/Depozito/)).toBeVisible()
  const [girisi] = kaynak.gonderilenler[0]!
  expect(girisi).toMatchObject({ kacGunOnce: 7, portaldaGoster: false })
  // The time was never touched, so this is the form's starting value: the next day at 09:00,
  // whatever the hour now.
  expect(String(girisi.tarih)).toBe(`${simdi().toPlainDate().add({ days: 1 })}T09:00:00`)
})
