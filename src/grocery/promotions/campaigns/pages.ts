import type { PageEntries } from '@/grocery/base/grocery-pages'
import { bool, oneOf, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'

const ListArguments = record({
  sourcePageId: text('source_page_id'),
  /** The parameters that the servers want back with every request. */
  urlParams: text('url_params'),
  isFromDeeplink: bool('is_from_deeplink'),
  /** The way back leads to the home, as it does for who came from outside. */
  isBackToHome: bool('back_to_home'),
})
const CampaignArguments = record({
  ...ListArguments.fields,
  apiType: oneOf(['campaign', 'collection'], 'api_listing_type', 'campaign'),
})
const FeedArguments = record({ ...ListArguments.fields, pageId: text('page_id') })

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /** `params` choose the products. */
    ogCollection: {
      arguments: Partial<Of<typeof CampaignArguments>> & { params: JsonObject }
      result: undefined
    }
    /** `pageId` says which feed it is. */
    ogFeed: { arguments: Partial<Of<typeof FeedArguments>>; result: undefined }
    /** The parameters of the link choose the offer and its products. */
    ogPromotionalOffers: {
      arguments: { parameters: JsonObject }
      /** What the buyer has unticked there, for the checkout that opened it. */
      result: { removed_product_ids: readonly string[] }
    }
  }
}

export default {
  ogCollection: {
    read(parameters) {
      const { api_listing_type, is_from_deeplink, ...params } = parameters
      return { ...CampaignArguments.read(parameters), params }
    },
    load: () => import('./campaign-page'),
  },
  ogFeed: { read: FeedArguments.read, load: () => import('./feed-page') },
  ogPromotionalOffers: {
    read: (parameters) => ({ parameters }),
    load: () => import('./promotional-offers-page'),
  },
} satisfies PageEntries
