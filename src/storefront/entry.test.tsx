/*
 * Drives the storefront in a browser as a buyer would, from the choice of a place to the shops,
 * the deals and the search for products. Each test begins with `world()`, which answers from the
 * sandbox and hands back the recorded `requests` and an `add` for handlers that go before the
 * sandbox's own. After that it finds things by role and label, so the Vietnamese texts are part of
 * what is checked. What went to the services is read from `requests`, which keeps growing while
 * the test runs.
 */
import { HttpResponse, http } from 'msw'
import addressBook from 'sandbox/answers/address/address-book'
import cart from 'sandbox/answers/common/cart'
import deals from 'sandbox/answers/common/nearby-deals'
import places from 'sandbox/answers/storefront/places'
import shops from 'sandbox/answers/storefront/shops'
import { answerWith } from 'sandbox/testing/answer-with'
import { openStorefront } from 'sandbox/testing/open-storefront'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { FoundAddress, saveSearchHistory } from '@/address/map/search/found-address'
import { getLatitude } from '@/common/session/local-location-manager'

const world = () => answerWith(...shops, ...deals, ...places, ...cart, ...addressBook)
const button = (name: string | RegExp) => page.getByRole('button', { name })
const tab = (name: string | RegExp) => page.getByRole('tab', { name })
const address = () => button(/^Giao hàng tới/)
/**
 * The scrolling element is found as the nearest ancestor of the tabs with the class
 * `overflow-y-auto`; the tests that scroll depend on that class.
 */
const scroller = () => page.getByRole('tablist').element().closest('.overflow-y-auto') as HTMLElement

/** The addresses that were asked for, by a part of their path. */
const asked = (requests: readonly { url: string }[], part: string) =>
  requests.map(({ url }) => new URL(url)).filter(({ pathname }) => pathname.includes(part))

/** A place as the grocery keeps it: it knows no coordinates. */
const keepPlace = (name: string) =>
  saveSearchHistory(FoundAddress.make({ name, address: `${name}, Hà Nội`, placeId: `og-${name}` }))

test('a buyer who hides their location chooses a place from the grocery, and another one later', async () => {
  const { requests, add } = world()
  let sendBanners = () => {}
  const held = new Promise<void>((resolve) => {
    sendBanners = resolve
  })
  // A handler that returns nothing lets msw go on to the next one that fits, so the sandbox's
  // banners come as usual, but not before `sendBanners` is called.
  add(http.get('*/banner/nearest-by-location', () => held.then(() => undefined)))
  await openStorefront({ isLocationAllowed: false })
  keepPlace('8 Tràng Thi')
  keepPlace('Không ai biết')
  await button('Nhập địa chỉ').last().click()

  // A place that can't be located is reported in an alert and leaves the session without
  // coordinates, which read as 0.
  await button(/^Không ai biết/).click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Chưa tìm được vị trí')
  expect(getLatitude()).toBe(0)

  await button(/^8 Tràng Thi/).click()
  await expect.element(address()).toHaveTextContent('8 Tràng Thi, Hà Nội')
  await expect.element(page.getByText('Tạp Hoá Cô Tư 8 Tràng Thi').first()).toBeVisible()

  // The header folds and the tabs change while the banners are still awaited.
  for (const top of [10, 20, 40, 80]) scroller().scrollTop = top
  await expect.element(button('Tìm kiếm').first()).toBeVisible()
  await tab(/^Nhà cửa/).click()
  await expect.element(page.getByText('Gốm Làng Cổ 8 Tràng Thi').last()).toBeVisible()
  sendBanners()
  await expect.element(button('Ưu đãi gần bạn').first()).toBeInTheDocument()
  // The banners arrive after the tab was chosen and must not take the buyer to another one.
  await expect.element(tab(/^Nhà cửa/)).toHaveAttribute('aria-selected', 'true')

  // Marks where the second address begins, so that `later` holds what was asked for from then on.
  const before = requests.length
  await address().click()
  await page.getByRole('searchbox').fill('hàng bài')
  await button(/^12 Hàng Bài/).click()
  await expect.element(address()).toHaveTextContent('12 Hàng Bài')
  await expect.element(page.getByText('Gốm Làng Cổ 12 Hàng Bài').last()).toBeVisible()
  await expect.element(tab(/^Nhà cửa/)).toHaveAttribute('aria-selected', 'true')
  const later = requests.slice(before)
  // One request to each service: the shown category is loaded anew for the new place, and the tabs
  // out of sight ask for nothing.
  for (const part of ['search-shop', 'ajax-product', 'nearest-by-location'])
    expect(asked(later, part), part).toHaveLength(1)
  expect(asked(later, 'search-shop')[0]?.searchParams.get('buyer_lat')).toBe('21.0243')
  // Counted over the whole test: neither choice of an address fetches the cart's total again.
  expect(asked(requests, 'cart/total')).toHaveLength(1)
})

test('an own address is pinned on the map first, and holds though the address book refuses the pin', async () => {
  const { requests, add } = world()
  // Saving the pin fails with a 500, yet the chosen place must still count as the buyer's.
  add(http.put('*/checkout/customer-address/:id', () => new HttpResponse(null, { status: 500 })))
  await openStorefront({ isLocationAllowed: false })
  await button('Nhập địa chỉ').last().click()
  await button(/^Nguyễn Thị Mai.*Giảng Võ/).click()
  await button('Từ chối').click()
  await button('Xác nhận vị trí').click()
  await expect.element(address()).toHaveTextContent('31 Giảng Võ')
  // Three digits allow a difference below 0.0005 degrees: 21.0284 would pass, 21.0293 would not.
  expect(getLatitude()).toBeCloseTo(21.0287, 3)
  // The pin is sent once and not tried again after the refusal.
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1)
})

test('what fails can be tried again, and a failed page leaves the shops before it', async () => {
  const { add } = world()
  // With `once` the handler is used up by its first request, so a retry gets the sandbox's answer.
  // To fail again, as for the second page below, it has to be added again.
  const failing = (path: string) =>
    add(http.get(path, () => new HttpResponse(null, { status: 502 }), { once: true }))
  failing('*/category/list-shop-tavix')
  failing('*/shop/search-shop')
  const host = await openStorefront({ link: 'https://zorvo.example/shop-tavix?nganh-hang=30' })
  // The first retry loads the categories, the second the shops. The category named by
  // `nganh-hang=30` has to outlive the first failure, or another tab would be selected.
  await button('Thử lại').click()
  await expect.element(tab('Ăn vặt')).toHaveAttribute('aria-selected', 'true')
  await button('Thử lại').click()
  const list = page.getByRole('list', { name: 'Shop gần bạn' })
  await expect.poll(() => list.getByRole('article').elements()).toHaveLength(10)

  failing('*/shop/search-shop')
  // Setting `scrollTop` fires a scroll event but no wheel event, so one is dispatched before it,
  // as a buyer's own scrolling would.
  const scrollOn = () => {
    scroller().dispatchEvent(new WheelEvent('wheel', { deltaY: 100 }))
    scroller().scrollTop = scroller().scrollHeight
  }
  scrollOn()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Không tải được dữ liệu')
  // The ten shops of the first page stay beside the error, and the retry adds to them.
  expect(list.getByRole('article').elements()).toHaveLength(10)
  await button('Thử lại').click()
  await expect.poll(() => list.getByRole('article').elements().length).toBeGreaterThan(10)

  await list.getByRole('article').first().getByRole('button').first().click()
  // `callsOf` gives one list of arguments per call: a single tap makes one call with one object.
  await expect
    .poll(() => host.callsOf('actionDeepLink'))
    .toEqual([[{ url: 'https://zorvo.example/shop/30-0' }]])
  // No shops are found for this category, so the notice stands in their place and its button leads
  // to the choice of an address.
  await tab('Quà tặng').click()
  await button('Tìm với địa chỉ khác').click()
  await expect.element(page.getByRole('heading', { name: 'Nhập địa chỉ' })).toBeVisible()
})

test('products are looked for by words that stay, without the shops that are shown already', async () => {
  const { requests } = world()
  await openStorefront()
  await expect.element(address()).toHaveTextContent('Nhà của Mai')
  await button('Tìm kiếm sản phẩm gần bạn').click()
  const field = page.getByRole('searchbox')
  // Blanks alone start no search; if they did, the exact list of searches below would hold one
  // more.
  await field.fill('  ')
  await field.element().dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  await field.fill('a')
  await field.element().dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  const results = page.getByRole('list', { name: 'Kết quả' })
  await expect.element(results.getByRole('article').first()).toBeVisible()

  await button('Sắp xếp: Đề cử').click()
  await page.getByRole('radio', { name: 'Shop gần nhất' }).click()
  await expect.element(button('Sắp xếp: Shop gần nhất')).toBeVisible()
  await expect.element(results.getByRole('article').first()).toBeVisible()
  // Splitting an empty text gives one empty part, so `filter(Boolean)` is what makes no ids count
  // as 0 and not as 1.
  const searches = () =>
    asked(requests, 'product/search').map(({ searchParams: query }) => [
      query.get('product_name'),
      query.get('sort_type'),
      query.get('page_index'),
      query.get('exclude_ids')?.split(',').filter(Boolean).length,
    ])
  // Scrolls again on each try until the third search is sent, since a single scroll may come
  // before the list is ready for it.
  await vi.waitFor(() => {
    const pageScroller = results.element().closest('.overflow-y-auto') as HTMLElement
    pageScroller.dispatchEvent(new WheelEvent('wheel', { deltaY: 100 }))
    pageScroller.scrollTop = pageScroller.scrollHeight
    expect(searches()).toHaveLength(3)
  })
  // A new order starts again at page 0 with nothing excluded; its second page names the 40 ids
  // that the first one brought.
  expect(searches()).toEqual([
    ['a', 'up_desc', '0', 0],
    ['a', 'near_by_desc', '0', 0],
    ['a', 'near_by_desc', '1', 40],
  ])

  await button('Xoá').click()
  await expect.element(page.getByText('TÌM KIẾM GẦN ĐÂY')).toBeVisible()
  // A name otherwise matches by any part of it, and a lone `a` occurs in other labels too.
  await page.getByRole('button', { name: 'a', exact: true }).click()
  await expect.element(field).toHaveValue('a')
  // A slow machine scrolls on to further pages.
  await expect.poll(() => searches().filter(([, , page]) => page === '0')).toHaveLength(3)
})
