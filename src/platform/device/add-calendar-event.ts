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
    /** Whether such an event is in the calendar already. */
    'event isEventExisted'(argument: HostEvent): boolean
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
  event: CalendarEvent,
): Promise<string | undefined> {
  const answer = await taps.throttle(() => channel(calendar).call('addEvent', hostEvent(event)))
  return (answer?.ok && readText(answer.value)) || undefined
}

/** Whether the phone's calendar holds such an event already; false where nobody can tell. */
export async function hasCalendarEvent(event: CalendarEvent): Promise<boolean> {
  const answer = await channel('event').call('isEventExisted', hostEvent(event), { timeLimit: 1000 })
  return answer.ok && answer.value === true
}

const hostEvent = ({ title, description, startAt, endAt, alarm = 5 }: CalendarEvent): HostEvent => ({
  title,
  description,
  from: startAt * 1000,
  to: endAt * 1000,
  alert: alarm,
})

const taps = new Throttling(1000)
