import type { PageEntries } from '@/grocery/base/grocery-pages'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const PartnerArguments = record({
  /** The tab to begin with: "invite_users", or anything else for the rewards. */
  type: text(),
  commissionDetailId: text('commission_detail_id'),
  sourcePageId: text('source_page_id'),
})
type PartnerArguments = Partial<Of<typeof PartnerArguments>>

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /** Where a partner invites buyers, and sees their rewards. With the id of a reward, that one opens above it. */
    partnerReferral: { arguments: PartnerArguments; result: undefined }
    /** One reward. */
    partnerReward: { arguments: PartnerArguments; result: undefined }
  }
}

export default {
  partnerReferral: { read: PartnerArguments.read, load: () => import('./partner-referral-page') },
  partnerReward: { read: PartnerArguments.read, load: () => import('./reward/reward-page') },
} satisfies PageEntries
