/*
 * Shows the notes of notlarProvider as tappable rows. DurumluSatirlar gets the provider, the text
 * and icon for an empty list, and a function that turns one note into a row. Tapping a row pushes
 * the form route with the note's id and tur 'not'.
 */
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { DurumluSatirlar } from '#common/widgets/temel/durumlu_satirlar.tsx'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { ekranYapilandirmasiProvider } from '../../ekran_yapilandirmasi.ts'
import { kisaGunMetni } from '../../ortak/gun_etiketleri.ts'
import { OrtakIkon } from '../../ortak/ortak_ikon.ts'
import { notlarProvider } from '../application/hatirlatici_provider.ts'
import { kimGorsunEtiketleri } from '../model/hatirlatici_modelleri.ts'

export function NotListesi() {
  const router = useRouter()
  const { rotalar } = useWatch(ekranYapilandirmasiProvider)
  // A note with an empty title is headed 'Not', and line breaks in the preview become spaces. The
  // pill appears only when gorunurluk is 'isletme', and a note without tarih has no day on the
  // right.
  return (
    <DurumluSatirlar
      saglayici={notlarProvider}
      bosMesaj="Not yok."
      bosIkon={OrtakIkon.not}
      satir={({ id, baslik, onizleme, gorunurluk, tarih }) => (
        <NorvaSatir
          key={id}
          baslik={baslik || 'Not'}
          altBaslik={onizleme.replaceAll('\n', ' ')}
          ikiSatir
          yanEk={gorunurluk === 'isletme' && <NorvaPill etiket={kimGorsunEtiketleri.isletme} ton="bilgi" />}
          onEk={<NorvaIcon ikon={OrtakIkon.not} boyut={20} renk="var(--create-vurgu)" />}
          sagMetin={tarih && kisaGunMetni(tarih)}
          onTap={() => void router.push(rotalar.hatirlaticiFormu({ id, tur: 'not' }))}
        />
      )}
    />
  )
}
