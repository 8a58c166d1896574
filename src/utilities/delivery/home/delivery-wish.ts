import type { PastOrder } from '../delivery-records'

/** What a link to the home asks for, as an order tells it. */
export interface DeliveryWish {
  addressId?: number
  sku?: string
  quantity?: number
}

export function wishIn({ searchParams }: URL): DeliveryWish {
  const [addressId, quantity] = ['diachi', 'sl'].map((name) => {
    const text = searchParams.get(name) ?? ''
    return /^\d+$/.test(text) ? Number(text) : 0
  })
  const sku = searchParams.get('sp')
  return { ...(addressId && { addressId }), ...(sku && { sku }), ...(quantity && { quantity }) }
}

/** The other way round. */
export const wishQuery = ({ addressId, products: [product], quantity }: PastOrder) =>
  new URLSearchParams({
    diachi: String(addressId ?? ''),
    sp: product?.sku ?? '',
    sl: String(quantity ?? product?.quantity ?? 1),
  })
