/*
 * Gathers the SVG drawings under the names that screens use for them; the `?raw` suffix imports
 * each file's text instead of its address.
 */
import type { NorvaIkonu } from '#common/widgets/temel/norva_icon.tsx'
import bedSvg from './bed.svg?raw'
import guestCheckInSvg from './guest-check-in.svg?raw'
import occupancyCalendarSvg from './occupancy-calendar.svg?raw'
import roomSvg from './room.svg?raw'
import roomLocationSvg from './room-location.svg?raw'
import veyranoBuildingSvg from './veyrano-building.svg?raw'

/**
 * `satisfies` checks every entry yet keeps the exact keys, so a misspelled icon name fails to
 * compile.
 */
export const VyIkonlari = {
  yeniGiris: { svg: guestCheckInSvg },
  occupancy: { svg: occupancyCalendarSvg },
  bed: { svg: bedSvg },
  room: { svg: roomSvg },
  roomLocation: { svg: roomLocationSvg },
  building: { svg: veyranoBuildingSvg },
} satisfies Record<string, NorvaIkonu>
