import { Domain } from '@/common/services/domain'
import { formFields } from '@/common/services/shell-client'
import { segment } from '@/platform/http/address'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { bool, int, maybe, text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { fail, mapResult, ok, type Result } from '@/platform/result/result'
import { buyerHeaders, dataWhen } from '../../base/services/event-client'
import { createShopClient } from './shop-client'
import { ShopDetails } from './shop-info'
import { MenuContent, menuOf, type ShopMenu } from './shop-menu'

/** A shop as its address names it. */
export interface ShopKey {
  /** The shop's name in web addresses, or its merchant id. */
  key: string
  isMerchantId: boolean
}

export const fetchShopDetails = (shop: ShopKey) =>
  client.get('onsite-services/shop/info/widget/v2', { query: keyQuery(shop), as: ShopDetails })

export interface ShopVisit extends ShopKey {
  /** The type of the tab that the buyer comes for; empty for the first one. */
  tabType: string
  /** Where the buyer comes from, for analytics. */
  ref: string
  /** What analytics follow the visit by. */
  trackId: string
}

/** Asks for what a shop's page shows first. */
export const askForShop = (visit: ShopVisit) => ({
  menu: fetchShopMenu(visit),
  details: fetchShopDetails(visit),
})
export type ShopAnswers = ReturnType<typeof askForShop>

export async function fetchShopMenu({
  tabType,
  trackId,
  ...shop
}: ShopVisit): Promise<Result<ShopMenu, HttpFailure | Refusal>> {
  const answer = await menuClient.get('onsite-services/shop/info/menu', {
    query: {
      ...keyQuery(shop),
      current_tab: tabType.trim() ? tabType : undefined,
      // It counts the visits that come for the products.
      trackid: tabType === 'menu_item_product' && trackId.trim() ? trackId : undefined,
    },
    as: MenuContent,
  })
  return mapResult(answer, ({ items }) => menuOf(items))
}

/** The voucher for those who follow the shop. */
export const RewardVoucher = record({
  code: text(),
  /** Đồng, or percent. */
  value: int('voucher_value'),
  isPercent: bool('is_discount_percent'),
  /** Of a discount in percent; nothing where it has no limit. */
  mostValue: maybe.int('max_voucher_amount'),
  minOrder: int('min_order_amount'),
  /** Seconds since 1970. */
  endTime: maybe.int('expire_date_time_stamp'),
})
export type RewardVoucher = Of<typeof RewardVoucher>

export const fetchRewardVoucher = (merchantId: string) =>
  client.get(`onsite-services/shop/voucher/${segment(merchantId)}`, { as: RewardVoucher })

/** Whether the buyer follows the shop; nothing when that can't be told. */
export async function fetchIsFollowing(merchantId: string): Promise<boolean | undefined> {
  const answer = await post(merchantId, 'checkLike')
  return answer.ok ? answer.value === '1' : undefined
}

/** Answers whether the buyer follows the shop now, or doesn't any more. */
export async function setFollowing(merchantId: string, follows: boolean): Promise<boolean> {
  const answer = await post(merchantId, follows ? 'like' : 'unlike')
  return answer.ok && answer.value === '1'
}

async function post(merchantId: string, action: 'checkLike' | 'like' | 'unlike') {
  const answer = await followClient.post(`mob/user/shop/${segment(merchantId)}/${action}`, formFields({}), {
    base: Domain.MAPI_URL(),
    headers: buyerHeaders(),
  })
  return mapResult(answer, readText)
}

const keyQuery = ({ key, isMerchantId }: ShopKey) =>
  isMerchantId ? { seller_admin_id: key } : { username: key }

const withData = (answer: unknown) => {
  const data = dataWhen('status', 1)(answer)
  return data.ok && !isJsonObject(data.value)
    ? fail({ kind: 'refused' as const, code: '', message: '', answer })
    : data
}

const client = createShopClient(withData)

/** The menu lies in a block of its own, whose content again is called "data". */
const menuClient = createShopClient((answer) => {
  const menu = withData(answer)
  const content = menu.ok && isJsonObject(menu.value) ? menu.value.data : undefined
  if (!menu.ok || isJsonObject(content)) return menu.ok ? ok(content) : menu
  return fail({ kind: 'refused', code: '', message: '', answer })
})

const followClient = createShopClient(ok)
