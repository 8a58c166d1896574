/*
 * Drives prepareToCheckout against a fake host and mocked requests, from a ticked product to the
 * page that ends on top. beforeEach lays down a guest with product A, and serve decides how login,
 * code and merge turn out. The outcome is read from the returned reason, the top of rootNavigator
 * and the calls that were counted. Stores and navigator are shared by the tests, which is why they
 * are set anew each time.
 */
import { HttpResponse, http } from 'msw'
import { isValidElement } from 'react'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { buyerPreferences } from '@/common/session/buyer'
import { GrelbyStationInfo, UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { cartNotices } from '@/grocery/base/cart/cart-notices'
import { savedCart } from '@/grocery/base/cart/saved-cart'
import { getProductsSelectedHash } from '@/grocery/base/cart/saved-cart-totals'
import { updateQuantity } from '@/grocery/base/cart/update-quantity'
import { login } from '@/grocery/base/core/buyer'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { PreCheckoutRequest } from '@/grocery/base/payment-bar/pre-checkout'
import { fakeHost } from '@/platform/host/fake-host'
import { readMap } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { overlays } from '@/platform/navigation/overlays'
import { preferences } from '@/platform/storage/preferences'
import { prepareToCheckout } from './prepare-to-checkout'

const entry = {
  quantity: 1,
  totalPrice: 9000,
  productType: 0,
  isPreOrder: false,
  isItemFridge: false,
  cartType: '',
}
const line = {
  id: 'A',
  hash: 'hA',
  cartType: '',
  quantityInCart: 1,
  finalPrice: 9000,
  prices: [],
  isFridgeProduct: false,
}

/**
 * Says nothing of a confirmed number, so signing in with it leads on to the code.
 */
const account = { access_token: 'token', first_name: 'Mai' }
const signedIn = UserInfo.read({ ...account, verify_checkout: '1' })

beforeEach(() => {
  preferences.clear()
  rootNavigator.restart('Giỏ hàng', { name: 'CartPage' })
  session.user.update(undefined)
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN01' }))
  savedCart.update({ products: new Map([['A', line]]), selected: new Map([['A', { hash: 'hA', ...entry }]]) })
})

/** A host that answers like this, and an account that takes the guest's cart over. */
function serve({ login = true, code = true }: { login?: unknown; code?: unknown } = {}) {
  const host = fakeHost({
    '/connectivity': { check: 'wifi' },
    '/channel/og': {
      actionLoginEvent: login,
      actionVerifyOTP: code,
      actionGetUserInfo: () => JSON.stringify(account),
    },
  })
  // A handler added later takes its place, which lets a test fail the merge first and have it
  // succeed afterwards.
  const { requests, add } = answerWith(http.post('*/cart/merge', () => ogAnswer({})))
  // Keeps only the login and code calls, in order, so that connectivity and user info don't
  // disturb the comparison.
  const asked = () => host.calls.map(({ method }) => method).filter((method) => /Login|OTP/.test(method))
  const merges = () => requests.filter(({ url }) => url.endsWith('/merge')).length
  return { asked, merges, add }
}

/**
 * The request is spread last, so a test can put its own hashes in place of the ticked ones.
 */
const prepare = (request: Partial<PreCheckoutRequest> = {}) =>
  prepareToCheckout({ productHashes: getProductsSelectedHash(), ref: 'og_cart', ...request })

/** What lies on top, and what it was opened with. */
function opened() {
  const { name, content } = rootNavigator.top ?? {}
  // The first page has plain text as its content, not an element, and so gives an empty record.
  return [name, isValidElement(content) ? readMap(readMap(content.props).args) : {}]
}

test('A guest signs in, brings the cart along, confirms the phone number, and gets to the checkout', async () => {
  const { asked, merges, add } = serve()
  // The account has had a product of its own.
  const available_products = ['A', 'B'].map((id) => ({
    product_id: id,
    product_hash: `h${id}`,
    quantity_in_cart: '1',
  }))
  // B is known to the account alone, so it can reach the saved cart only through the fetch after
  // the merge.
  add(http.get('*/cart', () => ogAnswer({ available_products, total_items: 2 })))
  const told: string[] = []
  const stops = [
    pubSub.reloadHome.listen(() => told.push('reloadHome')),
    pubSub.syncDataAfterLoggedIn.listen(() => told.push('syncDataAfterLoggedIn')),
  ]
  // isVerifyPromotion ends the run after login, merge and code but before a page opens, so those
  // steps can be checked with the cart still on top.
  expect(await prepare({ isVerifyPromotion: true })).toBe('on_verify_promotion')
  expect([asked(), merges(), opened()[0]]).toEqual([['actionLoginEvent', 'actionVerifyOTP'], 1, 'CartPage'])
  expect(told).toEqual(['reloadHome', 'syncDataAfterLoggedIn'])
  // What was ticked is the account's now.
  expect(Object.keys(JSON.parse(buyerPreferences.text('ProductSelectedSavedInCart')))).toEqual(['A'])
  // prepareToCheckout doesn't wait for this fetch, so the test has to.
  await vi.waitFor(() => expect([...savedCart.state.products.keys()]).toEqual(['A', 'B']))

  const onCloseCheckout = vi.fn()
  // checkoutParams is spread last into the arguments: its ref wins over og_cart.
  const request = { onCloseCheckout, addressId: '7', checkoutParams: { ref: 'mine', usingCache: true } }
  expect(await prepare(request)).toBe(undefined)
  // Unchanged since the first run: the buyer is signed in, amendUser has noted the confirmed
  // number, and no guest cart is left to merge.
  expect([asked().length, merges()]).toEqual([2, 1])
  expect(opened()).toMatchObject([
    'ogCheckout',
    {
      reqStationCode: 'HN01',
      productHashes: ['hA'],
      ref: 'mine',
      listRewardSelected: [],
      listRewardUnreceived: [],
      promotionProductSelected: [],
      addressId: '7',
      isFromOnboarding: false,
      usingCache: true,
    },
  ])
  const result = { backFromCheckout: true, reloadCart: true }
  rootNavigator.pop(result)
  await vi.waitFor(() => expect(onCloseCheckout).toHaveBeenCalledWith(result))
  for (const stop of stops) stop()
})

// Refused and left end alike, because both steps accept nothing but true.
test.each([
  ['a refused login', { login: false }, 'login_failed'],
  ['a login that was left', { login: null }, 'login_failed'],
  ['a refused code', { code: false }, 'have_not_verify_phone_number'],
  ['a code that was left', { code: null }, 'have_not_verify_phone_number'],
])('%s opens nothing', async (_, host, reason) => {
  serve(host)
  expect(await prepare()).toBe(reason)
  expect(opened()[0]).toBe('CartPage')
})

test('A failed merge is told and done again; what the guest had ticked stays ticked', async () => {
  const { asked, merges, add } = serve()
  const notices: unknown[] = []
  const stop = cartNotices.listen((notice) => notices.push(notice))
  const reload = vi.fn()
  const stopSync = pubSub.syncDataAfterLoggedIn.listen(reload)
  // Fails in two ways, first with a refusal as the answer, then with a broken request. Each gives
  // one notice.
  add(http.post('*/cart/merge', () => ogRefusal('Lỗi')))
  expect(await prepare()).toBe('unexpected_error')
  add(http.post('*/cart/merge', () => HttpResponse.error()))
  expect(await prepare()).toBe('unexpected_error')
  expect(notices).toHaveLength(2)
  // The sync event follows only a merge that worked, so nothing has reloaded yet.
  expect([reload.mock.calls.length, getProductsSelectedHash()]).toEqual([0, ['hA']])

  // Another page has read the account's cart, where nothing is yet.
  savedCart.update({ products: new Map(), selected: new Map() })
  add(http.post('*/cart/merge', () => ogAnswer({})))
  // The hash is given by hand, since the saved selection is empty now and an empty list would end
  // the call at once.
  expect(await prepare({ productHashes: ['hA'] })).toBe(undefined)
  // Three calls merge three times but log in once: the later ones find the buyer signed in, yet
  // the remembered guest selection still makes them merge. The code comes after the merge, so it
  // too is asked for once.
  expect([merges(), asked()[0], asked().length, reload.mock.calls.length]).toEqual([
    3,
    'actionLoginEvent',
    2,
    1,
  ])
  // A is ticked again because merge puts back remembered products that the saved cart lacks.
  expect([opened()[0], getProductsSelectedHash()]).toEqual(['ogCheckout', ['hA']])
  stop()
  stopSync()
})

test('A login elsewhere takes the guest’s cart along as well, before the pages reload', async () => {
  const { merges, add } = serve()
  const lineOf = (id: string) => ({ product_id: id, product_hash: `h${id}`, quantity_in_cart: '1' })
  add(
    http.get('*/cart', () => {
      // A shows up only after a merge, so a cart read too early would hold B alone.
      const available_products = (merges() > 0 ? ['A', 'B'] : ['B']).map(lineOf)
      return ogAnswer({ available_products, total_items: available_products.length })
    }),
  )
  const mergedBefore: number[] = []
  const stop = pubSub.reloadHome.listen(() => mergedBefore.push(merges()))
  // Nothing calls prepareToCheckout here; the merge has to come with the login itself.
  expect(await login()).toBe(true)
  await vi.waitFor(() => expect([...savedCart.state.products.keys()]).toEqual(['A', 'B']))
  // The listener notes the merge count at the moment it hears the event: a single 1 means it was
  // sent once, with the merge already requested.
  expect([mergedBefore, getProductsSelectedHash()]).toEqual([[1], ['hA']])
  expect(Object.keys(JSON.parse(buyerPreferences.text('ProductSelectedSavedInCart')))).toEqual(['A'])
  stop()
})

test('Without a station the buyer first says where to deliver, unless the goods come to the door', async () => {
  serve()
  session.user.update(signedIn)
  session.grelbyStation.update(undefined)
  expect(await prepare()).toBe(undefined)
  expect(opened()).toEqual([
    'DeliveryMethodPage',
    { requestProductForCheckout: true, productsSelectedHashes: ['hA'], productsSelectedIds: ['A'] },
  ])
  // isVerifyD2DOK gets past the missing station, and the request's own code is what the checkout
  // receives.
  await prepare({ isVerifyD2DOK: true, stationCode: 'D2D-9', navigationType: 'pushAndRemoveUntil' })
  expect(opened()).toMatchObject(['ogCheckout', { reqStationCode: 'D2D-9' }])
  // Neither the cart nor the delivery page is left beneath the checkout.
  expect(rootNavigator.state).toHaveLength(1)
})

test('A quantity on its way holds the page; who turns back meanwhile is neither signed in nor led on', async () => {
  const { asked, add } = serve()
  // Replaced as soon as the promise below is made, as its executor runs at once; the cart request
  // then hangs until answer is called.
  let answer = () => {}
  const isAnswered = new Promise<void>((resolve) => {
    answer = resolve
  })
  add(http.post('*/cart', () => isAnswered.then(() => ogAnswer({}))))
  // Gives the buyer a page to turn back from, with the cart remaining beneath it.
  void rootNavigator.push('Sản phẩm')
  void updateQuantity({ ...line, quantityInCart: 2, isPreOrder: false })
  // Taken before the call, so that the wait shows as a difference and its end as a return to this
  // state.
  const shown = overlays.state
  const stop = prepare()
  expect(overlays.state).not.toEqual(shown)
  // Leaves before the answer, so the page is gone when prepareToCheckout goes on.
  rootNavigator.pop()
  await vi.waitFor(() => expect(overlays.state).toEqual(shown))
  answer()
  // Whether the buyer has left is checked ahead of how the sending went and ahead of the login,
  // hence undefined and no host calls.
  expect([await stop, asked(), opened()[0]]).toEqual([undefined, [], 'CartPage'])
})

test('With nothing ticked nobody is asked for anything', async () => {
  const { asked } = serve()
  // The empty list is the first thing checked, so even a guest isn't asked to sign in.
  expect([await prepare({ productHashes: [] }), asked()]).toEqual([undefined, []])
})
