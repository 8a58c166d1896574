import { groceryDataClient, wholeGroceryClient } from '@/grocery/base/core/grocery-client'
import { nested } from '@/grocery/base/goods/product-fields'
import { bool, int, list, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { parseWhole } from '@/platform/json/readers'
import { type Codec, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { BannerItem } from './banners/banner-item'
import { ReferralBuyerConfig } from './buyer/buyer-config'
import { ReferralBuyerInviteUser } from './buyer/invite-user'
import { ReferralConditionData, ReferralData } from './redeem/referral-data'
import { ReferralConfig, referralConfig } from './referral-config'
import { ReferralBuyerVoucher } from './vouchers/buyer-voucher'

/*
 * What the server refuses is an answer like others here: its code tells the caller why.
 */

/** What the buyer reads when there is no answer. */
export const failureText = 'Đã có lỗi xảy ra. Vui lòng thử lại'

export async function fetchReferralConfig(): Promise<void> {
  const answer = await wholeGroceryClient.get('/referral/config', { as: dataOf(ReferralConfig) })
  if (answer.ok) referralConfig.update(answer.value.data)
}

/** The server's code for a buyer who has redeemed one already. */
export const redeemedBefore = -402

/** A friend's code, and where its new buyer lives as far as that is known. */
export interface Redemption {
  code: string
  regionId?: string
  location?: JsonObject
  /** Of the link that brought the code; they go along. */
  requestParams?: JsonObject
}

/** Whether the buyer may redeem a code. Code 1: yes; `redeemedBefore`: `data` is what that brought. */
export const checkReferralCondition = () =>
  wholeGroceryClient.get('/referral/check-condition', {
    as: record({ code: int(), message: text(), ...dataOf(ReferralConditionData).fields }),
  })

/** A warning when the code would bring the buyer nothing. Who can't be asked lets the code be tried. */
export async function verifyRedemption(redemption: Redemption): Promise<string> {
  const answer = await wholeGroceryClient.get('/referral/check-redeem', {
    query: valuesOf(redemption),
    as: dataOf(record({ message: text() })),
  })
  return answer.ok ? answer.value.data.message : ''
}

/** Code 1: redeemed. */
export const redeemCode = (redemption: Redemption) =>
  wholeGroceryClient.post(
    '/referral/redeem',
    { ...valuesOf(redemption), ...redemption.requestParams },
    {
      as: record({
        code: int(),
        error: nested(record({ code: int(), message: text() })),
        ...dataOf(ReferralData).fields,
      }),
    },
  )

/** The buyer's own code, and how to share it. `source` is where they come from. */
export function getReferralBuyerConfig(source: string) {
  return groceryDataClient.get('/referral/info', {
    query: { source },
    as: ReferralBuyerConfig,
  })
}

/** The banners for a place, for buyers of this kind; none where the server wants none. */
export async function getReferralBanners(
  position: string,
  { referralType, referralCode }: ReferralBuyerConfig,
): Promise<readonly BannerItem[]> {
  const answer = await wholeGroceryClient.get('/referral/banners', {
    query: { source: referralType, position, ref_code: referralCode || undefined },
    as: dataOf(record({ banners: list(nested(BannerItem)), enable: bool() })),
  })
  return answer.ok && answer.value.data.enable ? answer.value.data.banners : []
}

/** Who has redeemed the buyer's code. Pages are counted from 1. */
export const getInviteUsers = (page: number) =>
  getPage('/referral/redeem-users', page, list(nested(ReferralBuyerInviteUser), 'redeem_users'))

/** What the buyer got for it. */
export const getReferralVouchers = (page: number) =>
  getPage('/referral/rewards', page, list(nested(ReferralBuyerVoucher), 'vouchers'))

export async function getPage<T>(path: string, page: number, items: ReturnType<typeof list<T>>) {
  const answer = await groceryDataClient.get(path, {
    query: { page, limit: 10 },
    as: record({ items, pagination: nested(record({ total: int('total_records') })) }),
  })
  return mapResult(answer, ({ items, pagination }) => ({ items, total: pagination.total }))
}

const dataOf = <T>(of: Codec<T>) => record({ data: nested(of) })

function valuesOf({ code, regionId = '', location = {} }: Redemption): JsonObject {
  const region = parseWhole(regionId)
  return {
    referral_code: code,
    ...(region !== undefined && { ref_buyer_region_id: region }),
    ...(Object.keys(location).length > 0 && { location }),
  }
}
