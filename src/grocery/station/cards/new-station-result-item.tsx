/*
 * Draws a station as a card with two outcomes: a tap on the card chooses the station at once,
 * while the picture and the detail button first open its page. If the buyer chooses it there, the
 * same onTapStation is called, so the parent need not tell the two ways apart. The tap area of the
 * card is a layer that grows out of the name button up to the article, the nearest positioned
 * ancestor. The other buttons must therefore stay positioned and come later in the markup, or that
 * layer would swallow their taps.
 */
import { Badge } from '@/common/ui/kit/badge'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import { openPage } from '@/grocery/base/grocery-pages'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { trackLocationClick } from '../station-events'
import { StationBadge } from './station-badge'

interface NewStationResultItemProps {
  station: GroceryStation
  /** Its position in the list, counted from 1. */
  index: number
  /** The buyer chooses it, here or on its own page. */
  onTapStation: (station: GroceryStation, index: number) => void
  /** Tells the station's page from which list it was opened. */
  from: 'og_station_list' | 'cold_storage_listing_zorvo_station'
  /**
   * Covers only the taps that open the station's page; a tap that chooses the station directly is
   * not tracked here in either case.
   */
  isTracking?: boolean
}

/** A station of a list. Its picture and "Chi tiết" lead to its own page. */
export function NewStationResultItem({
  station,
  index,
  onTapStation,
  from,
  isTracking = true,
}: NewStationResultItemProps) {
  const { code, name, address, distance, labels } = station
  // Shared by the picture and the detail button; the action tells the tracking which of them was
  // tapped.
  const showDetail = async (action: string) => {
    // The promise is kept and awaited only further down, so the tap is tracked right after opening
    // and not when the page closes.
    const isChosen = openPage('StationDetailPage', { stationCode: code, ref: from })
    // The index counts from 1 but the tracked position from 0: the card with index 3 is reported
    // at position 2.
    if (isTracking) trackLocationClick({ stationCode: code, distance, position: index - 1, action })
    // The detail page closes with true only when the buyer chooses the station; closed in another
    // way, it leaves the list as it was.
    if (await isChosen) onTapStation(station, index)
  }

  return (
    <article
      data-testid="station_item_label"
      className="relative flex h-128 gap-8 rounded-4 bg-white p-12 active:bg-surface"
    >
      <div className="flex min-w-0 grow flex-col">
        {labels.length > 0 && (
          <span className="mb-8 flex gap-4 overflow-hidden">
            {labels.map((label, place) => (
              <Badge key={label.text} {...label} className={place === labels.length - 1 ? '' : 'shrink-0'} />
            ))}
          </span>
        )}
        <h3 data-testid="station_name_label" className="mr-32 truncate font-bold text-black">
          {/* The whole card can be tapped; its other controls lie above. */}
          <button
            type="button"
            onClick={() => onTapStation(station, index)}
            className="max-w-full truncate after:absolute after:inset-0"
          >
            {name}
          </button>
        </h3>
        <p data-testid="station_address_label" className="mt-4 line-clamp-2 text-12 text-muted">
          {address}
        </p>
        <OpenTime station={station} onTapDetail={() => showDetail('detail_station_open_time')} />
      </div>
      <StationPicture station={station} onTap={() => showDetail('detail_station_img')} />
    </article>
  )
}

interface OpenTimeProps {
  station: GroceryStation
  onTapDetail: () => void
}

/**
 * The detail button's own after layer stretches its tap area above and below the small text, and
 * its relative position lifts it over the tap layer of the card. The station's name in the
 * aria-label tells the equal-looking buttons of a list apart.
 */
const OpenTime = ({ station: { name, openTime }, onTapDetail }: OpenTimeProps) => (
  <div data-testid="station_open_time_label" className="mt-auto -mb-4 flex items-center text-12">
    <div className="min-w-0 grow" style={{ color: hexToColor(openTime.color, 'var(--color-body)') }}>
      <LiteHtml html={openTime.text} className="line-clamp-1" />
    </div>
    <button
      type="button"
      aria-label={`Chi tiết ${name}`}
      onClick={onTapDetail}
      className="relative shrink-0 px-8 py-4 text-info after:absolute after:-inset-y-8 after:inset-x-0"
    >
      Chi tiết
    </button>
  </div>
)

/**
 * The whole picture is one button, and its relative position does two jobs: it anchors the
 * overlays and raises the picture above the tap layer of the card. The badge and the distance are
 * each left out when their text is empty.
 */
const StationPicture = ({ station, onTap }: { station: GroceryStation; onTap: () => void }) => (
  <button
    type="button"
    data-testid="station_image_label"
    aria-label={`Xem ${station.name}`}
    onClick={onTap}
    className="relative size-104 shrink-0 overflow-hidden rounded-4"
  >
    <GroceryPicture url={station.imageUrl} width={104} height={104} fit="cover" />
    {station.badge.text && (
      <span className="absolute inset-0 flex items-start justify-end bg-linear-to-b from-black/70 to-transparent to-40% p-4">
        <StationBadge badge={station.badge} type="small" />
      </span>
    )}
    {station.distanceText && (
      <span
        data-testid="station_distance_label"
        className="absolute right-4 bottom-4 max-w-96 truncate rounded-12 bg-white px-8 py-2 text-12 font-bold shadow-[0_3px_2px_rgb(158_158_158/30%)]"
      >
        {station.distanceText}
      </span>
    )}
  </button>
)
