import { goodsClient } from '@/common/services/goods-client'
import { map, maybe } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import type { Showing } from '../showing'

const Chain = record({ productId: maybe.text() })

/** What vouchers know the tickets of a cinema's chain by; nothing when the service doesn't tell. */
export async function fetchChainProduct({ chainId }: Showing): Promise<string | undefined> {
  const answer = await goodsClient.post(
    'cinema/1.0/cinemas/getPCinemaList',
    {},
    { as: map(Chain), timeout: 3000 },
  )
  return answer.ok ? answer.value.get(String(chainId))?.productId : undefined
}
