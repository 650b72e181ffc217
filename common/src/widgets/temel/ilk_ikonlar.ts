import visibilityGlif from '@material-symbols/svg-400/outlined/visibility.svg?raw'
import visibilityOffGlif from '@material-symbols/svg-400/outlined/visibility_off.svg?raw'
import chevronLeftSvg from './ikonlar/chevron-left.svg?raw'
import chevronRightSvg from './ikonlar/chevron-right.svg?raw'
import infoSvg from './ikonlar/info.svg?raw'
import pendingSvg from './ikonlar/pending.svg?raw'
import refreshSvg from './ikonlar/refresh.svg?raw'
import warningSvg from './ikonlar/warning.svg?raw'
import type { NorvaIkonu } from './norva_icon.tsx'

/** The icons of the sign-in screen and of what it shares with all others; the rest would weigh on the first script. */
export const ilkIkonlar = {
  back: { svg: chevronLeftSvg },
  chevronRight: { svg: chevronRightSvg },
  refresh: { svg: refreshSvg },
  warning: { svg: warningSvg },
  info: { svg: infoSvg },
  pending: { svg: pendingSvg },
  gozAcik: { svg: visibilityGlif },
  gozKapali: { svg: visibilityOffGlif },
} as const satisfies Record<string, NorvaIkonu>
