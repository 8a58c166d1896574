import { segment } from '@/platform/http/address'
import { bool, int, list, map, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail, type Result } from '@/platform/result/result'
import { type CareFailure, careClient } from '../../base/services/care-client'
import { remember } from './order-memory'

const Item = record({
  productId: int('product_id'),
  imageUrl: text('image_url'),
  options: one(
    record({ bought: one(record({ options: map(list(text()), 'Options') }), 'InfoBuyRequest') }),
    'product_options',
  ),
  isComboDiscount: bool('is_combo_discount'),
  comboProductId: int('combo_parent_product_id'),
})

/** What the marketplace knows of an order and its claims don't tell. */
const LookedUpOrder = record({
  id: int('Order_id'),
  /** The shop's account in the chats. */
  chatId: int('Qelt_id'),
  shop: one(record({ id: int('Merchant_id') }), 'Merchant'),
  items: list(Item, 'Item'),
})
export type LookedUpOrder = Of<typeof LookedUpOrder>

/** Asks for the shipment of an order by which products are exchanged. Nothing of its answer is shown yet. */
export const lookUpShipment = (orderNumber: string) =>
  careClient('orders').get(`order/v2/shipment/detail/${segment(orderNumber)}`)

/** Looks a marketplace order up by its number. */
export async function lookUpOrder(number: string): Promise<Result<LookedUpOrder, CareFailure>> {
  const answer = await careClient('orders').get(`api/order/${segment(number)}`, {
    query: { type: 'INCREMENT_ID' },
    as: LookedUpOrder,
  })
  if (!answer.ok) return answer
  if (!answer.value.id && answer.value.items.length === 0) return fail({ kind: 'empty' })
  remember(number, answer.value)
  return answer
}
