import type { ComponentProps } from 'react'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { HizliIslemKart, HizliIslemSirasi } from '#common/widgets/temel/hizli_islem_kart.tsx'
import { aranacakNumara } from '../telefon/aranacak_numaralar.ts'
import { useMusteriyiAra } from '../telefon/musteriyi_ara.tsx'

interface HizliIslem extends Omit<ComponentProps<typeof HizliIslemKart>, 'onTap'> {
  /** The location that the tile opens. */
  konum: string
  gorunur: boolean
}

interface Ozellikler {
  telefonlar: readonly (string | undefined)[]
  islemler: readonly HizliIslem[]
}

/** What is done next for the owner of an account: a call first, where there is a number to call. */
export function HesapIslemleri({ telefonlar, islemler }: Ozellikler) {
  const router = useRouter()
  const musteriyiAra = useMusteriyiAra()
  const gorunenler = islemler.filter(({ gorunur }) => gorunur)
  const aranir = aranacakNumara(telefonlar) !== undefined
  if (!aranir && gorunenler.length === 0) return null
  return (
    <HizliIslemSirasi>
      {aranir && (
        <HizliIslemKart
          etiket="Ara"
          ikon={AppIcons.telefon}
          aile="olustur"
          onTap={() => void musteriyiAra(async () => telefonlar)}
        />
      )}
      {gorunenler.map(({ konum, gorunur, ...kart }) => (
        <HizliIslemKart key={kart.etiket} {...kart} onTap={() => void router.push(konum)} />
      ))}
    </HizliIslemSirasi>
  )
}
