import { int, or, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { exactly } from '../goods/product-fields'

/** A hint that comes with the checkout. Its text is its identity. */
export const InfoMessage = record({
  message: text(),
  type: text(),
  /** The smallest number comes first. */
  priority: int(),
  title: text(),
  buttonText: text('button_text'),
  snackBarType: or(exactly(['info', 'warning', 'error', 'success'], 'snack_bar_type'), 'info'),
})
export type InfoMessage = Of<typeof InfoMessage>

type InfoMessages = readonly InfoMessage[]

/** Where a message is shown. */
type Place = 'snackbar' | 'section_message'

export const sortByPriority = (messages: InfoMessages, place: Place): InfoMessages =>
  messages.filter(({ type }) => type === place).sort((one, other) => one.priority - other.priority)

export const getHighestPriorityMessage = (messages: InfoMessages, place: Place): InfoMessage | undefined =>
  sortByPriority(messages, place)[0]

/** The snack bar's message that follows the one with this priority. */
export const getNextPriorityMessage = (messages: InfoMessages, priority: number): InfoMessage | undefined =>
  sortByPriority(messages, 'snackbar').find((message) => message.priority > priority)

/** Whether the snack bar still has this text to show. */
export const checkMessageHasExisted = (messages: InfoMessages, text: string): boolean =>
  messages.some(({ type, message }) => type === 'snackbar' && message === text)
