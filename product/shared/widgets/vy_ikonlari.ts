import type { NorvaIkonu } from '#common/widgets/temel/norva_icon.tsx'
import bedSvg from './ikonlar/bed.svg?raw'
import guestCheckInSvg from './ikonlar/guest-check-in.svg?raw'
import occupancyCalendarSvg from './ikonlar/occupancy-calendar.svg?raw'
import roomSvg from './ikonlar/room.svg?raw'
import roomLocationSvg from './ikonlar/room-location.svg?raw'
import veyranoBuildingSvg from './ikonlar/veyrano-building.svg?raw'

/** The icons of the lodging business. */
export const VyIkonlari = {
  yeniGiris: { svg: guestCheckInSvg },
  occupancy: { svg: occupancyCalendarSvg },
  bed: { svg: bedSvg },
  room: { svg: roomSvg },
  roomLocation: { svg: roomLocationSvg },
  building: { svg: veyranoBuildingSvg },
} satisfies Record<string, NorvaIkonu>
