import type { PageEntries } from '@/grocery/base/grocery-pages'
import type { VoucherCampaignEntity } from '@/grocery/base/vouchers/voucher-campaign-section'
import type { JsonObject } from '@/platform/json/json-object'
import type { VoucherCampaignSaving } from './voucher-campaign-saving'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /** The parameters of the link choose the programme. */
    ogEventLanding: { arguments: { parameters: JsonObject }; result: undefined }
    /** Saves a voucher once the buyer has agreed. Nothing comes back when the buyer turns back. */
    ogVoucherSaving: {
      arguments: { voucherInfo: VoucherCampaignEntity }
      result: VoucherCampaignSaving | 'voucher_saving_failed'
    }
  }
}

export default {
  ogEventLanding: { read: (parameters) => ({ parameters }), load: () => import('./event-landing-page') },
  ogVoucherSaving: {
    load: () => import('./voucher-saving-pop-up'),
    route: {
      ...{ kind: 'dialog', label: 'Lưu ưu đãi', barrier: 'rgb(15 30 41 / 50%)', transition: 'fade' },
      // A login may bring other popups, and the answer would be lost.
      ...{ duration: 100, dismissible: false, lasting: true },
    },
  },
} satisfies PageEntries
