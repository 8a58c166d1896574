/*
 * Checks what `FlightHome` fills into its forms from a link, from the latest search and from a
 * past one, with sandbox answers in place of the service. `openHome` sets up the answers, builds a
 * home with a link and waits for `load`; the tests then compare airport codes, passengers and
 * days.
 */
import { http } from 'msw'
import flights from 'sandbox/answers/utilities/flight'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import { Airport } from '../airport'
import type { FlightForm } from './flight-form'
import { FlightHome } from './flight-home'

// Set anew each time, so that no test starts with a user whom another has left behind.
beforeEach(() => finalUser.update({ id: 'OK', user: { userStatus: 'NotLoggedIn' }, loadingCompletely: true }))

/**
 * Counted from today, since a fixed day would pass and the whole trip would no longer be whole.
 */
const day = CalendarDay.today().plus(10)
const route = ({ state: { start, end } }: FlightForm) => [start?.code, end?.code]

async function openHome(query = '', isInternational = false) {
  answerWith(...flights)
  const link = new URL(`https://zorvo.example/tien-ich/ve-may-bay?${query}`)
  const home = new FlightHome({ isInternational, link })
  return { home, isWhole: await home.load() }
}

/**
 * What a row leaves out is expected as not whole, one adult and domestic.
 */
interface Told {
  route: (string | undefined)[]
  isWhole?: boolean
  adult?: number
  isInternational?: boolean
}

test.each<[string, string, Told]>([
  [
    'a whole trip for two',
    `diemdi=SGN_;_HCM&diemden=han&ngaydi=${day.format('dd/MM/yyyy')}&slnguoilon=2`,
    { isWhole: true, route: ['SGN', 'HAN'], adult: 2 },
  ],
  ['a day that has passed', 'diemdi=SGN&diemden=HAN&ngaydi=01/01/2020', { route: ['SGN', 'HAN'] }],
  ['more babies than adults', 'diemdi=SGN&slnguoilon=1&slembe=2', { route: ['SGN', undefined] }],
  ['an airline alone', 'airline=VN,VJ', { route: [undefined, undefined] }],
  ['nothing: the latest search is filled in', '', { route: ['HAN', 'DAD'] }],
  [
    'a domestic trip among the international ones',
    `diemdi=SGN&diemden=HAN&ngaydi=${day.format('dd/MM/yyyy')}`,
    { route: ['SGN', undefined], isInternational: true },
  ],
])('a link tells %s', async (_, query, told) => {
  const { home, isWhole } = await openHome(query, told.isInternational)
  expect(isWhole).toBe(told.isWhole ?? false)
  expect(route(home.form)).toEqual(told.route)
  expect(home.form.state.passengers).toEqual({ adult: told.adult ?? 1, child: 0, infant: 0 })
  // Asked twice, because the first answer has to use the airlines up.
  expect([home.takeAirlines(), home.takeAirlines()]).toEqual([
    query.startsWith('airline') ? ['VN', 'VJ'] : [],
    [],
  ])
})

test('a past search abroad fills in the international form, whichever is on show', async () => {
  const { home } = await openHome()
  // 05:00 UTC is noon in Vietnam, so the departure falls on `day` itself.
  const trip = { fromLocation: 'SGN', toLocation: 'BKK', departureDate: DateTime.parse(`${day}T05:00:00Z`) }
  await home.take({ ...trip, adult: 2, isInternational: true })
  expect(home.state.isInternational).toBe(true)
  expect(route(home.form)).toEqual(['SGN', 'BKK'])
  expect(home.form.state).toMatchObject({ departure: day, passengers: { adult: 2 } })
  // The domestic form still has the latest search that `load` put there.
  expect(route(home.formFor(false))).toEqual(['HAN', 'DAD'])
})

test('what the buyer has chosen meanwhile isn’t replaced by their latest search', async () => {
  const { add } = answerWith(...flights)
  const home = new FlightHome({ isInternational: false })
  add(
    http.get('*/flight/4.0/users/configs', () => {
      // Chosen while `load` waits for the config, hence before it fills anything in. The resolver
      // returns no response, so MSW passes the request on to the next handler that matches.
      home.form.change({ start: Airport.make({ code: 'HUI' }) })
    }),
  )
  await home.load()
  expect(route(home.form)).toEqual(['HUI', undefined])
})
