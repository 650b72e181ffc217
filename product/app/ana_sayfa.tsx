/*
 * Fills the three slots of the home screen with the bell, the reminders and the quick actions, so
 * the screen receives them as props.
 */
import { AnaSayfaEkrani } from '#product/features/ana_sayfa/presentation/ana_sayfa_ekrani.tsx'
import { AnaSayfaZili } from '#product/features/ana_sayfa/presentation/ana_sayfa_zili.tsx'
import { HatirlaticiSeridi } from '#product/features/ana_sayfa/presentation/hatirlatici_seridi.tsx'
import { HizliIslemler } from '#product/features/ana_sayfa/presentation/hizli_islemler.tsx'

export function AnaSayfa() {
  return (
    <AnaSayfaEkrani
      zil={<AnaSayfaZili />}
      hatirlaticilar={<HatirlaticiSeridi />}
      hizliIslemler={<HizliIslemler />}
    />
  )
}
