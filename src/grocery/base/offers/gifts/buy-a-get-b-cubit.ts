import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import {
  listBuyAGetBSelected,
  listBuyAGetBUnreceived,
  updateListBuyAGetBWithRewards,
} from '../../cart/saved-rewards'
import { fetchPromotionCampaign } from './fetch-promotion-campaign'
import type { ErrorInfo, GiftReward } from './promotion-campaign'

interface BuyAGetBState {
  readonly content: 'loading' | 'rewards' | 'error'
  readonly rewards: readonly GiftReward[]
  /** Why there is nothing to take, in the server's words. */
  readonly errorInfo?: ErrorInfo | undefined
  readonly changedSelection: boolean
  /** The last thing that the buyer did was to refuse. */
  readonly actionUnreceived: boolean
  /** The rewards are asked for again; those from before can be used meanwhile. */
  readonly isRefreshing: boolean
  readonly isConfirming: boolean
}

/** Which gifts the buyer takes. The saved cart keeps the choice once it is confirmed. */
export class BuyAGetBCubit extends Cubit<BuyAGetBState> {
  /** The choice stands; the server may have something to say to it. */
  readonly finished = new Signal<string>()

  /** With rewards at hand, the server needn't be asked. */
  constructor(rewards: readonly GiftReward[] = []) {
    super({
      content: rewards.length > 0 ? 'rewards' : 'loading',
      rewards,
      changedSelection: false,
      actionUnreceived: false,
      isRefreshing: false,
      isConfirming: false,
    })
  }

  async fetchByCampaignIds(campaignIds: readonly number[]): Promise<void> {
    if (this.state.content !== 'loading') this.#change({ isRefreshing: true })
    const answer = await fetchPromotionCampaign(campaignIds)
    const { rewards = [], errorInfo = this.state.errorInfo } = answer.ok ? answer.value : {}
    if (rewards.length === 0) this.#change({ content: 'error', errorInfo, isRefreshing: false })
    else this.#change({ content: 'rewards', rewards, isRefreshing: false })
  }

  /** Takes a gift. Where several can be had, a second tap gives it back. */
  handleSelectedProduct(index: number, campaignId: number): void {
    this.#choose(index, { actionUnreceived: false }, (reward) => ({
      ...reward,
      unreceived: false,
      products: reward.products.map((product) => {
        const isTapped = product.campaignId === campaignId
        if (!reward.isMultipleChoice) return { ...product, isSelected: isTapped }
        return isTapped ? { ...product, isSelected: !product.isSelected } : product
      }),
    }))
  }

  handleUnreceivedProduct(index: number): void {
    this.#choose(index, { actionUnreceived: true }, (reward) => ({
      ...reward,
      unreceived: true,
      products: reward.products.map((product) => ({ ...product, isSelected: false })),
    }))
  }

  /** Keeps the choice and tells the server. When that fails, the buyer can confirm again. */
  async confirm(campaignIds: readonly number[]): Promise<void> {
    const { isConfirming, changedSelection, rewards, actionUnreceived } = this.state
    if (isConfirming) return
    if (!changedSelection) return this.finished.send('')
    this.#change({ isConfirming: true })
    updateListBuyAGetBWithRewards(rewards)
    const all = new Set([...campaignIds, ...listBuyAGetBSelected(), ...listBuyAGetBUnreceived()])
    const answer = await fetchPromotionCampaign([...all])
    this.#change({ isConfirming: false, ...(!answer.ok && { content: 'error' }) })
    if (!answer.ok) return
    const { messagePop, messageUnreceive } = answer.value
    this.finished.send((actionUnreceived && messageUnreceive) || messagePop)
  }

  /** Keeps the choice; who opened the sheet tells the server. */
  confirmWithoutFetch(): void {
    updateListBuyAGetBWithRewards(this.state.rewards)
    this.finished.send('')
  }

  #choose(
    index: number,
    { actionUnreceived }: Pick<BuyAGetBState, 'actionUnreceived'>,
    change: (reward: GiftReward) => GiftReward,
  ): void {
    if (this.state.isConfirming) return
    const rewards = this.state.rewards.map((reward, place) => (place === index ? change(reward) : reward))
    this.#change({ rewards, changedSelection: true, actionUnreceived })
  }

  #change(part: Partial<BuyAGetBState>): void {
    this.update((state) => ({ ...state, ...part }))
  }
}
