/*
 * Draws the profile page from its properties alone: who is signed in, on the left the company and
 * notification settings, on the right theme, scan feedback, printers, version and sign-out. It
 * keeps no state, so a tap only calls the given action, and the new value shows when the parent
 * passes it in. Two optional properties decide whether their groups appear.
 */
import { trBuyukHarf } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import type { TemaSecenegi } from '#common/theme/tema.ts'
import { AnahtarSatiri } from '#common/widgets/alan/onay_kutusu.tsx'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { Sutun, Sutunlar } from '#common/widgets/sayfa/sutunlar.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { NorvaSegment } from '#common/widgets/temel/norva_segment.tsx'
import s from './profil_ekrani.module.css'
import { DegerSatiri, SecimSatiri } from './profil_satirlari.tsx'

/**
 * Optional entries also accept an explicit undefined, so the caller can pass the result of a
 * condition straight through.
 */
interface Ozellikler {
  ad: string
  rol: string
  kullaniciAdi: string
  sirket: string
  /** Missing where there is only one company. */
  sirketSec?: (() => void) | undefined
  uygulamaAdi: string
  tema: TemaSecenegi
  temaSec: (tema: TemaSecenegi) => void
  cikisYap: () => void
  /** Missing where the user has no choice. */
  hatirlaticiBildirimi?: AsyncValue<boolean> | undefined
  hatirlaticiBildirimiAyarla: (acik: boolean) => void
  okutmaGeriBildirimi: boolean
  okutmaGeriBildirimiAyarla: (acik: boolean) => void
  /**
   * Ready-made text for the row, not the printer's id; the same holds for fisYazicisi.
   */
  etiketYazicisi: string
  etiketYazicisiSec: () => void
  fisYazicisi: string
  fisYazicisiSec: () => void
  surum: string
  hakkindaAc: () => void
}

/**
 * Pairs of stored value and label. "as const" keeps the values as literals, so that they fit
 * TemaSecenegi instead of widening to string; a new theme needs an entry here to be selectable.
 */
const temalar = [
  ['sistem', 'Sistem'],
  ['acik', 'Açık'],
  ['koyu', 'Koyu'],
] as const

/** What the profile page shows. Every value and action is given to it. */
export function ProfilEkrani(o: Ozellikler) {
  // Four cases: no property hides the group; loading without a value draws it with the class yeri
  // and the switch off; a value shows it, even during a reload; a failure without a value hides
  // it. The check is against undefined because a stored false is a value too and must not hide the
  // switch.
  const bildirim = o.hatirlaticiBildirimi
  return (
    <Kaydirici>
      <Sutunlar>
        <Sutun>
          <div className={s.kimlik}>
            <span className={s.avatar} aria-hidden="true">
              {basHarfler(o.ad)}
            </span>
            <div className={s.yazilar}>
              <h2 className={s.ad}>{o.ad}</h2>
              <p>{birlestir(o.rol, o.kullaniciAdi)}</p>
              <p>{o.sirket}</p>
            </div>
          </div>
          {o.sirketSec && (
            <NorvaSatirGrubu>
              <DegerSatiri baslik="Şirket Seç" deger={o.sirket} onTap={o.sirketSec} />
            </NorvaSatirGrubu>
          )}
          {bildirim && (bildirim.current !== undefined || bildirim.loading) && (
            <div className={bildirim.current === undefined ? s.yeri : undefined}>
              <NorvaSatirGrubu baslik="Bildirimler">
                <AnahtarSatiri
                  etiket="Hatırlatıcı zamanı gelince bildir"
                  secili={bildirim.current ?? false}
                  onDegisti={o.hatirlaticiBildirimiAyarla}
                />
              </NorvaSatirGrubu>
            </div>
          )}
        </Sutun>
        <Sutun>
          <NorvaSatirGrubu baslik="Görünüm ve Cihaz">
            <SecimSatiri baslik="Tema">
              <NorvaSegment kompakt secenekler={temalar} secili={o.tema} onChanged={o.temaSec} />
            </SecimSatiri>
            <AnahtarSatiri
              etiket="Okutmada titreşim ve ses"
              secili={o.okutmaGeriBildirimi}
              onDegisti={o.okutmaGeriBildirimiAyarla}
            />
            <DegerSatiri baslik="Etiket yazıcısı" deger={o.etiketYazicisi} onTap={o.etiketYazicisiSec} />
            <DegerSatiri baslik="Fiş yazıcısı" deger={o.fisYazicisi} onTap={o.fisYazicisiSec} />
          </NorvaSatirGrubu>
          <NorvaSatirGrubu>
            <DegerSatiri baslik="Hakkında" deger={`${o.uygulamaAdi} ${o.surum}`} onTap={o.hakkindaAc} />
          </NorvaSatirGrubu>
          <NorvaButton
            etiket="Çıkış Yap"
            rol="delete"
            ikon={AppIcons.logout}
            tamGenislik
            onPressed={o.cikisYap}
          />
        </Sutun>
      </Sutunlar>
    </Kaydirici>
  )
}

/** ali veli yılmaz: AV. */
function basHarfler(ad: string): string {
  // Splitting "  ayşe  nur kaya" at white space leaves empty parts at the edge, which filter
  // drops; the first two words give "a" and "n", shown as AN. Spreading a word takes its first
  // code point, so a character made of two UTF-16 units is not cut in half.
  const harfler = ad
    .split(/\s+/)
    .filter(Boolean)
    .slice(0, 2)
    .map((parca) => [...parca][0])
  // A name that is empty or only blanks has no words and gives "?", so the avatar is not left
  // empty.
  return harfler.length > 0 ? trBuyukHarf(harfler.join('')) : '?'
}
