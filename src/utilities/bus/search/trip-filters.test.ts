import { HttpResponse, http } from 'msw'
import buses from 'sandbox/answers/utilities/buses'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { CalendarDay } from '@/platform/format/calendar-day'
import type { BusFilter } from '../bus-filters'
import { TripFilters } from './trip-filters'

const order = { category: {}, from: { id: '29' }, to: { id: '1290' }, day: new CalendarDay(2027, 3, 5) }
const unavailable = () => http.all('*', () => new HttpResponse(null, { status: 503 }), { once: true })

test('choices stay when their trips can’t be counted, and the newest count is shown', async () => {
  const { add, requests } = answerWith(...buses)
  add(unavailable())
  const filters = new TripFilters(order, new Map([['companies', ['101']]]))
  add(unavailable())
  await filters.load()
  expect(filters.state.status).toBe('failed')
  await filters.load()
  expect(filters.state).toMatchObject({ status: 'ready', found: { available: 16 } })
  expect(filters.state.operators).toHaveLength(3)
  expect([...filters.state.choices]).toContainEqual(['companies', [101]])

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const part = filters.state.found.groups.find(({ id }) => id === 'part') as BusFilter
  add(unavailable())
  const before = requests.length
  filters.choose(part, [1])
  filters.choose(part, [2])
  vi.advanceTimersByTime(200)
  vi.useRealTimers()
  await vi.waitFor(() => expect(filters.state.status).toBe('uncounted'))
  expect(requests).toHaveLength(before + 1)
  expect(filters.state.choices.get('part')).toEqual([2])

  // The answer to the choices that were given up comes last.
  let answerLate = () => {}
  add(
    http.post(
      '*',
      () =>
        new Promise<Response>((resolve) => {
          answerLate = () => resolve(HttpResponse.json({ error: { status: 1 }, data: { available: 1 } }))
        }),
      { once: true },
    ),
  )
  const late = filters.count()
  await vi.waitFor(() => expect(requests).toHaveLength(before + 2))
  await filters.reset()
  answerLate()
  await late
  expect(filters.state).toMatchObject({ status: 'ready', found: { available: 47 } })
  expect([...filters.state.choices.values()]).toEqual([[0, 2_000_000], [], []])
})
