import { channel } from '@/platform/host/host'
import { readText } from '@/platform/json/readers'
import { Throttling } from '@/platform/time/throttling'

export interface CalendarEvent {
  title: string
  description: string
  /** Seconds since 1970. */
  startAt: number
  endAt: number
}

/**
 * Puts an event into the phone's calendar, and answers its id. Nothing when there is none, and for the second of two
 * quick taps.
 */
export async function addCalendarEvent({
  title,
  description,
  startAt,
  endAt,
}: CalendarEvent): Promise<string | undefined> {
  const event = {
    title,
    description,
    from: startAt * 1000,
    // Five minutes longer than told.
    to: endAt * 1000 + 300_000,
    alert: 5,
  }
  const answer = await taps.throttle(() => channel('online_grocery_app').call('addEvent', event))
  return (answer?.ok && readText(answer.value)) || undefined
}

const taps = new Throttling(1000)
