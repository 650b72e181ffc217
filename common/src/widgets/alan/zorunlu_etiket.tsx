/**
 * Puts a bold star after a label and hides it from screen readers.
 */
export function ZorunluEtiket({ etiket }: { etiket: string }) {
  return (
    <span>
      {etiket}
      <span aria-hidden="true" style={{ color: 'var(--hata-rengi)', fontWeight: 700 }}>
        {' *'}
      </span>
    </span>
  )
}
