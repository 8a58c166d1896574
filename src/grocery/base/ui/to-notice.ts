import { parseWhole } from '@/platform/json/readers'
import type { SnackBarEntity } from '../core/change-station'
import type { Notice } from '../core/notices'

/** A server's message as the snack bars take it. Its duration comes in seconds, or not at all. */
export function toNotice({ type, title, description, duration }: SnackBarEntity): Notice {
  const seconds = parseWhole(duration) ?? 0
  return { type, title, message: description, ...(seconds > 0 && { duration: seconds * 1000 }) }
}
