/*
 * Checks pieces of the cart page: the timers of unpaid orders, the view of the rewards, the
 * question about a lost offer and the lucky message. The views are rendered with a cart whose
 * state the tests set directly, and with rewards put into the shared savedRewards. What they show
 * is then read back as text.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { drag, line } from '@/common/ui/scroll/finger'
import { CartProduct } from '@/grocery/base/cart/cart-product'
import { CartOrderPaymentEntity, LWCartInfo } from '@/grocery/base/cart/cart-records'
import { RewardEntity, RewardsEntity } from '@/grocery/base/cart/reward-entity'
import { savedRewards } from '@/grocery/base/cart/saved-rewards'
import { RewardCartProduct } from '@/grocery/base/goods/reward-cart-product'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Provide } from '@/platform/state/provide'
import { CartBloc } from './cart-bloc'
import { keepsOffer } from './keeps-offer'
import { luckyMessage } from './lw-cart-info-bottom-bar'
import { CartOrderPayment } from './orders/cart-order-payment'
import { RewardPhase2 } from './rewards/reward-phase2'

let cart: CartBloc
// Vitest calls the returned function after the test, so each cart is disposed of with the test
// that used it.
beforeEach(() => {
  cart = new CartBloc()
  cart.update((state) => ({ ...state, products: [CartProduct.make({ id: 'A', quantityInCart: 1 })] }))
  return () => cart.dispose()
})

test('an order whose time is over stops no other, also when the orders can’t be read again', async () => {
  // The date is faked along with the timeouts, so that advancing the time moves both the clock
  // that `since` was taken from and the callbacks that are due.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  const { requests } = answerWith(http.all('*', () => HttpResponse.error()))
  const orders = [2, 3725, 0].map((remainingTime) => CartOrderPaymentEntity.make({ remainingTime }))
  cart.update((state) => ({ ...state, unpaid: { orders, since: Date.now() } }))
  const screen = await render(
    <Provide blocs={[cart]}>
      <CartOrderPayment />
    </Provide>,
  )
  const left = () =>
    screen
      .getByRole('timer')
      .elements()
      .map((timer) => timer.textContent)
  // 3725 seconds are 1 × 3600 + 2 × 60 + 5, hence 01:02:05. The order with 0 seconds left gets no
  // timer, so two remain of three.
  expect(left()).toEqual(['00:00:02', '01:02:05'])
  // After five seconds the first order has stopped at zero instead of going below it, and the
  // other has 3720 seconds left, which is 01:02:00.
  vi.advanceTimersByTime(5000)
  await expect.poll(left).toEqual(['00:00:00', '01:02:00'])
  // The failed answer has led to no second request by now, and it has taken neither timer away.
  expect(requests).toHaveLength(1)
  vi.useRealTimers()
})

/**
 * The campaign's number is also in the message, so the text on the screen tells which reward is in
 * sight.
 */
const gift = (campaignId: number, more: Partial<RewardEntity> = {}) => {
  const product = RewardCartProduct.make({ campaignId, id: String(campaignId), image: 'x' })
  const message = `Quà ${campaignId}`
  return RewardEntity.make({ type: 1, campaignId, isEnabled: true, message, products: [product], ...more })
}
const offer = (rewards: readonly RewardEntity[]) =>
  savedRewards.update((saved) => ({ ...saved, rewards: RewardsEntity.make({ rewards }) }))

test('the reward that the buyer looks at stays in sight when others come or go', async () => {
  offer([gift(1), gift(2), gift(3, { unreceived: true })])
  const screen = await render(
    <Provide blocs={[cart]}>
      <RewardPhase2 />
    </Provide>,
  )
  const rewards = screen.getByRole('region', { name: 'Quà tặng và ưu đãi' })
  await expect.element(rewards).toHaveTextContent(/^Quà 1/)
  await expect.element(rewards).toHaveTextContent('Tôi không muốn nhận quà.')
  const cards = screen.getByRole('list').element()
  const { top, height } = cards.getBoundingClientRect()
  const y = top + height / 2
  // A swipe of 240 pixels to the left, halfway down the list, brings up the next reward.
  await drag(line({ x: 300, y }, { x: 60, y }))
  await expect.element(rewards).toHaveTextContent(/^Quà 2/)
  // Gift 2 moves from the second place to the third. A view that remembered only the place would
  // now show gift 8.
  offer([gift(9), gift(8), gift(2)])
  await expect.element(rewards).toHaveTextContent(/^Quà 2/)

  // One that stands with its product in the list isn't shown twice.
  const { offersInfo } = CartProduct.make()
  const row = CartProduct.make({ id: 'A', offersInfo: { ...offersInfo, campaignId: 2 } })
  cart.update((state) => ({ ...state, products: [row] }))
  // Gift 2 now belongs to a row of the cart and leaves the view. Either of the two others may
  // follow, so the pattern accepts both.
  await expect.element(rewards).toHaveTextContent(/^Quà [89]/)
  // Without products the whole region goes, although savedRewards still holds the offers. That is
  // why each test begins with a row in the cart.
  cart.update((state) => ({ ...state, products: [] }))
  await expect.element(rewards).not.toBeInTheDocument()
})

test('names stand in the question as they are', async () => {
  // keepsOffer is given no navigator; its question appears in the root one, which the test
  // therefore restarts and draws itself.
  rootNavigator.restart('Giỏ hàng')
  const screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const product = CartProduct.make({ name: 'Sữa <b>1 lít</b> & kem' })
  const selectedRewardProduct = RewardCartProduct.make({ productNameShort: 'Bánh <5g' })
  const keeps = keepsOffer({ product, expectedProduct: product, selectedRewardProduct })
  // Read as HTML, the tags would vanish from the text and this search would find nothing.
  await expect.element(screen.getByText('Sữa <b>1 lít</b> & kem')).toBeVisible()
  await expect.element(screen.getByText('Bánh <5g')).toBeVisible()
  // Going back without an answer counts as keeping the offer, so the page would drop nothing from
  // the cart.
  rootNavigator.back()
  expect(await keeps).toBe(true)
})

// In the first case 200.000 − 150.000 = 50.000 is missing, and it replaces both places of
// remind_money, not just the first. With the full amount ticked the success message comes. Where
// nothing is needed, the reminder stays as it was, even though nothing is missing.
test.each([
  [200_000, 150_000, 'Thêm 50.000đ, chỉ 50.000đ'],
  [200_000, 200_000, 'Xong'],
  [0, 0, 'Thêm remind_money, chỉ remind_money'],
])('%i needed and %i ticked: %s', (needNmvOrderAmount, selected, message) => {
  const remindMessage = 'Thêm remind_money, chỉ remind_money'
  const info = LWCartInfo.make({ needNmvOrderAmount, remindMessage, successMessage: 'Xong' })
  expect(luckyMessage(info, selected)).toBe(message)
})
