import { bool, int, maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { rows, wholeNumbers } from '../goods/product-fields'

/** A button below an error: `action` says what it does. */
export const ErrorAction = record({
  type: int(),
  label: text(),
  action: text(),
  isPrimaryBtn: bool('is_primary_btn'),
  metaData: maybe.one(record({ orderNumber: text('order_number') }), 'meta_data'),
})
export type ErrorAction = Of<typeof ErrorAction>

/** What the server has against an order. The type says how it is shown: "popup", "bottom_sheet", "section_message". */
export const ErrorEntity = record({
  code: maybe.int(),
  type: text(),
  title: text(),
  message: text(),
  /** HTML. */
  detailMessage: text('detail_message'),
  image: text(),
  errorAction: rows(ErrorAction, 'error_action'),
  products: rows(record({ image: text(), name: text() })),
  /** The campaigns whose rewards the server holds as chosen and as declined. */
  listRewardSelected: wholeNumbers('list_reward_selected'),
  listRewardUnreceived: wholeNumbers('list_reward_unreceived'),
})
export type ErrorEntity = Of<typeof ErrorEntity>

/** The first error decides how all are shown; an empty text when there is none. */
export const firstErrorType = ({ errors }: { errors?: readonly ErrorEntity[] }): string =>
  errors?.[0]?.type ?? ''
