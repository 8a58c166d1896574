import { useEffect, useEffectEvent } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { showErrorDialog } from '@/common/ui/dialog/show-error-dialog'
import { parseTommss } from '@/platform/format/time-texts'
import { rootNavigator } from '@/platform/navigation/navigator'
import { isOpaque } from '@/platform/navigation/route'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { backTo, type Place } from '../../base/frame/back-to'
import { addsLuggage, type FlightOrder } from '../flight-order'

export const holdTime = 15 * 60_000

/** Until when the fares of an order are held, and what the buyer reads and can do then. */
export function holdOf(order: FlightOrder): { until: number; endMessage: string; label: string; to: Place } {
  const { heldSince = Date.now(), change, category } = order
  const until = heldSince + holdTime
  const endMessage = addsLuggage(order)
    ? 'Phiên mua hành lý này đã hết hạn. Bạn vui lòng mua hành lý trong vòng 15 phút.'
    : 'Phiên đặt vé này đã hết hạn. Bạn vui lòng đặt vé trong vòng 15 phút.'
  if (change) return { until, endMessage, label: 'Đã hiểu', to: change.page }
  const path = category.id === 'air-ticket-intl' ? 've-may-bay-quoc-te' : 've-may-bay'
  return { until, endMessage, label: 'Đặt vé lại', to: `tien-ich/${path}` }
}

/**
 * The time that is left to book, for the app bar of each page on the way. At its end the page in front sends the buyer
 * back; those below it, and below a payment, keep still.
 */
export function BookingClock({ order }: { order: FlightOrder }) {
  const route = useRoute()
  const hold = holdOf(order)
  const left = useCountdown(hold.until)
  const isInFront = useBloc(rootNavigator, { select: (stack) => stack.findLast(isOpaque) === route })

  const end = useEffectEvent(async () => {
    // Sheets and questions of the page have no meaning any more.
    rootNavigator.popUntil((other) => other === route)
    await showErrorDialog({ message: hold.endMessage, buttonText: hold.label })
    if (rootNavigator.isOpen(route)) await backTo(hold.to)
  })
  const isOver = left === 0
  useEffect(() => {
    if (isOver && isInFront) void end()
  }, [isOver, isInFront])

  return (
    <span role="timer" className="mr-8 font-bold text-22 text-white tabular-nums">
      {parseTommss(left)}
    </span>
  )
}
