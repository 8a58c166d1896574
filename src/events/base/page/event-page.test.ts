/*
 * Loads event pages from a stubbed server and checks what EventPage shows, keeps, tracks and tells
 * the app. A test usually serves a layout, starts a page, changes the served answer, then reloads
 * or opens a second page under the same key. Layouts are kept on the device between pages, so the
 * tests use event keys of their own.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { StationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { takeUser } from '@/common/session/take-user'
import { type FakeHost, fakeHost } from '@/platform/host/fake-host'
import { EventPage } from './event-page'

let host: FakeHost
beforeEach(() => {
  host = fakeHost({ '/channel/main': { actionTrackingEvent: null, actionChooseQestra: null } })
  takeUser({ user_id: '1', access_token: 'mai' })
})
// The session is shared by the tests; a station left behind would go along with the next test's
// requests.
afterEach(() => {
  session.user.update(undefined)
  session.station.update(undefined)
})

const text = (name: string, data: object = {}) => ({ type: 'text_title', data: { text: name, ...data } })

/** Serves one page, whose blocks may change. */
function serve(...layout: object[]) {
  // The handlers read this object at each request, so a test changes the next answer by changing
  // its members.
  const served = { layout, status: 200 }
  const { requests } = answerWith(
    http.post('*/event/korvel/:key/info/', () =>
      HttpResponse.json({ info: {}, layout: served.layout }, { status: served.status }),
    ),
    http.get('*/event/info/su-kien/:key', () =>
      HttpResponse.json({ result: { data: { name: 'Tết' }, meta_data: { webView: null } } }),
    ),
  )
  // Only the layout is asked for by POST; the title's GET is left out of the count.
  return { served, sent: () => requests.filter(({ method }) => method === 'POST') }
}

const textsOf = ({ state }: EventPage) => state.content?.blocks.map(({ layout }) => layout.data.text)
const trackedIn = ({ callsOf }: FakeHost) =>
  callsOf('actionTrackingEvent').map((call) => (call as [{ sourceName: string }])[0].sourceName)

test('asks as the signed-in buyer, with the parameters of the address and the station', async () => {
  session.station.update(StationInfo.make({ stationCode: 'Q1', name: 'Quầy 1' }))
  const { sent } = serve(text('A'))
  const page = new EventPage({ eventKey: 'tet', url: 'https://zorvo.example/su-kien/tet?device=web&utm=X#a' })
  await page.start()
  // The address's parameters are spread last into the body, so its "web" replaces the default
  // device. The fragment isn't sent.
  expect(sent()).toMatchObject([
    { headers: { authorization: 'mai' }, body: { device: 'web', station: 'Quầy 1', utm: 'X' } },
  ])
  // The title comes from a request of its own and may arrive after start is done, hence the poll.
  await expect.poll(() => page.state).toMatchObject({ title: 'Tết', isWebPage: false, loads: 1 })
})

test('shows what it showed last until the server answers; a failure leaves it there', async () => {
  const { served } = serve(text('old'))
  // This first page is there only to leave a layout behind for the next one with the same key.
  await new EventPage({ eventKey: 'kept' }).start()

  served.status = 502
  const page = new EventPage({ eventKey: 'kept' })
  const failed = vi.fn()
  page.reloadFailed.listen(failed)
  await page.start()
  expect(textsOf(page)).toEqual(['old'])
  // Kept content doesn't count as a load, and with something to show the failure is told by the
  // signal instead of the state.
  expect(page.state).toMatchObject({ loads: 0, hasFailed: false })
  expect(failed).toHaveBeenCalledOnce()

  Object.assign(served, { status: 200, layout: [text('new')] })
  await page.reload()
  expect(textsOf(page)).toEqual(['new'])
})

test('without anything to show, a failure is one until another try', async () => {
  const { served } = serve(text('A'))
  served.status = 404
  const page = new EventPage({ eventKey: 'lost' })
  await page.start()
  expect(page.state).toMatchObject({ hasFailed: true })
  expect(page.state.content).toBeUndefined()
  served.status = 200
  await page.reload()
  expect(page.state.hasFailed).toBe(false)
  expect(textsOf(page)).toEqual(['A'])
})

test('a page that is over is empty, and forgotten', async () => {
  const { served } = serve(text('A'))
  await new EventPage({ eventKey: 'over' }).start()
  served.layout = []
  const page = new EventPage({ eventKey: 'over' })
  await page.start()
  expect(textsOf(page)).toEqual([])
  served.status = 500
  const next = new EventPage({ eventKey: 'over' })
  // The server fails here, so a layout that was still kept would show; nothing does, because the
  // empty answer removed "A".
  await next.start()
  expect(next.state.content).toBeUndefined()
})

test('a new layout gives new keys only to the blocks that it changes', async () => {
  const { served } = serve(text('A'), text('B'), text('B'))
  const page = new EventPage({ eventKey: 'keys' })
  const keys = () => page.state.content?.blocks.map(({ key }) => key)
  await page.start()
  // The two "B" blocks are equal in content, yet each has a key of its own.
  const [a, b, b2] = keys() ?? []
  served.layout = [text('B'), text('C'), text('A'), text('B')]
  await page.reload()
  // Keys follow content, not place: "A" keeps its key in third place, the two "B" take theirs in
  // the old order, and only "C" gets a new number.
  expect(keys()).toEqual([b, expect.any(Number), a, b2])
  expect(new Set(keys()).size).toBe(4)
})

test('scrolls once to the block that the address names, the first of those with its hash', async () => {
  // Only timeouts are faked; the other timers and the clock go on as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  try {
    serve(text('A'), text('B', { hash: 'Deals' }), text('C', { hash: 'Deals' }))
    // The "%231" in the query decodes to "#1" and must not be taken for the fragment, which is
    // "Deals".
    const page = new EventPage({ eventKey: 'hash', url: 'https://zorvo.example/su-kien/hash?x=%231#Deals' })
    const wanted = vi.fn()
    page.blockWanted.listen(wanted)
    await page.start()
    // The scroll is due 1000 milliseconds after the start: nothing at 999, then it comes with the
    // next one.
    await vi.advanceTimersByTimeAsync(999)
    expect(wanted).not.toHaveBeenCalled()
    await vi.advanceTimersByTimeAsync(1)
    await page.reload()
    await vi.advanceTimersByTimeAsync(5000)
    // The place counts from 0, so 1 is "B"; "C" has the same hash but comes later. The reload
    // doesn't ask for the scroll again.
    expect(wanted).toHaveBeenCalledExactlyOnceWith(1)
    expect(page.scrollToHash('nowhere')).toBe(false)
  } finally {
    vi.useRealTimers()
  }
})

test('events that count once go out again after the page was loaded anew, and never for a kept page', async () => {
  serve(text('A'))
  // The layout handed over gives the page content before start, while no answer has been counted
  // yet.
  const page = new EventPage({ eventKey: 'seen', layout: '{"layout":[{"type":"text_title"}]}' })
  const see = () => page.trackOnce('impression', { block_name: 'text_title_1' })
  expect(page.state.content?.blocks).toHaveLength(1)
  see()
  await page.start()
  see()
  see()
  await page.reload()
  see()
  // Of four impressions two go out: the one before start is dropped, the third repeats the second,
  // and the reload lets the fourth through.
  await expect.poll(() => trackedIn(host)).toEqual(['view_event_template', 'impression', 'impression'])
})

test.each([
  [
    'tells the app of the station that the page has',
    'Quầy 2',
    { needsStation: false, station: { name: 'Quầy 2' } },
  ],
  ['asks for one where there is none', '', { needsStation: true }],
])('%s', async (_, name, expected) => {
  // An empty name makes data an empty text too, so the block names no station.
  const data = name && { station_code: 'Q2', station_name: name, station_full_address: 'Hà Nội' }
  serve({ type: 'select_zorvo_station', data })
  // The keys differ, "station1" and "station", so neither case finds the other's kept layout.
  const page = new EventPage({ eventKey: `station${name && 1}` })
  await page.start()
  expect(page.state).toMatchObject(expected)
  const told = { station_info: { station_code: 'Q2', name: 'Quầy 2', id: '', address: 'Hà Nội' } }
  await expect.poll(() => host.callsOf('actionChooseQestra')).toEqual(name ? [[told]] : [])
})
