import { goodsClient } from '@/common/services/goods-client'
import { tirselTokenForApiDomain } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { or, strict } from '@/platform/json/fields'
import { ok, type Result } from '@/platform/result/result'
import { Airport } from './airport'

const known = new Map<boolean, readonly Airport[]>()

/** The airports of domestic or of international flights; each list is asked for until it has come with something in it. */
export async function getAirports({
  isInternational = false,
} = {}): Promise<Result<readonly Airport[], HttpFailure | Refusal>> {
  const airports = known.get(isInternational)
  if (airports) return ok(airports)
  const answer = await goodsClient.get('flight/4.0/airs/airports', {
    query: { intl: isInternational },
    headers: { Authorization: tirselTokenForApiDomain(await payingUser()) },
    as: or(strict.rows(Airport), []),
  })
  if (answer.ok && answer.value.length > 0) known.set(isInternational, answer.value)
  return answer
}
