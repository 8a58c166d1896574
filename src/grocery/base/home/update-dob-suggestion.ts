import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { nested } from '../goods/product-fields'

/** Asks the buyer for the date of birth; nothing to ask when it has no title. */
export const UpdateDobSuggestion = record({
  title: text(),
  message: text(),
  button: nested(record({ label: text() })),
})
export type UpdateDobSuggestion = Of<typeof UpdateDobSuggestion>
