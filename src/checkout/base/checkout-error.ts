import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** What a button does: a word that its view knows, or a link for the app. */
export const ErrorAction = record({ label: text(), action: text() })
export type ErrorAction = Of<typeof ErrorAction>

/** What the service objects to in an order. */
export const CheckoutError = record({
  code: text(),
  /** HTML */
  message: text(),
  invalidFields: list(record({ field: text(), message: text('invalid_message') }), 'invalid_fields'),
  actions: list(ErrorAction, 'error_actions'),
  productId: text('product_id'),
  type: text(),
  title: text(),
})
export type CheckoutError = Of<typeof CheckoutError>

/** The errors that stop a payment before anything else is looked at. */
export const isStopping = ({ code }: Pick<CheckoutError, 'code'>): boolean => code === '457' || code === '115'
