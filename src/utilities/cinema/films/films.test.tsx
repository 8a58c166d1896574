/*
 * Walks through the film pages in a browser, with the network answered by msw handlers and the
 * native side by a fake host. Three of the tests come in by a link through `open`; the one about
 * showings puts its page on the navigator directly. The navigator and the location service are
 * shared between tests, so each test restarts the navigator, and the city is chosen anew before
 * each.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import catalogue from 'sandbox/answers/utilities/catalogue'
import orders from 'sandbox/answers/utilities/cinema-orders'
import cinemas from 'sandbox/answers/utilities/cinemas'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { readMap } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { locationService } from '../../base/location/location-service'
import { pageFor } from '../../entry'
import { Film } from '../film'

// Loads these modules beforehand, so that the time this takes doesn't use up the waiting time of
// the test that first opens such a page.
beforeAll(() =>
  Promise.all([
    import('../cinema-service'),
    import('./film-page'),
    import('./film-showings-page'),
    import('./cinemas-page'),
    import('../booking/ticket-choice-page'),
  ]),
)

let host: ReturnType<typeof fakeHost>
beforeEach(() => {
  host = fakeHost({
    '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } },
    '/launcher': { launch: true },
  })
  locationService.chooseLocation({ locationId: 2, cityName: 'Hà Nội' })
})

/**
 * A string must match the whole name, so "Hà Nội" doesn't find a longer name that contains it. A
 * regular expression sets its own bounds.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' })
/**
 * Success is told in the body: this answer and the failed one both have HTTP status 200, and
 * differ by `error.status`, 1 or 0.
 */
const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })
const failed = () => HttpResponse.json({ error: { status: 0, message: 'Rạp đang nghỉ' } })
/**
 * Reads the navigator anew at each call, so that `expect.poll` can wait for a page to come.
 */
const top = () => rootNavigator.state.at(-1)?.name

async function open(query: string) {
  const url = `https://zorvo.example/tien-ich/ve-xem-phim${query}`
  // The pages stand on the navigator before anything is drawn, so the first drawing already shows
  // them.
  rootNavigator.restart(await pageFor({ url }), { address: url })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
}

test('a film named by a link opens once, also when the films came at the second try', async () => {
  // msw takes the first handler that matches, and one marked `once` is passed over after its first
  // answer. So the first request for films fails, and the retry reaches the handlers behind it.
  answerWith(
    http.get('*/cinema/1.0/films', failed, { once: true }),
    ...[...buyer, ...help, ...redeem, ...catalogue, ...cinemas],
  )
  await open('/phim-301')
  await expect.element(page.getByText('Rạp đang nghỉ')).toBeVisible()
  await button('Thử lại').click()
  await expect.element(page.getByRole('heading', { name: 'Chuyến tàu ra vũ trụ', level: 1 })).toBeVisible()

  rootNavigator.pop()
  // The page below is back. Had the link opened its film a second time, `top()` would be "film" in
  // the check that follows.
  await expect.element(button('Chuyến tàu ra vũ trụ').first()).toBeInTheDocument()
  // A poster beside the middle one opens nothing.
  const posterOf = (name: string) => button(name).first().element() as HTMLElement
  // The element's own `click()` scrolls nothing, so the poster is still beside the middle, where
  // the carousel ignores a tap.
  posterOf('Chuyến tàu ra vũ trụ').click()
  expect(top()).not.toBe('film')
  posterOf('Rồng lửa trên sông Hồng').click()
  await expect.poll(top).toBe('film')
  // The app doesn't find the trailer's file: its page opens instead.
  await button('Xem giới thiệu phim').click()
  // The whole list of calls is compared, so a second launch would fail here too.
  await expect.poll(() => host.callsOf('launch')).toEqual([[{ url: expect.stringContaining('v=phim-thu') }]])
})

test('a buyer who leaves the location off comes to the showings all the same', async () => {
  answerWith(...[...buyer, ...help, ...redeem, ...catalogue, ...cinemas])
  fakeHost({ '/geolocator': { checkPermission: 0, isLocationServiceEnabled: false } })
  locationService.userAllowLocation = true
  await open('/phim-300')
  await expect.element(page.getByRole('heading', { level: 1, name: 'Rồng lửa trên sông Hồng' })).toBeVisible()
  await button('Đặt vé').last().click()
  // Closing the dialog must not end the booking: it goes on to the showings, for the city that was
  // chosen before the test.
  await page.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  await expect.poll(top).toBe('filmShowings')
  await expect.element(button('Hà Nội')).toBeVisible()
})

test('a showing leads to its tickets, unless it has begun', async () => {
  // `start` counts milliseconds from now: -60_000 is a minute ago and 3_600_000 an hour ahead. So
  // showing 1 has begun and showing 2 has not, whenever the test runs.
  const showing = (sessionId: number, start: number) => ({
    sessionId,
    sessionTime: new Date(Date.now() + start).toISOString(),
    versionId: 2,
  })
  const scheduleds = [showing(1, -60_000), showing(2, 3_600_000)]
  const chain = (pCinemaId: number, pCinemaName: string) => ({
    pCinemaId,
    pCinemaName,
    cinemas: [{ cinemaId: pCinemaId, cinemaName: `${pCinemaName} Bờ Hồ`, scheduleds }],
  })
  const { requests } = answerWith(
    http.post('*/films/scheduled_by_film', () =>
      good([
        { date: '2027-01-01', pCinemas: [] },
        { date: '2027-01-02', pCinemas: [chain(1, 'Sao Đêm'), chain(2, 'Màn Bạc')] },
      ]),
    ),
    ...[...buyer, ...help, ...orders],
  )
  const { default: FilmShowingsPage } = await import('./film-showings-page')
  rootNavigator.restart(<FilmShowingsPage film={Film.make({ id: '7', title: 'Mùa sen nở' })} />)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // The first day with showings is chosen by itself, the chain by the buyer.
  await button(/^Màn Bạc/).click()
  await expect.element(page.getByText('Sao Đêm Bờ Hồ')).not.toBeInTheDocument()
  // The longer name belongs to the cinema within the chain; its times are looked for after this
  // tap.
  await button(/^Màn Bạc Bờ Hồ/).click()
  // The times depend on when the test runs, so they are found by their form, such as "19:30". The
  // first is the showing that has begun, the last the one still to come.
  const times = page.getByRole('button', { name: /^\d\d:\d\d$/ })
  await times.first().click()
  await expect.element(page.getByText('Suất chiếu hiện tại đã hết hạn')).toBeVisible()
  await page.getByRole('dialog').getByRole('button', { name: 'Quay lại' }).click()
  const asked = () => requests.filter(({ url }) => url.endsWith('scheduled_by_film'))
  // One request came from opening the page, the other from leaving the dialog: a showing that has
  // expired makes the page ask for the showings again.
  await expect.poll(() => asked().length).toBe(2)
  expect(asked()[0]?.body).toMatchObject({ locationId: 2, filmId: '7' })

  // A locator searches anew at each use, so this finds a button in the list as it is drawn now.
  await times.last().click()
  await expect.poll(top).toBe('cinemaTicketChoice')
  await expect
    .poll(() => requests.find(({ url }) => url.endsWith('ticket_type'))?.body)
    .toEqual({ sessionId: 2 })
})

test('the cinemas are those of the last city, whichever answer comes last', async () => {
  // Replaced by the handler once city 2 is asked for; calling it then lets that answer go.
  let release = () => {}
  answerWith(
    http.post('*/cinema/1.0/cinemas', async ({ request }) => {
      const { locationId } = readMap(await request.json())
      if (locationId === 2) await new Promise<void>((resolve) => (release = resolve))
      return good([{ cinemaId: locationId, pCinemaId: 1, pCinemaName: `Rạp ở thành phố ${locationId}` }])
    }),
    ...[...buyer, ...help, ...catalogue],
  )
  await open('?screen=film_cinema_picker')
  await expect.element(button('Hà Nội')).toBeVisible()
  locationService.chooseLocation({ locationId: 3, cityName: 'Đà Nẵng' })
  await expect.element(page.getByText('Rạp ở thành phố 3')).toBeVisible()
  // City 2 is answered only now, after city 3 is already on the page: the late answer must not
  // replace it.
  release()
  // Gives the late answer time to arrive. Polling wouldn't do, since the checks below already hold
  // before it comes.
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(page.getByText(/^Rạp ở thành phố/).elements()).toHaveLength(1)
  expect(page.getByText('Rạp ở thành phố 3').elements()).toHaveLength(1)

  // They stay while the buyer is looked for.
  fakeHost({ '/geolocator': { getLastKnownPosition: () => new Promise(() => {}) } })
  locationService.userAllowLocation = true
  // Not awaited, because the position it asks for is a promise that never settles. That keeps the
  // search going while the cinemas are checked.
  void locationService.refreshUserLocation()
  await expect.element(page.getByText('Đang tìm...')).toBeVisible()
  expect(page.getByText('Rạp ở thành phố 3').elements()).toHaveLength(1)
})
