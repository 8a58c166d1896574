import type {
  CheckoutRewardEntity,
  CheckoutRewardInfo,
  CheckoutRewardProduct,
  PromotionProductSelected,
} from '@/grocery/base/orders/reward-records'
import {
  getNormalRewardSuggestion,
  getProductSelectedIds,
  getPromotionProductSuggestion,
  groupPromotionProductByCampaignId,
} from '@/grocery/base/orders/reward-suggestions'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'

export interface CheckoutRewardState {
  /** What the checkout shows of the rewards; nothing while there is nothing to suggest. */
  suggestions?: RewardSuggestions | undefined
  /** All rewards of campaigns, with the products that are ticked now. */
  rewardsByCampaignId: ReadonlyMap<number, CheckoutRewardEntity>
}

export interface RewardSuggestions {
  rewardInfo: CheckoutRewardInfo
  promotionProduct: CheckoutRewardEntity | undefined
  normalReward: CheckoutRewardEntity | undefined
  messages: CheckoutRewardInfo['listMessageSuggest']
}

/** Keeps which products the buyer takes from the campaigns, until they are confirmed. */
export class CheckoutRewardBloc extends Cubit<CheckoutRewardState> {
  /** The buyer has confirmed; every campaign is among the choices. */
  readonly added = new Signal<readonly PromotionProductSelected[]>()
  #rewardInfo: CheckoutRewardInfo | undefined
  #unreceivedCampaignIds: ReadonlySet<number> = new Set()

  constructor() {
    super({ rewardsByCampaignId: new Map() })
  }

  /** Takes over what came with the checkout. */
  load(rewardInfo: CheckoutRewardInfo | undefined, listRewardUnreceived: readonly number[] = []): void {
    this.#rewardInfo = rewardInfo
    // What the buyer has declined here counts for more than what the cart knows.
    if (this.#unreceivedCampaignIds.size === 0) this.#unreceivedCampaignIds = new Set(listRewardUnreceived)
    this.update((state) => ({ ...state, suggestions: rewardInfo && this.#suggestionsOf(rewardInfo) }))
    this.resetSelection()
  }

  /** Ticks a product in place of the campaign's others. */
  select({ id, campaignId }: CheckoutRewardProduct): void {
    this.#tick(campaignId, id)
  }

  /** The buyer wants no product of a campaign. */
  decline(campaignId: number): void {
    this.#tick(campaignId, undefined)
  }

  confirm(): void {
    const rewards = [...this.state.rewardsByCampaignId]
    const declined = new Set(this.#unreceivedCampaignIds)
    for (const [campaignId, { unReceiveReward }] of rewards) {
      if (unReceiveReward) declined.add(campaignId)
      else declined.delete(campaignId)
    }
    this.#unreceivedCampaignIds = declined
    this.added.send(
      rewards.map(([campaignId, { products }]) => ({
        campaignId,
        productIds: getProductSelectedIds(products),
      })),
    )
  }

  /** Forgets what was ticked and not confirmed. */
  resetSelection(): void {
    if (!this.#rewardInfo) return
    const { rewards } = this.#rewardInfo
    this.update((state) => ({
      ...state,
      rewardsByCampaignId: groupPromotionProductByCampaignId(rewards, this.#unreceivedCampaignIds),
    }))
  }

  #suggestionsOf(rewardInfo: CheckoutRewardInfo): RewardSuggestions | undefined {
    const { rewards, listMessageSuggest: messages } = rewardInfo
    const promotionProduct = getPromotionProductSuggestion(rewards, this.#unreceivedCampaignIds)
    const normalReward = getNormalRewardSuggestion(rewards)
    const hasAny = promotionProduct || normalReward || messages.length > 0
    return hasAny ? { rewardInfo, promotionProduct, normalReward, messages } : undefined
  }

  #tick(campaignId: number, productId: string | undefined): void {
    const reward = this.state.rewardsByCampaignId.get(campaignId)
    if (!reward) return
    const products = reward.products.map((product) => ({ ...product, isSelected: product.id === productId }))
    const ticked = { ...reward, products, unReceiveReward: productId === undefined }
    this.update((state) => ({
      ...state,
      rewardsByCampaignId: new Map(state.rewardsByCampaignId).set(campaignId, ticked),
    }))
  }
}
