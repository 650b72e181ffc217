import { CalendarDate, type DateValue } from '@internationalized/date'
import { Button } from 'react-aria-components/Button'
import {
  Calendar,
  CalendarCell,
  CalendarGrid,
  CalendarMonthPicker,
  CalendarYearPicker,
} from 'react-aria-components/Calendar'
import { I18nProvider } from 'react-aria-components/I18nProvider'
import { RangeCalendar } from 'react-aria-components/RangeCalendar'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaIcon } from '../temel/norva_icon.tsx'
import s from './takvim.module.css'

export type Gun = Temporal.PlainDate

interface Ozellikler<T> {
  /** Lies between the limits. */
  deger: T
  ilk: Gun
  son: Gun
  onSec: (deger: NonNullable<T>) => void
}

/** Chooses one day with one tap. */
export function GunTakvimi({ deger, ilk, son, onSec }: Ozellikler<Gun>) {
  return (
    <I18nProvider locale="tr-TR">
      <Calendar
        aria-label="Takvim"
        autoFocus
        className={s.takvim}
        firstDayOfWeek="mon"
        minValue={takvimGunu(ilk)}
        maxValue={takvimGunu(son)}
        defaultValue={takvimGunu(deger)}
        onChange={(gun) => onSec(gunden(gun))}
      >
        <Ay ilk={ilk} son={son} />
      </Calendar>
    </I18nProvider>
  )
}

export type GunAraligi = readonly [ilk: Gun, son: Gun]

/** Chooses a range by its first and its last day. */
export function AralikTakvimi({ deger, ilk, son, onSec }: Ozellikler<GunAraligi | undefined>) {
  return (
    <I18nProvider locale="tr-TR">
      <RangeCalendar
        aria-label="Takvim"
        autoFocus
        className={siniflar(s.takvim, s.aralik)}
        firstDayOfWeek="mon"
        // A half chosen range is not taken for a whole one because the finger landed elsewhere.
        commitBehavior="reset"
        // Either end of a range can be dragged.
        data-suruklenmez
        minValue={takvimGunu(ilk)}
        maxValue={takvimGunu(son)}
        defaultValue={deger && { start: takvimGunu(deger[0]), end: takvimGunu(deger[1]) }}
        onChange={({ start, end }) => onSec([gunden(start), gunden(end)])}
      >
        {({ state: { anchorDate } }) => (
          <>
            <p className={s.yonerge} aria-live="polite">
              {anchorDate
                ? `${Bicim.tarih(gunden(anchorDate).toPlainDateTime())} – bitiş gününü seçin`
                : 'Başlangıç gününü seçin'}
            </p>
            <Ay ilk={ilk} son={son} />
          </>
        )}
      </RangeCalendar>
    </I18nProvider>
  )
}

function Ay({ ilk, son }: { ilk: Gun; son: Gun }) {
  // Counted from the year on show to both sides, of which the limits cut off the rest.
  const butunYillar = 2 * (son.year - ilk.year + 1)
  return (
    <>
      <div className={s.ust}>
        <Button slot="previous" className={s.ok}>
          <NorvaIcon ikon={AppIcons.back} />
        </Button>
        <CalendarMonthPicker format="long">{(ay) => <Secici {...ay} />}</CalendarMonthPicker>
        <CalendarYearPicker visibleYears={butunYillar}>{(yil) => <Secici {...yil} />}</CalendarYearPicker>
        <Button slot="next" className={s.ok}>
          <NorvaIcon ikon={AppIcons.chevronRight} />
        </Button>
      </div>
      <CalendarGrid className={s.izgara} weekdayStyle="short">
        {(gun) => <CalendarCell date={gun} className={s.gun} />}
      </CalendarGrid>
    </>
  )
}

interface SeciciOzellikleri {
  'aria-label': string
  value: string | number
  items: { id: number; formatted: string }[]
  onChange: (id: number) => void
}

function Secici({ 'aria-label': ad, value, items, onChange }: SeciciOzellikleri) {
  return (
    <span className={s.secici}>
      <select
        aria-label={ad}
        value={value}
        onChange={(olay) => onChange(Number(olay.target.value))}
        // The range calendar takes a release outside its days for the end of the choice.
        onPointerUp={(olay) => olay.stopPropagation()}
      >
        {items.map(({ id, formatted }) => (
          <option key={id} value={id}>
            {formatted}
          </option>
        ))}
      </select>
      <NorvaIcon ikon={AppIcons.chevronRight} boyut={16} />
    </span>
  )
}

function takvimGunu({ year, month, day }: Gun): CalendarDate {
  return new CalendarDate(year, month, day)
}

function gunden({ year, month, day }: DateValue): Gun {
  return Temporal.PlainDate.from({ year, month, day })
}
