import { createContext, type ReactNode, useContext, useState } from 'react'
import { Router } from '#common/platform/gezinme/router.ts'
import { RouterView } from '#common/platform/gezinme/router_view.tsx'

const Content = createContext<ReactNode>(null)

function Page() {
  return useContext(Content)
}

/** Gives a component the navigation it expects without a route table: for component tests and previews. */
export function SinglePage({ children }: { children: ReactNode }) {
  const [router] = useState(() => new Router({ routes: [{ path: '/', page: () => <Page /> }] }))
  return (
    <Content value={children}>
      <RouterView router={router} />
    </Content>
  )
}
