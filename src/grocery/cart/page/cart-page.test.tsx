/*
 * Drives the whole cart page in a real browser against a sandbox server and a fake host.
 * `openCart` fills the server's cart, opens the page over a home page and returns locators, the
 * recorded requests and a way to add answers later. Each test then taps as a buyer would and
 * checks both what is shown and what the server holds in `quantitiesInCart`. The stores are shared
 * by all tests, so they are reset before each one. Where the pause after a tap matters, the clock
 * is faked and moved by hand.
 */
import { HttpResponse, http, type RequestHandler } from 'msw'
import { isValidElement } from 'react'
import cartAnswers from 'sandbox/answers/grocery/cart'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { findGoods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import { hostState } from 'sandbox/host-state'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo, UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { productsBuyTogether } from '@/grocery/base/cart/buy-together'
import { CartVerifyCheckout } from '@/grocery/base/cart/cart-records'
import { savedCart } from '@/grocery/base/cart/saved-cart'
import { openPage } from '@/grocery/base/grocery-pages'
import { hideSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { fakeHost } from '@/platform/host/fake-host'
import { readMap } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { appInFront } from '@/platform/navigation/use-route'
import type { CartArguments } from './cart-page'

const account = { access_token: 'token', first_name: 'Mai', gender: '2' }
/**
 * The first match counts, here as in `row` below, so a name has to find the wanted product first.
 * Without a match the id is empty.
 */
const idOf = (name: string) => findGoods(name)[0]?.product_id ?? ''

// Both sides are emptied: the sandbox server's quantities, and the page's own saved cart with its
// offers. Otherwise ticks and products of one test would show up in the next.
beforeEach(() => {
  quantitiesInCart.clear()
  productsBuyTogether.update(new Map())
  savedCart.update({ products: new Map(), selected: new Map() })
  // This station keeps nothing cold.
  const { grelbyStation } = hostState.state
  // Without a user in the host's state, each test begins as a guest.
  hostState.update((state) => ({
    ...state,
    grelbyStation: { ...grelbyStation, is_support_cold_storage: '0' },
    user: undefined,
  }))
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN01' }))
  // Vitest runs a function that `beforeEach` returns after the test, so no message is left
  // standing for the next one.
  return hideSnackBar
})

/** The pages behind the cart aren't looked at here. */
const nothingElse = http.all('*', () => HttpResponse.error())

/** The page with these products, of a guest whom the host signs in when asked. */
async function openCart(
  cart: Record<string, number>,
  args: CartArguments = {},
  answers: readonly RequestHandler[] = [],
) {
  // Has to come before the page opens, so that its first reading of the cart finds these products.
  for (const [name, quantity] of Object.entries(cart)) quantitiesInCart.set(idOf(name), quantity)
  const host = fakeHost({
    '/channel/og': {
      actionLoginEvent: true,
      actionVerifyOTP: true,
      actionGetUserInfo: () => JSON.stringify(account),
    },
  })
  // MSW takes the first handler that matches: a test's own answers go before the shared ones, and
  // the one that matches everything has to stay last.
  const { requests, add } = answerWith(...answers, ...cartAnswers, nothingElse)
  // The home page lies underneath, so there is something to return to when the cart closes.
  rootNavigator.restart('Trang chủ', { name: 'ogHomeV2' })
  void openPage('CartPage', args)
  const screen = await render(
    <div className="relative h-812 overflow-hidden">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  const row = (name: string) => screen.getByRole('article', { name: findGoods(name)[0]?.product_name ?? '' })
  const toggle = (name: string) => row(name).getByRole('checkbox')
  return {
    host,
    screen,
    row,
    toggle,
    quantity: (name: string) => row(name).getByLabelText('Số lượng'),
    pay: screen.getByRole('button', { name: /^Đặt mua/ }),
    // The end of the address is compared, so `/cart` doesn't also count requests to `/cart/merge`
    // or `/cart/multi`.
    sent: (path: string) => requests.filter(({ method, url }) => method === 'POST' && url.endsWith(path)),
    add,
  }
}

/** What lies on top, and what it was opened with. */
function opened(): [name: string | undefined, args: Record<string, unknown>] {
  // The arguments are read from the props of the top page's React element. When there is no such
  // element they are an empty record, so a comparison fails instead of throwing.
  const { name, content } = rootNavigator.top ?? {}
  return [name, isValidElement(content) ? readMap(readMap(content.props).args) : {}]
}

test('the rows stand in their sections, and three quick taps send one request', async () => {
  const { screen, row, quantity, pay, sent } = await openCart({
    'Tôm thẻ': 1,
    'Chuối già': 1,
    'Cà phê': 1,
    'Nấm rơm': 1,
  })
  await expect.element(row('Chuối già')).toBeInTheDocument()
  const texts = () =>
    screen
      .getByRole('listitem')
      .elements()
      .map((item) => item.textContent ?? '')
  // Headings and rows are items of one list, so a single array checks both the sections and the
  // order within them.
  const order = ['ĐỔI ĐIỂM', 'Tôm thẻ', 'PHÙ HỢP', 'Chuối già', 'Cà phê', 'SẢN PHẨM NGỪNG BÁN', 'Nấm rơm']
  // One `true` is expected for each of the seven places. A missing item makes the left array too
  // short, and an extra one is looked up as `?` and gives `false`.
  expect(texts().map((text, place) => text.includes(order[place] ?? '?'))).toEqual(order.map(() => true))
  // Three of the four products count: the one in the last section can't be chosen.
  await expect.element(screen.getByText('Chọn tất cả (3)')).toBeVisible()
  await expect.element(pay).toHaveTextContent(/^Đặt mua$/)

  // No pause between taps is as long as the one after which the server hears of them.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  // The clock stands still during the taps, so each new number shows up before the pause has
  // ended.
  for (const units of ['2', '3', '4']) {
    await row('Chuối già').getByRole('button', { name: 'Thêm' }).click()
    await expect.element(quantity('Chuối già')).toHaveTextContent(units)
  }
  vi.advanceTimersByTime(300)
  // What the buyer wants more of is ticked.
  await expect.element(pay).toHaveTextContent('Đặt mua (4)')
  // One unit at first and three taps make 4.
  await expect.poll(() => quantitiesInCart.get(idOf('Chuối già'))).toBe(4)
  // The array has to match in length too, which proves that there was exactly one request. It
  // carries the final quantity, not a single step.
  expect(sent('/cart')).toMatchObject([{ body: { item: { product_id: idOf('Chuối già'), quantity: 4 } } }])
})

test('the heading covers the rows that pass below it', async () => {
  const { screen, row } = await openCart({ 'Chuối già': 1, 'Nấm rơm': 1 })
  const remove = row('Nấm rơm').getByRole('button', { name: 'Xóa sản phẩm' })
  await expect.element(remove).toBeInTheDocument()
  const heading = screen
    .getByText(/^Chọn tất cả/)
    .element()
    .closest('label')
  const [list, button] = [heading?.parentElement, remove.element()]
  // Room below the last row, without which the list might be too short to scroll that row up to
  // the heading.
  if (list) list.style.paddingBottom = '800px'
  button.scrollIntoView({ block: 'start' })
  const { left, top } = button.getBoundingClientRect()
  // Asks the browser what is topmost at a point 20 px right and 16 px down from the button's
  // corner. If the row were painted over the heading, this would find the button instead.
  expect(heading?.contains(document.elementFromPoint(left + 20, top + 16))).toBe(true)
})

test('a guest gets to the checkout by way of login, merge, phone check and a question', async () => {
  const { host, screen, row, toggle, pay, sent } = await openCart({ 'Cá hồi': 1, 'Chuối già': 2 })
  await toggle('Cá hồi').click()
  await toggle('Chuối già').click()
  await pay.click()
  const dialog = screen.getByRole('dialog', { name: 'Đơn hàng có sản phẩm đặt trước' })
  await expect.element(dialog).toBeVisible()
  // Only the calls for login and phone check are kept, in the order in which they were made; other
  // calls to the host don't matter here.
  const asked = host.calls.map(({ method }) => method).filter((method) => /Login|OTP/.test(method))
  expect([asked, sent('/cart/merge').length]).toEqual([['actionLoginEvent', 'actionVerifyOTP'], 1])
  // The last action stands first, and odd positions are the main ones.
  const buttons = dialog
    .getByRole('button')
    .elements()
    .map((button) => button.textContent)
  expect(buttons).toEqual(['Xem lại giỏ', 'Đặt chung'])

  await dialog.getByRole('button', { name: 'Xem lại giỏ' }).click()
  await expect.element(dialog).not.toBeInTheDocument()
  // Looking at the cart again ends this attempt without opening a page, and the next tap on the
  // pay button asks anew.
  expect(opened()[0]).toBe('CartPage')
  await expect.element(row('Chuối già')).toBeVisible()
  await pay.click()
  await dialog.getByRole('button', { name: 'Đặt chung' }).click()
  await expect.poll(() => opened()[0]).toBe('ogCheckout')
  // Both ticked products go along by their hashes. The reward lists are empty because nothing was
  // chosen there.
  expect(opened()[1]).toMatchObject({
    reqStationCode: 'HN01',
    productHashes: [`hash-${idOf('Cá hồi')}`, `hash-${idOf('Chuối già')}`],
    ref: 'og_cart',
    listRewardSelected: [],
    listRewardUnreceived: [],
    promotionProductSelected: [],
    addressId: '',
    isFromOnboarding: false,
  })
})

test('a refused quantity is taken back, and the buyer is told', async () => {
  const { screen, row, quantity, toggle, add } = await openCart({ 'Miếng rửa chén': 5, 'Bơ sáp': 1 })
  // Only gives the variable a value to start with: the promise's function runs at once and puts
  // the real one in its place.
  let answer = () => {}
  const isAwaited = new Promise<void>((resolve) => {
    answer = resolve
  })
  // Holds the request until `answer` is called. The handler then returns nothing, so MSW passes
  // the request on to the sandbox's own handler, which refuses 6 units.
  add(http.post('*/api/v1/cart', () => isAwaited))
  await toggle('Bơ sáp').click()
  await row('Miếng rửa chén').getByRole('button', { name: 'Thêm' }).click()
  // The sixth unit is shown while the server still hasn't answered.
  await expect.element(quantity('Miếng rửa chén')).toHaveTextContent('6')
  answer()
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Mỗi khách được mua tối đa 5 bộ')
  await expect.element(quantity('Miếng rửa chén')).toHaveTextContent('5')
  // Taking the quantity back must not cost another product its tick.
  await expect.element(toggle('Bơ sáp')).toBeChecked()
})

test('a failed merge is told; the cart stays as it is, and the next tap leads on', async () => {
  const { screen, toggle, pay, add } = await openCart({ 'Chuối già': 2 })
  // Fails a single time, so the second tap on the pay button meets the sandbox's usual answer.
  add(http.post('*/cart/merge', () => ogRefusal('Lỗi'), { once: true }))
  await toggle('Chuối già').click()
  await pay.click()
  // The general sentence is expected, although the refusal is made with a text of its own.
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Có lỗi xảy ra. Vui lòng thử lại.')
  await expect.element(pay).toHaveTextContent('Đặt mua (2)')
  await expect.element(toggle('Chuối già')).toBeChecked()
  await pay.click()
  await expect.poll(() => opened()[0]).toBe('ogCheckout')
})

test('without network the rows stay, and the server hears of what was tapped as soon as it can', async () => {
  const { screen, row, toggle, quantity, pay, add } = await openCart({ 'Chuối già': 1, 'Táo đỏ': 1 })
  session.user.update(UserInfo.read({ ...account, verify_checkout: '1' }))
  await toggle('Táo đỏ').click()
  let isOffline = true
  const failed: string[] = []
  add(
    http.all('*', ({ request }) => {
      // Returning `undefined` hands the request to the next handler, so turning `isOffline` off is
      // enough to bring the network back.
      if (!isOffline) return undefined
      failed.push(request.url)
      return HttpResponse.error()
    }),
  )
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  for (const _ of [1, 2]) await row('Chuối già').getByRole('button', { name: 'Thêm' }).click()
  // Ends the pause after the two taps, so their request goes out now and fails.
  vi.advanceTimersByTime(300)
  vi.useRealTimers()
  await expect.element(screen.getByText(/Giỏ hàng sẽ được cập nhật khi có mạng/)).toBeVisible()
  await pay.click()
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Có lỗi xảy ra. Vui lòng thử lại.')
  await expect.element(quantity('Chuối già')).toHaveTextContent('3')
  // Units are counted, not products: 3 of one and 1 of the other. The raised product was ticked by
  // the taps.
  await expect.element(pay).toHaveTextContent('Đặt mua (4)')
  await expect.poll(() => failed).toContainEqual(expect.stringMatching(/cart\/multi$/))
  // The page shows 3, but the server still holds 1, and no checkout has opened on that difference.
  expect([opened()[0], quantitiesInCart.get(idOf('Chuối già'))]).toEqual(['CartPage', 1])

  isOffline = false
  // A tap while `CartCheckout` is still busy with the last one is dropped, so the page has to come
  // to rest first.
  await expect.element(screen.getByRole('progressbar')).not.toBeInTheDocument()
  await pay.click()
  await expect.poll(() => opened()[0]).toBe('ogCheckout')
  // The stepper wasn't touched again: the 3 comes from the taps made without network.
  expect(quantitiesInCart.get(idOf('Chuối già'))).toBe(3)
})

test('who orders right after a tap gets what was tapped, also when the server has to be told twice', async () => {
  const { row, toggle, pay, add } = await openCart({ 'Chuối già': 1 })
  session.user.update(UserInfo.read({ ...account, verify_checkout: '1' }))
  await toggle('Chuối già').click()
  // Loses the first attempt only; a second one reaches the sandbox.
  add(http.post('*/api/v1/cart', () => HttpResponse.error(), { once: true }))
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await row('Chuối già').getByRole('button', { name: 'Thêm' }).click()
  // The pause hasn't run out, so the new quantity may still be waiting. `VerifyProductsEvent`
  // sends what waits and lets it settle before it has the products checked.
  await pay.click()
  await expect
    .poll(async () => {
      // What is due at once; the pause after a tap goes on.
      await vi.advanceTimersByTimeAsync(0)
      return opened()[0]
    })
    .toBe('ogCheckout')
  expect(quantitiesInCart.get(idOf('Chuối già'))).toBe(2)
})

test('a cart that can’t be read says so, and is read again when the buyer comes back', async () => {
  // Handed to `openCart` instead of being added later, since it has to meet the very first reading
  // of the cart.
  const failing = http.get('*/api/v1/cart', () => HttpResponse.error(), { once: true })
  const { screen, row } = await openCart({ 'Chuối già': 1 }, {}, [failing])
  await expect.element(screen.getByText('Không lấy được thông tin giỏ hàng')).toBeVisible()
  // Stands for leaving the app and coming back. `CartBloc.resume` reads the cart again because its
  // status is `failed`.
  appInFront.update(false)
  appInFront.update(true)
  await expect.element(row('Chuối già')).toBeVisible()
})

test('what has sold out can be taken out by the popup that another page was told', async () => {
  // `CartCheckout` has no case of its own for this value, so the server is asked what should
  // follow.
  const actions = [{ label: 'Xoá sản phẩm', value: 'remove-unavailable', position: 1 }]
  const cartPopup = { type: 'update', message: 'Một số sản phẩm đã hết hàng', action: actions }
  const cartVerifyData = CartVerifyCheckout.read({
    cart_popup: cartPopup,
    cart_product_messages: [{ hash: `hash-${idOf('Chuối già')}`, messages: ['Sắp hết hàng'] }],
  })
  const { screen, row } = await openCart({ 'Chuối già': 1, 'Nấm rơm': 1 }, { cartVerifyData })
  await expect.element(row('Chuối già')).toHaveTextContent('Sắp hết hàng')
  await screen.getByRole('button', { name: 'Xoá sản phẩm' }).click()
  // This message appears only when the cart has really been read again after the action, as
  // `loads` has to have grown.
  await expect.element(screen.getByText('Cập nhật giỏ hàng thành công')).toBeVisible()
  await expect.element(row('Nấm rơm')).not.toBeInTheDocument()
  await expect.element(screen.getByText(cartPopup.message)).not.toBeInTheDocument()
})

test('the page closes with its last product, when the buyer means it', async () => {
  const { screen, row } = await openCart({ 'Chuối già': 1 })
  // One unit less than 1 would take the product out, hence the question.
  await row('Chuối già').getByRole('button', { name: 'Bớt' }).click()
  const question = screen.getByRole('dialog', { name: 'Xác nhận' })
  await question.getByRole('button', { name: 'Bỏ qua' }).click()
  await expect.element(question).not.toBeInTheDocument()
  // This tap also shows that declining left the row in place.
  await row('Chuối già').getByRole('button', { name: 'Bớt' }).click()
  await question.getByRole('button', { name: 'Xóa' }).click()
  await expect.poll(() => opened()[0]).toBe('ogHomeV2')
  expect(quantitiesInCart.size).toBe(0)
})

test('who would lose an offer is asked first', async () => {
  const { screen, toggle, add } = await openCart({ 'Cà phê': 1, 'Chuối già': 1 })
  await toggle('Cà phê').click()
  // The server suggests a second product.
  await expect.element(screen.getByText('[Ưu đãi]')).toBeVisible()
  await toggle('Cà phê').click()
  const question = screen.getByText(/có muốn giữ giá ưu đãi không/)
  await expect.element(question).toHaveTextContent(/^Anh\/chị sẽ mất ưu đãi mua Bánh quy bơ với giá 29.000đ/)
  await screen.getByRole('button', { name: 'Giữ ưu đãi' }).click()
  await expect.element(question).not.toBeInTheDocument()
  // `SelectItemEvent` only asks and returns, so the tick was never taken away.
  await expect.element(toggle('Cà phê')).toBeChecked()

  await toggle('Cà phê').click()
  // The request succeeds but brings no items, just a warning. `CartBloc` shows the warning, still
  // gives up the offer, and then makes the change that the buyer asked for.
  const soldOut = { items: [], warning_message: 'Bánh quy bơ đã hết hàng' }
  add(http.post('*/api/v1/cart/multi', () => ogAnswer(soldOut)))
  await screen.getByRole('button', { name: 'Bỏ ưu đãi' }).click()
  await expect.element(screen.getByText(soldOut.warning_message)).toBeVisible()
  await expect.element(screen.getByText('[Ưu đãi]')).not.toBeInTheDocument()
  await expect.element(toggle('Cà phê')).not.toBeChecked()
})
