import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain, zorvoToken } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import { segment } from '@/platform/http/address'
import { required } from '@/platform/json/field-kinds'
import { list, maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const SaleCategory = record({ id: maybe.int(), name: or(maybe.text(), '') })
export type SaleCategory = Of<typeof SaleCategory>

/** A product that some buyers get for a thousand đồng, as this buyer may have it. */
export const SaleProduct = record({
  id: maybe.int(),
  name: or(maybe.text(), ''),
  slug: or(maybe.text(), ''),
  content: or(maybe.text(), ''),
  category: maybe.one(SaleCategory),
  imageUrl: maybe.text(),
  originalPrice: or(maybe.int(), 0),
  price: maybe.int('priceOut'),
  quantity: or(maybe.int(), 1),
  /** 1 before it is sold, 2 while it is; then it is over. */
  phase: maybe.int('campaignStatus'),
  buyable: or(maybe.bool(), false),
  /** Seconds until the phase ends. */
  remainTime: or(maybe.int(), 0),
  /** Why the buyer can't have it. */
  message: or(maybe.text(), ''),
  /** When it will be sold, as a text. */
  opensAt: maybe.text('time_start'),
  showInviteBlock: or(maybe.bool(), false),
  inviteId: maybe.text(),
  /** The article with the rules of inviting. */
  inviteRules: maybe.text('inviteZendeskLink'),
  tickets: or(maybe.int('invitedTicket'), 0),
})
export type SaleProduct = Of<typeof SaleProduct>

export const SaleNews = record({
  selling: maybe.one(
    record({ timeRemain: or(maybe.int('time_remain'), 0), products: list(SaleProduct) }),
    'selling_product',
  ),
  // Spelled so by the service.
  coming: maybe.one(
    record({ opensAt: maybe.text('time_start'), products: list(SaleProduct) }),
    'comming_product',
  ),
  instruction: list(record({ imageUrl: maybe.text('image_url') })),
  /** The whole instruction, on a page of its own. */
  instructionLink: maybe.text('instructionDirectLink'),
  footerImage: maybe.text('footer_image'),
})
export type SaleNews = Of<typeof SaleNews>

const facts = {
  id: or(maybe.text(), ''),
  name: or(maybe.text(), ''),
  price: or(maybe.int('priceOut'), 0),
  originalPrice: or(maybe.int(), 0),
  imageUrl: maybe.text(),
}

const OwnTickets = record({
  ...facts,
  slug: or(maybe.text(), ''),
  invited: or(maybe.int(), 0),
  total: or(maybe.int(), 0),
  buyable: or(maybe.bool(), false),
})
export type OwnTickets = Of<typeof OwnTickets>

const Inviter = record({ phone: or(maybe.text(), ''), count: or(maybe.int(), 0) })
const TopInviters = record({ ...facts, users: list(Inviter, 'top_users') })
export type TopInviters = Of<typeof TopInviters>

const Winners = record({ ...facts, winners: list(record({ phone: or(maybe.text(), '') }), 'reward_list') })
export type Winners = Of<typeof Winners>

/** What was sold on one day. */
export interface SaleDay<T> {
  /** As a text. */
  day?: string | undefined
  items: readonly T[]
}

const authorized = async () => {
  const user = await payingUser()
  return { Authorization: tirselUserTokenForApiDomain(user), 'zorvo-authorization': zorvoToken(user) }
}

export const fetchSale = async () =>
  goodsClient.get('product/v2/page/game-1k', { as: SaleNews, headers: await authorized() })

export const fetchProduct = async (slug: string) =>
  goodsClient.get(`event-1k/v4/products/${segment(slug)}`, {
    as: required(strict.one(SaleProduct)),
    headers: await authorized(),
  })

export const fetchCategories = () =>
  goodsClient.get('event-1k/v4/categories', { as: or(strict.rows(SaleCategory), []) })

/** `after` is the last record that has come. */
export const fetchOwnTickets = async (after?: string) =>
  goodsClient.get('courses/v4/invitation/my-campaigns', {
    as: record({
      days: list(record({ day: maybe.text('date_sell'), items: list(OwnTickets) }), 'invitations'),
    }),
    query: { campaignId: after ?? 'null' },
    headers: await authorized(),
  })

export const fetchTopInviters = async (after?: string) =>
  goodsClient.get('courses/v4/invitation/ranking', {
    as: record({
      days: list(record({ day: maybe.text('date_sell'), items: list(TopInviters) }), 'invitations'),
    }),
    query: { campaignId: after ?? 'null' },
    headers: await authorized(),
  })

export const fetchWinners = async (after?: string) =>
  goodsClient.get('product/v2/page/game-1k/list_of_winners', {
    as: record({ days: list(record({ day: maybe.text('date_sell'), items: list(Winners) }), 'list') }),
    query: { campaignId: after ?? 'null' },
    headers: await authorized(),
  })

/** Whether a friend's code counts for a product. */
export const checkInviteCode = async (code: string, product: number | undefined) =>
  goodsClient.get('courses/v4/invitation/validate', { query: { code, product }, headers: await authorized() })
