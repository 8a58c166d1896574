/*
 * Reads a shop's vouchers and saves one of them for the buyer. Both requests go through clients
 * that unwrap the service's envelope with the same function, so callers get plain data or a
 * refusal. A code that was saved goes into a shared list, which tells every view of that voucher
 * that it is taken.
 */
import { Domain } from '@/common/services/domain'
import { ofBuyer, whileBuyerStays } from '@/common/session/buyer'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { bool, int, list, maybe, text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { buyerHeaders, serviceAddress } from '../../../base/services/event-client'
import { keepAnswer } from '../../../base/services/kept-answers'
import { createShopClient } from '../../base/shop-client'
import type { ShopListRequest } from '../../base/shop-products'

export const ShopVoucher = record({
  code: text('voucher_code'),
  /** Đồng, or percent. */
  value: int('voucher_value'),
  isPercent: bool('is_discount_percent'),
  /** Of a discount in percent; 0 where it has no limit. */
  mostValue: int('max_voucher_amount'),
  minOrder: int('min_order_amount'),
  /** Seconds since 1970. */
  startTime: maybe.int('start_at'),
  endTime: maybe.int('end_at'),
  storeName: text('store_name'),
  storeLogo: text('store_logo'),
})
export type ShopVoucher = Of<typeof ShopVoucher>

export function fetchVouchers({ url, query = '' }: ShopListRequest) {
  const address = new URL(serviceAddress(url))
  // A parameter in the query replaces one of the same name in the address: page=1 there and page=2
  // here give page=2. The full address then serves as the key of the kept answer.
  for (const [name, value] of new URLSearchParams(query)) address.searchParams.set(name, value)
  return keepAnswer([address.href], () => listClient.get('', { base: address.href, as: list(ShopVoucher) }))
}

/** The codes of those that the buyer has saved since the module was opened: no service tells of the others. */
export const savedVouchers = ofBuyer(new Cubit<readonly string[]>([]))

/** Puts a shop's voucher into the buyer's wallet. */
export async function saveShopVoucher(code: string): Promise<Result<unknown, HttpFailure | Refusal>> {
  const answer = await walletClient.post(
    'bapi/voucher-wallet',
    { voucher_code: code },
    { base: Domain.WEB_URL(), headers: buyerHeaders() },
  )
  // Added only once the service has agreed, so a failed attempt leaves the voucher free to be
  // saved again. Duplicates aren't checked here; the caller looks in the list before it asks.
  if (answer.ok) savedVouchers.update((codes) => [...codes, code])
  return answer
}

/**
 * Code 0 means success, and a result without data then counts as an empty list. Anything else
 * becomes a refusal that carries the service's code, message and whole answer.
 */
function open(answer: unknown) {
  const { status, result } = isJsonObject(answer) ? answer : {}
  const { code, message } = isJsonObject(status) ? status : {}
  if (readText(code) === '0') return ok(isJsonObject(result) ? (result.data ?? []) : [])
  return fail({ kind: 'refused' as const, code: readText(code), message: readText(message), answer })
}

const listClient = createShopClient(open)
/**
 * Only saving runs inside whileBuyerStays, since it acts for one particular buyer.
 */
const walletClient = createShopClient(open, { around: whileBuyerStays })
