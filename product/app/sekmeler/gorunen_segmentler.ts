/** The segments that the user may see, with their labels. */
export function gorunenSegmentler<T extends string>(
  etiketler: Readonly<Record<T, string>>,
  gorunur: Readonly<Record<T, boolean>>,
): [deger: T, etiket: string][] {
  return (Object.entries(etiketler) as [T, string][]).filter(([segment]) => gorunur[segment])
}
