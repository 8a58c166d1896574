import { expect, test } from 'vitest'
import { CheckoutRewardEntity, toCartReward } from './reward-records'
import {
  getNormalRewardSuggestion,
  getPromotionProductSuggestion,
  groupPromotionProductByCampaignId,
} from './reward-suggestions'

const reward = (campaign_id: unknown, type: string, more: object = {}) =>
  CheckoutRewardEntity.read({ campaign_id, type, message_suggest: 'Mua thêm', icon: 'gift.png', ...more })

const rewards = [
  reward(1, '3', { products: [{ product_id: 'a', is_selected: '1' }] }),
  reward(2, '3', { products: [{ product_id: 'b' }] }),
  reward(3, '3', { message_suggest: '' }),
  reward(4, '3'),
  reward(5, '1', { is_enabled: '1' }),
  reward(6, '1', { icon: '' }),
  reward('abc', '2'),
]

test('what the buyer has, chose or declined isn’t suggested', () => {
  expect(getPromotionProductSuggestion(rewards, new Set())?.campaignId).toBe(2)
  expect(getPromotionProductSuggestion(rewards, new Set([2]))?.campaignId).toBe(4)
  expect(getNormalRewardSuggestion(rewards)?.type).toBe('2')
  const campaigns = groupPromotionProductByCampaignId(rewards, new Set([2]))
  expect([...campaigns.keys()]).toEqual([1, 2, 3, 4, 5, 6])
  expect([...campaigns.values()].filter(({ unReceiveReward }) => unReceiveReward)).toHaveLength(1)
})

test('the cart’s sheet takes a reward of the checkout', () => {
  const products = [{ product_id: 'a', is_selected: '1', price: '9000', final_price: '4500' }]
  expect(toCartReward(reward(1, '3', { config_id: 'c', products }))).toMatchObject({
    type: 3,
    configId: 'c',
    products: [{ id: 'a', isSelected: true, price: 9000 }],
  })
})
