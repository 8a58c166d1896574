/*
 * Checks what the rewards service's answers leave behind: the saved rewards, the gift lists for
 * the next request and the buyer's choices to buy together. Most tests fetch from a mocked
 * endpoint; the last two call the buy-together functions directly. Rewards and choices live in
 * modules and nothing resets them between tests, so a test that makes a choice has to take it
 * back.
 */
import { delay, HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { OffersInfo } from '../goods/offer-records'
import { RewardCartProduct } from '../goods/reward-cart-product'
import {
  checkCampaignAvailable,
  clearByCampaignId,
  getProductsBuyTogetherSelected,
  selectProductBuyTogetherByCampaignId,
  syncProductBuyTogetherData,
  unReceiveByCampaignId,
} from './buy-together'
import { CartProduct } from './cart-product'
import { RewardEntity, selectedProductsQuantity } from './reward-entity'
import { fetchRewards, listBuyAGetBSelected, listBuyAGetBUnreceived, savedRewards } from './saved-rewards'

const gift = (campaign_id: number, is_selected: boolean) => ({
  campaign_id,
  is_enabled: true,
  is_selected,
  quantity: 2,
})

/**
 * Only the first reward may count. The other three also hold a ticked gift, but one is declined,
 * one is not enabled and one is of type 3, a discount instead of a gift.
 */
const rewards = [
  { type: 1, config_id: 'gifts', is_enabled: true, products: [gift(11, true), gift(12, false)] },
  { type: 1, config_id: 'declined', is_enabled: true, unreceived: true, products: [gift(21, true)] },
  { type: 1, config_id: 'missed', is_enabled: false, products: [gift(31, true)] },
  { type: 3, config_id: 'together', is_enabled: true, campaign_id: 5, products: [gift(41, true)] },
]

test('The rewards tell which gifts go with the next request; a failed one leaves them', async () => {
  const line = CartProduct.make({ id: 'A', finalPrice: 5000, categoryId: 7, quantityInCart: 2 })
  const service = answerWith(
    http.post('*/reward-cart-new', () => ogAnswer({ rewards, configs: [{ key: 1 }] })),
  )
  // This choice is made before the first fetch and still has to be in the last request.
  selectProductBuyTogetherByCampaignId(5, RewardCartProduct.make({ id: 'milk' }))
  await fetchRewards([line])
  // Gift 12 is on offer but not ticked, so it is listed as unreceived. Gift 21 is in neither list,
  // as its whole reward is declined. The quantity is that of gift 11 alone, 2.
  expect([listBuyAGetBSelected(), listBuyAGetBUnreceived()]).toEqual([[11], [12]])
  expect(selectedProductsQuantity(savedRewards.state.rewards)).toBe(2)

  for (const status of [404, 502]) {
    service.add(http.post('*/reward-cart-new', () => new HttpResponse('{}', { status })))
    expect(await fetchRewards([line])).toMatchObject({ ok: false })
  }
  expect(savedRewards.state.rewards.rewards).toHaveLength(4)
  // The body of the request that got the 502. Its gift lists and `configs` come from the first
  // answer, which shows that the 404 in between erased nothing.
  expect(service.requests.at(-1)?.body).toEqual({
    products: [{ product_id: 'A', price: 5000, category_path: '7', quantity: 2 }],
    list_selected: [11],
    list_unreceived: [12],
    promotion_product_selected: [{ campaign_id: 5, product_id_selected: ['milk'] }],
    version: '2',
    configs: [{ key: 1 }],
  })
  clearByCampaignId(5)
})

test('An answer that was overtaken by a later one is dropped', async () => {
  let requests = 0
  answerWith(
    http.post('*/reward-cart-new', async () => {
      // Taken before the wait, so that each request keeps its own number. Answer 1 needs 60 ms and
      // answer 2 only 5, so the older one arrives last.
      const number = ++requests
      await delay(number === 1 ? 60 : 5)
      return ogAnswer({ message_pop: `answer ${number}` })
    }),
  )
  const [first, second] = await Promise.all([fetchRewards([]), fetchRewards([])])
  // The overtaken call completes with `undefined` rather than a failure, so callers have to tell
  // the two apart.
  expect([first, second?.ok]).toEqual([undefined, true])
  expect(savedRewards.state.rewards.messagePop).toBe('answer 2')
})

test('What the buyer has declined to buy together stays declined', async () => {
  const together = { type: 3, campaign_id: 5, is_enabled: true }
  const service = answerWith(
    http.post('*/reward-cart-new', () => ogAnswer({ rewards: [{ ...together, unreceived: true }] })),
  )
  await fetchRewards([])
  // This answer no longer says `unreceived`; the refusal has to be carried over from the rewards
  // saved before.
  service.add(http.post('*/reward-cart-new', () => ogAnswer({ rewards: [together] })))
  await fetchRewards([])
  expect(savedRewards.state.rewards.rewards).toMatchObject([{ unreceived: true }])
})

test('The choice of each campaign follows the server, except where it names no product', () => {
  const reward = (members: Partial<RewardEntity>) =>
    RewardEntity.make({ campaignId: 5, isEnabled: true, ...members })
  const milk = RewardCartProduct.make({ id: 'milk', isSelected: true })
  const chosen = () => getProductsBuyTogetherSelected().map((choice) => choice.product_id_selected)

  syncProductBuyTogetherData(reward({ products: [milk] }))
  // The server still offers milk but ticks nothing, so the buyer's choice stands.
  syncProductBuyTogetherData(reward({ products: [{ ...milk, isSelected: false }] }))
  expect(chosen()).toEqual([['milk']])
  // A declined campaign keeps its entry with an empty list, which differs from having no entry at
  // all.
  syncProductBuyTogetherData(reward({ unreceived: true }))
  expect(chosen()).toEqual([[]])
  syncProductBuyTogetherData(reward({ isEnabled: false }))
  // An id that no campaign here has must not leave an entry of its own.
  unReceiveByCampaignId(-1)
  expect(chosen()).toEqual([])
})

// Two lines of one unit reach 2 units and 60,000 + 50,000 = 110,000. A single line has 1 unit and
// 60,000, short of both.
test.each<[prices: number[], isAvailable: boolean]>([
  [[60_000, 50_000], true],
  [[60_000], false],
  [[], false],
])('Lines of %j meet the condition of 2 units and 100.000đ: %s', (prices, isAvailable) => {
  const offer = OffersInfo.read({
    constraint: {
      total_need_to_buy: 2,
      total_price_need_to_buy: 100_000,
      product_constraint_ids: ['0', '1'],
    },
  })
  // The index serves as the id, so the lines are the products "0" and "1" that the constraint
  // names.
  const lines = prices.map((finalPrice, index) =>
    CartProduct.make({ id: String(index), finalPrice, quantityInCart: 1 }),
  )
  expect(checkCampaignAvailable(offer, lines)).toBe(isAvailable)
})
