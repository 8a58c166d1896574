/*
 * Shows the station's name beside a button for choosing another. Tapping the name opens the
 * station's page if a code is known; tapping the button records the event, opens the location page
 * and waits for its result. The parent hears of it through onChanged.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Marquee } from '@/common/ui/motion/marquee'
import { openPage } from '@/grocery/base/grocery-pages'
import { trackChangeStation } from '@/grocery/base/tracking/shopping-events'
import { isJsonObject } from '@/platform/json/json-object'
import type { PillColors } from './pill-colors'
import type { SlideInfoItem } from './slide-info-entity'

interface StationProps {
  item: SlideInfoItem | undefined
  /** The buyer has chosen another one. */
  onChanged: () => void
  colors: PillColors
}

/** The station that the buyer's orders come to, and the way to another one. */
export function StationSlide({ item, onChanged, colors }: StationProps) {
  // Defaults replace undefined, as when the answer has no second item: the line then shows the
  // general label, and the empty code keeps the name's tap from opening a page.
  const { title = 'Điểm nhận hàng', stationCode = '' } = item ?? {}
  const { borderColor, background, iconColor } = colors

  const changeStation = async () => {
    trackChangeStation()
    const result = await openPage('detectLocation', {
      isChangeStationFlow: true,
      isIgnorePubReloadHome: true,
    })
    // The page may be closed without a result, so its shape is checked first. Anything but a
    // literal true leaves the home as it is.
    if (isJsonObject(result) && result.isStationChanged === true) onChanged()
  }
  return (
    <div className="flex min-w-0 items-center gap-8">
      <button
        type="button"
        onClick={() => stationCode !== '' && void openPage('StationDetailPage', { stationCode })}
        className="min-w-0"
      >
        <Marquee key={title} text={title} />
      </button>
      <button
        type="button"
        aria-label="Đổi điểm nhận hàng"
        data-testid="change_station_label"
        onClick={changeStation}
        className="flex size-32 shrink-0 items-center justify-center rounded-8 border-2"
        style={{ borderColor, background }}
      >
        <ZVResourceImage image="icon16_edit" iconColor={iconColor} width={16} height={16} />
      </button>
    </div>
  )
}
