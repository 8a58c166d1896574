import { ofBuyer } from '@/common/session/buyer'
import { Cubit } from '@/platform/state/cubit'
import type { OffersInfo } from '../goods/offer-records'
import type { RewardCartProduct } from '../goods/reward-cart-product'
import type { CartProduct } from './cart-product'
import type { RewardEntity } from './reward-entity'
import { getClientSelectedProducts } from './saved-cart-totals'

/**
 * What the buyer takes from each "buy together" campaign, by its id: a product, or nothing on purpose. Campaigns without
 * an entry wait for the buyer.
 */
export const productsBuyTogether = ofBuyer(
  new Cubit<ReadonlyMap<number, RewardCartProduct | 'declined'>>(new Map()),
)

export const selectProductBuyTogetherByCampaignId = (campaignId: number, product: RewardCartProduct): void =>
  choose(campaignId, product)

export const unReceiveByCampaignId = (campaignId: number): void => choose(campaignId, 'declined')

export const clearByCampaignId = (campaignId: number): void => choose(campaignId, undefined)

/** Takes over what the server says is chosen. An offer in which it names no product leaves the buyer's choice. */
export function syncProductBuyTogetherData({
  campaignId,
  isEnabled,
  unreceived,
  products,
}: RewardEntity): void {
  const chosen = products.find(({ isSelected }) => isSelected)
  if (!isEnabled) clearByCampaignId(campaignId)
  else if (unreceived) unReceiveByCampaignId(campaignId)
  else if (chosen?.id) selectProductBuyTogetherByCampaignId(campaignId, chosen)
}

/** Forgets the campaigns that aren't among the rewards any more. */
export function clearUnExistCampaigns(rewards: readonly RewardEntity[]): void {
  const ids = new Set(rewards.map(({ campaignId }) => campaignId))
  productsBuyTogether.update((choices) => new Map([...choices].filter(([id]) => ids.has(id))))
}

/** Whether the lines meet a campaign's condition. One that names no amounts takes any of its products. */
export function checkCampaignAvailable({ constraint }: OffersInfo, lines: readonly CartProduct[]): boolean {
  const counted = constraint.productConstraintIds.flatMap((id) => lines.find((line) => line.id === id) ?? [])
  const quantity = counted.reduce((sum, line) => sum + line.quantityInCart, 0)
  const amount = counted.reduce((sum, line) => sum + line.finalPrice * line.quantityInCart, 0)
  return (
    counted.length > 0 && quantity >= constraint.totalNeedToBuy && amount >= constraint.totalPriceNeedToBuy
  )
}

/** Forgets what was chosen from a product's campaign when the ticked products no longer meet its condition. */
export function clearUnavailableCampaign(offersInfo: OffersInfo): void {
  if (!checkCampaignAvailable(offersInfo, getClientSelectedProducts()))
    clearByCampaignId(offersInfo.campaignId)
}

/** The choices as the services want them. */
export const getProductsBuyTogetherSelected = () =>
  [...productsBuyTogether.state].map(([campaign_id, choice]) => ({
    campaign_id,
    product_id_selected: choice === 'declined' ? [] : [choice.id],
  }))

export const getAllProductsSelected = (): readonly RewardCartProduct[] =>
  [...productsBuyTogether.state.values()].filter((choice) => choice !== 'declined')

export function getProductSelectedByCampaignId(campaignId: number): RewardCartProduct | undefined {
  const choice = productsBuyTogether.state.get(campaignId)
  return choice === 'declined' ? undefined : choice
}

function choose(campaignId: number, choice: RewardCartProduct | 'declined' | undefined): void {
  // Products without a campaign say 0 or -1.
  if (campaignId <= 0) return
  productsBuyTogether.update((choices) => {
    const next = new Map(choices)
    if (choice) next.set(campaignId, choice)
    else next.delete(campaignId)
    return next
  })
}
