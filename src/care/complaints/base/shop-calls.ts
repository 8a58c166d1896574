import { mainChannel } from '@/common/session/main-channel'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { formatCurrencyD } from '@/platform/format/money'
import { untilBack } from '../../base/care-links'
import { showCareMessage } from '../../base/ui/show-care-message'
import type { ClaimProduct } from './claim-group'
import { type LookedUpOrder, lookUpOrder } from './order-lookup'
import { chatIdOf, pictureOf } from './order-memory'

/* What claims ask of the app for a marketplace shop. Some of it only the order knows: it is looked up first. */

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Opens the chat with a shop, about an order. */
    '/channel/main actionChatWithShop'(
      argument: [
        {
          merchant_id: number
          qelt_id: number
          shop_name: string
          shop_logo: string
          increment_id: string
          grand_total: string
          products: { name: string; image_url: string; final_price: string }[]
        },
      ],
    ): void
    /** Puts products of an order into the cart again. */
    '/channel/main actionRepurchase'(argument: [{ shop_id: number; products?: BoughtProduct[] }]): void
  }
}

interface BoughtProduct {
  product_id: string
  qty: number
  /** The chosen one of each option; nothing for a product that the order doesn't have. */
  options: Record<string, string> | null
  is_combo_discount: boolean
  combo_parent_product_id: number | ''
}

interface ShopOrder {
  orderNumber: string
  total: number
  storeId: number
  storeName: string
  storeLogo?: string
  products: readonly ClaimProduct[]
}

interface ChatOptions {
  /** Says so when the order can't be looked up; the chat opens without it otherwise. */
  needsOrder?: boolean
}

export async function chatWithShop(
  order: ShopOrder,
  { needsOrder = false }: ChatOptions = {},
): Promise<void> {
  const { orderNumber, total, storeId, storeName, storeLogo = '', products } = order
  let chatId = chatIdOf(orderNumber, storeId)
  if (!chatId) {
    const answer = await withSpinner(lookUpOrder(orderNumber))
    if (!answer.ok && answer.failure.kind === 'cancelled') return
    // The app knows the shop by its own id, too.
    chatId = answer.ok ? answer.value.chatId : 0
    if (!chatId && needsOrder) return showCareMessage(unknownOrder)
  }
  const product = products[0]
  await untilBack(
    mainChannel.call('actionChatWithShop', [
      {
        merchant_id: storeId,
        qelt_id: chatId,
        shop_name: storeName,
        shop_logo: storeLogo,
        increment_id: orderNumber,
        grand_total: formatCurrencyD(total),
        products: [
          {
            name: product?.name ?? '',
            image_url: pictureOf(product?.externalId ?? ''),
            final_price: formatCurrencyD(0),
          },
        ],
      },
    ]),
  )
}

export async function buyAgain({
  orderNumber,
  storeId,
  products,
}: Pick<ShopOrder, 'orderNumber' | 'storeId' | 'products'>): Promise<void> {
  const order = await withSpinner(lookUpOrder(orderNumber))
  if (!order.ok) {
    if (order.failure.kind !== 'cancelled') await showCareMessage(unknownOrder)
    return
  }
  const bought = products.map((product) => boughtProduct(product, order.value))
  await untilBack(
    mainChannel.call('actionRepurchase', [
      { shop_id: storeId, ...(bought.length > 0 && { products: bought }) },
    ]),
  )
}

function boughtProduct({ externalId, quantity }: ClaimProduct, { items }: LookedUpOrder): BoughtProduct {
  const item = items.find(({ productId }) => String(productId) === externalId)
  return {
    product_id: externalId,
    qty: quantity,
    options: item
      ? Object.fromEntries([...item.options.bought.options].map(([name, [chosen = '']]) => [name, chosen]))
      : null,
    is_combo_discount: item?.isComboDiscount ?? false,
    combo_parent_product_id: item?.comboProductId ?? '',
  }
}

const unknownOrder = 'Không lấy được thông tin đơn hàng'
