import type { Category } from '../base/catalogue/category'
import type { Wish } from './offers'

/** What a link asks for. */
interface LinkWishes {
  phone?: string
  /** An operator's name. */
  provider?: string
  wish?: Wish
  quantity: number
  /** It tells an order that was made before, with its operator and product. */
  isOrdered: boolean
}

/** Reads a link. One that was made for another service brings the phone number alone. */
export function wishesIn({ searchParams }: URL, { id }: Category): LinkWishes {
  const category = searchParams.get('categoryId')
  const isOwn = category === null || category === id
  const own = (name: string) => (isOwn && searchParams.get(name)) || undefined
  const phone = digitsIn(searchParams.get('sdt'))
  const [provider, productId] = [own('ncc'), own('sp')]
  const price = Number(digitsIn(own('gia')) ?? 0)
  const wish: Wish = productId
    ? { productId, price, ...(provider && { providerId: provider.toLowerCase() }) }
    : { price, isOnSale: searchParams.get('source_block_id') === 'flash-sale' }
  return {
    ...(phone && { phone }),
    ...(provider && { provider }),
    ...((price > 0 || productId) && { wish }),
    quantity: Math.min(Math.max(Number(digitsIn(own('sl')) ?? 1), 1), mostCards),
    isOrdered: productId !== undefined,
  }
}

/** Of one purchase. */
export const mostCards = 20

const digitsIn = (text: string | null | undefined) => (text && /^\d+$/.test(text) ? text : undefined)
