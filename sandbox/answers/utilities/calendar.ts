/*
 * Builds a map of days, keyed like "05062024", from the first of the current month onwards; the
 * flight search returns the same map with a fare added to each day.
 */
import { HttpResponse, http } from 'msw'
import { CalendarDay } from '@/platform/format/calendar-day'

/** The days of the coming months, with lunar dates and holidays, and the fares of flights. */
export default [
  http.get('*/booking/1.0/calendar', ({ request }) => HttpResponse.json(calendar(request.url))),
  http.get('*/flight-search/1.0/search', ({ request }) =>
    HttpResponse.json(
      calendar(request.url, ({ day, weekday }) => 590_000 + ((day * 37) % 11) * 83_000 + weekday * 1500),
    ),
  ),
]

function calendar(url: string, fareOn?: (day: CalendarDay) => number) {
  // The number after the comma in `m` counts the months, so "0,3" in November ends before 1
  // February. `month + count` is then 14, which the `CalendarDay` constructor must carry into the
  // next year.
  const count = Number(/,(\d+)/.exec(new URL(url).searchParams.get('m') ?? '')?.[1])
  const { year, month } = CalendarDay.today()
  const first = new CalendarDay(year, month, 1)
  const days = Array.from({ length: new CalendarDay(year, month + count, 1).daysSince(first) }, (_, at) =>
    first.plus(at),
  )
  return Object.fromEntries(
    days.map((day) => [
      day.format('ddMMyyyy'),
      {
        day: day.day,
        month: day.month,
        year: day.year,
        lunar: lunarOf(day),
        holiday: holidays[day.format('d/M')] ?? null,
        ...(fareOn && { lowestPrice: fareOn(day) }),
      },
    ]),
  )
}

const holidays: Partial<Record<string, string>> = {
  '1/1': 'Tết Dương lịch',
  '30/4': 'Ngày Giải phóng miền Nam',
  '1/5': 'Ngày Quốc tế Lao động',
  '2/9': 'Quốc khánh',
}

// Close enough to the Vietnamese one.
const lunarCalendar = new Intl.DateTimeFormat('en-u-ca-chinese', {
  day: 'numeric',
  month: 'numeric',
  timeZone: 'UTC',
})

function lunarOf({ year, month, day }: CalendarDay) {
  // The formatter works in UTC, so the date has to be made in UTC too, or it could slip by a day.
  const parts = lunarCalendar.formatToParts(Date.UTC(year, month - 1, day))
  // `parseInt` drops the suffix that a leap month may carry.
  const part = (type: string) => Number.parseInt(parts.find((other) => other.type === type)?.value ?? '', 10)
  return { day: part('day'), month: part('month'), year, date: `${part('day')}/${part('month')}` }
}
