/*
 * Gathers the icons these screens share: three glyphs brought in as SVG text by `?raw`, and two
 * passed on from `AppIcons`, all checked against `NorvaIkonu`.
 */
import zilGlif from '@material-symbols/svg-400/outlined/notifications.svg?raw'
import saatGlif from '@material-symbols/svg-400/outlined/schedule.svg?raw'
import notGlif from '@material-symbols/svg-400/outlined/sticky_note_2.svg?raw'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import type { NorvaIkonu } from '#common/widgets/temel/norva_icon.tsx'

export const OrtakIkon = {
  bildirim: { svg: zilGlif },
  saat: { svg: saatGlif },
  not: { svg: notGlif },
  gozAcik: AppIcons.gozAcik,
  gozKapali: AppIcons.gozKapali,
} satisfies Record<string, NorvaIkonu>
