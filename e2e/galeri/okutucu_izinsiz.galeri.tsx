import { useState } from 'react'
import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { webCihaz } from '#common/platform/cihaz/web/web_cihaz.ts'
import { Container } from '#common/platform/durum/container.ts'
import { ContainerScope } from '#common/platform/durum/react.ts'
import { OkutucuSayfasi } from '#common/widgets/okutucu/okutucu_sayfasi.tsx'

/** The scanner's own page with the real camera, which a browser without a user refuses. */
export default function OkutucuIzinsiz() {
  const [container] = useState(
    () => new Container({ overrides: [cihazProvider.overrideWithValue(webCihaz())] }),
  )
  return (
    <ContainerScope value={container}>
      <OkutucuSayfasi kapat={() => {}} />
    </ContainerScope>
  )
}
