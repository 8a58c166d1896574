/*
 * Registers the pages of the referral programme, each with its code loaded when it is first
 * needed.
 */
import type { PageEntries } from '@/grocery/base/grocery-pages'
import { oneOf, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/**
 * Reads the arguments from their JSON names, such as source_page_id for sourcePageId.
 */
const BuyerArguments = record({
  /** Where the buyer comes from, for the programme's server. */
  ref: text(),
  tab: oneOf(['invite_users', 'rewards'], 'tab', 'invite_users'),
  sourcePageId: text('source_page_id'),
  sourceBlockId: text('source_block_id'),
})

/**
 * Adds the page to the shared list of types, where callers may leave out any of the arguments.
 */
declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    ogReferralBuyer: { arguments: Partial<Of<typeof BuyerArguments>>; result: undefined }
  }
}

export default {
  ogReferralBuyer: { read: BuyerArguments.read, load: () => import('./buyer/referral-buyer-page') },
  ReferralRedeemBottomSheet: {
    load: () => import('./redeem/referral-redeem-bottom-sheet'),
    route: { kind: 'sheet', label: 'Nhập mã giới thiệu' },
  },
} satisfies PageEntries
