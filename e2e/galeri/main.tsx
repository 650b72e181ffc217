import '#common/theme/tema.css'
import { type ComponentType, StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { DenemeDeposu } from '#common/core/test/deneme_ortami.ts'
import { SinglePage } from '#common/core/test/single_page.tsx'
import { type Cihaz, cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { Container } from '#common/platform/durum/container.ts'
import { ContainerScope } from '#common/platform/durum/react.ts'
import { type TemaSecenegi, temaUygula } from '#common/theme/tema.ts'

/*
 * Components to look at, outside the product. Every `<name>.galeri.tsx` beside this file exports a page as
 * default and is shown at `?sayfa=<name>`; `&tema=koyu` and `&yazi=150` set the theme and the text size.
 */
const sayfalar = import.meta.glob<{ default: ComponentType }>('./*.galeri.tsx')
/**
 * Cuts "./" and the ending off the path, so "./temel.galeri.tsx" becomes "temel".
 */
const adlar = Object.keys(sayfalar).map((yol) => yol.slice(2, -'.galeri.tsx'.length))

const istek = new URLSearchParams(location.search)
temaUygula((istek.get('tema') ?? 'sistem') as TemaSecenegi, true)
// Scales what is sized in rem; lengths in px stay as they are.
document.documentElement.style.fontSize = `${istek.get('yazi') ?? 100}%`

const ad = istek.get('sayfa')
/**
 * The glob is lazy, so just the asked page is loaded, and the await finishes before the first
 * render. Dizin can be used above its declaration because function declarations are hoisted.
 */
const Sayfa = ad ? (await sayfalar[`./${ad}.galeri.tsx`]!()).default : Dizin

function Dizin() {
  return (
    <ul style={{ padding: 24, fontSize: '1.25rem', lineHeight: 2 }}>
      {adlar.map((sayfa) => (
        <li key={sayfa}>
          <a href={`?sayfa=${sayfa}`}>{sayfa}</a>
        </li>
      ))}
    </ul>
  )
}

const container = new Container({
  overrides: [cihazProvider.overrideWithValue({ depo: new DenemeDeposu() } as unknown as Cihaz)],
})

createRoot(document.getElementById('kok')!).render(
  <StrictMode>
    <ContainerScope value={container}>
      <SinglePage>
        <Sayfa />
      </SinglePage>
    </ContainerScope>
  </StrictMode>,
)
