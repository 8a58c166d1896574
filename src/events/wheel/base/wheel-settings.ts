import { Domain } from '@/common/services/domain'
import { createEventClient } from '@/events/base/services/event-client'
import type { HttpFailure } from '@/platform/http/client'
import { bool, maybe, or, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { preferences } from '@/platform/storage/preferences'
import { services } from './wheel-api'
import type { WheelKind } from './wheel-kind'

/** The pack that a wheel is drawn with, and what the server has set beside it. */
export const WheelSettings = record({
  version: maybe.real('last_version'),
  /** Where the pack is loaded from. */
  link: text(),
  ruleId: text('rule_id'),
  /** The app itself is too old for this wheel. */
  needsUpdate: bool('need_update'),
  updateMessage: text('update_message'),
  updateLink: text('update_link'),
  title: text(),
  buyNowUrl: text('buy_now_url'),
  myVoucherUrl: text('my_voucher_url'),
})
export type WheelSettings = Of<typeof WheelSettings>

/** What each server said last; nothing before the first answer. */
export const wheelSettings: Readonly<Record<WheelKind, Cubit<WheelSettings | undefined>>> = {
  sale: new Cubit<WheelSettings | undefined>(undefined),
  missions: new Cubit<WheelSettings | undefined>(undefined),
}

/** The game's name, for app bars and the calendar; empty while nobody has told it. */
export const wheelTitle = (wheel: WheelKind): string => titles[wheel]

/** Asks which pack is the present one. */
export async function fetchWheelSettings(
  wheel: WheelKind,
): Promise<Result<WheelSettings, HttpFailure | { kind: 'refused' }>> {
  const query = wheel === 'sale' ? { version: 2 } : { version: 3, need_update: false }
  const answer = await client.get(`${services[wheel]}/other/assets/package`, { query, as: Answer })
  if (!answer.ok) return answer
  const { status, data } = answer.value
  // A refusal may name the game, too.
  if (data?.title) titles[wheel] = data.title
  if (status !== 1 || !data) return fail({ kind: 'refused' })
  if (data.ruleId.trim()) preferences.set('LS_KEY_RULE_ID', data.ruleId)
  const settings = { ...data, buyNowUrl: data.buyNowUrl || `${Domain.WEB_URL()}flash-sale` }
  wheelSettings[wheel].update(settings)
  return ok(settings)
}

const client = createEventClient()
const titles: Record<WheelKind, string> = { sale: '', missions: '' }
const Answer = record({ status: or(strict.int(), 0), data: strict.one(WheelSettings) })
