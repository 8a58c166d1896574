/*
 * Checks the reward bloc without any UI. Raw records are parsed and loaded, products are ticked or
 * declined, and the choices sent on `added` or the resulting suggestion are compared.
 */
import { expect, test } from 'vitest'
import { CheckoutRewardInfo } from '@/grocery/base/orders/reward-records'
import { CheckoutRewardBloc } from './checkout-reward-bloc'

const campaign = (id: number, products: readonly string[], more: object = {}) => ({
  type: '3',
  campaign_id: id,
  message_suggest: `Chương trình ${id}`,
  products: products.map((product_id) => ({ product_id, campaign_id: id })),
  ...more,
})

const info = (...rewards: readonly object[]) => CheckoutRewardInfo.read({ rewards })

/**
 * Campaign 7 is loaded as already unreceived. `sent` gets one entry for each confirmation, and
 * `tap` does nothing for a product the bloc doesn't hold.
 */
function open(...rewards: readonly object[]) {
  const bloc = new CheckoutRewardBloc()
  const sent: unknown[] = []
  bloc.added.listen((choices) => sent.push(choices))
  bloc.load(info(...rewards), [7])
  const tap = (campaignId: number, id: string) => {
    const product = bloc.state.rewardsByCampaignId.get(campaignId)?.products.find((one) => one.id === id)
    if (product) bloc.select(product)
  }
  return { bloc, sent, tap, suggested: () => bloc.state.suggestions?.promotionProduct?.campaignId }
}

test('one product of a campaign is taken, and all campaigns are told when the buyer confirms', () => {
  // The reward of type '1' is missing from the expected choices: it isn't a campaign to choose
  // from.
  const { bloc, sent, tap } = open(campaign(5, ['a', 'b']), campaign(6, ['c']), { type: '1', products: [] })
  tap(5, 'a')
  tap(5, 'b')
  bloc.confirm()
  expect(sent).toEqual([
    [
      { campaignId: 5, productIds: ['b'] },
      { campaignId: 6, productIds: [] },
    ],
  ])
})

test('what isn’t confirmed is forgotten with the sheet', () => {
  const { bloc, sent, tap } = open(
    campaign(5, ['a'], { products: [{ product_id: 'a', campaign_id: 5, is_selected: true }] }),
  )
  bloc.decline(5)
  // Rebuilds the ticks from the loaded record, where 'a' is selected, so the next confirmation
  // sends 'a' despite the decline.
  bloc.resetSelection()
  bloc.confirm()
  tap(5, 'a')
  bloc.decline(5)
  bloc.confirm()
  expect(sent).toEqual([[{ campaignId: 5, productIds: ['a'] }], [{ campaignId: 5, productIds: [] }]])
})

test('a declined campaign isn’t suggested again, until the buyer takes something from it', () => {
  const rewards = [campaign(7, ['x']), campaign(5, ['a'])]
  const { bloc, tap, suggested } = open(...rewards)
  expect(suggested()).toBe(5)
  bloc.decline(5)
  bloc.confirm()
  // The empty list doesn't bring 5 back: the bloc's own set already holds 7 and 5, and it wins.
  bloc.load(info(...rewards), [])
  expect([suggested(), bloc.state.rewardsByCampaignId.get(5)?.unReceiveReward]).toEqual([undefined, true])
  tap(5, 'a')
  bloc.confirm()
  bloc.load(info(...rewards), [])
  expect(suggested()).toBe(5)
})
