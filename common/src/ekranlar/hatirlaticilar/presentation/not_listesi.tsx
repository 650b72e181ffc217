import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { ekranYapilandirmasiProvider } from '../../ekran_yapilandirmasi.ts'
import { kisaGunMetni } from '../../ortak/gun_etiketleri.ts'
import { OrtakIkon } from '../../ortak/ortak_ikon.ts'
import { notlarProvider } from '../application/hatirlatici_provider.ts'
import { kimGorsunEtiketleri } from '../model/hatirlatici_modelleri.ts'

export function NotListesi() {
  const router = useRouter()
  const { rotalar } = useWatch(ekranYapilandirmasiProvider)
  return (
    <Durumlu
      deger={useWatch(notlarProvider)}
      tekrar={notlarProvider}
      bosMesaj="Not yok."
      bosIkon={OrtakIkon.not}
      eskisiKalsin
    >
      {(notlar) => (
        <NorvaSatirGrubu>
          {notlar.map(({ id, baslik, onizleme, gorunurluk, tarih }) => (
            <NorvaSatir
              key={id}
              baslik={baslik || 'Not'}
              altBaslik={onizleme.replaceAll('\n', ' ')}
              ikiSatir
              yanEk={
                gorunurluk === 'isletme' && <NorvaPill etiket={kimGorsunEtiketleri.isletme} ton="bilgi" />
              }
              onEk={<NorvaIcon ikon={OrtakIkon.not} boyut={20} renk="var(--create-vurgu)" />}
              sagMetin={tarih && kisaGunMetni(tarih)}
              onTap={() => void router.push(rotalar.hatirlaticiFormu({ id, tur: 'not' }))}
            />
          ))}
        </NorvaSatirGrubu>
      )}
    </Durumlu>
  )
}
