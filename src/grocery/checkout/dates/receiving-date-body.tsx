import { useId, useState } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { Scroller } from '@/common/ui/scroll/scroller'
import { weekdayNames } from '@/platform/format/calendar'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { dateText, weekdayAndDate } from '@/platform/format/date-texts'
import { type DeliveryDate, dayOf } from './delivery-date'
import { daysOf, monthsOf, type ReceivingDay } from './receiving-days'

interface ReceivingDateBodyProps {
  dates: DeliveryDate
  onPress: (day: ReceivingDay) => void
}

/** The offered months below each other. The weekdays and the name of the month in sight stay on top. */
export function ReceivingDateBody({ dates, onPress }: ReceivingDateBodyProps) {
  const [isPinned, setIsPinned] = useState(false)
  return (
    <Scroller
      className="px-16"
      onScroll={({ currentTarget }) => {
        const start = currentTarget.querySelector<HTMLElement>('[data-calendar]')?.offsetTop ?? 0
        setIsPinned(currentTarget.scrollTop > start)
      }}
    >
      <div className="flex flex-col gap-12 py-16">
        {dates.isShowFromDayToDay && <ReceivingDateRange dates={dates} />}
        <HtmlView html={dates.description} className="leading-20 text-body" />
      </div>
      <div data-calendar>
        <div className="sticky top-0 z-20 -mx-16 bg-white px-16">
          <div
            aria-hidden="true"
            className="grid grid-cols-7 rounded-4 bg-surface py-8 text-center leading-18 font-bold text-body"
          >
            {weekdayNames.map((weekday) => (
              <span key={weekday}>{weekday}</span>
            ))}
          </div>
        </div>
        {isPinned && (
          <div className="sticky top-34 z-10 -mx-16 -mb-44 h-44 shadow-[0_2px_3px_rgb(111_120_126/40%)]" />
        )}
        {monthsOf(dates).map((month) => (
          <CalendarOfMonth
            key={month.toString()}
            month={month}
            days={daysOf(month, dates)}
            onPress={onPress}
          />
        ))}
      </div>
    </Scroller>
  )
}

const ReceivingDateRange = ({
  dates: { fromDateTime, toDateTime, totalNumberDeliveriesText },
}: {
  dates: DeliveryDate
}) => (
  <div className="flex items-center gap-12 rounded-8 bg-surface px-16 py-12">
    <p className="text-muted">
      Từ ngày
      <b className="mt-4 block text-ink">{dateText(dayOf(fromDateTime))}</b>
    </p>
    <div className="flex min-w-0 grow flex-col items-center text-12 text-body">
      <span className="max-w-full truncate">{totalNumberDeliveriesText}</span>
      <span className="flex w-full items-center text-faint">
        <span className="h-1 grow bg-current" />
        <Icon name="chevronDown" className="-ml-10 size-16 -rotate-90" />
      </span>
    </div>
    <p className="text-right text-muted">
      Đến ngày
      <b className="mt-4 block text-ink">{dateText(dayOf(toDateTime))}</b>
    </p>
  </div>
)

interface CalendarOfMonthProps {
  month: CalendarDay
  days: readonly ReceivingDay[]
  onPress: (day: ReceivingDay) => void
}

function CalendarOfMonth({ month, days, onPress }: CalendarOfMonthProps) {
  const id = useId()
  return (
    <section aria-labelledby={id}>
      <h2
        id={id}
        className="sticky top-34 z-10 -mx-16 truncate bg-white px-16 pt-12 pb-12 text-16 leading-20 font-bold"
      >
        Tháng {month.month}
        {month.month === 1 && `, ${month.year}`}
      </h2>
      <ul className="grid grid-cols-7 gap-x-4 gap-y-8 border-t border-line py-12">
        {days.map((day, index) => (
          <li key={day.day.day} style={{ gridColumnStart: index === 0 ? month.weekday : undefined }}>
            <DayCell cell={day} onPress={() => onPress(day)} />
          </li>
        ))}
      </ul>
    </section>
  )
}

function DayCell({ cell, onPress }: { cell: ReceivingDay; onPress: () => void }) {
  const { day, type, isDisabled, isToday } = cell
  return (
    <button
      type="button"
      disabled={isDisabled}
      aria-pressed={type === 'selected'}
      aria-label={weekdayAndDate(day, ', ')}
      onClick={onPress}
      className={`relative flex h-32 w-full flex-col items-center justify-center rounded-4 ${looks[type](cell)}`}
    >
      {day.format('dd')}
      {isToday && <span className="h-2 w-16 bg-current" />}
      {type === 'selected' && !isDisabled && !isToday && (
        <Icon name="close" className="absolute top-1 right-1 size-12 rounded-full bg-white p-2 text-brand" />
      )}
    </button>
  )
}

const plainLook = ({ isDisabled, isToday }: ReceivingDay) =>
  isDisabled ? 'text-faint' : isToday ? 'text-brand' : 'text-ink'

const looks: Record<ReceivingDay['type'], (cell: ReceivingDay) => string> = {
  normal: plainLook,
  selected: ({ isDisabled, isToday }) => {
    if (isDisabled) return 'bg-[#fbcbcb] text-white'
    return isToday ? 'bg-[#fbcbcb] text-brand' : 'bg-brand text-white'
  },
  stationOff: (cell) => (cell.isDisabled || cell.isToday ? plainLook(cell) : 'bg-[#fbdcc5] text-warning'),
}
