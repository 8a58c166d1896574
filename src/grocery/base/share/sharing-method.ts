import { maybe, or, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** One of the ways in which a link can be shared. */
export const SharingMethod = record({
  name: text(),
  /** What `share` does with the link. */
  type: or(maybe.int(), -1),
  iconUrl: text('icon_url'),
  /** Told to analytics by the games. */
  progressType: text('progress_type'),
})
export type SharingMethod = Of<typeof SharingMethod>

export const SharingType = { facebook: 0, zalo: 1, messenger: 2, copy: 3, others: 4, qrCode: 5 } as const
