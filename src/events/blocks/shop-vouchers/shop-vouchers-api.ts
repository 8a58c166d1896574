/*
 * Reads a campaign's vouchers from the address that a block names and saves one of them for the
 * buyer by its code. Both requests go through one client, so their answers are opened by the same
 * rule.
 */
import { int, list, maybe, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { buyerHeaders, createEventClient, dataWhen, servicePath } from '../../base/services/event-client'

/** A shop's voucher with some of the shop's products. */
export const CampaignVoucher = record({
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
export type CampaignVoucher = Of<typeof CampaignVoucher>

/**
 * The parameters are posted as the block gives them. Unlike saving, this sends no buyer headers of
 * its own.
 */
export const fetchCampaignVouchers = (url: string, parameters: JsonObject) =>
  client.post(servicePath(url), parameters, { as: list(CampaignVoucher) })

/** Puts the voucher into the buyer's wallet. */
export const saveCampaignVoucher = (code: string) =>
  client.post('voucher-campaign/voucher/buyer/voucher-wallet/add', { code }, { headers: buyerHeaders() })

/**
 * May stand below its users, because they touch it only when called, after the module has been
 * evaluated.
 */
const client = createEventClient({ open: dataWhen('status', 1) })
