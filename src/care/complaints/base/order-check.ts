import { list, one } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ClaimOrder } from './claim'
import { Choice } from './claim-detail'
import { ClaimGroup, ClaimReason } from './claim-group'

/** An order with what can be claimed on it, and what is claimed already. */
export const OrderCheck = record({
  order: one(ClaimOrder),
  reasons: list(ClaimReason, 'reason_claimtype'),
  refundMethods: list(Choice, 'payment_methods'),
  refundAccounts: list(Choice, 'refund_account'),
  cardTypes: list(Choice, 'card_types'),
  claimedGroups: list(ClaimGroup, 'claim_sku'),
})
export type OrderCheck = Of<typeof OrderCheck>
