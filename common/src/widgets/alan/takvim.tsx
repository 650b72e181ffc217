/*
 * Draws two calendars, one for a single day and one for a range, in Turkish and with weeks that
 * begin on Monday. Days come in as Temporal dates, are turned into the calendar library's own date
 * type, and are turned back before onSec gets them. Each calendar hands its live state to one
 * shared body with the month list, the year list and the grid. Those lists only move the focused
 * date, which decides the month on show. The chosen value is kept by the library: deger is just
 * its start, so a later change of it does not move an open calendar.
 */
import { CalendarDate, type DateValue } from '@internationalized/date'
import { Button } from 'react-aria-components/Button'
import {
  Calendar,
  CalendarCell,
  CalendarGrid,
  CalendarMonthPicker,
  type CalendarRenderProps,
} from 'react-aria-components/Calendar'
import { I18nProvider } from 'react-aria-components/I18nProvider'
import { RangeCalendar } from 'react-aria-components/RangeCalendar'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaIcon } from '../temel/norva_icon.tsx'
import s from './takvim.module.css'

export type Gun = Temporal.PlainDate

/**
 * T may include undefined, for a calendar that opens with nothing chosen. NonNullable keeps onSec
 * free of it.
 */
interface Ozellikler<T> {
  /** Lies between the limits. */
  deger: T
  /**
   * Both limits may themselves be chosen.
   */
  ilk: Gun
  son: Gun
  onSec: (deger: NonNullable<T>) => void
}

/** Chooses one day with one tap. */
export function GunTakvimi({ deger, ilk, son, onSec }: Ozellikler<Gun>) {
  // With limits of 15 March 2024 and 10 May 2025 one can leaf from January 2024 to December 2025,
  // but 14 March 2024 and 11 May 2025 cannot be chosen.
  return (
    <I18nProvider locale="tr-TR">
      <Calendar
        aria-label="Takvim"
        autoFocus
        className={s.takvim}
        firstDayOfWeek="mon"
        // Whole years: a month that is chosen before its year may lie beyond the limits, and would not stay.
        minValue={new CalendarDate(ilk.year, 1, 1)}
        maxValue={new CalendarDate(son.year, 12, 31)}
        isDateUnavailable={(gun) => gun.compare(takvimGunu(ilk)) < 0 || gun.compare(takvimGunu(son)) > 0}
        defaultValue={takvimGunu(deger)}
        onChange={(gun) => onSec(gunden(gun))}
      >
        {({ state }) => <Ay ilk={ilk} son={son} takvim={state} />}
      </Calendar>
    </I18nProvider>
  )
}

/**
 * Both days belong to the range; a range of one day holds the same day twice.
 */
export type GunAraligi = readonly [ilk: Gun, son: Gun]

/** Chooses a range by its first and its last day. */
export function AralikTakvimi({ deger, ilk, son, onSec }: Ozellikler<GunAraligi | undefined>) {
  // The anchor date is set by the first day chosen and cleared when the range is complete, so it
  // alone decides which of the two prompts is read out.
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
        {({ state }) => (
          <>
            <p className={s.yonerge} aria-live="polite">
              {state.anchorDate
                ? `${Bicim.tarih(gunden(state.anchorDate).toPlainDateTime())} – bitiş gününü seçin`
                : 'Başlangıç gününü seçin'}
            </p>
            <Ay ilk={ilk} son={son} takvim={state} />
          </>
        )}
      </RangeCalendar>
    </I18nProvider>
  )
}

interface AyOzellikleri {
  ilk: Gun
  son: Gun
  /**
   * Just the part that the states of both calendars have in common, so that either fits.
   */
  takvim: Pick<CalendarRenderProps['state'], 'focusedDate' | 'setFocusedDate'>
}

/**
 * Must stand inside one of the calendars: the slotted buttons, the month list and the grid find
 * their state through its context. A change of year keeps month and day where it can; 29 February
 * 2024 moved to 2023 becomes 28 February.
 */
function Ay({ ilk, son, takvim: { focusedDate, setFocusedDate } }: AyOzellikleri) {
  // Both years count, hence + 1: 2000 to 2100 gives 101 entries.
  const yillar = Array.from({ length: son.year - ilk.year + 1 }, (_, i) => ilk.year + i)
  return (
    <>
      <div className={s.ust}>
        <Button slot="previous" className={s.ok}>
          <NorvaIcon ikon={AppIcons.back} />
        </Button>
        <CalendarMonthPicker format="long">{(ay) => <Secici {...ay} />}</CalendarMonthPicker>
        {/* `CalendarYearPicker` leads to January, whatever month is on show. */}
        <Secici
          aria-label="yıl"
          value={focusedDate.year}
          items={yillar.map((yil) => ({ id: yil, formatted: String(yil) }))}
          onChange={(year) => setFocusedDate(focusedDate.set({ year }))}
        />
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

/**
 * The select is controlled, so it shows the date the calendar settled on, even if that differs
 * from the one asked for. A select reports its value as a string, hence Number, and each id must
 * survive that.
 */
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

/**
 * Months count from 1 on both sides, so nothing is shifted.
 */
function takvimGunu({ year, month, day }: Gun): CalendarDate {
  return new CalendarDate(year, month, day)
}

/**
 * A DateValue may also carry a time and a zone; only the day is taken over.
 */
function gunden({ year, month, day }: DateValue): Gun {
  return Temporal.PlainDate.from({ year, month, day })
}
