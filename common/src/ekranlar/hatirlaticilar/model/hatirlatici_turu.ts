/** What the reminder screens keep: something due, or a note. */
export type HatirlaticiTuru = 'hatirlatici' | 'not'

/** What a form is opened for. */
export interface AcilanHatirlatici {
  readonly tur: HatirlaticiTuru
  /** Of the stored record, which is there before the form is. Absent while a new one is made. */
  readonly id?: string | undefined
  /** The customer whom it concerns reads it too. */
  readonly musteriyeGorunur?: boolean | undefined
}
