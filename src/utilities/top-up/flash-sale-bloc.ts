import { Cubit } from '@/platform/state/cubit'
import { type FlashSale, type FlashSaleItem, getFlashSale } from './flash-sale-api'

export interface FlashSaleState {
  /** None while it is loaded, and when none can be had. */
  sale?: FlashSale | undefined
  /** Milliseconds since 1970, if the sale has an end. */
  endsAt?: number | undefined
  /** Its time is over: its prices no longer hold, whatever is loaded later. */
  hasEnded: boolean
}

/** The sale of mobile credit or cards that is on. The page reads its prices here, too. */
export class FlashSaleBloc extends Cubit<FlashSaleState> {
  readonly #category: string
  #loads = 0

  constructor(category: string) {
    super({ hasEnded: false })
    this.#category = category
  }

  /** Completes when the products are known, or that there are none. */
  async load(): Promise<void> {
    const load = ++this.#loads
    const answer = await getFlashSale(this.#category)
    if (load !== this.#loads) return
    const sale = answer.ok ? answer.value : undefined
    this.update(({ hasEnded }) => ({
      hasEnded,
      sale,
      endsAt: sale?.remainTime === undefined ? undefined : Date.now() + sale.remainTime * 1000,
    }))
  }

  end(): void {
    this.update((state) => ({ ...state, hasEnded: true }))
  }
}

/** The products whose prices hold now. */
export function itemsOnSale({ sale, hasEnded }: FlashSaleState): readonly FlashSaleItem[] {
  return sale?.layout && sale.isDisplayed && !hasEnded ? sale.productList : []
}

/**
 * Operator by operator, the cheapest first; the products of the chosen operator come before all. Those of unknown
 * operators are left out.
 */
export function inOrder(items: readonly FlashSaleItem[], provider = ''): readonly FlashSaleItem[] {
  const first = provider.toLowerCase()
  const rank = (item: FlashSaleItem) => {
    const name = item.provider.toLowerCase()
    return name === first ? -1 : providers.indexOf(name)
  }
  return items
    .filter((item) => providers.includes(item.provider.toLowerCase()))
    .sort((one, other) => rank(one) - rank(other) || (one.flashSalePrice ?? 0) - (other.flashSalePrice ?? 0))
}

const providers = ['viettel', 'mobifone', 'vinaphone', 'vietnamobile', 'gmobile']
