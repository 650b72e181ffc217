/*
 * Shows the brand widgets in two halves of equal height: the loading screen above, and below it
 * the moving ground with a large totem, a small one and the wordmark.
 */
import { MarkaYazisi } from '#common/widgets/marka/marka_yazisi.tsx'
import { NorvaTotem } from '#common/widgets/marka/norva_totem.tsx'
import { NorvaYuklemeEkrani } from '#common/widgets/marka/norva_yukleme_ekrani.tsx'
import { NorvaZemin } from '#common/widgets/marka/norva_zemin.tsx'

export default function Marka() {
  // The row over NorvaZemin is positioned and comes after it, which keeps it from being painted
  // beneath a positioned ground. The small totem's haleUst repeats the background of its span;
  // change the two together.
  return (
    <div style={{ height: '100%', display: 'grid', gridTemplateRows: '1fr 1fr' }}>
      <NorvaYuklemeEkrani urunAdi="Veyrano" altBaslik="Oturum açılıyor…" />
      <div style={{ position: 'relative', background: 'var(--marka-sayfa)' }}>
        <NorvaZemin akisAcik />
        <div style={{ position: 'relative', padding: 30, display: 'flex', gap: 24, alignItems: 'end' }}>
          <NorvaTotem
            boyut={150}
            govde="var(--gok)"
            haleUst="var(--marka-sayfa)"
            haleAlt="var(--marka-kart)"
          />
          <span style={{ background: 'var(--gok)', padding: 10 }}>
            <NorvaTotem boyut={16} govde="#0b1222" haleUst="var(--gok)" />
          </span>
          <span style={{ fontSize: 40, color: 'var(--marka)' }}>
            <MarkaYazisi />
          </span>
        </div>
      </div>
    </div>
  )
}
