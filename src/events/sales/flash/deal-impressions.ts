import { mainChannel } from '@/common/session/main-channel'
import { removeNullOrEmpty, sendEventToFireBase } from '@/common/tracking/tracking-manager'
import { decimalText, textForm } from '@/platform/json/text-form'
import type { SaleProduct } from '../sale-products'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** The buyer has gone one step on in what they look at. */
    '/channel/main actionIncreaseSessionOrder'(argument: true): void
  }
}

/** A deal's card, as the firm's own tracker knows it. */
export interface SeenCard {
  product: SaleProduct
  /** From 0. */
  position: number
  width: number
  height: number
}

/**
 * Tells the firm's own tracker which cards come into view and which leave it. It looks when nothing moves any more, and
 * every card that was told to be in view is later told to be out of it.
 */
export class DealImpressions {
  readonly #inView = new Map<string, SeenCard>()
  #told = new Map<string, SeenCard>()
  readonly #counted = new Set<string>()

  /**
   * `key` is the card's own: lists beside each other have cards at the same positions. The analytics platform counts a
   * deal once for each answer that it came with.
   */
  enter(key: string, card: SeenCard): void {
    this.#inView.set(key, card)
    const seen = `${key} ${card.product.requestId}`
    if (!this.#counted.has(seen)) trackDealSeen(card.product)
    this.#counted.add(seen)
  }

  leave(key: string): void {
    this.#inView.delete(key)
  }

  /** Tells what has changed since it last did. */
  tell(): void {
    this.#tell(new Map(this.#inView))
  }

  /** The buyer turns to something else: all cards are out of view until it tells again. */
  tellAllOut(): void {
    this.#tell(new Map())
  }

  #tell(seen: Map<string, SeenCard>): void {
    const told = this.#told
    this.#told = seen
    const missingIn = (others: Map<string, SeenCard>) => (entry: [string, SeenCard]) => !others.has(entry[0])
    const entered = [...seen].filter(missingIn(told)).map(([, card]) => cardEvent(card))
    const left = [...told].filter(missingIn(seen)).map(([, card]) => cardEvent(card))
    if (entered.length + left.length === 0) return
    tellTolmi({
      ev: 'impression',
      in_vp: entered,
      out_vp: left,
      page_id: 'flash-sale',
      event_name: 'trackEvents',
    })
  }
}

/** Tells both trackers that a card was tapped. */
export function trackDealClick(card: SeenCard): void {
  tellTolmi({ ev: 'click', items: [cardEvent(card)], page_id: 'flash-sale' })
  const { productId, tracking } = card.product
  const told = { product_id: productId, ...partOf(tracking) }
  const texts = Object.entries(told).map(([name, value]) => [name, value == null ? '' : textForm(value)])
  sendEventToFireBase(Object.fromEntries(texts), 'flash_sale_product_card_click')
}

const trackDealSeen = ({ productId, tracking }: SaleProduct): void =>
  sendEventToFireBase({ product_id: productId, ...partOf(tracking) }, 'flash_sale_product_card_impression')

export const increaseSessionOrder = (): void => void mainChannel.call('actionIncreaseSessionOrder', true)

const partOf = ({ position, is_promotion_active, product_type, ...place }: SaleProduct['tracking']) => ({
  position,
  is_promotion_active: is_promotion_active == null ? undefined : textForm(is_promotion_active),
  product_type,
  slot_id: place.slot_id,
  category_group_id: place.category_group_id,
  sort_type: place.sort_type,
})

/** All of it are texts; sizes, ratings and prices have a decimal point. */
function cardEvent({ product, position, width, height }: SeenCard) {
  const { tracking, quantity, remain } = product
  const told = (value: unknown) => (value == null ? '' : textForm(value))
  return removeNullOrEmpty({
    block_id: 'flash-sale',
    cel_height: decimalText(height),
    cel_width: decimalText(width),
    id: product.productId,
    pos: `${position + 1}`,
    request_id: product.requestId,
    time: `${Date.now()}`,
    name: product.name,
    rating: decimalText(product.rating),
    num_order: `${quantity - remain}`,
    final_price: decimalText(product.finalPrice),
    promotion_percent: `${product.promotionPercent}`,
    image_url: product.image,
    category_group_id: told(tracking.category_group_id),
    slot_id: told(tracking.slot_id),
    price_original: decimalText(product.price),
    item_sale_time_slot: `${quantity - remain}`,
    is_time_slot_active: told(tracking.is_promotion_active),
  })
}

const tellTolmi = (params: Readonly<Record<string, unknown>>) =>
  void mainChannel.call('actionTrackingTolmi', [{ event_name: 'trackEvents', params }])
