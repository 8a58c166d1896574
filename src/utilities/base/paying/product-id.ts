import { goodsClient } from '@/common/services/goods-client'
import { list, maybe } from '@/platform/json/fields'
import { record } from '@/platform/json/record'

const Supplier = record({ products: list(record({ productId: maybe.text() })) })

/** What vouchers know the tickets of a category by; nothing when the service doesn't tell. */
export async function fetchProductId(category: string): Promise<string | undefined> {
  const answer = await goodsClient.get('payment/1.1/product/price', {
    query: { category, type: 'tree', pf: 1 },
    as: list(Supplier),
    timeout: 3000,
  })
  return answer.ok ? answer.value[0]?.products[0]?.productId : undefined
}
