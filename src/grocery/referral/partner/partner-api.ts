import { rows } from '@/grocery/base/goods/product-fields'
import type { HistoryFilter } from '@/grocery/base/history-filter/history-filter'
import { segment } from '@/platform/http/address'
import { int, maybe, one, real, text } from '@/platform/json/fields'
import { type Codec, type Of, record } from '@/platform/json/record'
import { mapResult, ok } from '@/platform/result/result'
import type { Invitation } from '../invitation/invitation'
import { inResults, partnerClient, partnerStations } from './partner-client'

/** The programme as it stands for this partner. */
const PartnerConfig = record({
  commissionPercent: text(),
  /** Articles of the help centre. */
  rulesLink: text('grelbyLegateZendesk'),
  guidelineLink: text('referralGuidelineZendesk'),
  referralCode: text(),
  shareTemplate: text(),
  referralLink: text(),
  referralShareLink: text(),
  zmaId: text('ZMAId'),
  zmaShareLink: text(),
})
export type PartnerConfig = Of<typeof PartnerConfig> & Invitation

/** A partner without a code goes by the phone number of their station. A link of their own does without either. */
export async function fetchPartnerConfig() {
  const config = await partnerClient.get('/configurations', { as: inResults(PartnerConfig) })
  if (!config.ok || config.value.referralCode) return config
  const station = await partnerClient.get('/api/Station/info', {
    base: partnerStations(),
    as: inResults(record({ phone: text() })),
  })
  if (station.ok) return ok({ ...config.value, referralCode: station.value.phone })
  return config.value.referralShareLink ? config : station
}

/** Somebody who buys with the partner's code. */
export const InvitedUser = record({
  id: text(),
  fullName: text(),
  avatar: text(),
  referredAt: text(),
  totalCommission: real('totalCommissionAmount'),
})
export type InvitedUser = Of<typeof InvitedUser>

/** All pages are counted from 1. */
export const fetchInvitedUsers = (page: number) =>
  partnerClient.get('/referred-users', { query: { page, pageSize: 10 }, as: pageOf(InvitedUser) })

/** An order that earns the partner something. */
export const PartnerOrder = record({
  orderId: text(),
  fullName: text(),
  avatar: text(),
  orderDate: text(),
  commission: real('commissionAmount'),
  /** See `orderStatusOf`. An order within a reward has none. */
  status: text(),
  amount: real('orderAmount'),
})
export type PartnerOrder = Of<typeof PartnerOrder>

const Achievements = record({
  friendCount: real('totalCommission'),
  commission: real('totalCommissionAmount'),
  updatedAt: text(),
  orders: rows(PartnerOrder, 'orderHistories'),
})
export type Achievements = Of<typeof Achievements>

const total = one(record({ total: int('totalRecords') }), 'pagination')

/** The orders that match a filter, with what the partner has achieved in all. */
export async function fetchOrders(page: number, { month, status }: HistoryFilter) {
  const answer = await partnerClient.get('/commissions', {
    query: { page, pageSize: 10, month: month?.month, year: month?.year, status },
    as: record({ results: one(Achievements), pagination: total }),
  })
  if (!answer.ok) return answer
  const { results, pagination } = answer.value
  return ok({ ...results, items: results.orders, total: pagination.total })
}

/** What the partner gets for one period. */
export const Reward = record({
  /** Absent where nothing was earned. */
  id: text(),
  /** See `rewardStatusOf`. */
  status: text(),
  amount: real('totalTransaction'),
  /** Its month. */
  period: text(),
})
export type Reward = Of<typeof Reward>

export const fetchRewards = (page: number, { pageSize = 10, isForChart = false } = {}) =>
  partnerClient.get('/rewards', {
    query: { page, pageSize, type: isForChart ? 'chart' : undefined },
    as: pageOf(Reward),
  })

export const RewardDetail = record({
  id: text(),
  /** See `paymentStatusOf`. */
  status: text(),
  period: text(),
  orderCount: real('totalCommission'),
  orderAmount: real('totalOrderAmount'),
  commissionRate: text('commissionFormula'),
  commission: real('totalCommissionAmount'),
  tax: real('taxAmount'),
  /** What is left of the commission. */
  amount: real('totalTransaction'),
  receiverPhone: text('receivePhoneNumber'),
  /** HTML */
  confirmation: text('confirmationText'),
})
export type RewardDetail = Of<typeof RewardDetail>

/** Nothing for an id that the service doesn't know. */
export async function fetchReward(id: string) {
  const answer = await partnerClient.get(`/rewards/${segment(id)}`, {
    as: record({ results: maybe.one(RewardDetail) }),
  })
  return mapResult(answer, ({ results }) => (results?.id ? results : undefined))
}

export const fetchRewardOrders = (id: string, page: number) =>
  partnerClient.get(`/rewards/${segment(id)}/commissions`, {
    query: { page, pageSize: 10 },
    as: pageOf(PartnerOrder),
  })

function pageOf<T>(of: Codec<T>) {
  const Page = record({ items: rows(of, 'results'), pagination: total })
  return {
    read(data: unknown) {
      const { items, pagination } = Page.read(data)
      return { items, total: pagination.total }
    },
    write: () => undefined,
  }
}
