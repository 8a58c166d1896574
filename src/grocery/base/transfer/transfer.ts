/*
 * Describes the transfer details as they are read from JSON, with the snake case key given
 * wherever it differs from the field's name.
 */
import { bool, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { nested } from '../goods/product-fields'

/** How to pay by a bank transfer. */
export const Transfer = record({
  itemInfos: list(
    nested(
      record({
        label: text(),
        displayedValue: text('displayed_value'),
        copiedValue: text('copied_value'),
        isCopyable: bool('is_copyable'),
      }),
    ),
    'item_infos',
  ),
  description: text(),
  qrAccount: text('qr_account'),
})
/**
 * Derived from the record, so a field added there appears here too.
 */
export type Transfer = Of<typeof Transfer>
