/*
 * Draws the files of a record as one list, first the stored ones and then those still waiting in
 * the form, with a button to add more below. It keeps no files itself: both lists and the actions
 * come in as properties, and only the state of the uploads is watched here. A stored file is
 * removed with `sil`, a waiting one with `kaldir`.
 */
import { useId } from 'react'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { DuzIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import { ekKaydiProvider } from '../application/ek_kaydi.ts'
import type { HatirlaticiFormu } from '../application/hatirlatici_formu.ts'
import { EkSiniri } from '../model/ek_siniri.ts'
import type { FormEkleri } from './form_ekleri.ts'
import s from './hatirlatici_formu.module.css'

interface Ozellikler extends FormEkleri {
  /**
   * Only these two fields are needed, so a change elsewhere in the form's type doesn't reach this
   * section.
   */
  form: Pick<HatirlaticiFormu, 'bekleyenler' | 'dosyaSeciliyor'>
}

/** The files of a reminder or note, with those that are still to be uploaded. */
export function EklerBolumu({ form, ekler, ekle, sil, kaldir }: Ozellikler) {
  const { bekleyenler, dosyaSeciliyor } = form
  // One flag for the whole section: while it holds, the add button shows as loading and the
  // waiting rows drop the remark that they are uploaded after saving.
  const aktariliyor = useWatch(ekKaydiProvider) > 0
  // Waiting files count too, since they will belong to the same record: 7 stored and 3 waiting
  // make 10, and the add button loses its handler.
  const dolu = ekler.length + bekleyenler.length >= EkSiniri.enFazlaEk
  return (
    <section className={s.ekler}>
      <h2 className={s.eklerBasligi}>Ekler</h2>
      {ekler.map((ek) => (
        <EkSatiri
          key={ek.id}
          ad={ek.dosyaAdi}
          bilgi={EkSiniri.boyutMetni(ek.boyut)}
          eylem="Dosyayı sil"
          onSil={() => void sil(ek)}
        />
      ))}
      {bekleyenler.map((dosya) => (
        <EkSatiri
          // The same file may be chosen twice.
          key={valueKey(dosya)}
          ad={dosya.ad}
          bilgi={birlestir(EkSiniri.boyutMetni(dosya.icerik.size), !aktariliyor && 'kayıttan sonra yüklenir')}
          eylem="Dosyayı kaldır"
          onSil={() => kaldir(dosya)}
        />
      ))}
      <div>
        <NorvaButton
          etiket="Dosya Ekle"
          ikon={AppIcons.attachments}
          yukleniyor={dosyaSeciliyor || aktariliyor}
          onPressed={dolu ? undefined : () => void ekle()}
        />
      </div>
    </section>
  )
}

interface SatirOzellikleri {
  ad: string
  /**
   * The size, for a waiting file joined with the remark on when it is uploaded.
   */
  bilgi: string
  /** What the button says. */
  eylem: string
  /**
   * Returns nothing to wait for; the row of a stored file starts its deletion and drops the
   * promise.
   */
  onSil: () => void
}

function EkSatiri({ ad, bilgi, eylem, onSil }: SatirOzellikleri) {
  // Buttons in the same list share one label, so each is tied by this id to the file name beside
  // it. `useId` keeps the ids of the rows apart.
  const adId = useId()
  return (
    <div className={s.ek}>
      <NorvaIcon ikon={AppIcons.attachments} boyut={18} renk="var(--soluk-metin)" />
      <span className={s.ekMetni}>
        <span id={adId}>{ad}</span>
        <span>{bilgi}</span>
      </span>
      <DuzIkonDugmesi ikon={AppIcons.delete} etiket={eylem} aciklayan={adId} onPressed={onSil} />
    </div>
  )
}
