/*
 * Lays out the sample pages: a column that scrolls when its content is too tall, and a row for
 * samples side by side.
 */
import type { ReactNode } from 'react'

/** A scrolling column of samples. */
export function GaleriSayfasi({ children }: { children: ReactNode }) {
  return (
    <main
      style={{
        flex: 1,
        minHeight: 0,
        overflow: 'auto',
        padding: '16px var(--kenar)',
        display: 'flex',
        flexDirection: 'column',
        gap: 16,
      }}
    >
      {children}
    </main>
  )
}

/**
 * Children that do not fit the width move to a further line.
 */
export function Yanyana({ children }: { children: ReactNode }) {
  return <div style={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 10 }}>{children}</div>
}
