import { useEffect, useEffectEvent } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { showErrorDialog } from '@/common/ui/dialog/show-error-dialog'
import { minutesText } from '@/platform/format/time-texts'
import { rootNavigator } from '@/platform/navigation/navigator'
import { isOpaque } from '@/platform/navigation/route'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { backTo, type Place } from './back-to'

/** Until when seats or fares are held, in milliseconds since 1970, and what the buyer reads and can do then. */
export interface Hold {
  until: number
  endMessage: string
  label: string
  to: Place
}

interface HoldClockProps {
  hold: Hold
  /** The order is being paid: how that ends is told first. */
  isPaying?: boolean
}

/**
 * The time that is left to book, for the app bar of each page on the way. At its end the page in front sends the buyer
 * back; those below it, and below a payment, keep still until they are in front again.
 */
export function HoldClock({ hold, isPaying = false }: HoldClockProps) {
  const route = useRoute()
  const left = useCountdown(hold.until)
  const isInFront = useBloc(rootNavigator, { select: (stack) => stack.findLast(isOpaque) === route })

  const end = useEffectEvent(async () => {
    // Sheets and questions of the page have no meaning any more.
    rootNavigator.popUntil((other) => other === route)
    await showErrorDialog({ message: hold.endMessage, buttonText: hold.label })
    // However the message was closed: nothing can be bought here any more.
    if (rootNavigator.isOpen(route)) await backTo(hold.to)
  })
  const isToldNow = left === 0 && isInFront && !isPaying
  useEffect(() => {
    if (isToldNow) void end()
  }, [isToldNow])

  return (
    <span role="timer" className="mx-8 font-bold text-22 text-white tabular-nums">
      {minutesText(left)}
    </span>
  )
}
