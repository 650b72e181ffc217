import { MesajKutusu } from '#common/widgets/temel/mesaj_kutusu.tsx'

/** Above the fields whose texts a customer gets to read. */
export function MusteriGorurUyarisi() {
  return (
    <MesajKutusu
      ton="uyari"
      mesaj="Başlık ve not müşterinin portalında ve telefonunda görünür; kişisel veya iç bilgi yazmayın."
    />
  )
}
