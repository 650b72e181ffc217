import { provider } from '#common/platform/durum/provider.ts'

/** The clock that all session code reads. */
export const saatProvider = provider(() => () => Temporal.Instant.fromEpochMilliseconds(Date.now()))
