/*
 * Turns whatever the buyer picks into coordinates plus an address text, and ends in `finish`,
 * which stores the coordinates and leaves the page. A search result or history entry goes through
 * `pick`, which looks up a position if the entry has none. A saved address goes through
 * `chooseSaved`, which finishes at once when its position is known and otherwise sends the buyer
 * to the map. The map route runs from `pin` through the access check to `confirmOnMap`. Lookups
 * can outlast the page, so their results are used only while the route is still open.
 */
import { useEffect, useRef } from 'react'
import { openAddressPage } from '@/address/base/address-pages'
import type { MapPoint } from '@/address/base/map-point'
import { getCustomerAddress, saveCustomerAddress } from '@/address/book/address-api'
import type { CustomerAddress } from '@/address/book/customer-address'
import { type FoundAddress, saveSearchHistory } from '@/address/map/search/found-address'
import { SearchAddressBody } from '@/address/map/search/search-address-body'
import { useAddressSearch } from '@/address/map/search/use-address-search'
import { useMapAccess } from '@/address/map/use-map-access'
import { setLatitude, setLongitude } from '@/common/session/local-location-manager'
import { session } from '@/common/session/session'
import { SearchField } from '@/common/ui/input/search-field'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import { hideKeyboard, useClose, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { replacePage } from '../../base/storefront-pages'
import { Notice } from '../../base/ui/notice'
import { AddressBar } from './address-bar'
import { findByAddress, findSuggested, pointIn, searchPlaces } from './place-api'
import { SavedAddresses } from './saved-addresses'

export interface ChooseAddressProps {
  /** The home waits for the address; otherwise it is still to be opened, at this category. */
  isHomeWaiting?: boolean
  /**
   * Only used when the home is not waiting; a waiting home keeps its own chosen category.
   */
  category?: string
}

/** Lets the buyer say where the goods go: every service of the storefront is asked for that place from then on. */
export default function ChooseAddressPage({ isHomeWaiting = false, category = '' }: ChooseAddressProps) {
  const navigator = useNavigator()
  const route = useRoute()
  const close = useClose<string>()
  const { found, field } = useAddressSearch({ search: searchPlaces, shortest: 1, pause: 300 })

  const book = useOwnBloc(() => new Fetched(getCustomerAddress))
  const { answer } = useBloc(book)
  useEffect(() => {
    // Without an access token the book isn't loaded, and the section of saved addresses stays
    // away.
    if (session.user.state?.accessToken) void book.load()
  }, [book])

  // The coordinates are stored before the page is left, because requests of the home such as
  // fetchBanners read them at the moment they are called. A waiting home gets the address as this
  // page's result; otherwise a new home takes this page's place.
  const finish = ({ lat, long }: MapPoint, address: string) => {
    setLatitude(lat)
    setLongitude(long)
    if (isHomeWaiting) close(address)
    else void replacePage('home', { address, category }, { old: route })
  }

  // Tries the cheapest source first: the entry's own coordinates, then a lookup, by place id for a
  // suggestion and by address text for anything else.
  const pick = useOneAtATime(async (place: FoundAddress, isSuggested: boolean) => {
    hideKeyboard()
    const known = pointIn(place)
    if (known) return finish(known, place.address)
    const located = await withSpinner(isSuggested ? findSuggested(place) : findByAddress(place.address))
    // The buyer may have gone back during the lookup; a late answer must then neither move the
    // stored place nor navigate.
    if (!navigator.isOpen(route)) return
    if (!located) {
      const message = 'Chưa tìm được vị trí của địa chỉ này. Bạn thử địa chỉ khác nhé.'
      return showToast(message, { status: 'warning' })
    }
    // A suggestion takes the fuller address of the lookup if that isn't empty; other entries keep
    // the text that was picked.
    const address = (isSuggested && located.address) || place.address
    if (isSuggested) {
      const { lat, long } = located
      // Saved with its coordinates, so that picking the same entry later can finish through
      // `pointIn` without a lookup.
      saveSearchHistory({ ...place, address, lat: String(lat), long: String(long) })
    }
    finish(located, address)
  })

  const confirmOnMap = useOneAtATime(async (address: CustomerAddress) => {
    const { fullAddress } = address
    // A saved address without a usable position is looked up by its text. If that fails too,
    // `point` is undefined, the spread below adds nothing, and the map opens with the address
    // alone.
    const point = pointOf(address) ?? (await withSpinner(findByAddress(fullAddress)))
    if (!navigator.isOpen(route)) return
    const place = await openAddressPage('PinMapPage', {
      ...(point && { lat: point.lat, long: point.long }),
      address: fullAddress,
      isVerifyBuyerAddress: true,
      title: 'Xác nhận vị trí trên bản đồ',
    })
    // Leaving the map without confirming changes nothing, neither the book nor the stored place.
    if (!place) return
    // The goods go there also when the address book can't keep it: the next visit asks again.
    void saveCustomerAddress({ ...address, latitude: String(place.lat), longitude: String(place.long) })
    // The position comes from the pin, but the text stays the one from the book.
    finish(place, fullAddress)
  })
  // Carries the address across the access check, whose callbacks are not given it. It must be set
  // before `openMap` is called; a ref does, since nothing on screen depends on it.
  const wanted = useRef<CustomerAddress>(undefined)
  const confirm = () => wanted.current && confirmOnMap(wanted.current)
  const openMap = useMapAccess({
    onReady: confirm,
    // The map does without the phone's position: those who refuse it have come here for that.
    onAnswered: (answer) => answer === 'reject' && confirm(),
  })
  // Opens the map even for an address whose position is known, so that the buyer can correct it.
  const pin = (address: CustomerAddress) => {
    wanted.current = address
    void openMap()
  }

  // An address with latitude '10.7' and longitude '106.6' finishes at once; one with '0' and '0'
  // counts as unknown and goes to the map.
  const chooseSaved = (address: CustomerAddress) => {
    const point = pointOf(address)
    if (point) finish(point, address.fullAddress)
    else pin(address)
  }
  const showBook = useOneAtATime(async () => {
    const chosen = await openAddressPage('ListAddress', {})
    if (chosen) chooseSaved(chosen.customerAddress)
    // The buyer may have changed some of them.
    else void book.load()
  })

  return (
    <main className="flex size-full flex-col bg-surface">
      <AddressBar>
        <SearchField {...field} hint="Nhập địa chỉ muốn nhận hàng" autoFocus />
      </AddressBar>
      <Scroller onTouchMove={hideKeyboard} className="flex min-h-0 grow flex-col">
        <SearchAddressBody
          {...found}
          onPick={(place) => pick(place, found.status === 'loaded')}
          beforeHistory={
            answer?.ok ? (
              <SavedAddresses
                addresses={answer.value}
                onChoose={chooseSaved}
                onPin={pin}
                onShowAll={showBook}
              />
            ) : null
          }
          nothingFound={
            <Notice title="Không tìm thấy địa chỉ này" text="Kiểm tra lại địa chỉ đã nhập bạn nhé." />
          }
        />
      </Scroller>
    </main>
  )
}

/**
 * Only renames the fields for `pointIn`, so saved addresses and search results share one rule for
 * what counts as a known position.
 */
const pointOf = ({ latitude, longitude }: CustomerAddress) => pointIn({ lat: latitude, long: longitude })
