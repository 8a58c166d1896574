import type { PageEntries } from '@/grocery/base/grocery-pages'
import { maybe } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import type { OtherStation } from '../links/link-destination'
import type { ChangedStationBottomSheet } from './change-station'
import type { PinMapArguments, PinnedPlace } from './go-to-page-pin-map'
import type { GroceryStation } from './grocery-station'

const BlankArguments = record({ action: maybe.text() })

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    blankPage: { arguments: Of<typeof BlankArguments>; result: undefined }
    DeeplinkHandlerPage: { arguments: OtherStation; result: undefined }
    ogRedirectMissionPage: { arguments: { parameters: JsonObject }; result: undefined }
    ogPinMap: { arguments: PinMapArguments; result: PinnedPlace }
    /** Answers the chosen station, or that the buyer wants to look for another one. */
    ChangeStationBottomSheet: {
      arguments: { bottomSheet: ChangedStationBottomSheet }
      result: GroceryStation | 'changeStation'
    }
  }
}

export default {
  blankPage: { read: BlankArguments.read, load: () => import('./blank-page') },
  DeeplinkHandlerPage: { load: () => import('./deeplink-handler-page') },
  ogRedirectMissionPage: {
    read: (parameters) => ({ parameters }),
    load: () => import('./redirect-mission-page'),
  },
} satisfies PageEntries
