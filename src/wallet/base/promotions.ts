import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { walletClient } from './client/wallet-client'

/** A code that the buyer can use when paying with the wallet. */
const Promotion = record({ code: maybe.text(), subtitle: maybe.text() })
export type Promotion = Of<typeof Promotion>

export async function fetchPromotions() {
  const answer = await walletClient('goods', { mayBeEmpty: true }).get('/payment/khuyen-mai', {
    as: strict.rows(Promotion),
  })
  return mapResult(answer, (promotions = []) => promotions)
}
