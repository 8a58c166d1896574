/*
 * Runs the gift sheet and the buy-together page against mocked answers. A test opens a page
 * through the navigator, taps by role and name, then compares the result of the page, the bodies
 * posted and the saved choice. Saved state and navigator are shared between tests, so they are set
 * anew before each one.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { getProductsBuyTogetherSelected, productsBuyTogether } from '../cart/buy-together'
import { cartNotices } from '../cart/cart-notices'
import { CartProduct } from '../cart/cart-product'
import { clearProductsSelected, productSelected } from '../cart/saved-cart'
import { listBuyAGetBSelected, listBuyAGetBUnreceived, savedRewards } from '../cart/saved-rewards'
import { GiftReward } from './gifts/promotion-campaign'
import { showRewardSelection } from './gifts/show-reward-selection'

/**
 * The id has 20 digits, more than a number holds exactly, so it must stay a string on its way back
 * to the server.
 */
const configs = [{ id: '12345678901234567890', '2': 'b', '1': 'a' }]

/**
 * `more` is spread last and therefore wins, as with `is_enabled: 0` for the honey.
 */
const gift = (campaign_id: number, product_name: string, more: JsonObject = {}) => ({
  ...{ campaign_id, product_name, is_enabled: 1, price: '9000' },
  ...more,
})
/**
 * Gift 7 is selected from the start, 8 can be taken and 9 is disabled; the expected ids below rest
 * on this.
 */
const reward = (more: JsonObject = {}) => ({
  ...{ config_id: 'A', title: 'Mua 2 tặng 1', is_enabled: '1', campaign_id: '7' },
  products: [gift(7, 'Chanh', { is_selected: 1 }), gift(8, 'Tỏi'), gift(9, 'Mật ong', { is_enabled: 0 })],
  ...more,
})

beforeEach(() => {
  // The first request of a sheet is expected to carry these configs. The emptied map keeps one
  // test's gifts out of the next.
  savedRewards.update((saved) => ({ ...saved, configs, buyAGetB: new Map() }))
  productsBuyTogether.update(new Map())
  clearProductsSelected()
  // The one ticked product. The first test expects it in the request, with its category as the
  // text "8".
  const line = { id: 'tao', finalPrice: 25_000, quantityInCart: 2, categoryId: 8, isChecked: true }
  productSelected(CartProduct.make(line))
  rootNavigator.restart(<p>Sản phẩm</p>)
})

async function show(...answers: Parameters<typeof answerWith>) {
  const { requests } = answerWith(
    ...answers,
    http.get('*', () => HttpResponse.error()),
  )
  const screen = await render(
    <div className="relative h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  const button = (name: string) => screen.getByRole('button', { name, exact: true })
  // Filters afresh on each call, so it gives the posts made so far.
  const asked = () => requests.filter(({ method }) => method === 'POST').map(({ body }) => body)
  return { asked, screen, button }
}

/**
 * `data` is called for each request, not once when the handler is set up.
 */
const gifts = (data: () => JsonObject) => http.post('*/reward-gift-info', () => ogAnswer(data()))

test('a gift is confirmed for all campaigns that the server has to know of', async () => {
  const answer = { rewards: [reward()], message_pop: 'Đã nhận quà', configs: [{ next: 1 }] }
  const { asked, screen, button } = await show(gifts(() => answer))
  const told = vi.fn()
  const stop = cartNotices.listen(told)
  // Resolves only when the sheet closes, so it is awaited after the taps; awaiting it here would
  // never end.
  const chosen = openPage('BuyAGetBSelection', { campaignIds: [7] })
  await expect.element(button('Đã hiểu')).toBeVisible()
  await screen.getByRole('radio', { name: /Tỏi/ }).click()
  await button('Xác nhận').click()
  expect(await chosen).toEqual({ changedSelection: true })
  stop()
  expect(told).toHaveBeenCalledExactlyOnceWith({ type: 'success', message: 'Đã nhận quà' })
  // The first post carries the configs from `beforeEach`, the second those of the first answer.
  // Its campaigns are 7 from the page, 8 as selected and 7 as unreceived, which the set joins to 7
  // and 8.
  expect(asked()).toMatchObject([
    { campaign_ids: [7], list_selected: [], configs },
    {
      campaign_ids: [7, 8],
      list_selected: [8],
      list_unreceived: [7],
      configs: answer.configs,
      products: [{ product_id: 'tao', price: 25_000, category_path: '8', quantity: 2 }],
    },
  ])
})

test.each([
  ['a 502', () => new HttpResponse('', { status: 502 })],
  ['no body', () => new HttpResponse()],
  ['a refusal', () => ogRefusal('Lỗi')],
])('the sheet stays open with an error when the choice is answered with %s', async (_, refuse) => {
  // The handler reads this flag on each request: the gifts must load before the choice can fail.
  let isBroken = false
  const answer = http.post('*/reward-gift-info', () =>
    isBroken ? refuse() : ogAnswer({ rewards: [reward()], configs }),
  )
  const { screen, button } = await show(answer)
  const closed = vi.fn()
  void openPage('BuyAGetBSelection', { campaignIds: [7] }).then(closed)
  await screen.getByRole('radio', { name: 'Tôi không muốn nhận quà' }).click()
  isBroken = true
  await button('Xác nhận').click()
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Có lỗi xảy ra, vui lòng thử lại')
  // A failed answer neither closes the sheet nor touches the saved configs.
  expect([closed.mock.calls, savedRewards.state.configs]).toEqual([[], configs])
  isBroken = false
  // The error hides the gifts, but the choice is still in the cubit and the button sends it again.
  await button('Xác nhận').click()
  await vi.waitFor(() => expect(closed).toHaveBeenCalledWith({ changedSelection: true }))
  // Gift 9 is in neither list, as it was never to be had.
  expect([listBuyAGetBSelected(), listBuyAGetBUnreceived()]).toEqual([[], [7, 8]])
})

test('without gifts the server says why, and its button only closes', async () => {
  const error_info = { title: 'Ưu đãi đã hết', action: { label: 'Xem ưu đãi khác' } }
  const { asked, screen, button } = await show(gifts(() => ({ rewards: [], error_info })))
  const closed = openPage('BuyAGetBSelection', { campaignIds: [7] })
  await expect.element(screen.getByRole('heading', { name: 'Ưu đãi đã hết' })).toBeVisible()
  await button('Xem ưu đãi khác').click()
  // Nothing was changed, so the button closes the sheet without a second post.
  expect([await closed, asked().length]).toEqual([{ changedSelection: false }, 1])
})

test('gifts at hand are changed without a request, several at once where that is allowed', async () => {
  const { asked, screen, button } = await show()
  const rewards = [GiftReward.read(reward({ is_multiple_choice: 1 }))]
  const closed = showRewardSelection(rewards)
  await expect.element(screen.getByRole('checkbox', { name: /Mật ong/ })).toBeDisabled()
  // Chanh is selected already, so the first tap gives it back and the second takes Tỏi, which
  // leaves 8.
  for (const name of [/Chanh/, /Tỏi/]) await screen.getByRole('checkbox', { name }).click()
  await button('Xác nhận').click()
  expect([await closed, asked(), listBuyAGetBSelected()]).toEqual([{ changedSelection: true }, [], [8]])
})

/**
 * The campaign's id comes as text and is expected back as the number 12.
 */
const together = {
  ...{ campaign_id: '12', is_enabled: 1, condition: { title: 'Điều kiện', content: 'Từ 50.000đ' } },
  products: [
    { product_id: 'a', product_name: 'Bánh quy', price: '58000', subsidy_price: '29000' },
    { product_id: 'b', product_name: 'Sữa tươi', price: '33000', subsidy_price: '16500' },
  ],
}

// A refusal is told as well: campaign 12 is sent and saved with an empty list.
test.each([
  ['Bánh quy', ['a']],
  ['Tôi không muốn mua thêm', []],
])('%s: the server hears it first, then the cart', async (name, product_id_selected) => {
  let isBroken = false
  const answer = http.post('*/reward-offers-info', () =>
    isBroken ? ogRefusal('Lỗi') : ogAnswer({ ...together, message_html: 'Đã <b>ghi nhận</b>' }),
  )
  const { asked, screen, button } = await show(answer)
  const closed = openPage('ProductBuyTogetherSelectionPage', { campaignId: 12 })
  await screen.getByRole('radio', { name: new RegExp(name) }).click()
  isBroken = true
  await button('Xác nhận').click()
  await expect.element(screen.getByText('Có lỗi xảy ra. Vui lòng thử lại.')).toBeVisible()
  // While the server refuses, the saved cart must not know of the choice.
  expect(getProductsBuyTogetherSelected()).toEqual([])
  isBroken = false
  await button('Xác nhận').click()
  expect(await closed).toEqual({ message: 'Đã <b>ghi nhận</b>' })
  const selected = [{ campaign_id: 12, product_id_selected }]
  expect(getProductsBuyTogetherSelected()).toEqual(selected)
  // Three posts: the load, the refused confirmation and its repetition with the same choice.
  expect(asked()).toMatchObject([
    { version: '2', campaign_id: 12, promotion_product_selected: [] },
    { promotion_product_selected: selected },
    { promotion_product_selected: selected },
  ])
})

test.each<[string, JsonObject, string]>([
  ['the cart isn’t enough for', { ...together, is_enabled: 0 }, 'Đã hiểu'],
  ['is over', { error_info: { title: 'Đã kết thúc', action: { label: 'Đóng lại' } } }, 'Đóng lại'],
])('an offer that %s is only read', async (_, data, label) => {
  const { asked, button } = await show(http.post('*/reward-offers-info', () => ogAnswer(data)))
  const closed = openPage('ProductBuyTogetherSelectionPage', { campaignId: 12 })
  await button(label).click()
  // Closing gives no result, and the only post is the one that loaded the offer.
  expect([await closed, asked().length]).toEqual([undefined, 1])
})
