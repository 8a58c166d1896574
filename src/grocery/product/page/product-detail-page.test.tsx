/*
 * Runs the whole product page in a browser against mocked endpoints, and checks what the buyer
 * sees, what the server is told and where back leads. Tests open the page through openProduct,
 * which puts their own answers ahead of the sample store's, and then read the recorded requests or
 * the host's calls. Cart, station and navigator are shared by all tests, so they are reset before
 * each one.
 */
import { HttpResponse, http } from 'msw'
import cart from 'sandbox/answers/grocery/cart'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { findGoods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import productDetail from 'sandbox/answers/grocery/product-detail'
import shared from 'sandbox/answers/grocery/shared'
import { answerWith, type SentRequest } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { allQuantitiesSent } from '@/grocery/base/cart/quantity-requests'
import { savedCart } from '@/grocery/base/cart/saved-cart'
import { totalItems } from '@/grocery/base/cart/saved-cart-totals'
import { startFeatures } from '@/grocery/base/core/start-features'
import { type ArgumentsOf, openPage } from '@/grocery/base/grocery-pages'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

// Awaited at the top of the module, so the features have started before the first test runs.
await startFeatures()

// Both sides of the cart are emptied: quantitiesInCart is what the mocked server answers from,
// savedCart is what the app remembers. The navigator starts with a home page at its bottom, which
// is why the stacks expected below begin with ogHomeV2.
beforeEach(() => {
  quantitiesInCart.clear()
  savedCart.update({ products: new Map(), selected: new Map() })
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN0042', regionId: '1' }))
  rootNavigator.restart(<p>Danh sách</p>, { name: 'ogHomeV2' })
})

// A quantity still on its way would otherwise count in the next test.
afterEach(allQuantitiesSent)

const page = 'ogProductDetail'
/**
 * Takes the first match. A name that matches nothing gives '' and no error here, so a misspelt
 * name shows up only later, as a product that isn't found.
 */
const idOf = (name: string) => findGoods(name)[0]?.product_id ?? ''

/** Answers a product with other members than the sample store's. */
const detailOf = (members: () => JsonObject) =>
  http.get('*/product/:id/detail', ({ params }) =>
    ogAnswer({
      product_id: params.id,
      product_name: 'Táo đỏ',
      product_hash: `hash-${params.id}`,
      quantity: '50',
      price: '9000',
      final_price: '9000',
      quantity_in_cart: String(quantitiesInCart.get(String(params.id)) ?? 0),
      ...members(),
    }),
  )

/**
 * Handlers are tried in order, so the given answers win over the sample ones for the same path.
 * One that returns undefined passes the request on to the next handler.
 */
async function openProduct(
  name: string,
  args: Partial<ArgumentsOf<'ogProductDetail'>> = {},
  ...answers: Parameters<typeof answerWith>
) {
  // Pictures get a 404 and the feed an empty list, so that no test depends on either.
  const { requests } = answerWith(
    ...answers,
    ...productDetail,
    ...cart,
    ...shared,
    http.get('https://pictures.zorvo.example/*', () => new HttpResponse(null, { status: 404 })),
    http.get('*/product/feed', () => ogAnswer({ list: [] })),
  )
  const screen = await render(
    <div className="relative h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // Opening isn't awaited. The locators made next are only descriptions, looked up when they are
  // used, so they may be made before the page is drawn.
  void openPage('ogProductDetail', { productId: idOf(name), ...args })
  const bar = screen.getByRole('region', { name: 'Mua sản phẩm' })
  return { screen, requests, bar, quantity: bar.getByLabelText('Số lượng') }
}

/** Which quantities the server was told. */
const sentQuantities = (requests: readonly SentRequest[]) =>
  requests
    .filter(({ method, url }) => method === 'POST' && url.endsWith('/cart'))
    .map(({ body }) => readMap(readMap(body).item))
    .map(({ product_id, quantity }) => [product_id, quantity])

test('three units stay when the flash sale ends and the page loads anew', async () => {
  // The members are asked for at each request, so loads counts the page's loads. Only the first
  // answer has a banner, with remaining_time '1'; when that runs out the page loads again, and the
  // second answer has no countdown that could start a third load.
  let loads = 0
  const banner = { background_image: 'data:,', remaining_time: '1' }
  const promotion = { promotion_remain: '9', buy_limit_remain: '9' }
  const sale = detailOf(() => ({
    promotion_info: { ...promotion, ...(loads++ === 0 && { banner }) },
  }))
  const { requests, bar, quantity } = await openProduct('tao do', { quantityInCart: 0 }, sale)
  await bar.getByRole('button', { name: 'Thêm vào giỏ' }).click()
  await bar.getByRole('button', { name: 'Thêm' }).click()
  await bar.getByRole('button', { name: 'Thêm' }).click()
  await expect.element(quantity).toHaveTextContent('3')
  await vi.waitFor(() => expect(loads).toBe(2))
  // Leaves time for the second answer to reach the page. Without the pause the check could pass
  // before an old quantity had the chance to replace the 3.
  await new Promise((resolve) => setTimeout(resolve, 400))
  await expect.element(quantity).toHaveTextContent('3')
  // Slow taps are told one by one.
  expect(sentQuantities(requests).at(-1)).toEqual([idOf('tao do'), 3])
})

test('a double tap puts one unit into an empty cart, though the way to the checkout appears under it', async () => {
  const { requests, bar, quantity } = await openProduct('tao do')
  const button = bar.getByRole('button', { name: 'Thêm vào giỏ' })
  await expect.element(button).toBeVisible()
  // The tap lies 40 px from the right edge, where the button to the checkout appears after the
  // first unit. The second tap of the pair thus falls on a spot that has just changed its meaning.
  await button.dblClick({ position: { x: button.element().clientWidth - 40, y: 20 } })
  await expect.element(bar.getByRole('button', { name: /^Đặt mua/ })).toBeVisible()
  await expect.element(quantity).toHaveTextContent('1')
  await vi.waitFor(() => expect(sentQuantities(requests)).toEqual([[idOf('tao do'), 1]]))
  // A request to verify-products would show that the second tap had begun the checkout.
  expect(requests.filter(({ url }) => url.includes('verify-products'))).toEqual([])
})

test('what was tapped last is sent when the buyer leaves, each product once', async () => {
  const { screen, requests, bar, quantity } = await openProduct('tao do')
  await bar.getByRole('button', { name: 'Thêm vào giỏ' }).click()
  await bar.getByRole('button', { name: 'Thêm' }).click()
  await bar.getByRole('button', { name: 'Thêm' }).click()
  await expect.element(quantity).toHaveTextContent('3')
  const add = (name: RegExp) =>
    screen.getByRole('article', { name }).getByRole('button', { name: 'Thêm vào giỏ' })
  // The elements are found first and then clicked through the DOM, without the waits of a
  // locator's click, so both taps and the way back follow each other at once.
  const buttons = [/Tôm thẻ/, /Trứng gà/].map((name) => add(name).element())
  for (const button of buttons) if (button instanceof HTMLElement) button.click()
  rootNavigator.back()

  // Gives the quantities sent for one product, in the order they were sent.
  const sentOf = (name: string) =>
    sentQuantities(requests).flatMap(([id, quantity]) => (id === idOf(name) ? [quantity] : []))
  await vi.waitFor(() => expect(sentOf('tao do').at(-1)).toBe(3))
  // Something that must not happen can't be waited for, so half a second is given for a needless
  // second request to turn up.
  await new Promise((resolve) => setTimeout(resolve, 500))
  expect([sentOf('tom the'), sentOf('trung ga')]).toEqual([[1], [1]])
  // Three apples and one of each suggested product: 3 + 1 + 1.
  expect(totalItems()).toBe(5)
})

// After the name come the page's arguments, the quantity the server holds and the quantities it
// should be told. A list that showed 2 while the server has 1 makes the page send 2. The same 2
// from a link or a banner is not taken over: the page shows 1 and sends nothing.
test.each<[string, Partial<ArgumentsOf<'ogProductDetail'>>, number, readonly number[]]>([
  ['a list that shows more than the server has', { quantityInCart: 2 }, 1, [2]],
  ['a list that shows as much', { quantityInCart: 1 }, 1, []],
  ['an old list that shows none', { quantityInCart: 0 }, 1, []],
  ['a link from outside', { quantityInCart: 2, isFromDeeplink: true }, 1, []],
  ['a banner', { quantityInCart: 2, isFromBanner: true }, 1, []],
])('%s: the cart is changed only where the buyer has changed it', async (_, args, inCart, sent) => {
  quantitiesInCart.set(idOf('tao do'), inCart)
  const { requests, quantity } = await openProduct('tao do', args)
  // What was sent is also what is shown; where nothing is sent it is the server's number. That
  // gives 2 for the first row and 1 for the others.
  await expect.element(quantity).toHaveTextContent(String(sent[0] ?? inCart))
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(sentQuantities(requests).map(([, quantity]) => quantity)).toEqual(sent)
})

test('pages of one product follow each other, those deep below only when they come up again', async () => {
  const { screen, bar } = await openProduct('tao do')
  await bar.getByRole('button', { name: 'Thêm vào giỏ' }).click()
  // Read from the DOM, because pages hidden with display: none are not found by their role.
  const pages = () => [...screen.container.querySelectorAll<HTMLElement>('[data-page] > main')]
  const shown = () =>
    pages().map((page) => page.querySelector('[aria-label="Mua sản phẩm"] output')?.textContent)
  // Kept from the first page, to see at the end that its scroll position has outlived the rest.
  const scroller = pages()[0]?.querySelector('.touch-pan-y')
  // A scroll can't go beyond the content, so the suggestions must be there before 300 px are asked
  // for.
  await expect.element(screen.getByRole('article', { name: /Trứng gà/ })).toBeInTheDocument()
  scroller?.scrollTo(0, 300)

  // Each round opens the same product once more. The length of the list counts the pages, two and
  // then three, and each of them must show the one unit in the cart.
  for (const quantities of [
    ['1', '1'],
    ['1', '1', '1'],
  ]) {
    void openPage('ogProductDetail', { productId: idOf('tao do') })
    await vi.waitFor(() => expect(shown()).toEqual(quantities))
  }
  // Only the page two below the top is hidden; the one directly below stays drawn.
  await vi.waitFor(() => expect(pages().map(({ style }) => style.display)).toEqual(['none', '', '']))
  pages()[2]?.querySelector<HTMLElement>('[aria-label="Mua sản phẩm"] [aria-label="Thêm"]')?.click()
  // The first page is left out, as it rests and needn't follow yet. The top page and the one under
  // it must both go from 1 to 2.
  await vi.waitFor(() => expect(shown().slice(1)).toEqual(['2', '2']))
  rootNavigator.pop()
  // With the top page gone, the first one lies directly below again and must have caught up with
  // the 2.
  await vi.waitFor(() => expect(shown()).toEqual(['2', '2']))
  expect(scroller?.scrollTop).toBe(300)
})

test('a product that can’t be loaded can be tried again', async () => {
  let isBroken = true
  // While broken it refuses. Afterwards it returns undefined, so the request falls through to the
  // sample store's answer and the retry succeeds.
  const answer = http.get('*/product/:id/detail', () => (isBroken ? ogRefusal('Lỗi') : undefined))
  const { screen } = await openProduct('tao do', {}, answer)
  await expect.element(screen.getByRole('heading', { name: 'Có lỗi xảy ra' })).toBeVisible()
  isBroken = false
  await screen.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(screen.getByRole('heading', { level: 1 })).toHaveTextContent('Táo đỏ')
})

// The last column says whether the button is barred. The warning's type comes as text or as a
// number, and both must be understood; of the three warnings only type '5' leaves the button open.
test.each<[string, JsonObject, string, boolean]>([
  ['sold out', { warning_info: { type: '1', title: 'Hết' } }, 'Hết hàng', true],
  ['without a station', { warning_info: { type: 2 } }, 'Thêm vào giỏ', true],
  ['ordered in advance, sold out for now', { warning_info: { type: '5' } }, 'Thêm vào giỏ', false],
  ['not sold from here', { disable_add_cart: '1' }, 'Thêm vào giỏ', true],
])('a product that is %s', async (_, members, label, isBarred) => {
  const { bar } = await openProduct(
    'tao do',
    {},
    detailOf(() => members),
  )
  const button = bar.getByRole('button', { name: label })
  if (isBarred) await expect.element(button).toBeDisabled()
  else await expect.element(button).toBeEnabled()
})

test('who takes more than there is, or than the offer allows, is told', async () => {
  // One of three units is in the cart already, and the offer has 1 left. The first tap makes 2,
  // which brings the popup and the price of 12.000đ. The next makes 3, all there is, and the last
  // is refused with the message, so the quantity stays 3.
  const members = {
    quantity: '3',
    quantity_in_cart: '1',
    promotion_info: { promotion_remain: '1', buy_limit_remain: '5' },
    base_promotion: { promotion_price: '12000' },
    over_buy_popup_text: 'Sản phẩm thêm vào tính giá thường.',
    exceeded_limit_message: { message: 'Chỉ còn 3 sản phẩm.' },
  }
  const { screen, bar } = await openProduct(
    'tao do',
    {},
    detailOf(() => members),
  )
  const more = bar.getByRole('button', { name: 'Thêm' })
  const price = screen.getByTestId('product_price_label')
  await expect.element(price).toHaveTextContent('9.000đ')
  await more.click()
  // The popup is closed first, so that it doesn't lie over the button for the next taps.
  await screen.getByRole('button', { name: 'Đã hiểu' }).click()
  await expect.element(price).toHaveTextContent('12.000đ')
  await more.click()
  await more.click()
  await expect.element(screen.getByText('Chỉ còn 3 sản phẩm.')).toBeVisible()
  await expect.element(bar.getByLabelText('Số lượng')).toHaveTextContent('3')
})

test('a view is counted once, with where the buyer came from', async () => {
  const host = fakeHost()
  const { screen } = await openProduct('tao do', {
    sourcePageId: 'og_search',
    sourcePosition: 3,
    sourceInfo: 'source_block_id=7',
  })
  await expect.element(screen.getByRole('heading', { level: 1 })).toBeVisible()
  const views = (await eventsAt(host)).filter(([, name]) => name === 'og_view_item')
  // toMatchObject compares the length of a list too, so a view counted twice would fail. The block
  // id 7 is taken out of sourceInfo, position 3 becomes the text '3', and the algo that nobody
  // gave is told as 'null'.
  expect(views).toMatchObject([
    ['firebase', 'og_view_item', { source_page_id: 'og_search', source_position: '3', source_block_id: '7' }],
    ['tolmiNow', 'og_view_item', { source_algo: 'null', product_name: 'Táo đỏ giòn ngọt khay 1kg' }],
  ])
})

test('the last picture seen in full stays on the page', async () => {
  const { screen } = await openProduct('tao do')
  const pictures = screen.getByRole('region', { name: 'Hình ảnh sản phẩm' })
  await pictures.getByRole('button', { name: /ảnh 1/ }).click()
  const view = screen.getByRole('region', { name: 'Xem ảnh sản phẩm' })
  const row = view.getByRole('list').first().element()
  // Two widths to the right is the third picture, hence 3/3.
  row.scrollLeft = 2 * row.clientWidth
  await expect.element(view.getByText('3/3')).toBeVisible()
  await view.getByRole('button', { name: 'Đóng' }).first().click()
  await expect.element(view).not.toBeInTheDocument()
  await expect.element(pictures.getByText('3/3')).toBeVisible()
})

// The last two columns are the stack after the tap and whether the host is told to close the
// screen. From an outside link a home takes the product's place, above the one from beforeEach, so
// there are two. Where the host closes the screen, the app's own stack stays as it was.
test.each<[string, Partial<ArgumentsOf<'ogProductDetail'>>, readonly (string | undefined)[], boolean]>([
  ['the page before', {}, ['ogHomeV2'], false],
  ['the home, from a link outside', { isFromDeeplink: true }, ['ogHomeV2', 'ogHomeV2'], false],
  ['the app’s search', { isFromDeeplink: true, sourcePageId: 'c2c_search' }, ['ogHomeV2', page], true],
  ['the livestream', { isFromDeeplink: true, isFromLivestream: true }, ['ogHomeV2', page], true],
])('back leads to %s', async (_, args, pages, isClosed) => {
  const host = fakeHost()
  const { screen } = await openProduct('tao do', args)
  await expect.element(screen.getByRole('heading', { level: 1 })).toBeVisible()
  await screen.getByRole('button', { name: 'Quay lại' }).click()
  expect(rootNavigator.state.map(({ name }) => name)).toEqual(pages)
  await vi.waitFor(() => expect(host.callsOf('actionCloseScreen')).toHaveLength(isClosed ? 1 : 0))
})

test('who comes by a link is asked for the age where the product needs it', async () => {
  const { screen } = await openProduct('bia lon', { isFromDeeplink: true })
  await screen.getByRole('button', { name: 'Để sau' }).click()
  await vi.waitFor(() => expect(rootNavigator.top?.name).toBe('ogHomeV2'))
  // Refusing puts a home in the product's place instead of stacking one on top of it.
  expect(rootNavigator.state).toHaveLength(2)
})

test('another pack takes the page’s place, with its way back', async () => {
  const host = fakeHost()
  const { screen } = await openProduct('sua tuoi', { isFromDeeplink: true, isFromLivestream: true })
  await screen.getByRole('button', { name: /Thùng 12/ }).click()
  // The product's name appears once, so the new pack has replaced the page.
  expect(rootNavigator.state.map(({ name }) => name)).toEqual(['ogHomeV2', page])
  // The old page may still be drawn beside the new one; last() picks the newer.
  await expect
    .element(screen.getByRole('button', { name: /Thùng 12/ }).last())
    .toHaveAttribute('aria-current')
  // The host closes the screen only if the new page has inherited the deep link and livestream
  // arguments.
  rootNavigator.back()
  await vi.waitFor(() => expect(host.callsOf('actionCloseScreen')).toHaveLength(1))
})
