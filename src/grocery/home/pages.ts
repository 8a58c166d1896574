import type { PageEntries } from '@/grocery/base/grocery-pages'
import { bool, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { requestConfigAhead } from './config-request'

const HomeArguments = record({
  sourcePageId: text('source_page_id'),
  /** The parameters that the servers want back with every request. */
  urlParams: text('url_params'),
  previousStationCode: text('previous_station_code'),
  /** "home_feed" opens the home at its feed. */
  target: text(),
  isOpenSurvey: bool('is_open_survey'),
  /** "1" opens a red envelope. */
  openEnvelope: text('open_envelope'),
  isShowDifferenceRegionSnackBar: bool('is_show_difference_region_snack_bar'),
  /** Opens the cart, first with these products in it if the buyer is in their region. */
  isOpenCart: bool('is_open_cart'),
  productIds: text('product_ids'),
  regionId: text('region_id'),
})

const DeeplinkConfigArguments = record({ path: text(), url: text() })

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    ogHomeV2: {
      arguments: Partial<Of<typeof HomeArguments>> & {
        /** All parameters of the link that led here. */
        parameters?: JsonObject
      }
      result: undefined
    }
    ogDeeplinkConfigPage: { arguments: Of<typeof DeeplinkConfigArguments>; result: undefined }
  }
}

export default {
  ogHomeV2: {
    read: (parameters) => ({ ...HomeArguments.read(parameters), parameters }),
    prepare: (args) => {
      requestConfigAhead(args)
      return {}
    },
    load: () => import('./grocery-home'),
  },
  ogDeeplinkConfigPage: {
    read: DeeplinkConfigArguments.read,
    load: () => import('./deeplink-config-page'),
  },
} satisfies PageEntries
