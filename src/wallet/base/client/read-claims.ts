import { textFromBase64 } from '@/platform/format/base64'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'

/** What a signed token says, unchecked: only the service that gave it can tell whether it is genuine. */
export function readClaims(token: string): JsonObject | undefined {
  const [, payload = ''] = token.split('.')
  try {
    const claims = tryParseJson(textFromBase64(payload.replaceAll('-', '+').replaceAll('_', '/')))
    return isJsonObject(claims) ? claims : undefined
  } catch {
    return undefined
  }
}
