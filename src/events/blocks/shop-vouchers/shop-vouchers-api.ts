import { session } from '@/common/session/session'
import { int, list, maybe, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { createEventClient, dataWhen, servicePath } from '../../base/services/event-client'

/** A shop's voucher with some of the shop's products. */
export const ShopVoucher = record({
  campaignId: text('campaign_id'),
  shopId: text('shop_id'),
  shopName: text('shop_name'),
  shopUrl: text('shop_url'),
  shopTypeLogo: text('shop_type_logo'),
  code: text('voucher_code'),
  /** Đồng. */
  value: int('voucher_value'),
  minValue: maybe.int('min_value'),
  products: list(record({ image: text() })),
})
export type ShopVoucher = Of<typeof ShopVoucher>

export const fetchShopVouchers = (url: string, parameters: JsonObject) =>
  client.post(servicePath(url), parameters, { as: list(ShopVoucher) })

/** Tells whether the voucher is in the buyer's wallet now. */
export async function saveShopVoucher(code: string): Promise<boolean> {
  const token = session.user.state?.accessToken
  if (!token) return false
  const headers = { Authorization: token }
  const answer = await client.post('voucher-campaign/voucher/buyer/voucher-wallet/add', { code }, { headers })
  return answer.ok
}

const client = createEventClient({ open: dataWhen('status', 1) })
