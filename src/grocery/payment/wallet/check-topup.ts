import { topupCheck } from '@/grocery/checkout/data/topup-request'
import { ogClient } from '@/grocery/core/og-client'
import { bool, int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Whether money can be collected from the buyer, and how much. The message is HTML. */
export const TopupEntity = record({
  isValidateError: bool('is_validate_error'),
  title: text(),
  message: text(),
  limitNote: text('limit_note'),
  minAmount: int('min_amount'),
  maxAmount: int('max_amount'),
})
export type TopupEntity = Of<typeof TopupEntity>

export const checkTopup = () => ogClient.post('/grelby-wallet/top-up', topupCheck(), { as: TopupEntity })
