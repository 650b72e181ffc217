import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { type HizliIslem, HizliIslemKart, HizliIslemSirasi } from '#common/widgets/temel/hizli_islem_kart.tsx'
import { aranacakNumara, type Telefonlar } from '../telefon/aranacak_numaralar.ts'
import { useMusteriyiAra } from '../telefon/musteriyi_ara.tsx'

interface Ozellikler {
  telefonlar: Telefonlar
  islemler: readonly HizliIslem[]
}

/** What is done next for the owner of an account: a call first, where there is a number to call. */
export function HesapIslemleri({ telefonlar, islemler }: Ozellikler) {
  const musteriyiAra = useMusteriyiAra()
  const ara = aranacakNumara(telefonlar) && (
    <HizliIslemKart
      etiket="Ara"
      ikon={AppIcons.telefon}
      aile="olustur"
      onTap={() => void musteriyiAra(async () => telefonlar)}
    />
  )
  return <HizliIslemSirasi ilk={ara} islemler={islemler} />
}
