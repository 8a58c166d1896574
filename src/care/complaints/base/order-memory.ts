import { buyerChanged, buyerPreferences } from '@/common/session/buyer'
import { map, text } from '@/platform/json/fields'
import { Cubit } from '@/platform/state/cubit'
import type { LookedUpOrder } from './order-lookup'

type Texts = ReadonlyMap<string, string>

/** What was looked up of marketplace orders, and is kept: the next visit needs it, too. */
export interface OrderMemory {
  /** Product pictures, which some claims lack. */
  images: Texts
  orderIds: Texts
  /** The shops' accounts in the chats. */
  chatIds: Texts
}

const keys = {
  images: 'ZCSharedPrefKey.IMAGES',
  orderIds: 'ZCSharedPrefKey.ORDER_ID',
  chatIds: 'ZCSharedPrefKey.QELT_ID',
}

const { read, write } = map(text())

const stored = (): OrderMemory => ({
  images: read(buyerPreferences.json(keys.images)),
  orderIds: read(buyerPreferences.json(keys.orderIds)),
  chatIds: read(buyerPreferences.json(keys.chatIds)),
})

export const orderMemory = new Cubit(stored())
buyerChanged.listen(() => orderMemory.update(stored()))

export function remember(orderNumber: string, { id, chatId, shop, items }: LookedUpOrder): void {
  const { images, orderIds, chatIds } = orderMemory.state
  orderMemory.update({
    images: new Map([
      ...images,
      ...items.map(({ productId, imageUrl }) => [`product_${productId}`, imageUrl] as const),
    ]),
    orderIds: new Map([...orderIds, [`order_${orderNumber}`, String(id)]]),
    chatIds: new Map([...chatIds, [`store_${shop.id}`, String(chatId)]]),
  })
  for (const name of ['images', 'orderIds', 'chatIds'] as const)
    buyerPreferences.set(keys[name], write(orderMemory.state[name]))
}

export const pictureOf = (productId: string, { images } = orderMemory.state): string =>
  images.get(`product_${productId}`) ?? ''

/** The shop's account in the chats, once the order has been looked up. */
export function chatIdOf(orderNumber: string, storeId: number): number | undefined {
  const { orderIds, chatIds } = orderMemory.state
  return orderIds.has(`order_${orderNumber}`) ? Number(chatIds.get(`store_${storeId}`)) : undefined
}
