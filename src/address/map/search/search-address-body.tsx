import type { ReactNode } from 'react'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import type { FoundAddress } from './found-address'

interface SearchAddressBodyProps {
  status: 'init' | 'loading' | 'loaded' | 'none' | 'empty'
  addressList: readonly FoundAddress[]
  /** Offered while nothing was found or typed. */
  searchHistoryList: readonly FoundAddress[]
  /** Gets the place and its position in the list, counted from 1. */
  onPick: (place: FoundAddress, position: number) => void
  /** Stands above the places of earlier searches. */
  beforeHistory?: ReactNode
  /** Says that there is no such place; without it, those of earlier searches are offered then, too. */
  nothingFound?: ReactNode
}

/** The places that were found, or those of earlier searches. */
export function SearchAddressBody({
  status,
  addressList,
  searchHistoryList,
  onPick,
  beforeHistory = <div className="h-8 border-b border-line bg-white" />,
  nothingFound,
}: SearchAddressBodyProps) {
  if (status === 'init' || status === 'loading') {
    return (
      <div role="status" className="flex h-full items-center justify-center">
        <BrandSpinner />
      </div>
    )
  }
  if (status === 'loaded') return <PlaceList places={addressList} onPick={onPick} />
  if (status === 'none' && nothingFound) return nothingFound
  return (
    <>
      {beforeHistory}
      {searchHistoryList.length > 0 && (
        <>
          <h2 className="flex h-40 items-center bg-white px-16 text-12 font-medium text-muted">
            TÌM KIẾM GẦN ĐÂY
          </h2>
          <PlaceList places={searchHistoryList} onPick={onPick} />
        </>
      )}
    </>
  )
}

interface PlaceListProps extends Pick<SearchAddressBodyProps, 'onPick'> {
  places: readonly FoundAddress[]
}

const PlaceList = ({ places, onPick }: PlaceListProps) => (
  <ul>
    {places.map((place, index) => (
      <li key={`${place.placeId} ${place.address}`}>
        <SearchAddressItem place={place} onTap={() => onPick(place, index + 1)} />
      </li>
    ))}
  </ul>
)

const SearchAddressItem = ({ place, onTap }: { place: FoundAddress; onTap: () => void }) => (
  <button
    type="button"
    data-testid="location_item_label"
    onClick={onTap}
    className="flex h-70 w-full flex-col justify-center gap-8 border-b border-line bg-white px-16 text-left active:bg-surface"
  >
    <span data-testid="location_name_label" className="w-full truncate font-medium">
      {place.name}
    </span>
    <span data-testid="location_address_label" className="w-full truncate text-12 text-muted">
      {place.address}
    </span>
  </button>
)
