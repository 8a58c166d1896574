/*
 * Shows the cities with a search field and hands the chosen one back to whoever opened the page.
 * `showPickLocationPage` pushes the page and waits; a tap in the list closes the route with that
 * city, which settles the promise. The page itself saves nothing, so the caller has to pass the
 * result to the service.
 */
import { useState } from 'react'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { SearchField } from '@/common/ui/input/search-field'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useClose } from '@/platform/navigation/use-route'
import type { Location } from './location-service'
import { matchText } from './match-text'
import { useCities } from './use-cities'

/** Lets the buyer choose a city with cinemas; nothing when they turn back. */
export const showPickLocationPage = (selectedLocationId?: number): Promise<Location | undefined> =>
  rootNavigator.push<Location>(<PickLocationPage selectedLocationId={selectedLocationId} />, {
    name: 'PickLocationPage',
  })

/**
 * The id only decides which row is marked as current; it does not limit what can be chosen.
 */
export function PickLocationPage({ selectedLocationId }: { selectedLocationId?: number | undefined }) {
  // Three cases follow from this: known cities show the list, a failed load shows the error page,
  // and anything else shows the loading indicator. A retry clears the failure first, so the
  // indicator returns while it runs.
  const { cities, hasFailed, load } = useCities()
  // Kept outside the list, so the field stays in place when nothing matches. A city without a name
  // is matched as an empty string, so it shows for an empty search and disappears once a letter is
  // typed.
  const [searchText, setSearchText] = useState('')
  return (
    <BasePaymentMain type="withBar" title="Chọn thành phố">
      {cities ? (
        <div className="flex size-full flex-col">
          <div className="bg-white px-12 py-8">
            <SearchField value={searchText} onChange={setSearchText} hint="Tìm kiếm thành phố" />
          </div>
          <Scroller>
            <Cities
              locations={cities.filter(({ cityName = '' }) => matchText(cityName, searchText))}
              selectedLocationId={selectedLocationId}
            />
          </Scroller>
        </div>
      ) : hasFailed ? (
        <ErrorLoadingPage onRetry={() => void load()} />
      ) : (
        <LoadingIndicator height={500} />
      )}
    </BasePaymentMain>
  )
}

/**
 * Holds the cities left after the search, not the full list.
 */
interface CitiesProps {
  locations: readonly Location[]
  selectedLocationId: number | undefined
}

/**
 * Lists the cities as buttons, or says that nothing fits.
 */
function Cities({ locations, selectedLocationId }: CitiesProps) {
  // Called before the early return below, since hooks must run in the same order at each render.
  const close = useClose<Location>()
  // The rows are compared with this object rather than by id, so at most one is marked even if an
  // id occurs twice. When the search hides the current city, no row carries the mark.
  const selected = locations.find(({ locationId }) => locationId === selectedLocationId)
  if (locations.length === 0) {
    return <p className="p-32 text-center text-14 text-muted">Không tìm thấy kết quả phù hợp</p>
  }
  // Each tap closes the page with the whole city object, so the caller gets its name and
  // coordinates along with the id.
  return (
    <ul className="flex flex-col gap-12 p-12">
      {locations.map((location) => (
        <li key={location.locationId}>
          <BouncingButton
            scaleFactor={0.98}
            onPressed={() => close(location)}
            aria-current={location === selected}
            className="flex w-full items-center rounded-4 bg-white p-16 text-left shadow-[0_4px_4px_#0000001f]"
          >
            <ImageEx url="assets/payment/cinema/buildings.png" width={20} height={20} />
            <span className="ml-12 grow text-16 font-bold text-utility-ink">{location.cityName}</span>
            {location === selected && (
              <span className="ml-8 rounded-full bg-utility-red p-4 text-white">
                <Icon name="check" className="size-10" />
              </span>
            )}
          </BouncingButton>
        </li>
      ))}
    </ul>
  )
}
