/** What the reminder screens keep: something due, or a note. */
export type HatirlaticiTuru = 'hatirlatici' | 'not'
