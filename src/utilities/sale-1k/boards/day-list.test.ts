/*
 * Checks that a day list asks for its next page with the id of the last record it got, and stops
 * when there is no such id.
 */
import { expect, test, vi } from 'vitest'
import { ok } from '@/platform/result/result'
import { dayList } from './day-list'

const day = (...ids: string[]) => ({ day: ids[0], items: ids.map((id) => ({ id })) })

test('goes on after the last record, and ends where there is none to go on from', async () => {
  const pages = [
    { days: [day('30'), day('29', '28')] },
    { days: [day('27'), day()] },
    { days: [day('never')] },
  ]
  const fetch = vi.fn(async (_after?: string) => ok(pages[fetch.mock.calls.length - 1] ?? { days: [] }))
  const days = dayList(fetch)
  await days.open()
  await days.loadMore()
  await days.loadMore()
  // The second page ends in a day without records, so the last loadMore() sends nothing and the
  // third page stays unread.
  expect(fetch.mock.calls).toEqual([[undefined], ['28']])
  expect(days.state.items.map(({ day }) => day)).toEqual(['30', '29', '27', undefined])
})
