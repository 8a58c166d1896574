/*
 * Shows the ways to pick a day or a time: calendar pages for trains, flights and buses, pickers in
 * wheels, and a strip of days above a scrolling list. Nearly all days are counted from the moment
 * this module loads, so the specimens don't grow stale. The strip and the wheels keep the selected
 * day in state and show it as text.
 */
import { useState } from 'react'
import { DateWheels } from '@/common/ui/dates/date-wheels'
import { pickDate, pickTime } from '@/common/ui/dates/pick-date'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import { DayStrip } from '@/utilities/base/dates/day-strip'
import { openPage } from '@/utilities/base/utility-pages'
import { SpecimenButton } from '../../specimen-button'

/**
 * Taken once, so that a starting value and the bounds around it agree. If today were asked for
 * again after midnight, the wheels could get bounds that no longer match their first day.
 */
const today = CalendarDay.today()
const now = DateTime.now()

function Strip({ categoryId }: { categoryId: string }) {
  const [selected, setSelected] = useState(today.plus(3))
  // The controller is made in the initializer of the state, so one instance lasts through all
  // renders. The strip and the scroller must get the same one, or the strip would follow a page
  // that nobody scrolls.
  const [page] = useState(() => new ScrollController())
  return (
    <div className="flex h-240 flex-col">
      <DayStrip {...{ categoryId, selected, page }} from="SGN" to="HAN" onSelect={setSelected} />
      <Scroller controller={page}>
        {Array.from({ length: 20 }, (_, trip) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: sample rows
          <p key={trip} className="border-line border-b p-16 text-14">
            Chuyến {trip + 1}, {selected.format('dd/MM')}
          </p>
        ))}
      </Scroller>
    </div>
  )
}

function Wheels() {
  const [day, setDay] = useState(today)
  // The first day lies 400 days back, more than a year, so the wheels cross at least one New Year;
  // today is 20 days short of the last.
  return (
    <div>
      <p className="p-8 text-center text-14">{day.format('dd/MM/yyyy')}</p>
      <DateWheels value={day} first={today.plus(-400)} last={today.plus(20)} onChange={setDay} />
    </div>
  )
}

/**
 * The time pickers start exactly on their lower bound. After 21:00 the range of three hours ends
 * on the next day, even though that picker isn't asked to show days.
 */
export default {
  'Calendar of trains, flights and buses': (
    <div className="flex flex-col items-start gap-8">
      <SpecimenButton onTap={() => openPage('pickDates', { categoryId: 'train', dayLimit: async () => 15 })}>
        Tàu, trong 15 ngày
      </SpecimenButton>
      <SpecimenButton
        onTap={() =>
          openPage('pickDates', {
            categoryId: 'air-ticket',
            from: 'SGN',
            to: 'HAN',
            isRoundTrip: true,
            departure: today.plus(4),
            return: today.plus(11),
          })
        }
      >
        Máy bay khứ hồi
      </SpecimenButton>
      <SpecimenButton onTap={() => openPage('pickDates', { categoryId: 'bus-ticket', hasReturn: false })}>
        Xe khách
      </SpecimenButton>
      <SpecimenButton
        onTap={() =>
          pickDate(new CalendarDay(1990, 6, 15), { first: new CalendarDay(1920, 1, 1), last: today })
        }
      >
        Ngày sinh
      </SpecimenButton>
      <SpecimenButton onTap={() => pickTime(now, { first: now, last: now.plus({ hours: 3 }) })}>
        Giờ trong ngày
      </SpecimenButton>
      <SpecimenButton onTap={() => pickTime(now, { first: now, last: now.plus({ days: 14 }), hasDay: true })}>
        Ngày và giờ
      </SpecimenButton>
    </div>
  ),
  'Strip of days above flights': <Strip categoryId="air-ticket" />,
  'Strip of days above buses': <Strip categoryId="bus-ticket" />,
  'Wheels between two days': <Wheels />,
}
