import { buyerPreferences, ofBuyer } from '@/common/session/buyer'
import type { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { capitalize } from '@/platform/format/text'
import { Cubit } from '@/platform/state/cubit'
import { preferences } from '@/platform/storage/preferences'
import { Configuration } from './app-config'

/** What several pages of the grocery know together, as long as the wing lives. */
export const groceryShared = {
  /** Whether the wallet's balance may be read on the screen. */
  isShowWalletBalance: ofBuyer(new Cubit(true)),
  /** Whether the payment methods may still suggest VNPay. */
  isShowVnPaySuggestion: ofBuyer(new Cubit(true)),
  isShowingUpdateDialog: new Cubit(false),
  configuration: new Cubit(Configuration.make({ isActive1kNew: true })),
  /** Where the buyer last looked for a station. */
  searchedPlace: ofBuyer(
    new Cubit<{ lat: number; lng: number } | { placeId: string } | undefined>(undefined),
  ),
  /** The station that the buyer left by choosing another one in the search. */
  lastStationInfo: ofBuyer(new Cubit<GrelbyStationInfo | undefined>(undefined)),
}

/** How texts address the buyer. */
export function genderTitle(): 'anh' | 'chị' | 'anh/chị' {
  const gender = session.user.state?.gender ?? ''
  if (gender === '1') return 'anh'
  return gender === '' || gender === '0' ? 'anh/chị' : 'chị'
}

/** The same at the beginning of a sentence. */
export const gender = (): string => genderTitle().split('/').map(capitalize).join('/')

export const isAlreadyOver18 = (): boolean => buyerPreferences.flag('already_over_18')
export const saveAlreadyOver18 = (): void => buyerPreferences.set('already_over_18', true)

export type ProductListingType = 'grid' | 'listing'

/** How products are listed, as the buyer last left it. */
export const currentListingType = (): ProductListingType =>
  preferences.text('listing_type') === 'grid' ? 'grid' : 'listing'

/** False when the buyer has put the notice of a closed station aside today. */
export function checkIsShowStationOffToday(): boolean {
  const hidden = buyerPreferences.number('do_not_show_station_off_today', -1)
  return hidden <= 0 || new Date(hidden).toDateString() !== new Date().toDateString()
}

export const hideStationOffToday = (): void =>
  buyerPreferences.set('do_not_show_station_off_today', Date.now())
