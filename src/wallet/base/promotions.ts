import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { walletClient } from './client/wallet-client'

/** A code that the buyer can use when paying with the wallet. */
const Promotion = record({ code: strict.text(), subtitle: strict.text() })
export type Promotion = Of<typeof Promotion>

/** None is a success without "data". */
export async function fetchPromotions() {
  const answer = await walletClient('goods', { whole: true }).get('/payment/khuyen-mai', {
    as: record({ data: strict.list(Promotion) }),
  })
  return mapResult(answer, ({ data = [] }) => data)
}
