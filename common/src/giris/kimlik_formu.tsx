/*
 * Holds the user name and password in local state, checks that both are there and hands them to
 * the sign-in notifier. The provider is read only to make that call; progress comes back through
 * the props `isleniyor` and `gizli`, which the parent supplies.
 */
import { type FormEvent, useRef, useState } from 'react'
import { afterPaint } from '#common/platform/after_paint.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { ilkHatayaGit } from '#common/widgets/alan/hatali_alan.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { NorvaTotem } from '#common/widgets/marka/norva_totem.tsx'
import { ilkIkonlar } from '#common/widgets/temel/ilk_ikonlar.ts'
import { gercekKlavyeVar, klavyeyiKapat } from '#common/widgets/temel/klavye.ts'
import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { DuzIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import s from './giris_ekrani.module.css'
import { girisProvider } from './giris_notifier.ts'

/**
 * User name and password. While a company is being chosen it stays in place, hidden, with its texts.
 * A real form that goes away after it was sent: that is what makes the system offer to keep the password.
 */
export function KimlikFormu({ isleniyor, gizli }: { isleniyor: boolean; gizli: boolean }) {
  const container = useContainer()
  const [kullaniciAdi, setKullaniciAdi] = useState('')
  const [sifre, setSifre] = useState('')
  const [sifreGizli, setSifreGizli] = useState(true)
  // Set by the first attempt to send and not reset, so an untouched form shows no errors, and
  // afterwards the messages follow the texts as they are typed.
  const [denendi, setDenendi] = useState(false)
  const sifreAlani = useRef<HTMLInputElement & HTMLTextAreaElement>(null)
  // The trimmed name is both checked and sent, so a name of blanks counts as missing. The password
  // is used exactly as typed, because blanks may belong to it.
  const ad = kullaniciAdi.trim()

  const gonder = async (olay: FormEvent) => {
    // Without this the browser would submit the form itself and load the page again.
    olay.preventDefault()
    setDenendi(true)
    if (!ad || !sifre) {
      ilkHatayaGit()
      return
    }
    klavyeyiKapat()
    // The notifier turns failures into state instead of rejecting, so what follows runs after a
    // refusal too. Selecting waits for the next paint because the field is still drawn with
    // `kapali` until the new state has been rendered; `?.` covers a form that is gone by then.
    await container.read(girisProvider.notifier).girisYap(ad, sifre)
    // A refused password is typed anew, not behind the old one.
    if (gercekKlavyeVar()) afterPaint(() => sifreAlani.current?.select())
  }

  return (
    <form className={s.form} onSubmit={gonder} hidden={gizli} noValidate>
      {denendi && !(ad && sifre) && <MesajKutusu mesaj="Eksik zorunlu alan" ton="hata" />}
      <MetinAlani
        etiket="Kullanıcı Adı"
        zorunlu
        ipucu="Kullanıcı adı"
        ad="username"
        otomatik="username"
        enterTusu="next"
        onEnter={() => sifreAlani.current?.focus()}
        deger={kullaniciAdi}
        onDegisti={setKullaniciAdi}
        kapali={isleniyor}
        hata={denendi && !ad ? 'Kullanıcı Adı zorunlu alan' : undefined}
      />
      <MetinAlani
        ref={sifreAlani}
        etiket="Şifre"
        zorunlu
        ipucu="Şifre"
        ad="password"
        otomatik="current-password"
        enterTusu="done"
        gizli={sifreGizli}
        deger={sifre}
        onDegisti={setSifre}
        kapali={isleniyor}
        hata={denendi && !sifre ? 'Şifre zorunlu alan' : undefined}
        sonEk={
          <DuzIkonDugmesi
            ikon={sifreGizli ? ilkIkonlar.gozAcik : ilkIkonlar.gozKapali}
            etiket={sifreGizli ? 'Şifreyi göster' : 'Şifreyi gizle'}
            onPressed={() => setSifreGizli(!sifreGizli)}
          />
        }
      />
      <NorvaButton
        etiket={isleniyor ? 'Giriş…' : 'Giriş Yap'}
        rol="create"
        tamGenislik
        gonderir={!isleniyor}
        onEk={<NorvaTotem boyut={16} govde="var(--gok-figur)" haleUst="var(--gok)" />}
      />
    </form>
  )
}
