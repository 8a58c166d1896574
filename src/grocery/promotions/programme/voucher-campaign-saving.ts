import { bool, maybe, or, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** What the server says to a saved voucher, or to one that it doesn't give. */
export const VoucherCampaignSaving = record({
  /** "{time}" in it stands for the time left. */
  message: text('message_snackbar'),
  isSuccess: bool('is_success'),
  title: text('title_snackbar'),
  /** In seconds; -1 when there is none. */
  timestampRemain: or(maybe.int('timestamp_remain'), -1),
})
export type VoucherCampaignSaving = Of<typeof VoucherCampaignSaving>
