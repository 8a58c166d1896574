import { bool, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** What the buyer writes to the station or the courier. */
export const CustomerNote = record({
  note: text(),
  /** It is to stand in later orders, too. */
  isReuse: bool('is_reuse'),
  /** What the empty field says. */
  noteHint: text('note_hint'),
  updatable: bool(),
  noteTooltip: text('note_tooltip'),
})
export type CustomerNote = Of<typeof CustomerNote>
