/*
 * Runs the campaign page and the feed page in a browser against answers made by msw handlers, and
 * checks both what the buyer sees and what the page asked for. `openCatalogue` opens a link with
 * the given handlers; its `asked` gives the chosen parameters of each matching request as one
 * string, with a dash for one that wasn't sent. `answerNow` brings in other handlers halfway
 * through a test, so that a retry can succeed after a failure.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openCatalogue } from 'sandbox/testing/open-catalogue'
import { expect, test, vi } from 'vitest'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'

/** Two pages for each tab, in a session that every answer renews; the server knows the tab by the parameters. */
function campaign(collection_info: JsonObject = {}) {
  // Counted for each call of `campaign()`, so a fresh handler starts over: its first answer
  // carries the session s1, its second s2.
  let answers = 0
  return http.get('*/product/:kind/list', ({ request }) => {
    const asked = new URL(request.url).searchParams
    // `url_params` is a query string inside a query string: from "x=1&tab=B" comes the tab B, and
    // without the parameter it is A.
    const chosen = new URLSearchParams(asked.get('url_params') ?? '').get('tab') ?? 'A'
    // Pages count from 0. Pages 0 and 1 have 20 products each and page 2 has none, which ends the
    // list.
    const page = Number(asked.get('page'))
    return ogAnswer({
      list: Array.from({ length: page < 2 ? 20 : 0 }, (_, place) => ({
        product_id: `${chosen}/${page}/${place}`,
        product_name: `Hàng ${chosen}`,
      })),
      ...{ api_session: `s${++answers}`, page_id: 'og_summer', user_type: 'new', collection_info },
      tabs: ['A', 'B'].map((name) => ({ name, params: `tab=${name}`, is_selected: name === chosen })),
    })
  })
}

const openPages = () => rootNavigator.state.map(({ name }) => name)

// The expected strings hold tag_id, tag_ids, station_code and page in that order. A campaign sends
// its tag as tag_ids and no station; a collection sends tag_id and the station. The page=3 of the
// second link must not get through: loading starts at page 0.
test.each([
  ['campaign?tag_id=12', '/v1/product/tag/list', '- 12 - 0'],
  ['bo-suu-tap?tag_id=12&page=3', '/v2/product/collection/list', '12 - HN1 0'],
])('%s asks for its products', async (link, path, query) => {
  const { screen, asked } = await openCatalogue(link, campaign())
  await expect.element(screen.getByText('Hàng A').first()).toBeVisible()
  expect(asked(path, 'tag_id', 'tag_ids', 'station_code', 'page')[0]).toBe(query)
})

test('a tab shows its own products in the same session; a login begins a new one in that tab', async () => {
  const { screen, asked, eventsOf } = await openCatalogue(
    'campaign?x=1&tab=A',
    campaign({ title: 'Hè mát lành', description: '<b>Giảm</b> đến 40%' }),
  )
  await expect.element(screen.getByRole('heading', { name: 'Hè mát lành' })).toBeVisible()
  await expect.element(screen.getByText('Giảm đến 40%')).toBeVisible()
  const tab = screen.getByRole('tab', { name: 'B' })
  await tab.click()
  await expect.element(screen.getByText('Hàng B').first()).toBeVisible()
  await expect.element(tab).toHaveAttribute('aria-selected', 'true')
  // A function, as the list of requests grows during the test and has to be read anew each time.
  const requests = () => asked('/tag/list', 'url_params', 'page', 'api_session')
  // Choosing B replaces only the tab in `url_params` and keeps x=1. The page starts again at 0,
  // while s1 from the first answer is sent along.
  expect(requests()).toEqual(['x=1&tab=A 0 -', 'x=1&tab=B 0 s1'])

  pubSub.syncDataAfterLoggedIn.send()
  // The third request still names tab B but has no session, so the server can open one for the
  // buyer who has now logged in.
  await vi.waitFor(() => expect(requests()[2]).toBe('x=1&tab=B 0 -'))
  // Three lists were loaded, yet the array must match in length too: one event for the whole
  // visit.
  expect(await eventsOf('og_event')).toMatchObject([{ page_id: 'og_summer', user_type: 'new' }])
})

test('behind the last product the store’s feed goes on', async () => {
  const { screen, asked } = await openCatalogue('campaign', campaign())
  await expect.element(screen.getByText('Hàng A').first()).toBeVisible()
  await vi.waitFor(() => {
    // Scrolls again at each attempt, since the list gets longer as pages arrive and one scroll of
    // 900 might not reach its end.
    screen.container.querySelector('.overflow-y-auto')?.scrollBy({ top: 900 })
    expect(asked('/product/feed', 'page_id')).toContain('og_summer')
  })
})

test('what can’t be loaded is tried again; a campaign that is over offers the feed, and a way home', async () => {
  const { screen, asked, answerNow } = await openCatalogue(
    'campaign',
    http.get('*/tag/list', () => HttpResponse.error()),
  )
  // A locator looks the text up at each use, so the same one serves for its absence now and its
  // presence after the retry.
  const cart = screen.getByText('Giỏ hàng')
  await expect.element(screen.getByText('Không tải được dữ liệu')).toBeVisible()
  expect(cart.query()).toBeNull()
  expect(asked('/product/feed')).toEqual([])

  // Sent inside `collection_info` of an answer that succeeds, unlike the network error above, and
  // this is what brings the payment bar and the feed.
  const error_info = { type: 'ended', title: 'Đã kết thúc', description: 'Hẹn chị mùa sau' }
  // Has to come before the click, which sends the next request.
  answerNow(campaign({ title: 'Hè mát lành', error_info }))
  await screen.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(screen.getByText('Đã kết thúc')).toBeVisible()
  await expect.element(screen.getByRole('heading', { name: 'Hè mát lành' })).toBeVisible()
  await expect.element(cart).toBeVisible()
  await expect.element(screen.getByRole('article').first()).toBeInTheDocument()
  await screen.getByRole('button', { name: 'Trang chủ' }).first().click()
  await vi.waitFor(() => expect(openPages()).toEqual(['ogHomeV2']))
})

test.each(['campaign?is_from_deeplink=true', 'feed?back_to_home=true'])(
  '%s: every way back leads to the home',
  async (link) => {
    const { screen } = await openCatalogue(link, campaign())
    await expect.element(screen.getByRole('article').first()).toBeVisible()
    rootNavigator.back()
    await vi.waitFor(() => expect(openPages()).toEqual(['ogHomeV2']))
  },
)

test('from outside the server may send the buyer to another station, whose products come then', async () => {
  // Once the request itself names HN2 the answer holds no `sync_station`. Otherwise the check that
  // follows a change would move the buyer again and again.
  const isAtNewStation = ({ url }: Request) => url.includes('station_code=HN2')
  const { screen, asked } = await openCatalogue(
    'bo-suu-tap?is_from_deeplink=true',
    campaign(),
    http.get('*/qestras/validation', ({ request }) =>
      ogAnswer(
        isAtNewStation(request) ? {} : { sync_station: { code: 'HN2', name: 'Trạm 2', region_id: '1' } },
      ),
    ),
  )
  await expect.element(screen.getByText('Đổi điểm nhận hàng thành công.')).toBeVisible()
  await expect.element(screen.getByText('Hàng A').first()).toBeVisible()
  // The first list is asked for without waiting for the station check, hence HN1 before HN2.
  expect(asked('/collection/list', 'station_code')).toEqual(['HN1', 'HN2'])
})

test('a feed has the title of its first page; one that fails is loaded again', async () => {
  const { screen, answerNow } = await openCatalogue(
    'feed?page_id=og_fresh',
    http.get('*/product/feed', () => HttpResponse.error()),
  )
  const retry = screen.getByRole('button', { name: 'Thử lại' })
  await expect.element(retry).toBeVisible()
  const apple = { type: 'product', data: { product_id: '1', product_name: 'Táo' } }
  answerNow(
    http.get('*/product/feed', ({ request }) => {
      const asked = new URL(request.url).searchParams
      // The first page gives the requested id as its title and later ones "Trang sau"; the heading
      // must still be og_fresh at the end.
      const isFirst = !asked.get('cursor')
      const text_name = isFirst ? asked.get('page_id') : 'Trang sau'
      return ogAnswer({ title: { text_name }, list: isFirst ? [apple] : [], next_cursor: '1' })
    }),
  )
  await retry.click()
  await expect.element(screen.getByRole('article', { name: 'Táo' })).toBeVisible()
  await expect.element(screen.getByText('Không còn sản phẩm nào')).toBeVisible()
  await expect.element(screen.getByRole('heading', { name: 'og_fresh' })).toBeVisible()
})
