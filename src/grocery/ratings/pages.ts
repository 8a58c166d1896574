import type { PageEntries } from '@/grocery/base/grocery-pages'
import { maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const OrderRatingArguments = record({
  /** Several numbers are joined by commas. */
  orderNumber: text('order_number'),
  /** What the buyer has chosen before, from 1 to 5. */
  totalStars: maybe.int('total_stars'),
  /** Where the buyer comes from, for analytics. */
  source: maybe.text('ref'),
})
export type OrderRatingArguments = Of<typeof OrderRatingArguments>

const PartnerMissionArguments = record({ missionId: text('mission_id') })
export type PartnerMissionArguments = Of<typeof PartnerMissionArguments>

/** With the code of a staff member, the buyer becomes theirs. */
const SalemanArguments = record({ salesmanCode: maybe.text('salesman_code') })
export type SalemanArguments = Of<typeof SalemanArguments>

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /** Answers what the buyer did; nothing when the order wasn't rated. */
    ogOrderRating: { arguments: OrderRatingArguments; result: 'did_taped_close' | 'back-to-my-rating' }
    ogUserRatingPage: { arguments: object; result: undefined }
    ogUserQRCode: { arguments: object; result: undefined }
    ogPartnerMission: { arguments: PartnerMissionArguments; result: undefined }
    salesman: { arguments: SalemanArguments; result: undefined }
  }
}

export default {
  ogOrderRating: { read: OrderRatingArguments.read, load: () => import('./order/rate-order-page') },
  ogUserRatingPage: { load: () => import('./mine/user-rating-page') },
  ogUserQRCode: { load: () => import('./qr-code/qr-code-page') },
  ogPartnerMission: {
    read: PartnerMissionArguments.read,
    load: () => import('./partner-mission/partner-mission-page'),
  },
  salesman: { read: SalemanArguments.read, load: () => import('./care/saleman-page') },
} satisfies PageEntries
