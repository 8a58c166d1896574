import { useCallback, useEffect, useMemo, useState } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { Switch } from '@/common/ui/input/switch'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { CalendarMonth } from './calendar-month'
import { monthsUntil, TripCalendar, type TripKind } from './trip-calendar'
import { type ChosenDates, chosenDates, type TripDates, withDay } from './trip-dates'
import { TripDatesFields } from './trip-dates-fields'

export interface PickDatesArguments extends TripKind, Partial<TripDates> {
  /** Whether the buyer may want a way back at all. */
  hasReturn?: boolean
}

/** A calendar of all days that can be booked, for one way or for there and back. */
export default function PickDatesPage({ hasReturn = true, ...wanted }: PickDatesArguments) {
  const close = useClose<ChosenDates>()
  const bloc = useOwnBloc(() => new TripCalendar(wanted))
  useEffect(() => void bloc.load(), [bloc])
  const { calendar, lastDay } = useBloc(bloc)
  const [trip, setTrip] = useState<TripDates>({
    isRoundTrip: wanted.isRoundTrip ?? false,
    picking: wanted.picking ?? 'departure',
    departure: wanted.departure,
    return: wanted.return,
  })
  const isFlight = wanted.categoryId.startsWith('air-ticket')
  const [showsFares, setShowsFares] = useState(isFlight)

  const { today } = bloc
  const pick = useCallback(
    (day: CalendarDay) => setTrip((trip) => withDay(trip, day, { today, lastDay })),
    [today, lastDay],
  )
  const months = useMemo(() => monthsUntil(lastDay, today), [lastDay, today])
  const chosen = chosenDates(trip)
  return (
    <BannerPage
      title={<h1>{trip.isRoundTrip && trip.picking === 'return' ? 'Chọn ngày về' : 'Chọn ngày đi'}</h1>}
      leading={<BackButton />}
      {...(isFlight && {
        actions: [
          <div key="lunar" className="flex items-center gap-8 pr-8 font-normal text-12">
            <span aria-hidden="true">Hiển thị âm lịch</span>
            <Switch
              label="Hiển thị âm lịch"
              isOn={!showsFares}
              onToggle={() => setShowsFares((shows) => !shows)}
            />
          </div>,
        ],
        actionBackground: 'transparent',
      })}
    >
      <div className="flex size-full flex-col">
        <div className="z-1 bg-white shadow-[0_2px_4px_#0000001f]">
          <TripDatesFields trip={trip} onChange={setTrip} hasReturn={hasReturn} />
        </div>
        <Scroller className="min-h-0 grow px-12 py-8">
          {months.map((month) => (
            <CalendarMonth
              key={String(month)}
              month={month}
              {...{ trip, today, lastDay, calendar, showsFares }}
              opensHolidays={!isFlight}
              onPick={pick}
            />
          ))}
        </Scroller>
        <BottomButton label="Xác nhận" onTap={chosen && (() => close(chosen))} />
      </div>
    </BannerPage>
  )
}
