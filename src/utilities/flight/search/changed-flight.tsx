/*
 * Shows the bought flight that is being replaced, with its route, day, times and worth. Until its
 * data is there, two shimmering bars fill the same frame. The page's scroll controller drives the
 * fading: its offset becomes the style variable `--left`, which the card uses as its opacity.
 */
import { useRef } from 'react'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { formatCurrencyD } from '@/platform/format/money'
import { airportClock, airportDay } from '../airport-time'
import type { BoughtItinerary } from '../bought-flight'

interface ChangedFlightProps {
  itinerary: BoughtItinerary
  /** What it is worth, in đồng, once that is known. */
  amount: number | undefined
  isWaiting: boolean
  page: ScrollController
}

/** The flight in whose place another one is looked for. It fades as it is scrolled away. */
export function ChangedFlight({ itinerary, amount, isWaiting, page }: ChangedFlightProps) {
  const card = useRef<HTMLDivElement>(null)
  // Fully visible at offset 0, at 0.6 after 42 pixels and gone from 105 on. The clamp keeps the
  // opacity between 0 and 1, also when the offset turns negative.
  useStyleVariables(card, page.scrolled, () => ({
    '--left': 1 - Math.min(Math.max(page.offset / 105, 0), 1),
  }))
  const { from, to, departureTime, arrivalTime } = itinerary
  // An unknown day is joined as an empty text between its bars, so the other facts keep their
  // order.
  const facts = [
    `${from} - ${to}`,
    airportDay(departureTime)?.format('dd/MM/yyyy'),
    `${airportClock(departureTime)} - ${airportClock(arrivalTime)}`,
  ]
  return (
    <section
      ref={card}
      aria-label="Chuyến bay cũ"
      className="mx-12 mt-12 flex min-h-64 flex-col justify-between rounded-4 border border-[#ffa04f] bg-white px-16 py-12 text-12 text-utility-ink opacity-(--left)"
    >
      {isWaiting ? (
        <>
          <ShimmerContainer className="h-12 w-full rounded-6" />
          <ShimmerContainer className="h-12 w-120 self-end rounded-6" />
        </>
      ) : (
        <>
          <b>Chuyến bay cũ</b>
          <p className="flex items-end gap-8">
            <span className="min-w-0 grow">{facts.join(' | ')}</span>
            <b className="text-14 text-primary leading-none">{formatCurrencyD(amount)}</b>
          </p>
        </>
      )}
    </section>
  )
}
