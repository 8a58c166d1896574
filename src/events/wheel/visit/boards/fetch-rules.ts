import type { HttpFailure, Refusal } from '@/platform/http/client'
import { int, maybe, one, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { preferences } from '@/platform/storage/preferences'
import { eventClient } from '../../../base/services/event-client'

/** The article with the rules, as HTML. The pack's settings have told which one it is. */
export async function fetchRules(): Promise<Result<string, HttpFailure | Refusal>> {
  const id = preferences.text('LS_KEY_RULE_ID') || '360043331312'
  const answer = await eventClient.get('theme-settings/help/zorvo', { query: { id }, as: Answer })
  if (!answer.ok) return answer
  const { error, data } = answer.value
  if (error.status === 1 && data?.body.trim()) return ok(data.body)
  return fail({ kind: 'refused', code: String(error.status), message: error.message, answer: answer.value })
}

const Answer = record({
  /** Also there when all is well: then its status is 1. */
  error: one(record({ status: int(), message: text() })),
  data: maybe.one(record({ body: text() })),
})
