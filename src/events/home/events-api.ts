/*
 * Asks the server for the list of events and reduces the answer to the entries that can be opened.
 */
import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { setting } from '@/platform/settings/setting'
import { eventClient } from '../base/services/event-client'

const EventSummary = record({
  /** Its page lies at "su-kien/" and this. */
  key: text('uri'),
  title: text('name'),
  banner: text('image'),
})
export type EventSummary = Of<typeof EventSummary>

export async function fetchEvents() {
  const answer = await eventClient.get(setting('eventList', 'event/list'), { as: EventList })
  // An event without a key is dropped: it would have no address of its own, and the list page
  // tells events apart by key.
  return mapResult(answer, ({ data }) => data.filter(({ key }) => key !== ''))
}

const EventList = record({ data: list(EventSummary) })
