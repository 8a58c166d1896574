/*
 * Shows the recommended stations as a strip that scrolls sideways. The cubit's list is the sole
 * source of the cards, and it is filled when the page opens with the location granted. Taps go up
 * with the station and its index, and the parent decides what follows.
 */
import { useState } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { stationCode } from '@/grocery/base/core/chosen-station'
import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useBloc } from '@/platform/state/use-bloc'
import { StationHeader } from '../cards/station-header'
import type { SuggestionStationCubit } from './suggestion-station-cubit'

interface SuggestionStationsProps {
  cubit: SuggestionStationCubit
  /** Both get the station and its place in the strip, counted from 0. */
  onTapStation: (station: GroceryStation, index: number) => void
  /**
   * Not called for the marked station, whose card has a check mark in place of the info button.
   */
  onTapInfo: (station: GroceryStation, index: number) => void
}

/** The stations that the server recommends, with the buyer's present one marked. */
export function SuggestionStations({ cubit, onTapStation, onTapInfo }: SuggestionStationsProps) {
  const stations = useBloc(cubit)
  // Kept from the first render, so the mark doesn't jump to another card if a station is adopted
  // while the strip is still on the screen.
  const [currentCode] = useState(stationCode)
  // The list is empty before the answer, after a failed request and when nothing is recommended;
  // the title disappears with it. This return must stay below the hooks, which React needs in the
  // same order at each render.
  if (stations.length === 0) return null
  return (
    <section>
      <StationHeader title="ĐIỂM NHẬN HÀNG YÊU THÍCH" />
      <ul className="flex gap-8 overflow-x-auto overscroll-x-contain px-16 [scrollbar-width:none]">
        {stations.map((station, index) => (
          <li key={station.code} className="w-[calc(70vw-24px)] max-w-280 shrink-0">
            <SuggestedStation
              station={station}
              isSelected={station.code === currentCode}
              onTap={() => onTapStation(station, index)}
              onTapInfo={() => onTapInfo(station, index)}
            />
          </li>
        ))}
      </ul>
    </section>
  )
}

interface SuggestedStationProps {
  station: GroceryStation
  isSelected: boolean
  onTap: () => void
  onTapInfo: () => void
}

/**
 * Choosing and info are two buttons side by side, since HTML allows no button inside another. The
 * info button's invisible `after` area reaches 8 beyond each edge, which widens the target from 24
 * to 40.
 */
const SuggestedStation = ({
  station: { name, imageUrl },
  isSelected,
  onTap,
  onTapInfo,
}: SuggestedStationProps) => (
  <div
    className={`flex h-full items-center rounded-4 border-2 bg-white pr-8 ${isSelected ? 'border-brand' : 'border-surface'}`}
  >
    <button
      type="button"
      aria-pressed={isSelected}
      onClick={onTap}
      className="flex min-w-0 grow items-center gap-8 py-8 pl-8 text-left"
    >
      <GroceryPicture url={imageUrl} width={32} height={32} className="shrink-0 rounded-4" />
      <span className="line-clamp-2 text-black">{name}</span>
    </button>
    {isSelected ? (
      <ZVResourceImage image="icon24_check_mark_red" width={24} height={24} className="ml-4 shrink-0" />
    ) : (
      <button
        type="button"
        aria-label={`Thông tin ${name}`}
        onClick={onTapInfo}
        className="relative ml-4 flex size-24 shrink-0 items-center justify-center after:absolute after:-inset-8"
      >
        <ZVResourceImage image="icon16_info_blue" width={16} height={16} />
      </button>
    )}
  </div>
)
