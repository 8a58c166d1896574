import type { Category } from '../base/catalogue/category'

/** What a link asks for. */
interface LinkWishes {
  phone?: string
  /** An operator's name. */
  provider?: string
  price?: number
  product?: string
  quantity: number
  isOnSale: boolean
}

/** Reads a link. One that was made for another service brings the phone number alone. */
export function wishesIn({ searchParams }: URL, { id }: Category): LinkWishes {
  const category = searchParams.get('categoryId')
  const isOwn = category === null || category === id
  const phone = digitsIn(searchParams.get('sdt'))
  const price = isOwn ? digitsIn(searchParams.get('gia')) : undefined
  const provider = isOwn ? searchParams.get('ncc') : undefined
  const product = isOwn ? searchParams.get('sp') : undefined
  const quantity = isOwn ? Number(digitsIn(searchParams.get('sl')) ?? 1) : 1
  return {
    ...(phone && { phone }),
    ...(provider && { provider }),
    ...(price && { price: Number(price) }),
    ...(product && { product }),
    quantity: Math.min(Math.max(quantity, 1), mostCards),
    isOnSale: searchParams.get('source_block_id') === 'flash-sale',
  }
}

/** Of one purchase. */
export const mostCards = 20

const digitsIn = (text: string | null) => (text && /^\d+$/.test(text) ? text : undefined)
