import type { PageEntries } from '@/grocery/base/core/page-types'
import type { JsonObject } from '@/platform/json/json-object'

declare module '@/grocery/base/core/page-types' {
  interface Pages {
    /** The parameters of the link choose the sale, and with `slot_id` what is shown of it first. */
    ogFlashSaleLandingPage: { arguments: { parameters?: JsonObject }; result: undefined }
  }
}

export default {
  ogFlashSaleLandingPage: {
    read: (parameters) => ({ parameters }),
    load: () => import('./flash-sale-landing-page'),
  },
} satisfies PageEntries
