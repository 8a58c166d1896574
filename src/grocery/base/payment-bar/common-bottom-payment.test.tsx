/*
 * Runs the payment bar in a browser, on the app's own navigator and with the real path from a tap
 * to the checkout. Three ends of that path are in the tests' hands: the cart is written straight
 * into its state, the step before the checkout is a mock, and the server's check of the products
 * hangs until a test answers it. What came of a tap is read from the top page, the mock's calls
 * and the recorded requests. Cart, session and navigator are shared, so whatever a test depends on
 * has to be set before it opens its page.
 */
import { http } from 'msw'
import { isValidElement } from 'react'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { readMap } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { savedCart } from '../cart/saved-cart'
import { hideSnackBar } from '../ui/show-snack-bar'
import { CommonBottomPayment } from './common-bottom-payment'
import { preCheckout } from './pre-checkout'

const prepareToCheckout = vi.fn()

beforeEach(() => {
  // Also drops one-time answers such as 'login_failed', which would otherwise reach the next test.
  prepareToCheckout.mockReset()
  // 'on_verify_promotion' is the one answer after which startCheckout asks the server to check the
  // products. The second call, with false, gets undefined, as if the checkout had been opened.
  prepareToCheckout.mockImplementation(async ({ isVerifyPromotion }) =>
    isVerifyPromotion ? 'on_verify_promotion' : undefined,
  )
  preCheckout.update({ prepareToCheckout })
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  // Vitest runs a returned function after the test, so no message stays on the screen for the next
  // one.
  return hideSnackBar
})

/** So many units in the cart, and how many of them are ticked. */
function fillCart(units: number, ticked = units) {
  // One price for every unit: 2 ticked ones make 50.000đ, 100 make 2.500.000đ.
  const price = 25_000
  const line = { id: '1', hash: 'h1', cartType: '', finalPrice: price, prices: [], isFridgeProduct: false }
  const entry = { hash: 'h1', quantity: ticked, totalPrice: ticked * price, productType: 0 }
  // Zero leaves a map empty instead of storing a quantity of 0. So fillCart(3, 0) has a product in
  // the cart and nothing selected.
  savedCart.update({
    products: new Map(units > 0 ? [['1', { ...line, quantityInCart: units }]] : []),
    selected: new Map(
      ticked > 0 ? [['1', { ...entry, isPreOrder: false, isItemFridge: false, cartType: '' }]] : [],
    ),
  })
}

/**
 * Puts a page with the bar above the home. The bar's own loading and the voucher are off, so that
 * the cart stays as the test filled it; `bar` can override each of these props.
 */
async function openPage(bar: Partial<Parameters<typeof CommonBottomPayment>[0]> = {}) {
  // Reads `unread` at each call, so a test can change the number while the page is open.
  const host = fakeHost({ '/channel/og': { getChatBotGrelbyUnread: () => ({ unread_number: unread }) } })
  let answer = (_: object) => {}
  // Settles once: the first answer also serves later checks, and one given before the request
  // arrives isn't lost.
  const verification = new Promise<object>((resolve) => {
    answer = resolve
  })
  const { requests } = answerWith(
    http.post('*/cart/verify-products-checkout', async () => {
      const data = await verification
      // An object with the key `refused` becomes a refusal with the message "Lỗi"; any other is
      // sent as the data of a good answer.
      return 'refused' in data ? ogRefusal('Lỗi') : ogAnswer(data)
    }),
  )
  const page = (
    <div className="flex size-full flex-col justify-end">
      <CommonBottomPayment
        pageId="og_listing"
        urlParams="utm=1"
        isLoadDataOnInit={false}
        isHideVoucherSuggestion
        {...bar}
      />
    </div>
  )
  // The home lies below, so that going back from the page leads somewhere.
  rootNavigator.restart('Trang chủ', { name: 'ogHomeV2' })
  void rootNavigator.push(page, { name: 'ogListing' })
  const screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return {
    host,
    screen,
    pay: screen.getByTestId('make_payment_label'),
    spinner: screen.getByRole('progressbar'),
    // A function, as the requests are recorded while the test goes on.
    verifications: () => requests.filter(({ url }) => url.includes('verify-products-checkout')),
    answer,
  }
}

/**
 * Keeps its value from one test to the next.
 */
let unread = 0

/** What lies on top, and what it was opened with. */
function opened(): [name: string | undefined, args: Record<string, unknown>] {
  const { name, content } = rootNavigator.top ?? {}
  return [name, isValidElement(content) ? readMap(readMap(content.props).args) : {}]
}

test('with nothing in the cart the buyer is told so, and nothing opens', async () => {
  fillCart(0)
  const { screen, pay, verifications } = await openPage()
  await pay.click()
  await expect.element(screen.getByText('Bạn chưa chọn sản phẩm nào để đặt mua.')).toBeVisible()
  expect([opened()[0], verifications(), prepareToCheckout.mock.calls]).toEqual(['ogListing', [], []])
})

// Three units get past the first question, whether there is anything in the cart. The second one,
// whether anything is ticked, then leads to the cart without calling the mock.
test('with nothing ticked the buyer chooses in the cart', async () => {
  fillCart(3, 0)
  const { pay } = await openPage()
  await pay.click()
  const args = { sourcePageId: 'og_listing', requestProductForCheckout: true, sourceUrlParams: 'utm=1' }
  expect(opened()).toEqual(['CartPage', args])
  expect(prepareToCheckout).not.toHaveBeenCalled()
})

test('a good answer leads on to the checkout, once for two taps', async () => {
  fillCart(3)
  const checkout = { navigationType: 'pushAndRemoveUntil', checkoutParams: { usingCache: true } } as const
  const { pay, spinner, verifications, answer } = await openPage(checkout)
  const button = pay.element()
  // Clicks the element directly, so that the second tap comes before anything else can happen and
  // finds the page still busy with the first.
  if (button instanceof HTMLElement) for (const _ of [1, 2]) button.click()
  await expect.element(spinner).toBeVisible()
  // A popup without buttons leaves nothing to decide, so the way goes on to the second
  // preparation.
  answer({ cart_popup: { title: 'Lưu ý', message: 'Không có nút nào', action: [] } })
  await expect.element(spinner).not.toBeInTheDocument()

  const request = { productHashes: ['h1'], ref: 'og_listing', ...checkout }
  expect(prepareToCheckout.mock.calls).toEqual([
    [{ ...request, isVerifyPromotion: true }],
    [{ ...request, isVerifyPromotion: false }],
  ])
  expect(verifications()).toMatchObject([{ body: { url_params: 'utm=1' } }])
})

test('an answer with a question is shown in the cart', async () => {
  fillCart(3)
  const { pay, spinner, answer } = await openPage()
  await pay.click()
  // One action is enough to make it a question. The cart gets the whole answer, and the
  // preparation isn't called a second time.
  answer({ cart_popup: { title: 'Hết hàng', action: [{ label: 'Xoá', value: 'remove' }] } })
  await expect.poll(() => opened()[0]).toBe('CartPage')
  expect(opened()[1]).toMatchObject({ cartVerifyData: { cartPopup: { title: 'Hết hàng' } } })
  await expect.element(spinner).not.toBeInTheDocument()
  expect(prepareToCheckout).toHaveBeenCalledTimes(1)
})

test('who goes back during the check keeps no spinner and isn’t taken to the checkout', async () => {
  fillCart(3)
  const { pay, spinner, answer } = await openPage()
  await pay.click()
  await expect.element(spinner).toBeVisible()
  rootNavigator.back()
  await expect.element(spinner).not.toBeInTheDocument()
  // Without a popup this answer would lead to the checkout if the page were still open.
  answer({})
  // Nothing visible marks the end here, so the late answer gets 50 ms in which it could do harm.
  await new Promise((resolve) => setTimeout(resolve, 50))
  // The one call is the preparation that came before the check.
  expect([opened()[0], prepareToCheckout.mock.calls.length]).toEqual(['ogHomeV2', 1])
})

test('after a refusal, which is told, or a login that was refused, the buyer can try again', async () => {
  fillCart(3)
  const { screen, pay, spinner, answer } = await openPage()
  // Holds for the first tap alone, which ends there without asking the server. The second tap gets
  // the usual answer and is refused by the server; the third shows that the page is free again.
  prepareToCheckout.mockResolvedValueOnce('login_failed')
  await pay.click()
  await pay.click()
  answer({ refused: true })
  await expect.element(screen.getByText('Lỗi')).toBeVisible()
  await expect.element(spinner).not.toBeInTheDocument()
  await pay.click()
  expect(prepareToCheckout.mock.calls.map(([{ isVerifyPromotion }]) => isVerifyPromotion)).toEqual([
    true,
    true,
    true,
  ])
})

// The badge counts all units and the button the ticked ones. 99 is still written out, 100 becomes
// "99+"; with nothing ticked the button has no number, but a price of 0đ.
test.each([
  [0, 0, '', 'Đặt mua0đ'],
  [99, 2, '99', 'Đặt mua (2)50.000đ'],
  [100, 100, '99+', 'Đặt mua (100)2.500.000đ'],
])('%i units in the cart, %i of them ticked', async (units, ticked, badge, text) => {
  fillCart(units, ticked)
  const { screen, pay } = await openPage()
  await expect.element(pay).toHaveTextContent(text)
  await expect.element(screen.getByTestId('cart_label')).toHaveTextContent(`${badge}Giỏ hàng`)
})

test('every bar follows the messages that wait in the chat', async () => {
  unread = 9
  const { host, screen } = await openPage()
  const tabs = screen.getByTestId('support_label')
  await expect.element(tabs).toHaveTextContent('9Hỗ trợ')
  // The page below stays mounted, so two bars now show the same count.
  void rootNavigator.push(<CommonBottomPayment pageId="og_search" isLoadDataOnInit={false} />)
  await expect.poll(() => tabs.elements()).toHaveLength(2)
  unread = 10
  // The host tells that a message came, not how many wait: the bars ask for the number again and
  // get 10, written as "9+".
  await host.call('/og_chatbot', 'onReceivedMessage')
  await expect.poll(() => tabs.elements().map((tab) => tab.textContent)).toEqual(['9+Hỗ trợ', '9+Hỗ trợ'])
  session.user.update(undefined)
  await expect.poll(() => tabs.elements().map((tab) => tab.textContent)).toEqual(['Hỗ trợ', 'Hỗ trợ'])
})

test('the support opens once for two taps', async () => {
  const { screen } = await openPage()
  const tab = screen.getByTestId('support_label').element()
  if (tab instanceof HTMLElement) for (const _ of [1, 2]) tab.click()
  await expect.poll(() => opened()[0]).toBe('ChatPortalPage')
  // A second page would come on the same file.
  await expect.element(screen.getByRole('heading', { name: 'Hỗ trợ' })).toBeVisible()
  // The list of open pages shows that the chat was added once, which the top page alone wouldn't
  // tell.
  expect(rootNavigator.state.map(({ name }) => name)).toEqual(['ogHomeV2', 'ogListing', 'ChatPortalPage'])
})
