import { channel } from '../host/host'
import { readText } from '../json/readers'
import { Throttling } from '../time/throttling'

interface HostEvent {
  title: string
  description: string
  /** Milliseconds since 1970. */
  from: number
  to: number
  /** How many minutes before. */
  alert: number
}

declare module '../host/contract' {
  interface HostCalls {
    /** Puts an event into the calendar, its times in milliseconds since 1970 and its alarm in minutes; answers its id. */
    'online_grocery_app addEvent'(argument: HostEvent): string
    /** The same for whatever isn't the grocery's. */
    'event addEvent'(argument: HostEvent): string
  }
}

export interface CalendarEvent {
  title: string
  description: string
  /** Seconds since 1970. */
  startAt: number
  endAt: number
  /** How many minutes before the start the phone reminds of it. */
  alarm?: number
}

/**
 * Puts an event into the phone's calendar, and answers its id. Nothing when there is none, and for the second of two
 * quick taps.
 */
export async function addCalendarEvent(
  /** The wings have each their own. */
  calendar: 'online_grocery_app' | 'event',
  { title, description, startAt, endAt, alarm = 5 }: CalendarEvent,
): Promise<string | undefined> {
  const event = { title, description, from: startAt * 1000, to: endAt * 1000, alert: alarm }
  const answer = await taps.throttle(() => channel(calendar).call('addEvent', event))
  return (answer?.ok && readText(answer.value)) || undefined
}

const taps = new Throttling(1000)
