import { buyerPreferences, whileBuyerStays } from '@/common/session/buyer'
import { segment } from '@/platform/http/address'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { bool, list, one, raw, text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { type Codec, type Of, record } from '@/platform/json/record'
import { isOwnPage, parseAddress } from '@/platform/navigation/address'
import { fail, mapResult, ok, type Result } from '@/platform/result/result'
import { buyerHeaders, createEventClient, serviceAddress } from '../base/services/event-client'
import { readBlocks } from './group-records'

export type GroupBuyFailure = HttpFailure | Refusal

const PageInfo = record({
  title: text(),
  /** Where "back" leads from a page that the app has opened. */
  backLink: text('link_back'),
  /** The buyer has come by somebody's invitation. */
  isShared: bool('is_shared'),
})

const PageAnswer = record({ info: one(PageInfo), layout: list(raw()) })

const readPage = ({ info, layout }: Of<typeof PageAnswer>) => ({ info, blocks: readBlocks(layout) })

export type GroupBuyContent = ReturnType<typeof readPage>

/** The page of a promotion, with the groups that can be joined. */
export async function fetchPromotion(id: string): Promise<Result<GroupBuyContent, GroupBuyFailure>> {
  if (!id) return fail(refusal())
  const invitation = buyerPreferences.text(invitationKey)
  const path = `group-buy/landing/${segment(id)}/info`
  const answer = await get(path, PageAnswer, invitation ? { invite_hash: invitation } : {})
  return mapResult(answer, readPage)
}

/** The page of one group. A group that the buyer was invited to is told with every promotion from now on. */
export async function fetchGroup(id: string): Promise<Result<GroupBuyContent, GroupBuyFailure>> {
  if (!id) return fail(refusal())
  const answer = await get(`group-buy/group/${segment(id)}/detail`, PageAnswer)
  if (answer.ok && answer.value.info.isShared) buyerPreferences.set(invitationKey, id)
  return mapResult(answer, readPage)
}

/** A further page of a list. */
export const fetchItems = <T>(url: string, of: Codec<T>, place: { page: number; limit: number }) =>
  get(url, list(of), place)

/** Begins a group or joins one. Answers what the app's checkout has to know. */
export async function createOrJoinGroup(
  url: string,
  quantity: number,
): Promise<Result<Readonly<Record<string, string>>, GroupBuyFailure>> {
  const answer = await client.post('', { quantity }, { ...service(url), as: record({ link: text() }) })
  if (!answer.ok) return answer
  const purchase = Object.fromEntries(parseAddress(answer.value.link)?.searchParams ?? [])
  return Object.keys(purchase).length > 0
    ? ok(purchase)
    : fail(refusal('Có lỗi từ máy chủ. Vui lòng thử lại!'))
}

/** What the buyer reads of a failure: the service's own words where it has any. */
export function textOf(failure?: GroupBuyFailure): string {
  if (failure?.kind === 'unreachable') return 'Không có kết nối mạng. Vui lòng kiểm tra lại!'
  return (failure?.kind === 'refused' && failure.message) || 'Có lỗi xảy ra. Vui lòng thử lại!'
}

const get = <T>(url: string, as: Codec<T>, query: Readonly<Record<string, unknown>> = {}) =>
  client.get('', { ...service(url, query), as })

/** Layouts name services by whole addresses, too: only our own may know who asks. */
function service(url: string, query: Readonly<Record<string, unknown>> = {}) {
  const base = serviceAddress(url)
  return {
    base,
    query: { ...query, platform: 0 },
    headers: isOwnPage(new URL(base)) ? buyerHeaders() : {},
  }
}

const client = createEventClient<Refusal>({
  timeout: 30_000,
  around: whileBuyerStays,
  // Every status but 0 means success, as long as something has come.
  open(answer) {
    const { status, message, data } = isJsonObject(answer) ? answer : {}
    if (readText(status) === '0') return fail(refusal(readText(message), answer))
    return data === undefined || data === null ? fail(refusal('', answer)) : ok(data)
  },
})

const refusal = (message = '', answer?: unknown): Refusal => ({ kind: 'refused', code: '', message, answer })

const invitationKey = 'GB_INVITED_HASH'
