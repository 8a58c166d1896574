import { type ReactNode, useRef } from 'react'
import { sendEventToFireBase } from '@/common/tracking/tracking-manager'
import { useImpression } from '../../base/blocks/use-impression'
import { useEventPage } from '../../base/page/use-event-page'
import type { EventProduct } from '../../base/products/event-product'

interface TrackedProductProps {
  product: EventProduct
  /** Its place in the list. */
  position: number
  /** What analytics call the list. */
  block: string | undefined
  onTap: () => void
  className?: string
  children: ReactNode
}

/** A product's card as a button. Analytics hear when it is first seen, and of each tap. */
export function TrackedProduct({
  product,
  position,
  block,
  onTap,
  className = '',
  children,
}: TrackedProductProps) {
  const card = useRef<HTMLButtonElement>(null)
  const page = useEventPage()
  const { productId, slotId, promotionType, promotionCampaignId } = product
  // They know what is missing by the text "null".
  const told = {
    position: String(position),
    product_id: productId || 'null',
    block_name: block,
    slot_id: String(slotId ?? null),
    promotion_type: String(promotionType ?? null),
    promotion_campaign_id: String(promotionCampaignId ?? null),
  }
  useImpression(card, 'event_landing_product_card_impression', told)
  const tap = () => {
    sendEventToFireBase({ event_name: page?.eventKey, ...told }, 'event_landing_product_card_click')
    onTap()
  }
  return (
    <button
      ref={card}
      type="button"
      onClick={tap}
      className={`block text-left active:brightness-96 ${className}`}
    >
      {children}
    </button>
  )
}
