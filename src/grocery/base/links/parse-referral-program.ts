import type { JsonObject } from '@/platform/json/json-object'
import { addressOf, isGrocery, isReferralLink, queryOf, segmentsOf } from './grocery-link'

/** The friend's code in a link, with the link's parameters; nothing when it holds none. */
export function parseReferralProgram(url: string): JsonObject | undefined {
  const link = addressOf(url)
  if (!link) return undefined
  const parameters = queryOf(link)
  const segments = segmentsOf(link).filter((segment) => segment !== '')
  if (isReferralLink(link.hostname)) return { ...codeIn(segments.at(-1) ?? ''), ...parameters }
  if (!isGrocery(link)) return undefined
  const place = segments.indexOf('referral')
  if (place >= 0) return { referral: segments[place + 1] ?? '', ...parameters }
  return parameters.referral === undefined ? undefined : parameters
}

/** Some senders escape the question mark, so that the parameters end up in the code's own segment. */
function codeIn(segment: string): Record<string, string> {
  const [code = '', ...queries] = segment.split('?')
  const query = queries.at(-1) ?? ''
  // A single one isn't read: it has never counted.
  const pairs = query.includes('&') ? query.split('&').filter((pair) => pair.includes('=')) : []
  const parameters = pairs.map((pair) => pair.split('=').slice(0, 2))
  return { ...Object.fromEntries(parameters), referral: code.trim() }
}
