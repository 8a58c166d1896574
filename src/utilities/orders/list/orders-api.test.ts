/*
 * Checks the body that fetchOrders posts for various filters, and that it tells an empty list from
 * a missing one. Requests are answered through msw, and the recorded body is compared as a whole.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { CalendarDay } from '@/platform/format/calendar-day'
import { fetchOrders } from './orders-api'

// Without a user token fetchOrders returns a failure before it posts, and no body could be
// checked.
beforeEach(() =>
  finalUser.update((state) => ({ ...state, user: { userStatus: 'Linked', tirselUserToken: 'u' } })),
)

const day = new CalendarDay(2024, 3, 1)
const nothing = { group: undefined, lastItem: undefined }

// A group or a last order alone brings the other along as null. An empty status id isn't sent. A
// single day spans midnight to the last millisecond before the next midnight, at UTC+7.
test.each([
  ['all orders', nothing, {}],
  ['the next of all orders', { ...nothing, lastItem: 'OH6' }, { group: null, lastItem: 'OH6' }],
  [
    'bills, of any state',
    { ...nothing, group: 'billing', status: { id: '' } },
    { group: 'billing', lastItem: null },
  ],
  [
    'those of one day in Vietnam',
    { ...nothing, status: { id: 'DONE' }, from: day, to: day },
    {
      status: 'DONE',
      from: Date.parse('2024-03-01T00:00:00.000+07:00'),
      to: Date.parse('2024-03-01T23:59:59.999+07:00'),
    },
  ],
])('asks for %s', async (_, wanted, body) => {
  const { requests } = answerWith(http.post('*', () => HttpResponse.json({ error: { status: 1 }, data: [] })))
  expect(await fetchOrders(wanted)).toMatchObject({ ok: true, value: [] })
  expect(requests[0]?.body).toEqual(body)
})

// A missing list has to be a failure, or the buyer would be told there are no orders.
test('an answer without a list isn’t an empty one', async () => {
  answerWith(http.post('*', () => HttpResponse.json({ error: { status: 1 } })))
  expect(await fetchOrders(nothing)).toMatchObject({ ok: false })
})
