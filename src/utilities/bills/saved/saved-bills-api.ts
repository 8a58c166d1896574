import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import { int, list, maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A customer's code that the buyer has paid for before. The server looks up its bills by itself. */
export const SavedBill = record({
  providerName: text(),
  providerId: text(),
  /** The kind. */
  category: text(),
  providerImage: text(),
  customerId: text(),
  customerName: text(),
  productId: text(),
  /** In đồng, as far as the server knows. */
  amount: int(),
  /** There is something to pay. */
  isDue: { key: 'status', read: (value): boolean => Number(value) === 1, write: Number },
  checkoutVersion: maybe.text(),
})
export type SavedBill = Of<typeof SavedBill>

const SavedBills = record({
  totalBill: int(),
  bills: list(SavedBill),
  /** What the server says when there are none. */
  title: text(),
  description: text(),
})
export type SavedBills = Of<typeof SavedBills>

export async function fetchSavedBills(page: number) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.get('bill/bills/subscription-list', {
    as: SavedBills,
    query: { page },
    headers: { Authorization },
  })
}

export async function removeSavedBill({ providerId, category, customerId }: SavedBill) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.post(
    'bill/bills/remove-subscription-item',
    { providerId, category, customerId },
    { headers: { Authorization } },
  )
}
