import { useState } from 'react'
import { daysInMonth } from '@/platform/format/calendar'
import { CalendarDay } from '@/platform/format/calendar-day'
import { useClose } from '@/platform/navigation/use-route'
import { showCard } from '../dialog/show-card'
import { dayWithin } from './date-wheels'
import { MonthView } from './month-view'

interface DatePickerProps {
  title: string
  /** What the button that leaves everything as it was says. */
  cancel: string
  initial: CalendarDay
  /** The days that can be chosen, both included. */
  first: CalendarDay
  last: CalendarDay
}

/** Shows a calendar and completes with the chosen day. */
export const showDatePicker = (props: DatePickerProps): Promise<CalendarDay | undefined> =>
  showCard<CalendarDay>(<DatePicker {...props} />, {
    overlay: true,
    barrierDismissible: true,
    label: props.title,
  })

function DatePicker({ title, cancel, initial, first, last }: DatePickerProps) {
  const close = useClose<CalendarDay>()
  const [chosen, setChosen] = useState(initial)
  const [month, setMonth] = useState(initial)

  const chooseYear = (year: number) => {
    const day = Math.min(chosen.day, daysInMonth(new CalendarDay(year, chosen.month, 1)))
    const next = dayWithin(new CalendarDay(year, chosen.month, day), first, last)
    setChosen(next)
    setMonth(next)
  }
  return (
    <div style={{ '--accent': 'var(--color-brand)' }}>
      <header className="border-b border-line px-24 py-16">
        <p className="text-12 text-muted">{title}</p>
        <p className="mt-8 text-24 leading-32 font-medium">{chosen.format('d/M/yyyy')}</p>
      </header>
      <MonthView {...{ month, first, last }} onShow={setMonth} onYear={chooseYear}>
        {(day) => (
          <button
            type="button"
            aria-label={day.format('d/M/yyyy')}
            aria-pressed={+day === +chosen}
            disabled={day < first || day > last}
            onClick={() => setChosen(day)}
            className="mx-auto block size-40 rounded-full active:bg-surface disabled:text-faint aria-pressed:bg-brand aria-pressed:text-white"
          >
            {day.day}
          </button>
        )}
      </MonthView>
      <footer className="flex justify-end gap-8 p-8 font-bold text-brand">
        <button type="button" onClick={() => close()} className="h-40 px-16 uppercase">
          {cancel}
        </button>
        <button type="button" onClick={() => close(chosen)} className="h-40 px-16">
          OK
        </button>
      </footer>
    </div>
  )
}
