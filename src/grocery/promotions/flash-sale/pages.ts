import type { PageEntries } from '@/grocery/base/grocery-pages'
import type { JsonObject } from '@/platform/json/json-object'

declare module '@/grocery/base/grocery-pages' {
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
