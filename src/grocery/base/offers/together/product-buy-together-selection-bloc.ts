import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import {
  selectProductBuyTogetherByCampaignId,
  syncProductBuyTogetherData,
  unReceiveByCampaignId,
} from '../../cart/buy-together'
import type { RewardCartProduct } from '../../goods/reward-cart-product'
import { fetchProductsBuyTogether, type ProductsBuyTogether } from './fetch-products-buy-together'

interface BuyTogetherState {
  readonly isLoading: boolean
  /** Absent until there is one, and when it couldn't be loaded. */
  readonly offer?: ProductsBuyTogether | undefined
}

/** One campaign's offer and what the buyer takes of it. The cart keeps the choice once the server has it. */
export class ProductBuyTogetherSelectionBloc extends Cubit<BuyTogetherState> {
  /** The server has taken the choice, or refused it. */
  readonly confirmed = new Signal<{ message: string } | 'failed'>()
  readonly #campaignId: number

  constructor(campaignId: number) {
    super({ isLoading: true })
    this.#campaignId = campaignId
  }

  async load(): Promise<void> {
    this.update({ isLoading: true })
    const answer = await fetchProductsBuyTogether(this.#campaignId)
    if (this.isDisposed) return
    if (answer.ok && answer.value.products.length > 0) syncProductBuyTogetherData(answer.value)
    this.update({ isLoading: false, offer: answer.ok ? answer.value : undefined })
  }

  /** Takes a product, or none on purpose. */
  select(chosen: RewardCartProduct | undefined): void {
    this.update((state) => {
      const { offer } = state
      if (!offer?.isEnabled || state.isLoading) return state
      const products = offer.products.map((product) => ({
        ...product,
        isSelected: product.id === chosen?.id,
      }))
      return { ...state, offer: { ...offer, products, unreceived: !chosen } }
    })
  }

  async confirm(): Promise<void> {
    const { isLoading, offer } = this.state
    if (!offer || isLoading) return
    const chosen = chosenOf(offer)
    this.update({ isLoading: true, offer })
    const answer = await fetchProductsBuyTogether(this.#campaignId, chosen ? [chosen.id] : [])
    // Who has closed the sheet meanwhile meant it all the same.
    if (answer.ok) {
      if (chosen) selectProductBuyTogetherByCampaignId(this.#campaignId, chosen)
      else unReceiveByCampaignId(this.#campaignId)
    }
    this.update({ isLoading: false, offer })
    this.confirmed.send(answer.ok ? { message: answer.value.message } : 'failed')
  }
}

export const chosenOf = ({ products }: ProductsBuyTogether): RewardCartProduct | undefined =>
  products.find(({ isSelected }) => isSelected)
