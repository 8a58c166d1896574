/*
 * Runs the whole category page against mocked answers and checks both what the buyer sees and what
 * was asked of the server. Small builders make the categories and their products, and each test
 * opens the page through openCatalogue with the handlers it needs. Handlers that come first win;
 * one that returns undefined leaves the request to the next. The recorded queries prove paging,
 * lazy loading and reloading, which the screen alone wouldn't show.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openCatalogue } from 'sandbox/testing/open-catalogue'
import { expect, test, vi } from 'vitest'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'

/**
 * The params hold the id as c, which the product handler reads back, so each request and row can
 * be traced to its category. Entries in more win over the defaults.
 */
const category = (id: string, more: JsonObject = {}) => ({
  id,
  name: `Loại ${id}`,
  params: `c=${id}`,
  ...more,
})
const part = (id: string) => ({ id, name: `Phần ${id}`, params: `c=${id}` })
const tree = (...list: readonly JsonObject[]) => http.get('*/icon/list', () => ogAnswer({ list, algo: 'a1' }))

/** Three pages for each list, every answer with a session and a cursor of that list. */
const products = http.get('*/product/list', ({ request }) => {
  const query = new URL(request.url).searchParams
  const name = query.get('c')
  const page = Number(query.get('page'))
  // Pages 0, 1 and 2 hold 20 products, page 3 none, which is how a list learns of its end.
  const list = Array.from({ length: page < 3 ? 20 : 0 }, (_, place) => ({
    product_id: `${name}/${page}/${place}`,
    product_name: `Hàng ${name}`,
  }))
  // Session and cursor name the list and the page they came with, as sA30 and cA30 for page 0 of
  // A3. A value used for the wrong list or page is thus seen at once.
  return ogAnswer({
    ...{ list, api_session: `s${name}${page}`, next_cursor: `c${name}${page}` },
    meta_data: { share_link: `https://zorvo.example/${name}` },
  })
})

test('a link opens one part of a category; every list pages with its own session and cursor', async () => {
  const { screen, asked, eventsOf } = await openCatalogue(
    'danh-sach-san-pham?tab_id=A3&x=1',
    tree(
      category('A', { tabs: [part('A1'), part('A2'), part('A3')] }),
      category('L', { type: 'deeplink' }),
      category('B'),
    ),
    products,
  )
  // Gives one string for each request, with "-" for a parameter that wasn't sent, as "A3 0 - -".
  const requestsOf = (name: string) =>
    asked('/product/list', 'c', 'page', 'api_session', 'cursor').filter((query) => query.startsWith(name))
  /** Scrolls the list until so many of its pages were asked for. */
  const pageThrough = (name: string, count: number) =>
    vi.waitFor(() => {
      // Found anew at each attempt, since one scroll may not reach the end and the rows may have
      // been drawn again.
      const row = screen.getByText(`Hàng ${name}`).first().element()
      row.closest('.overflow-y-auto')?.scrollBy({ top: 900 })
      expect(requestsOf(name).length).toBeGreaterThanOrEqual(count)
    })
  // Builds the expected requests: for A3 "A3 0 - -", then "A3 1 sA30 cA30", then "A3 2 sA31 cA31".
  // Every page must carry what the page before it answered.
  const inOneSession = (name: string) =>
    requestsOf(name).map((_, page) =>
      page === 0 ? `${name} 0 - -` : `${name} ${page} s${name}${page - 1} c${name}${page - 1}`,
    )

  await expect.element(screen.getByText('Hàng A3').first()).toBeVisible()
  await expect.element(screen.getByRole('tab', { name: 'Phần A3' })).toHaveAttribute('aria-selected', 'true')
  // Categories of the type deeplink get no tab.
  expect(screen.getByRole('tab', { name: 'Loại L' }).query()).toBeNull()
  // The link's parameters go out twice in one request: singly, here x, and together as url_params.
  expect(asked('/icon/list', 'x', 'url_params')).toEqual(['1 tab_id=A3&x=1'])

  await pageThrough('A3', 2)
  await screen.getByRole('tab', { name: 'Loại B' }).click()
  await pageThrough('B', 3)
  // Scrolling may have asked for more than two pages by now, so the next step counts from here.
  const before = requestsOf('A3').length
  await screen.getByRole('tab', { name: 'Loại A' }).click()
  await pageThrough('A3', before + 1)
  // Had coming back loaded the list anew, a second "A3 0 - -" would stand among these.
  expect(requestsOf('A3')).toEqual(inOneSession('A3'))
  expect(requestsOf('B')).toEqual(inOneSession('B'))
  expect(asked('/product/list', 'source_icon', 'source_sub_icon_id')[0]).toBe('Loại A A3')

  // The fourth request is the empty page 3, which ends the list.
  await pageThrough('A3', 4)
  // After the last page the store's feed goes on.
  await vi.waitFor(() => expect(asked('/product/feed', 'page_id')[0]).toBe('og_listing'))
  // A tap is reported once, as header; the move of the pages that follows it mustn't count as a
  // swipe too.
  expect((await eventsOf('og_change_tab')).map(({ icon_id, type }) => `${icon_id} ${type}`)).toEqual([
    'B header',
    'A header',
  ])
})

test('the categories begin at the icon that led there, in the buyer’s region', async () => {
  const { screen, asked } = await openCatalogue(
    'danh-sach-san-pham?icon_id=B',
    tree(category('A'), category('B')),
    products,
  )
  await expect.element(screen.getByText('Hàng B').first()).toBeVisible()
  await expect.element(screen.getByRole('tab', { name: 'Loại B' })).toHaveAttribute('aria-selected', 'true')
  // A comes first in the tree, yet its products aren't asked for, because nobody has looked at it.
  expect(asked('/product/list', 'c')).toEqual(['B'])
  // The link names no region, so the one of the buyer's station is added.
  expect(asked('/icon/list', 'region_id')).toEqual(['1'])
})

test('a later page that fails takes the whole list’s place; it begins anew', async () => {
  // Read by the handler at each request, so the test can mend the server midway.
  let isBroken = true
  const { screen, asked } = await openCatalogue(
    'danh-sach-san-pham',
    tree(category('A')),
    http.get('*/product/list', ({ request }) =>
      isBroken && !request.url.includes('page=0') ? HttpResponse.error() : undefined,
    ),
    products,
  )
  await expect.element(screen.getByText('Hàng A').first()).toBeVisible()
  const retry = screen.getByRole('button', { name: 'Thử lại' })
  await vi.waitFor(() => {
    screen.container.querySelector('[role=tabpanel] .overflow-y-auto')?.scrollBy({ top: 900 })
    expect(retry.query()).not.toBeNull()
  })
  expect(screen.getByText('Hàng A').query()).toBeNull()
  isBroken = false
  await retry.click()
  await expect.element(screen.getByText('Hàng A').first()).toBeVisible()
  // The failed page 1 is followed by page 0 without a cursor. Only three are compared, as the new
  // list may already have gone on to further pages.
  expect(asked('/product/list', 'page', 'cursor').slice(0, 3)).toEqual(['0 -', '1 cA0', '0 -'])
})

// C is never opened and must not appear in any of the requests.
test('a login loads the present list anew, and the others when they are looked at again', async () => {
  const { screen, asked } = await openCatalogue(
    'danh-sach-san-pham',
    tree(category('A'), category('B'), category('C')),
    products,
  )
  await expect.element(screen.getByText('Hàng A').first()).toBeVisible()
  await screen.getByRole('tab', { name: 'Loại B' }).click()
  await expect.element(screen.getByText('Hàng B').first()).toBeVisible()
  pubSub.syncDataAfterLoggedIn.send()
  // Only B, the list in view, is loaded again at once.
  await vi.waitFor(() => expect(asked('/product/list', 'c')).toEqual(['A', 'B', 'B']))
  await screen.getByRole('tab', { name: 'Loại A' }).click()
  // The login made the bloc forget that A was loaded, so looking at it asks again.
  await vi.waitFor(() => expect(asked('/product/list', 'c')).toEqual(['A', 'B', 'B', 'A']))
})

test('a category that is chosen in the search is shown in its tab', async () => {
  const groups = [{ title: 'Nhóm', icons: [category('B')] }]
  const { screen, eventsOf } = await openCatalogue(
    'danh-sach-san-pham',
    tree(category('A'), category('B')),
    http.get('*/icon/group', () => ogAnswer({ list: groups })),
    products,
  )
  await screen.getByRole('button', { name: 'Tìm sản phẩm' }).click()
  await expect.element(screen.getByRole('searchbox')).toBeVisible()
  await screen.getByRole('button', { name: 'Danh mục' }).last().click()
  await screen.getByRole('dialog').getByRole('button', { name: 'Loại B' }).click()
  await expect.element(screen.getByText('Hàng B').first()).toBeVisible()
  // The search has left the stack and the category opened no page of its own.
  expect(rootNavigator.state.map(({ name }) => name)).toEqual([undefined, 'ogListing'])
  // The menu's choice counts once, without a swipe for the movement it causes.
  expect((await eventsOf('og_change_tab')).map(({ type }) => type)).toEqual(['menu_popup'])
})

test('without categories the page says so; what the server says of an error stands there, too', async () => {
  const { screen } = await openCatalogue('danh-sach-san-pham', tree())
  await expect.element(screen.getByText('Grelby đang cập nhật hàng hóa')).toBeVisible()
  await screen.unmount()

  // A request that fails outright brings no words of the server, hence the general message with
  // its button.
  const failed = await openCatalogue(
    'danh-sach-san-pham',
    http.get('*/icon/list', () => HttpResponse.error()),
    products,
  )
  await expect.element(failed.screen.getByText('Không tải được dữ liệu.')).toBeVisible()
  // This answer succeeds as a request, but its error_info leads to the same failure state, now
  // with the server's text.
  failed.answerNow(
    http.get('*/icon/list', () => ogAnswer({ error_info: { title: 'Chợ nghỉ', description: 'Mai nhé' } })),
  )
  await failed.screen.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(failed.screen.getByText('Chợ nghỉ')).toBeVisible()
})

test('another station brings other products, and ends an error; from outside, back leads home', async () => {
  const atNewStation = (request: Request) => request.url.includes('station_code=HN2')
  // The categories fail until requests carry HN2. The validation offers HN2 only to the old
  // station and nothing to the new one, so the check that follows the change finds no more to do.
  const { screen } = await openCatalogue(
    'danh-sach-san-pham?is_from_deeplink=1',
    http.get('*/icon/list', ({ request }) => (atNewStation(request) ? undefined : HttpResponse.error())),
    tree(category('A')),
    products,
    http.get('*/qestras/validation', ({ request }) =>
      ogAnswer(
        atNewStation(request) ? {} : { sync_station: { code: 'HN2', name: 'Trạm 2', region_id: '1' } },
      ),
    ),
  )
  await expect.element(screen.getByText('Đổi điểm nhận hàng thành công.')).toBeVisible()
  await expect.element(screen.getByText('Hàng A').first()).toBeVisible()
  rootNavigator.back()
  // The link came from outside, so back opens the store's home in place of leaving it.
  await vi.waitFor(() => expect(rootNavigator.state.map(({ name }) => name)).toEqual([undefined, 'ogHomeV2']))
})
