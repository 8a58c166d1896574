import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import { segment } from '@/platform/http/address'
import { required } from '@/platform/json/field-kinds'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Cards } from '../../base/orders/card-meta-data'

/** A code that was sent by SMS; `key` says which one. */
const SentCode = record({
  key: maybe.text(),
  /** In seconds. */
  ttl: or(maybe.int(), 1),
})
export type SentCode = Of<typeof SentCode>

/** An order of cards with the codes to scratch free. */
export const CardOrder = record({
  id: maybe.text('_id'),
  category: maybe.text(),
  /** The operator, or who publishes the game. */
  provider: maybe.text(),
  providerImage: maybe.text(),
  cards: or(strict.rows(Cards), []),
})
export type CardOrder = Of<typeof CardOrder>

/** Sends the buyer an SMS with a code, each time it is called. */
export async function requestCode(orderId: string) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.get(`sales/v2/orders/otp/${segment(orderId)}`, {
    as: required(strict.one(SentCode)),
    headers: { Authorization },
  })
}

/** The cards of an order, for the code that the buyer got. */
export async function fetchCards(orderId: string, { key }: SentCode, token: string) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.post(
    `sales/v2/orders/otp/${segment(orderId)}`,
    { key, token },
    { as: required(strict.one(CardOrder)), headers: { Authorization } },
  )
}

/** Marks a card as used, or one that is marked as unused: every call turns it over. */
export async function turnMark(serialId: string | undefined) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.post('topup/scratch_card/mark_used_card', { serialId }, { headers: { Authorization } })
}
