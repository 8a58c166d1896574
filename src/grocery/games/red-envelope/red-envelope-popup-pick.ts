import { nested } from '@/grocery/base/goods/product-fields'
import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { RedEnvelopeButton } from './red-envelope-popup-entity'

const OpenedUsersEntity = record({
  avatar: text(),
  name: text(),
  receivedAmount: text('received_amount'),
  receivedTime: text('received_time'),
})
export type OpenedUsersEntity = Of<typeof OpenedUsersEntity>

/** What was in the envelope. */
export const RedEnvelopePopupPick = record({
  partner: nested(record({ avatar: text(), name: text(), message: text() })),
  envelopeInfo: nested(
    record({
      receivedAmountText: text('received_amount_text'),
      expirationDateText: text('expiration_date_text'),
      usageCondition: text('usage_condition'),
    }),
    'envelope_info',
  ),
  usageButton: nested(RedEnvelopeButton, 'usage_button'),
  /** Its text is HTML, its action a link. */
  viewVoucherAction: nested(record({ text: text(), action: text() }), 'view_voucher_action'),
  /** HTML. */
  openedData: list(text(), 'opened_data'),
  /** The others who opened it. */
  openedUsers: list(nested(OpenedUsersEntity), 'opened_users'),
  /** Why it holds nothing, as HTML; empty when it does. */
  exceptionInfo: nested(record({ message: text(), action: nested(RedEnvelopeButton) }), 'exception_info'),
})
export type RedEnvelopePopupPick = Of<typeof RedEnvelopePopupPick>
